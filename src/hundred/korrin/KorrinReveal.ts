/*
 * Times the dealing and turning of the hands in a Korrin round. `begin` and `open` return how many
 * seconds they take, so the caller can wait for them. Hands are found by region id, so their order
 * in `hands` must follow the ids, with the banker's at 4.
 */
import { g } from '../../core/context';
import type { Point } from '../../engine';
import { Reveal } from '../Reveal';
import type { GameOverRecord, HundredSnapshot, OpenHand, RegionResult } from '../records';
import type { HundredHand } from './HundredHand';

/** Its hand comes after those of the regions. */
const BANKER = 4;
/**
 * Just as long as one hand takes to be dealt, so the next starts when the fourth tile has landed.
 */
const HAND_GAP = 0.32;
const TURN_GAP = 1;
const TURN = 0.4;
const BREATH = 0.4;

/** Four hands against the banker's: dealt face down, then turned one after the other, the banker's first. */
export class KorrinReveal extends Reveal {
  constructor(
    private readonly hands: readonly HundredHand[],
    private readonly dealer: Point,
  ) {
    super();
  }

  override begin(): number {
    this.hands.forEach((hand, i) => {
      hand.deal(this.dealer, i * HAND_GAP);
    });
    // With five hands this is 5 * 0.32 = 1.6 s.
    return this.hands.length * HAND_GAP;
  }

  override open({ regions }: GameOverRecord, seen: (region: RegionResult) => void): number {
    const others = regions.filter(({ regionId }) => regionId !== BANKER);
    // Puts down whatever is still flying, so that every hand lies face down before the first is
    // turned.
    for (const hand of this.hands) hand.lay();
    this.turn(regions.find(({ regionId }) => regionId === BANKER));
    others.forEach((region, i) => {
      // The banker turns at 0 s and the others at 1, 2, 3 and 4 s; with four of them `open`
      // returns 4 + 0.4 + 0.4 = 4.8 s.
      this.scheduleOnce(() => this.turn(region, () => seen(region)), (i + 1) * TURN_GAP);
    });
    return others.length * TURN_GAP + TURN + BREATH;
  }

  override showSnapshot({ regions }: HundredSnapshot): void {
    this.hands.forEach((hand, id) => {
      hand.lay(openHand(regions.find(({ regionId }) => regionId === id)));
    });
  }

  override reset(): void {
    // Turns that are still waiting would otherwise open hands of the finished round after they
    // were cleared.
    this.unscheduleAll();
    for (const hand of this.hands) hand.reset();
  }

  private turn(region: RegionResult | undefined, done: () => void = () => undefined): void {
    const hand = openHand(region);
    // A region without cards counts as seen at once, so its result isn't held back.
    if (!region || !hand) return done();
    g.audio.playSound('KORRIN_HUNDRED_SHOW_CARD');
    const { regionId, odds } = region;
    // The banker's own odds say nothing about winning and may be 0, which would fold his value; 1
    // keeps it bright.
    return this.hands[regionId]?.turnOver(hand, regionId === BANKER ? 1 : odds, done);
  }
}

/**
 * Without cards there is no hand, and `lay` then leaves the tiles face down.
 */
function openHand(region: Partial<OpenHand> | undefined): OpenHand | undefined {
  const { cards, cardType = 0, taemA = 0, taemB = 0 } = region ?? {};
  return cards && { cards, cardType, taemA, taemB };
}
