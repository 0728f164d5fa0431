import type { Node } from '../../engine';
import { whileLoading } from '../../shell/loading/whileLoading';
import { WindowView } from '../../shell/windows/WindowView';
import type { PhoneOperator } from '../phone/operators';
import type { PhoneForm } from '../phone/PhoneForm';
import { claimPhoneCredit } from './topUpDrawRequests';

interface WonCredit {
  index: string;
  time: string;
}

/** As the operator numbers the phone companies. */
const OPERATOR_INDEX: Record<PhoneOperator, number> = { Telkomsel: 0, Indosat: 1, '3 Three': 2, XL: 3 };

/** Asks a winner where his phone credit is to go. */
export class UserTelTypeIn extends WindowView<WonCredit> {
  private won: WonCredit = { index: '', time: '' };

  constructor(private readonly parts: { phone: PhoneForm; miniLoading: Node }) {
    super();
  }

  override onLoad(): void {
    this.isLocked = true;
  }

  override setParams({ index, time }: WonCredit): void {
    this.won = { index, time };
  }

  onConfirmed(phoneNo: string, operator: PhoneOperator): void {
    const { phone, miniLoading } = this.parts;
    const record = { phoneOptIndx: OPERATOR_INDEX[operator], ...this.won, phoneNo };
    claimPhoneCredit.send(
      record,
      whileLoading(miniLoading, () => {
        phone.clear();
        this.close();
      }),
    );
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    UserTelTypeIn: WonCredit;
  }
}
