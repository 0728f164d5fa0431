/*
 * Shows the rules page by page, with one index choosing the text, the visible node and the
 * buttons. Going on from the last page starts the practice hand when the player is in the lobby
 * and merely closes the window elsewhere; quitting ends a running tour.
 */
import { g } from '../../../core/context';
import { LobbyBeanEvent } from '../../../core/events';
import type { Button, Node, RichText } from '../../../engine';
import { runningGuide } from '../../../lobby/vindleTour';
import { clock } from '../../../shared/clock';
import { WindowView } from '../../../shell/windows/WindowView';

export interface GuideViewParts {
  words: RichText;
  /** The reward, what cards are worth, and what wins at once. */
  pages: readonly Node[];
  quitBtn: Button;
  startBtn: Button;
  nextBtn: Button;
}

/**
 * In the order of `parts.pages`, as one index serves both; a further page needs its text here.
 */
const WORDS = ['noviceGuide.rewardDescText', 'noviceGuide.pointDescText', 'noviceGuide.specialCardDescText'] as const;

const REWARD_AFTER = 100;

/** Three pages on how Vindle is played; then a hand is played for practice. */
export class VindleGuideView extends WindowView {
  private page = 0;

  constructor(private readonly parts: GuideViewParts) {
    super();
  }

  override onLoad(): void {
    if (g.guideInfo.checkUserGuide()) g.guideInfo.setShow();
    this.turnTo(0);
  }

  override onDestroy(): void {
    // Told here so that it happens whichever way the window goes.
    g.vindleGuide?.onLessonOver();
  }

  onNextClick(): void {
    if (this.page < this.parts.pages.length - 1) this.turnTo(this.page + 1);
    else this.practise();
  }

  onQuitClick(): void {
    // The wait runs on the shared clock, not on this window, which closes in the same click.
    if (g.guideInfo.canRewardNoviceGuide())
      clock.after(REWARD_AFTER, () => g.ui.showWindow('VindleNewGuideRewardView'));
    runningGuide()?.setGuideEnd();
    this.close();
  }

  /** Who reads this at a table stays there. */
  private practise(): void {
    if (g.curScene !== 'Lobby') {
      this.close();
      return;
    }
    g.eventCenter.emit(LobbyBeanEvent.EVT_ENTER_VINDLE_GUIDE_SCENE);
  }

  private turnTo(page: number): void {
    const { words, pages, quitBtn, startBtn, nextBtn } = this.parts;
    this.page = page;
    words.text = g.lang.getContent(WORDS[page]!);
    pages.forEach((node, i) => {
      node.active = i === page;
    });
    // The first page has quit and start, the later ones only next.
    for (const { node } of [quitBtn, startBtn]) node.active = page === 0;
    nextBtn.node.active = page > 0;
  }
}

declare module '../../../shell/windows/Windows' {
  interface Windows {
    VindleGuideView: undefined;
  }
}
