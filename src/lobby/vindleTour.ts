import { g } from '../core/context';
import type { Node } from '../engine';

/** Where a new player of the Vindle edition is on the tour through the lobby. */
export const VindleNewGuideDef = {
  NOT_START: 0,
  LOBBY_ROOM_LIST_CLICK: 1,
  TABLE_LIST_ENTRY_CLICK: 2,
  SHOW_ROOM_GUIDE: 3,
  TABLE_LIST_RETURN_CLICK: 4,
  LOBBY_PLAY_NOW_CLICK: 5,
  GUIDE_END: 99,
} as const;

/** What the tour asks of a part of the lobby: to lift a button onto its overlay, or to take it back. */
export interface GuideRequest {
  step: number;
  guideNode?: Node;
}

export interface GuidedPart {
  updateWithVindleNewGuide(request: GuideRequest): Node | undefined;
}

/** The tour as the lobby knows it; the Vindle game brings it. */
export interface LobbyGuide {
  getCurStep(): number;
  updateStep(step: number): void;
  onTableReturnClick(): void;
  setLobby(lobby: { setVindleGuideFinish(): void }): void;
  setLobbyMid(lobbyMid: GuidedPart): void;
  setVindleGuideNode(node: Node): void;
  setVindleTableListNode(node: Node): void;
  /** Whether it has come to its end or not. */
  setGuideEnd(): void;
  onLessonOver(): void;
}

/** The tour while it runs. */
export function runningGuide(): LobbyGuide | undefined {
  return g.vindleNewGuideControl as LobbyGuide | undefined;
}

export function isGuideAt(step: number): boolean {
  return runningGuide()?.getCurStep() === step;
}

/** Waiting for the lobby to stand still before it goes on. */
export function isGuideWaiting(): boolean {
  return isGuideAt(VindleNewGuideDef.NOT_START) || isGuideAt(VindleNewGuideDef.TABLE_LIST_RETURN_CLICK);
}

/** From a pause to the next thing to show. */
export function continueGuide(): void {
  const { NOT_START, LOBBY_ROOM_LIST_CLICK, TABLE_LIST_RETURN_CLICK, LOBBY_PLAY_NOW_CLICK } = VindleNewGuideDef;
  if (isGuideAt(NOT_START)) runningGuide()?.updateStep(LOBBY_ROOM_LIST_CLICK);
  else if (isGuideAt(TABLE_LIST_RETURN_CLICK)) runningGuide()?.updateStep(LOBBY_PLAY_NOW_CLICK);
}

declare module '../core/context' {
  interface Context {
    /** The one tour of the process, running or not. */
    vindleGuide?: LobbyGuide;
  }
}
