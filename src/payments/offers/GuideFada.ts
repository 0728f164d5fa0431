import { g } from '../../core/context';
import { LobbyBeanEvent, TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { Label, Node } from '../../engine';
import { WindowView } from '../../shell/windows/WindowView';
import { isFlashFadaOn } from './offerRequests';

/** Ways to more chips: two for nothing, three for money. */
export type Way = 'timedAward' | 'task' | 'first' | 'flash' | 'shop';

export interface GuideFadaParts {
  words: Label;
  ways: Readonly<Record<Way, Node>>;
}

/** Another window opens first, so that the dimming behind them stays. */
const CLOSES_AFTER = 0.1;

/** Shows a player without chips where to get some; before he leaves the game it reminds him of them, too. */
export class GuideFada extends WindowView<{ isFromLogOut: boolean }> {
  private isLeaving = false;

  constructor(private readonly parts: GuideFadaParts) {
    super();
  }

  override setParams({ isFromLogOut }: { isFromLogOut: boolean }): void {
    this.isLeaving = isFromLogOut;
  }

  override start(): void {
    this.parts.words.text = g.lang.getContent(this.isLeaving ? 'fada.hasReward' : 'fada.noChips');
    this.showWays();
    const again = () => this.showWays();
    hear(this, {
      [LobbyBeanEvent.EVT_CHANGE_ICON]: again,
      [TableBeanEvent.EVT_FLASH_FADA_SHOW]: again,
      [LobbyBeanEvent.EVT_UPDATE_FIRSTFADA]: again,
      [LobbyBeanEvent.EVT_REDDOT_BROADCAST]: again,
    });
  }

  greenBtnClick(): void {
    if (this.isLeaving) {
      this.close();
      g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT);
    } else this.go(bestOffer(isFlashFadaOn()));
  }

  redBtnClick(): void {
    this.close();
  }

  go(way: Way): void {
    OPEN[way]();
    this.scheduleOnce(() => this.close(), CLOSES_AFTER);
  }

  private showWays(): void {
    const shown = [g.user.redDot.timedBox === 1 ? 'timedAward' : 'task', bestOffer(g.user.limitPaySetLeftTime > 0)];
    for (const [way, node] of Object.entries(this.parts.ways)) node.active = shown.includes(way);
  }
}

const ABOVE = { isParentShow: true };
const OPEN: Record<Way, () => void> = {
  timedAward: () => g.ui.showWindow('TimedAwardView', ABOVE),
  task: () => g.ui.showWindow('NewTaskView', ABOVE),
  first: () => g.ui.showWindow('FirstFadaView', ABOVE),
  flash: () => g.ui.showWindow('FlashFadaView', ABOVE),
  shop: () => g.ui.showWindow('FadaView', ABOVE),
};

function bestOffer(hasFlash: boolean): Way {
  if (g.packageConf.isLudraOppoApp()) return 'shop';
  if (g.user.first_pay_gift === 1) return 'first';
  return hasFlash ? 'flash' : 'shop';
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    /** Where to get chips, or before leaving the game what was left behind. */
    GuideFada: { isFromLogOut: boolean };
  }
}
