import { kawung } from './ornaments';
import { CHIPS, type ChipKind, mix } from './palette';
import { at, f, sym } from './svg';

export const coin = (r = 20): string =>
  sym(
    'sym-coin',
    () =>
      '<circle cy="2.2" r="20" fill="#7A3A0C"/><circle r="20" fill="#B9600F"/>' +
      '<circle cy="-.6" r="19" fill="url(#brass)"/><circle r="15.4" fill="#C9781B"/>' +
      `<circle cy=".8" r="14.6" fill="url(#chip-gold)"/>${at(0, 0.9, kawung(13.5, '#B9600F'))}` +
      `${at(0, 0, kawung(13.5, '#FFF6CF'))}` +
      '<path d="M-15 -9A17.4 17.4 0 0 1 3 -17.2" fill="none" stroke="#fff" stroke-width="2.4" ' +
      'stroke-linecap="round" opacity=".85"/>',
    r / 20,
  );
function chipFaceIn(k: ChipKind): string {
  const [, , d, sp] = CHIPS[k];
  const spots = [0, 60, 120, 180, 240, 300]
    .map(
      (a) =>
        `<path transform="rotate(${a}` +
        `)" d="M-5.6 -29.5A30 30 0 0 1 5.6 -29.5L4.4 -22A22.4 22.4 0 0 0 -4.4 -22Z" fill="${sp}"/>`,
    )
    .join('');
  return (
    `<circle r="30" fill="url(#chip-${k})"/>${spots}<circle r="30" fill="none" stroke="${d}` +
    `" stroke-width="1.6"/><circle r="21.4" fill="${d}"/><circle cy=".7" r="20.4" fill="` +
    `${k === 'ivory' ? '#D4434A' : 'url(#ivory)'}"/>`
  );
}
/** A chip facing the player, with the kawung or with room for its value. */
export function chip(kind: ChipKind, r = 30, hasSign = true): string {
  const [, middle, dark] = CHIPS[kind];
  const face = sym(
    `sym-chip-${kind}`,
    () =>
      `<circle cy="6.5" r="30.5" fill="#1C0726" opacity=".35"/><circle cy="3.4" r="30.6" fill="${dark}"/>` +
      `${chipFaceIn(kind)}<path d="M-22 -15A27 27 0 0 1 4 -26.4" fill="none" stroke="#fff" stroke-width="3.2" ` +
      'stroke-linecap="round" opacity=".6"/>',
  );
  const sign = hasSign ? kawung(17, kind === 'ivory' ? '#FFF3DA' : middle) : '';
  return at(0, 0, face + sign, f(r / 30));
}

const THICKNESS = 8;

/** A chip lying on the table, seen from above at a slant. Every second one of a stack is turned a little. */
export const lyingChip = (k: ChipKind, turned = false, onTop = true): string =>
  sym(`sym-lying-chip-${k}${onTop ? '-top' : ''}${turned ? '-b' : ''}`, () => {
    const [, m, d, spot] = CHIPS[k];
    const rim = (x: number) => 22 * Math.sqrt(Math.max(0, 1 - (x * x) / 900));
    const spots = [-21, -2, 17].map((x, i) => {
      const from = x + (turned ? 3 : -2);
      const to = from + (i === 1 ? 11 : 8);
      const [y, y2] = [rim(from), rim(to)];
      const shape = `M${f(from)} ${f(y - THICKNESS)}V${f(y)}L${f(to)} ${f(y2)}V${f(y2 - THICKNESS)}Z`;
      return `<path d="${shape}" fill="${spot}"/>`;
    });
    return (
      `<path d="M-30 0V-${THICKNESS}H30V0A30 22 0 0 1 -30 0Z" fill="${mix(m, d, 0.45)}"/>${spots.join('')}` +
      `<path d="M-30 0A30 22 0 0 0 30 0" fill="none" stroke="${d}" stroke-width="1.3"/>` +
      `<g transform="translate(0 -${THICKNESS}) scale(1 .735)">` +
      `${onTop ? chipFaceIn(k) + kawung(17, k === 'ivory' ? '#FFF3DA' : m) : `<circle r="30" fill="${m}"/>`}</g>`
    );
  });

/** A stack of chips, from bottom to top. */
export const stack = (kinds: ChipKind[], s = 1): string =>
  `<g transform="scale(${s})"><ellipse cy="5" rx="33" ry="25" fill="#120318" opacity=".42"/>` +
  kinds
    .map((k, i) =>
      at([0, 0.8, -0.8, 0.5, -0.4][i % 5]!, -i * THICKNESS, lyingChip(k, i % 2 === 1, i === kinds.length - 1)),
    )
    .join('') +
  '</g>';
