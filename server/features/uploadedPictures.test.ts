/*
 * Uploads small made-up picture files and a web page through the operator to check which are kept,
 * and that a kept one becomes the account's picture and is served back byte for byte.
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { jpegFile, pngFile } from '../testing/pictureFiles';
import { startOperator } from '../testing/startOperator';

const PNG = pngFile(2000, 10);
const PAGE = new TextEncoder().encode('<script>alert(1)</script>');

test('a picture becomes the head of who sent it; anything else is refused', () => {
  const { operator, signIn } = startOperator();
  const { uid, loginKey } = signIn('a');
  // Name and type are the same for each upload, so a refusal of the page can come only from its
  // bytes.
  const upload = (bytes: Uint8Array, key: string) => {
    const form = { uid: String(uid), loginKey: key, type: 'userHead' };
    const files = { file: { name: 'me.png', type: 'image/png', bytes } };
    return JSON.parse(operator.request({ method: 'POST', path: '/api/upload/picture', form, files }).body as string);
  };
  expect(upload(PNG, '').ret).toBe(ErrorCode.ERR_NOT_LOGIN);
  expect(upload(PAGE, loginKey).ret).toBe(ErrorCode.ERR_WRONG_TYPE);
  // One side of 2001 is enough for a refusal; 2000 still passes.
  for (const huge of [pngFile(10, 2001), jpegFile(2001, 10)])
    expect(upload(huge, loginKey).ret).toBe(ErrorCode.ERR_WRONG_TYPE);
  expect(upload(jpegFile(1999, 2000), loginKey).ret).toBe(0);
  const { info } = upload(PNG, loginKey);
  expect(operator.world.accounts.byUid(uid)!.picture).toBe(info.url);
  expect(operator.request({ method: 'GET', path: `/content/${info.url}` })).toMatchObject({ status: 200, body: PNG });
});
