import { ErrorCode } from '../../protocol/errorCode';
import { clock, type TimerId } from '../../shared/clock';
import { g } from '../context';
import { DataBeanEvent, type UploadReply } from '../events';

/** The server's reply as text; "failed" or nothing when there was none. */
export type UploadAnswer = string | undefined;

type PictureType = 'userHead' | 'feedback' | 'feed' | 'inviteCode';

/** The named entry point of the app gets the answer. */
export function uploadPicture(callbackName: string, path: string, type: PictureType): void {
  const { uid, loginKey, cdnUpload } = g.user;
  g.native.uploadFile(callbackName, path, { uid, loginKey, type }, `${cdnUpload}upload/picture`);
}

export function answerUpload(answer: UploadAnswer, onDone: (reply: UploadReply) => void): void {
  const reply = !answer || answer === 'failed' ? {} : g.func.jsonParse<UploadReply>(answer);
  if (reply.ret === undefined || Number(reply.ret) !== ErrorCode.SUCC) {
    g.tell('common.uploadFail');
  } else onDone({ ...reply, ret: ErrorCode.SUCC });
}

interface ChosenPicture {
  path: string;
  type: 'userHead' | 'feedback';
  /** Whose it is. */
  uid: number;
}

/** A phone that hasn't answered by then never will. */
const PATIENCE = 120_000;

/**
 * Pictures that the player has chosen on his phone. The phone's answer doesn't say which one it is for, so they go one
 * after the other.
 */
export class ChosenPictures {
  /** The first one is on its way. */
  private pictures: ChosenPicture[] = [];
  private patience?: TimerId;

  /** A second tap doesn't send it twice. */
  upload(path: string): void {
    const type = g.uploadFeedbackPic ? 'feedback' : 'userHead';
    g.uploadFeedbackPic = false;
    g.tell('common.uploading');
    if (this.pictures.some((picture) => picture.path === path && picture.type === type)) return;
    this.pictures.push({ path, type, uid: g.user.uid });
    if (this.pictures.length === 1) this.sendFirst();
  }

  answer(answer: UploadAnswer): void {
    const [sent] = this.pictures;
    this.pictures = this.pictures.slice(1).filter(({ uid }) => uid === g.user.uid);
    this.sendFirst();
    if (sent?.uid === g.user.uid) answerUpload(answer, (reply) => this.use(sent, reply, answer!));
  }

  private sendFirst(): void {
    const [first] = this.pictures;
    clock.clear(this.patience);
    if (!first) return;
    this.patience = clock.after(PATIENCE, () => this.answer(undefined));
    uploadPicture('g.native.onUploadFile', first.path, first.type);
  }

  private use({ type }: ChosenPicture, { info }: UploadReply, jsonData: string): void {
    g.tell('common.uploadSuccess');
    if (type === 'feedback') {
      g.eventCenter.emit(DataBeanEvent.EVT_UPLOAD_FEEDBACK_PIC, { jsonData });
      return;
    }
    const url = info?.url ?? '';
    Object.assign(g.user, { sPic: url, mPic: url, bPic: url });
    g.eventCenter.emit(DataBeanEvent.EVT_USER_PIC_CHANGE);
  }
}
