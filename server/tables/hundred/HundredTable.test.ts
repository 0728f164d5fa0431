/*
 * Plays whole rounds at the hundred tables through simulated guests and checks the packets, purses
 * and web answers that come back. Time moves only when a test advances the operator's clock, so a
 * test first steps to the phase it needs and then bets, leaves or looks. The tests of a single
 * round share one operator and one guest, made anew for each of them. The longer runs at the end
 * use seeded random choices, and a cashier rebuilds the books of both games from the packets
 * alone, comparing purses and jackpot from one round to the next.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { PacketRecord } from '../../../src/protocol';
import { ErrorCode } from '../../../src/protocol/errorCode';
import { tableTypes } from '../../../src/protocol/gameFacts';
import { diceHundredTablePackets as Dice } from '../../../src/protocol/games/diceHundred';
import { HundredStatus, korrinHundredTablePackets as Korrin } from '../../../src/protocol/games/korrinHundred';
import { pick, seededRandom } from '../../../src/shared/random';
import { playRestlessly } from '../../testing/restlessPlayers';
import { startOperator } from '../../testing/startOperator';
import { TableGuest } from '../../testing/TableGuest';
import { diceHundredGame, korrinHundredGame } from './hundredGames';

type Lists = { info: { tid: number; pot: number; online: number }[] }[];

/**
 * Blind of the room that these tests play in. The table multiplies it by 1, 5, 10, 100 and 1,000
 * to get the chips it accepts, and its limits grow with it too.
 */
const CHIP = 1_000;
const {
  EVT_CLI_RAISE: BET,
  EVT_CLI_REPETITION_RAISE: REPEAT,
  EVT_CLI_LOGOUT: LEAVE,
  EVT_SVR_LOGIN_SUCC: SNAPSHOT,
  EVT_BROADCAST_GAME_START: START,
  EVT_BROADCAST_RAISE: RAISED,
  EVT_SVR_RAISE_FAIL: REFUSED,
  EVT_SVR_REPETITION_RAISE_FAIL: NOT_REPEATED,
  EVT_BROADCAST_GAME_OVER: OVER,
} = Korrin;

describe('a round', () => {
  let at: ReturnType<typeof startOperator>;
  let guest: TableGuest<typeof Korrin>;

  beforeEach(() => {
    at = startOperator();
    guest = new TableGuest(at.signIn('a'), 'korrinHundred', Korrin, {}).enter();
  });

  // Looked up anew at each call, so that chips are read as they stand at that moment.
  const account = () => at.operator.world.accounts.byUid(guest.uid)!;
  const advance = (seconds: number) => at.clock.advance(seconds * 1000);
  const bet = (regionId: number, betChips: number) => guest.say(BET, { regionId, betChips });

  test('finds the table full, and takes the time that its players need', () => {
    expect(guest.last(SNAPSHOT)).toMatchObject({ tableStatus: HundredStatus.WAITING, playerCount: 7 });
    const beginnings: number[] = [];
    const endings: number[] = [];
    // Packets are collected after each half second, so both lists have the same grain and their
    // differences can be compared with whole seconds.
    for (let second = 0; second < 80; second += 0.5) {
      advance(0.5);
      const commands = guest.news().map(({ command }) => command);
      if (commands.includes(START.command)) beginnings.push(second);
      if (commands.includes(OVER.command)) endings.push(second);
    }
    // The opening, the 15 seconds for bets and the grace for late ones add up to this, so opening
    // and grace share 2 seconds between them.
    expect(endings[0]! - beginnings[0]!).toBe(17);
    expect(beginnings[1]! - endings[0]!).toBeGreaterThanOrEqual(9);
  });

  // The first two cases fail in hear(), before any purse is looked at: 1,234 is none of the chip
  // values, and region 4 is not among those that the rules let people bet on. The third is a
  // proper chip, and only the sum of several goes too far.
  test.each([
    ['a chip that the table has not', 0, 1_234, ErrorCode.ERR_PARAM],
    ['the banker’s hand', 4, CHIP, ErrorCode.ERR_PARAM],
    ['more than the player may lay in one round', 0, 1_000 * CHIP, ErrorCode.ERR_TOO_MUCH],
  ])('refuses %s', (_, regionId, chips, code) => {
    // bet() looks at the purse before it looks at the limit. Six bets of 1,000,000 need 6,000,000,
    // so without this gift the third case would end in ERR_CHIPS_NEEDED.
    at.operator.world.accounts.addChips(guest.uid, 10_000 * CHIP);
    const before = account().chips;
    advance(5);
    // One player may lay 5,000 blinds in a round, here 5,000,000. Five bets of 1,000,000 reach
    // that exactly and are taken; the sixth is refused. In the other cases all six are refused.
    for (let i = 0; i < 6; i++) bet(regionId, chips);
    expect(guest.last(REFUSED)?.errorCode).toBe(code);
    // Only bets that were announced may have cost him something, so a refused one must leave the
    // purse untouched.
    expect(account().chips).toBe(before - guest.all(RAISED).filter(({ uid }) => uid === guest.uid).length * chips);
  });

  test('takes bets only while it is open, and only those that can be paid', () => {
    bet(0, CHIP);
    expect(guest.last(REFUSED)?.errorCode).toBe(ErrorCode.ERR_NOT_START);
    while (guest.all(START).length === 0) advance(0.1);
    // The round has begun, but its opening still runs. Whoever was there at the start has to wait
    // until it is over.
    bet(0, CHIP);
    expect(guest.all(REFUSED).map(({ errorCode }) => errorCode)).toEqual(Array(2).fill(ErrorCode.ERR_NOT_START));
    const latecomer = new TableGuest(at.signIn('b'), 'korrinHundred', Korrin, {});
    // isOpenTo() asks for an arrival strictly later than the start of the round. Without this step
    // the two moments could be equal, and the latecomer would be refused like the others.
    advance(0.1);
    latecomer.enter().say(BET, { regionId: 0, betChips: CHIP });
    // Bets have not opened for the others yet, so the computed time left would exceed 15;
    // betTimeLeft cuts it down to 15.
    expect(latecomer.last(SNAPSHOT)).toMatchObject({ tableStatus: HundredStatus.BETTING, lastBetTime: 15 });
    expect(latecomer.last(REFUSED)).toBeUndefined();
    advance(2);
    // Brings the purse to exactly one chip, whatever it held. The first bet empties it, and the
    // second has nothing left to be paid from.
    at.operator.world.accounts.addChips(guest.uid, CHIP - account().chips);
    bet(0, CHIP);
    bet(1, CHIP);
    expect(guest.last(REFUSED)?.errorCode).toBe(ErrorCode.ERR_CHIPS_NEEDED);
    expect(account().chips).toBe(0);
  });

  test('can be played once more with the same bets', () => {
    // No round has been settled for him yet, so there is nothing to repeat. The multiple itself is
    // valid, or the answer would be ERR_PARAM.
    guest.say(REPEAT, { multiple: 1 });
    expect(guest.last(NOT_REPEATED)?.errorCode).toBe(ErrorCode.ERR_NOT_EXIST);
    advance(5);
    bet(1, CHIP);
    bet(1, 5 * CHIP);
    bet(3, CHIP);
    // Bets become repeatable only when their round is settled, so the test has to reach the second
    // start.
    while (guest.all(START).length < 2) advance(1);
    expect(guest.last(START)!.players.find(({ uid }) => uid === guest.uid)).toMatchObject({ multiple: 1 });
    advance(2);
    // A wrong multiple is refused before the remembered bets are touched, so the proper request
    // below still finds them.
    guest.say(REPEAT, { multiple: 3 });
    expect(guest.last(NOT_REPEATED)?.errorCode).toBe(ErrorCode.ERR_PARAM);
    // Empties the list. The clock stands still from here to the check, so no bot's bet can get
    // between the repeated ones.
    guest.news();
    guest.say(REPEAT, { multiple: 1 });
    // The first request has used up the remembered bets, so this one lays nothing.
    guest.say(REPEAT, { multiple: 1 });
    const repeated = guest.news().filter(({ command }) => command === RAISED.command);
    // The book adds up what he laid on a region: 1 and 5 chips come back as one bet of 6. The
    // multiple is already 0 because repeatBets() forgets the old bets before it lays them again.
    expect(repeated.map(({ body }) => RAISED.read(body).record!)).toMatchObject([
      { regionId: 1, betChips: 6 * CHIP, multiple: 0 },
      { regionId: 3, betChips: CHIP },
    ]);
  });

  test('goes on for who comes back to it, with his bets', () => {
    advance(8);
    bet(2, CHIP);
    guest.line.socket.drop();
    guest.enter();
    const snapshot = guest.last(SNAPSHOT)!;
    // With 11 of 15 seconds left, the fourth second of betting is running, so bets opened between
    // 4 and 5 seconds after he first came. That is why other tests can bet after 5 seconds.
    expect(snapshot).toMatchObject({ tableStatus: HundredStatus.BETTING, lastBetTime: 11 });
    expect(snapshot.regions![2]).toMatchObject({ regionId: 2, myBet: CHIP, cardCount: 0 });
    while (guest.all(OVER).length === 0) advance(1);
    guest.enter();
    // The outcome is kept until the next round starts, so a snapshot taken after the result still
    // shows the cards, while the result itself is not sent a second time.
    expect(guest.last(SNAPSHOT)!.regions![4]).toMatchObject({ cardCount: 4 });
    expect(guest.all(OVER)).toHaveLength(0);
  });

  test('goes on for who came back by a new line, whatever becomes of the old one', () => {
    const old = guest.line;
    guest.enter();
    // The old line closes after the new one has taken over, and must not take the player away with
    // it.
    old.socket.drop();
    advance(40);
    // Throws away the first 40 seconds, so the start found below proves that rounds still go on
    // long after the old line has closed.
    guest.news();
    advance(40);
    expect(guest.news().map(({ command }) => command)).toContain(START.command);
  });

  test('sees others leave without being sent away with them', () => {
    const other = new TableGuest(at.signIn('b'), 'korrinHundred', Korrin, {}).enter();
    other.say(LEAVE, {});
    expect(other.last(Korrin.EVT_BROADCAST_LOGOUT_SUCC)).toMatchObject({ uid: other.uid });
    // Only the one who leaves gets the logout packet. The others learn of it as a chair becoming
    // free, through the comparison of their screens.
    expect(guest.last(Korrin.EVT_BROADCAST_STAND_UP)).toEqual({ uid: other.uid });
    expect(guest.last(Korrin.EVT_BROADCAST_LOGOUT_SUCC)).toBeUndefined();
  });

  test('is told by name who has tipped the dealer', () => {
    guest.player.post('prop_shop/sentChips');
    const { msg } = guest.last(Korrin.EVT_SYS_TABLE_BROADCAST)!;
    expect(JSON.parse(msg)).toMatchObject({ uid: guest.uid, name: account().name, chips: CHIP });
  });

  test('is closed to who has less than its room asks for', () => {
    const poor = at.signIn('poor');
    const { accounts } = at.operator.world;
    // One chip short of the 50,000 that the room asks for, which the refusal names in its message.
    accounts.addChips(poor.uid, 49_999 - accounts.byUid(poor.uid)!.chips);
    const { tid } = guest.last(SNAPSHOT)!;
    const refused = new TableGuest(poor, 'korrinHundred', Korrin, {}).enter({ tid });
    expect(refused.last(Korrin.EVT_SVR_LOGIN_FAIL)).toEqual({ errorCode: ErrorCode.ERR_NOT_ENOUGH, errMsg: '50000' });
  });

  test('is told about beside the table: its jackpot, what was drawn, and who is there', () => {
    const [room] = (
      guest.player.post('table/lobby', { gameType: 'korrinHundred', tableType: tableTypes.KORRIN_HUNDRED })[
        'online'
      ] as Lists
    )[0]!.info;
    const query = { gameType: 'korrinHundred', tid: room!.tid };
    expect(room).toMatchObject({ tid: guest.last(SNAPSHOT)!.tid, pot: guest.last(SNAPSHOT)!.potChips });
    expect(guest.player.post('table/potList', query)).toMatchObject({
      pot: room!.pot,
      rule: { 4: 10, 5: 30, 6: 60 },
      award: expect.any(Number),
      card: expect.stringMatching(/^\d+(,\d+){3}$/),
    });
    const { looker } = guest.player.post('table/hundredLooker', query) as unknown as { looker: { uid: number }[] };
    expect(looker).toHaveLength(room!.online);
    expect(new Set(looker.map(({ uid }) => uid)).size).toBe(room!.online);
    const pastResults = () => guest.player.post('table/hundredHistory', query)['history'] as object[][];
    const before = pastResults();
    // Small steps stop just behind the result, while the table still answers with the news it had
    // before the draw; otherwise the web pages would give away what is still being uncovered.
    while (guest.all(OVER).length === 0) advance(0.1);
    expect(pastResults()).toEqual(before);
    advance(4.4);
    const hits = guest.last(OVER)!.regions.slice(0, 4);
    const newest = hits.map(({ odds }, i) => ({ id: i + 1, isWin: odds! > 0 ? 1 : 0 }));
    // The table keeps a fixed number of past results, so the new one at the front pushes the
    // oldest out. A region that ended even, with odds of 0, is listed as not won.
    expect(pastResults()).toEqual([newest, ...before.slice(0, -1)]);
    expect(guest.player.post('table/potList', { ...query, tid: 1 }).ret).toBe(ErrorCode.ERR_NOT_FOUND);
  });

  test('pays who has left, tells him, and counts it for his week', () => {
    const line = guest.player.listen();
    const atFirst = account().chips;
    advance(5);
    for (const regionId of [0, 1, 2]) bet(regionId, CHIP);
    // The guest will be gone when the result comes, so somebody else has to hear it, and to keep
    // the rounds going.
    const onlooker = new TableGuest(at.signIn('b'), 'korrinHundred', Korrin, {}).enter();
    guest.say(LEAVE, {});
    const before = account().chips;
    expect(line.pushes).toContainEqual({ type: 0, chips: before, deltaChips: 0 });
    while (onlooker.all(OVER).length === 0) advance(1);
    const regions = onlooker.last(OVER)!.regions.slice(0, 3);
    // His stakes were taken when he laid them, so this is what comes back: 1,970 for a won region,
    // stake included, 1,000 for an even one and nothing for a lost one. Missing odds count as
    // lost. A share of the jackpot is paid separately and is not in this sum.
    const won = regions.reduce((sum, { odds = -1 }) => sum + (odds > 0 ? 1.97 * CHIP : odds === 0 ? CHIP : 0), 0);
    expect(account().chips).toBe(before + won);
    expect(line.pushes).toContainEqual({ type: 0, chips: before + won, deltaChips: won });
    // Holds only if the draw favours him: he laid 3,000, so two won regions (3,940) suffice, while
    // one won and two lost (1,970) do not.
    expect(account().chips).toBeGreaterThan(atFirst);
    const { user } = guest.player.post('table/weeklyRank', { gameType: 'korrinHundred' });
    expect(user).toMatchObject({ winChips: account().chips - atFirst });
  });

  test('is no win of the next visit for who has left it', () => {
    const lastVisit = () => {
      guest.say(LEAVE, {});
      return guest.player.post('table/winNotice', { gameType: 'korrinHundred' });
    };
    advance(5);
    for (const regionId of [0, 1, 2]) bet(regionId, CHIP);
    lastVisit();
    const before = account().chips;
    // Waits for the payment of the round he has left. It shows in his chips only if at least one
    // of the three regions is not lost.
    while (account().chips === before) advance(1);
    guest.enter();
    advance(10);
    expect(lastVisit()).toMatchObject({ winChips: 0, playCount: 0 });
  });

  test('ends in help for who has lost his last chip, when he has seen it', () => {
    const { pushes } = at.operator.world;
    const offers = vi.spyOn(pushes, 'toUser');
    // Old packets are dropped first, so that a start or result from before the call does not
    // count.
    const toNext = (packet: { command: number }) => {
      guest.news();
      while (!guest.news().some(({ command }) => command === packet.command)) advance(1);
    };
    while (account().chips > 0) {
      toNext(START);
      advance(2);
      // He stakes all he has in each round. If he wins or gets his stake back, the purse is set to
      // one chip again and the loop goes on until a round takes it.
      at.operator.world.accounts.addChips(guest.uid, CHIP - account().chips);
      bet(0, CHIP);
      toNext(OVER);
    }
    // The purse is empty already, but help is looked for only when the next round starts, just
    // before the book with his lost bet is replaced.
    expect(offers).not.toHaveBeenCalledWith(guest.uid, 15, expect.anything());
    toNext(START);
    advance(1);
    expect(offers).toHaveBeenCalledWith(guest.uid, 15, { supportChips: 200_000 });
  });

  test('counts the rounds that somebody has played, not those he has watched', () => {
    while (guest.all(OVER).length === 0) advance(1);
    // He tries a bet each second. Those outside the betting time are refused, and however many are
    // taken, they make one round.
    while (guest.all(OVER).length === 1) {
      bet(0, CHIP);
      advance(1);
    }
    guest.say(LEAVE, {});
    expect(guest.player.post('table/winNotice', { gameType: 'korrinHundred' })['playCount']).toBe(1);
  });
});

test('friends see each other on the few chairs, in whatever order they come, go and come back', () => {
  const { clock, signIn } = startOperator();
  const random = seededRandom(5);
  // Six friends for seven chairs: players go before bots, so there is room for all of them on
  // every screen.
  const guests = [...'abcdef'].map((key) => new TableGuest(signIn(key), 'korrinHundred', Korrin, {}));
  const there = new Set<TableGuest<typeof Korrin>>();
  /** As his app seats them: whoever sits down twice, or finds no chair, is there once too often. */
  const screenOf = (guest: TableGuest<typeof Korrin>) => {
    let screen: number[] = [];
    for (const { command, body } of guest.line.received) {
      if (command === SNAPSHOT.command) screen = SNAPSHOT.read(body).record!.players.map(({ uid }) => uid);
      if (command === Korrin.EVT_BROADCAST_SIT_DOWN.command)
        screen.push(Korrin.EVT_BROADCAST_SIT_DOWN.read(body).record!.uid);
      if (command === Korrin.EVT_BROADCAST_STAND_UP.command) {
        const { uid } = Korrin.EVT_BROADCAST_STAND_UP.read(body).record!;
        // Nobody may be told to stand up who was not shown sitting.
        expect(screen).toContain(uid);
        screen = screen.filter((other) => other !== uid);
      }
    }
    return screen;
  };
  for (let step = 0; step < 200; step++) {
    const guest = pick(guests, random);
    // Whoever is there leaves half the time and otherwise enters again without having left, which
    // must not seat him twice.
    if (there.has(guest) && random() < 0.5) {
      guest.say(LEAVE, {});
      there.delete(guest);
    } else there.add(guest.enter());
    clock.advance(1_500);
    for (const one of there) {
      const screen = screenOf(one);
      // The first number shows that no chair is empty or one too many, the second that nobody sits
      // on two.
      expect([screen.length, new Set(screen).size]).toEqual([7, 7]);
      expect(screen).toEqual(expect.arrayContaining([...there].map(({ uid }) => uid)));
    }
  }
});

test('who chooses his chairs himself elsewhere plays at the dice table all the same', () => {
  const { clock, signIn } = startOperator();
  // HundredTable.join() gives every player a seat whatever he asked for; without one, bet() would
  // refuse him.
  const guest = new TableGuest(signIn('a'), 'hundredHilo', Dice, {}).enter({ autoSit: 0 });
  clock.advance(6_000);
  guest.say(Dice.EVT_CLI_RAISE, { regionId: 36, betChips: CHIP });
  expect(guest.last(Dice.EVT_BROADCAST_BETTED)).toMatchObject({ uid: guest.uid, regionId: 36, regionBetChips: CHIP });
});

type KorrinOver = PacketRecord<typeof Korrin.EVT_BROADCAST_GAME_OVER>;
type DiceOver = PacketRecord<typeof Dice.EVT_BROADCAST_GAME_OVER>;

interface Purse {
  uid: number;
  userChips: number;
}

/** Follows everybody's chips from round to round. */
class Cashier {
  /**
   * Goes up by one with each result that is heard.
   */
  hands = 0;
  /** Out of the jackpot, in this round. */
  paid = 0;
  /**
   * What each player had when the round started. Who came later is missing here and is passed over
   * when the round ends.
   */
  private purses = new Map<number, number>();
  /**
   * What was left after the last payment. It is unknown until the first result, so that one has
   * nothing to be compared with.
   */
  private jackpot?: number;
  /** Who has won of it, with all that he owns since. */
  private lucky: readonly Purse[] = [];

  begin(players: readonly Purse[]): void {
    for (const { uid, userChips } of this.lucky) {
      const now = players.find((player) => player.uid === uid);
      // A winner who is no longer among the players is skipped; one who is still there must not
      // have less than he was told.
      if (now) expect(now.userChips).toBeGreaterThanOrEqual(userChips);
    }
    this.lucky = [];
    this.purses = new Map(players.map(({ uid, userChips }) => [uid, userChips]));
  }

  /** Told before the end of the round. */
  payOut({ potChips, pots }: { potChips: number; pots: readonly Purse[] }): void {
    this.paid = potChips;
    this.lucky = pots;
    // the app shows no payout without names
    expect(pots).not.toHaveLength(0);
  }

  /** `jackpot` is what it holds before it pays. */
  end({ players }: KorrinOver | DiceOver, jackpot: number, fees: number): void {
    this.hands++;
    for (const { uid, winChips, userChips } of players) {
      const before = this.purses.get(uid);
      if (before !== undefined) expect(userChips).toBe(before + winChips);
    }
    // If 100,000 was left and the regions bring 300 in fees, the jackpot must hold 100,300 now.
    // After a payment of 10,000, 90,300 is kept for the next comparison.
    if (this.jackpot !== undefined) expect(jackpot).toBe(this.jackpot + fees);
    this.jackpot = jackpot - this.paid;
    this.paid = 0;
  }
}

/**
 * A region without a fee in its record counts as 0.
 */
const feesOf = (regions: readonly { potFee?: number }[]) => regions.reduce((sum, { potFee = 0 }) => sum + potFee, 0);

test('rounds of the Korrin table go on whatever players do, and every chip is accounted for', () => {
  const cashier = new Cashier();
  const hear = (command: number, body: Uint8Array) => {
    if (command === START.command) cashier.begin(START.read(body).record!.players);
    if (command === Korrin.EVT_BROADCAST_POT.command) cashier.payOut(Korrin.EVT_BROADCAST_POT.read(body).record!);
    if (command !== OVER.command) return;
    const over = OVER.read(body).record!;
    // This result tells what is left in the jackpot after paying, so the payment heard just before
    // is added back. In a round without one, that adds 0.
    cashier.end(over, over.potChips + cashier.paid, feesOf(over.regions));
  };
  play('korrinHundred', Korrin, [0, 1, 2, 3], cashier, hear);
});

test('rounds of the dice table go on whatever players do, and every chip is accounted for', () => {
  const cashier = new Cashier();
  // The dice table tells its jackpot in a packet of its own, so the amount is kept here until the
  // result arrives.
  let jackpot = 0;
  const { EVT_DICE_BROADCAST_GAME_POT_FEE: FEE, EVT_DICE_BROADCAST_GAME_GET_POT: POT } = Dice;
  const hear = (command: number, body: Uint8Array) => {
    if (command === Dice.EVT_BROADCAST_GAME_START.command) {
      cashier.begin(Dice.EVT_BROADCAST_GAME_START.read(body).record!.players);
    }
    if (command === FEE.command) jackpot = FEE.read(body).record!.potchips;
    if (command === POT.command) cashier.payOut(POT.read(body).record!);
    if (command !== Dice.EVT_BROADCAST_GAME_OVER.command) return;
    const over = Dice.EVT_BROADCAST_GAME_OVER.read(body).record!;
    cashier.end(over, jackpot, feesOf(over.regions));
  };
  play('hundredHilo', Dice, [0, 7, 14, 30, 36, 5], cashier, hear);
});

function play<Protocol extends typeof Korrin | typeof Dice>(
  gameType: 'korrinHundred' | 'hundredHilo',
  protocol: Protocol,
  regionIds: readonly number[],
  ledger: Cashier,
  hear: (command: number, body: Uint8Array) => void,
): void {
  const { operator, clock, signIn } = startOperator({ games: [korrinHundredGame, diceHundredGame] });
  const random = seededRandom(11);
  const game = operator.world.tables.game(gameType)!;
  // rooms() copies the jackpot at the moment of asking, so it has to be asked again at the end.
  // Asking also opens the table if there is none, which gives the tid before anybody has come.
  const room = () => game.rooms().find(({ blind }) => blind === CHIP)!;
  const { tid } = room();
  const guests = ['a', 'b', 'c'].map((key) => new TableGuest(signIn(key), gameType, protocol, { tid }).enter());
  // nobody rises any higher, for that would bring him chips
  for (const { uid } of guests) operator.world.accounts.byUid(uid)!.level = 1000;
  const onlooker = new TableGuest(signIn('onlooker'), gameType, protocol, { tid }).enter();
  playRestlessly<Protocol>(300, {
    ...{ protocol, clock, random, onlooker, guests, ledger, hear },
    play: (guest) => {
      // All four are chips that the table knows, so a refusal comes from time, purse or limits and
      // not from an odd amount.
      const bet = { regionId: pick(regionIds, random), betChips: pick([1, 5, 10, 100], random) * CHIP };
      guest.say(protocol.EVT_CLI_RAISE, bet);
    },
    whims: [(guest) => guest.say(protocol.EVT_CLI_REPETITION_RAISE, { multiple: 1 })],
  });
  expect(room().pot).toBeGreaterThan(0);
}
