import {
  heroDice,
  heroHundred,
  heroKorrin,
  heroLudra,
  heroOrvel,
  heroPlay,
  heroVindle,
  signboard,
} from '../lib/entries';
import { lacquer } from '../lib/frames';
import { headRing } from '../lib/heads';
import { type IconName, icon } from '../lib/icons';
import { lobbyIcons, padlock } from '../lib/lobbyIcons';
import { coin } from '../lib/money';
import { jewelledCrown } from '../lib/ornaments';
import type { Game } from '../lib/palette';
import { at, rect } from '../lib/svg';
import type { Picture } from '../Picture';

const HEROES: [Game, () => string][] = [
  ['korrin', heroKorrin],
  ['orvel', heroOrvel],
  ['vindle', heroVindle],
  ['dice', heroDice],
  ['hundred', heroHundred],
];

/** Boards that lean with their places. */
const LEANING: Game[] = ['korrin', 'orvel', 'dice', 'hundred'];
/** Boards that stand upright, by what they are: w, h and the games that have one. */
const UPRIGHT: [kind: string, w: number, h: number, games: Game[]][] = [
  ['tall', 262, 366, ['korrin']],
  ['tile', 264, 174, ['ludra', 'korrin', 'orvel', 'hundred', 'dice', 'vindle']],
  ['strip', 382, 112, ['vindle', 'orvel']],
  ['half', 186, 112, ['ludra', 'korrin']],
];
const ROOM = 16;

const ICONS: [string, IconName][] = [
  ['ranking', 'rank'],
  ['friend', 'friends'],
  ['free', 'free'],
  ['more', 'more'],
  ['feedback', 'feedback'],
  ['mail', 'mail'],
  ['setting', 'gear'],
  ['roulette', 'wheel'],
  ['redeem', 'redeem'],
  ['signin', 'signin'],
  ['task', 'task'],
  ['novice', 'novice'],
];

/** A bar along the edge of the screen, with batik; it is stretched a little, never much. */
const bar = (w: number, h: number) =>
  rect(-w / 2, -h / 2, w, h, 0, 'fill="url(#brass)"') +
  rect(-w / 2, -h / 2 + 3, w, h - 3, 0, 'fill="url(#bar)"') +
  `<g opacity=".07">${rect(-w / 2, -h / 2 + 3, w, h - 3, 0, 'fill="url(#kawung)"')}</g>`;

const panel = (w: number, h: number) =>
  `${lacquer(w - 16, h - 16, 20)}<g opacity=".07">${rect(-w / 2 + 13, -h / 2 + 13, w - 26, h - 26, 15, 'fill="url(#kawung)"')}</g>`;

export const pictures: Picture[] = [
  { path: 'lobby/board-large', w: 316, h: 428, density: 1.5, draw: () => signboard(262, 400, 'ludra', -60) },
  { path: 'lobby/hero-ludra', w: 300, h: 400, draw: () => at(0, 0, heroLudra()) },
  ...HEROES.map(([game, draw]): Picture => ({ path: `lobby/hero-${game}`, w: 240, h: 180, draw })),
  { path: 'lobby/hero-play', w: 150, h: 110, draw: heroPlay },
  ...LEANING.map(
    (game): Picture => ({
      path: `lobby/board-${game}`,
      w: 272,
      h: 216,
      density: 1.5,
      draw: () => signboard(240, 190, game),
    }),
  ),
  ...UPRIGHT.flatMap(([kind, w, h, games]) =>
    games.map(
      (game): Picture => ({
        path: `lobby/${kind}-${game}`,
        w: w + ROOM,
        h: h + 2 * ROOM,
        density: 1.5,
        draw: () => signboard(w, h, game, h > 200 ? -50 : -12, 0),
      }),
    ),
  ),
  ...Object.entries(lobbyIcons).map(([name, draw]): Picture => ({ path: `lobby/icon-${name}`, w: 76, h: 80, draw })),
  { path: 'lobby/icon-hundred', w: 76, h: 76, draw: () => at(0, 4, jewelledCrown(), 0.62) },
  { path: 'lobby/lock', w: 56, h: 72, draw: padlock },
  {
    path: 'lobby/level',
    w: 28,
    h: 28,
    draw: () => '<circle r="13" fill="#43103A"/><circle r="11.5" fill="url(#btn-blue)"/>',
  },
  {
    path: 'texture/lobby/lobby_bottom_bg',
    w: 1000,
    h: 72,
    alone: true,
    density: 1.5,
    draw: () => bar(1000, 72),
    insets: [5, 5, 5, 5],
  },
  // their lower edge lies below the display, the left one's left end beside it
  ...(
    [
      ['middle', 1087, 126],
      ['left', 945, 108],
    ] as const
  ).map(
    ([name, w, h]): Picture => ({
      path: `lobby/bar-${name}`,
      w,
      h,
      alone: true,
      density: 1.5,
      draw: () => panel(w, h),
      insets: [32, 32, 32, 32],
    }),
  ),
  { path: 'texture/lobby/lobby_more_bg', w: 280, h: 108, draw: () => panel(280, 108), insets: [32, 32, 32, 32] },
  { path: 'texture/lobby/lobby_free_bg', w: 480, h: 108, draw: () => panel(480, 108), insets: [32, 32, 32, 32] },
  { path: 'texture/lobby/lobby_head_board', w: 84, h: 84, draw: () => headRing() },
  { path: 'texture/lobby/lobby_chips_icon', w: 28, h: 29, draw: () => coin(12.5) },
  {
    path: 'texture/lobby/lobby_bottom_split',
    w: 3,
    h: 50,
    draw: () => rect(-0.75, -25, 1.5, 50, 0, 'fill="#FFD98A" opacity=".35"'),
  },
  ...ICONS.map(
    ([name, picture]): Picture => ({
      path: `texture/lobby/lobby_${name}_icon`,
      w: 72,
      h: 72,
      draw: () => icon(picture),
    }),
  ),
];
