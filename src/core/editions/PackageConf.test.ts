/*
 * Tries PackageConf on one pretended build after another. `run` puts the system on the host and
 * the package and version code into `g`, then has `g.func` settle the package name; after that the
 * checks ask `conf`. One `conf` serves all cases, because it reads `g` and the host afresh on each
 * call.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { TestHost } from '../../../tests/harness/TestHost';
import { useHost } from '../../platform/host';
import { PACKAGE_NAMES } from '../../shared/packages';
import { configure } from '../configuration/configuration';
import { g } from '../context';
import { Functions } from '../helpers/Functions';
import { NativeSimulator } from '../native/NativeSimulator';
import { PackageConf } from './PackageConf';

const { LUDRA, LUDRA_OPPO, KORRIN, KORRIN_IOS, VINDLE_IOS, ORVEL, ORVEL_IOS, H5_LUDRA } = PACKAGE_NAMES;

describe('PackageConf', () => {
  const host = new TestHost();
  // Can be made before `beforeEach` fills `g.func`, as nothing is looked up until a method is
  // called.
  const conf = new PackageConf();

  function run(system: TestHost['system'], packageName: string, versionCode = 99): void {
    host.system = system;
    g.package = packageName;
    g.packageAppVersionCode = versionCode;
    g.func.setPackageName();
  }

  beforeEach(() => {
    useHost(host);
    configure();
    Object.assign(g, { func: new Functions(), native: new NativeSimulator() });
  });

  // LUDRA_OPPO answers to two tests: `isLudraApp` goes by the edition, `isLudraOppoApp` by the
  // exact package. H5_LUDRA belongs to no edition.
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
    // Words come out in the order of the keys in `tests`, so "ludra oppo" depends on that order.
    const running = Object.entries(tests).flatMap(([name, isRunning]) => (isRunning ? [name] : []));
    expect(running.join(' ')).toBe(editions);
  });

  // The table has no folder for the web, so the answer falls back to empty text.
  it.each([
    ['android', LUDRA_OPPO, 'android_ludra_halvick_oppo/'],
    ['ios', VINDLE_IOS, 'ios_vindle/'],
    ['ios', KORRIN_IOS, 'ios_korrin/'],
    ['ios', ORVEL_IOS, 'ios_orvel/'],
    ['web', LUDRA, ''],
  ] as const)('%s %s takes its updates from "%s"', (system, packageName, folder) => {
    run(system, packageName);
    expect(conf.getHotFixUpdateDir()).toBe(folder);
  });

  // 28 is the lowest passing version for ludra, so 27 fails. H5_LUDRA fails even with 99, having
  // no edition; iOS and web fail before versions are compared.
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

  // This gate isn't bound to Android: Korrin needs 14, so the web case fails for its 13, not for
  // its system.
  it('opens the holiday preview on every system', () => {
    run('ios', KORRIN, 14);
    expect(conf.isSupportB2()).toBe(true);
    run('web', KORRIN, 13);
    expect(conf.isSupportB2()).toBe(false);
  });

  it.each([
    ['?edition=korrin', KORRIN],
    ['?edition=LUDRA_OPPO', LUDRA_OPPO],
    [`?edition=${ORVEL}`, ORVEL],
    ['?edition=chess', LUDRA],
  ])('a page opened with "%s" runs %s', (query, packageName) => {
    host.address = `http://127.0.0.1/${query}`;
    run('web', LUDRA);
    expect(g.func.getPackage()).toBe(packageName);
  });
});
