import type { EditionName } from './config';

/** Package ids. The Vindle edition has one id on both systems. */
export const PACKAGE_NAMES = {
  H5_LUDRA: 'com.varnow.h5ludra',
  LUDRA: 'com.halvick.ludra',
  LUDRA_IOS: 'com.morrant.ludra',
  LUDRA_OPPO: 'com.halvick.ludra.nearme.gamecenter',
  KORRIN: 'com.tulbee.korrin',
  KORRIN_IOS: 'com.pendry.korrin',
  VINDLE: 'com.brovane.idvindle',
  VINDLE_IOS: 'com.brovane.idvindle',
  ORVEL: 'com.ostrel.orvel',
  ORVEL_IOS: 'com.pendry.idorvel',
} as const;

const EDITION_OF_PACKAGE: Readonly<Record<string, EditionName>> = {
  [PACKAGE_NAMES.LUDRA]: 'ludra',
  [PACKAGE_NAMES.LUDRA_IOS]: 'ludra',
  [PACKAGE_NAMES.LUDRA_OPPO]: 'ludra',
  [PACKAGE_NAMES.KORRIN]: 'korrin',
  [PACKAGE_NAMES.KORRIN_IOS]: 'korrin',
  [PACKAGE_NAMES.VINDLE]: 'vindle',
  [PACKAGE_NAMES.ORVEL]: 'orvel',
  [PACKAGE_NAMES.ORVEL_IOS]: 'orvel',
};

export function editionOf(packageName: string): EditionName | undefined {
  return EDITION_OF_PACKAGE[packageName];
}

/** For page addresses, which name an edition ("korrin") or its package. */
export function packageNamed(wanted = ''): string | undefined {
  const name = wanted.toLowerCase();
  return Object.entries(PACKAGE_NAMES).find(([short, id]) => name === short.toLowerCase() || name === id)?.[1];
}
