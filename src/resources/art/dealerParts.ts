/**
 * How the dealer's parts fit together, in units of her head (0, 0 = between her eyes, y down): the middle and the size
 * of each picture, and the joint it turns about. Pictures under dealer/ are 3 times as large, those under table-dealer/
 * 1.16 times. From back to front: body, head, right arm and hand, left arm and hand.
 */
export const DEALER_PARTS = {
  body: part(0, 82, 84, 142, 0, 152),
  head: part(6, -10, 92, 92, 0, 26),
  'head-smiling': part(6, -10, 92, 92, 0, 26),
  'head-kissing': part(6, -10, 92, 92, 0, 26),
  'head-shut': part(6, -10, 92, 92, 0, 26),
  'head-smiling-shut': part(6, -10, 92, 92, 0, 26),
  'arm-left-waving': part(-44, 68, 50, 66, -31, 46),
  'arm-left-resting': part(-28, 76, 50, 86, -31, 46),
  'arm-left-kissing': part(-38, 68, 40, 66, -31, 46),
  'arm-right-resting': part(28, 76, 50, 86, 31, 46),
  'arm-right-holding': part(30, 74, 46, 82, 31, 46),
  'hand-waving': part(-51, 35, 44, 48, -51, 55),
  'hand-kissing': part(-50, 36, 44, 32, -38, 48),
  'hand-left-resting': part(-3, 111, 36, 24, -17, 109),
  'hand-right-resting': part(3, 111, 36, 24, 17, 109),
  'hand-holding': part(11, 88, 42, 44, 22, 101),
  'hand-holding-cards': part(11, 86, 54, 50, 22, 101),
  hearts: part(-62, 5, 36, 50, -50, 30),
};

export type DealerPart = keyof typeof DEALER_PARTS;

interface Part {
  x: number;
  y: number;
  w: number;
  h: number;
  joint: readonly [x: number, y: number];
}

function part(x: number, y: number, w: number, h: number, jointX: number, jointY: number): Part {
  return { x, y, w, h, joint: [jointX, jointY] };
}
