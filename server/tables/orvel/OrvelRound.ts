import { OrvelProtocol } from '../../../src/protocol/games/orvel';
import { OrvelBetType, OrvelPlayerStatus } from '../../../src/protocol/games/orvelCodes';
import { cardDeck } from '../../../src/shared/cards';
import { shuffled } from '../../../src/shared/random';
import type { SharedPot } from '../../rules/BettingHand';
import { type CardPlayer, OrvelHand } from '../../rules/orvel/OrvelHand';
import { orvelBotBet } from '../../rules/orvel/orvelBotBet';
import { BettingRound, type Participant, type Result, type RoundTable } from '../betting/BettingRound';
import type { Seat } from '../Member';
import { chipsOf, gameOverOf, playedHand, showdownOf, streetFor, turnOf, whoIs } from './handRecords';

/** Seconds for a turn, as the clients show them. */
export const SPEAK_TIME = 15;

/** Seconds the clients take to show something before the next thing may happen. */
const SHOWN = {
  blinds: 0.8,
  /** Each player's two cards. */
  ownCards: 0.2,
  /** Bets fly before the seats, then to the middle. What is sent meanwhile waits for them there. */
  bets: 1.7,
  noBets: 0.6,
  flop: 2.5,
  card: 1.6,
  /** Every card is worth a moment when all chips are in. */
  suspense: 0.5,
  hands: 2,
  beforePots: 1.2,
  pot: 2,
  lastPot: { showdown: 5.2, allFolded: 2.7 },
};

const DEALS = {
  3: OrvelProtocol.ORVEL_BROADCAST_DEAL_FLOP,
  4: OrvelProtocol.ORVEL_BROADCAST_DEAL_TURN,
  5: OrvelProtocol.ORVEL_BROADCAST_DEAL_RIVER,
};

export interface OrvelParticipant extends Participant<CardPlayer> {
  /** What he did in this round of bets. */
  action?: OrvelPlayerStatus;
}

/** One hand of Orvel: bets on the own cards, then after the flop, the turn and the river. */
export class OrvelRound extends BettingRound<OrvelParticipant, OrvelHand> {
  /** Nobody can bet any more, or the bets are over: all hands lie open. */
  isOpen = false;
  playId = '';
  readonly bankerSeatId: number;

  /** `seats` in playing order, the banker first. */
  constructor(table: RoundTable, seats: readonly Seat[], blinds: { small: number; big: number }) {
    const hand = new OrvelHand(seats, blinds, shuffled(cardDeck, table.world.random));
    const participants = hand.players.map((player) => ({
      seat: seats.find(({ seatId }) => seatId === player.seatId)!,
      player,
    }));
    super(table, hand, participants, SPEAK_TIME);
    this.bankerSeatId = seats[0]!.seatId;
    // The blinds still lie before the seats.
    this.collected = [];
  }

  start(playId: string): void {
    this.playId = playId;
    const { hand, participants } = this;
    for (const participant of participants) this.moveChips(participant, -participant.player.bet);
    this.table.broadcast(OrvelProtocol.ORVEL_BROADCAST_GAME_START, (receiver) => {
      const own = this.playing(receiver);
      return {
        playId,
        dealDirection: 0,
        bankerSeatId: this.bankerSeatId,
        smallBlindSeatId: hand.smallBlind.seatId,
        bigBlindSeatId: hand.bigBlind.seatId,
        utgSeatId: (hand.players[2] ?? hand.smallBlind).seatId,
        smallBlind: hand.smallBlind.bet,
        bigBlind: hand.bigBlind.bet,
        potChips: hand.total,
        potLimit: 0,
        maxBetChips: 0,
        leftCardCount: hand.cardsLeft,
        players: participants.map(chipsOf),
        isImPlayer: Number(own !== undefined),
        cards: own?.player.cards ?? [],
      };
    });
    this.next(SHOWN.blinds + SHOWN.ownCards * participants.length, () => this.openBetting(hand.bigBlind));
  }

  /** His chips are in and the cards decide: he can't lose them by going. */
  isBound(seat: Seat): boolean {
    const participant = this.live.find((other) => other.seat === seat);
    return participant !== undefined && (this.isOpen || participant.player.chips === 0);
  }

  protected askSpeaker(speaker: OrvelParticipant): void {
    this.table.broadcast(OrvelProtocol.ORVEL_BROADCAST_SPEAK, {
      ...whoIs(speaker),
      ...turnOf(this, speaker),
      isQuickBet: 0,
      isQuickRaise: 0,
    });
  }

  protected tellBet(speaker: OrvelParticipant, chips: number, toCall: number): void {
    const { table, hand } = this;
    const { player } = speaker;
    const isAllIn = player.chips === 0;
    const bet = { ...chipsOf(speaker), betChips: player.bet, potChips: hand.total };
    if (chips === 0) {
      speaker.action = OrvelPlayerStatus.CHECK;
      table.broadcast(OrvelProtocol.ORVEL_BROADCAST_CHECK, chipsOf(speaker));
    } else if (chips === toCall) {
      speaker.action = OrvelPlayerStatus.CALL;
      table.broadcast(OrvelProtocol.ORVEL_BROADCAST_CALL, bet);
    } else {
      speaker.action = OrvelPlayerStatus.RAISE;
      const betType = isAllIn ? OrvelBetType.ALLIN : OrvelBetType.RAISE;
      table.broadcast(OrvelProtocol.ORVEL_BROADCAST_RAISE, { ...bet, betType, curMaxBet: player.bet });
    }
  }

  protected tellFold(participant: OrvelParticipant): void {
    this.table.broadcast(OrvelProtocol.ORVEL_BROADCAST_FOLD, chipsOf(participant));
  }

  protected tellPots(): void {
    for (const participant of this.participants) participant.action = undefined;
    this.table.broadcast(OrvelProtocol.ORVEL_BROADCAST_POT, {
      playId: this.playId,
      pots: this.collected.map(({ chips, seats }) => ({ potChips: chips, userCount: seats.length })),
    });
  }

  protected goOn(hadBets: boolean): void {
    const collecting = hadBets ? SHOWN.bets : SHOWN.noBets;
    if (this.hand.canBet && !this.hand.isComplete) this.dealToMiddle(collecting);
    else this.openHands(collecting);
  }

  /** With cards still to come everybody watches them fall, hands open; otherwise the hands decide at once. */
  private openHands(collecting: number): void {
    this.isOpen = true;
    this.table.broadcast(OrvelProtocol.ORVEL_BROADCAST_COMPARE_HAND_CARD, showdownOf(this));
    this.next(collecting + SHOWN.hands, () => this.runOut());
  }

  private runOut(): void {
    if (this.hand.isComplete) this.end();
    else this.dealToMiddle();
  }

  private dealToMiddle(collecting = 0): void {
    const dealt = this.hand.dealToMiddle();
    const packet = DEALS[this.hand.middle.length as keyof typeof DEALS];
    this.table.broadcast<object>(packet, (receiver) => streetFor(this, dealt, receiver));
    const time = collecting + (dealt.length > 1 ? SHOWN.flop : SHOWN.card);
    if (this.isOpen) this.next(time + SHOWN.suspense, () => this.runOut());
    else this.next(time, () => this.openBetting());
  }

  protected tellResults(results: readonly Result<OrvelParticipant>[], pots: readonly SharedPot[]): void {
    this.table.broadcast(OrvelProtocol.ORVEL_BROADCAST_GAME_OVER, gameOverOf(this, results, pots));
  }

  protected botBet({ player }: OrvelParticipant, boldness: number): number | undefined {
    return orvelBotBet(this.hand, player, boldness, this.table.world.random);
  }

  protected playedHand(participant: OrvelParticipant, won: number) {
    return playedHand(this, participant, won);
  }

  protected showTime(potCount: number): number {
    const isShowdown = this.live.length > 1;
    const collecting = isShowdown ? 0 : SHOWN.bets;
    const lastPot = isShowdown ? SHOWN.lastPot.showdown : SHOWN.lastPot.allFolded;
    return collecting + SHOWN.beforePots + SHOWN.pot * (potCount - 1) + lastPot;
  }
}
