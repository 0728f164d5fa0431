/** What the manager reads of a request; the rest is the window's own. */
export interface WindowRequest {
  /** Accepted from older callers. The manager finds a window wherever its prefab lies. */
  isFromPackage?: boolean;
  /** Above pop-ups and covers. */
  isDialog?: boolean;
  /** The window below stays visible; below a dialog it does unless this is false. */
  isParentShow?: boolean;
  /** Stays until it is answered or closed, whoever clears the screen, and lies over all others. */
  mustBeRead?: boolean;
  /** Neither a tap beside it nor the back key closes it. */
  cannotTouchClose?: boolean;
  /** May open although the same window is open. */
  allowDuplicated?: boolean;
}

/**
 * Every window by name, with the data it is opened with. A window declares its own line, beside its code:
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
export type ParamsOf<N extends WindowName> =
  Record<never, never> extends WindowParams<N> ? [params?: WindowParams<N>] : [params: WindowParams<N>];
