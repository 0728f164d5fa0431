import { g } from '../../core/context';
import type { Button, Label, Node, ProgressBar } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { whileLoading } from '../../shell/loading/whileLoading';
import { ShareType } from '../../shell/sharing/ShareInfo';
import { continueTour } from '../../shell/windows/continueTour';
import { WindowView } from '../../shell/windows/WindowView';
import { signInItem } from './signInItem';
import {
  claimSignIn,
  isDayDue,
  isWeekDue,
  noteSignIn,
  type SignInAward,
  type SignInList,
  SignInStatus,
  signInList,
  signInPlayer,
} from './signInRequests';

export interface SignInParts {
  cells: Node;
  totalDays: Label;
  button: Button;
  buttonLabel: Label;
  weekButton: Button;
  weekBar: ProgressBar;
  weekLabel: Label;
  loading: Node;
}

const WEEK = 7;

/** Chips for coming back day after day, and a prize for a whole week of it. */
export class SignInView extends WindowView {
  private state?: SignInList;

  constructor(private readonly parts: SignInParts) {
    super();
  }

  override onLoad(): void {
    this.parts.button.node.active = false;
    this.parts.weekButton.interactable = false;
  }

  override start(): void {
    this.load();
  }

  override onDestroy(): void {
    continueTour();
  }

  /** The button and every cell. */
  sigInBtnClick(): void {
    if (!this.state) return;
    if (isDayDue(this.state)) {
      this.claim({ day: this.state.totalDays + 1 }, (reply) => this.collectDay(reply));
      return;
    }
    // whoever taps after midnight means the new day
    this.load();
    g.shareInfo.share({ shareType: ShareType.SHARE_TYPE_SIGN_IN });
  }

  weekSingInBtnClick(): void {
    this.claim({ isContPrize: 1 }, () => {
      this.state!.contPrize = { status: SignInStatus.COLLECTED };
      // a new week may have waited for this
      this.load();
    });
  }

  private load(): void {
    const keep = (state: SignInList) => {
      this.state = state;
      this.show();
    };
    loadContent(this.parts.loading, (show) => signInList.send(signInPlayer(), show(keep)));
  }

  private claim(wish: { day: number } | { isContPrize: 1 }, collect: (reply: SignInAward) => void): void {
    claimSignIn.send(
      { ...signInPlayer(), ...wish },
      whileLoading(this.parts.loading, (reply) => {
        collect(reply);
        this.show();
      }),
    );
  }

  /** The list may have been read anew since the claim was sent, and count the day already. */
  private collectDay({ contPrize }: SignInAward): void {
    const state = this.state!;
    const today = state.prizeInfo[state.curDay - 1];
    if (today?.status === SignInStatus.CLAIMABLE) {
      today.status = SignInStatus.COLLECTED;
      state.totalDays++;
    }
    state.contPrize = contPrize ?? state.contPrize;
  }

  private show(): void {
    const { totalDays, prizeInfo } = this.state!;
    const { cells, weekBar, weekLabel } = this.parts;
    const days = prizeInfo.filter(({ status }) => status === SignInStatus.COLLECTED).length;
    this.parts.totalDays.text = `${totalDays} hari`;
    cells.removeAllChildren();
    for (const [i, day] of prizeInfo.entries()) cells.addChild(signInItem(day, i, () => this.sigInBtnClick()));
    weekBar.progress = days / WEEK;
    weekLabel.text = `${days}/${WEEK}`;
    this.updateStatus();
  }

  /** When nothing is due any more the button shares; only phones can. */
  private updateStatus(): void {
    const { button, buttonLabel, weekButton } = this.parts;
    const state = this.state!;
    const isDue = isDayDue(state);
    button.node.active = isDue || g.facebook !== undefined;
    buttonLabel.text = g.lang.getContent(isDue ? 'signin.signBtnTxt' : 'profit.share');
    weekButton.interactable = isWeekDue(state);
    noteSignIn(state);
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    SignInView: undefined;
  }
}
