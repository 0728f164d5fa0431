import { Node, type NodeOptions, Skeleton } from '../../../engine';
import { frame, text } from '../../../kit';

export const BUBBLE = { width: 300, height: 74 };

/** Taps on what is to be touched. */
export function guideFinger(place: NodeOptions = {}): Node {
  const pointing = new Skeleton('spine/UserGuideFinger/UserGuideFinger', { clip: 'play' });
  return new Node({ name: 'finger', z: 20, ...place, components: [pointing] });
}

/** Says why. */
export function guideBubble(words = '', place: NodeOptions = {}): Node {
  const { width, height } = BUBBLE;
  return new Node({
    ...{ name: 'ExchangeGuideRole', z: 19 },
    ...place,
    children: [frame('paper', width, height), text(words, { name: 'desc_label', size: 20, wrapWidth: width - 36 })],
  });
}
