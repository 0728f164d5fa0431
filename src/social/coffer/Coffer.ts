import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { RequestCallbacks } from '../../core/http/ApiRequest';
import { whileHere } from '../../core/http/whileHere';
import { fill } from '../../core/lang/fill';
import { Button, type Label, type Node } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import type { Key } from '../KeyBoardButton';
import { type Balances, canDeposit, canTakeOut, limitAmount, MOST_AT_ONCE, typeNumber } from './amounts';
import type { PasswordRequest } from './CofferDialog';
import type { SafeBalances, SafeState } from './CofferInfo';
import { flyChips } from './chipFlight';
import type { NumberField } from './NumberField';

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
  private boxChips = 0;
  private amount = 0;
  /** Nothing until the safe has opened. */
  private transfers?: Pick<SafeState, 'enableTransfer' | 'limitTransfer' | 'transferHistory'>;
  /** Shows the answer that came before the chips on their way have landed. */
  private landing?: () => void;
  private isDepositing = false;

  constructor(private readonly parts: CofferParts) {
    super();
  }

  override onLoad(): void {
    this.parts.amount.isSelected = true;
    this.showBalances();
    hear(this, {
      [DataBeanEvent.EVT_USER_BOX_CHIPS_VARY]: (boxChips) => {
        this.boxChips = boxChips;
        this.showBalances();
      },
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
    this.landing?.();
    // a safe box that never opened doesn't know whether it has a password
    if (this.transfers) g.eventCenter.emit(LobbyBeanEvent.ENTER_COFFER_UPDATE_PWD, { cofferPwd: this.password });
  }

  onKey(key: Key): void {
    this.enter(typeNumber(this.amount, key));
  }

  onEditColseBtnClick(): void {
    this.enter(0);
  }

  onDepositClick(): void {
    if (!this.hasAmount()) return;
    g.cofferInfo.requestCofferStore(
      { pass: this.password, chips: this.amount },
      this.moving((reply) => {
        this.playCoffrToChipsAnim(CARRIED_X, BOX_X, reply);
        this.setDepositing(true);
      }),
    );
  }

  onTakeClick(): void {
    if (!this.hasAmount()) return;
    g.cofferInfo.requestCofferFetch(
      { pass: this.password, chips: this.amount },
      this.moving((reply) => this.playCoffrToChipsAnim(BOX_X, CARRIED_X, reply)),
    );
  }

  onTransferClick(): void {
    if (!this.transfers) this.getCofferData();
    else if (!this.transfers.enableTransfer) this.offerTopUp(this.transfers.limitTransfer);
    else if (!this.isDepositing) {
      const { limitTransfer, transferHistory } = this.transfers;
      const { boxChips } = this;
      const reload = () => this.getCofferData();
      g.ui.showWindow('CofferTransfer', { boxChips, limitTransfer, transferHistory, reload });
    }
  }

  onForgetPwdClick(): void {
    const { password } = this;
    this.giveWayTo(password ? { data: 'CofferChangePwd', pwd: password } : { data: 'CofferSetPwd' });
  }

  private giveWayTo(dialog: PasswordRequest): void {
    g.ui.showWindow('CofferDialog', { ...dialog });
    this.close();
  }

  private getCofferData(loaded?: () => void): void {
    const show = (state: SafeState) => {
      this.transfers = state;
      this.setCoffData(state);
      loaded?.();
    };
    loadContent(this.parts.loading, (shown) =>
      g.cofferInfo.requestCofferLogin(
        { pass: this.password },
        shown(show),
        // whoever opened it didn't know yet that there is a password
        () => this.isValid && this.giveWayTo({ data: 'CofferLogin' }),
      ),
    );
  }

  /** For chips on their way. When their answer got lost the safe box tells where they are. */
  private moving(show: (reply: SafeBalances) => void): RequestCallbacks<SafeBalances> {
    return whileHere(this, {
      done: show,
      failed: () => {
        const before = this.boxChips;
        // what was refused stays to be tried again
        this.getCofferData(() => this.boxChips !== before && this.enter(0));
      },
    });
  }

  private setCoffData({ boxChips }: SafeBalances): void {
    this.boxChips = boxChips;
    if (!this.isValid) return;
    this.enter(this.amount);
    this.showBalances();
    g.eventCenter.emit(DataBeanEvent.EVT_USER_BOX_CHIPS_VARY, boxChips);
  }

  private hasAmount(): boolean {
    if (this.amount === 0) g.ui.showTopTip(g.lang.getContent('coffer.inputValidNumber'));
    return this.amount > 0;
  }

  private playCoffrToChipsAnim(fromX: number, toX: number, reply: SafeBalances): void {
    this.landing?.();
    const landing = () => {
      this.landing = undefined;
      this.setDepositing(false);
      this.setCoffData(reply);
    };
    this.landing = landing;
    this.enter(0);
    flyChips(this.parts.flights, fromX, toX, () => this.landing === landing && landing());
  }

  /** Nobody leaves while his chips are on their way into the safe. */
  private setDepositing(isDepositing: boolean): void {
    this.isDepositing = isDepositing;
    if (!this.isValid) return;
    this.isLocked = isDepositing;
    this.frame.bg.get('btn_close').component(Button).interactable = !isDepositing;
  }

  private enter(amount: number): void {
    const { balances } = this;
    if (amount > MOST_AT_ONCE) g.ui.showTopTip(g.lang.getContent('coffer.maxTakeOut'));
    this.amount = limitAmount(amount, balances);
    this.parts.deposit.interactable = canDeposit(this.amount, balances);
    this.parts.takeOut.interactable = canTakeOut(this.amount, balances);
    this.parts.amount.text = this.amount > 0 ? g.func.formatThousands(this.amount) : '';
  }

  private get balances(): Balances {
    return { box: this.boxChips, carried: g.user.chips, isSeated: Boolean(g.isSelfSit) };
  }

  private showBalances(): void {
    this.parts.boxLabel.text = this.transfers ? g.func.formatThousands(this.boxChips) : '';
    this.parts.carriedLabel.text = g.func.formatThousands(g.user.chips);
  }

  private offerTopUp(limit: number): void {
    const { ui, lang } = g;
    ui.showDialog({
      type: ui.DialogType.NORMAL,
      content: fill(lang.getContent('coffer.qualification'), { num: limit }),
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
    /** What lies in the safe box now. */
    'DataBeanEvent.EVT_USER_BOX_CHIPS_VARY': number;
    /** The password that the closed safe box was opened with. */
    'LobbyBeanEvent.ENTER_COFFER_UPDATE_PWD': { cofferPwd?: string };
  }
}
