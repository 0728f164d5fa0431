/*
 * Fills a table with bots a hundred times around one player who stays, and checks each time that
 * all names differ, his included.
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { roomsOf } from '../rooms';
import { liveLink } from '../testing/liveLink';
import { startOperator } from '../testing/startOperator';
import { OrvelTable } from './orvel/OrvelTable';

test('whoever comes and goes, no two people at a table have one name', () => {
  const { operator, clock, signIn } = startOperator();
  const { world } = operator;
  const player = world.accounts.byUid(signIn('player').uid)!;
  player.name = 'Tono';
  const room = roomsOf('orvel')[0]!;
  const table = new OrvelTable(world, { gameType: 'orvel', tid: 1, room, seatCount: 7, company: [7, 7] });
  table.join(player, liveLink(clock), false);
  for (let crowds = 0; crowds < 100; crowds++) {
    // A bot needs at most 1.1 seconds to come, one after another, so a minute is plenty.
    clock.advance(60_000);
    // The map keeps the order of joining, so the player who came first stands before all bots.
    const [onlooker, ...bots] = table.members.values();
    const names = [onlooker!, ...bots].map(({ account }) => account.name);
    expect([...new Set(names)]).toEqual(names);
    expect(bots.length).toBeGreaterThan(3);
    for (const bot of bots) table.leave(bot, ErrorCode.LOGOUT_NORMAL);
  }
});
