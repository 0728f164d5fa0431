import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { FailedReply } from '../../core/http/reply';
import { whileHere } from '../../core/http/whileHere';
import { fill } from '../../core/lang/fill';
import { Button, type Label, type Node } from '../../engine';
import { ErrorCode } from '../../protocol/errorCode';
import { loadContent } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import type { Key } from '../KeyBoardButton';
import { type Balances, canDeposit, canTakeOut, limitAmount, MOST_AT_ONCE, typeNumber } from './amounts';
import type { PasswordRequest } from './CofferDialog';
import { flyChips } from './chipFlight';
import type { NumberField } from './NumberField';
import { deposit, openSafeBox, takeOut } from './safeBox';

export interface CofferParts {
  boxLabel: Label;
  carriedLabel: Label;
  amount: NumberField;
  deposit: Button;
  takeOut: Button;
  /** Where the password is set, and where it is changed once there is one. */
  setPassword: Node;
  changePassword: Node;
  flights: Node;
  loading: Node;
}

const CARRIED_X = 39;
const BOX_X = -250;

/** The safe box: how much lies in it and how much is carried, and a keypad to move chips from one to the other. */
export class Coffer extends WindowView<{ cofferPwd?: string } | undefined> {
  private password?: string;
  private amount = 0;
  private isOpen = false;
  /** Chips on their way, by direction and amount. Until they have landed the balances stay as they were. */
  private readonly moves = new Set<string>();

  constructor(private readonly parts: CofferParts) {
    super();
  }

  override onLoad(): void {
    this.parts.amount.isSelected = true;
    this.showBalances();
    hear(this, {
      [DataBeanEvent.EVT_USER_BOX_CHIPS_VARY]: () => this.showBalances(),
      [DataBeanEvent.EVT_USER_CHIPS_CHANGE]: () => this.showBalances(),
    });
  }

  override setParams(params?: { cofferPwd?: string }): void {
    this.password = params?.cofferPwd;
    const hasPassword = Boolean(this.password);
    this.parts.setPassword.active = !hasPassword;
    this.parts.changePassword.active = hasPassword;
    this.getCofferData();
  }

  override onDestroy(): void {
    // a safe box that never opened doesn't know whether it has a password
    if (this.isOpen) g.eventCenter.emit(LobbyBeanEvent.ENTER_COFFER_UPDATE_PWD, { cofferPwd: this.password });
  }

  onKey(key: Key): void {
    this.enter(typeNumber(this.amount, key));
  }

  onEditColseBtnClick(): void {
    this.enter(0);
  }

  onDepositClick(): void {
    this.move(deposit, CARRIED_X, BOX_X);
  }

  onTakeClick(): void {
    this.move(takeOut, BOX_X, CARRIED_X);
  }

  onTransferClick(): void {
    const { safeBox } = g.user;
    if (!this.isOpen || !safeBox) this.getCofferData();
    else if (!safeBox.enableTransfer) this.offerTopUp(safeBox.limitTransfer);
    else if (!this.isLocked) g.ui.showWindow('CofferTransfer');
  }

  onForgetPwdClick(): void {
    const { password } = this;
    this.giveWayTo(password ? { data: 'CofferChangePwd', pwd: password } : { data: 'CofferSetPwd' });
  }

  private giveWayTo(dialog: PasswordRequest): void {
    g.ui.window.whenInside(() => g.ui.showWindow('CofferDialog', { ...dialog }));
    this.close();
  }

  private getCofferData(): void {
    const show = () => {
      this.isOpen = true;
      this.showBalances();
    };
    // whoever opened it didn't know yet that there is a password
    const isLocked = ({ ret }: FailedReply) => {
      if (ret !== ErrorCode.ERR_VERIFY_FAIL) return false;
      this.giveWayTo({ data: 'CofferLogin' });
      return true;
    };
    loadContent(this.parts.loading, (shown) => openSafeBox.send({ pass: this.password }, shown(show, isLocked)));
  }

  /** What was refused stays to be tried again. */
  private move(wish: typeof deposit, fromX: number, toX: number): void {
    if (this.amount === 0) {
      if (this.moves.size === 0) g.tell('coffer.inputValidNumber');
      return;
    }
    if (wish.isAwaited) return;
    const { amount } = this;
    const move = `${fromX}/${amount}`;
    const end = () => {
      this.moves.delete(move);
      this.showBalances();
    };
    this.moves.add(move);
    wish.send(
      { pass: this.password, chips: amount },
      whileHere(this, {
        done: () => {
          // he may have gone on typing
          if (this.amount === amount) this.enter(0);
          this.playCoffrToChipsAnim(fromX, toX, end);
        },
        failed: end,
      }),
    );
  }

  private playCoffrToChipsAnim(fromX: number, toX: number, landed: () => void): void {
    // nobody leaves while his chips are on their way into the safe
    this.lock(toX === BOX_X);
    flyChips(this.parts.flights, fromX, toX, () => {
      this.lock(false);
      landed();
    });
  }

  private lock(isLocked: boolean): void {
    this.isLocked = isLocked;
    this.frame.bg.get('btn_close').component(Button).interactable = !isLocked;
  }

  private enter(amount: number): void {
    const { balances } = this;
    if (amount > MOST_AT_ONCE) g.tell('coffer.maxTakeOut');
    this.amount = limitAmount(amount, balances);
    this.parts.deposit.interactable = canDeposit(this.amount, balances);
    this.parts.takeOut.interactable = canTakeOut(this.amount, balances);
    this.parts.amount.text = this.amount > 0 ? g.func.formatThousands(this.amount) : '';
  }

  private get balances(): Balances {
    const box = this.isOpen ? (g.user.boxChips ?? 0) : 0;
    return { box, carried: g.user.chips, isSeated: Boolean(g.isSelfSit) };
  }

  private showBalances(): void {
    if (this.moves.size > 0) return;
    const { box, carried } = this.balances;
    this.parts.boxLabel.text = this.isOpen ? g.func.formatThousands(box) : '';
    this.parts.carriedLabel.text = g.func.formatThousands(carried);
    this.enter(this.amount);
  }

  private offerTopUp(num: string): void {
    const { ui, lang } = g;
    ui.showDialog({
      type: ui.DialogType.NORMAL,
      content: fill(lang.getContent('coffer.qualification'), { num }),
      confirmButtonText: lang.getContent('coffer.ChongQian'),
      cannotClose: true,
      cannotTouchClose: true,
      target: this,
      callback: (result) => {
        if (result !== ui.DialogConst.CONFIRM_BUTTON_CLICK) return;
        ui.window.removeAllWindow();
        ui.showWindow('FadaView');
      },
    });
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    /** Without a password it opens only while it has none. */
    Coffer: { cofferPwd?: string };
  }
}

declare module '../../core/events' {
  interface Events {
    /** The password that the closed safe box was opened with. */
    'LobbyBeanEvent.ENTER_COFFER_UPDATE_PWD': { cofferPwd?: string };
  }
}
