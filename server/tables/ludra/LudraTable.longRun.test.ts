/*
 * Plays hundreds of hands on a simulated clock and checks the table by its own broadcasts, not by
 * its inner state. An onlooker's connection feeds a Witness, who compares the packets of a hand
 * with each other, counts the finished hands and gathers complaints. Both tests look at the
 * complaints after each step and stop at the first. One lets bots play at a table built directly,
 * the other has guests do random things through the operator.
 */
import { expect, test } from 'vitest';
import type { PacketRecord } from '../../../src/protocol';
import { tableTypes } from '../../../src/protocol/gameFacts';
import { LudraProtocol as Packets } from '../../../src/protocol/games/ludra';
import { pick, randomInt, seededRandom } from '../../../src/shared/random';
import type { AccountBook } from '../../contract';
import { roomsOf } from '../../rooms';
import { liveLink } from '../../testing/liveLink';
import { startOperator } from '../../testing/startOperator';
import { TableGuest } from '../../testing/TableGuest';
import { LudraTable } from './LudraTable';
import { ludraGame } from './ludraGame';

const { EVT_BROADCAST_GAME_START: START, EVT_BROADCAST_DISCARD: DISCARD, EVT_BROADCAST_GAME_OVER: OVER } = Packets;

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

/** Follows every hand from what the table says and notes whatever can't be. */
class Witness {
  hands = 0;
  readonly complaints: string[] = [];
  readonly endings = new Set<number>();
  private chipsAtStart = 0;
  private tiles = new Set<number>();
  /**
   * Outlives the hand he won, since the next start is checked against him; undefined until a first
   * result has been heard.
   */
  private winner?: { uid: number; seatId: number };

  constructor(private readonly accounts: AccountBook) {}

  hear(command: number, body: Uint8Array): void {
    if (command === START.command) this.begin(START.read(body).record!);
    if (command === DISCARD.command) this.follow(DISCARD.read(body).record!);
    if (command === OVER.command) this.end(OVER.read(body).record!);
  }

  private begin({ players, bankerSeatId }: PacketRecord<typeof START>): void {
    const { winner } = this;
    // he may have taken another chair since
    const isThere = players.some(({ uid, seatId }) => uid === winner?.uid && seatId === winner.seatId);
    // At the first start there is no winner yet, so `isThere` is false and anybody may lead.
    if (isThere && bankerSeatId !== winner?.seatId) this.complaints.push("the winner doesn't lead");
    this.tiles = new Set();
    this.chipsAtStart = sum(players.map(({ userChips }) => userChips));
    // Nobody rises any higher, for that would bring him chips.
    for (const { uid } of players) this.accounts.byUid(uid)!.level = 1000;
  }

  private follow({ card, outCards }: PacketRecord<typeof DISCARD>): void {
    // The chain in the packet already holds the tile just laid. If the third tile equals the
    // first, the set has 2 entries and the chain 3, which gives the complaint.
    this.tiles.add(card);
    if (this.tiles.size !== outCards.length) this.complaints.push(`tile ${card} came twice`);
    const [first, ...later] = outCards;
    // The first tile sets both open ends, and each later one must join one of them. With 3 and 5
    // open, a tile at pos 0 needs tail 3; if its head is 6, the open ends are then 6 and 5.
    let { head, tail } = first!;
    for (const link of later) {
      if ((link.pos === 0 ? link.tail : link.head) !== (link.pos === 0 ? head : tail)) {
        this.complaints.push(`tile ${link.card} doesn't fit`);
      }
      if (link.pos === 0) head = link.head;
      else tail = link.tail;
    }
  }

  private end({ players, endOdds, winnerUid }: PacketRecord<typeof OVER>): void {
    this.hands++;
    this.winner = players!.find(({ uid }) => uid === winnerUid);
    this.endings.add(endOdds);
    // What the winner gets must be exactly what the others lose.
    if (sum(players!.map(({ deltaChips }) => deltaChips)) !== 0) this.complaints.push('the result is uneven');
    // Chips that appear from nowhere make this negative, which is a complaint as well.
    const lost = this.chipsAtStart - sum(players!.map(({ userChips }) => userChips));
    if (lost) this.complaints.push(`${lost} chips are gone`);
  }
}

test.each([tableTypes.LUDRA_NORMAL, tableTypes.LUDRA_DOUBLE])(
  'hundreds of hands between bots in rooms of type %i: no chip is lost and none hangs',
  (tableType) => {
    const { operator, clock, signIn } = startOperator();
    const { world } = operator;
    const witness = new Witness(world.accounts);
    const pauses: Record<string, number[]> = { deal: [], result: [] };
    let [beganAt, endedAt] = [0, 0];
    const link = liveLink(clock, (command, body) => {
      witness.hear(command, body);
      if (command === START.command) beganAt = clock.now();
      // `endedAt` is 0 until the first result, so the start of the first hand measures no pause.
      if (command === START.command && endedAt) pauses['result']!.push(clock.now() - endedAt);
      if (command === OVER.command) endedAt = clock.now();
      // `beganAt` is cleared at the first turn, so only the time between the deal and that turn is
      // noted, not the later turns of the hand.
      if (command === Packets.EVT_BROADCAST_SPEAK.command && beganAt) {
        pauses['deal']!.push(clock.now() - beganAt);
        beganAt = 0;
      }
    });
    const room = roomsOf('zq', tableType)[0]!;
    const table = new LudraTable(world, { gameType: 'zq', tid: 1, room, seatCount: 4, company: [2, 4] });
    table.join(world.accounts.byUid(signIn('onlooker').uid)!, link, false);
    while (witness.hands < 700) {
      const before = witness.hands;
      // Three minutes must be enough to finish at least one hand; otherwise the table is taken to
      // hang.
      clock.advance(3 * 60_000);
      if (witness.hands === before) witness.complaints.push('nobody plays');
      expect(witness.complaints).toEqual([]);
    }
    // In 700 hands every one of the five endings has to turn up, and no other.
    expect([...witness.endings].sort()).toEqual([1, 2, 3, 4, 5]);
    // What the clients take to show the deal, and a result with its window.
    expect(Math.min(...pauses['deal']!)).toBeGreaterThanOrEqual(4000);
    expect(Math.min(...pauses['result']!)).toBeGreaterThanOrEqual(10_000);
  },
);

test('hands go on whatever players do: leave, get lost, sleep, send nonsense', () => {
  const { operator, clock, signIn, log } = startOperator({ games: [ludraGame] });
  // The fixed seed makes the guests choose the same whims and nonsense in every run.
  const random = seededRandom(11);
  const usual = { classId: 1901 };
  // The onlooker enters first and without a chair; his table id then brings the three guests to
  // the same table.
  const onlooker = new TableGuest(signIn('onlooker'), 'zq', Packets, usual).enter({ autoSit: 0 });
  const { tid } = onlooker.last(Packets.EVT_SVR_LOGIN_SUCC)!;
  const guests = ['a', 'b', 'c'].map((key) => new TableGuest(signIn(key), 'zq', Packets, { ...usual, tid }).enter());
  type Guest = (typeof guests)[number];
  const witness = new Witness(operator.world.accounts);

  // Logging out is kept out of the nonsense and left to the whims, or 20 random packets a step
  // would keep sending guests away.
  const commands = Object.values(Packets).filter(({ name }) => !name.endsWith('LOGOUT'));
  const nonsense = (guest: Guest) => {
    const { name, command } = pick(commands, random);
    const body = Uint8Array.from({ length: randomInt(0, 12, random) }, () => randomInt(0, 255, random));
    // The body is handed over ready made by `write`, so bytes that fit no field reach the table
    // too.
    guest.say({ ...Packets.EVT_CLI_HOME_FORE, name, command, write: () => body }, {});
  };
  const lay = (guest: Guest) => {
    const turn = guest.last(Packets.EVT_BROADCAST_SPEAK);
    // Without suggestions in the last turn heard, any number up to 0x66 is tried, whether it is a
    // tile or not.
    const card = turn?.suggestCards?.length ? pick(turn.suggestCards, random) : randomInt(0, 0x66, random);
    guest.say(Packets.EVT_CLI_DISCARD, { card, cardPos: randomInt(0, 1, random) });
  };
  const whims: [weight: number, whim: (guest: Guest) => void][] = [
    [12, lay],
    [4, (guest) => guest.say(Packets.EVT_CLI_CANCEL_TRUST, {})],
    [2, (guest) => guest.say(Packets.EVT_CLI_SIT_DOWN, { seatId: randomInt(0, 3, random) })],
    [1, (guest) => guest.say(Packets.EVT_CLI_STAND_UP, {})],
    [1, (guest) => guest.enter()],
    [1, (guest) => guest.line.socket.drop()],
    [1, (guest) => guest.say(Packets.EVT_CLI_LOGOUT, {})],
  ];
  // Each whim is repeated by its weight, so an even pick lays a tile in 12 of 22 cases.
  const weighted = whims.flatMap(([weight, whim]) => Array<typeof whim>(weight).fill(whim));

  // `quiet` counts the steps since a hand last ended; more than 200 in a row, about five minutes
  // on average, mean that the game hangs.
  for (let quiet = 0; witness.hands < 200; quiet++) {
    const before = witness.hands;
    clock.advance(randomInt(200, 3000, random));
    const guest = pick(guests, random);
    for (let i = 0; i < 20; i++) nonsense(guest);
    pick(weighted, random)(guest);
    for (const { command, body } of onlooker.news()) witness.hear(command, body);
    if (witness.hands > before) quiet = 0;
    // The flag and the complaints share one array, so a failure shows the text of the complaint.
    expect([quiet > 200, ...witness.complaints]).toEqual([false]);
  }
  expect(log).toEqual([]);
});
