/*
 * Sets a table up for a lesson. The guide component gets the dialog, its words, the finger and the
 * turn dial, and `openLesson` then ties the control panel to it: clicks on three of the panel's
 * buttons go to `guide.press`, and the guide holds the buttons themselves. A cover over the cards
 * stops touches, so the panel has to lie above it.
 */
import { Button, display, Mask, Node, RichText, Shape, Skeleton } from '../../../engine';
import { COLOR, roundButton, TEXT_FONT } from '../../../kit';
import type { RoomParts } from '../../../table/TableDescription';
import type { TurnDial } from '../../../table/TurnDial';
import type { VindleControlPanel } from '../VindleControlPanel';
import { VindleGuideControl } from './VindleGuideControl';
import type { GuideOperator } from './VindleGuideData';

/** Between the way back and the signal, above the deck. */
const DIALOG = { x: -8, y: 279, width: 764, height: 74 };
/** Her head and shoulders are to be seen. */
const PORTRAIT = { x: -334, width: 80, height: DIALOG.height - 6 };
const TEACHER = { y: -6, scale: 0.62 };
/**
 * The words begin 12 to the right of the portrait, which ends at -334 + 40 = -294, and end at -282
 * + 648 = 366, 16 before the plate's edge at 382.
 */
const WORDS = { x: -282, width: 648 };
const ABOVE_CARDS = 1;

/** What a table has on it while somebody learns the game there. */
function vindleGuide(alarm: TurnDial): VindleGuideControl {
  const words = new RichText({
    ...{ font: TEXT_FONT, size: 19, weight: '800', color: COLOR.light, align: 'left', lineHeight: 26 },
    maxWidth: WORDS.width,
  });
  const plate = new Shape({
    ...{ kind: 'rect', width: DIALOG.width, height: DIALOG.height, radius: 22 },
    ...{ fill: { color: COLOR.night, alpha: 0.92 }, line: { color: COLOR.pill, width: 3 } },
  });
  const teacher = new Skeleton('spine/VindleTableDealer/VindleTableDealer', { clip: 'eye' });
  const dialog = new Node({
    name: 'beautyDialog',
    x: DIALOG.x,
    y: DIALOG.y,
    active: false,
    components: [plate],
    children: [
      new Node({
        ...{ name: 'teacher', ...PORTRAIT, components: [new Mask()] },
        children: [new Node({ ...TEACHER, components: [teacher] })],
      }),
      new Node({ name: 'richText', x: WORDS.x, anchorX: 0, components: [words] }),
    ],
  });
  const pointing = new Skeleton('spine/UserGuideFinger/UserGuideFinger', { clip: 'play' });
  const finger = new Node({ name: 'finger', active: false, components: [pointing] });
  const guide = new VindleGuideControl({ dialog, words, finger, alarm });
  const back = roundButton({
    name: 'back_btn',
    icon: 'icon/back',
    x: -display.width / 2 + 50,
    y: display.height / 2 - 38,
    click: () => guide.leave(),
  });
  // The node needs no variable, since `openLesson` reaches it as `guide.node`. The finger is not
  // among the children; the guide has it from its parts.
  new Node({ name: 'guide', components: [guide], children: [dialog, back.node] });
  return guide;
}

/** Nothing of the table may be touched but the button that the lesson asks for. */
export function openLesson({ layers }: RoomParts, panel: VindleControlPanel, alarm: TurnDial): void {
  const guide = vindleGuide(alarm);
  const { width, height } = display;
  // Sends a button's click to the guide under the operator's name and returns the button for
  // `takeButtons`. The name must be that of a node in the panel.
  const buttonFor = (operator: GuideOperator, name: string): Button => {
    const control = panel.node.get(name).component(Button);
    control.onClick(() => guide.press(operator));
    return control;
  };
  guide.takeButtons({
    show: buttonFor('show', 'show_card_btn'),
    take: buttonFor('take', 'take_card_btn'),
    play: buttonFor('play', 'play_card_btn'),
  });
  const cover = new Node({ name: 'guide_cover', width, height });
  cover.on('start', (event) => event.stop(), guide);
  // also the own cards
  layers.card.addChild(cover, ABOVE_CARDS);
  // The cover went in at 1, so the panel gets 2; below the cover its buttons would get no touches.
  panel.node.z = ABOVE_CARDS + 1;
  layers.operate.active = false;
  // chips that aren't his
  layers.bg.get('quick_pay_node').active = false;
  // In the menu layer, apart from the cover among the cards, so that dialog and way back are not
  // covered with them.
  layers.menu.addChild(guide.node);
}
