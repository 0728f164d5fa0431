/** What the server lets the speaker do; 1 is yes. */
export interface TurnOffer {
  minBet: number;
  maxBet: number;
  canCall: number;
  canCheck: number;
}

/** An action chosen ahead of the own turn: call anything, check or fold, call this amount or check. */
export type AutoChoice = 'raise' | 'checkOrFold' | 'callOrCheck';

export interface NextTurn {
  choice: AutoChoice;
  /** What a call has cost since. */
  toCall: number;
}

/** What a choice made ahead does on this turn; nothing when the turn allows none of it, so the player decides. */
export function autoAction(
  choice: AutoChoice,
  { canCall, canCheck }: TurnOffer,
): 'call' | 'check' | 'fold' | undefined {
  if (canCall === 1 && choice !== 'checkOrFold') return 'call';
  if (canCheck === 1) return 'check';
  return choice === 'checkOrFold' ? 'fold' : undefined;
}

/** How the call-or-check button reads; nothing when neither is allowed. */
export function callCaption(
  { canCall, canCheck }: TurnOffer,
  toCall: number,
  seatChips: number,
): 'check' | 'call' | 'allIn' | undefined {
  if (canCheck === 1) return 'check';
  return canCall === 1 ? amountCaption(toCall, seatChips) : undefined;
}

export function amountCaption(toCall: number, seatChips: number): 'check' | 'call' | 'allIn' {
  if (toCall <= 0) return 'check';
  return toCall >= seatChips ? 'allIn' : 'call';
}

/** The raise button opens the slider, bets all chips at once, or is shaded because only a call is left. */
export function raiseButton({ minBet, canCheck }: TurnOffer, seatChips: number): 'slider' | 'allIn' | 'shaded' {
  if (minBet < seatChips) return 'slider';
  return canCheck === 1 ? 'allIn' : 'shaded';
}
