import { expect, test } from 'vitest';
import { KorrinProtocol as P } from '../../../src/protocol/games/korrin';
import { pick, randomInt, seededRandom } from '../../../src/shared/random';
import { roomsOf } from '../../rooms';
import { Ledger } from '../../testing/Ledger';
import { liveLink } from '../../testing/liveLink';
import { playRestlessly } from '../../testing/restlessPlayers';
import { startOperator } from '../../testing/startOperator';
import { TableGuest } from '../../testing/TableGuest';
import { KorrinTable } from './KorrinTable';
import { korrinGame } from './korrinGame';

const MINUTE = 60_000;

const hearInto = (ledger: Ledger) => (command: number, body: Uint8Array) => {
  if (command === P.EVT_BROADCAST_GAME_START.command) {
    const { pot, players } = P.EVT_BROADCAST_GAME_START.read(body).record!;
    ledger.open(
      [pot, ...players.map((player) => player.userChips)],
      players.map((player) => player.uid),
    );
  }
  if (command === P.EVT_BROADCAST_POT.command) ledger.lay(P.EVT_BROADCAST_POT.read(body).record!.pots);
  if (command === P.EVT_BROADCAST_GAME_OVER.command) {
    const { pots, players } = P.EVT_BROADCAST_GAME_OVER.read(body).record!;
    ledger.close(
      pots.map(({ potChips, winPlayerCounts }) => ({ potChips, winners: winPlayerCounts })),
      players.map(({ deltaChips, userChips }) => ({ deltaChips, purse: userChips })),
    );
  }
};

test('a thousand hands between bots: every chip that goes in comes out, and no hand hangs', () => {
  const { operator, clock, signIn } = startOperator();
  const { world } = operator;
  const ledger = new Ledger();
  const link = liveLink(clock, hearInto(ledger));
  const room = roomsOf('korrin')[0]!;
  const table = new KorrinTable(world, { gameType: 'korrin', tid: 1, room, seatCount: 7, company: [7, 7] });
  table.join(world.accounts.byUid(signIn('onlooker').uid)!, link, false);

  while (ledger.hands < 1000) {
    for (const seatId of table.freeSeats()) {
      const chips = room.minBuyin + randomInt(0, 3 * room.minBuyin, world.random);
      table.sit(table.join(world.accounts.createBot(chips), undefined, false), seatId);
    }
    const before = ledger.hands;
    clock.advance(3 * MINUTE);
    expect(ledger.hands).toBeGreaterThan(before);
  }
  expect(ledger.mostPots).toBeGreaterThan(2);
});

test('the hands go on whatever players do: leave, get lost, sleep, send nonsense', () => {
  const { clock, signIn, log } = startOperator({ games: [korrinGame('korrin')] });
  const random = seededRandom(11);
  const usual = { classId: 2001 };
  const onlooker = new TableGuest(signIn('onlooker'), 'korrin', P, usual).enter({ autoSit: 0 });
  const { tid } = onlooker.last(P.EVT_SVR_LOGIN_SUCC)!;
  const guests = ['a', 'b', 'c', 'd'].map((key) => new TableGuest(signIn(key), 'korrin', P, { ...usual, tid }).enter());
  const ledger = new Ledger();
  type Guest = (typeof guests)[number];

  playRestlessly(300, {
    ...{ protocol: P, clock, random, onlooker, guests, ledger, hear: hearInto(ledger) },
    play(guest) {
      const turn = guest.last(P.EVT_BROADCAST_SPEAK);
      if (turn?.uid !== guest.uid) return;
      const betType = turn.canCheck ? pick([0, 2], random) : pick([1, 1, 2], random);
      guest.say(P.EVT_CLI_RAISE, { betType, bet: pick([turn.minBet, turn.maxBet], random) });
    },
    whims: [
      ...Array(4).fill((guest: Guest) => guest.say(P.EVT_CLI_CONFIRM_ARRANGE_CARD, {})),
      ...Array(4).fill((guest: Guest) => guest.say(P.EVT_CLI_SIT_DOWN, { seatId: 0, buyInChips: 9000 })),
      (guest) => guest.say(P.EVT_CLI_FOLD, {}),
      (guest) => guest.say(P.EVT_CLI_CANCEL_TRUST, {}),
    ],
  });
  expect(log).toEqual([]);
});
