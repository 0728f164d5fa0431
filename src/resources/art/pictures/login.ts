import { faceIcon, guestIcon, logo } from '../lib/logo';
import type { Picture } from '../Picture';

export const pictures: Picture[] = [
  { path: 'login/logo', w: 400, h: 290, alone: true, draw: () => logo('Ludra', 'Domino') },
  { path: 'login/logo-korrin', w: 400, h: 290, alone: true, draw: () => logo('Korrin', 'Domino') },
  { path: 'login/logo-orvel', w: 400, h: 290, alone: true, draw: () => logo('Orvel', 'Poker') },
  { path: 'login/logo-vindle', w: 400, h: 290, alone: true, draw: () => logo('Vindle', 'Kartu') },
  { path: 'login/facebook', w: 40, h: 40, draw: () => faceIcon },
  { path: 'login/guest', w: 40, h: 40, draw: () => guestIcon },
];
