import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { RequestCallbacks } from '../../core/http/ApiRequest';
import { whileHere } from '../../core/http/whileHere';
import { announceRedDots } from '../../core/user/redDots';
import type { Button, Node } from '../../engine';
import type { Tabs } from '../../kit';
import type { LongList } from '../../shell/lists/LongList';
import { loadContent } from '../../shell/loading/loadContent';
import { whileLoading } from '../../shell/loading/whileLoading';
import { WindowView } from '../../shell/windows/WindowView';
import { MailItem } from './MailItem';
import { deleteMail, type Mail, MailType, mailList } from './mailRequests';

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
    for (const i of [1, 0]) this.ask(i, {});
    hear(this, {
      [LobbyBeanEvent.EVT_MESSAGE_REWARD_REFRESH]: ({ id }) => this.onUpdateRewardStatus(id),
      [LobbyBeanEvent.EVT_MAIL_ARRIVED]: () => {
        for (const i of BOXES.keys()) this.ask(i, {});
      },
    });
  }

  override setParams(params?: { type?: number }): void {
    const first = params?.type === FRIENDS_FIRST ? 1 : 0;
    this.parts.tabs.select(first);
    this.showTab(first);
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
    if (!this.mails[tab]?.length) return g.tell('mail.noMail');
    const ids = this.getNeedDeleteMailIds();
    if (ids.length === 0) return g.tell('mail.selectDeletePromt');
    const done = ({ delList: deleted }: { delList?: string[] }) => {
      if (deleted) {
        const left = this.mails[tab]!.filter(({ id }) => !deleted.includes(id));
        this.show(tab, left);
        // others were gone before
        if (deleted.length < ids.length) this.ask(tab, {});
      }
      for (const i of BOXES.keys()) this.countWaiting(i);
    };
    deleteMail.send({ id: ids.join(',') }, whileLoading(this.parts.loading, done));
  }

  /** Ticked letters that were seen; nobody throws away what he hasn't scrolled to. */
  getNeedDeleteMailIds(): string[] {
    const list = this.parts.lists[this.shown]!;
    return list.seen.filter((mail) => this.itemOf(mail).isSelected).map(({ id }) => id);
  }

  /** A letter's row comes as the list is scrolled; by then letters may be up for deletion. */
  prepareRow(row: Node): Node {
    row.component(MailItem).showToggle(this.isDeleting);
    return row;
  }

  /** Whoever shows the tab hears of the answer after it was taken in. */
  private ask(tab: number, { done, failed }: RequestCallbacks<object>): void {
    mailList.send(
      { type: BOXES[tab]!.type },
      whileHere(this, {
        done: (reply) => {
          this.show(tab, reply.info);
          this.countWaiting(tab, tab === this.shown && reply.info.length > 0);
          done?.(reply);
        },
        failed: (reply) => {
          // whoever reads other letters meanwhile misses nothing
          if (tab === this.shown && !this.mails[tab]) g.tell('common.badNetworkForLoging');
          failed?.(reply);
        },
      }),
    );
  }

  /** A letter that was there before keeps its row, and whether it is ticked. */
  private show(tab: number, letters: Mail[]): void {
    const before = this.mails[tab] ?? [];
    const mails = letters.map((mail) => {
      const known = before.find(({ id }) => id === mail.id);
      return known ? Object.assign(known, mail) : mail;
    });
    const list = this.parts.lists[tab]!;
    this.mails[tab] = mails;
    list.show(mails);
    for (const mail of list.seen) this.itemOf(mail, list).showReward();
  }

  private showTab(index: number): void {
    this.shown = index;
    if (this.mails[index]?.length) this.countWaiting(index);
    for (const [i, list] of this.parts.lists.entries()) list.node.active = i === index;
    loadContent(
      this.parts.loading,
      (shown) =>
        !this.mails[index] &&
        this.ask(
          index,
          shown(() => {}),
        ),
      index,
    );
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

  private onUpdateRewardStatus(id: string): void {
    const tab = this.mails.findIndex((mails) => mails?.some((mail) => mail.id === id));
    if (tab >= 0) this.countWaiting(tab);
  }

  /** Once he has looked at a tab and nothing waits there any more, the lobby's red dot has one reason less. */
  private countWaiting(tab: number, isSeen = true): void {
    const mails = this.mails[tab];
    if (!mails) return;
    const waiting = mails.filter(({ get }) => get === 0).length;
    this.parts.tabs.count(tab, waiting);
    const flags = g.user.redDot.mail;
    const { redDot } = BOXES[tab]!;
    if (!isSeen || waiting > 0 || flags[redDot] === 0) return;
    flags[redDot] = 0;
    announceRedDots();
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    /** 1 opens the friends' mail, 2 the system's. */
    MailView: { type: number };
  }
}
