import { g } from '../../../core/context';
import { LobbyBeanEvent } from '../../../core/events';
import { hear } from '../../../core/events/hear';
import { nowOwns } from '../../../core/user/holdings';
import { type Button, Component, type Node, type RichText } from '../../../engine';
import type { TurnDial } from '../../../table/TurnDial';
import { noteOwnChips } from '../../../table/traffic/ownChips';
import { VindleBeanEvent } from '../VindleBeanEvent';
import { type GuideOperator, type GuideStep, VindleGuideData } from './VindleGuideData';

export interface GuideParts {
  /** Shows the words. */
  dialog: Node;
  words: RichText;
  /** Points at the button that is to be pressed. */
  finger: Node;
  /** The table's clock. */
  alarm: TurnDial;
}

/** Beside the word; below the button lie the cards of which the teacher speaks. */
const BESIDE_WORD = { x: 74, y: 27 };

/**
 * Leads a new player through his first hand: tells the table what a server would tell, explains, and lets him press one
 * button at a time.
 */
export class VindleGuideControl extends Component {
  private readonly steps: GuideStep[] = VindleGuideData.getGameData();
  private buttons?: Readonly<Record<GuideOperator, Button>>;
  private asked?: GuideOperator;

  constructor(private readonly parts: GuideParts) {
    super();
  }

  override onLoad(): void {
    hear(this, { [VindleBeanEvent.EVT_CLOSE_RESULT_VIEW]: () => this.leave() });
    // the lesson is played for chips that nobody has
    const { chips } = g.user;
    this.onEnd(() => {
      nowOwns({ chips });
      g.dataBean.syncChips();
    });
  }

  override start(): void {
    this.scheduleOnce(() => this.goOn());
  }

  /** The table's buttons; from now on they answer to the lesson. */
  takeButtons(buttons: Readonly<Record<GuideOperator, Button>>): void {
    this.buttons = buttons;
  }

  press(operator: GuideOperator): void {
    if (operator !== this.asked) return;
    this.asked = undefined;
    this.parts.finger.active = false;
    this.goOn();
  }

  /** The lobby has a reward for who has been here. */
  leave(): void {
    g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY, { isFromGuide: true });
  }

  private goOn(): void {
    this.parts.dialog.active = false;
    for (let step = this.steps.shift(); step; step = this.steps.shift()) {
      if ('delay' in step) {
        this.scheduleOnce(() => this.goOn(), step.delay);
        return;
      }
      if ('operator' in step) {
        this.ask(step.text, step.operator);
        return;
      }
      noteOwnChips(step.data as object);
      g.eventCenter.emit(step.evt, step.data as never);
    }
  }

  private ask(words: string, operator: GuideOperator): void {
    const { dialog, finger, alarm } = this.parts;
    // who learns has all the time he wants
    alarm.reset();
    this.parts.words.text = words;
    dialog.active = true;
    this.asked = operator;
    for (const [name, control] of Object.entries(this.buttons!)) control.interactable = name === operator;
    finger.removeFromParent();
    this.buttons![operator].node.addChild(finger);
    finger.setPosition(BESIDE_WORD.x, BESIDE_WORD.y);
    finger.active = true;
  }
}
