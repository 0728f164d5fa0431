/*
 * Assembles a Ludra table from its separate parts and fills them with fixed data instead of a
 * running game. chainOf turns a list of plays into placed tiles by the game's own layout rules,
 * and show attaches seats, chain, hand, tile tracker and turn dial to one centred node before
 * giving them their data. The values agree with each other: the hand, its suggestions and the
 * chain belong to the same moment.
 */
import { g } from '../../src/core/context';
import { director, display, Node } from '../../src/engine';
import { computeCardMachine } from '../../src/games/ludra/ComputeCardMachine';
import { ludraHandCards } from '../../src/games/ludra/LudraHandCards';
import { ludraOutCards } from '../../src/games/ludra/LudraOutCards';
import { ludraSeat } from '../../src/games/ludra/LudraSeat';
import { BESIDE_SEAT, LudraTableUIConfig } from '../../src/games/ludra/ludraLayout';
import { fittingPlaces, layTile, type PlacedTile } from '../../src/games/ludra/rules/chainLayout';
import { clock } from '../../src/shared/clock';
import type { LaidTile } from '../../src/shared/domino';
import { startApp } from '../../src/start/startApp';
import { roomPicture } from '../../src/table/roomCanvas';
import { turnDial } from '../../src/table/TurnDial';
import { treasureBox } from '../../src/table/treasureBox/TreasureBox';
import type { World } from '../harness/World';

export const at = 1;

/** Lays tiles one after another, each at the end named with it. */
export function chainOf(...plays: [card: number, pos: number][]): LaidTile[] {
  // Grows with every play, because the places for a tile depend on all those laid before it.
  let chain: PlacedTile[] = [];
  return plays.map(([card, pos]) => {
    const places = fittingPlaces(chain, card);
    // Falls back to the first place that fits if none has the wanted end. A tile that fits nowhere
    // would leave tile undefined, so the plays must form a legal chain.
    const tile = places.find((place) => place.pos === pos) ?? places[0]!;
    chain = layTile(chain, tile);
    return tile;
  });
}

/**
 * Each tile must match the open end it names. 66 opens; 46 at end 1 leaves a 4 there, and 56 at
 * end 0 leaves a 5. Carried on to 16, the open ends are 3 at end 0 and 1 at end 1.
 */
const CHAIN = chainOf(
  [0x66, 0],
  [0x46, 1],
  [0x56, 0],
  [0x44, 1],
  [0x55, 0],
  [0x14, 1],
  [0x05, 0],
  [0x15, 1],
  [0x00, 0],
  [0x25, 1],
  [0x03, 0],
  [0x23, 1],
  [0x36, 1],
  [0x16, 1],
);

/**
 * The order matches layout.seats, and uid 1 is also the uid given to g.user in show.
 */
const PLAYERS = [
  { uid: 1, seatId: 0, userName: 'Budi', gender: 'm', giftId: 0, seatChips: 128_520_000 },
  { uid: 2, seatId: 1, userName: 'Sari Dewi', gender: 'f', giftId: 0, seatChips: 842_500 },
  { uid: 3, seatId: 2, userName: 'Maharani Kusumawardhani', gender: 'f', giftId: 0, seatChips: 987_654_321_000 },
  { uid: 4, seatId: 3, userName: 'Dewi Ayu', gender: 'f', giftId: 0, seatChips: 96_400 },
];

export async function show(app: World): Promise<void> {
  startApp();
  // Replaces the whole user after startApp, leaving just these fields for the parts to read.
  Object.assign(g, { user: { uid: 1, name: 'Budi', gender: 'm', redDot: { taskDaily: {} } } });
  const layout = LudraTableUIConfig();
  const outCards = ludraOutCards();
  const hand = ludraHandCards({ outCards, played: () => undefined });
  const tracker = computeCardMachine();
  const alarm = turnDial();
  const seats = PLAYERS.map((player, i) => {
    const seat = ludraSeat(i, { isSelfSeated: () => true, openProfile: () => undefined });
    seat.node.setPosition(layout.seats[i]!.x, layout.seats[i]!.y);
    return { seat, player };
  });
  const table = new Node({
    ...middle(),
    children: [roomPicture('scene/ludra'), ...seats.map(({ seat }) => seat), outCards, hand, tracker, alarm],
  });
  table.addChild(treasureBox({ open: () => undefined }).node);
  director.root.addChild(table);
  for (const { seat, player } of seats) {
    seat.setData(player);
    seat.playSitDownAnim(false);
    seat.showGiftShopBtn(player.giftId);
    // The own seat gets no tile count, pass count or passed pips.
    if (seat.isMySelf) continue;
    seat.tileCount.setCardCount(3);
    seat.passCount.setCountLabel(2, false);
    seat.passedPips.setData([5, 0, 3, 6, 1], false);
  }
  outCards.setData(CHAIN);
  hand.setData([0x13, 0x45, 0x33, 0x26]);
  // Just these two fit the open ends 3 and 1; 45 and 26 have neither number.
  hand.updateSuggest([0x13, 0x33]);
  // The index becomes cardTaem: 4 for value 0, down to 1 for value 6.
  tracker.setData(
    [4, 3, 4, 2, 3, 1, 1].map((cardCount, cardTaem) => ({ cardTaem, cardCount })),
    false,
  );
  tracker.playShowAnim();
  // The start lies 2000 ms in the past, so the dial shows a turn already under way.
  alarm.runTimer(12, true, clock.now() - 2000);
  const own = layout.seats[0]!;
  alarm.node.setPosition(own.x + BESIDE_SEAT.alarm[0]!.x, own.y + BESIDE_SEAT.alarm[0]!.y);
  await app.run(0.1);
}

/**
 * A function, so the display size is read when show runs and not when the module loads.
 */
const middle = () => ({ x: display.width / 2, y: display.height / 2 });
