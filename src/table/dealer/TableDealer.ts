import { g } from '../../core/context';
import { type EventData, TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { ApiRequest } from '../../core/http/ApiRequest';
import { fill } from '../../core/lang/fill';
import { Component, call, easing, moveTo, type Point, removeSelf, type Skeleton, sequence } from '../../engine';
import { COLOR } from '../../kit';
import { randomInt } from '../../shared/random';
import { chipPot } from '../betting/ChipPot';
import { headEdge } from '../seats/headEdge';
import type { TableRoom } from '../TableRoom';
import { DEALER } from '../talk/RoomBroadcastUtil';

const tip = new ApiRequest({
  path: 'prop_shop/sentChips',
  fields: ['seatId', 'dstUid', 'dstSeatId', 'gameType'],
  isWish: 'each',
  otherwise: 'table.sendChipsError',
});

type Tip = EventData<typeof TableBeanEvent.EVT_BROADCAST_SEND_CHIPS>;

/** A stack is as wide as its amount. */
const WITH_AMOUNT = 26;
const FLIGHT = 1.8;
const NAME = { size: 22, longest: 96 };
const KISS = 1;
/** Goes with the first of her thanks. */
const FLOWERS = 8;

/** Chips lie on the table's edge before her, not on her face. */
export const beforeDealer = ({ x, y }: Point): Point => ({ x, y: y - 50 });

/** The dealer behind a betting table: takes tips, and has a kind word and a kiss for them. */
export class TableDealer extends Component {
  constructor(
    private readonly table: TableRoom,
    private readonly skeleton: Skeleton,
  ) {
    super();
  }

  override onLoad(): void {
    hear(this, { [TableBeanEvent.EVT_BROADCAST_SEND_CHIPS]: (sent) => this.onBroadcastSendChips(sent) });
  }

  onHeartClick(): void {
    if (!this.table.isSelfSeated) {
      g.tell('table.sendChipsNotInSeat');
      return;
    }
    const gameType = this.table.game.serverKey;
    tip.send({ seatId: g.user.seatId, dstUid: DEALER.uid, dstSeatId: DEALER.seatId, gameType });
  }

  /** Bets are open. */
  knock(): void {
    g.audio.playSound('CHECK');
    this.play('knock');
  }

  /** The chips fly from whoever gave them; the account has changed already. */
  private onBroadcastSendChips({ uid, name, chips, dstSeatId }: Tip): void {
    const { table } = this;
    const seat = table.seatOf(uid);
    if (!seat || dstSeatId !== DEALER.seatId) return;
    const stack = chipPot();
    const to = beforeDealer(table.dealerPoint!);
    const { x, y } = headEdge(table.pointOf(seat), to, WITH_AMOUNT);
    const giver = g.func.cutLabel(name || seat.player?.userName || String(uid), NAME.size, NAME.longest);
    stack.setVid(1);
    stack.createPot(chips);
    stack.setChipsLabelColor(COLOR.white);
    stack.node.setPosition(x, y);
    table.talk.node.addChild(stack.node);
    table.showOwnChips();
    const arrive = call(() => this.thank(giver, { dstUid: uid, dstSeatId: seat.seatId }));
    stack.node.run(sequence(moveTo(FLIGHT, to.x, to.y).ease(easing.expoInOut), arrive, removeSelf()));
  }

  private play(clip: 'kiss' | 'knock'): void {
    this.skeleton.play(0, clip, false, () => this.skeleton.play(0, 'eye', true));
  }

  private thank(name: string, giver: { dstUid: number; dstSeatId: number }): void {
    const thanks = g.lang.getContent('table.thanksForTips');
    const index = randomInt(0, thanks.length - 1);
    this.play('kiss');
    this.table.talk.showChatBubble(DEALER.uid, fill(thanks[index]!, { 1: name }));
    const magicId = index === 0 ? FLOWERS : KISS;
    if (magicId === KISS) g.audio.playSound('DEALERKISS');
    this.table.talk.onBroadcastUserMagic({ seatId: DEALER.seatId, ...giver, magicId });
  }
}
