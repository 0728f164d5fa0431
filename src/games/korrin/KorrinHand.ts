import { g } from '../../core/context';
import { hear } from '../../core/events/hear';
import { KorrinBetType, KorrinPlayerStatus } from '../../protocol/games/korrinCodes';
import { BettingHand, type TurnRecord } from '../../table/betting/BettingHand';
import type { BettingPots } from '../../table/betting/BettingPots';
import {
  type Arrangement,
  type BetRecord,
  type DealRecord,
  type GameStartRecord,
  KorrinBeanEvent,
  type KorrinPlayer,
  type KorrinSnapshot,
  type PotRecord,
} from './KorrinBeanEvent';
import type { DealtHand, KorrinDeal } from './KorrinDeal';
import type { KorrinTable } from './KorrinTable';
import type { PlayerSpot } from './PlayerSpot';

const BLINDS_SHOWN = 1.1;
const BEFORE_DEAL = 2;
const FIRST_TILES = [0, 1, 2];
const LAST_TILE = [3];
const TITLES = {
  [KorrinBetType.CHECK]: 'check',
  [KorrinBetType.CALL]: 'call',
  [KorrinBetType.RAISE]: 'raise',
} as const;

/** Plays a hand up to the end of the betting: blinds, three tiles, bets, the fourth tile, bets. */
export class KorrinHand extends BettingHand<PlayerSpot, KorrinTable> {
  private ownMaxBet = 0;
  /** He has bet all he could: there is nothing to choose ahead. */
  private hasBetMost = false;

  constructor(
    table: KorrinTable,
    pots: BettingPots,
    private readonly tiles: KorrinDeal,
  ) {
    super(table, pots);
  }

  override onLoad(): void {
    hear(this, {
      [KorrinBeanEvent.EVT_BROADCAST_DEAL]: (record) => this.deal(record, LAST_TILE),
      [KorrinBeanEvent.EVT_BROADCAST_SPEAK]: (record) => this.onPlayerSpeak(record),
      [KorrinBeanEvent.EVT_BROADCAST_RAISE]: (record) => this.onPlayerRaise(record),
      [KorrinBeanEvent.EVT_BROADCAST_FOLD]: (record) => this.onPlayerFold(record),
      [KorrinBeanEvent.EVT_BROADCAST_POT]: (record) => this.onPot(record),
    });
  }

  override reset(): void {
    super.reset();
    this.tiles.clear();
    this.ownMaxBet = 0;
    this.hasBetMost = false;
  }

  // ---- as a snapshot finds it ----

  show({ players, pots, potChips, blind, arrangeGroup }: KorrinSnapshot): void {
    this.players = players;
    this.layOutPots(pots);
    this.showPot(potChips || blind * players.length);
    for (const player of players) {
      this.showPlayer(player);
      this.showTiles(player, arrangeGroup);
    }
    this.showCallValue();
    const speaker = players.find(({ playStatus }) => playStatus === KorrinPlayerStatus.SPEAKING);
    if (speaker) this.resumeTurn(speaker);
  }

  /** The own turn gets its full time again. How long somebody else has been thinking isn't known. */
  private resumeTurn(speaker: KorrinPlayer): void {
    if (speaker.uid === g.user.uid) {
      this.showTurn(speaker as TurnRecord);
      return;
    }
    this.curSpeakSeatId = speaker.seatId;
    this.watchTurn();
  }

  private showPlayer({ seatId, bet = 0, seatChips, playStatus }: KorrinPlayer): void {
    const { seat, bets } = this.table.spots[seatId]!;
    const hasFolded = playStatus === KorrinPlayerStatus.FOLD;
    if (!hasFolded) this.bets.add(seatId, bet);
    if (bet > 0) bets.setPotChips(bet);
    seat.setSeatGray(hasFolded || playStatus === KorrinPlayerStatus.NON_PLAY);
    if (hasFolded) seat.setTopTitleText('fold');
    else if (playStatus > KorrinPlayerStatus.NON_PLAY && seatChips === 0) seat.showAllInAnim();
  }

  /** The own ones stay open when he has folded; other people's are gone then. */
  private showTiles(player: KorrinPlayer, groups: readonly Arrangement[]): void {
    const { seatId, cardCount = 0, playStatus } = player;
    const spot = this.table.spots[seatId]!;
    const hasFolded = playStatus === KorrinPlayerStatus.FOLD;
    if (cardCount < 3 || (hasFolded && !spot.seat.isMySelf)) return;
    const own = spot.seat.isMySelf ? { hand: handOf(player), groups } : undefined;
    this.tiles.lay({ spot, own }, cardCount);
    if (!own || !hasFolded) return;
    spot.cards.setIsTouch(false);
    spot.cards.setCardTypeCount(own.hand, { isSilent: true, isFolded: true });
    spot.cards.showAllCardCover();
  }

  override finishDeal(): void {
    this.tiles.finish();
  }

  // ---- start and tiles ----

  begin(record: GameStartRecord): void {
    const { players, blind, bankerSeatId } = record;
    this.dealIn(players, bankerSeatId);
    for (const { uid, seatChips } of players) {
      const spot = this.table.spotOf(uid);
      if (spot) this.putIn(spot, { seatChips, betChips: blind });
    }
    g.audio.playSound('BET');
    const pot = blind * players.length;
    const collect = () => {
      this.showPot(pot);
      this.collect([{ potChips: pot }]);
    };
    this.scheduleOnce(collect, BLINDS_SHOWN);
    this.holdTurns();
    this.scheduleOnce(() => this.deal(record, FIRST_TILES), BEFORE_DEAL);
  }

  private deal({ players, arrangeGroup }: GameStartRecord | DealRecord, slots: readonly number[]): void {
    this.holdTurns();
    const hands = players.flatMap((player): DealtHand[] => {
      const spot = this.table.spotOf(player.uid);
      if (!spot) return [];
      if (!spot.seat.isMySelf || !player.cards) return [{ spot }];
      const newTile = 'oneCard' in player ? player.oneCard : undefined;
      return [{ spot, own: { hand: handOf(player), groups: arrangeGroup, newTile } }];
    });
    this.tiles.deal(hands, this.table.bankerSeatId, slots, () => this.releaseTurn());
  }

  // ---- betting ----

  protected override beginOwnTurn(record: TurnRecord): void {
    this.ownMaxBet = record.maxBet;
    super.beginOwnTurn(record);
  }

  protected override hasChoice(): boolean {
    return super.hasChoice() && !this.hasBetMost;
  }

  private onPlayerRaise(record: BetRecord): void {
    const { seatId, uid, betType, betChips, potChips } = record;
    const spot = this.table.spotOf(uid);
    this.showPot(potChips);
    this.bets.add(seatId, betChips);
    if (!spot) return;
    spot.seat.stopTimer();
    spot.seat.setTopTitleText(TITLES[betType as KorrinBetType] ?? 'name', betChips);
    if (betChips > 0) {
      g.audio.playSound('BET');
      this.putIn(spot, record);
    } else g.audio.playSound('CHECK');
    if (spot.seat.isMySelf) {
      this.endOwnTurn();
      this.hasBetMost = betChips > 0 && betChips === this.ownMaxBet;
    }
    this.showCallValue();
  }

  private onPot({ pot, pots }: PotRecord): void {
    this.hasBetMost = false;
    this.showPot(pot);
    this.endRound(pots);
  }
}

function handOf({ cards = [], cardType = 0, taemA = 0, taemB = 0 }: Partial<Arrangement>): Arrangement {
  return { cards, cardType, taemA, taemB };
}
