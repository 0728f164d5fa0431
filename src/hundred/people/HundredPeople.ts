import { g } from '../../core/context';
import type { Point } from '../../engine';
import { DEALER } from '../../table/talk/RoomBroadcastUtil';
import type { TalkSeat } from '../../table/talk/TableTalk';
import type { Bettor } from '../chips/RegionChips';
import type { HundredPlayer } from '../records';
import { CROWD, type HundredCrowd } from './HundredCrowd';
import type { HundredOwnSeat } from './HundredOwnSeat';
import type { HundredSeat } from './HundredSeat';

/** Everybody at a table for a hundred: a few on chairs, the own player beside his chips, and the crowd around them. */
export class HundredPeople {
  constructor(
    readonly seats: readonly HundredSeat[],
    readonly own: HundredOwnSeat,
    readonly crowd: HundredCrowd,
  ) {}

  chairOf(uid: number): HundredSeat | undefined {
    return this.seats.find(({ player }) => player?.uid === uid);
  }

  /** Where somebody talks. The dealer has her own place. */
  seatOf(uid: number): TalkSeat | undefined {
    if (uid === DEALER.uid) return undefined;
    if (uid === g.user.uid) return this.own;
    return this.chairOf(uid) ?? this.crowd.seatOf(uid);
  }

  pointOf({ seatId }: TalkSeat): Point {
    return this.seats[seatId]?.point ?? (seatId === CROWD ? this.crowd.point : this.own.point);
  }

  bettorOf(uid: number): Bettor {
    const seat = uid === g.user.uid ? this.own : this.chairOf(uid);
    return seat ? { id: seat.seatId, point: seat.purse } : this.everybodyElse;
  }

  get everybodyElse(): Bettor {
    return { id: CROWD, point: this.crowd.purse };
  }

  /** On the first free chair; whoever finds none stands. */
  sit(player: HundredPlayer, isAnimated: boolean): boolean {
    const chair = this.chairOf(player.uid) ?? this.seats.find(({ isEmpty }) => isEmpty);
    if (!chair) return false;
    chair.setData(player);
    chair.showGiftShopBtn(player.giftId);
    chair.playSitDownAnim(isAnimated);
    return true;
  }

  standUp(uid: number): void {
    const chair = this.chairOf(uid);
    if (!chair) return;
    chair.clearData();
    chair.hideGiftShopBtn();
    chair.playLogoutAnim();
  }

  /** So many of these as there are chairs. Who sits already keeps his. */
  seat(players: readonly HundredPlayer[]): void {
    const shown = players.slice(0, this.seats.length);
    for (const chair of this.seats) {
      if (shown.some(({ uid }) => uid === chair.player?.uid)) continue;
      chair.clearData();
      chair.hideGiftShopBtn();
      chair.hide();
    }
    for (const player of shown) this.sit(player, false);
  }

  /** Light around a winner. */
  celebrate(uid: number): void {
    if (uid === g.user.uid) this.own.playSelfSeatWinAnim();
    else this.chairOf(uid)?.playHundredWinAnim();
  }

  /** Nobody's win is celebrated any more. */
  reset(): void {
    for (const one of [...this.seats, this.own, this.crowd]) one.reset();
  }
}
