import type { EditionName } from '../../shared/config';
import { PACKAGE_NAMES } from '../../shared/packages';

/** What differs by package. */
export interface EditionConfig {
  /** The file that keeps the guest's key beyond the app. */
  MAC_FILE_NAME: string;
  /** What older apps put behind the phone's address before they sealed it as the key. */
  DEVICE_KEY_SUFFIX: string;
  /** Folder on the update server, by operating system. */
  updateFolders: Partial<Record<string, string>>;
}

const ludra: EditionConfig = {
  MAC_FILE_NAME: 'varnow_ludramarl_v1.data',
  DEVICE_KEY_SUFFIX: '_varnow',
  updateFolders: { android: 'android_ludra_halvick/', ios: 'ios_ludra/', windows: 'android_ludra/' },
};

const korrin: EditionConfig = {
  MAC_FILE_NAME: 'varnow_korrinmarl_v1.data',
  DEVICE_KEY_SUFFIX: 'korrin_varnow',
  updateFolders: { android: 'android_korrin_tulbee/', ios: 'ios_korrin/', windows: 'android_korrin/' },
};

const orvel: EditionConfig = {
  MAC_FILE_NAME: 'varnow_orvelmarl_v1.data',
  DEVICE_KEY_SUFFIX: 'orvel_varnow',
  updateFolders: { android: 'android_orvel_ostrel/', ios: 'ios_orvel/', windows: 'android_orvel/' },
};

export const EDITION_CONFIGS: Readonly<Record<string, EditionConfig>> = {
  [PACKAGE_NAMES.LUDRA]: ludra,
  [PACKAGE_NAMES.LUDRA_OPPO]: {
    MAC_FILE_NAME: 'varnow_ludra_oppo_v1.data',
    DEVICE_KEY_SUFFIX: 'ludra_oppo',
    updateFolders: { ...ludra.updateFolders, android: 'android_ludra_halvick_oppo/' },
  },
  [PACKAGE_NAMES.LUDRA_IOS]: { ...ludra, updateFolders: { ...ludra.updateFolders, android: 'android_ludra/' } },
  [PACKAGE_NAMES.KORRIN]: korrin,
  [PACKAGE_NAMES.KORRIN_IOS]: korrin,
  [PACKAGE_NAMES.VINDLE]: {
    MAC_FILE_NAME: 'varnow_vindlemarl_v1.data',
    DEVICE_KEY_SUFFIX: 'vindle_varnow',
    updateFolders: { android: 'android_vindle/', ios: 'ios_vindle/', windows: 'android_vindle/' },
  },
  [PACKAGE_NAMES.ORVEL]: orvel,
  [PACKAGE_NAMES.ORVEL_IOS]: orvel,
};

/** A gate's lowest app version code by edition; 0 is every version. Other package ids never pass. */
export interface FeatureGate {
  /** The feature lives in the Android app's own layer. */
  androidOnly: boolean;
  versions: Record<EditionName, number>;
}

export const FEATURE_GATES = {
  sdStore: { androidOnly: true, versions: { ludra: 22, korrin: 10, vindle: 0, orvel: 0 } },
  phonePower: { androidOnly: true, versions: { ludra: 20, korrin: 0, vindle: 0, orvel: 0 } },
  b2: { androidOnly: false, versions: { ludra: 24, korrin: 14, vindle: 0, orvel: 0 } },
  fileModified: { androidOnly: true, versions: { ludra: 28, korrin: 18, vindle: 6, orvel: 0 } },
  restartApp: { androidOnly: true, versions: { ludra: 28, korrin: 18, vindle: 6, orvel: 0 } },
} as const satisfies Record<string, FeatureGate>;
