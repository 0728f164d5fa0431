import { expect, test } from 'vitest';
import { CLI_HEART_BEAT, type PacketRecord } from '../../../src/protocol';
import { KorrinProtocol } from '../../../src/protocol/games/korrin';
import { pick, randomInt, seededRandom } from '../../../src/shared/random';
import type { BackendLink } from '../../contract';
import { roomsOf } from '../../rooms';
import { startOperator } from '../../testing/startOperator';
import { TableGuest } from '../../testing/TableGuest';
import { KorrinTable } from './KorrinTable';
import { korrinGame } from './korrinGame';

const { EVT_BROADCAST_GAME_START: START, EVT_BROADCAST_POT: POT, EVT_BROADCAST_GAME_OVER: OVER } = KorrinProtocol;
const { EVT_BROADCAST_SPEAK: SPEAK, EVT_CLI_RAISE: RAISE, EVT_SVR_LOGIN_SUCC: SNAPSHOT } = KorrinProtocol;
const MINUTE = 60_000;

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

/** Follows every hand from what the table says, and holds it to account when it is over. */
class Ledger {
  hands = 0;
  mostPots = 0;
  private atStart = 0;
  private players: number[] = [];
  private pots: number[] = [];

  hear(command: number, body: Uint8Array): void {
    if (command === START.command) this.open(START.read(body).record!);
    if (command === POT.command) this.pots = POT.read(body).record!.pots.map((pot) => pot.potChips);
    if (command === OVER.command) this.close(OVER.read(body).record!);
  }

  private open({ players, pot }: PacketRecord<typeof START>): void {
    this.atStart = pot + sum(players.map((player) => player.userChips));
    this.players = players.map((player) => player.uid);
  }

  private close({ pot, pots, players }: PacketRecord<typeof OVER>): void {
    this.hands++;
    this.mostPots = Math.max(this.mostPots, pots.length);
    expect(pots.map((entry) => entry.potChips)).toEqual(this.pots);
    expect(sum(this.pots)).toBe(pot);
    for (const { potChips, winPlayerCounts } of pots) {
      expect(sum(winPlayerCounts.map((winner) => winner.winChips))).toBe(potChips);
      expect(winPlayerCounts.every((winner) => this.players.includes(winner.uid))).toBe(true);
    }
    expect(sum(players.map((player) => player.deltaChips))).toBe(0);
    expect(sum(players.map((player) => player.userChips))).toBe(this.atStart);
  }
}

test('a thousand hands between bots: every chip that goes in comes out, and no hand hangs', () => {
  const { operator, clock, signIn } = startOperator();
  const { world } = operator;
  const ledger = new Ledger();
  const link: BackendLink = { send: (command, body) => ledger.hear(command, body), close: () => {} };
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
  const { clock, signIn, log } = startOperator({ games: [korrinGame] });
  const random = seededRandom(11);
  const usual = { classId: 2001 };
  const onlooker = new TableGuest(signIn('onlooker'), 'korrin', KorrinProtocol, usual).enter({ autoSit: 0 });
  const { tid } = onlooker.last(SNAPSHOT)!;
  const guests = ['a', 'b', 'c', 'd'].map((key) =>
    new TableGuest(signIn(key), 'korrin', KorrinProtocol, { ...usual, tid }).enter(),
  );
  type Guest = (typeof guests)[number];
  const ledger = new Ledger();

  const nonsense = () => {
    const packet = pick(Object.values(KorrinProtocol), random);
    return {
      ...packet,
      write: () => Uint8Array.from({ length: randomInt(0, 12, random) }, () => randomInt(0, 255, random)),
    };
  };
  const answer = (guest: Guest) => {
    const turn = guest.last(SPEAK);
    if (turn?.uid !== guest.uid) return;
    const betType = turn.canCheck ? pick([0, 2], random) : pick([1, 1, 2], random);
    guest.say(RAISE, { betType, bet: pick([turn.minBet, turn.maxBet], random) });
  };
  const whims: ((guest: Guest) => void)[] = [
    ...Array(30).fill(answer),
    ...Array(4).fill((guest: Guest) => guest.say(KorrinProtocol.EVT_CLI_CONFIRM_ARRANGE_CARD, {})),
    ...Array(4).fill((guest: Guest) => guest.say(nonsense(), {} as never)),
    ...Array(4).fill((guest: Guest) => guest.say(KorrinProtocol.EVT_CLI_SIT_DOWN, { seatId: 0, buyInChips: 9000 })),
    (guest) => guest.say(KorrinProtocol.EVT_CLI_FOLD, {}),
    (guest) => guest.say(KorrinProtocol.EVT_CLI_STAND_UP, {}),
    (guest) => guest.say(KorrinProtocol.EVT_CLI_CANCEL_TRUST, {}),
    (guest) => guest.enter(),
    (guest) => guest.line.socket.drop(),
    (guest) => {
      guest.say(KorrinProtocol.EVT_CLI_LOGOUT, {});
      guest.enter();
    },
  ];

  for (let quiet = 0; ledger.hands < 300; quiet++) {
    const before = ledger.hands;
    clock.advance(randomInt(200, 3000, random));
    onlooker.line.socket.send(CLI_HEART_BEAT, { sequence: 0, time: 0 });
    if (random() < 0.7) pick(whims, random)(pick(guests, random));
    for (const { command, body } of onlooker.news()) ledger.hear(command, body);
    if (ledger.hands > before) quiet = 0;
    expect(quiet).toBeLessThan(200);
  }
  expect(log).toEqual([]);
});
