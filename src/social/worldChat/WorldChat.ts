import { g } from '../../core/context';
import { byEdition } from '../../core/editions/byEdition';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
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
import { readWorldMessage, type WorldMessage } from './WorldMessage';
import type { WorldTicker } from './WorldTicker';
import { worldMessageItem } from './worldMessageItem';

export interface WorldChatParts {
  ticker: WorldTicker;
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
/** The ticker's room in each lobby: `y` counts from the display's upper edge. */
const beside = {
  /** Between the icons and the boards; its horn hangs into the gap next to the large board. */
  ludra: () => ({ x: 168, y: 108, width: 540 }),
  korrin: () => ({ x: 150, y: 111, width: 570 }),
  /** Above the boards, clear of the dealer's head. */
  dealer: () => ({ x: display.width / 2 - 245, y: 42, width: 450 }),
};
const IN_LOBBY = { ludra: beside.ludra, korrin: beside.korrin, vindle: beside.dealer, orvel: beside.dealer };
/** At a table there is the stake on one side of it and the purse on the other. */
const atTable = () => ({ x: -32, y: 32, width: Math.min(display.width - 536, 760) });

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

  constructor(private readonly build: (chat: WorldChat) => WorldChatParts) {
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
    const { y, ...place } = g.curScene === 'Lobby' ? byEdition(IN_LOBBY)() : atTable();
    this.parts.ticker.place({ ...place, y: display.height - y - this.node.y });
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
      g.ui.showTopTip(g.lang.getContent('world.notNull'));
      return;
    }
    g.giftInfo.useSpeaker(line, () => {
      if (!this.isValid) return;
      editBox.text = '';
      this.updateSpeakerNumber();
      g.ui.showTopTip(g.lang.getContent('shop.trumpetSendSucc'));
      g.eventCenter.emit(TableBeanEvent.EVT_MINUS_SPEAKER_NUM);
      g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_DELAY_CLOSE_MENU_PANEL);
    });
    g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_DELAY_CLOSE_MENU_PANEL);
  }

  /** For the display as it is; what was said stays. */
  private layOut(): void {
    const { node } = this;
    node.setSize(display.width, display.height);
    node.setPosition(display.width / 2, display.height / 2 + PLACE_ABOVE);
    node.removeAllChildren();
    this.parts = this.build(this);
    const { ticker, cover, panel } = this.parts;
    node.addChild(ticker.node);
    node.addChild(panel);
    cover.on('start', (event) => event.stop(), this);
    panel.y = this.placeOfPanel(this.isOpen);
    panel.active = this.isOpen;
    this.updateSpeakerNumber();
    this.list(this.said);
  }

  private addMes(push: unknown): void {
    const message = readWorldMessage(push);
    this.parts.ticker.add(message);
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
