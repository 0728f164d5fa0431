/** What lies on top of what above every scene, the lowest first. */
export const LAYER = {
  /** The scenery beside a scene that hasn't followed the page yet. */
  wings: 1270,
  windows: 1280,
  /** New levels, too. */
  prizes: 1282,
  toasts: 1283,
  /** The cover while a scene is prepared. */
  loading: 1300,
  /** All windows lie up here for as long as a dialog is the top one. */
  dialogs: 2288,
  tips: 18888,
} as const;
