/*
 * Plays the practice hand from the lobby event that opens it until the lobby is back, working
 * through what is drawn: each step waits for the dialog, tries the cards, presses the expected
 * button and notes the points on show. Clock readings are gathered while it waits.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { LobbyBeanEvent } from '../../src/core/events';
import { director, Sprite } from '../../src/engine';
import { tapAt } from '../harness/fingers';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import { ownCards } from '../harness/vindlePlayer';

test('a learner plays a whole hand by pressing what he is asked for, and comes back with his own chips', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  const { chips } = g.user;
  g.eventCenter.emit(LobbyBeanEvent.EVT_ENTER_VINDLE_GUIDE_SCENE);
  const points: string[] = [];
  const clocks = new Set<string>();
  for (const name of ['take', 'play', 'play', 'take', 'play', 'show']) {
    await app.until(() => {
      if (app.visible('room_alarm')) clocks.add(app.text('alarm_num'));
      return app.visible('beautyDialog');
    }, 20);
    await app.run(1);
    if (name === 'take') await app.tap('show_card_btn');
    const cards = ownCards(app);
    const lifted = cards.map(({ node }) => node.y);
    // Every own card is tapped before the button, and half a second later all must stand at the
    // height they had: here a tap must not choose a card.
    for (const { node } of cards) tapAt(node.toWorld({ x: 0, y: 0 }));
    await app.run(0.5);
    expect(cards.map(({ node }) => node.y)).toEqual(lifted);
    points.push(app.text('VindleTaem'));
    expect(app.find(`${name}_card_btn`).component(Sprite).picturePath).not.toContain('grey');
    await app.tap(`${name}_card_btn`);
  }
  expect(points).toEqual(['32', '36', '26', '16', '24', '8']);
  expect(clocks).not.toContain('0');
  await app.until(() => director.sceneName === 'Lobby', 40);
  // Read before the guide was entered, so a win or loss of the practice hand that reached g.user
  // would show.
  expect(g.user.chips).toBe(chips);
  await app.until(() => g.ui.window.isDuplicated('VindleNewGuideRewardView'));
});
