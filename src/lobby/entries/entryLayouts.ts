import type { GameKey } from '../../core/games';
import { display, type Point } from '../../engine';
import type { GAME_OUTLINE } from '../../kit';
import type { EditionName } from '../../shared/config';

/** How an entry looks: a board, a picture on it, its name. */
export interface EntryLook {
  board?: string;
  hue: keyof typeof GAME_OUTLINE;
  hero: string;
  heroAt?: Point & { scale: number };
  title?: string;
  titleAt?: Point & { size: number; width: number };
  sub?: string;
  /** Leans with its board. */
  isLeaning?: boolean;
  /** Calls to play at once: on the board lies the look of a button with these words. */
  call?: Point & { width: number; height: number; size: number; wordsX?: number };
}

export interface EntryLayout extends Point {
  /** Where it leads. Play now finds its own way; others without a game are still to come. */
  game?: GameKey;
  width: number;
  height: number;
  look: EntryLook;
  /** The clip it loops; games that open with a level have another one until then. */
  clip: string | { game: 'korrinHundred' | 'hundredHilo'; open: string; shut: string };
  /** Where it waits outside the display before it slides in. */
  from?: number;
  /** Has a button to its rooms here; the entry itself leads straight to a table. */
  rooms?: Point;
}

export interface MidLayout {
  /** Pop up in their places, or slide in from the right beside the dealer. */
  enters: 'pop' | 'slide';
  /** All but the first stand in two rows that are leafed through; they count from its upper left corner. */
  isPaged?: boolean;
  /** By the entries' numbers; those without a place are hidden. */
  entries: readonly (EntryLayout | undefined)[];
}

const hundredClip = { game: 'korrinHundred', open: 'play5', shut: 'play6' } as const;

/** One tall board for the edition's own game and four small ones that lean like it. */
const ludra = (): MidLayout => {
  const small = (
    x: number,
    y: number,
    board: EntryLook['hue'],
    game: GameKey,
    title: string,
    clip: EntryLayout['clip'],
  ) => ({
    game,
    x,
    y,
    width: 232,
    height: 200,
    clip,
    look: {
      board: `lobby/board-${board}`,
      hero: `lobby/hero-${board}`,
      hue: board,
      title,
      titleAt: { x: -6, y: -63, size: 36, width: 200 },
      isLeaning: true,
    },
  });
  return {
    enters: 'pop',
    entries: [
      undefined,
      {
        game: 'ludra',
        x: -274,
        y: 8,
        width: 285,
        height: 407,
        clip: 'play1',
        look: {
          board: 'lobby/board-large',
          hero: 'lobby/hero-ludra',
          hue: 'ludra',
          title: 'Ludra',
          titleAt: { x: -14, y: -142, size: 60, width: 230 },
          sub: 'Domino 4 pemain',
          isLeaning: true,
        },
      },
      { ...small(288, -100, 'hundred', 'korrinHundred', 'Korrin 100', hundredClip), rooms: { x: 82, y: 62 } },
      small(36, 100, 'korrin', 'korrin', 'Korrin', 'play2'),
      small(308, 100, 'orvel', 'orvel', 'Orvel', 'play3'),
      small(16, -100, 'dice', 'diceHundred', 'Dadu Hilo', { game: 'hundredHilo', open: 'play4', shut: 'play7' }),
    ],
  };
};

/** Play now at the left, the rooms of all games in a view of two columns beside it. */
const korrin = (): MidLayout => {
  const tile = (
    x: number,
    y: number,
    board: EntryLook['hue'],
    game: GameKey,
    title: string,
    clip: EntryLayout['clip'],
    hero: string = board,
  ) => ({
    game,
    x,
    y,
    width: 276,
    height: 182,
    clip,
    look: {
      board: `lobby/tile-${board}`,
      hero: `lobby/hero-${hero}`,
      heroAt: { x: 0, y: 8, scale: board === 'ludra' ? 0.48 : 0.9 },
      hue: board,
      title,
      titleAt: { x: 0, y: -57, size: 34, width: 230 },
    },
  });
  return {
    enters: 'pop',
    isPaged: true,
    entries: [
      {
        x: -319,
        y: 0,
        width: 276,
        height: 378,
        clip: 'play1',
        look: {
          board: 'lobby/tall-korrin',
          hero: 'lobby/hero-korrin',
          heroAt: { x: 0, y: 74, scale: 1.1 },
          hue: 'korrin',
          title: 'Korrin',
          titleAt: { x: 0, y: -44, size: 56, width: 230 },
          call: { x: 0, y: -120, width: 226, height: 72, size: 28 },
        },
      },
      // the tall board beside it leads to the same game at once
      tile(150, -83, 'korrin', 'korrin', 'Pilih Meja', 'play2', 'play'),
      { ...tile(150, -285, 'hundred', 'korrinHundred', 'Korrin 100', hundredClip), rooms: { x: 100, y: 52 } },
      tile(435, -83, 'ludra', 'ludra', 'Ludra', 'play3'),
      tile(435, -285, 'orvel', 'orvel', 'Orvel', 'play4'),
      tile(720, -83, 'dice', 'diceHundred', 'Dadu Hilo', { game: 'hundredHilo', open: 'play8', shut: 'play7' }),
      { ...tile(720, -285, 'vindle', 'vindle', 'Segera Hadir', 'play9'), game: undefined },
    ],
  };
};

/** The middle and the width of the strips beside the dealer. */
export const besideDealer = () => ({ x: display.width / 2 - 215 * (display.width / 960), width: 374 });

/** Strips at the right, beside the dealer. */
const strips = (own: 'vindle' | 'orvel', name: string) => (): MidLayout => {
  const { x: middle, width } = besideDealer();
  const outside = display.width / 2;
  const half = (x: number, from: number, game: 'ludra' | 'korrin', title: string, clip: string) => ({
    game,
    x,
    y: -120,
    from,
    width: 195,
    height: 120,
    clip,
    look: {
      board: `lobby/half-${game}`,
      hero: `lobby/hero-${game}`,
      heroAt: { x: 0, y: 14, scale: game === 'ludra' ? 0.31 : 0.56 },
      hue: game,
      title,
      titleAt: { x: 0, y: -34, size: 28, width: 160 },
    },
  });
  return {
    enters: 'slide',
    entries: [
      {
        x: middle,
        y: 180,
        from: outside + 200,
        width: 390,
        height: 120,
        clip: 'play1',
        look: {
          hero: 'lobby/hero-play',
          heroAt: { x: -116, y: 8, scale: 0.8 },
          hue: 'hundred',
          call: { x: 0, y: 0, width, height: 106, size: 32, wordsX: 56 },
        },
      },
      {
        game: own,
        x: middle,
        y: 30,
        from: outside + 200,
        width: 390,
        height: 120,
        clip: 'play2',
        look: {
          board: `lobby/strip-${own}`,
          hero: `lobby/hero-${own}`,
          heroAt: { x: -94, y: 4, scale: 0.68 },
          hue: own,
          title: name,
          titleAt: { x: 84, y: 10, size: 40, width: 170 },
          sub: 'Pilih meja',
        },
      },
      half(middle - 100, outside + 120, 'ludra', 'Ludra', 'play3'),
      half(middle + 100, outside + 280, 'korrin', 'Korrin', 'play4'),
    ],
  };
};

export const midLayouts: Readonly<Record<EditionName, () => MidLayout>> = {
  ludra,
  korrin,
  vindle: strips('vindle', 'Vindle'),
  orvel: strips('orvel', 'Orvel'),
};
