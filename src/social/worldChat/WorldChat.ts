import { g } from '../../core/context';
import { byEdition } from '../../core/editions/byEdition';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { SceneName } from '../../core/games';
import {
  Component,
  call,
  display,
  type EditBox,
  type Label,
  Layout,
  moveTo,
  type Node,
  type ScrollView,
  sequence,
} from '../../engine';
import { besideDealer } from '../../lobby/entries/entryLayouts';
import { runningGuide } from '../../lobby/vindleTour';
import { useSpeaker } from '../../shell/gifts/GiftInfo';
import { readWorldMessage, type WorldMessage } from './WorldMessage';
import type { TickerPlace, WorldTicker } from './WorldTicker';
import { worldMessageItem } from './worldMessageItem';

export interface WorldChatParts {
  panel: Node;
  /** Takes every touch that nothing on the panel wants. */
  cover: Node;
  list: ScrollView;
  editBox: EditBox;
  countLabel: Label;
}

const MOST_ENTRIES = 20;
const SLIDE = 0.28;
/** From the middle of the display. */
const PLACE_ABOVE = 657;
const ICONS_END = 82;
/** From the display's left edge; `y` counts from the upper one. */
const between = (left: number, right: number, y = 32): TickerPlace => {
  return { x: (left + right - display.width) / 2, y, width: right - left };
};
/** Halfway between the icons' names and the boards, whose upper edge is so far above the display's middle. */
const aboveBoards = (boards: number) => (ICONS_END + display.height / 2 - boards) / 2;
const aboveStrips = () => ({ ...besideDealer(), y: 42 });
/** The horn stands in the gap next to the large board. */
const IN_LOBBY = {
  ludra: () => ({ x: 168, y: aboveBoards(193), width: 540 }),
  korrin: () => ({ x: 150, y: aboveBoards(188), width: 570 }),
  vindle: aboveStrips,
  orvel: aboveStrips,
};
/** Below the rooms of a game, which fill the lobby, and clear of what the tour says at the top. */
const belowRooms = () => ({ x: -40, y: display.height - 20, width: 560 });
const isAmongRooms = () => ['tablelist', 'hundredTablelist'].includes(g.enterGameFrom ?? '');
/** Between the stake and the purse, or the dealer. */
const atRail = () => between(390, display.width - 300);
/** Above what the second player did last. */
const besideStake = () => between(285, Math.max(531, display.width / 2 - 45), 22);
/** Where nothing else is in each scene. */
const PLACES: Record<Exclude<SceneName, 'Login'>, () => TickerPlace> = {
  Lobby: () => (isAmongRooms() || runningGuide() ? belowRooms() : byEdition(IN_LOBBY)()),
  LudraGame: atRail,
  VindleGame: atRail,
  KorrinGame: besideStake,
  OrvelGame: besideStake,
  KorrinHundred: () => between(103, display.width / 2 - 50),
  // between the table, which stands in the middle, and the chips
  DiceHundred: () => ({ x: 0, y: display.height / 2 + 188, width: 560 }),
};

/**
 * What players say to everybody over loudspeakers, and the operator's own news. It lives above the display's edge through
 * all scenes: a line runs across the screen, and behind its button a panel with the last messages can be pulled down.
 */
export class WorldChat extends Component {
  private isOpen = false;
  /** The player's own turn has put the panel away; it comes back after it. */
  private isFolded = false;
  private scene = g.curScene;
  private readonly said: WorldMessage[] = [];
  private parts!: WorldChatParts;

  constructor(
    private readonly ticker: WorldTicker,
    private readonly build: (chat: WorldChat) => WorldChatParts,
  ) {
    super();
  }

  override onLoad(): void {
    this.layOut();
    hear(this, {
      [TableBeanEvent.EVT_WORLD_CHAT_MESSAGE]: (push) => this.addMes(push),
      [TableBeanEvent.EVT_WORLD_SPEAK_OUT]: () => this.speakOut(),
      [TableBeanEvent.EVT_WORLD_SPEAK_CLOSE]: () => this.speakClose(),
      [TableBeanEvent.EVT_UPDATE_SPEAKER_NUM]: () => this.updateSpeakerNumber(),
      [TableBeanEvent.EVT_SPKAKER_NUM_VARY]: () => this.updateSpeakerNumber(),
    });
  }

  /** Scenes change under it. What another table has put away stays away. */
  override update(): void {
    if (this.node.width !== display.width || this.node.height !== display.height) this.layOut();
    if (this.scene !== g.curScene) this.isFolded = false;
    this.scene = g.curScene;
    if (g.curScene === 'Login') return;
    const place = PLACES[g.curScene]();
    this.ticker.place({ ...place, y: display.height - place.y - this.node.y });
  }

  pullOnClick(): void {
    this.updateSpeakerNumber();
    this.slide(true);
  }

  onCloseClick(): void {
    this.isFolded = false;
    this.slide(false);
  }

  /** What couldn't be sent stays to be sent again. */
  onSendBtnClick(): void {
    const { editBox } = this.parts;
    const line = editBox.text.trim();
    if (!line) {
      g.tell('world.notNull');
      return;
    }
    const done = () => {
      if (!this.isValid) return;
      if (editBox.text.trim() === line) editBox.text = '';
      g.eventCenter.emit(TableBeanEvent.EVT_MINUS_SPEAKER_NUM);
      g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_DELAY_CLOSE_MENU_PANEL);
    };
    useSpeaker.send({ msg: line }, { done });
    g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_DELAY_CLOSE_MENU_PANEL);
  }

  /** A panel for the display as it is; what was said stays, also what is being written. */
  private layOut(): void {
    const { node } = this;
    const begun = this.parts?.editBox.text;
    node.setSize(display.width, display.height);
    node.setPosition(display.width / 2, display.height / 2 + PLACE_ABOVE);
    this.parts?.panel.destroy();
    this.parts = this.build(this);
    const { cover, panel, editBox } = this.parts;
    if (begun) editBox.text = begun;
    node.addChild(panel);
    cover.on('start', (event) => event.stop(), this);
    panel.y = this.placeOfPanel(this.isOpen);
    panel.active = this.isOpen;
    this.updateSpeakerNumber();
    this.list(this.said);
  }

  private addMes(push: unknown): void {
    const message = readWorldMessage(push);
    this.ticker.add(message);
    this.said.push(message);
    if (this.said.length > MOST_ENTRIES) this.said.shift();
    this.list([message]);
  }

  private list(messages: readonly WorldMessage[]): void {
    const { list } = this.parts;
    const { content } = list;
    for (const message of messages) content.addChild(worldMessageItem(message, content.width));
    if (content.children.length > MOST_ENTRIES) content.children[0]!.dispose();
    content.component(Layout).arrange();
    list.fit();
    list.scrollToEnd();
  }

  private speakOut(): void {
    if (!this.isFolded) return;
    this.isFolded = false;
    this.slide(true);
  }

  private speakClose(): void {
    if (!this.isOpen) return;
    this.isFolded = true;
    this.slide(false);
  }

  private updateSpeakerNumber(): void {
    this.parts.countLabel.text = g.user.speaker;
  }

  private slide(isOpen: boolean): void {
    this.isOpen = isOpen;
    g.audio.playSound('CLICK_BUTTON');
    const { panel } = this.parts;
    panel.active = true;
    panel.stopAllActions();
    panel.run(
      sequence(
        moveTo(SLIDE, panel.x, this.placeOfPanel(isOpen)),
        call(() => {
          panel.active = isOpen;
        }),
      ),
    );
  }

  /** Open it fills the display, closed it lies right above. */
  private placeOfPanel(isOpen: boolean): number {
    const middle = display.height / 2 - this.node.y;
    return isOpen ? middle : middle + display.height;
  }
}
