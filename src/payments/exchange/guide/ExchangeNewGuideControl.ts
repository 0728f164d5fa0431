import { g } from '../../../core/context';
import type { Node } from '../../../engine';
import { ExchangeNewGuideDef, type GuideStep } from './ExchangeNewGuideDef';
import type { ExchangeNewGuideNode } from './ExchangeNewGuideNode';

interface GuideParts {
  overlay: ExchangeNewGuideNode;
  /** None when there is nothing that a newcomer can have now. */
  noviceCell: () => Node | undefined;
  taskTab: Node;
}

const AT_TAB = { finger: { x: 70, y: -14 }, bubble: { x: 250, y: 0 } };

/** Leads a newcomer through his first exchange and on to the tasks that bring more tickets. */
export class ExchangeNewGuideControl {
  private step: GuideStep = ExchangeNewGuideDef.NOT_START;

  constructor(private readonly parts: GuideParts) {}

  getCurStep(): GuideStep {
    return this.step;
  }

  updateStep(step: GuideStep): void {
    if (!this.parts.overlay.isValid) return;
    this.step = step;
    const { overlay, taskTab } = this.parts;
    const { lang } = g;
    switch (step) {
      case ExchangeNewGuideDef.NOVICE_AWARD_CLICK:
        this.pointAtReward();
        break;
      case ExchangeNewGuideDef.EXCHANGE_TICKET_LACK:
        overlay.hide();
        this.sayThatTicketsLack();
        break;
      case ExchangeNewGuideDef.EXCHANGE_TASL_CLICK:
        overlay.pointAt(taskTab, lang.getContent('exchangeShop.getMoreGuideLabel'), AT_TAB);
        break;
      case ExchangeNewGuideDef.GUIDE_END:
        this.setGuideEnd();
        break;
      default:
        overlay.hide();
    }
  }

  onGoodsChange(): void {
    if (this.step === ExchangeNewGuideDef.NOVICE_AWARD_CLICK) this.pointAtReward();
  }

  /** Nothing else can be touched meanwhile, so it has to be something that can. */
  private pointAtReward(): void {
    const cell = this.parts.noviceCell();
    if (!cell) {
      this.updateStep(ExchangeNewGuideDef.EXCHANGE_TASL_CLICK);
      return;
    }
    const { x, y } = cell.get('exchange_button');
    const words = g.lang.getContent('exchangeShop.exchangeNoviceAwardGuideLabel');
    this.parts.overlay.pointAt(cell, words, { finger: { x: x + 46, y: y - 24 }, bubble: { x: x + 60, y: -206 } });
  }

  /** Until the next sign-in, when the operator decides anew. */
  setGuideEnd(): void {
    g.user.funcSta['exchangeGuide'] = 0;
    g.exchangeNewGuideControl = undefined;
    this.step = ExchangeNewGuideDef.NOT_START;
    this.parts.overlay.hide();
  }

  private sayThatTicketsLack(): void {
    g.ui.showDialog({
      type: g.ui.DialogType.ALERT,
      content: g.lang.getContent('exchangeShop.exchangeTicketDeficiency').trim(),
      cannotTouchClose: true,
      cannotClose: true,
      target: this,
      callback: () => this.updateStep(ExchangeNewGuideDef.EXCHANGE_TASL_CLICK),
    });
  }
}

export function startExchangeGuide(parts: GuideParts): void {
  g.exchangeNewGuideControl = new ExchangeNewGuideControl(parts);
  g.exchangeNewGuideControl.updateStep(ExchangeNewGuideDef.NOVICE_AWARD_CLICK);
}

declare module '../../../core/context' {
  interface Context {
    /** While the guide runs. */
    exchangeNewGuideControl?: ExchangeNewGuideControl;
  }
}
