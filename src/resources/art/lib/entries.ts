/*
 * Composes the pictures for game entries: a leaning signboard, and groups of tiles, cards, dice
 * and chips to go with it. The hero functions only place drawings from the neighbouring modules
 * through at, with position, scale and turn. Whatever is listed later lies on top, so reordering
 * the terms changes what is hidden.
 */
import { card } from './cards';
import { die } from './dice';
import { tile } from './dominoes';
import { chip, coin, stack } from './money';
import { jewelledCrown, rays } from './ornaments';
import { GAMES, type Game, mix } from './palette';
import { at, box, rect } from './svg';

/** How far the boards lean whose places lean too: 1 unit over per 10 up. */
export const LEAN = -5.7;

/** The board of a game's entry. */
export function signboard(w: number, h: number, game: Game, lightY = -20, lean = LEAN): string {
  // Every inset box loses half as much radius as width, so the corners stay concentric: 14 less in
  // width goes with 17 instead of 24.
  const r = 24;
  const dark = GAMES[game][3];
  // Used as the clip for rays, glow and shade, which reach past the face; it has the same size as
  // the face.
  const inner = box(w - 14, h - 14, r - 7);
  // The skew holds for all layers together. With h = 200 the top edge moves about 10 to the right
  // and the bottom edge 10 to the left.
  return (
    `<g transform="skewX(${lean})">` +
    box(w - 2, h - 4, r, 'fill="#16051F" opacity=".45"', 0, 9) +
    box(w, h, r, 'fill="#3A1210"', 0, 6) +
    box(w - 3, h - 3, r - 1.5, 'fill="#9C5217"', 0, 5.5) +
    box(w, h, r, `fill="${mix(dark, '#16051F', 0.4)}"`) +
    box(w - 3, h - 3, r - 1.5, 'fill="url(#brass)"') +
    box(w - 11, h - 11, r - 5.5, `fill="${dark}"`) +
    box(w - 14, h - 14, r - 7, `fill="url(#card-${game})"`) +
    `<g opacity=".1">${box(w - 14, h - 14, r - 7, 'fill="url(#kawung)"')}</g>` +
    `<clipPath id="inside">${inner}</clipPath><g clip-path="url(#inside)">` +
    at(0, lightY, rays(Math.max(w, h), 14, 0.13)) +
    `<circle cy="${lightY}" r="${Math.min(w * 0.5, h)}" fill="url(#glow-white)" opacity=".5"/>` +
    `${rect(-w / 2, h / 2 - 84, w, 84, 0, 'fill="url(#shade-up)"')}</g>` +
    `${box(w - 17, h - 17, r - 8, 'fill="none" stroke="url(#rim)" stroke-width="2.5"')}</g>`
  );
}

export const heroLudra = (): string =>
  at(-70, 58, stack(['red', 'blue', 'red', 'gold', 'green', 'gold'])) +
  at(80, 62, stack(['violet', 'green', 'ivory', 'blue'])) +
  at(-68, -42, tile(5, 3), 1.12, -22) +
  at(74, -32, tile(2, 4), 1.12, 20) +
  at(2, -62, tile(6, 6), 1.4, -4) +
  at(-48, 74, chip('red', 29)) +
  at(52, 78, chip('ivory', 27)) +
  at(4, 80, coin(27));

/**
 * The inner tiles are about 55 wide with centres 50 apart, so they overlap slightly; the outer
 * ones sit lower and turn further, as in a fan.
 */
export const heroKorrin = (): string =>
  at(-70, -8, tile(4, 5), 0.74, -21) +
  at(-25, -21, tile(6, 3), 0.78, -8) +
  at(25, -21, tile(1, 2), 0.78, 8) +
  at(70, -8, tile(5, 5), 0.74, 21);

export const heroOrvel = (): string =>
  at(72, 30, stack(['night', 'red', 'gold', 'red'], 0.74)) +
  at(-76, 28, stack(['blue', 'ivory', 'blue', 'violet', 'gold'], 0.74)) +
  at(-26, -20, card('A', 'spade'), 0.98, -13) +
  at(28, -18, card('K', 'heart'), 0.98, 10);

/**
 * Cards go from left to right, so each covers part of the one before and leaves its left side in
 * view.
 */
export const heroVindle = (): string =>
  at(-82, 30, stack(['violet', 'ivory', 'violet'], 0.72)) +
  at(84, 30, stack(['gold', 'violet', 'gold', 'night'], 0.72)) +
  at(-44, -10, card('5', 'club'), 0.84, -24) +
  at(-15, -21, card('Q', 'heart'), 0.88, -8) +
  at(17, -21, card('7', 'diamond'), 0.88, 8) +
  at(46, -10, card('A', 'spade'), 0.84, 24);

export const heroHundred = (): string =>
  at(-76, 26, stack(['gold', 'red', 'gold', 'gold'], 0.82)) +
  at(78, 28, stack(['gold', 'gold', 'violet'], 0.82)) +
  at(0, -14, jewelledCrown());

/**
 * No two visible faces of a die add up to 7, since those lie opposite each other on a real die.
 * The smallest is drawn last and stands in front.
 */
export const heroDice = (): string =>
  at(-42, -16, die(5, 3, 6), 0.8) + at(46, -22, die(1, 4, 2), 0.8) + at(4, 15, die(6, 2, 3), 0.52);

/** Chips ready to be played, for play-now buttons. */
export const heroPlay = (): string =>
  at(-38, 20, stack(['red', 'ivory', 'red', 'gold'], 0.84)) +
  at(36, 20, stack(['violet', 'gold', 'violet', 'ivory', 'violet'], 0.84)) +
  at(-1, 28, stack(['green', 'gold', 'green', 'ivory', 'green', 'gold'], 0.98)) +
  at(-44, 34, coin(14));
