import { beforeEach, describe, expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { OrvelBeanEvent } from '../../src/games/orvel/OrvelBeanEvent';
import { readTable, readTitles, waitForBet, watch } from '../harness/bettingPlayer';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toTable(app, 'orvel', { chips: 100_000_000 });
});

const account = () => app.operator.world.accounts.byUid(g.user.uid)!;
const read = () => ({ ...readTable(app), titles: readTitles(app) });
const nextHand = () =>
  new Promise<void>((begun) => {
    const target = {};
    g.eventCenter.on(
      OrvelBeanEvent.EVT_BROADCAST_GAME_START,
      () => {
        g.eventCenter.off(OrvelBeanEvent.EVT_BROADCAST_GAME_START, target);
        begun();
      },
      target,
    );
  });

/** The table that the server describes now. */
async function rebuilt() {
  g.eventCenter.emit(TableBeanEvent.RECONNECT_REQUEST);
  await app.run(1);
  return read();
}

async function expectTrue() {
  await app.run(1.5);
  const before = read();
  expect(await rebuilt()).toEqual(before);
}

describe('a hand', { timeout: 60_000 }, () => {
  it('looks the same when the table is built from a snapshot, at every turn of several hands', async () => {
    for (let turn = 0; turn < 12; turn++) {
      await waitForBet(app);
      await expectTrue();
      expect(g.user.chips).toBe(account().chips);
      await app.tap('btn_call');
      await app.run(0.5);
    }
  });

  it.each([0.4, 1.7, 3.1])('goes on wherever the line breaks: %s s apart', async (seconds) => {
    await waitForBet(app);
    await app.tap('btn_call');
    for (let i = 0; i < 12; i++) {
      await app.run(seconds);
      g.eventCenter.emit(TableBeanEvent.RECONNECT_REQUEST);
      if (app.visible('btn_fold')) await app.tap('btn_call');
    }
    await app.run(1);
    await waitForBet(app);
    await expectTrue();
  });

  it('goes on without who folds, who may show his cards when it is over', async () => {
    await waitForBet(app);
    await app.tap('btn_fold');
    await app.run(1);
    const [own] = read().hands;
    expect((await rebuilt()).hands[0]).toBe(own);
    await watch(app, () => app.visible('btn_showcard'));
    await app.run(0.6);
    await app.tap('btn_showcard');
    await app.run(1);
    expect(app.visible('btn_showcard')).toBe(false);
    expect(await waitForBet(app)).toBe(true);
    await expectTrue();
  });

  it('is decided by the cards when everything is bet', async () => {
    await waitForBet(app);
    await app.tap('btn_raise');
    await app.run(0.3);
    await app.drag('knob', 0, 320);
    await app.tap('btn_raise');
    let hasBegun = false;
    void nextHand().then(() => {
      hasBegun = true;
    });
    await watch(app, () => app.texts().some((text) => /^\+\d/.test(text)));
    await watch(app, () => hasBegun);
    await app.run(1);
    expect(g.user.chips).toBe(account().chips);
  });

  it.each([3, 8, 30])('is right after %s s in the background', async (seconds) => {
    await waitForBet(app);
    await app.tap('btn_call');
    await app.lookAway(seconds);
    await app.run(1);
    await waitForBet(app);
    await expectTrue();
  });
});
