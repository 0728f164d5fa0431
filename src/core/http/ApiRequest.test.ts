import { beforeEach, expect, test } from 'vitest';
import { startCore } from '../../../tests/harness/startCore';
import { ErrorCode } from '../../protocol/errorCode';
import { decryptFromBase64, encryptToBase64 } from '../../shared/CrytoUtil';
import { config } from '../../shared/config';
import { urlDecode, urlEncode } from '../../shared/urlText';
import { g } from '../context';
import { DataBeanEvent } from '../events';
import { hearNews } from '../news';
import { ApiRequest } from './ApiRequest';
import { listOf, maybe, num, recordOf, str } from './shape';
import { whileHere } from './whileHere';

let world: ReturnType<typeof startCore>;
let outcome: unknown[];
let heard: string[];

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
  g.user.wishes = 1;
  shop = makeShop();
  outcome = [];
  heard = [];
  claim = makeClaim();
});

const makeClaim = () =>
  new ApiRequest({ path: 'gift/claim', fields: ['id'], reply: { chips: num }, isWish: true }, ({ chips }, isWatched) =>
    heard.push(`${chips} ${isWatched ? 'seen' : 'unseen'}`),
  );
let claim: ReturnType<typeof makeClaim>;
const claimGift = () => claim.send({ id: 1 }, { done: () => heard.push('done'), failed: () => heard.push('failed') });

const goods = (name: string) => ({ ret: 0, goods: [{ id: 1, name }] });

const send = () =>
  shop.send(
    { page: 2 },
    { done: (reply) => outcome.push(reply.goods), failed: (reply) => outcome.push(`failed ${reply?.ret}`) },
  );
const latest = () => world.host.requests.at(-1)!;
const askedForOutcome = () => world.host.requests.filter(({ fields }) => fields['wish']).length;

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
  ['no result', {}, 200, 'failed undefined', ['common.badNetworkForLoging']],
  ['an error page', '<html>', 200, 'failed undefined', ['common.badNetworkForLoging']],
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

test('what the app asks by itself is asked again a few times, and then once there is a server again', () => {
  g.user.uid = 5;
  const dots: ApiRequest = new ApiRequest({ path: 'dots', again: () => dots.send({}) });
  const asked = () => world.host.requests.filter(({ request }) => request.url.endsWith('dots')).length;
  dots.send({});
  for (const pause of [3000, 6000, 12_000]) {
    latest().reply('', 502);
    world.clock.advance(pause - 1);
    const before = asked();
    world.clock.advance(1);
    expect(asked()).toBe(before + 1);
  }
  latest().reply('', 502);
  world.clock.advance(3_600_000);
  expect(asked()).toBe(4);
  send();
  latest().reply({ ret: 0 });
  expect(asked()).toBe(5);
  // a refusal is an answer
  latest().reply({ ret: ErrorCode.ERR_INNER });
  world.clock.advance(3_600_000);
  send();
  latest().reply({ ret: 0 });
  expect(asked()).toBe(5);
});

test('what got lost just before the server was there again is asked a little later', () => {
  g.user.uid = 5;
  const dots: ApiRequest = new ApiRequest({ path: 'dots', again: () => dots.send({}) });
  dots.send({});
  for (const pause of [3000, 6000, 12_000, 1000]) {
    latest().reply('', 502);
    world.clock.advance(pause);
  }
  send();
  latest().reply({ ret: 0 });
  world.clock.advance(12_000);
  expect(world.host.requests.filter(({ request }) => request.url.endsWith('dots'))).toHaveLength(5);
});

test('the answer to one of two questions is no reason to ask both again without a pause', () => {
  g.user.uid = 5;
  const ask = () => {
    dots.send({});
    send();
  };
  const dots: ApiRequest = new ApiRequest({ path: 'dots', again: ask });
  ask();
  let asked = 0;
  for (let step = 0; step < 600; step++) {
    for (const request of world.host.requests.splice(0)) {
      if (request.request.url.endsWith('dots')) request.reply('', 502);
      else request.reply({ ret: 0 });
      asked++;
    }
    world.clock.advance(100);
  }
  expect(asked).toBeLessThan(20);
});

test('a page in place of an answer that needs no result saves nothing, and what the app asks goes out once more', () => {
  const save: ApiRequest = new ApiRequest({ path: 'save', needsNoResult: true, again: () => save.send({}) });
  save.send({}, { done: () => heard.push('saved'), failed: () => heard.push('failed') });
  latest().reply(' <!doctype html><title>Wi-Fi</title>');
  world.clock.advance(3000);
  expect([heard, world.host.requests.length]).toEqual([['failed'], 2]);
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

test.each([
  ['the first answer first', [0, 1], ['old', 'new']],
  ['the second answer first', [1, 0], ['new', 'new']],
])('who asks after something has happened hears how it is then, with %s', (_, order, expected) => {
  const told: string[] = [];
  const ask = (i: number) => shop.send({}, { done: ({ goods }) => (told[i] = goods[0]!.name) });
  ask(0);
  hearNews();
  ask(1);
  const { requests } = world.host;
  expect(requests).toHaveLength(2);
  const answers = [() => requests[0]!.reply(goods('old')), () => requests[1]!.reply(goods('new'))];
  for (const i of order) answers[i]!();
  expect(told).toEqual(expected);
});

test('an answer concerns nobody when its asker has closed his window or signed out', () => {
  const window = { isValid: true };
  shop.send({}, whileHere(window, { done: () => outcome.push('shown') }));
  window.isValid = false;
  latest().reply({ ret: 0 });
  g.user = { ...g.user, uid: 5, loginKey: 'k' };
  send();
  g.user = { ...g.user, uid: 6, loginKey: 'other' };
  latest().reply({ ret: 0 });
  expect(outcome).toEqual([]);
});

test.each([
  ['was carried out', { ret: 0, answer: { ret: 0, chips: 70 } }, ['70 seen', 'done']],
  ['never arrived', { ret: 0 }, ['failed']],
  ['is unknown to this server', { ret: 10032 }, ['failed']],
])('a wish whose answer got lost %s', (_, outcome, told) => {
  claimGift();
  expect(latest().fields).toMatchObject({ id: '1', wishId: expect.any(String) });
  const { wishId } = latest().fields;
  latest().reply('', 0);
  expect(latest()).toMatchObject({ fields: { wish: wishId }, request: { url: '/api/users/wishOutcome' } });
  latest().reply(outcome);
  expect(heard).toEqual(told);
  world.clock.advance(60_000);
  expect(askedForOutcome()).toBe(1);
  claimGift();
  expect(latest().fields['wishId']).not.toBe(wishId);
});

test('without a line the outcome is looked for until somebody knows it; nobody is kept waiting', () => {
  let screens = 0;
  g.eventCenter.on(DataBeanEvent.EVT_CONTENT_OUTDATED, () => screens++, {});
  claimGift();
  world.clock.advance(5000);
  latest().reply('', -1);
  expect(heard).toEqual(['failed']);
  for (const pause of [3000, 6000, 12_000]) {
    latest().reply('<html>', pause > 3000 ? 200 : 0);
    world.clock.advance(pause);
  }
  latest().reply({ ret: 0, answer: { ret: 0, chips: 70 } });
  expect(heard).toEqual(['failed', '70 seen', 'done']);
  // it may have been carried out already when he heard of the failure
  expect(screens).toBe(2);
});

test.each([
  ['nothing', 0],
  ['a page that says that all is well', 200],
  ['an error page', 502],
])(
  'an operator who knows nothing of wishes answers with %s: that is a failure, and the next one goes out',
  (_, status) => {
    g.user.wishes = 0;
    claimGift();
    expect(latest().fields['wishId']).toBeUndefined();
    latest().reply('<html>', status);
    expect(heard).toEqual(['failed']);
    claimGift();
    latest().reply({ ret: 0, chips: 70 });
    expect(heard).toEqual(['failed', '70 seen', 'done']);
    world.clock.advance(60_000);
    expect(askedForOutcome()).toBe(0);
  },
);

test.each([
  ['first', []],
  ['second', ['failed']],
])('a tap asks once more for an outcome that is long in coming; the %s answer counts', (which, before) => {
  claimGift();
  latest().reply('', 0);
  const first = latest();
  claimGift();
  expect(askedForOutcome()).toBe(1);
  world.clock.advance(2000);
  claimGift();
  expect(askedForOutcome()).toBe(2);
  const second = latest();
  if (which === 'second') first.reply('', -1);
  for (const question of [first, second]) question.reply({ ret: 0, answer: { ret: 0, chips: 70 } });
  expect(heard).toEqual([...before, '70 seen', 'done']);
});

test('the same wished once more meanwhile hears what came of the first, and is a new one if that never arrived', () => {
  for (const answer of [{ ret: 0, chips: 70 }, undefined]) {
    claimGift();
    for (const _ of ['answer', 'outcome']) latest().reply('', 0);
    heard = [];
    claimGift();
    latest().reply({ ret: 0, answer });
    if (answer) expect(heard).toEqual(['70 seen', 'done']);
  }
  expect(heard).toEqual([]);
  expect(latest().request.url).toBe('/api/gift/claim');
  latest().reply({ ret: 0, chips: 5 });
  expect(heard).toEqual(['5 seen', 'done']);
});

test('another wish of the kind goes out only once it is known what came of the first', () => {
  const claimOther = () => claim.send({ id: 2 }, { failed: () => heard.push('other failed') });
  claimGift();
  for (const _ of ['answer', 'outcome']) latest().reply('', 0);
  claimOther();
  world.clock.advance(1);
  expect(heard).toEqual(['failed', 'other failed']);
  expect(latest().request.url).toBe('/api/users/wishOutcome');
  latest().reply({ ret: 0, answer: { ret: 0, chips: 70 } });
  claimOther();
  expect(latest().fields).toMatchObject({ id: '2' });
});

test('whoever signs out meanwhile hears nothing of it, and neither does the next player', () => {
  g.user = { ...g.user, uid: 5, loginKey: 'k' };
  claimGift();
  for (const _ of ['answer', 'outcome']) latest().reply('', 0);
  world.clock.advance(3000);
  g.user = { ...g.user, uid: 6, loginKey: 'other' };
  claimGift();
  expect(latest().request.url).toBe('/api/gift/claim');
  world.host.requests.at(-2)!.reply({ ret: 0, answer: { ret: 0, chips: 70 } });
  expect(heard).toEqual(['failed']);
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
