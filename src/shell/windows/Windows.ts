/** What the manager reads of a request; the rest is the window's own. */
export interface WindowRequest {
  /** The prefab lies in "prefabs/package/". */
  isFromPackage?: boolean;
  /** Above pop-ups and covers; the window below stays visible. */
  isDialog?: boolean;
  /** The window below stays visible. */
  isParentShow?: boolean;
  /** Neither a tap beside it nor the back key closes it. */
  cannotTouchClose?: boolean;
  /** May open although one of its name is open. */
  allowDuplicated?: boolean;
}

/**
 * Every window by name, with the data it is opened with. A window declares its own line:
 *
 *   declare module '../../shell/windows/Windows' { interface Windows { MailView: { type: 1 | 2 } } }
 *
 * `undefined` stands for a window that takes nothing.
 */
export interface Windows {
  LogDialog: undefined;
}

export type WindowName = keyof Windows;
export type WindowParams<N extends WindowName> = Windows[N] extends undefined
  ? WindowRequest
  : Windows[N] & WindowRequest;
