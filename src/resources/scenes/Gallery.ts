import { display, Node, type Prefab } from '../../engine';
import { COLOR, frame, tabs, text } from '../../kit';
import { longList } from '../../shell/lists/LongList';
import { AppStart } from '../../start/AppStart';
import { type GalleryPage, galleryPages, type Piece } from '../gallery/pages';

const HEAD = 84;

/** One row of pieces over their names. */
function shelf(pieces: readonly Piece[], { width, height }: GalleryPage['cell'], columns: number): Node {
  const cells = pieces.map(({ name, make }, i) => {
    const label = text(name, { y: 14 - height / 2, size: 15, color: COLOR.inkSoft, maxWidth: width - 12 });
    const thing = make();
    const place = new Node({ name, x: (i - (columns - 1) / 2) * width, children: [label] });
    thing.y += 12;
    place.addChild(thing);
    return place;
  });
  return new Node({ name: 'shelf', children: cells });
}

function pageView(page: GalleryPage, width: number, height: number): Node {
  const columns = Math.max(1, Math.floor(width / page.cell.width));
  const shelves = Array.from({ length: Math.ceil(page.pieces.length / columns) }, (_, i) => ({
    pieces: page.pieces.slice(i * columns, (i + 1) * columns),
  }));
  const row = ({ pieces }: { pieces: readonly Piece[] }) => shelf(pieces, page.cell, columns);
  const list = longList({ name: page.name, width, height, pitch: page.cell.height, row, y: -HEAD / 2 });
  list.show(shelves);
  return list.node;
}

/** Everything the game is made of, to look at and to touch: `?scene=Gallery` behind the page's address. */
function gallery(): Node {
  const { width, height } = display;
  const pages = galleryPages();
  const paper = { width: width - 40, height: height - HEAD - 20 };
  const sheet = frame('paper', paper.width, paper.height, { y: -HEAD / 2 }).node;
  const place = new Node('page');
  const show = (index: number) => {
    place.removeAllChildren();
    place.addChild(pageView(pages[index]!, paper.width - 16, paper.height - 12));
  };
  const choice = tabs({
    labels: pages.map(({ name }) => name),
    width: paper.width - 40 - pages.length * 6,
    x: -paper.width / 2 + 20,
    y: height / 2 - HEAD - 12,
    changed: show,
  });
  show(0);
  return new Node({
    name: 'Gallery',
    x: width / 2,
    y: height / 2,
    width,
    height,
    components: [new AppStart()],
    children: [frame('panel-flat', width, height), choice, sheet, place],
  });
}

const scene: Prefab = { create: gallery };
export default scene;
