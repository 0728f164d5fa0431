/*
 * Plays the show for a paid turn: celebrate lights the line, makes the pictures hop and counts up
 * the chips, while wave floats the amount up beside the folded machine. Both can run for the same
 * win. The end of the bigWin clip ends the celebration, and hide brings line, lights and amount
 * back to rest.
 */
import { g } from '../../core/context';
import {
  Component,
  call,
  delay,
  easing,
  fadeOut,
  type Label,
  moveBy,
  place,
  progress,
  repeat,
  type Skeleton,
  type Sprite,
  scaleTo,
  sequence,
} from '../../engine';
import type { SlotReel } from './SlotReel';

export interface SlotWinParts {
  reels: readonly SlotReel[];
  /** The line that pays. */
  line: Sprite;
  neon: Skeleton;
  bigWin: Skeleton;
  /** On the ribbon. */
  words: Label;
  winChipsLabel: Label;
  /** Floats up beside the folded machine. */
  waveNum: Label;
}

interface Joy {
  from: number;
  clip: string;
  words: string;
  amountY: number;
}

/** The more times the bet, the louder. */
const JOYS: readonly Joy[] = [
  { from: 5, clip: 'play2', words: 'MENANG BESAR', amountY: -46 },
  { from: 0, clip: 'play1', words: '', amountY: 0 },
];

const COUNTING = 0.7;
const HOP = 0.18;
const WAVE_FROM = 20;

/** What the slot machine does when it has paid. */
export class SlotWin extends Component {
  constructor(private readonly parts: SlotWinParts) {
    super();
  }

  override onLoad(): void {
    this.parts.waveNum.node.active = false;
    this.hide();
  }

  /** Tells when it is over. */
  celebrate(odds: number, chips: number, over: () => void): void {
    const { line, neon, bigWin, words, reels } = this.parts;
    // The first match wins, so JOYS must run from high to low and end with 0: odds of 5 take the
    // loud entry, odds of 4 the plain one.
    const joy = JOYS.find(({ from }) => odds >= from)!;
    line.setPicture('slot/line-won');
    neon.play(0, 'play4', true);
    words.text = joy.words;
    const hop = sequence(scaleTo(HOP, 1.25).ease(easing.sineOut), scaleTo(HOP, 1).ease(easing.sineIn));
    for (const { middle } of reels) middle.run(repeat(3, hop));
    this.countUp(chips, joy.amountY);
    bigWin.play(0, joy.clip, false, () => {
      // Back to rest first, because over lets the next turn begin.
      this.hide();
      over();
    });
  }

  hide(): void {
    const { line, neon, winChipsLabel } = this.parts;
    line.setPicture('slot/line');
    neon.play(0, 'play3', true);
    // Stops a count that is still running, which would go on writing into the hidden label.
    winChipsLabel.node.stopAllActions();
    winChipsLabel.node.active = false;
  }

  wave(chips: number): void {
    const { waveNum } = this.parts;
    const { node } = waveNum;
    waveNum.text = `+${g.func.formatBigInt(chips)}`;
    node.active = true;
    // An earlier wave ends faded out, and one cut short may still be moving, so opacity and
    // actions are reset before the two-second rise.
    node.opacity = 255;
    node.stopAllActions();
    const rise = sequence(place(node.x, WAVE_FROM), moveBy(1, 0, 70), delay(0.5), fadeOut(0.5));
    node.run(
      sequence(
        rise,
        call(() => {
          node.active = false;
        }),
      ),
    );
  }

  private countUp(chips: number, y: number): void {
    const { winChipsLabel } = this.parts;
    const { node } = winChipsLabel;
    node.active = true;
    node.y = y;
    node.scale = 0;
    node.run(scaleTo(0.3, 1).ease(easing.backOut));
    node.run(
      progress(COUNTING, (part) => {
        // Rounded because parts of a chip can't be shown: 12001 chips at part 0.5 give 6001.
        winChipsLabel.text = g.func.formatThousands(Math.round(chips * part));
      }),
    );
  }
}
