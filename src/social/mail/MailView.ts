import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/hear';
import { announceRedDots } from '../../core/user/redDots';
import type { Button, Node } from '../../engine';
import type { Tabs } from '../../kit';
import type { LongList } from '../../shell/lists/LongList';
import { offerRetry, withdrawRetry } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import { type Mail, MailType } from './MailInfo';
import { MailItem } from './MailItem';

export interface MailParts {
  tabs: Tabs;
  /** In the order of the tabs. */
  lists: readonly LongList<Mail>[];
  deleteButton: Button;
  confirmButton: Node;
  loading: Node;
}

/** The tabs: what their letters are called in requests and among the red dots. */
const BOXES = [
  { type: MailType.SYSTEM, redDot: 'system' },
  { type: MailType.FRIEND, redDot: 'friend' },
] as const;
const FRIENDS_FIRST = 1;

/** Letters from the operator and from friends: read them, take what came with them, and throw them away. */
export class MailView extends WindowView<{ type?: number }> {
  private shown = 0;
  private isDeleting = false;
  /** By tab; nothing until the list has come. */
  private readonly mails: (Mail[] | undefined)[] = [];

  constructor(private readonly parts: MailParts) {
    super();
  }

  override onLoad(): void {
    this.setDeleting(false);
    for (const i of [1, 0]) this.ask(i);
    hear(this, { [LobbyBeanEvent.EVT_MESSAGE_REWARD_REFRESH]: ({ id }) => this.onUpdateRewardStatus(id) });
  }

  override setParams(params?: { type?: number }): void {
    const first = params?.type === FRIENDS_FIRST ? 1 : 0;
    this.parts.tabs.select(first);
    this.showTab(first);
  }

  override onDestroy(): void {
    for (const { type } of BOXES) g.mailInfo.cancelMailListRequest(type);
    g.mailInfo.cancelDelMailRequest();
  }

  onSelectTopTab(index: number): void {
    this.setDeleting(false);
    this.showTab(index);
  }

  onDeleteBtnClick(): void {
    this.setDeleting(!this.isDeleting);
  }

  onDeleteConfirmClick(): void {
    const tab = this.shown;
    const tell = (key: 'noMail' | 'selectDeletePromt' | 'deleteSuccessPromt' | 'deleteFailPromt') =>
      g.ui.showTopTip(g.lang.getContent(`mail.${key}`));
    if (!this.mails[tab]?.length) return tell('noMail');
    const ids = this.getNeedDeleteMailIds();
    if (ids.length === 0) return tell('selectDeletePromt');
    this.parts.loading.active = true;
    g.mailInfo.requestDeleteMail(
      ids,
      (deleted) => {
        this.parts.loading.active = false;
        if (deleted) {
          this.show(
            tab,
            this.mails[tab]!.filter(({ id }) => !deleted.includes(id)),
          );
          tell('deleteSuccessPromt');
        }
        for (const i of BOXES.keys()) this.countWaiting(i);
      },
      () => {
        this.parts.loading.active = false;
        tell('deleteFailPromt');
      },
    );
  }

  /** Ticked letters that were seen; nobody throws away what he hasn't scrolled to. */
  getNeedDeleteMailIds(): number[] {
    const list = this.parts.lists[this.shown]!;
    return list.seen.filter((mail) => this.itemOf(mail).isSelected).map(({ id }) => id);
  }

  /** A letter's row comes as the list is scrolled; by then letters may be up for deletion. */
  prepareRow(row: Node): Node {
    row.component(MailItem).showToggle(this.isDeleting);
    return row;
  }

  private ask(tab: number): void {
    g.mailInfo.requestMailList(
      BOXES[tab]!.type,
      (mails) => {
        this.show(tab, mails);
        if (mails.length > 0) this.countWaiting(tab);
        this.showLoading();
      },
      () => {
        if (tab !== this.shown) return;
        this.parts.loading.active = false;
        g.ui.showTopTip(g.lang.getContent('common.badNetworkForLoging'));
        offerRetry(this.parts.loading, () => this.showTab(tab));
      },
    );
  }

  private show(tab: number, mails: Mail[]): void {
    this.mails[tab] = mails;
    this.parts.lists[tab]!.show(mails);
  }

  private showTab(index: number): void {
    this.shown = index;
    for (const [i, list] of this.parts.lists.entries()) list.node.active = i === index;
    withdrawRetry(this.parts.loading);
    this.showLoading();
    if (!this.mails[index]) this.ask(index);
  }

  private showLoading(): void {
    this.parts.loading.active = this.mails[this.shown] === undefined;
  }

  private setDeleting(isDeleting: boolean): void {
    this.isDeleting = isDeleting;
    const { deleteButton, confirmButton, lists } = this.parts;
    const tone = isDeleting ? 'red' : 'plum';
    deleteButton.usePictures({ normal: `kit/round-${tone}`, pressed: `kit/round-${tone}-down` });
    confirmButton.active = isDeleting;
    for (const list of lists) for (const mail of list.seen) this.itemOf(mail, list).showToggle(isDeleting);
  }

  private itemOf(mail: Mail, list = this.parts.lists[this.shown]!): MailItem {
    return list.rowOf(mail)!.component(MailItem);
  }

  private onUpdateRewardStatus(id: number): void {
    const tab = this.mails.findIndex((mails) => mails?.some((mail) => mail.id === id));
    if (tab >= 0) this.countWaiting(tab);
  }

  /** Once every reward of a tab was taken, the lobby's red dot has one reason less. */
  private countWaiting(tab: number): void {
    const mails = this.mails[tab];
    if (!mails) return;
    const waiting = mails.filter(({ get }) => get === 0).length;
    this.parts.tabs.count(tab, waiting);
    if (waiting > 0) return;
    g.user.redDot.mail[BOXES[tab]!.redDot] = 0;
    announceRedDots();
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    /** 1 opens the friends' mail, 2 the system's. */
    MailView: { type: number };
  }
}
