import { g } from '../core/context';
import { ribbon } from '../kit';

/** One edition has a single shop. */
export function openQuickPay(): void {
  if (g.isReviewEnv) return;
  if (g.packageConf.isLudraOppoApp()) g.ui.showWindow('FadaView');
  else g.ui.showWindow('QuickFadaView');
}

/** What the player gets on top when he buys chips now. */
export function bonusRibbon(place: { x: number; y: number }) {
  if (!g.user.more || g.isReviewEnv) return [];
  return [ribbon(`+${g.user.more}%`, { ...place, tone: 'green', size: 15, width: 44 })];
}
