import type { Label } from '../../engine';
import { WindowView } from '../../shell/windows/WindowView';
import type { PaymentCode } from '../localOrders';

export interface FadaBluepayParts {
  title: Label;
  /** Item, price, fee and sum, as the rows stand. */
  values: readonly [Label, Label, Label, Label];
  code: Label;
  guidance: Label;
  tip: Label;
}

/** A code that is paid at a cash machine or a shop's counter. */
export class FadaBluepayView extends WindowView<{ data: PaymentCode }> {
  constructor(private readonly parts: FadaBluepayParts) {
    super();
  }

  override setParams({ data }: { data: PaymentCode }): void {
    const { title, values, code, guidance, tip } = this.parts;
    const money = (amount: string) => `${data.currency}.${amount}`;
    const shown = [data.itemName, money(data.price), money(data.transactionFee), money(data.totalPrice)];
    title.text = data.title;
    for (const [i, value] of values.entries()) value.text = shown[i]!;
    code.text = data.payment_code;
    guidance.text = data.guidance;
    tip.text = data.tip;
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    FadaBluepayView: { data: PaymentCode };
  }
}
