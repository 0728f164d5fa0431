import { beforeEach, expect, test } from 'vitest';
import { startCore } from '../../../tests/harness/startCore';
import { ErrorCode } from '../../protocol/errorCode';
import { decryptFromBase64, encryptToBase64 } from '../../shared/CrytoUtil';
import { config } from '../../shared/config';
import { urlDecode, urlEncode } from '../../shared/urlText';
import { g } from '../context';
import { ApiRequest } from './ApiRequest';
import { listOf, maybe, num, recordOf, str } from './shape';

let world: ReturnType<typeof startCore>;
let outcome: unknown[];

const makeShop = () =>
  new ApiRequest({
    path: 'shop/list',
    fields: ['page', 'filter'],
    reply: { goods: listOf(recordOf({ id: num, name: str, hint: maybe(str) })) },
    codes: { [ErrorCode.ERR_CLOSE]: 'common.rewardEnd' },
    otherwise: 'common.badNetworkForLoging',
  });
let shop: ReturnType<typeof makeShop>;

beforeEach(() => {
  world = startCore();
  shop = makeShop();
  outcome = [];
});

const send = () =>
  shop.send(
    { page: 2 },
    { done: (reply) => outcome.push(reply.goods), failed: (reply) => outcome.push(`failed ${reply?.ret}`) },
  );
const latest = () => world.host.requests.at(-1)!;

test('a signed-in player is named in the request, and the answer is read whatever its types', () => {
  g.user = { ...g.user, uid: 5, loginKey: 'k' };
  send();
  expect(latest().request).toMatchObject({ method: 'POST', url: '/api/shop/list', timeoutMs: 5000 });
  expect(latest().fields).toEqual({ page: '2', uid: '5', loginKey: 'k' });
  latest().reply({ ret: '0', goods: [{ id: '7', name: null }, 'rubbish'] });
  expect(outcome).toEqual([
    [
      { id: 7, name: '' },
      { id: 0, name: '' },
    ],
  ]);
});

test.each([
  ['an empty success', { ret: 0 }, 200, [], []],
  ['a known code', { ret: '10036' }, 200, 'failed 10036', ['common.rewardEnd']],
  ['another code', { ret: 10001 }, 200, 'failed 10001', ['common.badNetworkForLoging']],
  ['no result', {}, 200, 'failed NaN', ['common.badNetworkForLoging']],
  ['an error page', '<html>', 200, 'failed NaN', ['common.badNetworkForLoging']],
  ['a server error', { ret: 0 }, 500, 'failed undefined', ['common.badNetworkForLoging']],
  ['a time-out', '', -1, 'failed undefined', ['common.badNetworkForLoging']],
] as const)('%s ends the request', (_, reply, status, expected, tips) => {
  send();
  send();
  expect(world.host.requests).toHaveLength(1);
  latest().reply(reply, status);
  expect(outcome).toEqual([expected]);
  expect(world.screen.tips).toEqual(tips.map((key) => g.lang.getContent(key)));
  send();
  expect(world.host.requests).toHaveLength(2);
});

test('a callback may send again, a cancelled request calls nothing', () => {
  shop.send({}, { failed: send });
  latest().reply({ ret: 1 });
  expect(shop.isRunning).toBe(true);
  shop.cancel();
  latest().reply({ ret: 0 });
  expect([outcome, shop.isRunning]).toEqual([[], false]);
});

test('a review build talks in sealed form', () => {
  g.isReviewEnv = true;
  g.user = { ...g.user, uid: 5, loginKey: 'a b' };
  send();
  const unseal = (text: string) => decryptFromBase64(text, config.reviewKey);
  expect(unseal(urlDecode(latest().request.url.replace('/api/', '')))).toBe('shop/list');
  expect(unseal(latest().fields['pk']!)).toBe('page=2&uid=5&loginKey=a b');
  latest().reply(encryptToBase64(urlEncode('{"ret":0,"goods":[{"id":1,"name":"é"}]}'), config.reviewKey));
  expect(outcome).toEqual([[{ id: 1, name: 'é' }]]);
});
