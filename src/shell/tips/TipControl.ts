import { g } from '../../core/context';
import { director, display, loader, type Node } from '../../engine';
import { LAYER } from '../layers';
import { TopTip } from './TopTip';

export interface TopTipRecord {
  /** Rich text. */
  text: string;
  buttonLabel?: string;
  buttonCallback?: (data: unknown) => void;
  /** Asked whether it is still there before the button calls. */
  buttonTarget?: { isValid?: boolean };
  buttonData?: unknown;
}

/** The queue of short notices: each is shown once, one at a time, in the order asked. */
export class TipControl {
  isTopTipPlaying = false;
  topTipQueue: TopTipRecord[] = [];
  topTip?: Node;

  init(): void {
    this.isTopTipPlaying = false;
    this.topTipQueue = [];
  }

  showTopTip(record: TopTipRecord): void {
    if (!record.text) {
      g.log('topTip text null');
      return;
    }
    if (this.topTipQueue.some((waiting) => waiting.text === record.text)) {
      g.log('topTip duplicated.');
      return;
    }
    this.topTipQueue.push(record);
    if (this.isTopTipPlaying) return;
    if (this.topTip) this.showNext(record);
    else this.openBar();
  }

  showNext(record: TopTipRecord): void {
    this.isTopTipPlaying = true;
    this.topTip!.setPosition(display.width / 2, display.height / 2);
    this.topTip!.component(TopTip).playTipText({
      tipObject: record,
      nextCallback: () => this.autoShowNext(),
      showTextEndCallback: () => this.showTextEnd(record),
    });
  }

  /** The shown tip stays first in the queue until it is on the screen. */
  autoShowNext(): void {
    this.isTopTipPlaying = false;
    const next = this.topTipQueue[0];
    if (next) this.showNext(next);
  }

  showTextEnd(shown: TopTipRecord): void {
    if (this.topTipQueue[0] === shown) this.topTipQueue.shift();
  }

  /** Whoever signs out leaves no questions to the next. */
  dropQuestions(): void {
    this.topTipQueue = this.topTipQueue.filter(({ buttonLabel }) => !buttonLabel);
    this.topTip?.component(TopTip).dropQuestion();
  }

  private openBar(): void {
    this.isTopTipPlaying = true;
    loader.load('prefab', 'prefabs/TopTip', (prefab) => {
      if (!prefab) {
        this.isTopTipPlaying = false;
        this.topTipQueue = [];
        return;
      }
      this.topTip = prefab.create();
      director.addPersistent(this.topTip, LAYER.tips);
      this.autoShowNext();
    });
  }
}
