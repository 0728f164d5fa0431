import { g } from '../../core/context';
import { ownLooks } from '../../shell/people/ownLooks';
import type { GameOverRecord } from './LudraBeanEvent';

/** One player's line in the result of a hand. */
export interface ResultLine {
  uid: number;
  name: string;
  gender: string;
  pic: string;
  isWinner: boolean;
  /** Always positive; winners gain it, all others pay it. */
  amount: number;
  tilesLeft: number;
  /** What multiplies the stake in double rooms. */
  factors?: { passes: number; endOdds: number };
}

/** The own line, when he took part, and those of the others in the order of the table. */
export function resultLines(
  record: GameOverRecord,
  isDoubleField: boolean,
): { own?: ResultLine; others: ResultLine[] } {
  const own = ownLooks();
  const lines = (record.players ?? []).map((player): ResultLine => {
    const isOwn = player.uid === g.user.uid;
    const passes = record.passPlayers?.find(({ uid }) => uid === player.uid)?.passCount ?? 0;
    const countsAsOne = isDoubleField && player.cardsTaem === 0 && player.deltaChips <= 0;
    return {
      uid: player.uid,
      name: (isOwn ? own.name : player.userName) || String(player.uid),
      gender: isOwn ? own.gender : player.gender,
      pic: (isOwn && own.pic) || player.pic,
      isWinner: player.uid === record.winnerUid,
      amount: Math.abs(player.deltaChips),
      tilesLeft: countsAsOne ? 1 : player.cardsTaem,
      factors: isDoubleField ? { passes: passes + 1, endOdds: record.endOdds } : undefined,
    };
  });
  const isOwn = ({ uid }: ResultLine) => uid === g.user.uid;
  return { own: lines.find(isOwn), others: lines.filter((line) => !isOwn(line)) };
}
