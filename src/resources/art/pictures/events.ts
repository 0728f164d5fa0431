import { WIDEST } from '../../../engine/resources/manifest';
import { feastMeadow, feastRoad, grilledFish, prayerNight, satay, starCell } from '../lib/feasts';
import { lobbyIcons } from '../lib/lobbyIcons';
import { boxLid, plainBox } from '../lib/magicParts';
import { rays } from '../lib/ornaments';
import { snowBooth, snowball, snowCurtain, snowMarket, snowRoof } from '../lib/snow';
import type { Picture } from '../Picture';

const scene = (path: string, draw: (width: number) => string): Picture => ({
  path,
  w: WIDEST,
  h: 640,
  draw: () => draw(WIDEST),
  density: 1.5,
  alone: true,
});

export const pictures: Picture[] = [
  scene('events/night', prayerNight),
  scene('events/meadow', feastMeadow),
  scene('events/snow-market', snowMarket),
  { path: 'events/snow-booth', w: 620, h: 460, draw: () => snowBooth([-44, 58, 160]), density: 1.5, alone: true },
  { path: 'events/snow-roof', w: 640, h: 100, draw: snowRoof },
  { path: 'events/snow-curtain', w: 520, h: 336, draw: () => snowCurtain(520, 336), density: 1 },
  { path: 'events/snowball-1', w: 64, h: 68, draw: () => snowball(false) },
  { path: 'events/snowball-2', w: 96, h: 102, draw: () => snowball(true) },
  { path: 'events/snow-box', w: 80, h: 62, draw: () => plainBox('blue') },
  { path: 'events/snow-lid', w: 90, h: 56, draw: () => boxLid('blue') },
  { path: 'events/road', w: 980, h: 400, draw: feastRoad, density: 1.5, alone: true },
  { path: 'events/star', w: 156, h: 160, draw: () => starCell(false) },
  { path: 'events/star-on', w: 170, h: 170, draw: () => starCell(true) },
  {
    path: 'events/rays',
    w: 190,
    h: 190,
    draw: () => `<circle r="94" fill="url(#glow-lantern)"/>${rays(94, 12, 0.8, 'url(#sun-ray)')}`,
  },
  { path: 'events/prop-1', w: 64, h: 72, draw: satay },
  { path: 'events/prop-2', w: 64, h: 72, draw: grilledFish },
  { path: 'events/prop-3', w: 64, h: 72, draw: lobbyIcons.feast },
];
