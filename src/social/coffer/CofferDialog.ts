import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { FailedReply } from '../../core/http/reply';
import type { EditBox, Label, Node } from '../../engine';
import { ErrorCode } from '../../protocol/errorCode';
import { WindowView } from '../../shell/windows/WindowView';
import { openSafeBox, removePassword, setPassword } from './safeBox';

/** What the dialog asks for: the password, a first one, or another. */
export type PasswordMode = 'CofferLogin' | 'CofferSetPwd' | 'CofferChangePwd';

export interface PasswordRequest {
  data: PasswordMode;
  /** The password there is. */
  pwd?: string;
}

type Told =
  | 'wrongPassword'
  | 'passwordAgainDismatchTip'
  | 'passwordTooShortTip'
  | 'passwordDeleted'
  | `${'setting' | 'modify'}${'Succ' | 'Fail'}`;

export interface CofferDialogParts {
  first: EditBox;
  second: EditBox;
  /** Tell the two boxes apart. */
  captions: readonly Label[];
  forgotten: Label;
  confirm: Node;
  other: Node;
  otherLabel: Label;
}

const CONFIRM_X = 125;

/** Where a new password was typed last: it holds, also when an earlier one turns out to have come through. */
let latest: CofferDialog;

/** Asks for the safe box's password, or for a new one. What is typed here goes on to the safe box and stays nowhere. */
export class CofferDialog extends WindowView<PasswordRequest> {
  private mode: PasswordMode = 'CofferSetPwd';
  private password?: string;
  /** The last new one that was asked for here. */
  private wanted = '';

  constructor(private readonly parts: CofferDialogParts) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [LobbyBeanEvent.ENTER_COFFER_UPDATE_PWD]: ({ cofferPwd }) => {
        this.password = cofferPwd;
      },
    });
  }

  override setParams({ data, pwd }: PasswordRequest): void {
    this.mode = data;
    this.password = pwd;
    const { second, captions, forgotten, confirm, other, otherLabel } = this.parts;
    const isLogin = data === 'CofferLogin';
    for (const { node } of [second, ...captions]) node.active = !isLogin;
    forgotten.node.active = isLogin;
    other.active = data !== 'CofferSetPwd';
    confirm.x = other.active ? CONFIRM_X : 0;
    otherLabel.text = g.lang.getContent(isLogin ? 'common.cancel' : 'coffer.deletePassword');
  }

  /** A new password is asked for twice. */
  onFirstEntered(): void {
    const { second } = this.parts;
    if (second.node.active) second.focus();
    else this.onConfirmClick();
  }

  onConfirmClick(): void {
    const { first, second } = this.parts;
    if (this.mode === 'CofferLogin') this.login(first.text);
    else if (first.text === second.text) this.change(second.text);
    else this.tell('passwordAgainDismatchTip');
  }

  onCancelClick(): void {
    if (this.mode === 'CofferChangePwd') {
      const { password: pass } = this;
      // he may have set another when he had read that it failed
      const done = () => this.password === pass && this.goOn();
      removePassword.send({ pass }, { done, failed: () => this.tell('modifyFail') });
    } else {
      g.ui.showWindow('FeedbackView');
      this.close();
    }
  }

  /** The safe box opens also after the dialog has gone. */
  private login(pass: string): void {
    openSafeBox.send(
      { pass },
      {
        done: () => this.openCoffer(pass),
        failed: (reply) => reply?.ret === ErrorCode.ERR_VERIFY_FAIL && this.tell('wrongPassword'),
      },
    );
  }

  private get isFirst(): boolean {
    return this.mode === 'CofferSetPwd';
  }

  /** Nobody has a new password without knowing, though he has closed the dialog. */
  private change(newPass: string): void {
    this.wanted = newPass;
    latest = this;
    const done = () => latest.changed(newPass);
    const failed = (reply?: FailedReply) => {
      if (reply?.ret === ErrorCode.ERR_PARAM) this.tell('passwordTooShortTip');
      else this.tell(this.isFirst ? 'settingFail' : 'modifyFail');
    };
    setPassword.send({ pass: this.password, newPass }, { done, failed });
  }

  private changed(newPass: string): void {
    this.password = newPass;
    if (this.wanted === newPass) {
      this.tell(this.isFirst ? 'settingSucc' : 'modifySucc');
      this.goOn(newPass);
    } else this.change(this.wanted);
  }

  private goOn(cofferPwd?: string): void {
    if (this.isValid) {
      this.openCoffer(cofferPwd);
      return;
    }
    if (!cofferPwd) this.tell('passwordDeleted');
    g.eventCenter.emit(LobbyBeanEvent.ENTER_COFFER_UPDATE_PWD, { cofferPwd });
  }

  private openCoffer(cofferPwd?: string): void {
    g.ui.window.whenInside(() => g.ui.showWindow('Coffer', { cofferPwd }));
    if (this.isValid) this.close();
  }

  private tell(key: Told): void {
    g.tell(`coffer.${key}`);
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    CofferDialog: PasswordRequest;
  }
}
