import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { type Button, display, type EditBox, type Label, type Node, Sprite } from '../../engine';
import { SlidePanel } from '../../kit';
import { useSpeaker } from '../../shell/gifts/GiftInfo';
import type { ChatRecord } from './ChatRecord';
import { sayToTable } from './speak';

export interface ChatPanelParts {
  background: Node;
  tabs: readonly Node[];
  /** One for each tab. */
  pages: readonly Node[];
  record: ChatRecord;
  editBox: EditBox;
  speakerBtn: Button;
  speakerNumLabel: Label;
}

const HALF_WIDTH = 266.5;
const HALF_HEIGHT = 304;
const TAB = { on: 'table/chat-tab-on', off: 'table/chat-tab' };
const SPEAKER = {
  on: { normal: 'kit/round-amber', pressed: 'kit/round-amber-down' },
  off: { normal: 'kit/round-plum', pressed: 'kit/round-plum-down' },
};

/**
 * Emoji, quick replies and what was said, over a line to write. In loudspeaker mode the line goes to everybody in the
 * game.
 */
export class ChatPanel extends SlidePanel {
  constructor(private readonly parts: ChatPanelParts) {
    const y = HALF_HEIGHT - display.height / 2;
    const left = -display.width / 2;
    super({ x: left - HALF_WIDTH, y }, { x: left + HALF_WIDTH, y }, parts.background);
  }

  get record(): ChatRecord {
    return this.parts.record;
  }

  override onLoad(): void {
    super.onLoad();
    this.parts.editBox.text = g.tableRoad.visit.unsaid ?? '';
    this.showSpeaker();
    this.showPage(0);
    this.updateSpeakerNumber();
    hear(this, {
      [TableBeanEvent.EVT_UPDATE_SPEAKER_NUM]: () => this.updateSpeakerNumber(),
      [TableBeanEvent.EVT_MINUS_SPEAKER_NUM]: () => this.updateSpeakerNumber(),
    });
  }

  override playShowAnim(): void {
    super.playShowAnim();
    this.updateSpeakerNumber();
  }

  override playHideAnim(done?: () => void): void {
    super.playHideAnim(done);
    g.tableRoad.visit.unsaid = this.parts.editBox.text;
  }

  onTabClick(index: number): void {
    g.audio.playSound('CLICK_BUTTON');
    this.showPage(index);
  }

  updateSpeakerNumber(): void {
    this.parts.speakerNumLabel.text = g.user.speaker;
  }

  onSpeakerClick(): void {
    const { visit } = g.tableRoad;
    visit.isLoud = !visit.isLoud;
    this.showSpeaker();
  }

  private showSpeaker(): void {
    this.parts.speakerBtn.usePictures(g.tableRoad.visit.isLoud ? SPEAKER.on : SPEAKER.off);
  }

  /** What can't be sent stays to be mended; who stands has nothing to mend. */
  onSendBtnClick(): void {
    g.audio.playSound('CLICK_BUTTON');
    const line = this.parts.editBox.text.trim();
    if (!line || g.func.hasEmojiCharacter(line)) g.tell('feedback.inputWrong');
    else if (g.tableRoad.visit.isLoud) useSpeaker.send({ msg: line }, { done: () => this.onSpokenToAll() });
    else if (sayToTable(line) || !g.isSelfSit) this.forgetLine();
  }

  private forgetLine(): void {
    this.parts.editBox.text = '';
    g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_DELAY_CLOSE_MENU_PANEL);
  }

  private onSpokenToAll(): void {
    if (!this.isValid) return;
    this.forgetLine();
    g.eventCenter.emit(TableBeanEvent.EVT_SPKAKER_NUM_VARY);
  }

  private showPage(index: number): void {
    const { pages, tabs } = this.parts;
    for (const [i, page] of pages.entries()) page.active = i === index;
    for (const [i, tab] of tabs.entries()) {
      tab.component(Sprite).setPicture(i === index ? TAB.on : TAB.off);
      tab.get('icon').scale = i === index ? 1 : 0.84;
    }
  }
}
