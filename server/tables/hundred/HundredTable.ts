import { ErrorCode } from '../../../src/protocol/errorCode';
import { HundredStatus } from '../../../src/protocol/games/korrinHundred';
import { randomInt } from '../../../src/shared/random';
import type { Account, BackendLink, HundredNews, World } from '../../contract';
import { type Bet, BetBook, type Stakes, totalOf } from '../../rules/hundred/BetBook';
import { botBet } from '../../rules/hundred/botBet';
import type { HundredRules } from '../../rules/hundred/HundredRules';
import { Jackpot } from '../../rules/hundred/Jackpot';
import { type Settled, settle } from '../../rules/hundred/settle';
import { GameTable } from '../GameTable';
import { expFor, type Member, type Seat } from '../Member';
import type { TableOptions } from '../TableCompany';
import type { SeatedPlayer } from '../tableProtocol';
import { Bystanders } from './Bystanders';
import type { HundredProtocol } from './hundredProtocol';
import { sumUp } from './results';

/** Seconds that the clients take for something. */
export interface HundredTimes {
  /** From the start of a round until bets open. */
  opening: number;
  /** For bets that were laid in the last moment. */
  grace: number;
  /** Until the last part of a result has been uncovered. */
  reveal: number;
  /** From the result to the next round. */
  result: number;
  /** The same when nobody is paid. */
  emptyResult: number;
}

/** What the jackpot pays, and for which of its rules. */
export interface Opened {
  regionId: number;
  chips: number;
  shares: Stakes;
}

type Paid = NonNullable<HundredNews['lastPaid']>;

/** Seconds for bets. */
export const BET_TIME = 15;
const POT_PAID = 7;
/** The chips lie about so long after a round. */
const CLEARED_AFTER = 6_000;

const CHIPS = [1, 5, 10, 100, 1_000];
/** Limits, in smallest chips. */
const MOST_EACH = 5_000;
const MOST_ON_REGION = 50_000;
const FIRST_JACKPOT = 10_000;
/** Last round's bets can be laid once more as they were, not some times as high. */
const REPEATS = 1;

const HISTORY = 20;
const EARLIER_BETS = 40;

/** Milliseconds between two bursts of bets from around the table, and how many bets one brings. */
const BURST = [600, 1_100] as const;
const BURST_BETS = [1, 5] as const;
const BETS_EACH = [0, 4] as const;

/**
 * A table where everybody plays against the bank. All bet at the same time on what will be drawn; few have a chair, most
 * stand around. It is always open, and its rounds go on as long as a player is there.
 */
export abstract class HundredTable<
  Protocol extends HundredProtocol = HundredProtocol,
  Outcome = unknown,
> extends GameTable<Protocol> {
  protected book = new BetBook();
  protected outcome?: Outcome;
  protected readonly jackpot: Jackpot;
  protected roundCount = 0;
  /** What was drawn, the newest first. */
  protected readonly history: Outcome[] = [];
  private isBetting = false;
  private beganAt = 0;
  private endedAt = Number.NEGATIVE_INFINITY;
  private lastPaid?: Paid;
  /** While a result is being uncovered: what was known before it. */
  private newsBefore?: HundredNews;
  private readonly bystanders: Bystanders;
  /** Who has a chair on each player's screen, as he was told last. */
  private readonly screens = new WeakMap<Member, readonly Seat[]>();
  /** What everybody laid in the last round he took part in, until he repeats it. */
  private readonly habits = new Map<number, Bet[]>();

  constructor(
    world: World,
    protocol: Protocol,
    options: TableOptions,
    protected readonly rules: HundredRules<Outcome>,
    private readonly times: HundredTimes,
  ) {
    super(world, protocol, { ...options, isBusy: true, onEmpty: undefined });
    this.bystanders = new Bystanders(world, options.room);
    this.jackpot = new Jackpot(this.room.blind * FIRST_JACKPOT);
    for (let i = 0; i < HISTORY; i++) this.history.push(rules.draw(world.random));
    this.rememberJackpot();
  }

  /** The table was open before anybody looked, and its jackpot too. */
  private rememberJackpot(): void {
    const { rules, world } = this;
    let outcome = rules.draw(world.random);
    while (!rules.opensJackpot(outcome)) outcome = rules.draw(world.random);
    const lucky = new Map([[rules.opensJackpot(outcome)!.regionId, 1]]);
    for (let i = 0; i < EARLIER_BETS; i++) {
      const player = this.bystanders.pick();
      this.lay(player, botBet(this.chipValues, player.chips, lucky, world.random)!);
    }
    this.payOut(this.openJackpot(outcome)!.shares);
  }

  // ---- what a game tells in its own way ----

  protected abstract tellStart(): void;
  /** Bets open now. */
  protected tellOpening(): void {}
  protected abstract tellBet(player: Seat, bet: Bet): void;
  protected abstract tellResult(regions: readonly Settled[], opened: Opened | undefined): void;
  /** A result as the list of past ones shows it. */
  protected abstract historyRow(outcome: Outcome): unknown;
  /** What opened the jackpot, as its record tells it. */
  protected abstract drawnFor(outcome: Outcome, regionId: number): Pick<Paid, 'card' | 'regionId'>;

  // ---- facts ----

  get news(): HundredNews {
    if (this.newsBefore) return this.newsBefore;
    return {
      jackpot: this.jackpot.chips,
      jackpotRule: this.rules.jackpotRule,
      lastPaid: this.lastPaid,
      history: this.history.map((outcome) => this.historyRow(outcome)),
      people: [...this.seated.map(({ account }) => account), ...this.bystanders.all],
    };
  }

  get crowdSize(): number {
    return this.seated.length + this.bystanders.count;
  }

  get pot(): number {
    return this.jackpot.chips;
  }

  /** A round is for whoever is there. */
  protected override get isComplete(): boolean {
    return true;
  }

  protected get isPlaying(): boolean {
    return this.isBetting;
  }

  protected get status(): number {
    if (this.isBetting) return HundredStatus.BETTING;
    const isShown = this.world.clock.now() - this.endedAt < CLEARED_AFTER;
    return isShown ? HundredStatus.SHOWING : HundredStatus.WAITING;
  }

  private get betsBeginAt(): number {
    return this.beganAt + this.times.opening * 1000;
  }

  protected get betTimeLeft(): number {
    const left = BET_TIME - Math.ceil((this.world.clock.now() - this.betsBeginAt) / 1000);
    return this.isBetting ? Math.min(BET_TIME, Math.max(0, left)) : 0;
  }

  protected get chipValues(): number[] {
    return CHIPS.map((times) => times * this.room.blind);
  }

  protected get mostEach(): number {
    return MOST_EACH * this.room.blind;
  }

  protected get mostOnRegion(): number {
    return MOST_ON_REGION * this.room.blind;
  }

  /** Place of the chip that suits a purse, counted from 1. */
  protected chipFor({ chips }: Account): number {
    return Math.max(1, this.chipValues.filter((value) => value * 100 <= chips).length);
  }

  protected repeatsOf({ uid }: Account): number {
    return this.habits.has(uid) ? REPEATS : 0;
  }

  protected betOn(regionId: number, uid: number): number {
    return this.book.on(regionId).get(uid) ?? 0;
  }

  // ---- a round ----

  protected startHand(): void {
    const { opening, grace } = this.times;
    this.helpRuined();
    this.book = new BetBook();
    this.outcome = undefined;
    this.isBetting = true;
    this.roundCount++;
    this.beganAt = this.world.clock.now();
    this.tellStart();
    this.after(opening, () => {
      this.tellOpening();
      this.letBotsBet();
    });
    this.after(opening + BET_TIME + grace, () => this.finish());
  }

  /** By now everybody has seen what the last round has cost him. */
  private helpRuined(): void {
    const { relief } = this.world;
    for (const { uid, account, seat } of this.humans) {
      if (seat && this.tookPart(seat) && account.chips < this.room.blind) relief.lookAfter(uid);
    }
  }

  private finish(): void {
    const { random, clock } = this.world;
    const outcome = this.rules.draw(random);
    this.newsBefore = this.news;
    this.after(this.times.reveal, () => {
      this.newsBefore = undefined;
    });
    const regions = [...this.rules.appeal.keys()].map((regionId) =>
      settle(regionId, this.book.on(regionId), this.rules.oddsOf(outcome, regionId)),
    );
    this.isBetting = false;
    this.outcome = outcome;
    this.endedAt = clock.now();
    this.history.unshift(outcome);
    this.history.length = HISTORY;
    this.jackpot.add(regions.reduce((sum, { fee }) => sum + fee, 0));
    const opened = this.openJackpot(outcome);
    for (const [uid, won] of sumUp(regions.map(({ results }) => results))) this.settleWith(uid, won);
    this.tellResult(regions, opened);
    if (opened) this.payOut(opened.shares);
    const isPaid = regions.some(({ odds, results }) => odds >= 0 && results.size > 0);
    this.roundIsOver((isPaid ? this.times.result : this.times.emptyResult) + (opened ? POT_PAID : 0));
  }

  /** He has his stakes back, more or less what the round has brought him. */
  private settleWith(uid: number, won: number): void {
    const { accounts } = this.world;
    const bets = this.book.of(uid);
    this.moveChips(uid, sumOf(bets) + won);
    if (accounts.byUid(uid)?.isBot) return;
    this.habits.set(uid, bets);
    this.noteHand(uid, expFor(won > 0), { hasWon: won > 0, won });
  }

  /** Only who has laid something on the lucky region has a share. */
  private openJackpot(outcome: Outcome): Opened | undefined {
    const lucky = this.rules.opensJackpot(outcome);
    const stakes = lucky && this.book.on(lucky.regionId);
    if (!lucky || !stakes?.size) return undefined;
    const { jackpotRule, jackpotLimit } = this.rules;
    const shares = this.jackpot.share(jackpotRule[lucky.rule]!, stakes, jackpotLimit[lucky.rule]!);
    const chips = totalOf(shares);
    const winners = [...shares].map(([uid, won]) => ({ account: this.world.accounts.byUid(uid)!, chips: won }));
    this.lastPaid = {
      award: chips,
      at: this.world.clock.now(),
      winners: winners.sort((a, b) => b.chips - a.chips),
      ...this.drawnFor(outcome, lucky.regionId),
    };
    return { regionId: lucky.regionId, chips, shares };
  }

  private payOut(shares: Stakes): void {
    for (const [uid, chips] of shares) this.moveChips(uid, chips);
  }

  private after(seconds: number, run: () => void): void {
    this.world.clock.after(seconds * 1000, run);
  }

  // ---- bets ----

  protected hear(member: Member, command: number, body: Uint8Array): void {
    const { protocol } = this;
    const refuseFor = (errorCode: number | undefined, packet: HundredProtocol['EVT_SVR_RAISE_FAIL']) => {
      if (errorCode) this.send(member, packet, { errorCode, errorMsg: '' });
    };
    if (command === protocol.EVT_CLI_RAISE.command) {
      const { record } = protocol.EVT_CLI_RAISE.read(body);
      const bet = record && { regionId: record.regionId, chips: record.betChips };
      const isPossible = bet && this.rules.appeal.has(bet.regionId) && this.chipValues.includes(bet.chips);
      refuseFor(isPossible ? this.bet(member, [bet]) : ErrorCode.ERR_PARAM, protocol.EVT_SVR_RAISE_FAIL);
    } else if (command === protocol.EVT_CLI_REPETITION_RAISE.command) {
      const { record } = protocol.EVT_CLI_REPETITION_RAISE.read(body);
      const isPossible = record?.multiple === REPEATS;
      refuseFor(isPossible ? this.repeatBets(member) : ErrorCode.ERR_PARAM, protocol.EVT_SVR_REPETITION_RAISE_FAIL);
    }
  }

  private repeatBets(member: Member): number | undefined {
    const bets = this.habits.get(member.uid);
    if (!bets) return ErrorCode.ERR_NOT_EXIST;
    this.habits.delete(member.uid);
    const problem = this.bet(member, bets);
    if (problem) this.habits.set(member.uid, bets);
    return problem;
  }

  /** Bets open when the round has been begun before everybody's eyes; who came meanwhile was told that they are open. */
  private isOpenTo({ askedAt }: Member): boolean {
    return this.isBetting && (askedAt > this.beganAt || this.world.clock.now() >= this.betsBeginAt);
  }

  /** All of these bets or none. Answers what speaks against them. */
  private bet(member: Member, bets: readonly Bet[]): number | undefined {
    const { account, seat } = member;
    const chips = sumOf(bets);
    if (!seat || !this.isOpenTo(member)) return ErrorCode.ERR_NOT_START;
    if (chips > account.chips) return ErrorCode.ERR_CHIPS_NEEDED;
    if (sumOf(this.book.of(account.uid)) + chips > this.mostEach) return ErrorCode.ERR_TOO_MUCH;
    if (bets.some((bet) => !this.hasSpaceFor(bet))) return ErrorCode.ERR_OVERR_LIMIT;
    for (const bet of bets) {
      this.lay(account, bet);
      this.tellBet(seat, bet);
    }
    return undefined;
  }

  private hasSpaceFor({ regionId, chips }: Bet): boolean {
    return this.book.totalOn(regionId) + chips <= this.mostOnRegion;
  }

  private lay({ uid }: Account, bet: Bet): void {
    this.moveChips(uid, -bet.chips);
    this.book.lay(uid, bet);
  }

  // ---- the others ----

  private letBotsBet(): void {
    const { random } = this.world;
    for (const { account } of this.seated.filter((seat) => seat.account.isBot)) {
      for (let bets = randomInt(...BETS_EACH, random); bets > 0; bets--) {
        this.after(0.5 + random() * (BET_TIME - 1.5), () => this.botBets(account));
      }
    }
    this.letBystandersBet();
  }

  private botBets(account: Account): void {
    const member = this.members.get(account.uid);
    const bet = botBet(this.chipValues, account.chips, this.rules.appeal, this.world.random);
    if (member && bet) this.bet(member, [bet]);
  }

  /** Their bets are told in one breath, now and then. */
  private letBystandersBet(): void {
    const { random } = this.world;
    this.after(randomInt(...BURST, random) / 1000, () => {
      if (this.betTimeLeft < 1) return;
      const laid = new Map<number, number>();
      for (let bets = randomInt(...BURST_BETS, random); bets > 0; bets--) {
        const player = this.bystanders.pick();
        const bet = botBet(this.chipValues, player.chips, this.rules.appeal, random);
        if (!bet || !this.hasSpaceFor(bet)) continue;
        this.lay(player, bet);
        laid.set(bet.regionId, (laid.get(bet.regionId) ?? 0) + bet.chips);
      }
      this.broadcast(this.protocol.EVT_BROADCAST_LOOK_RAISE, {
        regions: [...laid].map(([regionId, betChips]) => ({
          regionId,
          betChips,
          totalBetChips: this.book.totalOn(regionId),
        })),
      });
      this.letBystandersBet();
    });
  }

  // ---- coming and going ----

  /** Every player has a place, also who usually likes to choose his chair. */
  override join(account: Account, link: BackendLink | undefined, wantsSeat: boolean): Member {
    return super.join(account, link, wantsSeat || !account.isBot);
  }

  /** Whoever comes may play; the room's least was asked of him at the door. */
  protected override chipsToSit({ chips }: Account): number {
    return chips;
  }

  /** Players may go on looking when they have lost everything. */
  protected override canGoOn(seat: Seat): boolean {
    return !seat.account.isBot || super.canGoOn(seat);
  }

  /** Most only watch. */
  protected override tookPart({ account }: Seat): boolean {
    return this.book.of(account.uid).length > 0;
  }

  /** Whoever sits without a bet has nothing to lose. */
  override isAtStake(uid: number): boolean {
    return this.isBetting && this.book.of(uid).length > 0;
  }

  /** His bets stay on the table without him. */
  protected override mustPlayOn({ account }: Seat): boolean {
    return this.isAtStake(account.uid);
  }

  protected dropOut(): void {}

  /** He learns why; the others see who has his chair now. */
  protected override tellGone(member: Member, seat: Seat | undefined, reason: number): void {
    this.send(member, this.protocol.EVT_BROADCAST_LOGOUT_SUCC, this.left(member, seat, reason));
    this.fillScreens();
  }

  protected override tellSeated(): void {
    this.fillScreens();
  }

  override describe(seat: Seat): SeatedPlayer {
    return { ...super.describe(seat), seatChips: seat.account.chips };
  }

  /** The receiver and those who have the few chairs that he sees: players before bots, who came first before others. */
  private screenOf(receiver: Member): Seat[] {
    const others = [...this.members.values()].filter((member) => member !== receiver);
    others.sort((a, b) => Number(a.account.isBot) - Number(b.account.isBot));
    return [receiver, ...others].flatMap(({ seat }) => seat ?? []).slice(0, this.options.company[0]);
  }

  /** For a snapshot: from now on he is told what changes. */
  protected showPeople(receiver: Member): SeatedPlayer[] {
    const screen = this.screenOf(receiver);
    this.screens.set(receiver, screen);
    return screen.map((seat) => this.describe(seat));
  }

  /** Somebody has come or gone: bots make room for players, and are back after them. */
  private fillScreens(): void {
    const { EVT_BROADCAST_STAND_UP: standUp, EVT_BROADCAST_SIT_DOWN: sitDown } = this.protocol;
    for (const member of this.humans) {
      const before = this.screens.get(member);
      if (!before) continue;
      const now = this.screenOf(member);
      this.screens.set(member, now);
      for (const seat of before)
        if (!now.includes(seat)) this.send(member, standUp, this.left(seat, seat, ErrorCode.LOGOUT_NORMAL));
      for (const seat of now) if (!before.includes(seat)) this.send(member, sitDown, this.describe(seat));
    }
  }
}

const sumOf = (bets: readonly Bet[]) => bets.reduce((sum, { chips }) => sum + chips, 0);
