import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { FailedReply } from '../../core/http/reply';
import { fillPlain } from '../../core/lang/fill';
import { type Button, easing, type Label, type Node, scaleTo } from '../../engine';
import { ErrorCode } from '../../protocol/errorCode';
import type { RemotePicture } from '../../shell/pictures/RemotePicture';
import { WindowView } from '../../shell/windows/WindowView';
import type { PhoneForm } from '../phone/PhoneForm';
import { type ExchangeGoods, exchange, GoodsType, type PhoneAccount } from './exchangeRequests';
import { ExchangeNewGuideDef } from './guide/ExchangeNewGuideDef';

export interface ExchangeHintParts {
  phone: PhoneForm;
  confirm: Node;
  succeeded: Node;
  noTicket: Node;
  quitGuide: Node;
  /** What is exchanged, how often it can be, its price and the purse. */
  lines: readonly [Label, Label, Label, Label];
  picture: RemotePicture;
  button: Button;
}

type Page = 'phone' | 'confirm' | 'succeeded' | 'noTicket' | 'quitGuide';

const TURNING = 0.2;

/** Asks before tickets are spent; for phone credit, and for what is sent home, also where it is to go. */
export class ExchangeShopHintView extends WindowView<{ data: ExchangeGoods }> {
  private goods?: ExchangeGoods;
  private phone?: PhoneAccount;
  private needsAddress = false;

  constructor(private readonly parts: ExchangeHintParts) {
    super();
  }

  override onLoad(): void {
    hear(this, { [LobbyBeanEvent.UPDATE_EXCHANGE_TICKET]: () => this.goods && this.showLines(this.goods) });
  }

  override setParams({ data }: { data: ExchangeGoods }): void {
    this.goods = data;
    this.needsAddress = data.type === GoodsType.ELECTRONIC || data.type === GoodsType.PERIPHERY;
    this.parts.picture.show(data.icon);
    this.showLines(data);
    this.open(data.type === GoodsType.PHONE_CREDIT ? 'phone' : 'confirm');
  }

  onPhoneConfirmed(phoneNo: string, phoneOpt: string): void {
    this.phone = { phoneNo, phoneOpt };
    this.turnTo('confirm');
  }

  onConfirmNodeConfirmBtn(): void {
    const { goods } = this;
    if (!goods) return;
    if (this.needsAddress) {
      this.askForAddress();
      return;
    }
    exchange.send(
      { goodsId: goods.gid, ...this.phone, packageName: g.func.getPackage() },
      {
        done: () => this.deliver(goods),
        failed: (reply) => this.isValid && this.refused(goods, reply),
      },
    );
  }

  private askForAddress(): void {
    const saved = () => {
      if (!this.isValid) return;
      this.needsAddress = false;
      this.onConfirmNodeConfirmBtn();
    };
    g.ui.showWindow('LuckyFadaUserInfo', { isParentShow: true, saved });
  }

  /** Newcomers are asked whether they mean it. */
  onCancelBtn(): void {
    const guide = g.exchangeNewGuideControl;
    if (guide && this.parts.confirm.active) {
      this.open('quitGuide');
      return;
    }
    this.close();
    guide?.updateStep(ExchangeNewGuideDef.EXCHANGE_TASL_CLICK);
  }

  onGuideCancelBtn(): void {
    this.open('confirm');
  }

  onGuideConfirmBtn(): void {
    this.close();
    g.exchangeNewGuideControl?.updateStep(ExchangeNewGuideDef.EXCHANGE_TASL_CLICK);
  }

  private showLines({ desc, gotTimes, dailyLimit, ticket }: ExchangeGoods): void {
    const { lines, button } = this.parts;
    const { lang } = g;
    const words = [
      fillPlain(lang.getContent('exchangeShop.exchangeAward'), { award: desc }),
      fillPlain(lang.getContent('exchangeShop.exchangeCount'), { count: `${gotTimes} / ${dailyLimit}` }),
      lang.getContent('exchangeShop.needTicket') + ticket,
      lang.getContent('exchangeShop.currentTicket') + g.user.ticket,
    ];
    for (const [i, label] of lines.entries()) label.text = words[i]!;
    button.interactable = g.user.ticket >= ticket && gotTimes < dailyLimit;
  }

  /** He may have closed the window meanwhile. */
  private deliver(goods: ExchangeGoods): void {
    const { type, chips, tariffe } = goods;
    // the shop's list comes later, perhaps after the next exchange
    goods.gotTimes++;
    const isInPurse = type === GoodsType.NOVICE || type === GoodsType.CHIPS;
    if (isInPurse) {
      g.ui.showPrizeView({ chips }, () =>
        g.exchangeNewGuideControl?.updateStep(ExchangeNewGuideDef.EXCHANGE_TASL_CLICK),
      );
    } else if (tariffe) g.ui.showPrizeView({ tariffe });
    else if (!this.isValid) g.tell('exchangeShop.onItsWay');
    if (this.isValid) this.end(isInPurse);
    g.eventCenter.emit(LobbyBeanEvent.UPDATE_EXCHANGE_HISTORY);
    g.eventCenter.emit(LobbyBeanEvent.UPDATE_EXCHANGE_ITEM);
  }

  private end(isInPurse: boolean): void {
    this.phone = undefined;
    this.parts.phone.clear();
    if (isInPurse) this.close();
    else this.turnTo('succeeded');
  }

  private refused(goods: ExchangeGoods, reply?: FailedReply): void {
    this.showLines(goods);
    if (reply?.ret === ErrorCode.ERR_NOT_ENOUGH) this.turnTo('noTicket');
  }

  private turnTo(page: Page): void {
    const { contentNode } = this.frame;
    this.open(page);
    if (!contentNode) return;
    contentNode.stopAllActions();
    contentNode.scale = 0.8;
    contentNode.run(scaleTo(TURNING, 1).ease(easing.backOut));
  }

  private open(page: Page): void {
    const { phone, confirm, succeeded, noTicket, quitGuide } = this.parts;
    const pages = { phone: phone.node, confirm, succeeded, noTicket, quitGuide };
    for (const [name, node] of Object.entries(pages)) node.active = name === page;
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    ExchangeShopHintView: { data: ExchangeGoods };
  }
}
