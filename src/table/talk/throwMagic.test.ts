import { expect, test } from 'vitest';
import { startCore } from '../../../tests/harness/startCore';
import { g } from '../../core/context';
import { DEALER } from './RoomBroadcastUtil';
import { throwMagic } from './throwMagic';

const PLAYER = 3;

test.each<[what: string, seatId: number, magicLimit: number | undefined, thrown: number]>([
  ['two a minute', PLAYER, 2, 2],
  ['none', PLAYER, 0, 0],
  ['as many as he likes', PLAYER, undefined, 3],
  ['any number at the dealer', DEALER.seatId, 0, 3],
])('a player may throw %s', (_what, targetSeatId, magicLimit, thrown) => {
  startCore();
  g.curScene = 'KorrinGame';
  Object.assign(g.user, { magicLimit, sendMagicCounter: 0 });
  for (let i = 0; i < 3; i++) throwMagic(1, { uid: 7, seatId: targetSeatId });
  expect(g.user.sendMagicCounter).toBe(thrown);
});

test('a second one is dropped while the first is on its way', () => {
  const { host } = startCore();
  g.curScene = 'KorrinGame';
  for (const uid of [7, 8]) throwMagic(1, { uid, seatId: PLAYER });
  expect(host.requests.filter(({ request }) => request.url.includes('useMagic'))).toHaveLength(1);
});
