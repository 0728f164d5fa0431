import { loader, Node, pictures, Skeleton } from '../../engine';
import {
  button,
  COLOR,
  check,
  closeButton,
  type FrameKind,
  frame,
  goldTitle,
  heading,
  input,
  picture,
  pill,
  progressBar,
  redDot,
  ribbon,
  roundButton,
  slider,
  tabs,
  text,
  title,
  toggle,
} from '../../kit';
import { cardDeck } from '../../shared/cards';
import { dominoCard } from '../../table/cards/DominoCard';
import { openPoker } from '../../table/cards/Poker';
import { openings } from './windows';

/** A part of the gallery: pieces of one size, made when they come into view. */
export interface GalleryPage {
  name: string;
  cell: { width: number; height: number };
  pieces: readonly Piece[];
}

export interface Piece {
  name: string;
  make(): Node;
}

type Made = Node | { node: Node };

const piece = (name: string, make: () => Made): Piece => ({
  name,
  make() {
    const made = make();
    return made instanceof Node ? made : made.node;
  },
});

const TONES = ['green', 'amber', 'blue', 'plum', 'red', 'grey'] as const;
const ROUND = ['green', 'amber', 'blue', 'plum', 'red'] as const;
const FRAMES: readonly FrameKind[] = [
  'window',
  'panel',
  'panel-flat',
  'bar',
  'paper',
  'row',
  'row-on',
  'well',
  'plate',
  'pill',
  'pill-green',
  'pill-amber',
  'pill-red',
  'pill-grey',
  'pill-blue',
  'toast',
  'tab',
  'tab-on',
  'progress',
  'progress-dark',
];

const buttons: GalleryPage = {
  name: 'Klik',
  cell: { width: 230, height: 124 },
  pieces: [
    ...TONES.map((tone) => piece(tone, () => button({ label: 'Main', tone, width: 190 }))),
    piece('nonaktif', () => button({ label: 'Klaim', width: 190, interactable: false })),
    ...ROUND.map((tone) => piece(`bundar ${tone}`, () => roundButton({ icon: 'icon/plus', tone }))),
    piece('tutup', () => closeButton(() => {})),
  ],
};

const controls: GalleryPage = {
  name: 'Atur',
  cell: { width: 460, height: 110 },
  pieces: [
    piece('toggle', () => toggle({ isChecked: true })),
    piece('check', () => check({ isChecked: true })),
    piece('slider', () => slider({ width: 280, progress: 0.6 })),
    piece('progress', () => progressBar({ width: 280, progress: 0.4, label: '40%' })),
    piece('progress amber', () => progressBar({ width: 280, tone: 'amber', progress: 0.7, label: 'LV 12' })),
    piece('input', () => input({ width: 320, placeholder: 'Tulis di sini' })),
    piece('tabs', () => tabs({ labels: ['Chip', 'Alat', 'Hadiah'], width: 400, x: -200, y: -24 })),
    piece('pill', () => pill({ width: 200, height: 36, icon: 'kit/coin', label: '128.52M' })),
    piece('ribbon', () => ribbon('+50%')),
    piece('red dot', () => redDot({ count: 3 })),
    piece('heading', () => heading('Kartu terbesar', 400)),
    piece('title', () => title('987.65B', { size: 40, color: COLOR.amount })),
    piece('gold title', () => goldTitle('Selamat!')),
    piece('text', () => text('Ayo, cepat!', { size: 24, color: COLOR.ink })),
  ],
};

const frames: GalleryPage = {
  name: 'Papan',
  cell: { width: 230, height: 150 },
  pieces: FRAMES.map((kind) => piece(kind, () => frame(kind, 170, 84))),
};

/** Windows stack, wait and close as they do in the game. */
const windows: GalleryPage = {
  name: 'Buka',
  cell: { width: 262, height: 110 },
  pieces: openings.map(({ name, open }) => piece(name, () => button({ label: 'Buka', width: 190, click: open }))),
};

const HALVES = [0, 1, 2, 3, 4, 5, 6];

const tiles: GalleryPage = {
  name: 'Balok',
  cell: { width: 112, height: 176 },
  pieces: HALVES.flatMap((top) =>
    HALVES.slice(top).map((bottom) => piece(`${top} ${bottom}`, () => dominoCard((top << 4) | bottom))),
  ),
};

const cards: GalleryPage = {
  name: 'Kartu',
  cell: { width: 112, height: 160 },
  pieces: cardDeck.map((card) => piece(card.toString(16), () => openPoker(card).node)),
};

/** Small pictures as they are, large ones as far as they fit. */
function drawn(name: string, folders: readonly string[], size: number): GalleryPage {
  const paths = folders.flatMap((folder) => pictures.paths(folder));
  const fitting = (path: string) => {
    const { width, height } = pictures.frame(path)!;
    return picture(path, { scale: Math.min(1, size / width, size / height) });
  };
  return {
    name,
    cell: { width: size + 22, height: size + 46 },
    pieces: paths.map((path) => piece(path.split('/').at(-1)!, () => fitting(path))),
  };
}

const FIGURE = { width: 210, height: 160 };

/** Each plays all its clips in turn. */
function animations(): GalleryPage {
  return {
    name: 'Gerak',
    cell: { width: 224, height: 220 },
    pieces: loader.paths('skeleton').flatMap((path) => {
      const [folder, name] = path.split('/').slice(-2);
      return folder && /^[A-Z]/.test(name!) ? [piece(name!, () => performer(path))] : [];
    }),
  };
}

function performer(path: string): Node {
  const skeleton = new Skeleton();
  const figure = new Node({ name: 'figure', components: [skeleton] });
  loader.load('skeleton', path, (data) => {
    if (!data || !figure.isValid) return;
    const clips = Object.keys(data.clips);
    const play = (index: number) =>
      skeleton.play(0, clips[index % clips.length]!, false, () => skeleton.scheduleOnce(() => play(index + 1), 0.6));
    skeleton.setData(data);
    fitFigure(figure);
    play(0);
  });
  return new Node({ name: 'performer', children: [figure] });
}

/** Whole and in the middle, wherever its origin lies. */
function fitFigure(figure: Node): void {
  const parts = (node: Node): Node[] => [node, ...node.children.flatMap(parts)];
  const corners = parts(figure).flatMap((part) =>
    [0, 1].map((end) =>
      figure.from(part, { x: (end - part.anchorX) * part.width, y: (end - part.anchorY) * part.height }),
    ),
  );
  const reach = (along: 'x' | 'y') => {
    const ends = corners.map((corner) => corner[along]);
    const [least, most] = [Math.min(...ends), Math.max(...ends)];
    return { length: most - least, middle: (least + most) / 2 };
  };
  const [x, y] = [reach('x'), reach('y')];
  const scale = Math.min(1, FIGURE.width / x.length, FIGURE.height / y.length);
  figure.scale = scale;
  figure.setPosition(-scale * x.middle, -scale * y.middle);
}

export const galleryPages = (): GalleryPage[] => [
  buttons,
  controls,
  frames,
  windows,
  tiles,
  cards,
  drawn('Chip', ['chip/', 'texture/package/payment/'], 100),
  drawn('Orang', ['people/', 'dealer/'], 110),
  drawn('Ikon', ['icon/', 'magic/', 'prize/'], 90),
  drawn('Meja', ['scene/'], 300),
  animations(),
];
