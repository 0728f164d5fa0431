import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { type Button, Component, call, type Label, moveTo, type Node, sequence } from '../../engine';
import { tellTooFewChips } from '../tooFewChips';
import { betAmount } from './betAmount';
import type { RaisePanel } from './RaisePanel';
import { type AutoChoice, amountCaption, autoAction, callCaption, raiseButton, type TurnOffer } from './turnChoices';

/** How a betting game tells its server what the player does. */
export interface BettingActions {
  check(): void;
  /** `amount` is what he puts in now. */
  call(amount: number): void;
  raise(amount: number): void;
  fold(): void;
  showCards?(): void;
  /** The player has acted: his clock stops. */
  acted(): void;
  /** After a raise the choices for the next turn show at once; otherwise when somebody else is on turn. */
  choosesAfterRaise?: boolean;
}

/** The own turn as the server offers it. */
export interface Turn extends TurnOffer {
  maxBet: number;
}

export interface TableStakes {
  minBuyIn: number;
  /** What a quick sit brings along. */
  quickBuyIn: number;
}

export const CHOICES: readonly AutoChoice[] = ['callOrCheck', 'checkOrFold', 'raise'];

export interface ControlParts {
  raisePanel: RaisePanel;
  raise: Button;
  fold: Button;
  call: Button;
  /** What to do on the next turn. */
  choices: Record<AutoChoice, { button: Button; tick: Node; caption: Label }>;
  sitDown: Button;
  showCards: Button;
}

type Row = 'turn' | 'choices' | 'sitDown' | 'showCards';
type Action = NonNullable<ReturnType<typeof autoAction>>;

const BELOW = -100;
const SLIDE_IN = 0.5;
const SLIDE_OUT = 0.3;
/** A choice made ahead is seen before it acts. */
const PAUSE = 0.5;

/**
 * The row of buttons under a betting table: what to do now on the own turn, what to do next on the others', a quick
 * seat for who stands. It knows no game; each gives it its `BettingActions`.
 */
export class ControlPanel extends Component {
  private row?: Row;
  private turn?: Turn;
  private choice?: AutoChoice;
  private stakes?: TableStakes;
  private seatChips = 0;
  private toCall = 0;
  private isRaising = false;

  constructor(
    private readonly parts: ControlParts,
    private readonly actions: BettingActions,
  ) {
    super();
  }

  // ---- what the table knows ----

  setTable(stakes: TableStakes): void {
    this.stakes = stakes;
  }

  setSeatChips(chips: number): void {
    this.seatChips = chips;
    this.parts.raisePanel.setSeatChips(chips);
  }

  setPotValue(pot: number): void {
    this.parts.raisePanel.setPotValue(pot);
  }

  setRaiseMaxBet(max: number): void {
    this.parts.raisePanel.setMax(max);
  }

  /** What a call costs now. Who has chosen to call less than that has to choose again. */
  setAutoCallValue(amount: number): void {
    if (amount > this.toCall && this.choice === 'callOrCheck') this.choose(undefined);
    this.toCall = amount;
    this.writeCallChoice();
  }

  isChoseAuto(): boolean {
    return this.choice !== undefined;
  }

  clearData(): void {
    this.setAutoCallValue(0);
  }

  // ---- what shows when ----

  /** The own turn. A choice made ahead acts by itself after a moment. */
  playShowAnim(turn: Turn, slidesIn = true): void {
    const wasChoosing = this.row === 'choices';
    this.turn = turn;
    this.unschedule(this.actAhead);
    if (!this.choice) {
      this.showTurn(slidesIn && !wasChoosing);
      return;
    }
    this.node.active = true;
    this.allowChoices(false);
    this.scheduleOnce(this.actAhead, PAUSE);
  }

  /** Somebody else's turn: choose what to do on the next own one. */
  playShowAutoAnim(slidesIn = true): void {
    this.unschedule(this.actAhead);
    this.allowChoices(true);
    if (this.row === 'choices' && this.node.active) return;
    this.writeCallChoice();
    this.showRow('choices', slidesIn);
  }

  /** For who looks on while a seat is free. */
  playShowSitDownAnim(): void {
    if (!this.stakes) return;
    this.parts.sitDown.label.text = `Duduk ${betAmount(this.quickBuyIn)}`;
    if (this.row !== 'sitDown' || !this.node.active) this.showRow('sitDown', true);
  }

  /** At the end of a hand, where cards may be shown. */
  playShowShowCardAnim(): void {
    this.showRow('showCards', true);
  }

  /** The own turn is over, also when the server has played it. */
  endTurn(): void {
    if (this.row === 'turn') this.playHideAnim();
  }

  playHideAnim(): void {
    const { node } = this;
    this.leaveRow();
    node.stopAllActions();
    node.run(
      sequence(
        moveTo(SLIDE_OUT, 0, BELOW),
        call(() => {
          node.active = false;
        }),
      ),
    );
  }

  /** Opens or closes the raise slider. */
  setRaisePanelShow(isOpen: boolean): void {
    if (isOpen === this.isRaising || this.row !== 'turn') return;
    const { raisePanel, fold, call } = this.parts;
    this.isRaising = isOpen;
    if (isOpen) raisePanel.showPanel();
    else raisePanel.hidePanel();
    fold.node.active = !isOpen;
    call.node.active = !isOpen;
    this.writeRaise();
  }

  // ---- taps ----

  override onLoad(): void {
    const { raise, fold, call, choices, sitDown, showCards } = this.parts;
    raise.onClick(() => this.whenOn('turn', () => this.onRaiseBtnClicked()));
    fold.onClick(() => this.whenOn('turn', () => this.act('fold')));
    call.onClick(() => this.whenOn('turn', () => this.onCallBtnClicked()));
    for (const choice of CHOICES) {
      const toggle = () => this.choose(this.choice === choice ? undefined : choice);
      choices[choice].button.onClick(() => this.whenOn('choices', toggle));
    }
    sitDown.onClick(() => this.whenOn('sitDown', () => this.onSitDownBtnClicked()));
    showCards.onClick(() => this.whenOn('showCards', () => this.onShowCardBtnClicked()));
  }

  onQuickRaise(amount: number): void {
    this.whenOn('turn', () => this.raise(amount));
  }

  private onRaiseBtnClicked(): void {
    const { raisePanel } = this.parts;
    if (this.isRaising || raiseButton(this.turn!, this.seatChips) === 'allIn') this.raise(raisePanel.value);
    else this.setRaisePanelShow(true);
  }

  private onCallBtnClicked(): void {
    if (this.turn!.canCheck === 1) this.act('check');
    else if (this.turn!.canCall === 1) this.act('call');
  }

  private onSitDownBtnClicked(): void {
    const { minBuyIn } = this.stakes!;
    if (g.user.chips < minBuyIn) {
      tellTooFewChips(minBuyIn);
      return;
    }
    const buyInChips = this.quickBuyIn;
    g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN, { seatId: 0, buyInChips, systemSelect: 1 });
  }

  private onShowCardBtnClicked(): void {
    this.actions.showCards?.();
    this.playHideAnim();
  }

  /** Buttons that slide away don't count, and nothing is played into a dead line. */
  private whenOn(row: Row, run: () => void): void {
    if (this.row === row && this.isConnected()) run();
  }

  private isConnected(): boolean {
    if (g.socketBean.isConnected()) return true;
    g.ui.toast(g.lang.getContent('common.operationFail'));
    return false;
  }

  // ---- playing ----

  /** Where the turn allows nothing of what was chosen, or the line is dead, the player decides by hand. */
  private readonly actAhead = (): void => {
    const action = this.choice && autoAction(this.choice, this.turn!);
    if (action && this.isConnected()) this.act(action);
    else this.showTurn(false);
  };

  private act(action: Action): void {
    if (action === 'call') this.bet(() => this.actions.call(this.toCall));
    else {
      this.leaveRow();
      this.actions[action]();
      this.actions.acted();
      if (action === 'check') this.playShowAutoAnim(false);
      else this.playHideAnim();
    }
  }

  private raise(amount: number): void {
    this.bet(() => this.actions.raise(amount));
    if (this.actions.choosesAfterRaise) this.playShowAutoAnim(false);
  }

  /** The panel stays in its place without buttons until somebody else is on turn. */
  private bet(send: () => void): void {
    this.leaveRow();
    this.showButtons();
    send();
    this.toCall = 0;
    this.actions.acted();
  }

  // ---- looks ----

  private showTurn(slidesIn: boolean): void {
    const { raisePanel, call } = this.parts;
    const turn = this.turn!;
    this.choose(undefined);
    raisePanel.setRange({ min: turn.minBet, max: turn.maxBet });
    const caption = callCaption(turn, this.toCall, this.seatChips);
    call.label.text = CALL_CAPTIONS[caption ?? 'check'](this.toCall);
    call.interactable = caption !== undefined;
    this.showRow('turn', slidesIn);
    this.writeRaise();
  }

  private showRow(row: Row, slidesIn: boolean): void {
    const { node } = this;
    this.leaveRow();
    this.row = row;
    this.showButtons(row);
    node.active = true;
    node.stopAllActions();
    node.y = slidesIn ? BELOW : 0;
    if (slidesIn) node.run(moveTo(SLIDE_IN, 0, 0));
  }

  private leaveRow(): void {
    this.unschedule(this.actAhead);
    this.choose(undefined);
    this.row = undefined;
    if (this.isRaising) this.parts.raisePanel.hidePanel();
    this.isRaising = false;
  }

  private showButtons(row?: Row): void {
    const { raise, fold, call, choices, sitDown, showCards } = this.parts;
    for (const { node } of [raise, fold, call]) node.active = row === 'turn';
    for (const choice of CHOICES) choices[choice].button.node.active = row === 'choices';
    sitDown.node.active = row === 'sitDown';
    showCards.node.active = row === 'showCards';
  }

  private choose(choice: AutoChoice | undefined): void {
    this.choice = choice;
    for (const other of CHOICES) this.parts.choices[other].tick.active = other === choice;
  }

  private allowChoices(isAllowed: boolean): void {
    for (const choice of CHOICES) this.parts.choices[choice].button.interactable = isAllowed;
  }

  private writeCallChoice(): void {
    const caption = amountCaption(this.toCall, this.seatChips);
    this.parts.choices.callOrCheck.caption.text = CALL_CAPTIONS[caption](this.toCall);
  }

  /** A new amount on the slider shows on the button that bets it. */
  writeRaise(): void {
    const { raise, raisePanel } = this.parts;
    if (!this.turn) return;
    const use = raiseButton(this.turn, this.seatChips);
    if (this.isRaising) raise.label.text = `${g.lang.getContent('table.raise')} ${betAmount(raisePanel.value)}`;
    else raise.label.text = use === 'allIn' ? 'All In' : 'Naikkan';
    raise.interactable = this.isRaising || use !== 'shaded';
  }

  /** Never more than the player has. */
  private get quickBuyIn(): number {
    const { minBuyIn, quickBuyIn } = this.stakes!;
    return Math.max(minBuyIn, Math.min(quickBuyIn, g.user.chips));
  }
}

const CALL_CAPTIONS = {
  check: () => g.lang.getContent('table.check'),
  call: (amount: number) => `${g.lang.getContent('table.call')} ${betAmount(amount)}`,
  allIn: () => 'All In',
};
