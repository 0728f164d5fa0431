import type { Accounts } from '../accounts/Accounts';
import type { Account } from '../contract';
import { GAME_IDS, type GameType } from '../rooms';

/** What players learn of each other: how well one plays a game, or all of them. */
export function playerCard({ scores }: Accounts, player: Account, game?: GameType) {
  const played = (game ? [game] : Object.keys(GAME_IDS)).map((name) => scores.of(player, name));
  const hands = played.reduce((sum, score) => sum + score.hands, 0);
  const wins = played.reduce((sum, score) => sum + score.wins, 0);
  const { name, exp, chips } = player;
  const oneMaxWin = Math.max(...played.map(({ bestWin }) => bestWin));
  const max_chips = Math.max(...played.map(({ mostChips }) => mostChips));
  return { name, exp, chips, hand: hands, winRate: hands ? wins / hands : 0, oneMaxWin, max_chips };
}

/** His looks, for heads in lists. */
export function playerLooks({ uid, name, gender, picture }: Account) {
  return { uid, name, gender, mPic: picture, sPic: picture };
}
