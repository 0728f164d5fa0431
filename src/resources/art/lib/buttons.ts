/*
 * Draws glazed buttons as SVG text around (0, 0), one shape laid over the other from shadow to
 * gloss. Pressing moves only the face and what lies on it, while rim and edge stay, so a button
 * keeps its place and outline in both states.
 */
import { TONES, type Tone } from './palette';
import { at, box } from './svg';

export interface ButtonLook {
  w?: number;
  /** 76 for the one button that matters most on a screen, 60, or 46. */
  h?: number;
  tone?: Tone;
  pressed?: boolean;
  /** The brass ring of that one button. */
  brass?: boolean;
}

/** A glazed button without its label. Pressed, its face sinks and the shadow goes. */
export function button({ w = 200, h = 60, tone = 'green', pressed = false, brass = false }: ButtonLook): string {
  const [, , , edge, deep] = TONES[tone];
  // Each layer behind the face adds half of its extra width to this radius, which keeps the rims
  // equally wide round the corners.
  const r = h * 0.32;
  const thickness = h > 50 ? 6 : 4;
  const fh = h - thickness;
  // With h = 60 the face is 54 high and sits at -3, from -30 to 24, which leaves 6 of the edge
  // showing below. Pressed it sits at 2, from -25 to 29, and the edge shows above instead.
  const fy = -thickness / 2 + (pressed ? thickness - 1 : 0);
  const gloss = pressed ? 0.45 : tone === 'grey' ? 0.5 : 0.8;
  return (
    (pressed ? '' : box(w + 2, h + 2, r + 1, 'fill="#1C0726" opacity=".32"', 0, 6)) +
    (brass ? box(w + 10, h + 10, r + 5, 'fill="#5A2110"') + box(w + 8, h + 8, r + 4, 'fill="url(#brass)"') : '') +
    box(w + 4, h + 4, r + 2, `fill="${deep}"`) +
    box(w, h, r, `fill="${edge}"`) +
    box(w, fh, r, `fill="url(#btn-${tone})"`, 0, fy) +
    (pressed ? box(w, fh, r, `fill="${deep}" opacity=".22"`, 0, fy) : '') +
    box(w - 8, fh * 0.46, r - 3, `fill="url(#gloss)" opacity="${gloss}"`, 0, fy - fh * 0.23) +
    box(w - 2.5, fh - 2.5, r - 1.2, 'fill="none" stroke="url(#rim)" stroke-width="2.5"', 0, fy)
  );
}

export interface RoundButtonLook {
  r?: number;
  tone?: Tone;
  icon?: string;
  pressed?: boolean;
}

export function roundButton({ r = 26, tone = 'plum', icon = '', pressed = false }: RoundButtonLook): string {
  // The face's middle goes from -2 to 1 when pressed; gloss and icon add the same `dn`, or they
  // would come loose from it.
  const [, , , edge, deep] = TONES[tone],
    dn = pressed ? 3 : 0;
  return (
    `<g><circle cy="5" r="${r + 1}" fill="#1C0726" opacity=".32"/><circle r="${r + 3.5}" fill="#5A2110"/>` +
    `<circle r="${r + 2.6}" fill="url(#brass)"/><circle r="${r}" fill="${deep}"/><circle r="${r - 1}" fill="` +
    `${edge}"/><circle cy="${-2 + dn}" r="${r - 2}" fill="url(#btn-${tone})"/><ellipse cy="${-r * 0.42 + dn}` +
    `" rx="${r * 0.72}" ry="${r * 0.42}" fill="url(#gloss)" opacity=".75"/>${at(0, -2 + dn, icon)}</g>`
  );
}
/**
 * The cross is drawn twice, a wider dark one 1.5 lower as the shadow of the white one. It doesn't
 * grow with `r`.
 */
export const closeButton = (r = 23, pressed = false): string =>
  roundButton({
    r,
    tone: 'red',
    pressed,
    icon:
      '<path d="M-8 -8L8 8M8 -8L-8 8" stroke="#570A28" stroke-width="10" stroke-linecap="round" ' +
      'transform="translate(0 1.5)"/>' +
      '<path d="M-8 -8L8 8M8 -8L-8 8" stroke="#fff" stroke-width="6" stroke-linecap="round"/>',
  });
