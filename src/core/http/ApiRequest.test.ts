import { beforeEach, expect, test } from 'vitest';
import { startCore } from '../../../tests/harness/startCore';
import { ErrorCode } from '../../protocol/errorCode';
import { decryptFromBase64, encryptToBase64 } from '../../shared/CrytoUtil';
import { config } from '../../shared/config';
import { urlDecode, urlEncode } from '../../shared/urlText';
import { g } from '../context';
import { ApiRequest } from './ApiRequest';
import { listOf, maybe, num, recordOf, str } from './shape';
import { whileHere } from './whileHere';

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
  latest().reply(reply, status);
  expect(outcome).toEqual([expected]);
  expect(world.screen.tips).toEqual(tips.map((key) => g.lang.getContent(key)));
  send();
  expect(world.host.requests).toHaveLength(2);
});

test('a callback may send again', () => {
  shop.send({}, { failed: send });
  latest().reply({ ret: 1 });
  latest().reply({ ret: 0 });
  expect(outcome).toEqual([[]]);
});

test('who asks for the same meanwhile gets the same answer, who asks for something else his own', () => {
  send();
  send();
  shop.send({ page: 3 }, { done: () => outcome.push('page 3') });
  expect(world.host.requests).toHaveLength(2);
  for (const request of [...world.host.requests]) request.reply({ ret: 0 });
  expect(outcome).toEqual([[], [], 'page 3']);
});

test('an answer concerns nobody when its asker has closed his window or signed out', () => {
  const window = { isValid: true };
  shop.send({}, whileHere(window, { done: () => outcome.push('shown') }));
  window.isValid = false;
  latest().reply({ ret: 0 });
  g.user = { ...g.user, uid: 5 };
  send();
  g.user = { ...g.user, uid: 6 };
  latest().reply({ ret: 0 });
  expect(outcome).toEqual([]);
});

test('a wish keeps its number until somebody has answered or shown what came of it', () => {
  const prizes: number[] = [];
  const claim = new ApiRequest({ path: 'gift/claim', fields: ['id'], reply: { chips: num }, isWish: true }, (reply) =>
    prizes.push(reply.chips),
  );
  const list = new ApiRequest({ path: 'gift/list', settles: [claim] });
  const wish = (status: number) => {
    claim.send({ id: 1 });
    claim.send({ id: 1 });
    const { wishId } = latest().fields;
    latest().reply({ ret: 0, chips: 70 }, status);
    return wishId;
  };
  const [lost, again, next] = [wish(-1), wish(200), wish(-1)];
  list.send({});
  latest().reply({ ret: 0 });
  const afterwards = wish(200);
  expect([again === lost, next === lost, afterwards === next]).toEqual([true, false, false]);
  expect(prizes).toEqual([70, 70]);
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
