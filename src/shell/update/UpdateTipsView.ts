import { g } from '../../core/context';
import { StorageKeys } from '../../core/files/storageKeys';
import type { Label, Node } from '../../engine';
import { host } from '../../platform/host';
import { clock } from '../../shared/clock';
import { WindowView } from '../windows/WindowView';

export interface UpdateTipsParams {
  updateTips: { title: string; content: string };
  /** Goes on with the sign-in, however the window was closed. */
  callback: () => void;
}

export interface UpdateTipsParts {
  /** The line with the two that follow, at both sides of its coin. */
  reward: Node;
  rewardTips: Label;
  rewardValue: Label;
  updateTitle: Label;
  updateContent: Label;
  cancelLabel: Label;
  confirmLabel: Label;
}

const REWARD = 15_000_000;

/** Invites to the store for a newer app, once a day. */
export class UpdateTipsView extends WindowView<UpdateTipsParams> {
  private callback?: () => void;

  constructor(private readonly parts: UpdateTipsParts) {
    super();
  }

  override onLoad(): void {
    const { rewardTips, cancelLabel, confirmLabel } = this.parts;
    rewardTips.text = g.lang.getContent('updateTips.rewardTips');
    cancelLabel.text = g.lang.getContent('common.cancel');
    confirmLabel.text = g.lang.getContent('common.confirm');
  }

  override setParams({ updateTips, callback }: UpdateTipsParams): void {
    const { reward, rewardTips, rewardValue, updateTitle, updateContent } = this.parts;
    updateTitle.text = updateTips.title;
    updateContent.text = updateTips.content;
    rewardValue.text = `${g.func.formatBigInt(REWARD)} ${g.lang.getContent('common.chips')}`;
    reward.x = (rewardTips.node.width - rewardValue.node.width) / 2;
    this.callback = callback;
  }

  onCancelClick(): void {
    this.close();
  }

  /** The window stays: the player comes back from the store to it. */
  onConfirmClick(): void {
    g.native.gotoMarket();
  }

  override onDestroy(): void {
    host.storage.setItem(StorageKeys.lastShowUpdateTipsDay, JSON.stringify(new Date(clock.now()).getDate()));
    this.callback?.();
  }
}

declare module '../windows/Windows' {
  interface Windows {
    UpdateTipsView: UpdateTipsParams;
  }
}
