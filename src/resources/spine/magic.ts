import { clip, effect, joint, type SkeletonData } from '../../engine';
import { burst } from './burst';
import { fade, hidden, pop, without } from './motions';

const SECONDS = 1.5;

/** How a prop thrown at a player lands. */
interface Landing {
  /** What it bursts into; itself in small where nothing else fits. */
  pieces?: readonly string[];
  /** Turned as it lands. */
  rotation?: number;
  scale?: number;
}

/** The thing lands, grows over the head and bursts into seven small ones. */
export function magic(id: number, { pieces, rotation = 0, scale = 1.5 }: Landing = {}): SkeletonData {
  const picture = `magic/magic_icon_${id}`;
  const splash = burst('piece', {
    count: 7,
    pictures: pieces ?? [picture],
    from: 0.45,
    to: 1.35,
    reach: 92,
    fall: 40,
    scale: pieces ? 0.8 : 0.45,
  });
  return effect(
    [joint('glow', { picture: 'light/glow' }), ...splash.joints, joint('thing', { picture, scale, rotation })],
    {
      boom: clip(SECONDS, {
        ...splash.motions,
        glow: { scale: pop(0.3, 0.3), opacity: fade(0.7, 0.5) },
        thing: {
          scale: [
            [0, 0.7],
            [0.14, 1.15, 'sineOut'],
            [0.3, 0.9, 'sineInOut'],
            [0.45, 1.05, 'backOut'],
            [0.9, 1],
            [1.1, 0, 'backIn'],
          ],
          rotation: [
            [0.45, 0],
            [0.55, -9],
            [0.65, 8],
            [0.75, -5],
            [0.85, 0],
          ],
        },
      }),
      // on its way it leans into the flight and trembles
      fly: clip(0.24, {
        glow: hidden,
        ...without(splash.joints),
        thing: {
          rotation: [
            [0, -4],
            [0.12, 4, 'sineInOut'],
            [0.24, -4, 'sineInOut'],
          ],
        },
      }),
    },
  );
}
