import { ErrorCode } from '../../protocol/errorCode';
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

/** The chosen picture on its way: a second tap doesn't send it twice. */
let uploading: string | undefined;

export function uploadChosenPicture(path: string): void {
  if (uploading === path) return;
  uploading = path;
  uploadPicture('g.native.onUploadFile', path, g.uploadFeedbackPic ? 'feedback' : 'userHead');
  g.tell('common.uploading');
}

/** After a failure the next try is for the same purpose. */
export function answerPictureUpload(answer: UploadAnswer): void {
  uploading = undefined;
  answerUpload(answer, (reply) => {
    g.tell('common.uploadSuccess');
    if (g.uploadFeedbackPic) {
      g.uploadFeedbackPic = false;
      g.eventCenter.emit(DataBeanEvent.EVT_UPLOAD_FEEDBACK_PIC, { jsonData: answer! });
      return;
    }
    const url = reply.info?.url ?? '';
    Object.assign(g.user, { sPic: url, mPic: url, bPic: url });
    g.eventCenter.emit(DataBeanEvent.EVT_USER_PIC_CHANGE);
  });
}

export function answerUpload(answer: UploadAnswer, onDone: (reply: UploadReply) => void): void {
  const reply = !answer || answer === 'failed' ? {} : g.func.jsonParse<UploadReply>(answer);
  if (reply.ret === undefined || Number(reply.ret) !== ErrorCode.SUCC) {
    g.tell('common.uploadFail');
  } else onDone({ ...reply, ret: ErrorCode.SUCC });
}
