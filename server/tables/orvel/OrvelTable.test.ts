/*
 * Runs whole tables for many hands and checks that no chips appear or vanish, that play never
 * stalls, and that players are led to a fitting room. `hearInto` turns the packets a listener
 * receives into entries of a `Ledger`, so the books are kept from what clients are told, not from
 * the table's own state. One test fills a table with bots, one lets restless guests loose on it,
 * and the last enters through the operator with purses of different sizes.
 */
import { expect, test } from 'vitest';
import { OrvelProtocol as P } from '../../../src/protocol/games/orvel';
import { pick, randomInt, seededRandom } from '../../../src/shared/random';
import { roomsOf } from '../../rooms';
import { Ledger } from '../../testing/Ledger';
import { liveLink } from '../../testing/liveLink';
import { playRestlessly } from '../../testing/restlessPlayers';
import { startOperator } from '../../testing/startOperator';
import { TableGuest } from '../../testing/TableGuest';
import { OrvelTable } from './OrvelTable';
import { orvelGame } from './orvelGame';

const MINUTE = 60_000;

/**
 * GAME_START has to come first, as it opens the books that POT and GAME_OVER go on to fill and
 * close.
 */
const hearInto = (ledger: Ledger) => (command: number, body: Uint8Array) => {
  if (command === P.ORVEL_BROADCAST_GAME_START.command) {
    const { potChips, players } = P.ORVEL_BROADCAST_GAME_START.read(body).record!;
    // The blinds have left the seats before GAME_START is sent, so the pot belongs to the sum:
    // with blinds of 1 and 2 the purses are 3 short and `potChips` is 3.
    ledger.open(
      [potChips, ...players.map((player) => player.seatChips + player.userChips)],
      players.map((player) => player.uid),
    );
  }
  if (command === P.ORVEL_BROADCAST_POT.command) ledger.lay(P.ORVEL_BROADCAST_POT.read(body).record!.pots);
  if (command === P.ORVEL_BROADCAST_GAME_OVER.command) {
    const { pots, players } = P.ORVEL_BROADCAST_GAME_OVER.read(body).record!;
    ledger.close(
      pots,
      players.map(({ deltaChips, seatChips, userChips }) => ({ deltaChips, purse: seatChips + userChips })),
    );
  }
};

test('hundreds of hands between bots: every chip that goes in comes out, and many hands are seen to the end', () => {
  const { operator, clock, signIn } = startOperator();
  const { world } = operator;
  const ledger = new Ledger();
  const heard = new Map<number, number>();
  const hear = hearInto(ledger);
  const send = (command: number, body: Uint8Array) => {
    heard.set(command, (heard.get(command) ?? 0) + 1);
    hear(command, body);
  };
  const link = liveLink(clock, send);
  const room = roomsOf('orvel')[0]!;
  const table = new OrvelTable(world, { gameType: 'orvel', tid: 1, room, seatCount: 7, company: [7, 7] });
  // Joins without taking a seat: his link is there only to hear the broadcasts.
  table.join(world.accounts.byUid(signIn('onlooker').uid)!, link, false);

  while (ledger.hands < 300) {
    // Bots who run out of chips give up their seats, so new ones fill the gaps. Their purses range
    // from one to about six minimum buy-ins, and uneven stacks are what makes side pots.
    for (const seatId of table.freeSeats()) {
      const chips = room.minBuyin + randomInt(0, 5 * room.minBuyin, world.random);
      table.sit(table.join(world.accounts.createBot(chips), undefined, false), seatId);
    }
    const before = ledger.hands;
    clock.advance(4 * MINUTE);
    // Fails at once if four minutes pass without a finished hand; otherwise a stalled table would
    // keep this loop running forever.
    expect(ledger.hands).toBeGreaterThan(before);
  }
  // Average per hand. A hand has at most one flop and one opening of hands, so for these it is the
  // share of hands that got so far.
  const share = ({ command }: { command: number }) => (heard.get(command) ?? 0) / ledger.hands;
  expect(share(P.ORVEL_BROADCAST_DEAL_FLOP)).toBeGreaterThan(0.6);
  expect(share(P.ORVEL_BROADCAST_COMPARE_HAND_CARD)).toBeGreaterThan(0.3);
  expect(share(P.ORVEL_BROADCAST_COMPARE_HAND_CARD)).toBeLessThan(0.8);
  expect(ledger.mostPots).toBeGreaterThan(1);
});

test('the hands go on whatever players do: leave, get lost, sleep, send nonsense', () => {
  const { clock, signIn, log } = startOperator({ games: [orvelGame] });
  const random = seededRandom(11);
  const onlooker = new TableGuest(signIn('onlooker'), 'orvel', P, { systemSelect: 1, classId: 2401 }).enter({
    autoSit: 0,
  });
  // The guests enter by this table id, so they all meet where the onlooker listens.
  const { tid } = onlooker.last(P.EVT_SVR_LOGIN_SUCC)!;
  const guests = ['a', 'b', 'c', 'd'].map((key) => new TableGuest(signIn(key), 'orvel', P, { tid }).enter());
  const ledger = new Ledger();
  type Guest = (typeof guests)[number];

  playRestlessly(300, {
    ...{ protocol: P, clock, random, onlooker, guests, ledger, hear: hearInto(ledger) },
    play(guest) {
      const turn = guest.last(P.ORVEL_BROADCAST_SPEAK);
      // Also covers a guest who hasn't heard any SPEAK yet: `turn` is undefined then and he does
      // nothing.
      if (turn?.uid !== guest.uid) return;
      // Either the smallest or the largest raise on offer, so that all-in hands come up often.
      const raise = { betChips: pick([turn.minBet, turn.maxBet], random) };
      if (random() < 0.3) guest.say(P.ORVEL_CLI_RAISE, raise);
      else guest.say(turn.canCheck ? P.ORVEL_CLI_CHECK : P.ORVEL_CLI_CALL, {});
    },
    whims: [
      ...Array(4).fill((guest: Guest) =>
        guest.say(P.EVT_CLI_SIT_DOWN, { seatId: 1, buyInChips: 50_000, systemSelect: 1 }),
      ),
      (guest) => guest.say(P.ORVEL_CLI_FOLD, {}),
      (guest) => guest.say(P.ORVEL_CLI_SHOW_CARD, { playId: '', uid: 0, seatId: 0, cards: [] }),
    ],
  });
  expect(log).toEqual([]);
});

// The last two rows have the same purse: without a wish 2,000,000 leads to 2402, and a named class
// wins over that.
test.each([
  ['the smallest stakes for small purses', 20_000, {}, 2401],
  ['stakes that ruin nobody in an evening', 2_000_000, {}, 2402],
  ['the largest stakes', 1e9, {}, 2406],
  ['the room he names', 2_000_000, { classId: 2403 }, 2403],
])('a player is led to %s, and seated', (_name, chips, wish, classId) => {
  const { operator, signIn } = startOperator({ games: [orvelGame] });
  const player = signIn('a');
  const { accounts } = operator.world;
  // Adds the difference, which may be negative, so that the purse holds exactly `chips` whatever a
  // new account starts with.
  accounts.addChips(player.uid, chips - accounts.byUid(player.uid)!.chips);
  const guest = new TableGuest(player, 'orvel', P, { systemSelect: 1, ...wish }).enter();
  // The list has to match in length too, so he must be the only one seated when he comes in.
  expect(guest.last(P.EVT_SVR_LOGIN_SUCC)).toMatchObject({ classId, players: [{ uid: player.uid }] });
});
