import { g } from '../core/context';
import { nowOwns } from '../core/user/holdings';
import { Component } from '../engine';
import { clock } from '../shared/clock';
import { beforeDealer } from '../table/dealer/TableDealer';
import type { HundredDescription, HundredParts } from './HundredDescription';
import type { HundredRegion } from './HundredRegion';
import type { RoundTable } from './HundredRound';
import {
  type FeeRecord,
  type GameOverRecord,
  hasWon,
  type PaidRecord,
  type PotRecord,
  type RegionResult,
} from './records';

interface Settled {
  region: HundredRegion;
  result: RegionResult;
}

const BREATH = 0.2;
const POT_AFTER = 3;
const POT_STAYS = 3;
/** The board stays so many seconds longer for each region that has lost, or won. */
const STAYS_FOR = { lost: 1, won: 2 };

const isOwn = ({ uid }: { uid: number }): boolean => uid === g.user.uid;

/** Whoever isn't listed stands around the table: they have won what the listed ones leave. */
const leftOver = (total: number, listed: readonly { winChips: number }[]): number =>
  listed.reduce((rest, { winChips }) => rest - winChips, total);

/**
 * The chips after a result: lost ones go to the banker, who pays the winners; these take what is theirs and leave a
 * little for the jackpot. If it has opened, it is paid last, whether that was told before the result or after it.
 */
export class Settlement extends Component {
  private potRecord?: PotRecord;
  private feeRecord?: FeeRecord;
  /** What the jackpot holds when all is paid, once that is told or done. */
  private potAfter?: number;
  /** Of the round itself, what still flies to the own player. */
  private unpaid = 0;
  /** Waits for the result, for its chips to be paid, or only for a jackpot that is told late. */
  private next: 'result' | 'chips' | 'jackpot' = 'result';
  private clearsAt = 0;

  constructor(
    private readonly description: HundredDescription,
    private readonly parts: HundredParts,
    private readonly table: RoundTable,
    /** The board has been looked at for long enough. */
    private readonly clear: () => void,
  ) {
    super();
  }

  get isPaying(): boolean {
    return this.next === 'chips';
  }

  expectFees(record: FeeRecord): void {
    this.feeRecord = record;
  }

  expectPot(record: PotRecord): void {
    this.potRecord = record;
    if (this.next === 'result') return;
    this.expectChips();
    if (this.next !== 'jackpot') return;
    this.unscheduleAll();
    this.payJackpot();
  }

  /** The own player has been paid; he sees it when the chips have flown. */
  expect(record: GameOverRecord, staked: number): void {
    this.next = 'chips';
    this.potAfter = record.potChips;
    const own = record.players.find(isOwn);
    // whoever hears of it late has seen his chips already
    if (own && staked > 0) this.unpaid = staked + own.winChips;
    this.expectChips();
  }

  private expectChips(): void {
    const { ownShare } = this;
    // not every server counts the jackpot in what it tells of the round
    if (ownShare && ownShare.userChips > g.user.chips) nowOwns({ chips: ownShare.userChips });
    this.table.expectChips(this.unpaid + (ownShare?.winChips ?? 0));
  }

  private get ownShare(): PaidRecord | undefined {
    return this.potRecord?.pots.find(isOwn);
  }

  private get paidOut(): number {
    return this.potRecord?.potChips ?? 0;
  }

  /** What the jackpot holds when all is paid. */
  private get potLeft(): number {
    return this.potAfter ?? Math.max(0, (this.feeRecord?.potchips ?? this.parts.pot.total) - this.paidOut);
  }

  reset(): void {
    this.unscheduleAll();
    // the next round may begin before all has been shown, or any of it
    if (this.next !== 'result') this.parts.pot.setPotChipValue(this.potLeft);
    this.next = 'result';
    this.potRecord = undefined;
    this.feeRecord = undefined;
    this.potAfter = undefined;
    this.unpaid = 0;
    this.table.expectChips(0);
  }

  begin(record: GameOverRecord): void {
    const dealer = beforeDealer(this.description.dealer);
    const settled = record.regions.flatMap((result): Settled[] => {
      const region = this.parts.regions.find(({ regionId }) => regionId === result.regionId);
      return region ? [{ region, result }] : [];
    });
    const lost = settled.filter(({ result }) => result.odds < 0);
    const won = settled.filter(({ result }) => hasWon(result));
    const kept = settled.filter(({ result }) => result.odds >= 0);
    const { usually, withJackpot } = this.description.boardStays;
    const stays = (this.potRecord ? withJackpot : usually) + lost.length * STAYS_FOR.lost + kept.length * STAYS_FOR.won;
    this.clearsAt = clock.now() + stays * 1000;
    this.inTurn(
      () => this.move(lost, (region) => region.toBanker(dealer)),
      () => this.move(won, ({ chips }) => chips.payOut(dealer)),
      () => {
        this.payFees(won);
        return this.move(kept, (region) => region.toPlayers());
      },
      () => {
        this.showWinners(record, won);
        return POT_AFTER;
      },
      () => {
        this.payJackpot();
        return 0;
      },
    );
  }

  /** Each step answers how many seconds it takes. */
  private inTurn(...steps: (() => number)[]): void {
    const [first, ...rest] = steps;
    if (first) this.scheduleOnce(() => this.inTurn(...rest), first());
  }

  /** As long as the slowest region. */
  private move(settled: readonly Settled[], move: (region: HundredRegion) => number): number {
    const longest = Math.max(0, ...settled.map(({ region }) => move(region)));
    if (longest > 0) g.audio.playSound('KORRIN_HUNDRED_CHIP_MOVE');
    return longest && longest + BREATH;
  }

  private payFees(won: readonly Settled[]): void {
    if (won.length === 0) return;
    const { regions, pot } = this.parts;
    const filled = this.potLeft + this.paidOut;
    const told = this.feeRecord?.pots.flatMap(({ regionId, potchips }) => (potchips > 0 ? regionId : []));
    const paying = told ?? won.flatMap(({ result }) => (result.potFee > 0 ? result.regionId : []));
    for (const { regionId, chips } of regions) if (paying.includes(regionId)) pot.takeFee(chips.middle, filled);
  }

  private showWinners({ players }: GameOverRecord, won: readonly Settled[]): void {
    const { people } = this.parts;
    this.unpaid = 0;
    this.table.expectChips(this.ownShare?.winChips ?? 0);
    for (const { uid, winChips, userChips } of players) {
      people.chairOf(uid)?.setSeatChipsLabel(userChips);
      if (uid === g.user.uid) this.showTotal(winChips);
    }
    for (const { uid } of won.flatMap(({ result }) => result.players)) people.celebrate(uid);
    if (won.some(({ result }) => leftOver(result.winChips, result.players) > 0)) people.crowd.playNotSeatWinAnim();
  }

  private showTotal(chipCount: number, isPotProflt = false): void {
    if (chipCount) g.ui.showWindow(this.description.resultWindow, { chipCount, isPotProflt });
  }

  // ---- the jackpot ----

  private payJackpot(): void {
    const { potRecord } = this;
    const isWon = potRecord && potRecord.pots.length > 0 && potRecord.potChips > 0;
    const burst = () => this.parts.pot.playPotAnim();
    this.inTurn(
      ...(isWon ? [burst, () => this.payPot(potRecord), () => this.showPotWinners(potRecord)] : []),
      () => {
        this.parts.pot.setPotChipValue(this.potLeft, true);
        this.next = 'jackpot';
        return Math.max(0, (this.clearsAt - clock.now()) / 1000);
      },
      () => {
        this.clear();
        return 0;
      },
    );
  }

  private payPot({ pots, potChips }: PotRecord): number {
    const { pot, people } = this.parts;
    g.audio.playSound('KORRIN_HUNDRED_CHIP_MOVE');
    const flights = pots.map(({ uid, winChips }) => pot.pay(winChips, people.bettorOf(uid).point));
    const others = leftOver(potChips, pots);
    if (others > 0) flights.push(pot.pay(others, people.crowd.purse));
    this.potAfter = this.potLeft;
    pot.setPotChipValue(this.potAfter, true);
    return Math.max(...flights);
  }

  private showPotWinners({ pots, potChips }: PotRecord): number {
    const { people } = this.parts;
    this.table.expectChips(0);
    for (const { uid, winChips, userChips } of pots) {
      if (winChips <= 0) continue;
      people.chairOf(uid)?.setSeatChipsLabel(userChips);
      people.celebrate(uid);
      if (uid === g.user.uid) this.showTotal(winChips, true);
    }
    if (leftOver(potChips, pots) > 0) people.crowd.playNotSeatWinAnim();
    return POT_STAYS;
  }
}
