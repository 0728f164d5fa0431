/*
 * Shows the betting controls over a room picture without a running Korrin game. openBets signs in,
 * clears the windows and hands back a panel with its table values set; the caller then chooses
 * which buttons to show. Other situations share it for the same start.
 */
import { g } from '../../src/core/context';
import { director, display, Node } from '../../src/engine';
import type { ControlPanel } from '../../src/table/betting/ControlPanel';
import { controlPanel } from '../../src/table/betting/controlPanelView';
import { roomPicture } from '../../src/table/roomCanvas';
import { openGameLink } from '../harness/openGameLink';
import type { World } from '../harness/World';

export const at = 1.2;

/** The own turn with the slider open near the top. */
export async function show(app: World): Promise<void> {
  const panel = await openBets(app);
  panel.playShowAnim({ minBet: 20_000, maxBet: 2_400_000, canCall: 1, canCheck: 0 });
  await app.tap('btn_raise');
  await app.drag('knob', 0, 187);
}

/**
 * Leaves the panel hidden from play until the caller starts one of its show animations. The
 * actions do nothing and isStillAsked stays true, so a tap changes the panel but reaches no game.
 */
export async function openBets(app: World): Promise<ControlPanel> {
  await app.signIn();
  g.curScene = 'KorrinGame';
  await app.run(3);
  await openGameLink(app);
  g.ui.window.removeAllWindow();
  const nothing = () => {};
  const actions = { check: nothing, call: nothing, raise: nothing, fold: nothing };
  const panel = controlPanel(actions, { acted: nothing, hesitated: nothing, isStillAsked: () => true });
  const room = roomPicture('scene/room-korrin');
  director.root.addChild(new Node({ x: display.width / 2, y: display.height / 2, children: [room, panel] }));
  panel.setTable({ minBuyIn: 100_000, quickBuyIn: 400_000 });
  panel.setSeatChips(2_400_000);
  panel.setPotValue(245_000);
  panel.setAutoCallValue(80_000);
  return panel;
}
