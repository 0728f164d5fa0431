import { g } from '../core/context';
import { host } from '../platform/host';

/** Ways to pay, by the ids that servers send and expect. */
export const FadaChannel = {
  GOOGLE_PLAY: 'GooglePlay',
  APP_STORE: 'AppStore',
  OPPO_PAY: 'OppoPay',
  MIMOPAY_TELKOMSEL: 'mimopay_telkomsel_airtime',
  MIMOPAY_INDOSAT: 'mimopay_indosat_airtime',
  MIMOPAY_XL: 'mimopay_xl_airtime',
  MIMOPAY_THREE: 'mimopay_three_airtime',
  MIMOPAY_AIRTIME_TESTING: 'mimopay_airtime_testing',
  CODAPAY_SMS: 'codapay_sms',
  BLUEPAY_PERMATA: 'bluepay_permata',
  BLUEPAY_MANDIRI: 'bluepay_mandiri',
  BLUEPAY_BNI: 'bluepay_bni',
  CODAPAY_BANK: 'codapay_bank',
  BLUEPAY_ALFARMAT: 'bluepay_alfarmat',
  BLUEPAY_OTHER: 'bluepay_other',
  CODAPAY_ALFANART: 'codapay_alfamart',
} as const;

const C = FadaChannel;

export const MIMOPAY_CHANNEL: readonly string[] = [
  C.MIMOPAY_TELKOMSEL,
  C.MIMOPAY_INDOSAT,
  C.MIMOPAY_XL,
  C.MIMOPAY_THREE,
  C.MIMOPAY_AIRTIME_TESTING,
];
export const BLUEPAY_CHANNEL: readonly string[] = [
  C.BLUEPAY_PERMATA,
  C.BLUEPAY_MANDIRI,
  C.BLUEPAY_BNI,
  C.BLUEPAY_ALFARMAT,
  C.BLUEPAY_OTHER,
];
export const CODAPAY_CHANNEL: readonly string[] = [C.CODAPAY_SMS, C.CODAPAY_BANK, C.CODAPAY_ALFANART];

/** The phones' own stores: all that is offered where other ways to pay are switched off. */
const ENABLE_CHANNEL: readonly string[] = [C.GOOGLE_PLAY, C.APP_STORE, C.OPPO_PAY];

/** Sold in the phone's own store, which shows its own windows. */
export const isStore = ({ channel }: { channel: string }): boolean => ENABLE_CHANNEL.includes(channel);

/** The phone's own store; a browser has none. */
export function storeChannel(): string | undefined {
  if (g.packageConf.isLudraOppoApp()) return FadaChannel.OPPO_PAY;
  return { android: FadaChannel.GOOGLE_PLAY, ios: FadaChannel.APP_STORE, web: undefined }[host.system];
}

/** The shop's groups, in its order. */
export const CHANNEL_GROUPS = {
  SMS: [C.CODAPAY_SMS, ...MIMOPAY_CHANNEL],
  BANK: [C.BLUEPAY_PERMATA, C.BLUEPAY_MANDIRI, C.BLUEPAY_BNI, C.BLUEPAY_OTHER, C.CODAPAY_BANK],
  VOUCHER: [C.BLUEPAY_ALFARMAT, C.CODAPAY_ALFANART],
} as const satisfies Record<string, readonly string[]>;

export type ChannelGroup = keyof typeof CHANNEL_GROUPS;

/** Paid outside the app, in a way that it knows. Servers name others, too. */
export const isLocal = ({ channel }: { channel: string }): boolean =>
  Object.values(CHANNEL_GROUPS).some((group: readonly string[]) => group.includes(channel));

export function isInGroup(channel: string, group: ChannelGroup): boolean {
  return (CHANNEL_GROUPS[group] as readonly string[]).includes(channel);
}
