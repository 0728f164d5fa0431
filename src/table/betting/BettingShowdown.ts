import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { Component, type Node, type Point } from '../../engine';
import type { HandEnd } from '../traffic/tableTraffic';
import type { BettingHand, BettingParts, HandTable } from './BettingHand';
import type { Share } from './BettingPots';
import type { BettingSeat } from './BettingSeat';
import type { BettingSpot } from './BettingSpot';
import type { Winner } from './HandState';
import { otherWinAnim, selfWinAnim, type WinAnim } from './WinAnim';

/** How the hand ended for one player. */
export interface HandResult {
  uid: number;
  deltaChips: number;
}

/** Each pot takes its time to be won. */
const NEXT_POT = 2;
const ABOVE_SEATS = 999;
const BEHIND_HEAD = -1;

/** The end of a hand at a betting table: the pots go to who won them, one after the other. */
export abstract class BettingShowdown<
  Spot extends BettingSpot = BettingSpot,
  Hand extends BettingHand<Spot> = BettingHand<Spot>,
  Parts extends BettingParts<Spot> = BettingParts<Spot>,
> extends Component {
  private wins: Component[] = [];

  constructor(
    protected readonly table: HandTable,
    protected readonly hand: Hand,
    protected readonly parts: Parts,
  ) {
    super();
  }

  abstract play(record: HandEnd): void;
  /** Where the own win is called out. */
  protected abstract get ownWinPoint(): Point;

  reset(): void {
    this.unscheduleAll();
    for (const { node } of this.wins) if (node.isValid) node.destroy();
    this.wins = [];
  }

  /** Who has gone takes the coins along that rain on him. */
  endWin({ node }: BettingSeat): void {
    for (const win of this.wins) if (win.node.parent === node) win.node.destroy();
  }

  /** What he has won comes with the pots. */
  protected endHand(pots: readonly (readonly Winner[])[]): void {
    const own = pots.flat().filter(({ uid }) => uid === g.user.uid);
    this.table.expectChips(own.reduce((sum, { winChips }) => sum + winChips, 0));
    this.hand.end();
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_SLOT_FOLD);
  }

  protected dividePots(pots: readonly (readonly Winner[])[], results: readonly HandResult[], done: () => void): void {
    pots.forEach((winners, i) => {
      this.scheduleOnce(() => this.dividePot(i, winners, results), i * NEXT_POT);
    });
    const end = () => {
      this.table.expectChips(0);
      done();
    };
    this.scheduleOnce(end, Math.max(0, pots.length - 1) * NEXT_POT);
  }

  protected dividePot(index: number, winners: readonly Winner[], results: readonly HandResult[]): void {
    const { hand } = this;
    const shares = winners.flatMap((winner): Share | [] => {
      const { uid, winChips } = winner;
      const result = results.find((player) => player.uid === uid);
      const spot = hand.dealtSpotOf(uid);
      if (!spot) return [];
      if (result && result.deltaChips > 0) {
        spot.seat.setTopTitleText('name');
        this.showWin(spot, uid);
      }
      return {
        to: spot.point,
        arrived: () => {
          spot.winChips.showWinChipsLabel(winChips);
          hand.win(winner);
        },
      };
    });
    this.parts.pots.divide(index, shares);
  }

  /** The own win is called out; behind others it shines and rains coins. */
  protected showWin({ seat }: Spot, uid: number): void {
    if (seat.player?.uid !== uid) return;
    if (seat.isMySelf) {
      const win = selfWinAnim();
      const { x, y } = this.ownWinPoint;
      win.node.setPosition(x, y);
      this.celebrate(win, this.node, ABOVE_SEATS);
      g.audio.playSound('ORVEL_WIN');
      return;
    }
    seat.playWinHandCardsAnim();
    this.celebrate(otherWinAnim(), seat.node, BEHIND_HEAD);
  }

  private celebrate(win: WinAnim, on: Node, z: number): void {
    on.addChild(win.node, z);
    this.wins.push(win);
    win.playAnim();
  }
}
