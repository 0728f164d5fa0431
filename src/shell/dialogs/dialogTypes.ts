import type { WindowRequest } from '../windows/Windows';

export const DialogType = {
  NORMAL: 'NORMAL',
  NOTICE: 'NOTICE',
  ALERT: 'ALERT',
  SHARE: 'SHARE',
  SWITCH_TABLE: 'SWITCH_TABLE',
  FORCE_SHARE: 'FORCE_SHARE',
  COUNTDOWN: 'COUNTDOWN',
} as const;
export type DialogType = keyof typeof DialogType;

/** What a dialog's callback is told. */
export const DialogConst = {
  CONFIRM_BUTTON_CLICK: 'confirm',
  CANCEL_BUTTON_CLICK: 'cancel',
  SHARE_BUTTON_CLICK: 'share',
  CLOSE_BUTTON_CLICK: 'close',
} as const;
export type DialogResult = (typeof DialogConst)[keyof typeof DialogConst];

export interface DialogRequest extends WindowRequest {
  /** Rich text. */
  content?: string;
  type?: DialogType;
  /** Asked whether it is still there; without a target the callback is never called. */
  target?: object & { isValid?: boolean };
  callback?: (result: DialogResult) => void;
  confirmButtonText?: string;
  cancelButtonText?: string;
  /** A line with a check box under the message. */
  checkContent?: string;
  checkCallback?: (isChecked: boolean) => void;
  checkState?: boolean;
  noButtons?: boolean;
  /** No close button on the frame. */
  cannotClose?: boolean;
  fontSize?: number;
  setLabY?: number;
  labelX?: number;
  leftAlign?: boolean;
}
