import { g } from '../../core/context';
import { type EventData, LobbyBeanEvent, TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import {
  Component,
  call,
  delay,
  easing,
  escapeMarkup,
  moveTo,
  Node,
  type Point,
  removeSelf,
  Skeleton,
  scaleTo,
  sequence,
} from '../../engine';
import { picture } from '../../kit';
import { GiftIconView } from '../gifts/GiftIconView';
import { wearGift } from '../gifts/GiftItem';
import type { SeatedPlayer } from '../seats/TableSeat';
import type { ChatRecord } from './ChatRecord';
import { chatBubble, type Speech } from './chatBubble';
import { showHolidayProp } from './holidayProp';
import { MagicNode } from './MagicNode';
import { DEALER } from './RoomBroadcastUtil';

/** Where somebody is who talks: a chair, or wherever else a table has people. */
export interface TalkSeat {
  readonly seatId: number;
  readonly player?: Pick<SeatedPlayer, 'gender' | 'sPic' | 'pic' | 'userName'>;
  updateGift(giftId: number): void;
}

/** What talk needs to know of the table it flies over. Points count from the middle of the table. */
export interface TalkTable {
  readonly seats: readonly TalkSeat[];
  seatOf(uid: number): TalkSeat | undefined;
  pointOf(seat: TalkSeat): Point;
  /** Where gifts hang beside a seat. */
  giftPointOf(seat: TalkSeat): Point;
  /** Where somebody's bubble opens. */
  speechOf(seat: TalkSeat): Speech;
  /** Where finds show themselves, if something else happens in the middle. */
  readonly findPoint?: Point;
  /** Everybody looks at how a hand has ended. */
  readonly isEndShown?: boolean;
  /** Betting tables have a dealer to talk with. */
  readonly dealerPoint?: Point;
  readonly dealerSpeech?: Speech;
}

const ON_TOP = 2;
const BUBBLE_TIME = 5;
const GIFT_TIME = 1.2;
const LOOKS_AGAIN = 0.5;

type Told<Name extends keyof typeof TableBeanEvent> = EventData<(typeof TableBeanEvent)[Name]>;

/**
 * Shows what people at a table say and do to each other: bubbles and emoji at the seats, magic emoji, gifts and friend
 * requests that fly between them. Its node lies on the layer for animations of every table.
 */
export class TableTalk extends Component {
  /** Each seat shows one bubble and one emoji; the next takes its place. */
  private readonly shown = new Map<string, Node>();

  constructor(
    private readonly table: TalkTable,
    private readonly record: ChatRecord,
  ) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [TableBeanEvent.EVT_BROADCAST_USER_CHAT]: (chat) => this.onBroadcastUserChat(chat),
      [TableBeanEvent.EVT_BROADCAST_USER_EMOJI]: (emoji) => this.onBroadcastUserEmoji(emoji),
      [TableBeanEvent.EVT_BROADCAST_MAGIC_USE]: (magic) => this.onBroadcastUserMagic(magic),
      [TableBeanEvent.EVT_BROADCAST_ADD_FRIEND]: (friend) => this.onBroadcastAddFriend(friend),
      [TableBeanEvent.EVT_UPDATE_SEND_GIFT]: (gift) => this.onBroadcastSendGift(gift),
      [TableBeanEvent.EVT_UPDATE_SEAT_GIFT]: ({ uid, giftId }) => this.table.seatOf(uid)?.updateGift(giftId),
      [TableBeanEvent.EVT_OBTAIN_LESSER_BAIRAM_PROP]: (find) => this.showFind(find),
      [LobbyBeanEvent.ENTER_BACKPACK_UPDATE_GIFT]: ({ giftId }) => this.table.seatOf(g.user.uid)?.updateGift(giftId),
    });
  }

  /** Only who sits finds something. Neither the end of a hand nor a window hides it from him. */
  private showFind(find: Told<'EVT_OBTAIN_LESSER_BAIRAM_PROP'>): void {
    const { table } = this;
    const seat = table.seatOf(g.user.uid);
    if (!seat) return;
    if (table.isEndShown || g.ui.window.hasWindowShow()) this.scheduleOnce(() => this.showFind(find), LOOKS_AGAIN);
    else showHolidayProp(this.node, table.pointOf(seat), find.propId, find.count, table.findPoint);
  }

  /** What flies about belongs to the people who sat here. */
  clear(): void {
    this.shown.clear();
    this.node.removeAllChildren();
  }

  /** His bubble and emoji go with him, and the magic emoji that are on their way to him. */
  leave(uid: number): void {
    for (const place of [`bubble${uid}`, `emoji${uid}`]) {
      const node = this.shown.get(place);
      if (node?.isValid) node.destroy();
      this.shown.delete(place);
    }
    const seat = this.table.seatOf(uid);
    for (const { node } of this.magicAt(seat)) node.destroy();
  }

  private magicAt(seat: TalkSeat | undefined): MagicNode[] {
    const flying = this.node.children.flatMap((node) => node.getComponent(MagicNode) ?? []);
    return flying.filter(({ target }) => target !== undefined && target === seat);
  }

  /** His picture comes from his seat: whoever stands has none, and no bubble. */
  private onBroadcastUserChat({ uid, message }: Told<'EVT_BROADCAST_USER_CHAT'>): void {
    const { gender = '', sPic, pic } = this.table.seatOf(uid)?.player ?? {};
    this.record.add({ uid, message, gender, pic: sPic || pic });
    this.showChatBubble(uid, escapeMarkup(message));
  }

  showChatBubble(uid: number, markup: string): void {
    const seat = this.table.seatOf(uid);
    const dealer = uid === DEALER.uid ? this.table.dealerSpeech : undefined;
    const speech = seat ? this.table.speechOf(seat) : dealer;
    if (!speech) return;
    const bubble = chatBubble(markup, speech);
    bubble.scale = 0.3;
    this.put(`bubble${uid}`, bubble);
    bubble.run(sequence(scaleTo(0.3, 1).ease(easing.backOut), delay(BUBBLE_TIME), removeSelf()));
  }

  private onBroadcastUserEmoji({ uid, emojiIndex }: Told<'EVT_BROADCAST_USER_EMOJI'>): void {
    const seat = this.table.seatOf(uid);
    if (!seat || !g.emojiInfo.isSupportEmojiById(emojiIndex)) return;
    const skeleton = new Skeleton('spine/EmojiAnim/EmojiAnim');
    const emoji = new Node({ name: 'EmojiAnim', ...this.table.pointOf(seat), components: [skeleton] });
    this.put(`emoji${uid}`, emoji);
    skeleton.play(0, `play${emojiIndex}`, false, () => emoji.destroy());
  }

  onBroadcastUserMagic({ magicId, seatId, dstSeatId, uid, dstUid }: Told<'EVT_BROADCAST_MAGIC_USE'>): void {
    const kind = g.magicInfo.kindOf(magicId);
    const target = this.seatAt(dstSeatId, dstUid);
    const [from, to] = [this.pointAt(seatId, uid), this.pointAt(dstSeatId, dstUid)];
    if (!kind || !from || !to) return;
    const magic = new MagicNode(magicId, kind, from, to, target);
    this.node.addChild(new Node({ name: 'MagicNode', components: [magic] }), 1);
  }

  private onBroadcastAddFriend({ uid, dstUid }: Told<'EVT_BROADCAST_ADD_FRIEND'>): void {
    const [asker, asked] = [this.table.seatOf(uid), this.table.seatOf(dstUid)];
    if (!asker || !asked) return;
    const letter = picture('room/room_base_friend_mail', this.table.pointOf(asker)).node;
    const { x, y } = this.table.pointOf(asked);
    this.node.addChild(letter);
    letter.run(sequence(moveTo(1, x, y).ease(easing.sineInOut), delay(0.2), removeSelf()));
  }

  private onBroadcastSendGift({ uid, giftId, dstInfo }: Told<'EVT_UPDATE_SEND_GIFT'>): void {
    // he has chosen it in a window, and sees it fly
    if (uid === g.user.uid) g.ui.window.removeAllWindow();
    for (const receiver of dstInfo) {
      this.playSendGiftAnim(uid, receiver.uid, giftId);
      if (receiver.uid !== g.user.uid) continue;
      g.tell('shop.receiveGift');
      g.user.giftId = giftId;
    }
  }

  /** The receiver wears it as soon as it is there. */
  private playSendGiftAnim(from: number, to: number, giftId: number): void {
    const [giver, receiver] = [this.table.seatOf(from), this.table.seatOf(to)];
    if (!receiver) return;
    const icon = new GiftIconView();
    const start = giver ? this.table.giftPointOf(giver) : { x: 0, y: 0 };
    const end = this.table.giftPointOf(receiver);
    const gift = picture('icon/gift', {
      name: 'GiftIconView',
      ...start,
      width: 56,
      height: 56,
      components: [icon],
    }).node;
    this.node.addChild(gift);
    icon.setData(giftId);
    const arrive = call(() => (to === g.user.uid ? wearGift(giftId) : this.table.seatOf(to)?.updateGift(giftId)));
    gift.run(sequence(moveTo(GIFT_TIME, end.x, end.y).ease(easing.sineInOut), arrive, removeSelf()));
  }

  private pointAt(seatId: number, uid?: number): Point | undefined {
    if (seatId === DEALER.seatId) return this.table.dealerPoint;
    const seat = this.seatAt(seatId, uid);
    return seat && this.table.pointOf(seat);
  }

  private seatAt(seatId: number, uid?: number): TalkSeat | undefined {
    return uid ? this.table.seatOf(uid) : this.table.seats[seatId];
  }

  private put(place: string, node: Node): void {
    const before = this.shown.get(place);
    if (before?.isValid) before.destroy();
    this.shown.set(place, node);
    this.node.addChild(node, ON_TOP);
  }
}
