import { g } from '../../core/context';
import { games } from '../../core/games';
import type { Label, Node } from '../../engine';
import { COLOR, picture, text, title } from '../../kit';
import { isTile } from '../../shared/domino';
import { inPairs } from '../../shell/lists/inPairs';
import type { LongList } from '../../shell/lists/LongList';
import { loadContent } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import { dominoCard } from '../../table/cards/DominoCard';
import { type HundredQuery, type PotListReply, potList } from '../HundredInfo';
import { RunningAmount } from '../RunningAmount';
import { diceShares, korrinShares, type PotShare, WINNING_DICE } from './potResults';

export type PotWinner = PotListReply['userInfo'][number] & { place: number };

export interface PotRecordParts {
  potLabel: Label;
  /** The results that open the jackpot. */
  shares: Node;
  award: Label;
  date: Label;
  /** What opened it the last time. */
  result: Node;
  winners: LongList<readonly PotWinner[]>;
  nothing: Node;
  miniLoading: Node;
}

const COUNT = 0.64;
const SHARE_ROW = 46;
const NONE = '--';

/** The jackpot: how much it holds, what opens it, and who got it the last time. */
export class PotRecord extends WindowView {
  private readonly pot: RunningAmount;
  private rows: readonly (readonly PotWinner[])[] = [];

  constructor(
    private readonly isDice: boolean,
    private readonly parts: PotRecordParts,
  ) {
    super();
    this.pot = new RunningAmount(parts.potLabel, COUNT);
  }

  override onLoad(): void {
    this.parts.nothing.active = false;
    loadContent(this.parts.miniLoading, (show) =>
      potList.send(
        { ...this.query },
        show((reply) => this.show(reply)),
      ),
    );
  }

  private get query(): HundredQuery {
    const { serverKey } = games[this.isDice ? 'diceHundred' : 'korrinHundred'];
    return { gameType: serverKey, tid: g.dataBean.getLoginResponse()?.tid ?? 0 };
  }

  private show(reply: PotListReply): void {
    const { award, date, winners, nothing } = this.parts;
    this.pot.runTo(reply.pot);
    this.showShares(this.isDice ? diceShares(reply.rule) : korrinShares(reply.rule));
    award.text = reply.award ? g.func.formatBigInt(reply.award) : NONE;
    date.text = reply.lastTime ? g.func.formatDate('MM-dd hh:mm', reply.lastTime * 1000) : NONE;
    this.showResult(reply);
    const people = reply.userInfo.map((winner, i) => ({ ...winner, place: winner.rank || i + 1 }));
    this.rows = inPairs(people, this.rows);
    winners.show(this.rows);
    nothing.active = people.length === 0;
  }

  private showShares(shares: readonly PotShare[]): void {
    this.parts.shares.removeAllChildren();
    shares.forEach(({ name, share }, i) => {
      const y = -i * SHARE_ROW;
      this.parts.shares.addChild(text(name, { x: -130, y, size: 21, align: 'left' }).node);
      this.parts.shares.addChild(title(share, { x: 130, y, size: 25, color: COLOR.amount, align: 'right' }).node);
    });
  }

  private showResult({ card, regionId }: PotListReply): void {
    const { result } = this.parts;
    const tiles = (card ?? '').split(',').map(Number).filter(isTile);
    const dice = WINNING_DICE[regionId[0] ?? -1] ?? [];
    result.removeAllChildren();
    if (this.isDice) {
      dice.forEach((face, i) => {
        result.addChild(picture(`dice/${face}`, { x: (i - 1) * 40, scale: 0.54 }).node);
      });
    } else if (card) {
      tiles.forEach((tile, i) => {
        result.addChild(dominoCard(tile, { x: (i - 1.5) * 31, scale: 0.38 }).node);
      });
    }
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    PotRecord: undefined;
  }
}
