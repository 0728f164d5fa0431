import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { ReplyOf } from '../../core/http/ApiRequest';
import { whileHere } from '../../core/http/whileHere';
import { announceRedDots } from '../../core/user/redDots';
import type { EditBox, Layout, Node, ScrollView } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import { conversation, type FeedbackMessage, submitText, TOPIC } from './FeedbackInfo';
import { feedbackItem } from './FeedbackItem';
import type { PictureSlot } from './PictureSlot';

export interface FeedbackParts {
  messages: ScrollView;
  layout: Layout;
  editBox: EditBox;
  /** Only phones can send pictures. */
  pictureSlot?: PictureSlot;
  miniLoading: Node;
}

const SCROLL = 0.1;

/** The conversation with customer service. */
export class FeedbackView extends WindowView {
  private sentPicture?: string;

  constructor(private readonly parts: FeedbackParts) {
    super();
  }

  override start(): void {
    hear(this, {
      [LobbyBeanEvent.EVT_REDDOT_BROADCAST]: () => {
        if (g.user.redDot.feedback === 1) this.requestList();
      },
      [DataBeanEvent.EVT_UPLOAD_FEEDBACK_LIST]: () => {
        const { pictureSlot } = this.parts;
        if (pictureSlot?.chosen === this.sentPicture) pictureSlot?.clear();
        this.requestList();
      },
    });
    this.requestList();
  }

  /** A chosen picture goes first; the text waits in the box. */
  onSendClick(): void {
    const { editBox, pictureSlot } = this.parts;
    const text = editBox.text.trim();
    const picture = pictureSlot?.chosen;
    if ((!text && !picture) || g.func.hasEmojiCharacter(text)) {
      g.tell('feedback.inputWrong');
    } else if (picture) {
      if (g.feedbackInfo.isSendingPicture) {
        g.tell('common.uploading');
        return;
      }
      this.sentPicture = picture;
      g.uploadFeedbackPic = true;
      g.native.onGetPic(picture);
    } else {
      this.sendText(text);
    }
  }

  private sendText(content: string): void {
    const { editBox } = this.parts;
    submitText.send(
      { content, type: 'txt', topic: TOPIC },
      whileHere(this, {
        done: () => {
          // he may have gone on writing
          if (editBox.text.trim() === content) editBox.text = '';
          this.requestList();
        },
      }),
    );
  }

  private requestList(): void {
    const show = ({ info }: ReplyOf<typeof conversation>) => {
      this.clearRedDot();
      this.showMessages(info);
    };
    loadContent(this.parts.miniLoading, (shown) => conversation.send({ edition: 1, topic: TOPIC }, shown(show)));
  }

  private clearRedDot(): void {
    if (g.user.redDot.feedback !== 1) return;
    g.user.redDot.feedback = 0;
    announceRedDots();
  }

  private showMessages(info: readonly FeedbackMessage[]): void {
    const { messages, layout } = this.parts;
    // hidden, they take no room from this moment on
    for (const old of messages.content.children) old.active = false;
    messages.content.removeAllChildren();
    for (const message of info) messages.content.addChild(feedbackItem(message));
    layout.arrange();
    messages.fit();
    messages.scrollToEnd(SCROLL);
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    FeedbackView: undefined;
  }
}
