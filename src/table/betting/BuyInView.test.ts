import { expect, test } from 'vitest';
import { startApp } from '../../../tests/harness/startApp';
import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';

test('brings as many chips to the seat as the player has chosen, and never more than he has', async () => {
  const app = await startApp();
  const asked: unknown[] = [];
  await app.signIn();
  await app.run(3);
  g.ui.window.removeAllWindow();
  g.eventCenter.on(TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN, (request) => asked.push(request), app);
  g.user.chips = 30_000;
  g.ui.showWindow('BuyInView', { minBuyIn: 10_000, maxBuyIn: 100_000, seatId: 2 });
  await app.appears('BuyInView');
  const shown = () => app.text('label_buy_in_chips');
  expect(shown()).toBe('$30,000');
  await app.tap('btn_minus');
  expect(shown()).toBe('$10,000');
  await app.tap('btn_plus');
  expect(shown()).toBe('$20,000');
  await app.drag('buyInSlider/knob', 250, 0);
  expect(shown()).toBe('$30,000');
  await app.tap('btn_confirm');
  expect(asked).toEqual([{ seatId: 3, buyInChips: 30_000, systemSelect: 0 }]);
  expect(app.visible('BuyInView')).toBe(false);
});
