/*
 * Fetches one bonus top-up offer when the window starts, fills the window's parts with it and
 * passes it on to be bought. The offer's node stays hidden from loading until a reply arrives, and
 * the order is kept from then on for the buy button. The window also closes itself on the event
 * that ends quick payment, which `noteFirstTopUp` emits among others.
 */
import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { easing, type Label, type Node, repeatForever, type Sprite, scaleTo, sequence } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { chipPicture } from '../../shell/prizes/chipPiles';
import { WindowView } from '../../shell/windows/WindowView';
import { chipsWithBonus, priceText } from '../products';
import { struck } from '../struck';
import { type QuickOffer, quickOffer } from './offerRequests';

export interface QuickFadaParts {
  /** Everything that is only there with an offer. */
  offer: Node;
  pile: Sprite;
  bonus: Label;
  base: Node;
  total: Label;
  price: Label;
  /** For a first top-up, and for any other. */
  first: Node;
  other: Node;
  buyButton: Node;
  miniLoading: Node;
}

const BEAT = 0.25;

/** One top-up with a bonus, offered at a table. */
export class QuickFadaView extends WindowView {
  /**
   * Undefined until a reply has come; `testQuickFada` does nothing before that.
   */
  private order?: QuickOffer;

  constructor(private readonly parts: QuickFadaParts) {
    super();
  }

  override onLoad(): void {
    this.parts.offer.active = false;
    hear(this, { [TableBeanEvent.EVT_QUICK_PAY_CLOSE]: () => this.frame.onCloseClick() });
  }

  override start(): void {
    const { buyButton, miniLoading } = this.parts;
    g.fadaInfo.fadaGooglePlay?.init();
    const beat = (scale: number) => scaleTo(BEAT, scale).ease(easing.sineInOut);
    // Two beats of 0.25 make one pulse, between 95% and 105% of the size, for as long as the
    // window runs.
    buyButton.run(repeatForever(sequence(beat(0.95), beat(1.05))));
    loadContent(miniLoading, (show) => {
      // whoever changes his table has none for a moment
      const { classId } = g.dataBean.getLoginResponse() ?? {};
      // Read inside the loader's callback, so the request carries the room and payment mode of the
      // moment it is sent.
      const fields = { classId, paymentMode: g.user.paymentMode, packageName: g.func.getPackage() };
      quickOffer.send(
        fields,
        show(({ info }) => this.show(info)),
      );
    });
  }

  testQuickFada(): void {
    if (this.order) g.fadaInfo.buy(this.order, this);
  }

  moreClick(): void {
    g.ui.showWindow('FadaView');
  }

  /**
   * Stores the order before the offer becomes visible, so whatever the player can see can also be
   * bought.
   */
  private show(order: QuickOffer): void {
    const { parts } = this;
    const { chips, more, isFirstPay } = order;
    this.order = order;
    parts.offer.active = true;
    parts.bonus.text = `+${more}%`;
    // The struck-out amount is a fresh node each time; the old one has to go or the two would
    // overlap.
    parts.base.removeAllChildren();
    parts.base.addChild(struck(g.func.formatThousands(chips), { size: 25 }));
    parts.pile.setPicture(chipPicture(chipsWithBonus(chips, more)));
    // Chips with the bonus, rounded down: 1,000,000 chips and 50 more give 1,500,000. The pile's
    // picture follows the same sum.
    parts.total.text = g.func.formatThousands(chipsWithBonus(chips, more));
    parts.price.text = priceText(order);
    parts.first.active = isFirstPay === 1;
    parts.other.active = isFirstPay !== 1;
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    QuickFadaView: undefined;
  }
}
