/** So many times in a row the back key can be pressed without a touch in between. */
const STEPS = 8;

/**
 * Turns the back key of a browser into a key of the app. The page lays some steps of its own into the history, and each
 * one taken back is a press. Browsers skip steps that a page lays without being touched, which keeps people free to
 * leave any page; so they are laid anew with every touch, and not when one is taken.
 */
export class BackSteps {
  hold(onBack: () => void): void {
    let shown = stepsHere();
    let isTidyingUp = false;
    window.addEventListener('pointerup', () => {
      while (stepsHere() < STEPS) history.pushState({ steps: stepsHere() + 1 }, '');
      shown = STEPS;
    });
    window.addEventListener('popstate', () => {
      const isBack = stepsHere() < shown && !isTidyingUp;
      shown = stepsHere();
      isTidyingUp = false;
      if (isBack) onBack();
    });
    // Payment pages lay steps, too. Chromium keeps those of a closed frame, and each would swallow a press.
    new MutationObserver((changes) => {
      if (!changes.some(isClosedFrame) || stepsHere() === 0 || !window.navigation) return;
      isTidyingUp = true;
      // to the page's own step before, however many of the frame's lie between
      navigation.back().committed?.catch(() => {
        isTidyingUp = false;
      });
    }).observe(document, { childList: true, subtree: true });
  }

  /** Goes to the page before this one; false when there is none. */
  leave(): boolean {
    const steps = stepsHere();
    const isFirst = steps === 0 || history.length <= STEPS + 1;
    if (!isFirst) history.go(-steps - 1);
    return !isFirst;
  }
}

const isClosedFrame = ({ removedNodes }: MutationRecord): boolean =>
  [...removedNodes].some((node) => node instanceof HTMLIFrameElement);

/** How many of the page's own steps lie behind the one that is shown. */
function stepsHere(): number {
  return (history.state as { steps?: number } | null)?.steps ?? 0;
}
