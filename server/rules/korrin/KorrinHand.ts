import type { Tile } from '../../../src/shared/domino';
import { type Arrangement, arrangementsOf, strengthOf } from './arrangements';
import { type Pot, type PotShare, potsOf, sharePot } from './pots';

export interface HandPlayer {
  seatId: number;
  /** Left on the seat. */
  chips: number;
  /** Put in since the last collection of the pots. */
  bet: number;
  /** Put in during the whole hand, the blind included. */
  stake: number;
  hasFolded: boolean;
  hasSpoken: boolean;
  /** Every way to lay his tiles, the best first. */
  arrangements: Arrangement[];
  /** The way they lie now. */
  laid: Arrangement;
}

/** What the speaker may do; bets are amounts put in by the action itself. */
export interface TurnOptions {
  toCall: number;
  minBet: number;
  maxBet: number;
  canCheck: boolean;
  canCall: boolean;
  canRaise: boolean;
}

export interface SharedPot extends Pot {
  winners: PotShare[];
}

/** One hand by the rules alone: who speaks, what he may bet, who wins what. It knows neither time nor links. */
export class KorrinHand {
  readonly players: HandPlayer[];
  /** Whose turn it is; nobody's between the betting rounds. */
  speaker: HandPlayer | undefined;
  private stock: Tile[];
  private lastRaise: number;

  /**
   * `seats` come in playing order, the banker first, each with enough chips for the blind.
   * `tiles` is the shuffled set.
   */
  constructor(
    seats: readonly { seatId: number; chips: number }[],
    readonly blind: number,
    tiles: readonly Tile[],
  ) {
    this.stock = [...tiles];
    this.lastRaise = blind;
    this.players = seats.map(({ seatId, chips }) => {
      const arrangements = arrangementsOf(this.stock.splice(0, 3));
      return {
        seatId,
        chips: chips - blind,
        bet: 0,
        stake: blind,
        hasFolded: false,
        hasSpoken: false,
        arrangements,
        laid: arrangements[0]!,
      };
    });
  }

  get live(): HandPlayer[] {
    return this.players.filter((player) => !player.hasFolded);
  }

  get pots(): Pot[] {
    return potsOf(this.players.map((player) => ({ ...player, chips: player.stake, isAllIn: player.chips === 0 })));
  }

  get total(): number {
    return this.players.reduce((sum, player) => sum + player.stake, 0);
  }

  get tilesLeft(): number {
    return this.stock.length;
  }

  playerAt(seatId: number): HandPlayer | undefined {
    return this.players.find((player) => player.seatId === seatId);
  }

  /** Opens a betting round; nobody speaks when at most one player has chips to bet with. */
  openBetting(): void {
    this.lastRaise = this.blind;
    for (const player of this.players) player.hasSpoken = false;
    this.speaker = this.live.filter((player) => player.chips > 0).length > 1 ? this.nextSpeaker(-1) : undefined;
  }

  optionsOf(player: HandPlayer): TurnOptions {
    const toCall = Math.min(player.chips, this.highestBet() - player.bet);
    const rivals = this.live.filter((other) => other !== player);
    // More than the richest rival can match would only come back.
    const reach = Math.max(...rivals.map((rival) => rival.bet + rival.chips)) - player.bet;
    const maxBet = Math.min(player.chips, reach);
    const canRaise = maxBet > toCall;
    return {
      toCall,
      // Without a raise the amounts name all his chips, which shades the raise button.
      minBet: canRaise ? Math.min(toCall + this.lastRaise, maxBet) : player.chips,
      maxBet: canRaise ? maxBet : player.chips,
      canCheck: toCall === 0,
      canCall: toCall > 0,
      canRaise,
    };
  }

  /** Puts `chips` in for the speaker: nothing to check, the missing part to call, more to raise. */
  bet(chips: number): boolean {
    const player = this.speaker;
    if (!player) return false;
    const { toCall, minBet, maxBet, canRaise } = this.optionsOf(player);
    const isRaise = chips !== toCall;
    if (isRaise && !(canRaise && Number.isSafeInteger(chips) && chips >= minBet && chips <= maxBet)) return false;
    if (isRaise) {
      this.lastRaise = Math.max(this.lastRaise, chips - toCall);
      for (const other of this.players) other.hasSpoken = false;
    }
    player.chips -= chips;
    player.bet += chips;
    player.stake += chips;
    this.passTurn(player);
    return true;
  }

  /** Takes a player out, on his turn or when he leaves at any other moment. */
  fold(player: HandPlayer): void {
    player.hasFolded = true;
    if (this.live.length < 2) this.speaker = undefined;
    else if (this.speaker === player) this.passTurn(player);
  }

  /** The bets in front of the seats have joined the pots. */
  collectBets(): void {
    for (const player of this.players) player.bet = 0;
  }

  /** Returns the new tile of each player who is still in. */
  dealFourthTile(): Map<HandPlayer, Tile> {
    return new Map(
      this.live.map((player) => {
        const tile = this.stock.shift()!;
        player.arrangements = arrangementsOf([...player.laid.cards, tile]);
        player.laid = player.arrangements[0]!;
        return [player, tile];
      }),
    );
  }

  /** Lays a player's tiles another way; false when they can't lie like that. */
  arrange(player: HandPlayer, cards: readonly Tile[]): boolean {
    const chosen = player.arrangements.find((arrangement) => String(arrangement.cards) === String(cards));
    if (chosen) player.laid = chosen;
    return chosen !== undefined;
  }

  /** Pays every pot out to the seats that won it. */
  sharePots(): SharedPot[] {
    const strength = (seatId: number) => strengthOf(this.playerAt(seatId)!.laid);
    const shared = this.pots.map((pot) => ({ ...pot, winners: sharePot(pot, strength) }));
    for (const { seatId, chips } of shared.flatMap((pot) => pot.winners)) this.playerAt(seatId)!.chips += chips;
    return shared;
  }

  /** Only who is still in has to be matched; a leaver's bet stays behind as a gift to the pot. */
  private highestBet(): number {
    return Math.max(...this.live.map((player) => player.bet));
  }

  private passTurn(player: HandPlayer): void {
    player.hasSpoken = true;
    this.speaker = this.nextSpeaker(this.players.indexOf(player));
  }

  private nextSpeaker(from: number): HandPlayer | undefined {
    const highest = this.highestBet();
    const order = [...this.players.slice(from + 1), ...this.players.slice(0, from + 1)];
    const waiting = order.filter((player) => !player.hasFolded && player.chips > 0);
    return waiting.find((player) => player.bet < highest || (!player.hasSpoken && waiting.length > 1));
  }
}
