/*
 * Checks that the chips shown at the table agree with what the player owns after a lost line, a
 * win and a loss of wealth. Each test sits down at a new table with 100 million chips. Changes are
 * made in the operator's account or through events, and then seat, purse or the choice of table
 * has to follow, each at its proper time.
 */
import { beforeEach, expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { nowOwns } from '../../src/core/user/holdings';
import { Label } from '../../src/engine';
import { LudraBeanEvent } from '../../src/games/ludra/LudraBeanEvent';
import { LudraTable } from '../../src/games/ludra/LudraTable';
import { layTile, waitForTurn } from '../harness/ludraPlayer';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toTable(app, 'ludra', { chips: 100_000_000 });
});

const chipsOnSeat = (seatId: number) => {
  const { seats } = app.find('Canvas').component(LudraTable as never) as LudraTable;
  // Reads the label on the seat as the player sees it, which is a formatted text and not a number.
  return seats[seatId]!.node.find('userinfo_node/label_chips')!.component(Label).text;
};
const account = () => app.operator.world.accounts.byUid(g.user.uid)!;

it('what was paid while the line was down is gone from seat and purse', async () => {
  await waitForTurn(app);
  app.host.cut();
  // Happens while the line is cut, so the new amount can reach the client only after it has been
  // restored.
  app.operator.world.accounts.addChips(g.user.uid, -1_500_000, { silent: true });
  await app.run(2);
  app.host.restore();
  await app.until(() => !app.visible('mini_loading'), 20);
  await app.run(1);
  expect(g.user.chips).toBe(account().chips);
  expect(app.find('quick_pay_node/user_label').component(Label).text).toBe(g.func.formatBigInt(account().chips));
});

it('what he wins shows on his seat when it has come, with all that he got meanwhile', async () => {
  await waitForTurn(app);
  app.operatorClock.rest();
  const { uid, chips, seatId } = { ...g.user, seatId: g.user.seatId! };
  const other = g.ludraLoginResponse!.sitDownPlayers!.find((player) => player.uid !== uid)!;
  const seatChips = () => chipsOnSeat(seatId);
  // Laid over another player's data, so that he passes and the own player receives. The seat's
  // amount is given as the old one.
  const pass = { uidWin: uid, seatIdWin: seatId, seatChipsWin: chips, deltaChips: 1000, passCount: 0 };
  const players = [{ uid, seatId, seatChips: chips + 4_000_000, deltaChips: 4_000_000 }];
  g.eventCenter.emit(LudraBeanEvent.EVT_BROADCAST_PASS, { ...other, ...pass } as never);
  // The purse already holds the win before the round is declared over, while the seat must not
  // show it yet.
  g.user.chips += 4_000_000;
  g.eventCenter.emit(LudraBeanEvent.EVT_BROADCAST_GAME_OVER, { endOdds: 1, winnerUid: uid, players } as never);
  await app.run(1.5);
  // After a second and a half the win is still on its way to the seat, which keeps the old amount.
  expect(seatChips()).toBe(g.func.formatAmount(chips));
  nowOwns({ chips: g.user.chips + 7_000_000 });
  await app.run(2);
  // Both gains show together: from 50 million, the win of 4 and the later 7 lead to 61.
  expect(seatChips()).toBe(g.func.formatAmount(chips + 11_000_000));
});

it('who has become too poor for a table is offered one that suits', async () => {
  // Plays on until no further turn comes, so the table is left between rounds.
  while (await waitForTurn(app)) await layTile(app);
  await app.appears('TotalAnim', 10);
  g.ui.window.removeAllWindow();
  const { tid, minBuyIn } = g.ludraLoginResponse!;
  const { accounts } = app.operator.world;
  // Leaves exactly one chip less than the table asks: with a minimum of 1000 and 5000 owned, 4001
  // are taken and 999 remain. The client's own number is then set to match.
  accounts.addChips(g.user.uid, minBuyIn - 1 - account().chips, { silent: true });
  g.user.chips = account().chips;
  await app.tap('room_menu_btn');
  await app.tap('btn_switch');
  await app.tap('btn_green');
  // The answer can be undefined between two tables, and the old number tells the new table from
  // the one being left.
  await app.until(() => g.ludraLoginResponse !== undefined && g.ludraLoginResponse.tid !== tid);
  expect(g.ludraLoginResponse!.minBuyIn).toBeLessThan(minBuyIn);
  await app.until(() => g.isSelfSit === true);
});
