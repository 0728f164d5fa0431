import { type Node, Skeleton } from '../../engine';
import { COLOR, FRAME_ROOM, GAME_OUTLINE, goldTitle, picture, TONE_OUTLINE, text, title as words } from '../../kit';
import type { EntryLayout, EntryLook } from './entryLayouts';

const LEAN = -5.7;
/** The size for which the entries' animation is made. */
const USUAL = { width: 232, height: 190 };

/** Builds an entry's looks: the board below, the picture on the animation's joint, the name on top. */
export function dressEntry(node: Node, anim: Node, { width, height, look, clip }: EntryLayout): void {
  node.setSize(width, height);
  if (look.board) node.addChild(picture(look.board, { name: 'board' }).node, -1);
  if (look.call) addCall(node, look.call);
  anim.scale = Math.min(width / USUAL.width, height / USUAL.height);
  const { x, y, scale } = look.heroAt ?? { x: 0, y: 0, scale: 1 };
  const hero = picture(look.hero, { name: 'picture', x: x / anim.scale, y: y / anim.scale, scale: scale / anim.scale });
  anim.component(Skeleton).attach('hero', hero.node);
  addName(node, look);
  if (typeof clip !== 'string') addLevel(node, look);
}

function addName(node: Node, { hue, title, titleAt, sub, isLeaning }: EntryLook): void {
  if (!title || !titleAt) return;
  const { x, y, size, width: maxWidth } = titleAt;
  const outline = GAME_OUTLINE[hue];
  const lines = [goldTitle(title, { x, y, size, maxWidth, outline, outlineWidth: size > 40 ? 8 : 6.5 })];
  if (sub) {
    const below = y - size / 2 - (size > 50 ? 4 : 12);
    const look = { name: 'sub', size: 17, color: COLOR.white, outline, outlineWidth: 3.5 };
    lines.push(text(sub, { ...look, x: x - 3, y: below }));
  }
  for (const line of lines) {
    if (isLeaning) line.node.skewX = LEAN;
    node.addChild(line.node, 2);
  }
}

/** The level with which the game opens, over its padlock. */
function addLevel(node: Node, { hue }: EntryLook): void {
  const look = { size: 20, color: COLOR.white, outline: GAME_OUTLINE[hue] };
  node.addChild(text('', { name: 'level', y: 56, ...look, node: { active: false } }).node, 2);
}

/** The look of the hero button; the whole entry is what can be pressed. */
function addCall(node: Node, { x, y, width, height, size, wordsX = 0 }: NonNullable<EntryLook['call']>): void {
  const face = { width: width + 2 * FRAME_ROOM, height: height + 2 * FRAME_ROOM };
  const label = words('Main Sekarang', { x: wordsX, y: 3, size, color: COLOR.white, outline: TONE_OUTLINE.amber });
  node.addChild(picture('kit/button-hero-amber', { name: 'call', x, y, ...face, children: [label] }).node, -1);
}
