import { g } from '../../core/context';
import { Button, display, Label, Node, Skeleton } from '../../engine';
import {
  COLOR,
  check,
  closeButton,
  GOLD_TEXT,
  greysOut,
  helpButton,
  picture,
  pill,
  TONE_OUTLINE,
  text,
  title,
} from '../../kit';
import { SlotDrawer } from './SlotDrawer';
import { isSlotHintDue, SlotHint } from './SlotHint';
import { type SlotReel, slotReel } from './SlotReel';
import { SlotView } from './SlotView';
import { SlotWin } from './SlotWin';

/** Below the menus, their cover and the betting buttons. */
const BEHIND_PANELS = -2;

/**
 * Where there is room at a table's edge: beside the seats, above the buttons. At the right the hand comes from above,
 * because the chest stands below.
 */
const SIDES = {
  left: { way: 1, y: -60, openX: 411, edgeY: 0, hint: { x: 190, y: -50 }, hand: 1 },
  right: { way: -1, y: -50, openX: -416, edgeY: -55, hint: { x: 184, y: -75 }, hand: -1 },
} as const;
type Side = (typeof SIDES)[keyof typeof SIDES];

const BESIDE = 209;
/** How far the icon looks out from the edge. */
const LOOKS_OUT = 19;
/** The open machine stands a little above the lower buttons, during the own turn above hand and clock. */
const OPEN = { x: 0, y: -12, scale: 1 };
const ABOVE_HAND = { x: -40, y: 116, scale: 0.8 };
/** So wide a display has room for it beside them. */
const BESIDE_HAND = 1400;
const REELS_Y = 14;
const BETS = [-140, -72, -4];
/** No win is written beyond the machine, which stands at the display's edge. */
const WIN_WIDTH = 360;
const BIG_WORDS = { color: GOLD_TEXT, outline: 0x570a28 };

/** Puts the slot machine behind one edge of a table. */
export function withSlotMachine(table: Node, side: keyof typeof SIDES): Node {
  if (g.isReviewEnv) return table;
  const menuLayer = table.get('menu_layer');
  menuLayer.addChild(slotView(SIDES[side]), BEHIND_PANELS);
  if (isSlotHintDue()) menuLayer.addChild(slotHint(SIDES[side]), BEHIND_PANELS);
  return table;
}

function slotView(side: Side): Node {
  const { way, y, openX } = side;
  const reels = [slotReel('leftItem', -96), slotReel('midItem', 0), slotReel('rightItem', 96)];
  const controls = slotControls();
  const edge = edgeIcon(side);
  const { win, under, over } = winShow(reels, edge.waveNum);
  const lever = new Skeleton('spine/SlotMachine/Lever');
  const pull = new Button({ pressScale: 1 });

  const window = new Node({ name: 'reels', y: REELS_Y, children: [...reels, ...under] });
  const help = helpButton({ name: 'slot_help', x: -170, y: 222 });
  const close = closeButton(() => view.onCloseClick(), { name: 'slot_close', x: 178, y: 222 });
  const children = [window, ...controls.parts, help, close, new Node({ name: 'win', y: REELS_Y, children: over })];
  const machine = picture('slot/machine', { name: 'base', children }).node;
  machine.on('start', (event) => event.stop());
  const rocker = new Node({
    name: 'neonRocker',
    x: 213 * way,
    y: -10,
    width: 60,
    height: 230,
    components: [lever, pull],
  });
  const booth = new Node({ name: 'booth', children: [rocker, machine] });
  const slotContext = new Node({ name: 'slotContext', children: [booth] });

  const { bets, shakeBtn, auto, slotTipsMax } = controls;
  const drawer = new SlotDrawer(slotContext, edge.node, openX);
  const { slotIcon } = edge;
  const view = new SlotView({ drawer, reels, bets, shakeBtn, auto, slotTipsMax, lever, slotIcon, win });
  edge.push.onClick(() => {
    const isOwnTurn = !g.ui.window.getIsInside();
    const place = isOwnTurn && display.width < BESIDE_HAND ? ABOVE_HAND : OPEN;
    booth.setPosition(place.x * way, place.y - y);
    booth.scale = place.scale;
    view.onFoldClick();
  });
  help.onClick(() => view.onShowHelpView());
  for (const [i, bet] of bets.entries()) bet.onClick(() => view.onBlindBet(i));
  for (const start of [shakeBtn, pull]) start.onClick(() => view.onShakeClick());
  auto.onChanged(() => view.onSlotLoop());
  return new Node({
    name: 'SlotView',
    x: -way * (display.width / 2 + BESIDE),
    y,
    components: [drawer, view, win],
    children: [slotContext, edge.node],
  });
}

/** What looks out from the edge while the machine is folded. */
function edgeIcon({ way, edgeY }: Side) {
  const slotIcon = new Skeleton('spine/SlotMachine/Edge');
  const push = new Button();
  const icon = new Node({ name: 'slotIcon', scaleX: way, components: [slotIcon] });
  const waveNum = title('', { name: 'waveNum', x: 100 * way, size: 34, ...BIG_WORDS });
  const node = new Node({
    name: 'edge',
    x: (BESIDE + LOOKS_OUT) * way,
    y: edgeY,
    scale: 0.88,
    children: [new Node({ name: 'slot_push', width: 110, height: 92, components: [push], children: [icon] }), waveNum],
  });
  return { node, slotIcon, push, waveNum };
}

/** The bets, the button that starts, the box for turns without end, and what can be won. */
function slotControls() {
  const bets = ['slot_small_btn', 'slot_mid_btn', 'slot_large_btn'].map((name, i) => betButton(name, BETS[i]!));
  const shakeBtn = new Button({
    ...{ pressed: 'slot/spin-down', disabled: 'slot/spin-busy', sink: 3 },
    usableChanged: greysOut('green'),
  });
  const shake = picture('slot/spin', {
    name: 'shake',
    x: 118,
    y: -152,
    components: [shakeBtn],
    children: [title('PUTAR', { y: 2, size: 25, color: COLOR.white, outline: TONE_OUTLINE.green })],
  });
  const auto = check({ name: 'slot_cancel_bg', x: -124, y: -183 });
  const autoWords = text('Putar otomatis', { x: -98, y: -183, size: 20, color: COLOR.light, align: 'left' });
  const best = pill({ name: 'slotTipsMax', width: 296, height: 34, y: 134 });
  const slotTipsMax = best.get('label').component(Label);
  return { bets, shakeBtn, auto, slotTipsMax, parts: [best, ...bets, auto, autoWords, shake] };
}

/** The line and the lights around the reels, and what comes over them when they pay. */
function winShow(reels: readonly SlotReel[], waveNum: Label) {
  const line = picture('slot/line');
  const neon = new Skeleton('spine/SlotMachine/Lights');
  const words = title('', { y: 6, size: 42, color: COLOR.white, outline: 0x570a28 });
  const bigWin = new Skeleton('spine/SlotMachine/Win');
  bigWin.attach('ribbon', words.node);
  const winChipsLabel = title('', { name: 'winChipsLabel', size: 50, maxWidth: WIN_WIDTH, ...BIG_WORDS });
  return {
    win: new SlotWin({ reels, line, neon, bigWin, words, winChipsLabel, waveNum }),
    under: [line, new Node({ name: 'neon', components: [neon] })],
    over: [new Node({ name: 'bigWin', components: [bigWin] }), winChipsLabel],
  };
}

function betButton(name: string, x: number): Button {
  const bet = new Button();
  const amount = title('', { size: 22, color: COLOR.white, outline: 0x5a1a40, outlineWidth: 3.5, maxWidth: 52 });
  picture('slot/bet', { name, x, y: -124, components: [bet], children: [amount] });
  return bet;
}

/** A hand that taps on the icon, and words beside it; on narrow displays the waiting text's dots end right before them. */
function slotHint({ way, y, edgeY, hint, hand }: Side): Node {
  const finger = new Skeleton('spine/UserGuideFinger/UserGuideFinger', { clip: 'play' });
  const words = pill({ width: 222, height: 30, size: 17, label: 'Main sambil menunggu!' });
  const tap = { x: -way * (hint.x - 34), y: y + edgeY - hint.y - 12 * hand };
  return new Node({
    name: 'SlotHint',
    x: -way * (display.width / 2 - hint.x),
    y: hint.y,
    components: [new SlotHint()],
    children: [words, new Node({ name: 'anim_node', ...tap, scaleX: way, scaleY: hand, components: [finger] })],
  });
}
