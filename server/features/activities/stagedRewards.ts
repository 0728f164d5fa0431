/*
 * Shared engine for activities that pay a fixed row of rewards one by one. The caller supplies the
 * rows, the test for reaching one, and a record of how many were paid, whose lifetime decides when
 * the stages start over. Rows must be sorted from easiest to hardest, because claim() pays the
 * first unpaid row once any row is reached.
 */
import { ErrorCode } from '../../../src/protocol/errorCode';
import type { Accounts } from '../../accounts/Accounts';
import type { Account, Prize } from '../../contract';
import { refuseUnless } from '../../web/route';

const Stage = { AHEAD: 0, REACHED: 1, PAID: 2 } as const;
const Button = { GO_ON: 0, CLAIM: 1, FINISHED: 2 } as const;

interface Stages<Row extends { reward: Prize }> {
  accounts: Accounts;
  rows: readonly Row[];
  /** How many of them each player has been paid for. */
  paid: { of(player: Account): { stages: number } };
  isReached(player: Account, row: Row): boolean;
}

/** Rewards one after the other, the further somebody gets. */
export function stagedRewards<Row extends { reward: Prize }>({ accounts, rows, paid, isReached }: Stages<Row>) {
  // With 1 paid and 2 of 3 rows reached this gives 2, 1, 0. Paid wins over reached.
  const stages = (player: Account) =>
    rows.map((row, i) => {
      if (i < paid.of(player).stages) return Stage.PAID;
      return isReached(player, row) ? Stage.REACHED : Stage.AHEAD;
    });
  const isDue = (player: Account) => stages(player).includes(Stage.REACHED);
  const state = (player: Account) => {
    const isFinished = paid.of(player).stages === rows.length;
    // A reward waiting comes first; FINISHED needs every row to be paid.
    return {
      btnStatus: isDue(player) ? Button.CLAIM : isFinished ? Button.FINISHED : Button.GO_ON,
      rewardStatus: stages(player),
    };
  };
  const claim = (player: Account) => {
    refuseUnless(paid.of(player).stages < rows.length, ErrorCode.ERR_REWARD_END);
    refuseUnless(isDue(player), ErrorCode.ERR_NOT_SATISFY_CONDITION);
    // Takes the row at the old count and raises the count in one step, so the state returned
    // already shows it as paid.
    const prize = rows[paid.of(player).stages++]!.reward;
    accounts.grant(player, prize);
    return { prize, ...state(player) };
  };
  return { isDue, state, claim };
}
