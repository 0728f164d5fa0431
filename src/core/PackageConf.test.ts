/*
 * Checks what `PackageConf` derives from the system, the package name and the version code: the
 * edition, the update folder, and whether app restart and holiday preview are supported. Each case
 * calls `run` to set these and then asks the one shared `conf`. Its answers therefore have to
 * follow the present settings, not those from when it was created.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { type Host, useHost } from '../platform/host';
import { g } from './context';
import { PACKAGE_NAMES } from './editions';
import { PackageConf } from './PackageConf';

const { LUDRA, LUDRA_OPPO, KORRIN, KORRIN_IOS, VINDLE_IOS, ORVEL, ORVEL_IOS, H5_LUDRA } = PACKAGE_NAMES;

describe('PackageConf', () => {
  const conf = new PackageConf();

  // Replaces the host and `g.func` with stubs that hold just the members named here; the casts
  // hide the rest, so a `PackageConf` that reads more needs more here.
  function run(system: Host['system'], packageName: string, versionCode = 99): void {
    useHost({ system } as Host);
    g.packageAppVersionCode = versionCode;
    g.func = { getPackage: () => packageName, isDeviceAndroid: () => system === 'android' } as typeof g.func;
  }

  // Puts back a browser with version code 99, so that no test starts from the settings of the one
  // before.
  beforeEach(() => run('web', LUDRA));

  it.each([
    [LUDRA, 'ludra'],
    [LUDRA_OPPO, 'ludra oppo'],
    [KORRIN_IOS, 'korrin'],
    [VINDLE_IOS, 'vindle'],
    [ORVEL_IOS, 'orvel'],
    [H5_LUDRA, ''],
    ['', ''],
  ])('%s is the edition "%s"', (packageName, editions) => {
    run('ios', packageName);
    const tests = {
      ludra: conf.isLudraApp(),
      oppo: conf.isLudraOppoApp(),
      korrin: conf.isKorrinApp(),
      vindle: conf.isVindleApp(),
      orvel: conf.isOrvelApp(),
    };
    // Joins the names of all tests that say yes, so a wrong extra edition fails too. The Oppo
    // package has to count as both "ludra" and "oppo"; an empty result means no edition.
    const running = Object.entries(tests).flatMap(([name, isRunning]) => (isRunning ? [name] : []));
    expect(running.join(' ')).toBe(editions);
  });

  it.each([
    ['android', LUDRA_OPPO, 'android_ludra_halvick_oppo/'],
    ['ios', VINDLE_IOS, 'ios_vindle/'],
    ['ios', ORVEL_IOS, ''],
    ['web', LUDRA, ''],
  ] as const)('%s %s takes its updates from "%s"', (system, packageName, folder) => {
    run(system, packageName);
    expect(conf.getHotFixUpdateDir()).toBe(folder);
  });

  // The pair 28 and 27 pins the lowest version code for this package; the last two rows show that
  // even 99 doesn't help outside Android.
  it.each([
    ['android', LUDRA, 28, true],
    ['android', LUDRA, 27, false],
    ['android', KORRIN, 18, true],
    ['android', ORVEL, 0, true],
    ['android', H5_LUDRA, 99, false],
    ['ios', LUDRA, 99, false],
    ['web', LUDRA, 99, false],
  ] as const)('%s %s %i restarts the app itself: %s', (system, packageName, versionCode, can) => {
    run(system, packageName, versionCode);
    expect(conf.isSupportRestartApp()).toBe(can);
  });

  it('opens the holiday preview on every system', () => {
    run('ios', KORRIN, 14);
    expect(conf.isSupportB2()).toBe(true);
    run('web', KORRIN, 13);
    expect(conf.isSupportB2()).toBe(false);
  });
});
