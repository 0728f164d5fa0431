import { display, type Point } from '../../engine';
import type { EditionName } from '../../shared/config';
import type { PlayerInfoLayout } from '../PlayerInfo';

export type BarButton = 'lobby_fada_btn' | 'lobby_rank_btn' | 'lobby_friend_btn' | 'lobby_freechips_btn' | 'btn_more';

export interface BottomLayout {
  /** Where the bar rests; it waits 140 lower. */
  rest: Point;
  background: Point & { picture: string; width: number; height: number };
  /** Lifts the buttons where the bar stands low. */
  buttonsY?: number;
  /** x of every button. */
  buttons: Readonly<Record<BarButton, number>>;
  /** x of the thin lines between buttons. */
  splits: readonly number[];
  morePanel: number;
  /** The big button that leads straight to a table. */
  playNow?: Point & { width: number };
  /** The way to the hundred-player table, where the operator has it switched on. */
  hundred?: Point;
  player?: PlayerInfoLayout & Point;
}

/** Below this width neighbours would touch, so they stand closer. */
const NARROW = 1060;
const isNarrow = (): boolean => display.width < NARROW;

const ludra = (): BottomLayout => {
  const { width, height } = display;
  const shop = -(width - 220) / 2 - 20;
  const first = shop + (isNarrow() ? 158 : 200);
  const pitch = isNarrow() ? 124 : 160;
  const more = first + 3 * pitch;
  return {
    rest: { x: 0, y: -height / 2 + 38.5 },
    background: { x: 0, y: -14, picture: 'texture/lobby/lobby_bottom_bg', width: width + 10, height: 77 },
    buttons: {
      lobby_fada_btn: shop,
      lobby_freechips_btn: first,
      lobby_friend_btn: first + pitch,
      lobby_rank_btn: first + 2 * pitch,
      btn_more: more,
    },
    splits: [],
    morePanel: more + 94,
    playNow: { x: width / 2 - (isNarrow() ? 122 : 127), y: -39, width: isNarrow() ? 228 : 244 },
  };
};

const KORRIN_WIDTH = 1071;

const korrin = (): BottomLayout => {
  const [first, pitch] = isNarrow() ? [394, 136] : [403.5, 145];
  const button = (i: number) => -KORRIN_WIDTH / 2 + first + pitch * i;
  const more = isNarrow() ? button(4) : KORRIN_WIDTH / 2 - 92.5;
  return {
    rest: { x: 0, y: -display.height / 2 + 47 },
    background: { x: 0, y: -14, picture: 'lobby/bar-middle', width: KORRIN_WIDTH + 16, height: 126 },
    buttons: {
      lobby_fada_btn: button(0),
      lobby_rank_btn: button(1),
      lobby_friend_btn: button(2),
      lobby_freechips_btn: button(3),
      btn_more: more,
    },
    splits: [0, 1, 2].map((i) => button(i) + pitch / 2),
    morePanel: more - 72,
    player: {
      x: -KORRIN_WIDTH / 2 + 106,
      y: 0,
      head: { x: -8, y: -3, size: 62 },
      chipsIcon: { x: 44, y: -17 },
      chips: { x: 62, y: -17 },
      name: { x: 34, y: 12, width: 160 },
    },
  };
};

/** Along the display's left edge; the entries have the right side. */
const atTheLeft = (shopWidth: number) => (): BottomLayout => {
  const moreWidth = 90;
  const barWidth = 15 + shopWidth + 330 + 280 + moreWidth + 50;
  const [gap, pitch, last, hundred] = isNarrow() ? [78, 150, 84, 128] : [95, 190, 135, 170];
  const shop = -barWidth / 2 + 15 + shopWidth / 2;
  const first = shop + shopWidth / 2 + gap;
  const more = first + 2 * pitch + last + moreWidth / 2;
  // the left end lies outside the display
  const left = -barWidth / 2 - 28;
  const right = isNarrow() ? more + 62 : barWidth / 2 + 8;
  return {
    rest: { x: -(display.width - barWidth) / 2, y: -display.height / 2 + 35 },
    background: { x: (left + right) / 2, y: -14, picture: 'lobby/bar-left', width: right - left, height: 108 },
    buttonsY: 6,
    buttons: {
      lobby_fada_btn: shop,
      lobby_rank_btn: first,
      lobby_friend_btn: first + pitch,
      lobby_freechips_btn: first + 2 * pitch,
      btn_more: more,
    },
    splits: [0, 1, 2].map((i) => first + i * pitch + pitch / 2),
    morePanel: more - 72,
    hundred: { x: more + hundred, y: 20 },
  };
};

export const bottomLayouts: Readonly<Record<EditionName, () => BottomLayout>> = {
  ludra,
  korrin,
  vindle: atTheLeft(140),
  orvel: atTheLeft(130),
};
