/*
 * Checks the sealed way in and out: path and form are encrypted with the review key, and the reply
 * must open with the same one.
 */
import { expect, test } from 'vitest';
import { decryptFromBase64, encryptToBase64 } from '../../src/shared/CrytoUtil';
import { urlDecode, urlEncode } from '../../src/shared/urlText';
import { config, signInForm, startOperator } from '../testing/startOperator';

test('a build for a store’s review signs in with everything sealed', () => {
  const seal = (text: string) => encryptToBase64(text, config.client.reviewKey);
  // The "=" inside the key checks that a pair is split only at its first one.
  const pairs = Object.entries(signInForm('kunci=ä')).map(([name, value]) => `${name}=${value}`);
  const { body } = startOperator().operator.request({
    method: 'POST',
    path: `/api/${urlEncode(seal('users/login'))}`,
    form: { pk: seal(pairs.join('&')) },
  });
  const reply = urlDecode(decryptFromBase64(body as string, config.client.reviewKey));
  expect(JSON.parse(reply)).toMatchObject({ ret: 0, loginType: 'device' });
});
