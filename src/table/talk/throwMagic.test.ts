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
  Object.assign(g.user, { magicLimit, sendMagicCounter: 0 });
  for (let i = 0; i < 3; i++) throwMagic('korrin', { targetUid: 7, targetSeatId, magicId: 1, itemId: 1 });
  expect(g.user.sendMagicCounter).toBe(thrown);
});
