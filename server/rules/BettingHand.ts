import { type Pot, type PotShare, potsOf, sharePot } from './pots';

export interface Bettor {
  seatId: number;
  /** Left on the seat. */
  chips: number;
  /** Put in since the last collection of the pots. */
  bet: number;
  /** Put in during the whole hand. */
  stake: number;
  hasFolded: boolean;
  hasSpoken: boolean;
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

/**
 * The bets of one hand by the rules alone: who speaks, what he may bet, who wins what. It knows neither time nor links,
 * and a game adds what the players hold.
 */
export abstract class BettingHand<Player extends Bettor = Bettor> {
  /** Whose turn it is; nobody's between the betting rounds. */
  speaker: Player | undefined;
  private lastRaise: number;

  /** `players` come in the order in which they speak. */
  constructor(
    readonly players: readonly Player[],
    /** The smallest bet. */
    readonly blind: number,
  ) {
    this.lastRaise = blind;
  }

  /** What a player holds when pots are shared: the higher number wins, equal numbers share. */
  protected abstract strengthOf(player: Player): number;

  get live(): Player[] {
    return this.players.filter((player) => !player.hasFolded);
  }

  get pots(): Pot[] {
    return potsOf(this.players.map((player) => ({ ...player, chips: player.stake, isAllIn: player.chips === 0 })));
  }

  get total(): number {
    return this.players.reduce((sum, player) => sum + player.stake, 0);
  }

  playerAt(seatId: number): Player | undefined {
    return this.players.find((player) => player.seatId === seatId);
  }

  /** Opens a betting round with whoever comes after `last`; nobody speaks when nobody is left to bet against. */
  openBetting(last?: Player): void {
    this.lastRaise = this.blind;
    for (const player of this.players) player.hasSpoken = false;
    this.speaker = this.nextSpeaker(last);
  }

  optionsOf(player: Player): TurnOptions {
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

  /**
   * Puts `chips` in for the speaker: nothing to check, the missing part to call, more to raise. What he was offered holds
   * when a rival goes meanwhile; chips that nobody can match come back with the pots.
   */
  bet(chips: number): boolean {
    const player = this.speaker;
    if (!player) return false;
    const { toCall, minBet } = this.optionsOf(player);
    const isRaise = chips !== toCall;
    const least = Math.min(minBet, toCall + this.lastRaise);
    if (isRaise && !(Number.isSafeInteger(chips) && chips >= least && chips <= player.chips)) return false;
    if (isRaise) {
      this.lastRaise = Math.max(this.lastRaise, chips - toCall);
      for (const other of this.players) other.hasSpoken = false;
    }
    this.putIn(player, chips);
    player.hasSpoken = true;
    this.speaker = this.nextSpeaker(player);
    return true;
  }

  /** Takes a player out, on his turn or when he leaves at any other moment. */
  fold(player: Player): void {
    player.hasFolded = true;
    if (this.live.length < 2) this.speaker = undefined;
    else if (this.speaker === player) this.speaker = this.nextSpeaker(player);
  }

  /** The bets in front of the seats have joined the pots. */
  collectBets(): void {
    for (const player of this.players) player.bet = 0;
  }

  /** Pays every pot out to the seats that won it. */
  sharePots(): SharedPot[] {
    const strength = (seatId: number) => this.strengthOf(this.playerAt(seatId)!);
    const shared = this.pots.map((pot) => ({ ...pot, winners: sharePot(pot, strength) }));
    for (const { seatId, chips } of shared.flatMap((pot) => pot.winners)) this.playerAt(seatId)!.chips += chips;
    return shared;
  }

  protected putIn(player: Player, chips: number): void {
    player.chips -= chips;
    player.bet += chips;
    player.stake += chips;
  }

  /** Also of who has left since: the others were told to match it. */
  private highestBet(): number {
    return Math.max(...this.players.map((player) => player.bet));
  }

  private nextSpeaker(last: Player | undefined): Player | undefined {
    const from = last ? this.players.indexOf(last) + 1 : 0;
    const highest = this.highestBet();
    const order = [...this.players.slice(from), ...this.players.slice(0, from)];
    const waiting = order.filter((player) => !player.hasFolded && player.chips > 0);
    return waiting.find((player) => player.bet < highest || (!player.hasSpoken && waiting.length > 1));
  }
}
