/*
 * Lets a player type a receiver's id and an amount, and sends the chips after a confirmation. Keys
 * go to whichever field is selected: the id lives as text in its field, the amount as a number in
 * the window. A click on transfer passes the checks, then the question, then the request, and
 * success clears the amount and adds a line to the shared history. The balances shown are redrawn
 * whenever either balance event arrives.
 */
import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { fill } from '../../core/lang/fill';
import { easing, type Node, scaleTo } from '../../engine';
import { clock } from '../../shared/clock';
import type { Fact } from '../../shell/people/fact';
import { WindowView } from '../../shell/windows/WindowView';
import type { Key } from '../KeyBoardButton';
import { typeNumber } from './amounts';
import type { NumberField } from './NumberField';
import { transfer } from './safeBox';

export interface CofferTransferParts {
  box: Fact;
  carried: Fact;
  uid: NumberField;
  amount: NumberField;
  loading: Node;
}

/**
 * The upper limit cuts while typing, the lower one is checked only when the transfer is asked for.
 */
const LONGEST_UID = 10;
const SHORTEST_UID = 6;
const REOPENING = 0.2;
const RULES = { fontSize: 20, leftAlign: true, setLabY: -10 };

/**
 * Counts as 0 while the balance isn't known, which also blocks typing in `onKey`.
 */
const boxChips = (): number => g.user.boxChips ?? 0;

/** Sends chips from the safe box to another player, who is named by his id. */
export class CofferTransfer extends WindowView {
  /**
   * The number itself; the field shows it with thousands separators, so it can't simply be read
   * back from there.
   */
  private amount = 0;

  constructor(private readonly parts: CofferTransferParts) {
    super();
  }

  /**
   * Draws once straight away, since the events only report later changes.
   */
  override onLoad(): void {
    this.showBalances();
    hear(this, {
      [DataBeanEvent.EVT_USER_BOX_CHIPS_VARY]: () => this.showBalances(),
      [DataBeanEvent.EVT_USER_CHIPS_CHANGE]: () => this.showBalances(),
    });
  }

  /**
   * Selecting one field deselects the other, so a key has one target at most.
   */
  onEditBoxClick(field: NumberField): void {
    const { uid, amount } = this.parts;
    for (const each of [uid, amount]) each.isSelected = each === field;
  }

  /**
   * An empty box refuses keys for both fields, the id included. An amount is capped at the box:
   * with 100 in it, 12 and the key 5 make 125, which becomes 100. The id is handled as text, so
   * leading zeros stay and an eleventh digit is cut off.
   */
  onKey(key: Key): void {
    const { uid, amount } = this.parts;
    if (!uid.isSelected && !amount.isSelected) this.tell('pleaseSelectEdit');
    else if (boxChips() < 1) this.tell('cofferChipsNotEnoughTip');
    else if (!uid.isSelected) this.enter(Math.min(typeNumber(this.amount, key), boxChips()));
    else uid.text = key === 'back' ? uid.text.slice(0, -1) : `${uid.text}${key}`.slice(0, LONGEST_UID);
  }

  onUidEmptyClick(): void {
    this.parts.uid.text = '';
  }

  onEditColseBtnClick(): void {
    this.enter(0);
  }

  /**
   * While a transfer is running the click is ignored, so the same chips aren't sent twice. After
   * that the first check that fails gives the tip, and only input that passes them all leads to
   * the question.
   */
  onTransferClick(): void {
    const uid = this.parts.uid.text;
    if (this.parts.loading.active) return;
    if (this.amount === 0) this.tell('transferChipsTip');
    else if (Number(uid) === g.user.uid) this.tell('transferSelf');
    else if (uid.length < SHORTEST_UID) this.tell('uidNotExist');
    else this.ask();
  }

  onHelpClick(): void {
    g.ui.showDialog({
      ...RULES,
      type: g.ui.DialogType.NORMAL,
      isParentShow: false,
      noButtons: true,
      content: fill(g.lang.getContent('coffer.transferRulers'), {
        num: g.user.safeBox?.limitTransfer ?? 0,
        rateFee: g.user.rateFeeTransfer ?? 0,
      }),
    });
  }

  ontransferHistoryClick(): void {
    g.ui.showWindow('TransferHistory');
  }

  /** The question takes this window's place; whatever the answer, it comes back. */
  private ask(): void {
    const { lang, func, ui, user } = g;
    ui.showDialog({
      type: ui.DialogType.NORMAL,
      isParentShow: false,
      content:
        `${lang.getContent('coffer.transferMoney')}${func.formatBigInt(this.amount)}\n` +
        `${lang.getContent('coffer.transferRateFee')}${user.rateFeeTransfer ?? 0}%`,
      target: this,
      // Any result but the confirm button ends here, with the typed id and amount untouched.
      callback: (result) => {
        if (result !== ui.DialogConst.CONFIRM_BUTTON_CLICK) return;
        this.onNodeOpenAnim();
        this.requestCofferTransfer();
      },
    });
  }

  /**
   * Sets opacity and scale outright, then grows from 0.8 to 1 in 0.2 seconds, so the start doesn't
   * depend on how the window was left.
   */
  private onNodeOpenAnim(): void {
    this.node.opacity = 255;
    this.node.scale = 0.8;
    this.node.run(scaleTo(REOPENING, 1).ease(easing.backOut));
  }

  /** Whether or not the window is still open: who doesn't hear that it went through sends it again. */
  private requestCofferTransfer(): void {
    const { loading, uid } = this.parts;
    // Taken before sending, because both fields can change while the request runs; the request,
    // the history line and the tip must name the same transfer.
    const [dstUid, transferChips] = [uid.text, this.amount];
    // a list that is read later has it already
    const history = g.user.safeBox?.transferHistory;
    // The window may be closed before the answer, and its nodes are then left alone.
    const stop = () => {
      if (this.isValid) loading.active = false;
    };
    const succeed = () => {
      stop();
      // he may have gone on typing
      if (this.isValid && this.amount === transferChips) this.enter(0);
      // Goes in front to keep the newest first. The clock's milliseconds become whole seconds:
      // 1,700,000,000,123 is stored as 1,700,000,000. If the box had no history when sending
      // began, nothing is added.
      history?.unshift({ dstUid: Number(dstUid), transferChips, time: Math.floor(clock.now() / 1000) });
      g.ui.showTopTip(fill(g.lang.getContent('coffer.transferSuccess'), { uid: dstUid }));
    };
    // Set before sending, so that `stop` can't run ahead of it; `onTransferClick` reads this same
    // flag as its lock.
    loading.active = true;
    transfer.send({ uid: g.user.uid, dstUid, transferChips }, { done: succeed, failed: stop });
  }

  /**
   * Every change of the amount goes through here, which keeps number and text in step. Zero is
   * shown as an empty text, so the field can fall back to its prompt.
   */
  private enter(amount: number): void {
    this.amount = amount;
    this.parts.amount.text = amount > 0 ? g.func.formatThousands(amount) : '';
  }

  private showBalances(): void {
    this.parts.box.show(g.func.formatThousands(boxChips()));
    this.parts.carried.show(g.func.formatThousands(g.user.chips));
  }

  private tell(
    key: 'pleaseSelectEdit' | 'cofferChipsNotEnoughTip' | 'transferChipsTip' | 'transferSelf' | 'uidNotExist',
  ) {
    g.tell(`coffer.${key}`);
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    CofferTransfer: undefined;
  }
}
