import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { type Button, Component, call, changeMeaning, moveTo, type Node, sequence } from '../../engine';
import { formatBigInt } from '../../shared/amounts';
import { clock, type TimerId } from '../../shared/clock';
import { tellTooFewChips } from '../tooFewChips';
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
}

/** What the hand hears of its buttons. */
export interface PanelEvents {
  acted(): void;
  /** What he has chosen ahead can't be done: he decides himself. */
  hesitated(): void;
  /** A page that was stopped learns late that his time is over. */
  isStillAsked(): boolean;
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
  choices: Record<AutoChoice, { button: Button; tick: Node }>;
  sitDown: Button;
  showCards: Button;
}

type Row = 'turn' | 'choices' | 'sitDown' | 'showCards';
type Action = NonNullable<ReturnType<typeof autoAction>>;

const BELOW = -100;
const SLIDE_IN = 0.5;
const SLIDE_OUT = 0.3;
/** Milliseconds for which a choice made ahead is seen before it acts, if anybody looks. */
const PAUSE = 500;
/** Milliseconds in which nobody has read a new row yet. */
const UNREAD = 400;

/**
 * The row of buttons under a betting table: what to do now on the own turn, what to do next on the others', a quick
 * seat for who stands. It knows no game; each gives it its `BettingActions`. What a call costs and what the player has
 * is the hand's to say.
 */
export class ControlPanel extends Component {
  private row?: Row;
  private turn?: TurnOffer;
  private acting?: TimerId;
  private stakes?: TableStakes;
  private seatChips = 0;
  private toCall = 0;
  private isRaising = false;
  private shownAt = 0;

  constructor(
    private readonly parts: ControlParts,
    private readonly actions: BettingActions,
    private readonly events: PanelEvents,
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
    this.writeButtons();
  }

  setPotValue(pot: number): void {
    this.parts.raisePanel.setPotValue(pot);
  }

  /** What a call costs now. Who has chosen to call less than that has to choose again. */
  setAutoCallValue(amount: number): void {
    const { nextTurn } = g.tableRoad.visit;
    if (nextTurn?.choice === 'callOrCheck' && amount > nextTurn.toCall) this.choose(undefined);
    else if (nextTurn) nextTurn.toCall = amount;
    this.toCall = amount;
    this.writeButtons();
  }

  private get choice(): AutoChoice | undefined {
    return g.tableRoad.visit.nextTurn?.choice;
  }

  isChoseAuto(): boolean {
    return this.choice !== undefined;
  }

  /** What he has chosen ahead was for another hand, or for a turn that is over. */
  forgetChoice(): void {
    this.choose(undefined);
  }

  // ---- what shows when ----

  /** The own turn, and again when it allows something else. A choice made ahead acts by itself after a moment. */
  playShowAnim(turn: TurnOffer): void {
    const isNew = this.turn === undefined;
    if (isNew && this.choice) this.showRow('choices');
    this.turn = turn;
    if (!isNew) this.writeButtons();
    else if (this.choice) {
      this.allowChoices(false);
      this.acting = clock.after(PAUSE, () => this.actAhead());
    } else this.showRow('turn');
  }

  /** Somebody else's turn: choose what to do on the next own one. */
  playShowAutoAnim(): void {
    clock.clear(this.acting);
    // the server has played for him
    if (this.turn) this.forgetChoice();
    this.turn = undefined;
    this.allowChoices(true);
    this.showRow('choices');
  }

  /** For who looks on while a seat is free. */
  playShowSitDownAnim(): void {
    if (!this.stakes) return;
    this.parts.sitDown.label.text = `Duduk ${formatBigInt(this.quickBuyIn, 1)}`;
    this.showRow('sitDown');
  }

  /** At the end of a hand, where cards may be shown. */
  playShowShowCardAnim(): void {
    this.showRow('showCards');
  }

  playHideAnim(): void {
    const { node } = this;
    this.changeRow();
    // what has only just come up doesn't stay for the way down
    if (clock.now() < this.shownAt + UNREAD) this.showButtons();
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
    this.renewButtons();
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

  override onDestroy(): void {
    clock.clear(this.acting);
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
    this.playHideAnim();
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
    if (g.socketBean.hasGameLink) return true;
    g.ui.toast(g.lang.getContent('common.operationFail'));
    return false;
  }

  // ---- playing ----

  /** Where the turn allows nothing of what was chosen, or the line is dead, the player decides by hand. */
  private actAhead(): void {
    const action = this.choice && this.events.isStillAsked() && autoAction(this.choice, this.turn!);
    if (action && this.isConnected()) {
      this.act(action);
      return;
    }
    this.showRow('turn');
    this.events.hesitated();
  }

  private act(action: Action): void {
    this.play(() => {
      if (action === 'call') this.actions.call(this.toCall);
      else this.actions[action]();
    });
    if (action === 'check') this.playShowAutoAnim();
  }

  private raise(amount: number): void {
    this.play(() => this.actions.raise(amount));
  }

  /** After a bet the panel stays in its place without buttons until the table has said what came of it. */
  private play(send: () => void): void {
    this.changeRow();
    this.showButtons();
    send();
    this.events.acted();
  }

  // ---- looks ----

  private showRow(row: Row): void {
    const { node } = this;
    if (this.row === row) return;
    this.changeRow(row);
    this.renewButtons();
    this.shownAt = clock.now();
    this.showButtons();
    this.writeButtons();
    if (!node.active) node.y = BELOW;
    node.active = true;
    node.stopAllActions();
    node.run(moveTo(SLIDE_IN, 0, 0));
  }

  /** What was chosen or opened counts no longer; only the first row of a new scene finds what was chosen before. */
  private changeRow(row?: Row): void {
    clock.clear(this.acting);
    if (this.row) this.choose(undefined);
    if (this.isRaising) this.parts.raisePanel.hidePanel();
    this.isRaising = false;
    this.row = row;
    if (row !== 'turn') this.turn = undefined;
  }

  /** A finger may still be on its way to what stood there before, also to the same button in an earlier turn. */
  private renewButtons(): void {
    for (const button of this.node.children) changeMeaning(button);
  }

  private showButtons(): void {
    const { row } = this;
    const { raise, fold, call, choices, sitDown, showCards } = this.parts;
    for (const { node } of [raise, fold, call]) node.active = row === 'turn';
    for (const choice of CHOICES) choices[choice].button.node.active = row === 'choices';
    sitDown.node.active = row === 'sitDown';
    showCards.node.active = row === 'showCards';
    this.showChoice();
  }

  private choose(choice: AutoChoice | undefined): void {
    g.tableRoad.visit.nextTurn = choice && { choice, toCall: this.toCall };
    this.showChoice();
  }

  private showChoice(): void {
    for (const choice of CHOICES) this.parts.choices[choice].tick.active = choice === this.choice;
  }

  private allowChoices(isAllowed: boolean): void {
    for (const choice of CHOICES) this.parts.choices[choice].button.interactable = isAllowed;
  }

  /** What a button does and costs stands on it. */
  private writeButtons(): void {
    const { toCall, seatChips, turn } = this;
    const { choices, call, raisePanel } = this.parts;
    rewrite(choices.callOrCheck.button, CALL_CAPTIONS[amountCaption(toCall, seatChips)](toCall));
    if (!turn) return;
    const caption = callCaption(turn, toCall, seatChips);
    rewrite(call, CALL_CAPTIONS[caption ?? 'check'](toCall));
    call.interactable = caption !== undefined;
    raisePanel.setRange({ min: turn.minBet, max: Math.min(turn.maxBet, seatChips) });
    this.writeRaise();
  }

  /** A new amount on the slider shows on the button that bets it. */
  writeRaise(): void {
    const { raise, raisePanel } = this.parts;
    if (!this.turn) return;
    const use = raiseButton(this.turn, this.seatChips);
    if (this.isRaising) raise.label.text = `${g.lang.getContent('table.raise')} ${formatBigInt(raisePanel.value, 1)}`;
    else raise.label.text = g.lang.getContent(use === 'allIn' ? 'table.allIn' : 'table.raiseMore');
    raise.interactable = this.isRaising || use !== 'shaded';
  }

  /** Never more than the player has. */
  private get quickBuyIn(): number {
    const { minBuyIn, quickBuyIn } = this.stakes!;
    return Math.max(minBuyIn, Math.min(quickBuyIn, g.user.chips));
  }
}

/** Another price is another button: a finger may still be on its way to the old one. */
function rewrite({ node, label }: Button, words: string): void {
  if (label.text !== words) changeMeaning(node);
  label.text = words;
}

const CALL_CAPTIONS = {
  check: () => g.lang.getContent('table.check'),
  call: (amount: number) => `${g.lang.getContent('table.call')} ${formatBigInt(amount, 1)}`,
  allIn: () => g.lang.getContent('table.allIn'),
};
