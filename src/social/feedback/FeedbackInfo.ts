import { g } from '../../core/context';
import { DataBeanEvent, type UploadReply } from '../../core/events';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { listOf, num, recordOf, str } from '../../core/http/shape';

export const TOPIC = 'other';

export const conversation = new ApiRequest({
  path: 'feedback/list',
  fields: ['edition', 'topic'],
  reply: { info: listOf(recordOf({ uid: num, txt: str, pic: str, t: num })) },
  otherwise: 'common.badNetworkForLoging',
});

const message = {
  path: 'feedback/submit',
  fields: ['content', 'type', 'topic'],
  isWish: true,
  otherwise: 'feedback.uploadFailed',
} as const;
const thank = () => g.tell('feedback.uploadSuccess');
export const submitText = new ApiRequest(message, thank);
const submitPicture = new ApiRequest(message);

export type FeedbackMessage = ReplyOf<typeof conversation>['info'][number];

/** Pictures for customer service: each is sent once it has been uploaded, whether or not the conversation is still open. */
export class FeedbackInfo {
  init(): void {
    g.eventCenter.on(DataBeanEvent.EVT_UPLOAD_FEEDBACK_PIC, ({ jsonData }) => this.sendPicture(jsonData), this);
  }

  /** An uploaded picture is becoming a message. */
  get isSendingPicture(): boolean {
    return submitPicture.isRunning;
  }

  private sendPicture(jsonData: string): void {
    const content = g.func.jsonParse<UploadReply>(jsonData).info?.url;
    if (!content) return;
    let hasFailed = false;
    const failed = () => {
      hasFailed = true;
    };
    const done = () => {
      // otherwise he has heard that it was uploaded
      if (hasFailed) thank();
      g.eventCenter.emit(DataBeanEvent.EVT_UPLOAD_FEEDBACK_LIST);
    };
    submitPicture.send({ content, type: 'pic', topic: TOPIC }, { done, failed });
  }
}

declare module '../../core/context' {
  interface Context {
    feedbackInfo: FeedbackInfo;
  }
}
