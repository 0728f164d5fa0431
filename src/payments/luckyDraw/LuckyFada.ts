import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { formatPeriod } from '../../core/helpers/formatDate';
import { whileHere } from '../../core/http/whileHere';
import { fill } from '../../core/lang/fill';
import type { Label, Node, RichText } from '../../engine';
import type { Marquee } from '../../shell/lists/Marquee';
import { loadContent } from '../../shell/loading/loadContent';
import type { RemotePicture } from '../../shell/pictures/RemotePicture';
import type { TimeLeft } from '../../shell/TimeLeft';
import { WindowView } from '../../shell/windows/WindowView';
import { priceText } from '../products';
import { type LuckyPeriod, luckyPeriod, myCodes } from './luckyDrawRequests';

export interface LuckyFadaParts {
  prize: RemotePicture;
  tip: RichText;
  time: Label;
  period: Label;
  people: Label;
  /** Until the draw, as the operator last said. */
  timeLeft: TimeLeft;
  /** Shown while the period runs. */
  running: Node;
  /** Shown once it is drawn, with the codes that have won. */
  drawn: Node;
  codes: Label;
  news: Marquee;
  miniLoading: Node;
}

const DRAWN = 1;
const ABOVE = { isParentShow: true };

/** Whoever buys the period's pack gets a code, and one of the codes wins. */
export class LuckyFada extends WindowView {
  private current?: LuckyPeriod;

  constructor(private readonly parts: LuckyFadaParts) {
    super();
  }

  override onLoad(): void {
    const { running, drawn } = this.parts;
    running.active = false;
    drawn.active = false;
    hear(this, { [LobbyBeanEvent.EVT_REFRESH_LUCKY_FADA]: () => this.load() });
    this.load();
  }

  onHelpBtnClick(): void {
    g.ui.showWindow('LuckyFadaHelpView', ABOVE);
  }

  /** How the winner is drawn. */
  onOutBtnClick(): void {
    g.ui.showWindow('LuckyFadaHelpView', { ...ABOVE, isOut: true });
  }

  onHistoryClick(): void {
    g.ui.showWindow('LuckyFadaHistory', ABOVE);
  }

  onTypeInClick(): void {
    g.ui.showWindow('LuckyFadaUserInfo', ABOVE);
  }

  /** The player's codes; who has none is offered one. */
  onToFadaClick(): void {
    const { current } = this;
    if (!current) return;
    if (current.status === DRAWN) {
      g.ui.showDialog({
        type: g.ui.DialogType.ALERT,
        content: g.lang.getContent('activityCenter.actEnd'),
        confirmButtonText: g.lang.getContent('common.confirm'),
      });
      return;
    }
    myCodes.send(
      {},
      whileHere(this, {
        done: ({ numList }) => {
          if (numList.length > 0) g.ui.showWindow('LuckyFadaMyCode', { ...ABOVE, data: { numList } });
          else this.offer(current);
        },
      }),
    );
  }

  private load(): void {
    loadContent(this.parts.miniLoading, (show) =>
      luckyPeriod.send(
        { paymentMode: g.user.paymentMode },
        show((period) => this.show(period)),
      ),
    );
  }

  private show(current: LuckyPeriod): void {
    const { prize, tip, time, period, people, timeLeft, running, drawn, codes, news } = this.parts;
    const { gameStartTime, gameEndTime, issueNumber, betCount, lotteryInfo, userNames } = current;
    const { lang } = g;
    this.current = current;
    prize.show(current.pic);
    tip.text = fill(lang.getContent('luckyFada.encourgeRighText'), { price: priceOf(current) });
    time.text = `${lang.getContent('luckyFada.activityTime')}${formatPeriod(gameStartTime, gameEndTime, '-', 'yyyy/MM/dd')}`;
    period.text = lang.getContent('luckyFada.period') + issueNumber;
    people.text = lang.getContent('luckyFada.joinNum') + betCount;
    timeLeft.show(current.countDown);
    running.active = current.status !== DRAWN;
    drawn.active = current.status === DRAWN;
    codes.text = lotteryInfo.join('    ');
    news.show(userNames.map((name) => fill(lang.getContent('luckyFada.joinTheAct'), { name }).trim()));
  }

  private offer(current: LuckyPeriod): void {
    const price = priceOf(current);
    g.ui.showDialog({
      type: g.ui.DialogType.ALERT,
      content: fill(g.lang.getContent('luckyFada.fadaAndGet'), { price }),
      confirmButtonText: price,
      target: this,
      callback: (result) => {
        if (result === g.ui.DialogConst.CONFIRM_BUTTON_CLICK && current.payment) g.fadaInfo.buy(current.payment, this);
      },
    });
  }
}

const priceOf = ({ payment }: LuckyPeriod): string => (payment ? priceText(payment) : '');

declare module '../../shell/windows/Windows' {
  interface Windows {
    LuckyFada: undefined;
  }
}
