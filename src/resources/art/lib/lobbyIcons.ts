import { coin } from './money';
import { frangipani, kawung, spark, star } from './ornaments';
import { snowmanIcon } from './snow';
import { at } from './svg';

/** Icons of the lobby's seasonal and top-up offers, in a box of 64 x 64 like all others. */
const shadow = '<ellipse cy="27" rx="25" ry="5" fill="#120318" opacity=".35"/>';

/** A crescent over a dome: prayers for a good new year. */
const blessing = (): string =>
  shadow +
  '<path d="M-24 26V6H24V26Z" fill="#0E5A36"/><path d="M-24 23V5H24V23Z" fill="url(#btn-green)"/>' +
  '<path d="M-20 6C-27 -8 -8 -14 0 -22C8 -14 27 -8 20 6Z" fill="#7A3F10"/>' +
  '<path d="M-20 4C-26 -9 -8 -15 0 -22C8 -15 26 -9 20 4Z" fill="url(#brass)"/>' +
  '<path d="M-13 0C-17 -7 -9 -10 -4 -14" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".7"/>' +
  '<path d="M-7 24V15C-7 6 7 6 7 15V24Z" fill="#0A3B26"/>' +
  '<path d="M-18 20V15C-18 11 -12 11 -12 15V20ZM12 20V15C12 11 18 11 18 15V20Z" fill="#FFE59A"/>' +
  '<path d="M3 -36A7.5 7.5 0 1 0 3 -22A9 9 0 0 1 3 -36Z" fill="#FFE08A"/>';

/** A red envelope with a coin that looks out: luck. */
const luck = (): string =>
  shadow +
  at(4, -16, coin(14)) +
  '<path d="M-22 -12H22V22Q22 28 16 28H-16Q-22 28 -22 22Z" fill="#6E1338"/>' +
  '<path d="M-22 -14H22V20Q22 26 16 26H-16Q-22 26 -22 20Z" fill="url(#btn-red)"/>' +
  '<path d="M-22 -14L0 6L22 -14V-9L0 12L-22 -9Z" fill="#931531" opacity=".75"/>' +
  at(
    0,
    8,
    `<circle r="10" fill="#7A3F10"/><circle r="9" cy="-1" fill="url(#brass)"/>${at(0, -1, kawung(6, '#8E1640'))}`,
  ) +
  spark(-22, -24, 6);

/** Coins that come back. */
const rebate = (): string =>
  shadow +
  '<path d="M-22 10A24 24 0 0 1 12 -22" fill="none" stroke="#0E5A36" stroke-width="10"/>' +
  '<path d="M-22 8A24 24 0 0 1 12 -24" fill="none" stroke="url(#btn-green)" stroke-width="9"/>' +
  '<path d="M6 -36L25 -20L4 -10Z" fill="url(#btn-green)" stroke="#0E5A36" stroke-width="1.5" stroke-linejoin="round"/>' +
  at(5, 8, coin(19)) +
  at(-18, 18, coin(10));

/** A woven rice cake, as it hangs in every house at the feast. */
const feast = (): string =>
  shadow +
  '<path d="M0 -34V-22" stroke="#A5EA52" stroke-width="4" stroke-linecap="round"/>' +
  '<path d="M0 -24L27 3L0 30L-27 3Z" fill="#0E5A36" stroke="#0E5A36" stroke-width="4" stroke-linejoin="round"/>' +
  '<path d="M0 -26L27 1L0 28L-27 1Z" fill="url(#btn-green)" stroke="#4DBB34" stroke-width="3" stroke-linejoin="round"/>' +
  '<path d="M-18 -8L9 19M-9 -17L18 10M18 -8L-9 19M9 -17L-18 10" stroke="#D8F99A" stroke-width="4.5" opacity=".8"/>' +
  '<path d="M-5 25Q-10 31 -16 29M5 25Q10 31 16 29" fill="none" stroke="#4DBB34" stroke-width="4" stroke-linecap="round"/>' +
  at(0, -22, frangipani(9));

/** A stopwatch with a star: only for a while. */
const limited = (): string =>
  shadow +
  '<rect x="-6" y="-36" width="12" height="10" rx="3" fill="url(#brass)"/>' +
  '<path d="M17 -22L24 -29" stroke="#DB932F" stroke-width="6" stroke-linecap="round"/>' +
  '<circle cy="3" r="27" fill="#6E1338"/><circle cy="1" r="27" fill="url(#btn-red)"/>' +
  '<circle cy="1" r="20" fill="#C99F63"/><circle cy="2" r="19" fill="url(#ivory)"/>' +
  '<path d="M0 2V-17A19 19 0 0 1 16.5 11.5Z" fill="url(#btn-amber)"/>' +
  at(0, 2, star(10, 'fill="#D02636"'));

/** A brass padlock, for what a player reaches later. */
export const padlock = (): string =>
  '<ellipse cy="26" rx="24" ry="5" fill="#120318" opacity=".45"/>' +
  '<path d="M-12 -2V-12A12 12 0 0 1 12 -12V-2" fill="none" stroke="#2A0622" stroke-width="11"/>' +
  '<path d="M-12 -2V-12A12 12 0 0 1 12 -12V-2" fill="none" stroke="#E8DCEF" stroke-width="7"/>' +
  '<rect x="-22" y="-5" width="44" height="32" rx="8" fill="#7A3F10"/>' +
  '<rect x="-22" y="-7" width="44" height="31" rx="8" fill="url(#brass)"/>' +
  '<circle cy="6" r="5" fill="#6E2A10"/><path d="M-2.5 8H2.5L4 17H-4Z" fill="#6E2A10"/>';

/** A speech bubble with a green heart: come and play with me. */
const invite = (): string =>
  shadow +
  '<path d="M-28 -22Q-28 -30 -20 -30H20Q28 -30 28 -22V4Q28 12 20 12H2L-12 24V12H-20Q-28 12 -28 4Z" fill="#0E5A36" transform="translate(0 2.5)"/>' +
  '<path d="M-28 -22Q-28 -30 -20 -30H20Q28 -30 28 -22V4Q28 12 20 12H2L-12 24V12H-20Q-28 12 -28 4Z" fill="url(#btn-green)"/>' +
  '<path d="M0 4C-20 -8 -12 -22 0 -14C12 -22 20 -8 0 4Z" fill="url(#ivory)"/>';

export const lobbyIcons = { blessing, luck, rebate, feast, limited, invite, snow: snowmanIcon };
