import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startOperator } from '../testing/startOperator';

const PNG = new Uint8Array([0x89, 0x50, 0x4e, 0x47, 1, 2, 3]);
const PAGE = new TextEncoder().encode('<script>alert(1)</script>');

test('a picture becomes the head of who sent it; anything else is refused', () => {
  const { operator, signIn } = startOperator();
  const { uid, loginKey } = signIn('a');
  const upload = (bytes: Uint8Array, key: string) => {
    const form = { uid: String(uid), loginKey: key, type: 'userHead' };
    const files = { file: { name: 'me.png', type: 'image/png', bytes } };
    return JSON.parse(operator.request({ method: 'POST', path: '/api/upload/picture', form, files }).body as string);
  };
  expect(upload(PNG, '').ret).toBe(ErrorCode.ERR_NOT_LOGIN);
  expect(upload(PAGE, loginKey).ret).toBe(ErrorCode.ERR_WRONG_TYPE);
  const { info } = upload(PNG, loginKey);
  expect(operator.world.accounts.byUid(uid)!.picture).toBe(info.url);
  expect(operator.request({ method: 'GET', path: `/content/${info.url}` })).toMatchObject({ status: 200, body: PNG });
});
