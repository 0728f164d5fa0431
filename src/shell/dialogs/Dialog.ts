import { g } from '../../core/context';
import { Button, type Label, type Node, type RichText, type Toggle } from '../../engine';
import { WindowView } from '../windows/WindowView';
import { DialogConst, type DialogRequest, type DialogResult, type DialogType } from './dialogTypes';

export interface DialogParts {
  message: RichText;
  redButton: Node;
  redLabel: Label;
  greenButton: Node;
  greenLabel: Label;
  checkLine: Node;
  checkLabel: Label;
  toggle: Toggle;
  /** Pictures of the red button in the dialog for a change of table. */
  switchPictures: { normal: string; pressed: string };
}

/** Where the buttons stand; without a place a button is hidden. */
const BUTTON_PLACES: Partial<Record<DialogType, { red?: number; green?: number }>> = {
  NORMAL: { red: -138, green: 138 },
  NOTICE: { red: 138, green: -138 },
  ALERT: { green: 0 },
  SWITCH_TABLE: { red: -138, green: 138 },
};

/** Where the message may spread: down to the buttons, or to the check line over them. */
const MESSAGE_ROOM = { y: 18, height: 128 };
const ROOM_ABOVE_CHECK = { y: 34, height: 100 };
/** A long message is written smaller, until it has room. */
const SMALLER_SIZES = [22, 20, 18, 16];

/** A message with a choice. Closing it by its frame, the cover or the back key tells nobody. */
export class Dialog extends WindowView<DialogRequest> {
  private request: DialogRequest = {};

  constructor(private readonly parts: DialogParts) {
    super();
  }

  override setParams(request: DialogRequest): void {
    this.request = request;
    this.showButtons(request);
    this.showMessage(request);
    if (request.checkContent) this.showCheck(request.checkContent);
    this.isLocked = request.cannotTouchClose ?? false;
    if (request.cannotClose) this.frame.hideClose();
  }

  onRedButtonClicked(): void {
    this.answer(DialogConst.CANCEL_BUTTON_CLICK);
  }

  onGreenButtonClicked(): void {
    this.answer(DialogConst.CONFIRM_BUTTON_CLICK);
  }

  onToggleChanged(isChecked: boolean): void {
    this.request.checkCallback?.(isChecked);
  }

  setCheckState(isChecked: boolean): void {
    this.parts.toggle.isChecked = isChecked;
  }

  private answer(result: DialogResult): void {
    const { callback, target } = this.request;
    if (target && target.isValid !== false) callback?.call(target, result);
    this.close();
  }

  private showButtons(request: DialogRequest): void {
    const { redButton, redLabel, greenButton, greenLabel, switchPictures } = this.parts;
    const places = (request.type && !request.noButtons && BUTTON_PLACES[request.type]) || {};
    redButton.active = places.red !== undefined;
    redButton.x = places.red ?? 0;
    greenButton.active = places.green !== undefined;
    greenButton.x = places.green ?? 0;
    redLabel.text = request.cancelButtonText ?? g.lang.getContent('common.cancel');
    greenLabel.text = request.confirmButtonText ?? g.lang.getContent('common.confirm');
    if (request.type === 'SWITCH_TABLE') redButton.component(Button).usePictures(switchPictures);
  }

  private showMessage(request: DialogRequest): void {
    const { message } = this.parts;
    if (request.fontSize) message.size = request.fontSize;
    if (request.leftAlign) message.align = 'left';
    if (request.content) message.text = request.content;
    const room = request.checkContent ? ROOM_ABOVE_CHECK : MESSAGE_ROOM;
    for (const size of SMALLER_SIZES) {
      if (message.node.height > room.height && size < (request.fontSize ?? Number.POSITIVE_INFINITY))
        message.size = size;
    }
    message.node.y = room.y;
    if (request.setLabY !== undefined) message.node.y = request.setLabY;
    if (request.labelX !== undefined) message.node.x = request.labelX;
  }

  private showCheck(content: string): void {
    const { checkLine, checkLabel } = this.parts;
    checkLabel.text = content;
    checkLine.x = -(checkLabel.node.width - 28 - 16 - 69) / 2;
    checkLine.active = true;
    this.setCheckState(this.request.checkState ?? false);
  }
}

declare module '../windows/Windows' {
  interface Windows {
    Dialog: DialogRequest;
  }
}
