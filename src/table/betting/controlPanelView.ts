import { g } from '../../core/context';
import { type Button, display, Node } from '../../engine';
import { button, picture, type Tone } from '../../kit';
import { type BettingActions, CHOICES, ControlPanel, type ControlParts, type PanelEvents } from './ControlPanel';
import { raisePanel } from './raisePanelView';
import type { AutoChoice } from './turnChoices';

const WIDTH = 228;
const STEP = 242;

/** Buttons stand in three slots, the most tempting one at the right edge under the thumb. */
const slotX = (slot: number): number => display.width / 2 - 126 - STEP * slot;
const rowY = (): number => 35 - display.height / 2;

export function controlPanel(actions: BettingActions, events: PanelEvents): ControlPanel {
  const [check, fold, call] = (['check', 'fold', 'call'] as const).map((action) =>
    g.lang.getContent(`table.${action}`),
  );
  const choiceWords: Record<AutoChoice, string> = {
    callOrCheck: check!,
    checkOrFold: `${check} / ${fold}`,
    raise: `${call} semua`,
  };
  const slot = (name: string, place: number, tone: Tone, label = '') =>
    button({ name, label, tone, width: WIDTH, x: slotX(place), y: rowY() });
  const slider = raisePanel({
    changed: () => panel.writeRaise(),
    quickRaise: (amount) => panel.onQuickRaise(amount),
    closed: () => panel.setRaisePanelShow(false),
  });
  const [callOrCheck, checkOrFold, raise] = CHOICES.map((choice, i) =>
    choiceButton(slot(`btn_auto_${choice}`, 2 - i, 'plum', choiceWords[choice])),
  );
  const parts: ControlParts = {
    raisePanel: slider,
    raise: slot('btn_raise', 0, 'amber'),
    fold: slot('btn_fold', 1, 'red', fold),
    call: slot('btn_call', 2, 'green'),
    choices: { callOrCheck: callOrCheck!, checkOrFold: checkOrFold!, raise: raise! },
    sitDown: slot('btn_sit_down', 0, 'green'),
    showCards: slot('btn_showcard', 0, 'blue', g.lang.getContent('table.showCard')),
  };
  const panel = new ControlPanel(parts, actions, events);
  const buttons = [parts.raise, parts.fold, parts.call, parts.sitDown, parts.showCards];
  const choices = CHOICES.map((choice) => parts.choices[choice].button);
  new Node({ name: 'control_panel', active: false, components: [panel], children: [slider, ...buttons, ...choices] });
  return panel;
}

/** A box to tick before the words. */
function choiceButton(control: Button): ControlParts['choices'][AutoChoice] {
  const box = { x: 40 - WIDTH / 2, y: 2 };
  const tick = picture('kit/check-on', { name: 'tick', ...box, active: false }).node;
  control.node.addChild(picture('kit/check-off', { name: 'box', ...box }).node);
  control.node.addChild(tick);
  const { label } = control;
  label.change({ maxWidth: WIDTH - 84, size: 25 });
  label.node.x = 24;
  return { button: control, tick };
}
