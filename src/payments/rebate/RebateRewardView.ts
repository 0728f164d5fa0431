import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { whileHere } from '../../core/http/whileHere';
import type { Button, Label, Sprite } from '../../engine';
import { amountIn } from '../../shared/amounts';
import { chipPicture } from '../../shell/prizes/chipPiles';
import { WindowView } from '../../shell/windows/WindowView';
import { claimRebate, type RebateReply, readRebateAnew } from './rebateRequests';

export interface RebateRewardParts {
  tip: Label;
  day: Label;
  pile: Sprite;
  chips: Label;
  button: Button;
}

const DAYS: Record<string, string> = { day_two: '(Hari-2)', day_three: '(Hari-3)' };
const TAKEABLE = 0;

/** Where the rebate of the second and the third day is taken. */
export class RebateRewardView extends WindowView<RebateReply> {
  constructor(private readonly parts: RebateRewardParts) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [LobbyBeanEvent.EVT_REBATE_CHARGE]: () => this.close(),
      [DataBeanEvent.EVT_NEWS_MISSED]: () => readRebateAnew(this, (reply) => this.setParams(reply)),
    });
  }

  /** Once nothing is left to take no day is named; when the last one is over the pack is for sale again, elsewhere. */
  override setParams({ status, stage, name }: RebateReply): void {
    if (status === undefined) {
      this.close();
      return;
    }
    const { tip, day, pile, chips, button } = this.parts;
    const isReady = status === TAKEABLE;
    const later = name ? 'fada.rebateLater' : 'common.rewardEnd';
    tip.text = g.lang.getContent(isReady ? 'fada.rebateReady' : later);
    pile.setPicture(name ? chipPicture(amountIn(name)) : 'signin/check');
    day.text = DAYS[stage] ?? '';
    chips.text = name;
    button.interactable = isReady;
  }

  onRewardBtnClick(): void {
    claimRebate.send({}, whileHere(this, { done: () => this.close() }));
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    RebateRewardView: RebateReply;
  }
}
