import { CLOTHES, HAIR, HATS, scarfBack, scarfFront } from './clothes';
import { both, FACES, type Features, features, INK, line, outline, path, SKIN, solid } from './faces';
import { frangipani } from './ornaments';
import { mix } from './palette';
import { at } from './svg';

/** Who somebody is: mix them freely. Colours end in C, those of cloth are `cloth` and `cloth2`. */
export interface Person extends Features {
  face?: keyof typeof FACES;
  hair?: keyof typeof HAIR;
  hairC?: string;
  hat?: keyof typeof HATS;
  hatC?: string;
  hatC2?: string;
  /** A head scarf, plain or with a long end over the shoulder. */
  scarf?: 1 | 2;
  wear?: keyof typeof CLOTHES;
  cloth?: string;
  cloth2?: string;
  beard?: 'full' | 'stubble' | 'moustache' | 'goatee';
  glasses?: 'round' | 'square' | 'dark';
  glassC?: string;
  browC?: string;
  earring?: string;
  /** Behind the right or the left ear. */
  flower?: 1 | -1;
  bg?: string;
  /** Head and shoulders alone, nothing behind them. */
  bgOff?: boolean;
  /** The head alone, for a body drawn elsewhere. */
  bare?: boolean;
}

const USUAL = {
  skin: 'a',
  face: 'oval',
  hair: 'short',
  hairC: '#2E1A2E',
  hatC: '#D2A14A',
  hatC2: '#FFF3DA',
  wear: 'koko',
  cloth: '#2470DB',
  cloth2: '#FFD470',
  bg: '#FFB347',
} as const;
type Whole = Person & Required<Pick<Person, keyof typeof USUAL>>;

/** A head with shoulders in a box of 100 x 100: eyes at y -2, the chin at about 24. */
export function person(given: Person): string {
  const p: Whole = { ...USUAL, ...given };
  const hair = HAIR[p.scarf ? 'none' : p.hair];
  const [width] = FACES[p.face];
  // hair and hats are drawn for a head 24 wide at the eyes
  const fitted = (drawing: string) => `<g transform="scale(${+(width / 24).toFixed(3)} 1)">${drawing}</g>`;
  return [
    !p.bgOff && `<circle r="50" fill="${p.bg}"/><circle r="50" fill="url(#glow-white)" opacity=".55"/>`,
    p.scarf ? scarfBack(p.cloth) : hair.back && fitted(hair.back(p.hairC)),
    !p.bare && path('M-9.5 14H9.5V30Q0 38 -9.5 30Z', SKIN[p.skin][2]),
    !p.bare && !p.scarf && CLOTHES[p.wear](p.cloth, p.cloth2),
    !p.scarf && ears(p),
    hair.skull && path(`M${-width} -6C${-width} -44 ${width} -44 ${width} -6Z`, SKIN[p.skin][0]),
    path(outline(FACES[p.face]), `url(#skin-${p.skin})`),
    beardUnderFeatures(p),
    features({ ...p, brow: browColour(p), lip: p.lip ?? (p.fem ? '#D8435A' : '') }),
    beardOverFeatures(p),
    p.scarf ? scarfFront(p.cloth, p.cloth2, p.scarf) : hair.front && fitted(hair.front(p.hairC)),
    p.glasses && glasses(p.glasses, p.glassC ?? INK),
    p.hat && fitted(HATS[p.hat](p.hatC, p.hatC2)),
    p.earring && earrings(width, p.earring),
    p.flower && at(p.flower * (width - 1), -22, frangipani(10)),
  ]
    .filter(Boolean)
    .join('');
}

const browColour = (p: Whole) => (p.hair === 'none' || p.scarf ? INK : (p.browC ?? mix(p.hairC, '#2A0F18', 0.35)));

function ears({ skin, face }: Whole): string {
  const [, shade, lines] = SKIN[skin];
  const [x] = FACES[face];
  return both(
    `<ellipse cx="${x + 0.2}" cy="-1" rx="4.8" ry="6.6" fill="${shade}"/>` +
      `<ellipse cx="${x + 0.6}" cy="-1" rx="2.3" ry="3.6" fill="${lines}" opacity=".45"/>`,
  );
}

/** Beards that follow the jaw lie under the mouth. */
function beardUnderFeatures({ beard, face, hairC }: Whole): string {
  const [w, cheeks, jaw, , chin] = FACES[face];
  if (beard === 'full')
    return path(
      `M${-w} -4C${-w + 2} 4 -15 5 -11 8.5Q0 4.5 11 8.5C15 5 ${w - 2} 4 ${w} -4C${cheeks + 1} 14 ${jaw + 1} ${chin + 4}` +
        ` 0 ${chin + 4}C${-jaw - 1} ${chin + 4} ${-cheeks - 1} 14 ${-w} -4Z`,
      hairC,
    );
  if (beard === 'stubble')
    return path(
      `M${-w} 0C-16 6 -13 8 -10 9.5Q0 6 10 9.5C13 8 16 6 ${w} 0C${cheeks} 12 ${jaw} ${chin} 0 ${chin}` +
        `C${-jaw} ${chin} ${-cheeks} 12 ${-w} 0Z`,
      hairC,
      'opacity=".2"',
    );
  return '';
}

const MOUSTACHE = 'M0 8C-4 6.5 -11 7.5 -14 13C-9 14 -4 13 0 11C4 13 9 14 14 13C11 7.5 4 6.5 0 8Z';

function beardOverFeatures({ beard, hairC }: Whole): string {
  if (beard !== 'moustache' && beard !== 'goatee') return '';
  const chin = beard === 'goatee' ? path('M-5.5 21Q0 19.5 5.5 21Q5 29 0 30Q-5 29 -5.5 21Z', hairC) : '';
  return solid(MOUSTACHE, hairC) + chin;
}

function glasses(kind: 'round' | 'square' | 'dark', colour: string): string {
  if (kind === 'dark') {
    const glass = path('M1 -6H18Q19 6 10 6Q2 6 1 -6Z', '#2A1B47') + line('M5 -3L9 -3', '#fff', 1.6, 'opacity=".6"');
    return both(glass) + line('M-2 -5H2', '#2A1B47', 2.5);
  }
  const look = `fill="#fff" fill-opacity=".16" stroke="${colour}" stroke-width="2"`;
  const glass =
    kind === 'round'
      ? `<circle cx="9.8" cy="-1.6" r="8.6" ${look}/>`
      : `<rect x="1.6" y="-8.6" width="16.8" height="13.6" rx="4" ${look}/>`;
  return both(glass) + line('M-1.5 -3Q0 -4 1.5 -3', colour, 2);
}

const earrings = (x: number, colour: string) =>
  both(
    `<circle cx="${x + 1.5}" cy="7.5" r="2.6" fill="${colour}"/><circle cx="${x + 1}" cy="6.8" r=".9" fill="#fff"/>`,
  );
