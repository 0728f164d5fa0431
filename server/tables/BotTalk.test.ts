/*
 * Seats a guest among bots at a table run by a test clock and checks how they react to her words
 * and to what she throws. Reactions are random and delayed, so the tests move the clock past the
 * longest delay and check bounds instead of exact counts.
 */
import { beforeEach, expect, it } from 'vitest';
import { LudraProtocol as Packets } from '../../src/protocol/games/ludra';
import { startOperator } from '../testing/startOperator';
import { TableGuest } from '../testing/TableGuest';
import { ludraGame } from './ludra/ludraGame';

let world: ReturnType<typeof startOperator>;
let ani: TableGuest<typeof Packets>;

beforeEach(() => {
  world = startOperator({ games: [ludraGame] });
  ani = new TableGuest(world.signIn('ani'), 'zq', Packets, { classId: 1901 }).enter();
  world.clock.advance(4000);
});

const bots = () => new Set(ani.all(Packets.EVT_BROADCAST_SIT_DOWN).map(({ uid }) => uid));
const spoken = () => ani.all(Packets.EVT_USER_TABLE_BROADCAST).map(({ msg }) => JSON.parse(msg));
const answers = () => spoken().filter(({ uid }) => uid !== ani.uid);

it('greets back, under the bots’ own names', () => {
  for (let i = 0; i < 8; i++) {
    ani.say(Packets.EVT_USER_TABLE_BROADCAST, { msg: '{"broadcastType":"user_3","message":"Halo semuanya!"}' });
    // Longer than the 2.6 seconds a bot may think, so an answer is out before the next greeting.
    // One bot at most answers each, hence no more than 8.
    world.clock.advance(3000);
  }
  expect(answers().length).toBeGreaterThan(0);
  expect(answers().length).toBeLessThanOrEqual(8);
  for (const { uid, name } of answers()) {
    expect(bots()).toContain(uid);
    expect(name).toBe(world.operator.world.accounts.byUid(uid)!.name);
  }
});

it('doesn’t mind what is said to others', () => {
  // None of the greeting words is in it, so no bot even considers an answer.
  ani.say(Packets.EVT_USER_TABLE_BROADCAST, { msg: '{"broadcastType":"user_3","message":"Ayo, cepat!"}' });
  world.clock.advance(5000);
  expect(answers()).toEqual([]);
});

it('answers what is thrown at bots, but never starts a war', () => {
  const [target] = bots();
  const dstSeatId = ani.all(Packets.EVT_BROADCAST_SIT_DOWN).find(({ uid }) => uid === target)!.seatId;
  const thrown = () => ani.all(Packets.EVT_SYS_TABLE_BROADCAST).length;
  for (let i = 0; i < 12; i++) {
    ani.player.post('prop_shop/useMagic', { dstUid: target!, dstSeatId, magicId: 3, itemId: 1 });
    world.clock.advance(3000);
  }
  // The guest's own 12 throws are among those seen and are taken off; the rest are thrown back by
  // bots. Each throw gets one reaction at most, in words, emoji or magic, and bots ignore what
  // other bots throw.
  const reactions = thrown() - 12 + answers().length;
  expect(reactions).toBeGreaterThan(3);
  expect(reactions).toBeLessThanOrEqual(12);
});
