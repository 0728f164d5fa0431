import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/hear';
import { Component } from '../../engine';
import { KorrinBetType, KorrinPlayerStatus } from '../../protocol/games/korrinCodes';
import { ActionQueue } from '../../table/ActionQueue';
import {
  type Arrangement,
  type BetRecord,
  type DealRecord,
  type FoldRecord,
  type GameStartRecord,
  KorrinBeanEvent,
  type KorrinPlayer,
  type KorrinSnapshot,
  type PotRecord,
  type SpeakRecord,
} from './KorrinBeanEvent';
import type { DealtHand, KorrinDeal } from './KorrinDeal';
import type { KorrinPots } from './KorrinPots';
import type { KorrinTable } from './KorrinTable';
import type { PlayerSpot } from './PlayerSpot';
import { StageBets } from './rules/StageBets';

export interface HandParts {
  pots: KorrinPots;
  deal: KorrinDeal;
}

/** Chips put in, and what is left on the seat and altogether. */
type Payment = Pick<BetRecord, 'betChips' | 'seatChips' | 'userChips'>;

const BLINDS_SHOWN = 1.1;
const BEFORE_DEAL = 2;
const BET_RESTS = 0.3;
const POTS_REST = 0.5;
const VIBRATION = 500;
const TITLES = {
  [KorrinBetType.CHECK]: 'check',
  [KorrinBetType.CALL]: 'call',
  [KorrinBetType.RAISE]: 'raise',
} as const;

/**
 * Plays a hand up to the end of the betting, as the server tells it: blinds, tiles, turns, bets and pots. Bets and
 * folds show at once; whatever moves the pots waits in `moves` until they have landed.
 */
export class KorrinHand extends Component {
  readonly moves = new ActionQueue();
  /** Everybody who was dealt in, also who has left since: the pots know them. */
  players: readonly { uid: number; seatId: number }[] = [];
  private readonly bets = new StageBets();
  private pot = 0;
  /** Nobody's turn begins before everybody has his tiles. */
  private isDealing = false;
  private heldTurn?: SpeakRecord;
  private ownMaxBet = 0;
  /** He has bet all he could: there is nothing to choose ahead. */
  private hasBetMost = false;

  constructor(
    private readonly table: KorrinTable,
    private readonly parts: HandParts,
  ) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [KorrinBeanEvent.EVT_BROADCAST_GAME_START]: (record) => this.onGameStart(record),
      [KorrinBeanEvent.EVT_BROADCAST_DEAL]: (record) => this.onDealLastCard(record),
      [KorrinBeanEvent.EVT_BROADCAST_SPEAK]: (record) => this.onPlayerSpeak(record),
      [KorrinBeanEvent.EVT_BROADCAST_RAISE]: (record) => this.onPlayerRaise(record),
      [KorrinBeanEvent.EVT_BROADCAST_FOLD]: (record) => this.onPlayerFold(record),
      [KorrinBeanEvent.EVT_BROADCAST_POT]: (record) => this.onPot(record),
    });
  }

  reset(): void {
    this.unscheduleAll();
    this.moves.clear();
    this.parts.deal.clear();
    this.parts.pots.clear();
    this.players = [];
    this.bets.clear();
    this.heldTurn = undefined;
    this.isDealing = false;
    this.ownMaxBet = 0;
    this.hasBetMost = false;
    this.showPot(0);
  }

  // ---- as a snapshot finds it ----

  show({ players, pots, potChips, blind, arrangeGroup }: KorrinSnapshot): void {
    this.players = players;
    this.parts.pots.layOut(pots);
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
      this.showTurn(speaker as SpeakRecord);
      return;
    }
    this.table.curSpeakSeatId = speaker.seatId;
    this.table.turnSearchLight();
    this.watchTurn();
  }

  private showPlayer({ seatId, bet = 0, seatChips, playStatus }: KorrinPlayer): void {
    const { seat, bets } = this.table.spots[seatId]!;
    this.bets.add(seatId, bet);
    if (bet > 0) bets.setPotChips(bet);
    const hasFolded = playStatus === KorrinPlayerStatus.FOLD;
    seat.setSeatGray(hasFolded || playStatus === KorrinPlayerStatus.NON_PLAY);
    if (hasFolded) seat.setTopTitleText('fold');
    else if (seatChips === 0) seat.showAllInAnim();
  }

  /** The own ones stay open when he has folded; other people's are gone then. */
  private showTiles(player: KorrinPlayer, groups: readonly Arrangement[]): void {
    const { seatId, cardCount = 0, playStatus } = player;
    const spot = this.table.spots[seatId]!;
    const hasFolded = playStatus === KorrinPlayerStatus.FOLD;
    if (cardCount < 3 || (hasFolded && !spot.seat.isMySelf)) return;
    const own = spot.seat.isMySelf ? { hand: handOf(player), groups } : undefined;
    this.parts.deal.lay({ spot, own }, cardCount);
    if (!own || !hasFolded) return;
    spot.cards.setIsTouch(false);
    spot.cards.setCardTypeCount(own.hand, { isSilent: true, isFolded: true });
    spot.cards.showAllCardCover();
  }

  /** Tiles in the air lie on the table, and the turn that waited for them begins. */
  finishDeal(): void {
    this.parts.deal.finish();
  }

  // ---- start and tiles ----

  private onGameStart(record: GameStartRecord): void {
    const { players, blind, bankerSeatId } = record;
    this.table.resetTable();
    this.players = players;
    this.table.startHand(players);
    this.table.moveBankerTo(bankerSeatId);
    for (const { uid, seatChips, userChips } of players) {
      const spot = this.table.spotOf(uid);
      if (spot) this.putIn(spot, { seatChips, userChips, betChips: blind });
    }
    g.audio.playSound('BET');
    const pot = blind * players.length;
    this.scheduleOnce(() => this.collect({ pot, pots: [{ potChips: pot }] }), BLINDS_SHOWN);
    this.isDealing = true;
    this.scheduleOnce(() => this.deal(record, 3), BEFORE_DEAL);
  }

  private onDealLastCard(record: DealRecord): void {
    this.deal(record, 4);
  }

  private deal({ players, arrangeGroup }: GameStartRecord | DealRecord, tileCount: 3 | 4): void {
    this.isDealing = true;
    const hands = players.flatMap((player): DealtHand[] => {
      const spot = this.table.spotOf(player.uid);
      if (!spot) return [];
      if (!spot.seat.isMySelf || !player.cards) return [{ spot }];
      const newTile = 'oneCard' in player ? player.oneCard : undefined;
      return [{ spot, own: { hand: handOf(player), groups: arrangeGroup, newTile } }];
    });
    this.parts.deal.deal(hands, this.table.bankerSeatId, tileCount, () => this.releaseTurn());
  }

  // ---- turns ----

  private onPlayerSpeak(record: SpeakRecord): void {
    if (this.isDealing) this.heldTurn = record;
    else this.showTurn(record);
  }

  private releaseTurn(): void {
    const turn = this.heldTurn;
    this.heldTurn = undefined;
    this.isDealing = false;
    if (turn) this.showTurn(turn);
  }

  private showTurn(record: SpeakRecord): void {
    const { table } = this;
    const seat = table.seats[record.seatId];
    if (seat?.player?.uid !== record.uid) {
      g.warn('turn of somebody who is not on seat', record.seatId, record.uid);
      return;
    }
    table.stopTimers();
    table.curSpeakSeatId = record.seatId;
    table.turnSearchLight();
    seat.runTimer(table.snapshot!.speakTime);
    if (seat.isMySelf) this.beginOwnTurn(record);
    else this.watchTurn();
  }

  private beginOwnTurn(record: SpeakRecord): void {
    const { panel } = this.table;
    this.ownMaxBet = record.maxBet;
    panel.setPotValue(this.pot);
    panel.playShowAnim(record);
    g.audio.playSound('SPEAK');
    if (g.user.settingInfo?.vibrate === 1) g.func.vibrate(VIBRATION);
    if (!panel.isChoseAuto()) this.table.clearView();
  }

  private watchTurn(): void {
    const { table } = this;
    const chips = table.ownSpot?.seat.seatChips ?? 0;
    g.eventCenter.emit(TableBeanEvent.EVT_WORLD_SPEAK_OUT);
    g.ui.window.moveBackWindow();
    if (table.isSelfPlaying && chips > 0 && !this.hasBetMost) table.panel.playShowAutoAnim();
    else table.restPanel();
  }

  // ---- bets ----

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
      g.ui.window.moveBackWindow();
      this.hasBetMost = betChips > 0 && betChips === this.ownMaxBet;
    }
    this.showCallValue();
  }

  private putIn(spot: PlayerSpot, { seatChips, userChips, betChips }: Payment): void {
    const { seat } = spot;
    seat.setSeatChipsLabel(seatChips);
    if (seatChips <= 0) seat.showAllInAnim();
    if (seat.isMySelf) this.table.spendChips(seatChips, userChips);
    const release = this.moves.hold();
    this.parts.pots.bet(spot, betChips, () => this.scheduleOnce(release, BET_RESTS));
  }

  private onPlayerFold({ uid }: FoldRecord): void {
    const spot = this.table.spotOf(uid);
    if (!spot) return;
    const { seat, cards, marker } = spot;
    seat.stopTimer();
    seat.setSeatGray(true);
    seat.setTopTitleText('fold');
    g.audio.playSound('FOLD');
    marker.hide();
    this.finishDeal();
    const release = this.moves.hold();
    if (seat.isMySelf) {
      this.table.leaveHand();
      cards.selfFold(release);
    } else cards.otherFold(release);
  }

  private showCallValue(): void {
    const { own } = this.table.ring;
    if (own && this.table.isSelfPlaying) this.table.panel.setAutoCallValue(this.bets.toCall(own.seatId));
  }

  // ---- pots ----

  private onPot(record: PotRecord): void {
    this.bets.clear();
    this.hasBetMost = false;
    this.table.panel.setAutoCallValue(0);
    this.collect(record);
  }

  private collect({ pot, pots }: Pick<PotRecord, 'pot' | 'pots'>): void {
    this.showPot(pot);
    this.moves.add((done) => {
      this.parts.pots.collect(pots, () => {
        this.scheduleOnce(() => {
          this.clearTitles();
          done();
        }, POTS_REST);
      });
    });
  }

  /** Who has folded or bet everything stays marked to the end. */
  private clearTitles(): void {
    for (const seat of this.table.seats) if (!seat.isGray && seat.seatChips > 0) seat.setTopTitleText('name');
  }

  private showPot(chips: number): void {
    this.pot = chips;
    this.table.showTotalPot(chips);
  }
}

function handOf({ cards = [], cardType = 0, taemA = 0, taemB = 0 }: Partial<Arrangement>): Arrangement {
  return { cards, cardType, taemA, taemB };
}
