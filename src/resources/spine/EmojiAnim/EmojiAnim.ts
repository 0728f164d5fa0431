import { type ClipData, clip, effect, type JointMotion, joint, type NumberKey } from '../../../engine';
import { fade } from '../motions';

const SECONDS = 2.2;
const BEGIN = 0.35;
const END = 1.9;

/** There and back again as often as there is time for. */
const swings = (period: number, from: number, to: number): NumberKey[] => {
  const halves = Math.floor((END - BEGIN) / period) * 2;
  const middle = (i: number): NumberKey => [BEGIN + (i * period) / 2, i % 2 ? to : from, 'sineInOut'];
  return [[BEGIN - 0.05, 0], ...Array.from({ length: halves }, (_, i) => middle(i)), [END, 0, 'sineInOut']];
};

const laugh: JointMotion = { y: swings(0.26, 0, 9), rotation: swings(0.52, -5, 5) };
const tremble: JointMotion = { x: swings(0.12, -3, 3), rotation: swings(0.24, -2, 2) };
const tilt: JointMotion = { rotation: swings(1.1, 0, 14) };
const sway: JointMotion = { rotation: swings(1.5, -9, 9), y: swings(1.5, 0, -5) };
const jump: JointMotion = { y: swings(0.5, 0, 22), rotation: swings(1, -10, 10) };

/** What each chat emoji does, by its id. */
const MOODS: Record<number, JointMotion> = {
  1: laugh,
  2: laugh,
  3: jump,
  4: tilt,
  5: tilt,
  6: jump,
  7: jump,
  8: tilt,
  9: sway,
  11: sway,
  12: tremble,
  14: tremble,
  15: tremble,
  16: sway,
};

const play = (id: string, mood: JointMotion): ClipData =>
  clip(SECONDS, {
    face: {
      ...mood,
      picture: [[0, `emoji/chatEmojiBubble_${id}`]],
      scale: [
        [0, 0.2],
        [0.3, 1.2, 'backOut'],
        [END, 1.2],
        [SECONDS, 0.6, 'backIn'],
      ],
      opacity: fade(SECONDS - 0.15, 0.15),
    },
  });

/** Emoji over the heads: "play" and the emoji's id. */
export default effect(
  [joint('face')],
  Object.fromEntries(Object.entries(MOODS).map(([id, mood]) => [`play${id}`, play(id, mood)])),
);
