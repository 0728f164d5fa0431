import { CHANNEL_GROUPS, type ChannelGroup, FadaChannel, isInGroup } from '../channels';

/** What players call a way to pay. */
const NAMES: Readonly<Record<string, string>> = {
  [FadaChannel.GOOGLE_PLAY]: 'Google Play',
  [FadaChannel.APP_STORE]: 'App Store',
  [FadaChannel.OPPO_PAY]: 'OPPO',
  [FadaChannel.MIMOPAY_TELKOMSEL]: 'Telkomsel',
  [FadaChannel.MIMOPAY_INDOSAT]: 'Indosat',
  [FadaChannel.MIMOPAY_XL]: 'XL',
  [FadaChannel.MIMOPAY_THREE]: 'Three',
  [FadaChannel.CODAPAY_SMS]: 'Pulsa',
  [FadaChannel.BLUEPAY_PERMATA]: 'Permata',
  [FadaChannel.BLUEPAY_MANDIRI]: 'Mandiri',
  [FadaChannel.BLUEPAY_BNI]: 'BNI',
  [FadaChannel.BLUEPAY_OTHER]: 'Bank lain',
  [FadaChannel.CODAPAY_BANK]: 'Transfer',
  [FadaChannel.BLUEPAY_ALFARMAT]: 'Minimarket',
  [FadaChannel.CODAPAY_ALFANART]: 'Minimarket',
};

const ICONS: Record<ChannelGroup, string> = { SMS: 'icon/quick', BANK: 'icon/safe', VOUCHER: 'icon/redeem' };

/** The mark of the bank or company is the operator's; until it is there, the kind of payment has a picture. */
export function channelLook(channel: string): { label: string; icon: string; mark: string } {
  const group = (Object.keys(CHANNEL_GROUPS) as ChannelGroup[]).find((one) => isInGroup(channel, one));
  return {
    label: NAMES[channel] ?? channel,
    icon: group ? ICONS[group] : 'icon/bag',
    mark: `payment/${channel}.png`,
  };
}
