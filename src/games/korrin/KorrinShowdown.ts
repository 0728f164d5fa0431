import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/hear';
import { Component } from '../../engine';
import { KorrinCardType } from '../../protocol/games/korrinCodes';
import { winAnim } from '../../table/betting/WinAnim';
import type { KorrinArranging } from './KorrinArranging';
import { type GameOverRecord, KorrinBeanEvent } from './KorrinBeanEvent';
import type { KorrinHand } from './KorrinHand';
import type { KorrinPots, Share } from './KorrinPots';
import type { KorrinTable } from './KorrinTable';
import type { PlayerSpot } from './PlayerSpot';

type Result = GameOverRecord['players'][number];
type Pot = GameOverRecord['pots'][number];

/** Seconds after the end of the hand. */
const END = { tiles: 0.5, markersGone: 0.8, values: 1, pots: 2, clear: 3 };
/** Each pot takes its time to be won; the table stays a little longer for each. */
const NEXT_POT = 2;
const POT_SEEN = 2.5;
const OWN_WIN = { x: 0, y: 30 };
const ABOVE_SEATS = 999;

/** The end of a hand: everybody shows his tiles, and the pots go to who won them. */
export class KorrinShowdown extends Component {
  private wins: Component[] = [];

  constructor(
    private readonly table: KorrinTable,
    private readonly hand: KorrinHand,
    private readonly arranging: KorrinArranging,
    private readonly pots: KorrinPots,
  ) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [KorrinBeanEvent.EVT_BROADCAST_GAME_OVER]: (record) => this.onGameOver(record),
    });
  }

  reset(): void {
    this.unscheduleAll();
    for (const { node } of this.wins) if (node.isValid) node.destroy();
    this.wins = [];
  }

  private onGameOver(record: GameOverRecord): void {
    const { table } = this;
    const { players, pots } = record;
    if (g.isBackGround && table.isSelfSeated) g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
    this.arranging.end();
    table.endTurn();
    table.leaveHand();
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_SLOT_FOLD);
    const shown = players.filter(({ showCards, cards }) => showCards === 1 && cards?.length === 4);
    this.scheduleOnce(() => shown.forEach((player) => this.layOpen(player)), END.tiles);
    this.scheduleOnce(() => this.arranging.reset(), END.markersGone);
    this.scheduleOnce(() => this.showValues(shown), END.values);
    this.scheduleOnce(() => this.hand.moves.add((done) => this.dividePots(record, done)), END.pots);
    this.scheduleOnce(() => table.resetTable(), END.clear + POT_SEEN * pots.length);
  }

  private layOpen({ uid, cards }: Result): void {
    const spot = this.table.spotOf(uid);
    if (!spot) return;
    if (spot.seat.isMySelf) spot.cards.setTurnState(true);
    else spot.cards.turnOverAllCard(cards!);
    spot.placeCards();
  }

  private showValues(players: readonly Result[]): void {
    for (const player of players) this.table.spotOf(player.uid)?.cards.setCardTypeCount(player, { isSilent: true });
    const isSpecial = players.some(({ cardType }) => cardType > KorrinCardType.TYPE_KARTU_BIASA);
    if (isSpecial) g.audio.playSound('KORRIN_SPECIAL_CARD_TYPE');
  }

  /** One pot after the other. */
  private dividePots({ players, pots }: GameOverRecord, done: () => void): void {
    pots.forEach((pot, i) => {
      this.scheduleOnce(() => this.dividePot(pot, i, players), i * NEXT_POT);
    });
    this.scheduleOnce(
      () => {
        const own = players.find(({ uid }) => uid === g.user.uid);
        if (own) this.table.takeChips(own.userChips);
        done();
      },
      Math.max(0, pots.length - 1) * NEXT_POT,
    );
  }

  private dividePot({ winPlayerCounts }: Pot, index: number, players: readonly Result[]): void {
    const shares = winPlayerCounts.flatMap(({ uid, winChips }): Share | [] => {
      const result = players.find((player) => player.uid === uid);
      const seatId = this.hand.players.find((player) => player.uid === uid)?.seatId;
      const spot = seatId === undefined ? undefined : this.table.spots[seatId];
      if (!spot) return [];
      if (result && result.deltaChips > 0) this.showWin(spot, uid);
      return {
        to: spot.point,
        arrived: () => {
          spot.winChips.showWinChipsLabel(winChips);
          if (result && spot.seat.player?.uid === uid) spot.seat.setSeatChipsLabel(result.seatChips);
        },
      };
    });
    this.pots.divide(index, shares);
  }

  private showWin({ seat, point }: PlayerSpot, uid: number): void {
    if (seat.player?.uid !== uid) return;
    const win = winAnim(seat.isMySelf ? 'own' : 'other');
    const { x, y } = seat.isMySelf ? OWN_WIN : point;
    win.node.setPosition(x, y);
    this.node.addChild(win.node, ABOVE_SEATS);
    this.wins.push(win);
    win.playAnim();
    if (seat.isMySelf) g.audio.playSound('ORVEL_WIN');
  }
}
