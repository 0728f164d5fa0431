import { g } from '../../core/context';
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
import { readWorldMessage } from './WorldMessage';
import { tickerWidth, type WorldTicker } from './WorldTicker';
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
/** Where the ticker runs, below the display's upper edge: under the lobby's bar, and above heads and cards at a table. */
const TICKER_PLACES = {
  lobby: {
    /** At the right, clear of the tall board. */
    get x() {
      return (display.width - tickerWidth()) / 2 - 20;
    },
    depth: 108,
  },
  table: { x: -32, depth: 32 },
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

  constructor(private readonly parts: WorldChatParts) {
    super();
  }

  override onLoad(): void {
    const { cover, panel } = this.parts;
    cover.on('start', (event) => event.stop(), this);
    panel.y = this.placeOfPanel(false);
    panel.active = false;
    this.updateSpeakerNumber();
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
    if (this.scene !== g.curScene) this.isFolded = false;
    this.scene = g.curScene;
    const { x, depth } = g.curScene === 'Lobby' ? TICKER_PLACES.lobby : TICKER_PLACES.table;
    this.parts.ticker.node.setPosition(x, display.height - depth - this.node.y);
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

  private addMes(push: unknown): void {
    const message = readWorldMessage(push);
    const { ticker, list } = this.parts;
    ticker.add(message);
    const { content } = list;
    content.addChild(worldMessageItem(message, content.width));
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
