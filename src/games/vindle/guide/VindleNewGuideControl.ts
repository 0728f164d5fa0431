import { g } from '../../../core/context';
import { LobbyBeanEvent } from '../../../core/events';
import type { TextKey } from '../../../core/lang/textKeys';
import type { Node } from '../../../engine';
import { TableList } from '../../../lobby/rooms/TableList';
import {
  type GuidedPart,
  isGuideWaiting,
  type LobbyGuide,
  runningGuide,
  VindleNewGuideDef,
} from '../../../lobby/vindleTour';
import { clock } from '../../../shared/clock';
import { guideOverlay } from './guideOverlay';
import type { TipRoom, VindleNewGuideNode } from './VindleNewGuideNode';

const { NOT_START, LOBBY_ROOM_LIST_CLICK, TABLE_LIST_ENTRY_CLICK, SHOW_ROOM_GUIDE } = VindleNewGuideDef;
const { TABLE_LIST_RETURN_CLICK, LOBBY_PLAY_NOW_CLICK, GUIDE_END } = VindleNewGuideDef;

const LIST_OPENS = 500;
const REWARD_AFTER = 100;
/** Seconds in a row in which nothing keeps the tour from going on. */
const PATIENCE = 2;

interface Finger {
  x: number;
  y: number;
  rotation?: number;
}

/** On the lobby's large buttons, whose names stay readable. */
const BELOW_NAME: Finger = { x: 140, y: -38 };
/** On a room's card. */
const BESIDE_CHIPS: Finger = { x: 66, y: 16 };

/** Beside the player's plate, and between the purse and the search for a table. */
const TIP_ROOM: Record<'mid' | 'list', TipRoom> = { mid: { left: 322, right: 14 }, list: { left: 250, right: 200 } };

/** What the tour needs of a lobby; each visit brings a new one. */
interface Stage {
  lobby: { setVindleGuideFinish(): void };
  mid: GuidedPart;
  list: TableList;
  node: Node;
  overlay: VindleNewGuideNode;
}

/**
 * Leads a new player from the lobby to the rooms, through a hand for practice and to his first table. There is one for
 * the whole process; `g.vindleNewGuideControl` is the same while it leads.
 */
export class VindleNewGuideControl implements LobbyGuide {
  private step: number = NOT_START;
  private stage: Partial<Stage> = {};
  private idleSeconds = 0;

  private readonly work: Partial<Record<number, () => void>> = {
    [LOBBY_ROOM_LIST_CLICK]: () => this.pointAt('mid', 'noviceGuide.clickTableListTips', BELOW_NAME),
    [TABLE_LIST_ENTRY_CLICK]: () => this.offerRoom(),
    [SHOW_ROOM_GUIDE]: () => this.explainGame(),
    [TABLE_LIST_RETURN_CLICK]: () => this.leadBack(),
    [LOBBY_PLAY_NOW_CLICK]: () => this.pointAt('mid', 'noviceGuide.clickPlayNowTips', BELOW_NAME),
    [GUIDE_END]: () => this.setGuideEnd(),
  };

  getCurStep(): number {
    return this.step;
  }

  updateStep(step: number): void {
    this.step = step;
    this.idleSeconds = 0;
    // on the way to another scene nothing is left to point at
    if (this.stage.overlay?.isValid) this.work[step]?.();
  }

  /** The last window of the lesson has gone. */
  onLessonOver(): void {
    if (this.step === SHOW_ROOM_GUIDE && !g.isVindleRoomGuide) this.updateStep(TABLE_LIST_RETURN_CLICK);
  }

  // ---- the lobby's parts ----

  /** A lobby that opens anew has nothing of what a step had begun. */
  setLobby(lobby: Stage['lobby']): void {
    const hasBegun = this.step > TABLE_LIST_ENTRY_CLICK;
    const waitsForReward = g.isLogoutFromVindleRoomGuide && g.guideInfo.canRewardNoviceGuide();
    if (!hasBegun) this.step = NOT_START;
    else if (!waitsForReward) this.step = TABLE_LIST_RETURN_CLICK;
    this.stage = { lobby };
  }

  setLobbyMid(mid: GuidedPart): void {
    this.stage.mid = mid;
  }

  setVindleGuideNode(node: Node): void {
    const overlay = guideOverlay(node, () => this.skip());
    Object.assign(this.stage, { node, overlay });
    overlay.schedule(() => this.lookAfter(), 1);
  }

  setVindleTableListNode(node: Node): void {
    this.stage.list = node.component(TableList);
  }

  // ---- steps ----

  private pointAt(part: 'mid' | 'list', words: TextKey, { x, y, rotation }: Finger): void {
    const { overlay, node: guideNode } = this.stage;
    const target = this.stage[part]?.updateWithVindleNewGuide({ step: this.step, guideNode });
    if (!overlay || !target?.active) {
      this.setGuideEnd();
      return;
    }
    overlay.show(g.lang.getContent(words), TIP_ROOM[part]);
    overlay.addButtonPromption(target, x, y, rotation);
  }

  private offerRoom(): void {
    const { overlay } = this.stage;
    this.putEverythingBack();
    clock.after(LIST_OPENS, () => {
      if (!overlay?.isValid || this.step !== TABLE_LIST_ENTRY_CLICK) return;
      g.ui.showDialog({
        type: g.ui.DialogType.NORMAL,
        content: g.lang.getContent('noviceGuide.clickTableListEntryTips'),
        cannotTouchClose: true,
        cannotClose: true,
        target: overlay,
        callback: (result) => {
          if (result === g.ui.DialogConst.CONFIRM_BUTTON_CLICK) {
            this.pointAt('list', 'noviceGuide.clickTableListTips', BESIDE_CHIPS);
          } else this.skip();
        },
      });
    });
  }

  private explainGame(): void {
    this.putEverythingBack();
    g.ui.showWindow('VindleGuideView');
  }

  /** Who comes from a practised hand is in the lobby already: the tour goes on when that stands. */
  private leadBack(): void {
    if (this.stage.list?.node.active) {
      this.pointAt('list', 'noviceGuide.clickTableListReturnTips', { x: 40, y: -30, rotation: 90 });
    }
  }

  onTableReturnClick(): void {
    this.putEverythingBack();
  }

  private skip(): void {
    g.guideInfo.setShow();
    this.setGuideEnd();
    if (!g.guideInfo.canRewardNoviceGuide()) return;
    clock.after(REWARD_AFTER, () => g.ui.showWindow('VindleNewGuideRewardView'));
  }

  setGuideEnd(): void {
    const { newPlayerGuide } = g.user;
    if (newPlayerGuide) newPlayerGuide.vindle.hasGuide = 0;
    g.vindleNewGuideControl = undefined;
    this.putEverythingBack();
    this.stage.lobby?.setVindleGuideFinish();
    this.step = NOT_START;
  }

  private putEverythingBack(): void {
    const { mid, list, overlay } = this.stage;
    overlay?.hide();
    for (const step of [TABLE_LIST_ENTRY_CLICK, GUIDE_END]) mid?.updateWithVindleNewGuide({ step });
    for (const step of [SHOW_ROOM_GUIDE, LOBBY_PLAY_NOW_CLICK]) list?.updateWithVindleNewGuide({ step });
  }

  /** Whatever a window or a way into the lobby has left open: no player stays before a lobby that he can't touch. */
  private lookAfter(): void {
    const { overlay, list } = this.stage;
    const { window, sceneLoading } = g.ui;
    const isBusy = overlay?.isShown || sceneLoading || window.hasWindowShow() || window.getLoadingResCount() > 0;
    const wantsWindow = this.step === TABLE_LIST_ENTRY_CLICK || this.step === SHOW_ROOM_GUIDE;
    const isFree = runningGuide() === this && !isBusy && (wantsWindow || isGuideWaiting());
    this.idleSeconds = isFree ? this.idleSeconds + 1 : 0;
    if (this.idleSeconds < PATIENCE) return;
    this.idleSeconds = 0;
    // it couldn't be fetched; the line may be back
    if (wantsWindow) this.updateStep(this.step);
    else if (list?.node.active) this.updateStep(TABLE_LIST_RETURN_CLICK);
    else g.eventCenter.emit(LobbyBeanEvent.EVT_START_VINDLE_NEW_GUIDE);
  }
}
