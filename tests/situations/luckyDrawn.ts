/*
 * Continues from the lucky draw, moves the clock near the week's end and reopens the window, so it
 * is built at the later time.
 */
import { spanOfWeek } from '../../server/days';
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import * as draw from './luckyDraw';

export const at = 1;

/** The week's code has been drawn. */
export async function show(app: World): Promise<void> {
  await draw.show(app);
  const midnight = spanOfWeek(app.clock).to * 1000;
  // advance takes a difference, so the current time is subtracted; the clock lands two hours
  // before the span ends.
  app.clock.advance(midnight - 2 * 3600 * 1000 - app.clock.now());
  g.ui.window.removeAllWindow();
  await app.run(1);
  g.ui.showWindow('LuckyFada');
  await app.appears('LuckyFada');
}
