import { g } from '../core/context';
import { fill } from '../core/lang/fill';

const GAMES = {
  korrinHundred: () => g.korrinHundredTableInfo.playNow(),
  hundredHilo: () => g.diceHundredTableInfo.playNow(),
};

/** Straight to a hundred-player table, for players who have reached its level. */
export function playHundred(game: keyof typeof GAMES): void {
  const level = g.user.levelOpen[game];
  if (!level || level <= g.user.level) GAMES[game]();
  else g.ui.showTopTip(fill(g.lang.getContent('korrin_hundred.notReachHundredLevel'), { level }));
}
