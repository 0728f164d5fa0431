import type { Routes } from '../web/route';
import { chest } from './chest';
import { dailySignIn } from './dailySignIn';
import type { Feature, Services } from './Feature';
import { gifts } from './gifts';
import { mail } from './mail';
import { people } from './people';
import { props } from './props';
import { redDots } from './redDots';
import { reports } from './reports';
import { results } from './results';
import { rooms } from './rooms';
import { settings } from './settings';
import { sharing } from './sharing';
import { signIn } from './signIn';
import { switches } from './switches';
import { uploadedPictures } from './uploadedPictures';
import { wallet } from './wallet';

/** Every feature of the web API; a new one is added here. */
const FEATURES: ((services: Services) => Feature)[] = [
  wallet,
  chest,
  dailySignIn,
  gifts,
  mail,
  people,
  props,
  reports,
  results,
  rooms,
  settings,
  sharing,
  switches,
  uploadedPictures,
];

export function createRoutes(services: Services): Routes {
  const features = FEATURES.map((create) => create(services));
  const all = [...features, redDots(features)];
  return Object.assign({}, ...[...all, signIn(services, all)].map(({ routes }) => routes));
}
