import { faceIcon, guestIcon, logo, logoCards } from '../lib/logo';
import type { Picture } from '../Picture';

const orvelHand = () => logoCards(['10', 'heart'], ['J', 'heart'], ['Q', 'heart'], ['K', 'heart'], ['A', 'heart']);
const vindleHand = () => logoCards(['5', 'club'], ['Q', 'heart'], ['A', 'spade'], ['7', 'diamond'], ['J', 'club']);

export const pictures: Picture[] = [
  { path: 'login/logo', w: 400, h: 290, alone: true, draw: () => logo('Ludra', 'Domino') },
  { path: 'login/logo-korrin', w: 400, h: 290, alone: true, draw: () => logo('Korrin', 'Domino') },
  { path: 'login/logo-orvel', w: 400, h: 290, alone: true, draw: () => logo('Orvel', 'Poker', orvelHand()) },
  { path: 'login/logo-vindle', w: 400, h: 290, alone: true, draw: () => logo('Vindle', 'Kartu', vindleHand()) },
  { path: 'login/facebook', w: 40, h: 40, draw: () => faceIcon },
  { path: 'login/guest', w: 40, h: 40, draw: () => guestIcon },
];
