import { host } from '../../platform/host';
import { config, type EditionName, type EditionPages } from '../../shared/config';
import { editionOf, PACKAGE_NAMES } from '../../shared/packages';
import { g } from '../context';
import { EDITION_CONFIGS, type EditionConfig, FEATURE_GATES, type FeatureGate } from './editions';

declare module '../context' {
  interface Context {
    packageConf: PackageConf;
    /** The installed app's version code; 0 when the phone gives none. */
    packageAppVersionCode: number;
  }
}

const MAKERS: Record<EditionName, string> = {
  ludra: 'Domino Ludra',
  korrin: 'Korrin',
  vindle: 'Vindle',
  orvel: 'Orvel',
};

/** Which edition is running, its own values, and what the installed app can do. Worked out afresh on each call. */
export class PackageConf {
  readonly NAME = PACKAGE_NAMES;

  /** The edition as a word; nothing for an unknown package. */
  get edition(): EditionName | undefined {
    return editionOf(g.func.getPackage());
  }

  isLudraApp(): boolean {
    return this.edition === 'ludra';
  }

  isLudraOppoApp(): boolean {
    return g.func.getPackage() === PACKAGE_NAMES.LUDRA_OPPO;
  }

  isKorrinApp(): boolean {
    return this.edition === 'korrin';
  }

  isVindleApp(): boolean {
    return this.edition === 'vindle';
  }

  isOrvelApp(): boolean {
    return this.edition === 'orvel';
  }

  getFanpage(): string {
    return this.pages?.fanPage ?? '';
  }

  getMacFileName(): string {
    return this.row?.MAC_FILE_NAME ?? '';
  }

  getDeviceKeySuffix(): string {
    return this.row?.DEVICE_KEY_SUFFIX ?? '';
  }

  getGooglePayKey(): string {
    return config.billingKeys[g.func.getPackage()] ?? '';
  }

  getHotFixUpdateDir(): string {
    return this.row?.updateFolders[host.system] ?? '';
  }

  getStoreUrl(): string {
    if (host.system === 'android') return this.pages?.androidStore ?? '';
    if (host.system === 'ios') return this.pages?.iosStore ?? '';
    return this.getFanpage();
  }

  getCopyRight(): string {
    const maker = this.edition ? MAKERS[this.edition] : 'Varnow';
    return `© 2026 ${maker}. Hak cipta dilindungi.`;
  }

  /** The device key is kept in a file on shared storage. */
  isSupportSDStore(): boolean {
    return this.passes(FEATURE_GATES.sdStore);
  }

  isSupportPhonePower(): boolean {
    return this.passes(FEATURE_GATES.phonePower);
  }

  /** The activity center opens the holiday preview inside the app instead of a web page. */
  isSupportB2(): boolean {
    return this.passes(FEATURE_GATES.b2);
  }

  isSupportGetFileModified(): boolean {
    return this.passes(FEATURE_GATES.fileModified);
  }

  isSupportRestartApp(): boolean {
    return this.passes(FEATURE_GATES.restartApp);
  }

  private get pages(): EditionPages | undefined {
    return this.edition && config.pages[this.edition];
  }

  private get row(): EditionConfig | undefined {
    return EDITION_CONFIGS[g.func.getPackage()];
  }

  /** A browser on an Android phone is no Android app: it lacks the layer that those gates guard. */
  private passes({ androidOnly, versions }: FeatureGate): boolean {
    if (androidOnly && !g.func.isDeviceAndroid()) return false;
    return this.edition !== undefined && g.packageAppVersionCode >= versions[this.edition];
  }
}
