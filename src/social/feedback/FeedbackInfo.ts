import { g } from '../../core/context';
import { DataBeanEvent, type UploadReply } from '../../core/events';
import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { listOf, num, recordOf, str } from '../../core/http/shape';

const TOPIC = 'other';

const list = new ApiRequest({
  path: 'feedback/list',
  fields: ['edition', 'topic'],
  reply: { info: listOf(recordOf({ uid: num, txt: str, pic: str, t: num })) },
  otherwise: 'common.badNetworkForLoging',
});

const message = { path: 'feedback/submit', fields: ['content', 'type', 'topic'] } as const;
const submit = new ApiRequest(message);
/** A picture whose upload ends while a text is on its way is sent all the same. */
const submitPicture = new ApiRequest(message);

export type FeedbackMessage = ReplyOf<typeof list>['info'][number];

/** Messages to customer service and its answers. */
export class FeedbackInfo {
  /** A picture is sent once it has been uploaded, whether or not the conversation is still open. */
  init(): void {
    g.eventCenter.on(DataBeanEvent.EVT_UPLOAD_FEEDBACK_PIC, ({ jsonData }) => this.sendPicture(jsonData), this);
  }

  /** An uploaded picture is becoming a message. */
  get isSendingPicture(): boolean {
    return submitPicture.isRunning;
  }

  requestFeedbackListData(callbacks: RequestCallbacks<ReplyOf<typeof list>>): void {
    list.send({ edition: 1, topic: TOPIC }, callbacks);
  }

  submitFeedbackContent(text: string, callbacks: RequestCallbacks<object>): void {
    submit.send({ content: text, type: 'txt', topic: TOPIC }, callbacks);
  }

  private sendPicture(jsonData: string): void {
    const content = g.func.jsonParse<UploadReply>(jsonData).info?.url;
    if (!content) return;
    submitPicture.send(
      { content, type: 'pic', topic: TOPIC },
      {
        done: () => g.eventCenter.emit(DataBeanEvent.EVT_UPLOAD_FEEDBACK_LIST),
        failed: () => g.ui.showTopTip(g.lang.getContent('feedback.uploadFailed')),
      },
    );
  }
}

declare module '../../core/context' {
  interface Context {
    feedbackInfo: FeedbackInfo;
  }
}
