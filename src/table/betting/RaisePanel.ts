import { g } from '../../core/context';
import { type Button, Component, type Label, type Node, type Skeleton, type Slider } from '../../engine';
import { formatBigInt } from '../../shared/amounts';
import { clock } from '../../shared/clock';
import { betAmount } from './betAmount';
import type { RaiseChips } from './RaiseChips';
import { positionOf, quickRaises, type RaiseRange, raiseAt } from './raises';

export interface RaiseParts {
  slider: Slider;
  chips: RaiseChips;
  amount: Label;
  allIn: Skeleton;
  quickButtons: readonly Button[];
  /** Behind the panel, as large as the display. */
  cover: Node;
}

export interface RaiseHandlers {
  /** The slider stands at another amount. */
  changed(amount: number): void;
  quickRaise(amount: number): void;
  /** Somebody tapped beside the panel. */
  closed(): void;
}

const SOUND_GAP = 60;
const BURST = 0.35;

/** The raise slider with its pile of chips, and quick raises by the size of the pot. */
export class RaisePanel extends Component {
  private range: RaiseRange = { min: 0, max: 0 };
  private pot = 0;
  private seatChips = 0;
  private shown = 0;
  private lastTick = 0;

  constructor(
    private readonly parts: RaiseParts,
    private readonly handlers: RaiseHandlers,
  ) {
    super();
  }

  override onLoad(): void {
    const { slider, cover, quickButtons } = this.parts;
    slider.onSlid(() => this.onSliderValueChange());
    cover.on(
      'start',
      (event) => {
        event.stop();
        this.handlers.closed();
      },
      this,
    );
    quickButtons.forEach((button, i) => {
      button.onClick(() => this.handlers.quickRaise(this.offers[i]!.amount));
    });
  }

  get value(): number {
    return raiseAt(this.parts.slider.progress, this.range);
  }

  /** Opens at the smallest raise. */
  showPanel(): void {
    this.node.active = true;
    this.parts.chips.reset();
    this.setValue(this.range.min);
  }

  hidePanel(): void {
    this.parts.slider.progress = 0;
    this.node.active = false;
  }

  /** An open slider stays at its amount as far as that is still allowed. */
  setRange(range: RaiseRange): void {
    const { value } = this;
    this.range = range;
    this.showOffers();
    if (this.node.active) this.setValue(Math.max(range.min, Math.min(value, range.max)));
  }

  setPotValue(pot: number): void {
    this.pot = pot;
    this.showOffers();
  }

  /** From this amount on a raise is all in. */
  setSeatChips(chips: number): void {
    this.seatChips = chips;
  }

  setValue(amount: number): void {
    const { slider, chips } = this.parts;
    slider.progress = positionOf(amount, this.range);
    chips.show(slider.progress);
    this.showAmount('repeat');
  }

  private get offers() {
    return quickRaises(this.pot, this.range);
  }

  private onSliderValueChange(): void {
    const { value } = this;
    if (value === this.shown) return;
    this.playNotch();
    this.showAmount('play');
    this.parts.chips.show(this.parts.slider.progress);
    this.handlers.changed(value);
  }

  /** One notch of the slider is heard, however fast it moves. */
  private playNotch(): void {
    const now = clock.now();
    if (now - this.lastTick <= SOUND_GAP) return;
    this.lastTick = now;
    g.audio.playSound('KORRIN_RIASE_PANEL_SLIDE');
  }

  /** The amount, or the blaze of an all-in: with "play" it bursts out first. */
  private showAmount(clip: 'play' | 'repeat'): void {
    const { amount, allIn } = this.parts;
    const { value } = this;
    const isAllIn = value >= this.seatChips;
    this.shown = value;
    amount.text = formatBigInt(value, 1);
    amount.node.active = !isAllIn;
    this.unschedule(this.burnOn);
    allIn.node.active = isAllIn;
    if (!isAllIn) return;
    allIn.play(1, clip, clip === 'repeat');
    if (clip === 'repeat') return;
    g.audio.playSound('KORRIN_RIASE_PANEL_ALLIN');
    this.scheduleOnce(this.burnOn, BURST);
  }

  private readonly burnOn = (): void => this.parts.allIn.play(1, 'repeat', true);

  private showOffers(): void {
    this.offers.forEach(({ amount, isAllowed }, i) => {
      const button = this.parts.quickButtons[i]!;
      button.label.text = betAmount(amount);
      button.interactable = isAllowed;
    });
  }
}
