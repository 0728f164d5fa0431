/*
 * Draws a full Korrin table from its separate parts, without the component that normally drives
 * them. felt lays the room and table pictures in a centred layer, and seatPlayers puts seven
 * PlayerSpots on it and returns them in seat order. show then adds pots and gives each spot its
 * own bet, title and state by index. Other situations reuse both helpers, so a change to them
 * shows there too.
 */
import { director, display, Node } from '../../src/engine';
import { korrinSeatArrangeCardAnim } from '../../src/games/korrin/KorrinSeatArrangeCardAnim';
import { korrinSeatCard } from '../../src/games/korrin/KorrinSeatCard';
import { korrinPots } from '../../src/games/korrin/korrinLayout';
import { PlayerSpot } from '../../src/games/korrin/PlayerSpot';
import { picture } from '../../src/kit';
import { bettingSeat, type SeatTitle } from '../../src/table/betting/BettingSeat';
import { DEAL_POKER_POS, FOLD_POKER_POS, TABLE_WIDTH } from '../../src/table/betting/bettingLayout';
import { chipPot } from '../../src/table/betting/ChipPot';
import { roomPicture } from '../../src/table/roomCanvas';
import type { World } from '../harness/World';
import { openBets } from './korrinViewRaise';

export const at = 1;

/**
 * Matched by index with NAMES and with the seven bets in show; all three need the same length, as
 * the lookups assume an entry.
 */
const TITLES: SeatTitle[] = ['name', 'call', 'fold', 'raise', 'allin', 'check', 'call'];
const NAMES = ['Budi', 'Maharani Kusumawardhani', 'Pak Joko', 'WWWWWWWWWW', 'Bang Tono', 'Nur Aini', 'Bayu 21'];

/** Seven players with long names and many chips, each with another last action. */
export async function show(app: World): Promise<void> {
  const layer = await felt(app);
  for (const { x, y } of korrinPots(6)) {
    const pot = chipPot();
    pot.node.setPosition(x, y);
    pot.setVid(1);
    pot.createPot(999_900_000);
    layer.addChild(pot.node);
  }
  seatPlayers(layer).forEach((spot, i) => {
    // Runs from 400 to 999,999,999,999, to cover short and very long labels.
    spot.bets.createPot([9999, 12_345_678, 20_000, 999_999_999_999, 80_000, 123_456_789, 400][i]!);
    // Seat 0 is left without closed cards.
    if (i) spot.cards.setFourCardShow();
    spot.seat.setTopTitleText(TITLES[i]!);
    if (i === 2) spot.seat.setSeatGray(true);
    if (i === 5) spot.seat.runTimer(2.5);
  });
}

/** The table without its own component. */
export async function felt(app: World): Promise<Node> {
  await openBets(app);
  // Shrinks the layer on a display narrower than the table but never enlarges it: at half of
  // TABLE_WIDTH the scale is 0.5, at double it stays 1.
  const layer = new Node({
    x: display.width / 2,
    y: display.height / 2,
    scale: Math.min(1, display.width / TABLE_WIDTH),
  });
  layer.addChild(roomPicture('scene/room-korrin'));
  layer.addChild(picture('scene/table-korrin').node);
  return director.root.addChild(layer);
}

/**
 * Creates the spots first, then attaches their nodes, then sits everybody down, so the last step
 * works on nodes that are already in the layer.
 */
export function seatPlayers(layer: Node): PlayerSpot[] {
  const spots = NAMES.map((userName, seatId) => {
    const seat = bettingSeat(seatId, {
      arrivalClips: { sits: 'korrin1', returns: 'korrin2' },
      isSelfSeated: () => false,
      openProfile: () => {},
    });
    const places = { dealPoint: DEAL_POKER_POS, foldPoint: FOLD_POKER_POS, arranged: () => {} };
    const marker = korrinSeatArrangeCardAnim();
    const spot = new PlayerSpot(seat, korrinSeatCard(places), chipPot(), marker);
    // Chips grow a hundredfold per seat, from 1,000 at seat 0 to 10 ** 15 at seat 6. The uid is
    // one above the seat id, so none is 0.
    seat.setData({
      seatId,
      uid: seatId + 1,
      gender: seatId % 2 ? 'f' : 'm',
      userName,
      giftId: 0,
      seatChips: 10 ** (3 + 2 * seatId),
    });
    return spot;
  });
  // A loop of its own: all seats become children before the first card, bet or marker does.
  for (const { seat } of spots) layer.addChild(seat.node);
  for (const { cards, bets, marker, winChips } of spots) {
    for (const { node } of [bets, cards, marker, winChips]) layer.addChild(node);
  }
  for (const spot of spots) {
    const { seat } = spot;
    seat.playSitDownAnim(false);
    seat.showGiftShopBtn(0);
    seat.setPlace(seat.seatId);
    seat.node.setPosition(spot.point.x, spot.point.y);
    spot.settle();
  }
  return spots;
}
