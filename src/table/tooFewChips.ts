import { g } from '../core/context';
import { fillPlain } from '../core/lang/fill';

/** Who can't pay for a seat hears how much it takes and is shown a quick way to more. */
export function tellTooFewChips(needed: number): void {
  const chips = g.func.formatBigInt(needed);
  g.ui.showTopTip(fillPlain(g.lang.getContent('room.kickedForNotEnoughChips'), { chips }));
  if (!g.packageConf.isLudraOppoApp()) g.ui.showWindow('QuickFadaView');
}
