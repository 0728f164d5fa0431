import { display, Node, Shape, Skeleton, Slider } from '../../engine';
import { button, COLOR, frame, goldTitle, picture, text } from '../../kit';
import { RaiseChips } from './RaiseChips';
import { type RaiseHandlers, RaisePanel } from './RaisePanel';

const RAIL = { x: 76, y: -40, length: 312 };
const QUICK_WORDS = ['½ pot', '1x pot', '2x pot', '5x pot'];
/**
 * The quick buttons keep clear of the chat button's place and of the fold button's, beside the raise button: who taps
 * there by habit closes the slider. No wider than this they also leave the call button's place free on long displays.
 */
const QUICK = { left: 76, right: 494, widest: 140 };

export function raisePanel(handlers: RaiseHandlers): RaisePanel {
  const { width, height } = display;
  const cover = new Node({ name: 'cover', width, height });
  const amount = goldTitle('', { name: 'raise_value', y: 196, size: 41, maxWidth: 190 });
  const allIn = new Skeleton('spine/AllInAnim/RaiseAllInAnim');
  const chips = new RaiseChips();
  const slider = raiseSlider();
  const quickButtons = QUICK_WORDS.map(quickButton);
  const panel = new RaisePanel({ slider, chips, amount, allIn, quickButtons, cover }, handlers);
  const board = new Node({
    name: 'pz_room_raise_panel_bg',
    // hides the slot machine's handle at the edge
    x: width / 2 - 118,
    y: 6 - (height - 640) / 2,
    width: 236,
    height: 486,
    children: [
      picture('korrin/raise'),
      new Node({ name: 'value', y: 196, components: [new Shape(plate)] }),
      new Node({ name: 'chips', x: -36, components: [chips] }),
      new Node({ name: 'arrows', x: RAIL.x, y: 140, scale: 0.8, components: [arrows()] }),
      slider,
      amount,
      new Node({ name: 'pz_room_allin', y: 196, components: [allIn] }),
    ],
  });
  board.on('start', (event) => event.stop(), panel);
  const bar = frame('bar', width + 70, 90, { name: 'korrin_raise_panel_bet_bg', y: 35 - height / 2 });
  new Node({ name: 'raise_panel', active: false, components: [panel], children: [cover, board, bar, ...quickButtons] });
  return panel;
}

const plate = {
  kind: 'rect',
  width: 204,
  height: 60,
  radius: 20,
  fill: { color: 0x1e0520, alpha: 0.75 },
  line: { width: 1.5, color: 0xffd98a, alpha: 0.5 },
} as const;

const arrows = () => new Skeleton('spine/KorrinAddBetArrow/KorrinAddBetArrow', { clip: 'play' });

function raiseSlider(): Slider {
  const { x, y, length } = RAIL;
  const fill = picture('korrin/raise-fill', { name: 'fill', y: -length / 2, anchorY: 0, width: 16, height: 24 });
  const knob = picture('korrin/raise-knob', { name: 'knob' });
  const slider = new Slider({
    knob: knob.node,
    length,
    upright: true,
    moved: (progress) => {
      fill.node.height = Math.max(24, length * progress);
    },
  });
  const track = picture('korrin/raise-track', { name: 'track', width: 24, height: length + 8 });
  new Node({
    name: 'slider',
    x,
    y,
    width: 76,
    height: length + 66,
    components: [slider],
    children: [track, fill, knob],
  });
  return slider;
}

/** Four of them, the cheapest next to the fold button's place. */
function quickButton(words: string, place: number) {
  const pitch = Math.min(QUICK.widest, (display.width - QUICK.left - QUICK.right) / QUICK_WORDS.length);
  const control = button({
    name: `pz_room_raise_panel_bet_btn${place}`,
    label: '',
    tone: 'blue',
    width: pitch - 8,
    x: QUICK.left - display.width / 2 + pitch * (QUICK_WORDS.length - place - 0.5),
    y: 35 - display.height / 2,
    fontSize: 26,
  });
  control.label.node.y = -6;
  control.node.addChild(text(words, { name: 'times', y: 18, size: 17, color: COLOR.white, outline: 0x132a68 }).node);
  return control;
}
