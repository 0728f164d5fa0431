import type { Routes } from '../web/route';
import type { Feature, Services } from './Feature';
import { redDots } from './redDots';
import { signIn } from './signIn';
import { wallet } from './wallet';

/** Every feature of the web API; a new one is added here. */
const FEATURES: ((services: Services) => Feature)[] = [wallet];

export function createRoutes(services: Services): Routes {
  const features = FEATURES.map((create) => create(services));
  const all = [...features, redDots(features)];
  return Object.assign({}, ...[...all, signIn(services, all)].map(({ routes }) => routes));
}
