import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { whileHere } from '../../core/http/whileHere';
import { fill } from '../../core/lang/fill';
import { easing, scaleTo } from '../../engine';
import { clock } from '../../shared/clock';
import type { Fact } from '../../shell/people/fact';
import { WindowView } from '../../shell/windows/WindowView';
import type { Key } from '../KeyBoardButton';
import { typeNumber } from './amounts';
import type { TransferRecord } from './CofferInfo';
import type { NumberField } from './NumberField';

interface TransferRequest {
  boxChips: number;
  limitTransfer: number;
  transferHistory: TransferRecord[];
  /** Asks the safe box how much lies in it. */
  reload: () => void;
}

interface Transfer {
  receiverUid: string;
  chips: number;
}

export interface CofferTransferParts {
  box: Fact;
  carried: Fact;
  uid: NumberField;
  amount: NumberField;
}

const LONGEST_UID = 10;
const SHORTEST_UID = 6;
const REOPENING = 0.2;
const RULES = { fontSize: 20, leftAlign: true, setLabY: -10 };

/** Sends chips from the safe box to another player, who is named by his id. */
export class CofferTransfer extends WindowView<TransferRequest> {
  private request: TransferRequest = { boxChips: 0, limitTransfer: 0, transferHistory: [], reload: () => {} };
  /** Its answer got lost: the safe box tells whether it went through. */
  private lost?: Transfer;
  private amount = 0;

  constructor(private readonly parts: CofferTransferParts) {
    super();
  }

  override setParams(request: TransferRequest): void {
    this.request = request;
    this.showBalances();
  }

  override onLoad(): void {
    hear(this, { [DataBeanEvent.EVT_USER_BOX_CHIPS_VARY]: (boxChips) => this.onBoxChips(boxChips) });
  }

  onEditBoxClick(field: NumberField): void {
    const { uid, amount } = this.parts;
    for (const each of [uid, amount]) each.isSelected = each === field;
  }

  onKey(key: Key): void {
    const { uid, amount } = this.parts;
    if (!uid.isSelected && !amount.isSelected) this.tell('pleaseSelectEdit');
    else if (this.request.boxChips < 1) this.tell('cofferChipsNotEnoughTip');
    else if (!uid.isSelected) this.enter(Math.min(typeNumber(this.amount, key), this.request.boxChips));
    else uid.text = key === 'back' ? uid.text.slice(0, -1) : `${uid.text}${key}`.slice(0, LONGEST_UID);
  }

  onUidEmptyClick(): void {
    this.parts.uid.text = '';
  }

  onEditColseBtnClick(): void {
    this.enter(0);
  }

  onTransferClick(): void {
    const uid = this.parts.uid.text;
    if (this.lost) this.request.reload();
    else if (this.amount === 0) this.tell('transferChipsTip');
    else if (Number(uid) === g.user.uid) this.tell('transferSelf');
    else if (uid.length < SHORTEST_UID) this.tell('uidNotExist');
    else this.ask();
  }

  onHelpClick(): void {
    const { limitTransfer } = this.request;
    this.node.opacity = 0;
    g.ui.showDialog({
      ...RULES,
      type: g.ui.DialogType.NORMAL,
      noButtons: true,
      content: fill(g.lang.getContent('coffer.transferRulers'), {
        num: limitTransfer,
        rateFee: g.user.rateFeeTransfer ?? 0,
      }),
    });
  }

  ontransferHistoryClick(): void {
    g.ui.showWindow('TransferHistory', { transfers: this.request.transferHistory });
  }

  /** The question takes this window's place; whatever the answer, it comes back. */
  private ask(): void {
    const { lang, func, ui, user } = g;
    this.node.opacity = 0;
    ui.showDialog({
      type: ui.DialogType.NORMAL,
      content:
        `${lang.getContent('coffer.transferMoney')}${func.formatBigInt(this.amount)}\n` +
        `${lang.getContent('coffer.transferRateFee')}${user.rateFeeTransfer ?? 0}%`,
      target: this,
      callback: (result) => {
        if (result !== ui.DialogConst.CONFIRM_BUTTON_CLICK) return;
        this.onNodeOpenAnim();
        this.requestCofferTransfer();
      },
    });
  }

  private onNodeOpenAnim(): void {
    this.node.opacity = 255;
    this.node.scale = 0.8;
    this.node.run(scaleTo(REOPENING, 1).ease(easing.backOut));
  }

  private requestCofferTransfer(): void {
    const transfer = { receiverUid: this.parts.uid.text, chips: this.amount };
    const { boxChips } = this.request;
    g.cofferInfo.requestCofferTransfer(
      transfer,
      whileHere(this, {
        done: () => {
          this.succeed(transfer);
          g.eventCenter.emit(DataBeanEvent.EVT_USER_BOX_CHIPS_VARY, boxChips - transfer.chips);
        },
        failed: (reply) => {
          if (reply && !Number.isNaN(reply.ret)) return;
          this.lost = transfer;
          this.request.reload();
        },
      }),
    );
  }

  private onBoxChips(boxChips: number): void {
    const { lost, request } = this;
    this.lost = undefined;
    if (lost && boxChips < request.boxChips) this.succeed(lost);
    request.boxChips = boxChips;
    this.showBalances();
  }

  private succeed({ receiverUid, chips }: Transfer): void {
    const time = Math.floor(clock.now() / 1000);
    this.request.transferHistory.unshift({ dstUid: Number(receiverUid), transferChips: chips, time });
    this.enter(0);
    g.ui.showTopTip(fill(g.lang.getContent('coffer.transferSuccess'), { uid: receiverUid }));
  }

  private enter(amount: number): void {
    this.amount = amount;
    this.parts.amount.text = amount > 0 ? g.func.formatThousands(amount) : '';
  }

  private showBalances(): void {
    this.parts.box.show(g.func.formatThousands(this.request.boxChips));
    this.parts.carried.show(g.func.formatThousands(g.user.chips));
  }

  private tell(
    key: 'pleaseSelectEdit' | 'cofferChipsNotEnoughTip' | 'transferChipsTip' | 'transferSelf' | 'uidNotExist',
  ) {
    g.ui.showTopTip(g.lang.getContent(`coffer.${key}`));
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    CofferTransfer: TransferRequest;
  }
}
