import { Component } from '../engine';
import type { GameOverRecord, HundredSnapshot, RegionResult } from './records';

/** What a game shows beside the bets: tiles that are dealt and turned, or dice under a cup. */
export abstract class Reveal extends Component {
  /** Opens the round. Answers after how many seconds bets are taken. */
  abstract begin(): number;

  /**
   * Shows the result, and tells of every region when it can be seen. Answers after how many seconds the chips may move.
   */
  abstract open(result: GameOverRecord, seen: (region: RegionResult) => void): number;

  /** Somebody comes in the middle of a round. */
  abstract showSnapshot(snapshot: HundredSnapshot): void;

  /** As between two rounds. */
  abstract reset(): void;
}
