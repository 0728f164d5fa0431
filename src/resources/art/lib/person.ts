import { CLOTHES, HAIR, HATS, scarfBack, scarfFront } from './clothes';
import { both, FACES, type Features, features, INK, line, outline, path, SKIN, solid } from './faces';
import { frangipani } from './ornaments';
import { mix } from './palette';
import { at } from './svg';

// p: skin a-d, face, hair + hairC, hat + hatC, scarf (1 or 2), wear + cloth + cloth2, fem, mood, eyes, old, beard, glasses, bg
export interface Person extends Features {
  face?: keyof typeof FACES;
  hair?: keyof typeof HAIR;
  hairC?: string;
  hat?: keyof typeof HATS;
  hatC?: string;
  hatC2?: string;
  scarf?: 1 | 2;
  wear?: keyof typeof CLOTHES;
  cloth?: string;
  cloth2?: string;
  beard?: 'full' | 'stubble' | 'moustache' | 'goatee';
  glasses?: 'round' | 'square' | 'dark';
  glassC?: string;
  browC?: string;
  earring?: string;
  flower?: 1 | -1;
  bg?: string;
  /** Head and shoulders alone, nothing behind them. */
  bgOff?: boolean;
  /** The head alone, for a body drawn elsewhere. */
  bare?: boolean;
}
export function person(p: Person): string {
  const {
    skin = 'a',
    face = 'oval',
    hair = 'short',
    hairC = '#2E1A2E',
    hat,
    hatC = '#D2A14A',
    hatC2 = '#FFF3DA',
    scarf,
    wear = 'koko',
    bare,
  } = p;
  const {
    cloth = '#2470DB',
    cloth2 = '#FFD470',
    fem = false,
    beard,
    glasses,
    earring,
    flower,
    bg = '#FFB347',
    bgOff,
  } = p;
  const [, m, d] = SKIN[skin],
    F = FACES[face],
    H = HAIR[scarf ? 'none' : hair],
    k = F[0] / 24,
    wide = (s: string) => `<g transform="scale(${+k.toFixed(3)} 1)">${s}</g>`;
  let s = bgOff ? '' : `<circle r="50" fill="${bg}"/><circle r="50" fill="url(#glow-white)" opacity=".55"/>`;
  if (scarf) s += scarfBack(cloth);
  else if (H.back) s += wide(H.back(hairC));
  if (!bare) s += path('M-9.5 14H9.5V30Q0 38 -9.5 30Z', d) + (scarf ? '' : CLOTHES[wear](cloth, cloth2));
  if (!scarf)
    s += both(
      `<ellipse cx="${F[0] + 0.2}" cy="-1" rx="4.8" ry="6.6" fill="${m}"/><ellipse cx="${F[0] + 0.6}` +
        `" cy="-1" rx="2.3" ry="3.6" fill="${d}" opacity=".45"/>`,
    );
  if (H.skull) s += path(`M${-F[0]} -6C${-F[0]} -44 ${F[0]} -44 ${F[0]} -6Z`, SKIN[skin][0]);
  s += path(outline(F), `url(#skin-${skin})`);
  if (beard === 'full')
    s += path(
      `M${-F[0]} -4C${-F[0] + 2} 4 -15 5 -11 8.5Q0 4.5 11 8.5C15 5 ${F[0] - 2} 4 ${F[0]} -4C${F[1] + 1} 14 ` +
        `${F[2] + 1} ${F[4] + 4} 0 ${F[4] + 4}C${-F[2] - 1} ${F[4] + 4} ${-F[1] - 1} 14 ${-F[0]} -4Z`,
      hairC,
    );
  if (beard === 'stubble')
    s += path(
      `M${-F[0]} 0C-16 6 -13 8 -10 9.5Q0 6 10 9.5C13 8 16 6 ${F[0]} 0C${F[1]} 12 ${F[2]} ${F[4]} 0 ${F[4]}C` +
        `${-F[2]} ${F[4]} ${-F[1]} 12 ${-F[0]} 0Z`,
      hairC,
      'opacity=".2"',
    );
  s += features({
    ...p,
    brow: hair === 'none' || scarf ? INK : p.browC || mix(hairC, '#2A0F18', 0.35),
    lip: p.lip ?? (fem ? '#D8435A' : ''),
  });
  if (beard && beard !== 'stubble' && beard !== 'full')
    s += solid('M0 8C-4 6.5 -11 7.5 -14 13C-9 14 -4 13 0 11C4 13 9 14 14 13C11 7.5 4 6.5 0 8Z', hairC);
  if (beard === 'goatee') s += path('M-5.5 21Q0 19.5 5.5 21Q5 29 0 30Q-5 29 -5.5 21Z', hairC);
  if (scarf) s += scarfFront(cloth, cloth2, scarf);
  else if (H.front) s += wide(H.front(hairC));
  if (glasses)
    s +=
      glasses === 'dark'
        ? both(path('M1 -6H18Q19 6 10 6Q2 6 1 -6Z', '#2A1B47') + line('M5 -3L9 -3', '#fff', 1.6, 'opacity=".6"')) +
          line('M-2 -5H2', '#2A1B47', 2.5)
        : both(
            '<' +
              (glasses === 'round'
                ? 'circle cx="9.8" cy="-1.6" r="8.6"'
                : 'rect x="1.6" y="-8.6" width="16.8" height="13.6" rx="4"') +
              ` fill="#fff" fill-opacity=".16" stroke="${p.glassC || INK}" stroke-width="2"/>`,
          ) + line('M-1.5 -3Q0 -4 1.5 -3', p.glassC || INK, 2);
  if (hat) s += wide(HATS[hat](hatC, hatC2));
  if (earring)
    s += both(
      `<circle cx="${F[0] + 1.5}" cy="7.5" r="2.6" fill="${earring}"/><circle cx="${F[0] + 1}` +
        '" cy="6.8" r=".9" fill="#fff"/>',
    );
  if (flower) s += at(flower * (F[0] - 1), -22, frangipani(10));
  return `<g>${s}</g>`;
}
