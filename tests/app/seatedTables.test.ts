import { expect, it } from 'vitest';
import { g } from '../../src/core/context';
import type { GameKey } from '../../src/core/games';
import { director } from '../../src/engine';
import { TableScene } from '../../src/table/TableScene';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;

async function sitDownAt(game: GameKey): Promise<void> {
  app = await startApp();
  await toTable(app, game, { chips: 100_000_000 });
}

const table = () => app.find('Canvas').component(TableScene as never) as TableScene;

/** Somebody else is on turn in a hand in which the own player takes part. */
async function waitForOthers(): Promise<void> {
  const { hand } = table();
  await app.until(() => hand.isSelfPlaying && hand.curSpeakSeatId >= 0 && hand.curSpeakSeatId !== g.user.seatId, 120);
}

async function goBackWithoutLine(): Promise<void> {
  app.host.cut();
  await app.run(0.3);
  app.host.pressBack();
}

it.each([
  ['korrin', 'yakin untuk keluar dari ruangan?'],
  ['orvel', 'yakin untuk meninggalkan ruangan?'],
] as const)('whose bets at %s are lost when he goes is asked first, also without a line', async (game, question) => {
  await sitDownAt(game);
  await waitForOthers();
  await goBackWithoutLine();
  await app.reads(question);
  expect(director.sceneName).not.toBe('Lobby');
});

it.each(['ludra', 'vindle'] as const)('whose hand at %s is played to its end may go without a line', async (game) => {
  await sitDownAt(game);
  await waitForOthers();
  await goBackWithoutLine();
  await app.until(() => director.sceneName === 'Lobby');
});

it.each(['ludra', 'korrin', 'orvel'] as const)(
  'who can’t be heard at %s hears why he doesn’t stand up',
  async (game) => {
    await sitDownAt(game);
    app.host.cut();
    await app.tap('room_menu_btn');
    await app.tap('btn_stand');
    await app.reads(g.lang.getContent('common.badNetworkForLoging'));
  },
);

it.each(['ludra', 'korrin', 'orvel', 'vindle'] as const)(
  'who waits at %s reads what for, until he plays',
  async (game) => {
    await sitDownAt(game);
    const waits = () => app.texts().some((text) => text.includes(g.lang.getContent('table.awaitStartLabel')));
    await app.until(waits);
    await app.until(() => table().hand.isSelfPlaying, 120);
    await app.run(0.6);
    expect(waits()).toBe(false);
  },
);
