import { g } from '../core/context';
import type { TextKey } from '../core/lang/textKeys';
import { canGo, go } from './tasks/taskWays';

/** Offers to take the player to a game; from another table there is no way. */
export function askToPlay(target: object & { isValid?: boolean }, game: string): void {
  if (canGo(game)) ask(target, 'actPlayDraw.alert', () => go({ action: game }));
}

/** A question that has to be answered. */
export function ask(target: object & { isValid?: boolean }, question: TextKey, agreed: () => void): void {
  g.ui.showDialog({
    type: g.ui.DialogType.NORMAL,
    content: g.lang.getContent(question),
    cannotTouchClose: true,
    cannotClose: true,
    target,
    callback: (result) => {
      if (result === g.ui.DialogConst.CONFIRM_BUTTON_CLICK) agreed();
    },
  });
}
