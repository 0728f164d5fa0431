import { g } from '../core/context';
import { Component } from '../engine';
import { beforeDealer } from '../table/dealer/TableDealer';
import { noteOwnChips } from '../table/traffic/ownChips';
import type { HundredDescription, HundredParts } from './HundredDescription';
import type { HundredRegion } from './HundredRegion';
import type { RoundTable } from './HundredRound';
import type { GameOverRecord, PaidRecord, PotRecord, RegionResult } from './records';

interface Settled {
  region: HundredRegion;
  result: RegionResult;
}

const BREATH = 0.2;
const POT_AFTER = 3;
const CLEARED_AFTER = 3;

const isOwn = ({ uid }: PaidRecord): boolean => uid === g.user.uid;

/**
 * The chips after a result: lost ones go to the banker, who pays the winners; these take what is theirs and leave a
 * little for the jackpot. If it has opened, it is paid last.
 */
export class Settlement extends Component {
  private potRecord?: PotRecord;
  /** What the jackpot holds when all is paid. */
  private potAfter?: number;

  constructor(
    private readonly description: HundredDescription,
    private readonly parts: HundredParts,
    private readonly table: RoundTable,
    /** All is paid, and the next round hasn't begun. */
    private readonly over: () => void,
  ) {
    super();
  }

  /** It has opened with the result that comes next. */
  expectPot(record: PotRecord): void {
    this.potRecord = record;
  }

  /** The own player has been paid; he sees it when the chips have flown. */
  expect(record: GameOverRecord, staked: number): void {
    const { players, potChips } = record;
    if (potChips !== undefined) this.parts.pot.total = potChips;
    const { ownShare } = this;
    const own = players.find(isOwn);
    if (!own) return;
    // the round's own record doesn't count the jackpot yet; whatever has been told since does
    if (ownShare && g.user.chips === own.userChips) noteOwnChips(ownShare);
    // whoever hears of it late has seen his chips already
    if (staked > 0) this.table.expectChips(staked + own.winChips + (ownShare?.winChips ?? 0));
  }

  private get ownShare(): PaidRecord | undefined {
    return this.potRecord?.pots.find(isOwn);
  }

  /** Once the winners have been paid. */
  private get potLeft(): number {
    return this.parts.pot.total - (this.potRecord?.potChips ?? 0);
  }

  reset(): void {
    this.unscheduleAll();
    // the next round may begin before all has been shown, or any of it
    this.parts.pot.setPotChipValue(this.potAfter ?? this.potLeft);
    this.potAfter = undefined;
    this.potRecord = undefined;
    this.table.expectChips(0);
  }

  begin(record: GameOverRecord): void {
    const dealer = beforeDealer(this.description.dealer);
    this.potAfter = this.potLeft;
    const settled = record.regions.flatMap((result): Settled[] => {
      const region = this.parts.regions.find(({ regionId }) => regionId === result.regionId);
      return region ? [{ region, result }] : [];
    });
    const lost = settled.filter(({ result }) => result.odds < 0);
    const won = settled.filter(({ result }) => result.odds > 0);
    const kept = settled.filter(({ result }) => result.odds >= 0);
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
      () => this.openPot(),
      () => this.payPot(),
      () => {
        this.showPotWinners();
        return CLEARED_AFTER;
      },
      () => {
        this.over();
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
    for (const { region, result } of won) if (result.potFee > 0) this.parts.pot.takeFee(region.chips.middle);
  }

  private showWinners({ players }: GameOverRecord, won: readonly Settled[]): void {
    const { people } = this.parts;
    this.table.expectChips(this.ownShare?.winChips ?? 0);
    for (const { uid, winChips, userChips } of players) {
      people.chairOf(uid)?.setSeatChipsLabel(userChips);
      if (winChips > 0) people.celebrate(uid);
      if (uid === g.user.uid) this.showTotal(winChips);
    }
    if (won.some(({ result }) => result.lookerWinChips > 0)) people.crowd.playNotSeatWinAnim();
  }

  private showTotal(chipCount: number, isPotProflt = false): void {
    if (chipCount) g.ui.showWindow(this.description.resultWindow, { chipCount, isPotProflt });
  }

  // ---- the jackpot ----

  private openPot(): number {
    return this.potRecord ? this.parts.pot.playPotAnim() : 0;
  }

  private payPot(): number {
    if (!this.potRecord) return 0;
    const { pot, people } = this.parts;
    const { pots, lookerWinChips } = this.potRecord;
    g.audio.playSound('KORRIN_HUNDRED_CHIP_MOVE');
    const flights = pots.map(({ uid, winChips }) => pot.pay(winChips, people.bettorOf(uid).point));
    if (lookerWinChips > 0) flights.push(pot.pay(lookerWinChips, people.crowd.purse));
    pot.setPotChipValue(this.potAfter!, true);
    return Math.max(0, ...flights);
  }

  private showPotWinners(): void {
    if (!this.potRecord) return;
    const { people } = this.parts;
    this.table.expectChips(0);
    for (const { uid, winChips, userChips } of this.potRecord.pots) {
      people.chairOf(uid)?.setSeatChipsLabel(userChips);
      people.celebrate(uid);
      if (uid === g.user.uid) this.showTotal(winChips, true);
    }
    if (this.potRecord.lookerWinChips > 0) people.crowd.playNotSeatWinAnim();
  }
}
