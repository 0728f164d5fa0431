import { roundButton } from './buttons';
import { tile } from './dominoes';
import { emoji } from './emoji';
import { lacquer } from './frames';
import { coin } from './money';
import { crown, star } from './ornaments';
import { at, box, rect } from './svg';
import { title } from './text';

// reel pictures A to J, size 56; in the pay table X and Y stand for any of several
export const SLOT: Record<string, () => string> = {
  A: () => emoji('cherries', 54),
  B: () => emoji('mango', 54),
  C: () => emoji('coconut', 54),
  D: () => emoji('watermelon', 54),
  E: () => emoji('hot-pepper', 54),
  F: () => emoji('bell', 54),
  G: () => at(0, 2, star(29)),
  H: () => coin(25),
  I: () => at(0, 3, crown(), 0.46),
  J: () => at(0, 2, tile(6, 6), 0.42),
  X: () => title('?', 0, 0, 46, { fill: '#FFAE27', stroke: '#7A2A10', sw: 5 }),
  Y: () => title('?', 0, 0, 46, { fill: '#5FD0F5', stroke: '#132A68', sw: 5 }),
};

/** The striped roof of a booth: a brass rail from which the cloth hangs. */
export function awning(w: number, stripes: number): string {
  const stripe = w / stripes;
  const cloth = Array.from({ length: stripes }, (_, i) => {
    const x = -w / 2 + i * stripe;
    const fill = i % 2 ? 'url(#ivory)' : 'url(#btn-red)';
    return `<path d="M${x} 0H${x + stripe}V46A${stripe / 2} 20 0 0 1 ${x} 46Z" fill="${fill}"/>`;
  });
  return (
    rect(-w / 2 - 8, -4, w + 16, 20, 10, 'fill="#5A2110"') +
    cloth.join('') +
    rect(-w / 2 - 8, -8, w + 16, 16, 8, 'fill="url(#brass)"') +
    rect(-w / 2, 8, w, 10, 0, 'fill="#fff" opacity=".22"')
  );
}

/** The machine, 400 x 452: a booth of the night market. Reels, labels and buttons are laid on it. */
export function slotMachine(): string {
  const w = 384;
  return (
    box(w + 4, 440, 30, 'fill="#1C0726" opacity=".5"', 0, 14) +
    at(0, 6, lacquer(w, 426, 30, { brass: 4, shadow: false })) +
    `<g opacity=".08">${box(w - 14, 408, 24, 'fill="url(#kawung)"', 0, 6)}</g>` +
    at(0, -222, awning(w, 8)) +
    at(
      0,
      -14,
      box(312, 210, 20, 'fill="#5A2110"') +
        box(309, 207, 19, 'fill="url(#brass)"') +
        box(297, 195, 13, 'fill="#6E1338"'),
    ) +
    [-96, 0, 96].map((x) => at(x, -14, reel())).join('')
  );
}

/** The window of a reel, 88 x 186, three cells of 62. */
const reel = (): string =>
  rect(-44, -93, 88, 186, 10, 'fill="#2A0622"') + rect(-42, -91, 84, 182, 8.5, 'fill="url(#ivory)"');

/** Lies over the turning reel: it is round. */
export const reelShade = (): string =>
  rect(-42, -91, 84, 44, 8, 'fill="url(#shade-down)" opacity=".6"') +
  rect(-42, 47, 84, 44, 8, 'fill="url(#shade-up)" opacity=".55"');

/** The middle line, which pays. */
export const payLine = (won: boolean): string =>
  `${rect(
    -146,
    -33,
    292,
    66,
    8,
    `fill="${won ? '#FFD24A' : 'none'}" fill-opacity=".22" stroke="#F2303C" stroke-width="3.5"`,
  )}<path d="M-158 -11L-144 0L-158 11ZM158 -11L144 0L158 11Z" fill="#F2303C" stroke="#FFF3C2" stroke-width="1.5"/>`;

// the small icon at the edge of the table while the machine is folded
export const slotEdge = (): string =>
  '<path d="M-60 -46H24Q46 -46 46 -24V24Q46 46 24 46H-60Z" fill="#2A0622"/>' +
  '<path d="M-60 -43H24Q43 -43 43 -24V24Q43 43 24 43H-60Z" fill="url(#brass)"/>' +
  '<path d="M-60 -37H22Q37 -37 37 -22V22Q37 37 22 37H-60Z" fill="url(#btn-red)"/>' +
  at(
    2,
    0,
    box(58, 40, 9, 'fill="#570A28"') +
      box(55, 37, 8, 'fill="url(#ivory)"') +
      [-17, 0, 17].map((x) => at(x, 0, coin(8))).join(''),
  );

/** Big enough for the word on it. */
export const spinButton = (state: 'ready' | 'pressed' | 'busy'): string =>
  (state === 'busy' ? '' : '<circle r="70" fill="url(#glow-lantern)" opacity=".8"/>') +
  roundButton({ r: 45, tone: state === 'busy' ? 'grey' : 'green', pressed: state === 'pressed' });

export const betButton = (isChosen: boolean): string =>
  isChosen
    ? box(66, 46, 14, 'fill="#FFF3B0"') + box(60, 40, 12, 'fill="url(#btn-amber)"')
    : box(62, 42, 13, 'fill="#2A0622"') + box(58, 38, 11, 'fill="#8A3A68"');

/** What the lever turns in, at the side of the machine. */
export const leverJoint = (): string =>
  box(30, 76, 13, 'fill="#2A0622"') +
  box(26, 72, 11, 'fill="url(#brass)"') +
  box(11, 54, 5.5, 'fill="#5A2110"') +
  rect(-11, -34, 5, 66, 2.5, 'fill="#fff" opacity=".35"');

export const leverRod = (): string =>
  box(14, 100, 7, 'fill="#2A0622"') +
  box(10, 96, 5, 'fill="url(#brass)"') +
  box(3, 90, 1.5, 'fill="#fff" opacity=".5"', -2);

export const leverKnob = (): string =>
  '<circle cy="3" r="20" fill="#1C0726" opacity=".35"/><circle r="19.5" fill="#570A28"/>' +
  '<circle r="17.5" fill="url(#btn-red)"/><ellipse cx="-5" cy="-8" rx="8" ry="5" fill="#fff" opacity=".6"/>';
