import { g } from '../core/context';
import { TableBeanEvent } from '../core/events';
import { type Button, Component, Node } from '../engine';
import { button, frame } from '../kit';
import { canBeHeard } from '../table/canBeHeard';
import { type HundredBetButton, hundredBetButton } from './HundredBetButton';
import { affordableChip } from './rules/affordableChip';

const PITCH = 106;
const BAR_HEIGHT = 70;

/** The own player's chips to bet with, and the button that repeats the bets of the last round. */
export class HundredBetPanel extends Component {
  private values: readonly number[] = [];
  private buttons: HundredBetButton[] = [];
  private recommended?: number;
  private isOpen = false;
  private canRepeat = false;
  private isBroke = false;

  constructor(
    private readonly bar: Node,
    private readonly repeatButton: Button,
  ) {
    super();
  }

  /** Stays what it is in later rounds, and when the scene is built anew. */
  private get chosen(): number | undefined {
    return g.tableRoad.visit.chip ?? this.recommended;
  }
  private set chosen(place: number | undefined) {
    g.tableRoad.visit.chip = place;
  }

  /** What a tap on a region bets; nothing when the smallest chip is too dear. */
  get value(): number | undefined {
    const place = affordableChip(this.values, this.chosen ?? 0, g.user.chips);
    return place === undefined ? undefined : this.values[place];
  }

  setData(values: readonly number[], recommendBet: number): void {
    if (values.join() !== this.values.join()) {
      this.values = values;
      this.build();
    }
    this.recommended = undefined;
    this.setBetButtonRecommendBet(recommendBet);
    this.refresh();
  }

  /** `recommendBet` counts from 1, for who hasn't chosen yet. */
  setBetButtonRecommendBet(recommendBet = 0): void {
    if (this.values[recommendBet - 1] !== undefined) this.recommended ??= recommendBet - 1;
  }

  setMultiple(multiple: number): void {
    this.canRepeat = multiple > 0;
    this.refresh();
  }

  setBetBtnStart(isOpen: boolean): void {
    this.isOpen = isOpen;
    if (!isOpen) this.canRepeat = false;
    this.refresh();
  }

  /** After every change of the own chips. A chip that has become too dear gives way to the next smaller one. */
  refresh(): void {
    const { chips } = g.user;
    const place = affordableChip(this.values, this.chosen ?? 0, chips);
    if (this.isOpen && this.chosen !== undefined) this.chosen = place ?? 0;
    this.buttons.forEach((chip, i) => {
      chip.show({ isSelected: i === place, isUsable: this.isOpen && this.values[i]! <= chips });
    });
    const isBroke = this.isOpen && chips < (this.values[0] ?? 0);
    // a window may be there to help him
    if (isBroke && !this.isBroke && !g.ui.window.isBusy) g.tell('diceHundred.chipsNotEnough');
    this.isBroke = isBroke;
    if (isBroke) this.canRepeat = false;
    this.repeatButton.interactable = this.isOpen && this.canRepeat;
  }

  onRepetiBetClick(): void {
    if (!canBeHeard()) return;
    g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_REPETITION_RAISE);
    this.setMultiple(0);
  }

  private choose(place: number): void {
    this.chosen = place;
    this.refresh();
  }

  private build(): void {
    const { bar, values } = this;
    const width = PITCH * values.length + 20;
    bar.removeAllChildren();
    bar.addChild(frame('bar', width, BAR_HEIGHT, { y: -8 }).node);
    this.buttons = values.map((value, i) => {
      const chip = hundredBetButton(values, value, -width / 2 + PITCH * i + 63, () => this.choose(i));
      bar.addChild(chip.node);
      return chip;
    });
    this.repeatButton.node.x = width / 2 + 78;
  }
}

export function hundredBetPanel(place: { x: number; y: number }): HundredBetPanel {
  const bar = new Node({ name: 'bet_panel_bg' });
  const repeatButton = button({
    name: 'repeti_bet_btn',
    label: 'Ulangi',
    tone: 'amber',
    width: 128,
    y: -4,
    click: () => panel.onRepetiBetClick(),
  });
  const panel = new HundredBetPanel(bar, repeatButton);
  new Node({ name: 'control_panel', ...place, components: [panel], children: [bar, repeatButton] });
  return panel;
}
