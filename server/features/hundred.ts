import { ErrorCode } from '../../src/protocol/errorCode';
import { whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';
import { gameType } from './gameType';
import { playerLooks } from './playerCard';

/** What the tables for a hundred players show beside their rounds: the jackpot, past results, and who is there. */
export function hundred({ tables }: Services): Feature {
  const table = { gameType, tid: whole };

  const newsOf = ({ gameType, tid }: { gameType: string; tid: number }) => {
    const news = tables.game(gameType)?.newsOf?.(tid);
    refuseUnless(news, ErrorCode.ERR_NOT_FOUND);
    return news;
  };

  return {
    routes: {
      'table/potList': route(table, (_, query) => {
        const { jackpot, jackpotRule, lastPaid } = newsOf(query);
        if (!lastPaid) return { pot: jackpot, rule: jackpotRule, userInfo: [] };
        const { winners, at, ...last } = lastPaid;
        return {
          pot: jackpot,
          rule: jackpotRule,
          ...last,
          lastTime: Math.floor(at / 1000),
          userInfo: winners.map(({ account, chips }, place) => ({ ...playerLooks(account), chips, rank: place + 1 })),
        };
      }),
      'table/hundredHistory': route(table, (_, query) => ({ history: newsOf(query).history })),
      'table/hundredLooker': route(table, (_, query) => ({
        looker: newsOf(query).people.map((player) => ({ ...playerLooks(player), chips: player.chips })),
      })),
    },
  };
}
