import { lantern } from '../lib/lanterns';
import { rays, spark } from '../lib/ornaments';
import { beam } from '../lib/tableParts';
import type { Picture } from '../Picture';

/** Light that is laid over or behind things, stretched to their size. */
export const pictures: Picture[] = [
  {
    path: 'light/glow',
    w: 256,
    h: 256,
    density: 1,
    draw: () => '<circle r="128" fill="url(#glow-lantern)"/>',
  },
  { path: 'light/rays', w: 1080, h: 1080, density: 0.5, alone: true, draw: () => rays(540, 16, 1, 'url(#ray-fade)') },
  { path: 'light/beam', w: 90, h: 142, density: 1, draw: beam },
  { path: 'light/spark', w: 32, h: 32, draw: () => spark(0, 0, 15) },
  { path: 'light/lantern', w: 72, h: 136, draw: lantern },
];
