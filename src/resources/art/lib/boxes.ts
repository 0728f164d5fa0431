/*
 * Draws a treasure box as SVG text around (0, 0). Its pieces are plain strings joined from back to
 * front, since what comes later covers what came before. The kind picks colours and emblem, the
 * state picks how the lid sits and what shows under it. Fills such as url(#brass) need their
 * gradients in the SVG that takes the text in.
 */
import { kawung, spark } from './ornaments';
import { TONES, type Tone } from './palette';
import { at, box, rect } from './svg';

/** The wood and the fittings of each treasure box; the dearest carries a gem. */
const KINDS = {
  silver: { tone: 'blue', brass: '#DCE6F2', dark: '#6F7F9C' },
  gold: { tone: 'amber', brass: 'url(#brass)', dark: '#7A3F10' },
  gem: { tone: 'plum', brass: 'url(#brass)', dark: '#7A3F10' },
} as const satisfies Record<string, { tone: Tone; brass: string; dark: string }>;

export type BoxKind = keyof typeof KINDS;
export const BOX_KINDS = Object.keys(KINDS) as BoxKind[];

/** A treasure box, some 130 wide; open it shines until somebody has taken what is in it. */
export function treasureBox(kind: BoxKind, state: 'shut' | 'open' | 'empty' = 'shut'): string {
  const { tone, brass, dark } = KINDS[kind];
  // Taken by position: the fourth and fifth colours of a tone, so the order within TONES matters
  // here.
  const [, , , edge, deep] = TONES[tone];
  // The bands run from -46 to -32 and from 32 to 46, the same as the brass on the lid, so the two
  // line up when the box is shut.
  const bands = (y: number, h: number) => [-46, 32].map((x) => rect(x, y, 14, h, 3, `fill="${brass}"`)).join('');
  const lid =
    `<path d="M-64 0C-66 -58 66 -58 64 0Z" fill="${deep}"/>` +
    `<path d="M-61 -3C-62 -54 62 -54 61 -3Z" fill="url(#btn-${tone})"/>` +
    '<path d="M-46 -27C-30 -42 10 -44 34 -34" stroke="#fff" stroke-width="6" stroke-linecap="round" fill="none" opacity=".45"/>' +
    `<path d="M-46 -35V-2H-32V-41ZM32 -41V-2H46V-35Z" fill="${brass}"/>`;
  const body =
    `<path d="M-61 0H61V40Q61 54 48 54H-48Q-61 54 -61 40Z" fill="${deep}"/>` +
    `<path d="M-59 0H59V37Q59 50 47 50H-47Q-59 50 -59 37Z" fill="url(#btn-${tone})"/>` +
    bands(2, 48) +
    rect(-67, -7, 134, 15, 6, `fill="${dark}"`) +
    rect(-66, -7, 132, 12, 5, `fill="${brass}"`);
  const lock = box(32, 36, 10, `fill="${dark}"`, 0, 8) + box(28, 31, 9, `fill="${brass}"`, 0, 7) + sign(kind, edge);
  const shadow = '<ellipse cy="52" rx="64" ry="10" fill="#120318" opacity=".4"/>';
  // The lid goes before the body, whose rim then hides the lid's lower edge.
  if (state === 'shut') return shadow + lid + body + lock;
  const hole = '<ellipse cy="-4" rx="57" ry="13" fill="#3A1210"/>';
  if (state === 'empty') return shadow + at(0, -12, lid, 0.94) + hole + body + lock;
  // The hole lies between the glow and the bright pool: earlier it would be veiled by the glow,
  // later it would cover the pool.
  const light =
    '<ellipse cy="-14" rx="70" ry="34" fill="url(#glow-lantern)"/>' +
    hole +
    '<ellipse cy="-2" rx="50" ry="10" fill="#FFE59A"/>';
  return (
    shadow + at(0, -12, lid, 0.94) + light + body + lock + spark(-30, -26, 9) + spark(24, -34, 12) + spark(4, -14, 6)
  );
}

/**
 * The gem has colours of its own; `colour` only reaches the ornament of the other kinds.
 */
function sign(kind: BoxKind, colour: string): string {
  if (kind === 'gem') return '<path d="M0 -4L9 4L0 17L-9 4Z" fill="#7FD8FF" stroke="#1A439F" stroke-width="1.5"/>';
  return at(0, 7, kawung(11, colour));
}
