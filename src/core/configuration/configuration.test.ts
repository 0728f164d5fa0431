/*
 * Checks how `configure` carries the build's settings to `g`: the choice of environment, the
 * review server and the stop-test password. Each test calls `useConfig` before `configure`, which
 * copies the settings as they are then.
 */
import { afterEach, expect, it } from 'vitest';
import { config, useConfig } from '../../shared/config';
import { g } from '../context';
import { configure } from './configuration';

const original = config;
const environments = {
  ...original.environments,
  pub: { baseUrl: 'https://beta.example.com/', updateBaseDomain: 'https://files.example.com/' },
};

afterEach(() => useConfig(original));

it('changes to a described environment only', () => {
  useConfig({ ...original, environments });
  configure();
  expect(g.selectEnvDomain('pub')).toBe(true);
  expect(g.selectEnvDomain('moon')).toBe(false);
  // Every plain object inherits `toString`, so this fails if the lookup accepts more than own
  // keys.
  expect(g.selectEnvDomain('toString')).toBe(false);
  // The refused names came after "pub", so this also proves that they changed nothing.
  expect([g.baseUrl, g.updateBaseDomain]).toEqual(Object.values(environments.pub));
});

it('sends a review build to the review server', () => {
  useConfig({ ...original, isReviewEnv: true, baseUrlTest: 'https://review.example.com/' });
  configure();
  expect(g.baseUrl).toBe('https://review.example.com/');
});

it.each([
  ['', '', false],
  ['secret', 'secret', true],
  ['secret', '', false],
])('with the stop-test password "%s", "%s" is accepted: %s', (stopTestPassword, typed, isAccepted) => {
  useConfig({ ...original, stopTestPassword });
  configure();
  expect(g.checkPwd(typed)).toBe(isAccepted);
});
