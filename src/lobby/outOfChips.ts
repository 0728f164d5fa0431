import { g } from '../core/context';
import { type GameKey, games } from '../core/games';
import { laterForHim } from '../core/user/laterForHim';
import { isSeated } from '../protocol/gameFacts';

const PAUSE = 1500;

/** Shows once per run where to get chips, to a player who can't pay for the game he looked at last. */
export function guideWhenOutOfChips(): void {
  if (g.hasOutFada || !g.curGame || !isSeated(g.curGame)) return;
  const floor = g.user.bankruptCondition[games[g.curGame].serverKey];
  if (floor === undefined || g.user.chips >= floor) return;
  laterForHim(PAUSE, () => {
    // Chips that he only has to take are better than any way to chips.
    if (g.hasOutFada || g.ui.window.isDuplicated('FirstBankRupt')) return;
    g.hasOutFada = true;
    g.ui.showWindow('GuideFada', { isFromLogOut: false });
  });
}

declare module '../core/context' {
  interface Context {
    /** The game whose rooms the player looked at last. */
    curGame?: GameKey;
    /** The way to new chips has been shown in this run. */
    hasOutFada?: boolean;
  }
}
