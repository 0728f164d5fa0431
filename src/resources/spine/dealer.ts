import { type JointData, joint } from '../../engine';
import { DEALER_PARTS, type DealerPart } from '../art/dealerParts';

type Place = readonly [x: number, y: number];

/**
 * Puts the dealer's parts on their joints. Give the body first; what hangs on a part turns with it. Pictures lie under
 * `folder`, those of her clothes under `clothes`, drawn `scale` times as large as the table of parts says.
 */
export function dealerJoints(
  parts: readonly [name: DealerPart, parent?: DealerPart][],
  { folder, clothes = folder, scale }: { folder: string; clothes?: string; scale: number },
): JointData[] {
  return parts.map(([name, parent]) => {
    const { x, y, w, h, joint: pin } = DEALER_PARTS[name];
    const from: Place = parent ? DEALER_PARTS[parent].joint : [0, 0];
    return joint(name, {
      parent,
      picture: `${name === 'body' || name.startsWith('arm') ? clothes : folder}/${name}`,
      x: (pin[0] - from[0]) * scale,
      y: (from[1] - pin[1]) * scale,
      anchorX: (pin[0] - x) / w + 0.5,
      anchorY: 0.5 - (pin[1] - y) / h,
    });
  });
}
