import { g } from '../../core/context';
import { hear } from '../../core/events/hear';
import { KorrinBetType, KorrinPlayerStatus } from '../../protocol/games/korrinCodes';
import { clock } from '../../shared/clock';
import { BettingHand, type BettingParts } from '../../table/betting/BettingHand';
import type { HandState, Turn } from '../../table/betting/HandState';
import type { KorrinArrangeCardCountDown } from './KorrinArrangeCardCountDown';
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
import type { PlayerSpot } from './PlayerSpot';

export interface KorrinParts extends BettingParts<PlayerSpot> {
  deal: KorrinDeal;
  countDown: KorrinArrangeCardCountDown;
}

const BLINDS_SHOWN = 1.1;
const BEFORE_DEAL = 2;
const FIRST_TILES = [0, 1, 2];
const LAST_TILE = [3];
const ACTIONS = {
  [KorrinBetType.CHECK]: 'check',
  [KorrinBetType.CALL]: 'call',
  [KorrinBetType.RAISE]: 'raise',
} as const;
const NOT_DEALT: readonly number[] = [KorrinPlayerStatus.LOOK_ON, KorrinPlayerStatus.NON_PLAY];

/** Plays a hand up to the end of the betting: blinds, three tiles, bets, the fourth tile, bets. */
export class KorrinHand extends BettingHand<PlayerSpot, KorrinParts> {
  /** When the own turn got its full time again, as it does once after a return. */
  private renewedAt?: number;
  /** The own tiles as the player saw them last. */
  private seen: readonly number[] = [];
  /** Nobody bets any more after this round. */
  private isLastRound = false;

  override onLoad(): void {
    hear(this, {
      [KorrinBeanEvent.EVT_BROADCAST_DEAL]: (record) => this.dealLast(record),
      [KorrinBeanEvent.EVT_BROADCAST_SPEAK]: (record) => this.onSpeak(record),
      [KorrinBeanEvent.EVT_BROADCAST_RAISE]: (record) => this.onRaise(record),
      [KorrinBeanEvent.EVT_BROADCAST_FOLD]: (record) => this.onFold(record),
      [KorrinBeanEvent.EVT_BROADCAST_POT]: (record) => this.onPot(record),
      [KorrinBeanEvent.EVT_CLI_REQUEST_SYN_ARRANGE_CARD]: ({ cards }) => {
        this.seen = cards;
      },
    });
  }

  /** As a snapshot finds it; nothing between two hands. */
  show(snapshot: KorrinSnapshot): void {
    const players = snapshot.players.filter(({ playStatus }) => !NOT_DEALT.includes(playStatus));
    if (players.length === 0) return;
    this.isLastRound = hasAllTiles(players);
    for (const player of players) this.showTiles(player, snapshot.arrangeGroup);
    const speaker = players.find(({ playStatus }) => playStatus === KorrinPlayerStatus.SPEAKING);
    const turn = speaker && { ...turnOf(speaker), askedAt: this.timeOf(speaker, snapshot.speakTime) };
    const own = players.find(({ uid }) => uid === g.user.uid);
    this.showBets({ ...handOf(snapshot, players), turn }, snapshot.pots, own?.cards);
  }

  /** How long somebody else has been thinking isn't known. */
  private timeOf({ uid }: KorrinPlayer, seconds: number): number | undefined {
    if (uid !== g.user.uid) return undefined;
    const now = clock.now();
    if (this.renewedAt === undefined || now - this.renewedAt > seconds * 1000) this.renewedAt = now;
    return this.renewedAt;
  }

  /** The own ones stay open when he has folded; other people's are gone then. */
  private showTiles(player: KorrinPlayer, groups: readonly Arrangement[]): void {
    const { uid, cardCount = 0, playStatus } = player;
    const spot = this.spotOf(uid);
    const hasFolded = playStatus === KorrinPlayerStatus.FOLD;
    if (!spot || cardCount < 3 || (hasFolded && !spot.seat.isMySelf)) return;
    // taps on a broken line haven't reached the server
    const chosen = groups.find(({ cards }) => String(cards) === String(this.seen));
    const own = spot.seat.isMySelf ? { hand: chosen ?? arrangementOf(player), groups } : undefined;
    this.parts.deal.lay({ spot, own }, cardCount);
    if (!own) return;
    if (hasFolded) spot.cards.showAllCardCover();
    else spot.cards.tellArrangement();
  }

  begin({ players, blind, bankerSeatId, arrangeGroup }: GameStartRecord): void {
    this.renewedAt = undefined;
    this.isLastRound = false;
    const total = blind * players.length;
    const bettors = players.map(({ uid, seatId, seatChips }) => ({ uid, seatId, seatChips, bet: 0 }));
    const deal = () => this.deal({ players, arrangeGroup }, FIRST_TILES);
    const own = players.find(({ uid }) => uid === g.user.uid);
    this.dealIn({ bankerSeatId, players: bettors, total, stage: 'deal' }, own?.cards ?? [], deal, BEFORE_DEAL);
    for (const { uid } of players) {
      const spot = this.spotOf(uid);
      if (spot) this.putIn(spot, blind);
    }
    g.audio.playSound('BET');
    const release = this.moves.hold();
    this.scheduleOnce(() => {
      this.showTotal();
      release();
    }, BLINDS_SHOWN);
    this.collect([{ potChips: total }]);
  }

  /** After a silent line it may come before the first ones lie there. */
  private dealLast(record: DealRecord): void {
    this.isLastRound = true;
    this.finishDeal();
    this.deal(record, LAST_TILE);
  }

  private deal(
    { players, arrangeGroup }: Pick<GameStartRecord | DealRecord, 'players' | 'arrangeGroup'>,
    slots: readonly number[],
  ): void {
    this.holdTurns();
    const hands = players.flatMap((player): DealtHand[] => {
      const spot = this.spotOf(player.uid);
      if (!spot) return [];
      const newTile = 'oneCard' in player ? player.oneCard : undefined;
      const joined = newTile === undefined ? undefined : spot.cards.handWith(newTile);
      // with the fourth tile the others needn't be told again
      const hand = player.cards ? player : (arrangeGroup[0] ?? joined);
      if (!spot.seat.isMySelf || !hand) return [{ spot }];
      return [{ spot, own: { hand: arrangementOf(hand), groups: arrangeGroup, newTile } }];
    });
    this.parts.deal.deal(hands, this.bankerSeatId, slots, () => this.releaseTurn());
  }

  private onPot({ pot, pots }: PotRecord): void {
    this.endRound(pots, pot);
    if (this.isLastRound) this.endBetting();
  }

  private onRaise({ uid, betType, betChips, seatChips, potChips }: BetRecord): void {
    if (uid === g.user.uid) this.renewedAt = undefined;
    const action = ACTIONS[betType as KorrinBetType] ?? 'check';
    this.onBet({ uid, action, bet: this.betOf(uid) + betChips, seatChips, total: potChips });
  }
}

function handOf({ bankerSeatId, potChips, blind }: KorrinSnapshot, players: readonly KorrinPlayer[]): HandState {
  return {
    bankerSeatId,
    players: players.map(({ uid, seatId, seatChips, bet = 0, playStatus }) => ({
      ...{ uid, seatId, seatChips, bet },
      isOut: playStatus === KorrinPlayerStatus.FOLD,
    })),
    total: potChips || blind * players.length,
    stage: stageOf(players),
  };
}

/** With all tiles dealt and nobody on turn it isn't known whether anybody will be asked again. */
function stageOf(players: readonly KorrinPlayer[]): HandState['stage'] {
  const isAny = (status: number) => players.some(({ playStatus }) => playStatus === status);
  if (isAny(KorrinPlayerStatus.COMBO_CARD)) return 'cards';
  return hasAllTiles(players) && !isAny(KorrinPlayerStatus.SPEAKING) ? 'deal' : 'bets';
}

const hasAllTiles = (players: readonly KorrinPlayer[]) => players.some(({ cardCount }) => cardCount === 4);

/** Only the own one comes with what may be done. */
function turnOf({ uid, seatId, minBet = 0, maxBet = 0, canCall = 0, canCheck = 0 }: KorrinPlayer): Turn {
  return { uid, seatId, minBet, maxBet, canCall, canCheck };
}

function arrangementOf({ cards = [], cardType = 0, taemA = 0, taemB = 0 }: Partial<Arrangement>): Arrangement {
  return { cards, cardType, taemA, taemB };
}
