import { Component, type Label, Node, type Point, type Skeleton } from '../engine';
import { COLOR, frame, picture, TONE_OUTLINE, title } from '../kit';
import { formatBigInt } from '../shared/amounts';
import { chipAmount } from './chips/ChipLayer';
import type { Bettor, RegionChips } from './chips/RegionChips';

export interface RegionParts {
  ownBet: Label;
  /** Where a table shows what everybody has bet. */
  total?: Label;
  /** Where it says under the hand what the region has brought. */
  ownResult?: Label;
  light: Node;
  win?: Skeleton;
}

const WON = 0xfdff64;
const NOTHING_WON = 0xbdbdbd;

/** A field of the felt that players bet on. */
export class HundredRegion extends Component {
  private totalBet = 0;

  constructor(
    readonly regionId: number,
    readonly chips: RegionChips,
    private readonly parts: RegionParts,
  ) {
    super();
  }

  override onLoad(): void {
    this.reset();
  }

  /** What the own player has on it. */
  setRegionBetChips(amount: number): void {
    this.write(this.parts.ownBet, amount);
  }

  /** Bets only grow: a smaller total is an older one that is shown late. */
  setRegionTotalBetChips(total: number): void {
    this.showTotal(Math.max(total, this.totalBet));
  }

  isFull(most: number): boolean {
    return this.totalBet >= most;
  }

  bet(amount: number, bettor: Bettor, isThere?: boolean): void {
    if (amount > 0) this.chips.bet(amount, bettor, isThere);
  }

  /** All is lost. What moves chips answers how many seconds they fly. */
  toBanker(banker: Point): number {
    this.setRegionBetChips(0);
    return this.chips.toBanker(banker);
  }

  toPlayers(): number {
    this.setRegionBetChips(0);
    return this.chips.toPlayers();
  }

  setWin(): void {
    const { light, win } = this.parts;
    light.active = true;
    if (!win) return;
    win.node.active = true;
    win.play(0, 'play');
  }

  /** What the own player has won or lost here. */
  showOwnResult(winChips: number): void {
    const sign = winChips > 0 ? '+' : winChips < 0 ? '-' : '';
    this.parts.ownResult?.change({ color: winChips > 0 ? WON : NOTHING_WON });
    if (this.parts.ownResult) this.parts.ownResult.text = sign + formatBigInt(Math.abs(winChips));
  }

  reset(): void {
    const { light, win, ownResult } = this.parts;
    this.chips.reset();
    this.setRegionBetChips(0);
    if (ownResult) ownResult.text = '';
    this.showTotal(0);
    light.active = false;
    if (win) win.node.active = false;
  }

  private showTotal(total: number): void {
    this.totalBet = total;
    if (this.parts.total) this.write(this.parts.total, total);
  }

  private write(label: Label, amount: number): void {
    label.text = amount > 0 ? chipAmount(amount) : '';
    label.node.parent!.active = amount > 0;
  }
}

/** An amount that lies on a region, on a pill of its own. */
export function betPill(
  name: string,
  kind: 'pill' | 'pill-green',
  width: number,
  height: number,
  place: Partial<Point>,
): Label {
  const look = kind === 'pill-green' ? { color: COLOR.white, outline: TONE_OUTLINE.green } : { color: COLOR.pill };
  const label = title('', { ...look, size: height - 4, maxWidth: width - 10 });
  new Node({ name, ...place, children: [frame(kind, width, height), label] });
  return label;
}

/** Gold light round a region. */
export const regionLight = (width: number, height: number): Node =>
  picture('hundred/lit', { name: 'light', width: width + 10, height: height + 10, active: false }).node;
