import { g } from '../core/context';
import { TableBeanEvent } from '../core/events';
import { hear, hearOwn } from '../core/events/hear';
import type { TextKey } from '../core/lang/textKeys';
import { Component } from '../engine';
import { ErrorCode } from '../protocol/errorCode';
import { HundredStatus } from '../protocol/games/korrinHundred';
import { clock } from '../shared/clock';
import { canBeHeard } from '../table/canBeHeard';
import { cameAt } from '../table/traffic/arrival';
import type { HundredDescription, HundredParts } from './HundredDescription';
import type { HundredRegion } from './HundredRegion';
import {
  type BetRecord,
  type FailureRecord,
  type FeeRecord,
  type GameOverRecord,
  type GameStartRecord,
  type HundredEventData,
  type HundredSnapshot,
  hasWon,
  type LookerBetsRecord,
  type RegionResult,
  type SnapshotRegion,
} from './records';
import { Settlement } from './Settlement';

const REFUSALS: Readonly<Record<number, TextKey>> = {
  [ErrorCode.ERR_CHIPS_NEEDED]: 'korrin_hundred.sendChipsError',
  [ErrorCode.ERR_OVERR_LIMIT]: 'korrin_hundred.regionGoToMaxBet',
  [ErrorCode.ERR_TOO_MUCH]: 'korrin_hundred.ownMaxBet',
  // the bet came after the last moment
  [ErrorCode.ERR_NOT_START]: 'korrin_hundred.waitNewBetStart',
};
const CROWD_GAP = 0.12;

/** What a round means to the table around it. */
export interface RoundTable {
  /** So many of the own player's chips are still flying to him. */
  expectChips(chips: number): void;
  /** There is a new result to remember. */
  updateTrendData(): void;
}

/** One round after the other: the table opens, takes bets, shows the result and pays. The server keeps the time. */
export class HundredRound extends Component {
  /** What the own player has on the table; once the round is decided, nothing. */
  private staked = 0;
  /** Tells everybody that bets are open. */
  announce?: () => void;
  private isOpen = false;
  private opening = () => {};
  private mostOnRegion = Number.POSITIVE_INFINITY;
  private betTime = 0;
  private readonly settlement: Settlement;

  constructor(
    private readonly description: HundredDescription,
    private readonly parts: HundredParts,
    private readonly table: RoundTable,
  ) {
    super();
    this.settlement = new Settlement(description, parts, table, () => this.clear());
  }

  /** The result is being shown and paid. */
  get isSettling(): boolean {
    return this.settlement.isPaying;
  }

  get hasBet(): boolean {
    return this.staked > 0;
  }

  override onLoad(): void {
    this.node.addComponent(this.settlement);
    const { events, potFeeEvent } = this.description;
    hearOwn<HundredEventData>(this, events, {
      EVT_BROADCAST_GAME_START: (record) => this.onGameStart(record),
      EVT_BROADCAST_RAISE: (bet) => this.onPlayerRaise(bet),
      EVT_BROADCAST_LOOK_RAISE: (bets) => this.onNotSeatPlayerRaise(bets),
      EVT_SVR_RAISE_FAIL: (failure) => this.onPlayerRaiseFail(failure),
      EVT_SVR_REPETITION_RAISE_FAIL: (failure) => this.onPlayerRaiseFail(failure),
      EVT_BROADCAST_POT: (record) => this.settlement.expectPot(record),
      EVT_BROADCAST_GAME_OVER: (record) => this.onGameOver(record),
    });
    if (potFeeEvent) hear(this, { [potFeeEvent]: (record: FeeRecord) => this.settlement.expectFees(record) });
  }

  showSnapshot(snapshot: HundredSnapshot): void {
    const { parts } = this;
    const { bets, recommendBet, multiple, tableStatus, lastBetTime, potChips } = snapshot;
    this.reset();
    this.betTime = snapshot.betTime;
    parts.chips.values = bets;
    parts.panel.setData(bets, recommendBet);
    parts.pot.setPotChipValue(potChips);
    if (tableStatus !== HundredStatus.BETTING && tableStatus !== HundredStatus.SHOWING) {
      this.waitForRound();
      return;
    }
    for (const region of snapshot.regions) this.layBets(region);
    parts.reveal.showSnapshot(snapshot);
    if (tableStatus === HundredStatus.SHOWING) {
      // while the dice are shaken the time for bets runs already
      parts.alarm.runTimer(lastBetTime, cameAt(snapshot));
      return;
    }
    this.staked = snapshot.regions.reduce((sum, { myBet }) => sum + myBet, 0);
    this.openBets(lastBetTime, cameAt(snapshot), multiple);
  }

  private reset(): void {
    this.unscheduleAll();
    this.settlement.reset();
    this.closeBets();
    this.staked = 0;
    this.clear();
  }

  private clear(): void {
    const { parts } = this;
    for (const region of parts.regions) region.reset();
    parts.reveal.reset();
    parts.people.reset();
    parts.pot.reset();
  }

  // ---- bets ----

  /** A tap on a region. The chips fly when the server has taken the bet. */
  bet(region: HundredRegion): void {
    const betChips = this.parts.panel.value;
    if (!this.isOpen) g.tell('korrin_hundred.waitNewBetStart');
    else if (!betChips) g.tell('diceHundred.chipsNotEnough');
    else if (region.isFull(this.mostOnRegion)) g.tell('korrin_hundred.regionGoToMaxBet');
    else if (canBeHeard())
      g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_RAISE, { regionId: region.regionId, betChips });
  }

  private openBets(seconds: number, startedAt: number, multiple: number): void {
    const { panel, alarm } = this.parts;
    this.isOpen = true;
    panel.setBetBtnStart(true);
    panel.setMultiple(multiple);
    alarm.runTimer(seconds, startedAt);
  }

  private closeBets(): void {
    this.isOpen = false;
    this.parts.panel.setBetBtnStart(false);
    this.parts.alarm.reset();
  }

  private waitForRound(): void {
    this.parts.alarm.wait(g.lang.getContent(this.description.waiting).replace(/\.+$/, ''));
  }

  private layBets({ regionId, totalBet, myBet }: SnapshotRegion): void {
    const region = this.regionOf(regionId);
    if (!region) return;
    const { people } = this.parts;
    region.bet(totalBet - myBet, people.everybodyElse, true);
    region.bet(myBet, people.bettorOf(g.user.uid), true);
    region.setRegionTotalBetChips(totalBet);
    region.setRegionBetChips(myBet);
  }

  private regionOf(id: number): HundredRegion | undefined {
    return this.parts.regions.find(({ regionId }) => regionId === id);
  }

  // ---- what the server tells ----

  private onGameStart(record: GameStartRecord): void {
    const { players } = record;
    this.reset();
    for (const { uid, userChips } of players) this.parts.people.chairOf(uid)?.setSeatChipsLabel(userChips);
    const own = players.find(({ uid }) => uid === g.user.uid);
    this.parts.panel.setBetButtonRecommendBet(own?.recommendBet);
    this.mostOnRegion = own?.regionMaxBet || Number.POSITIVE_INFINITY;
    const opensAt = cameAt(record) + this.parts.reveal.begin() * 1000;
    // however late that is shown: others bet already
    this.opening = () => {
      if (clock.now() < opensAt) return;
      this.unschedule(this.opening);
      this.announce?.();
      this.openBets(this.betTime, opensAt, own?.multiple ?? 0);
    };
    this.schedule(this.opening);
  }

  private onPlayerRaise({ uid, regionId, betChips, userRegionChips, userChips, regionBetChips }: BetRecord): void {
    const { people } = this.parts;
    const region = this.regionOf(regionId);
    const chair = people.chairOf(uid);
    g.audio.playSound('KORRIN_HUNDRED_BET_CHIP');
    chair?.nudge();
    chair?.setSeatChipsLabel(userChips);
    if (uid === g.user.uid) {
      this.staked += betChips;
      region?.setRegionBetChips(userRegionChips);
    }
    region?.bet(betChips, people.bettorOf(uid));
    if (regionBetChips !== undefined) region?.setRegionTotalBetChips(regionBetChips);
  }

  private onNotSeatPlayerRaise({ regions }: LookerBetsRecord): void {
    const { people } = this.parts;
    regions.forEach(({ regionId, betChips, totalBetChips }, i) => {
      const region = this.regionOf(regionId);
      if (!region || betChips <= 0) return;
      this.scheduleOnce(() => {
        g.audio.playSound('KORRIN_HUNDRED_BET_CHIP');
        people.crowd.nudge();
        region.bet(betChips, people.everybodyElse);
        region.setRegionTotalBetChips(totalBetChips);
      }, i * CROWD_GAP);
    });
  }

  private onPlayerRaiseFail({ errorCode }: FailureRecord): void {
    const reason = REFUSALS[errorCode];
    if (reason) g.tell(reason);
  }

  private onGameOver(record: GameOverRecord): void {
    const { reveal } = this.parts;
    // the last bets are still on their way
    this.unschedule(this.opening);
    this.closeBets();
    this.settlement.expect(record, this.staked);
    this.staked = 0;
    const seconds = reveal.open(record, (region) => this.showResult(region));
    this.scheduleOnce(() => {
      this.table.updateTrendData();
      this.settlement.begin(record);
    }, seconds);
  }

  private showResult(result: RegionResult): void {
    const region = this.regionOf(result.regionId);
    const own = result.players.find(({ uid }) => uid === g.user.uid);
    if (hasWon(result)) region?.setWin();
    if (own) region?.showOwnResult(own.winChips);
  }
}
