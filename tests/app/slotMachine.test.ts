/*
 * Plays the slot machine that slides in at a table, mostly on one of orvel. openMachine brings the
 * player to the table and opens the machine; the tests then bet, leave, change tables or lose the
 * line. Where the outcome must be certain, the answer to slots/start is scripted; elsewhere the
 * operator draws, and the tests compare balances. g.user holds what the client shows and account
 * what the operator has booked, and the two may differ while the reels turn.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { LobbyBeanEvent, TableBeanEvent } from '../../src/core/events';
import { Button, director, Toggle } from '../../src/engine';
import { tilesBelow, waitForTurn } from '../harness/ludraPlayer';
import { isSeen } from '../harness/sight';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

async function openMachine(chips = 100_000_000): Promise<World> {
  const app = await startApp();
  await toTable(app, 'orvel', { chips });
  await app.tap('slot_push');
  await app.run(0.5);
  return app;
}

/**
 * The toggle that starts the automatic play also shows whether it is still on.
 */
const isAuto = (app: World) => app.find('slot_cancel_bg').component(Toggle).isChecked;

const account = (app: World) => app.operator.world.accounts.byUid(g.user.uid)!;

test('the win is told when the reels stand, and as loud as it is high', async () => {
  const app = await openMachine();
  app.host.answer('slots/start', { ret: 0, slots: ['AAC'], odds: 5, winChips: 1_234_567 });
  await app.tap('shake');
  // At 3.9 seconds the reels still turn, so the win must not be given away yet; it has to appear
  // within the two seconds that follow.
  await app.run(3.9);
  expect(app.texts()).not.toContain('MENANG BESAR');
  await app.reads('1,234,567', 2);
  expect(app.texts()).toContain('MENANG BESAR');
});

test('who leaves while it turns hears in the lobby what it has won', async () => {
  const app = await openMachine();
  app.host.answer('slots/start', { ret: 0, slots: ['AAC'], odds: 5, winChips: 1_234_567 });
  await app.tap('shake');
  await app.run(1);
  g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY);
  await app.until(() => director.sceneName === 'Lobby');
  await app.appears('PrizeView/prize_list');
  // The lobby shortens the amount: 1,234,567 chips are shown as 1.23M.
  expect(app.texts()).toContain('1.23M');
});

test('the machine makes room for the own turn, plays on behind the edge and stops when the chips run short', async () => {
  const app = await openMachine();
  // The large button stands for five times the table's blind, and its label must show the same
  // sum.
  const bet = g.slotbet!.blind * 5;
  await app.tap('slot_large_btn');
  expect(app.text('slot_large_btn')).toBe(g.func.formatBigInt(bet));
  const before = g.user.chips;
  await app.tap('slot_cancel_bg');
  // The client takes off exactly the bet first, so this balance is seen before any win is added.
  await app.until(() => g.user.chips === before - bet, 1);
  g.eventCenter.emit(TableBeanEvent.EVT_TABLE_SLOT_FOLD);
  await app.run(0.5);
  expect(app.visible('slot_push')).toBe(true);
  const afterFirst = account(app).chips;
  // Nobody taps again here, so another change in the operator's books proves that the folded
  // machine has started a further turn.
  await app.until(() => account(app).chips !== afterFirst, 12);
  expect(isAuto(app)).toBe(true);
  // Adding the negative balance brings the account to zero, so the next automatic bet can't be
  // paid.
  app.operator.world.accounts.addChips(g.user.uid, -account(app).chips);
  await app.reads('tidak bisa main mesin slot', 12);
  expect(isAuto(app)).toBe(false);
});

test('hand and clock stay free when the machine is opened during the own turn', async () => {
  const app = await startApp();
  await toTable(app, 'ludra', { chips: 100_000_000 });
  await waitForTurn(app);
  await app.tap('slot_push');
  await app.run(0.5);
  const hand = tilesBelow(app, 'handCards').map(({ node }) => node);
  // Being in the scene isn't enough: each tile of the hand and the clock must be seen with the
  // machine open.
  expect([...hand, app.find('room_alarm')].every(isSeen)).toBe(true);
});

test('the bet that was chosen stays when the table is changed', async () => {
  const app = await openMachine();
  const { tid } = g.orvelLoginResponse!;
  await app.tap('slot_small_btn');
  await app.tap('slot_close');
  await app.tap('room_menu_btn');
  await app.tap('btn_switch');
  // Waits until the table id is neither missing nor the old one, as the response may be undefined
  // on the way.
  await app.until(() => ![undefined, tid].includes(g.orvelLoginResponse?.tid));
  await app.tap('slot_push');
  const { chips } = account(app);
  await app.tap('shake');
  await app.until(() => account(app).chips !== chips, 1);
  // Form fields are text, so the small bet arrives as '1'. The request is read as soon as the
  // balance has moved, while it is still the latest.
  expect(app.host.requests.at(-1)!.fields['bet']).toBe('1');
});

test('a machine that cannot turn says why, and turns when the line is back', async () => {
  const app = await openMachine();
  app.host.losesAnswers = true;
  await app.tap('slot_cancel_bg');
  await app.reads('Jaringan saat ini tidak bagus');
  expect(isAuto(app)).toBe(false);
  app.host.restore();
  const { chips } = account(app);
  await app.tap('shake');
  await app.until(() => app.find('shake').component(Button).interactable === false, 1);
  // The button is locked because the reels turn, yet the balance is the same as before the tap:
  // this turn has taken no second bet after the one whose answer was lost.
  expect(account(app).chips).toBe(chips);
});
