import { g } from '../../core/context';
import { byEdition } from '../../core/editions/byEdition';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { GameKey } from '../../core/games';
import {
  Button,
  Component,
  call,
  delay,
  display,
  easing,
  fadeIn,
  fadeOut,
  Label,
  moveTo,
  type Node,
  type ScrollView,
  Skeleton,
  scaleTo,
  sequence,
  together,
} from '../../engine';
import { playNow } from '../../shell/playNow';
import { LiftedParts } from '../LiftedParts';
import { type GuideRequest, isGuideAt, runningGuide, VindleNewGuideDef } from '../vindleTour';
import { dressEntry } from './dressEntry';
import { type EntryLayout, type MidLayout, midLayouts } from './entryLayouts';

export interface LobbyMidParts {
  /** Play now, then the six others. */
  entryBtn: readonly Node[];
  /** The animation node of each. */
  anims: readonly Node[];
  /** To the rooms of the hundred-player Korrin game; lies on that game's entry. */
  makeRoomsButton: () => Node;
  scrollView: ScrollView;
  arrowLeft: Node;
  arrowRight: Node;
}

const SKELETON = 'spine/LudraTableListAnim/LudraTableListAnim';
const POP = 0.18;
const POP_APART = 0.05;
const SLIDE_IN = 0.6;
const SLIDE_OUT = 0.4;
const SLIDE_APART = 0.1;
const LEAF = 0.4;
/** One tap on play now is enough for a while. */
const PLAY_NOW_REST = 3;

/** The middle of the lobby: an entry for every game, laid out as the edition has it. */
export class LobbyMid extends Component {
  /** The view shows its left page. */
  private _stateNormal = true;
  private isPlayNowResting = false;
  private layout!: MidLayout;
  /** Where a button came from that the guide has lifted onto its overlay. */
  private readonly lifted = new LiftedParts();

  constructor(private readonly parts: LobbyMidParts) {
    super();
  }

  get entryBtn(): readonly Node[] {
    return this.parts.entryBtn;
  }

  /** The game that an entry leads to. */
  gameAt(index: number): GameKey | undefined {
    return this.layout.entries[index]?.game;
  }

  override onLoad(): void {
    this.layout = byEdition(midLayouts)();
    this.initPos();
    hear(this, { [DataBeanEvent.EVT_USER_LEVELUP]: () => this.updateHundredAnimState() });
  }

  override start(): void {
    if (this.layout.enters === 'pop') this.initScale();
    this.updateHundredAnimState();
    this.parts.scrollView.onEnded(() => this.snap());
  }

  initPos(): void {
    const { entryBtn, anims, makeRoomsButton, scrollView } = this.parts;
    const { entries, isPaged } = this.layout;
    this.hideArrows();
    for (const [i, node] of entryBtn.entries()) {
      const entry = entries[i];
      node.active = entry !== undefined;
      if (!entry) continue;
      if (!isPaged && i > 0) node.moveTo(this.node);
      node.setPosition(entry.from ?? entry.x, entry.y);
      dressEntry(node, anims[i]!, entry);
      anims[i]!.component(Skeleton).load(SKELETON);
      if (typeof entry.clip === 'string') this.loop(i, entry.clip);
      if (!entry.rooms) continue;
      const roomsButton = makeRoomsButton();
      roomsButton.setPosition(entry.rooms.x, entry.rooms.y);
      node.addChild(roomsButton, 3);
    }
    scrollView.node.active = isPaged ?? false;
    this.playNowButton.interactable = false;
  }

  /** Before they pop up. */
  initScale(): void {
    for (const node of this.entryBtn) {
      node.stopAllActions();
      node.scale = 0;
    }
  }

  playShowAnim(): void {
    if (this.layout.enters === 'slide') this.slideIn();
    else this.popUp();
  }

  playHideAnim(): void {
    if (this.layout.enters === 'slide') {
      this.slideOut();
      return;
    }
    this.node.opacity = 0;
    if (!this.layout.isPaged) return;
    this.trangleClick();
    this.hideArrows();
  }

  /** An arrow was tapped. */
  trangleClick(): void {
    this._stateNormal = !this._stateNormal;
    this.goOnMove();
  }

  /** Back to the page that was open, when a finger has left the view between two. */
  goOnMove(): void {
    if (!this.layout.isPaged) return;
    if (this._stateNormal) this.parts.scrollView.scrollToStart(LEAF);
    else this.parts.scrollView.scrollToEnd(LEAF);
    this.showArrow();
  }

  /** Straight to a table of the edition's own game. The windows that open by themselves come first. */
  onPlayNowClick(): void {
    if (g.ui.window.hasPendingListWindow()) return;
    if (isGuideAt(VindleNewGuideDef.LOBBY_PLAY_NOW_CLICK)) runningGuide()?.updateStep(VindleNewGuideDef.GUIDE_END);
    if (this.isPlayNowResting) return;
    this.isPlayNowResting = true;
    this.playNowButton.interactable = false;
    playNow();
    this.scheduleOnce(() => {
      this.isPlayNowResting = false;
      this.playNowButton.interactable = true;
    }, PLAY_NOW_REST);
  }

  /** Games that open with a level show whether the player has reached it. */
  updateHundredAnimState(): void {
    for (const [i, entry] of this.layout.entries.entries()) {
      if (!entry || typeof entry.clip === 'string') continue;
      const { game, open, shut } = entry.clip;
      const neededLevel = g.user.levelOpen[game];
      const isOpen = neededLevel <= g.user.level;
      this.loop(i, isOpen ? open : shut);
      const note = this.entryBtn[i]!.get('level');
      note.active = !isOpen;
      note.component(Label).text = `Level ${neededLevel}`;
    }
  }

  updateWithVindleNewGuide({ step, guideNode }: GuideRequest): Node | undefined {
    const [playNowEntry, listEntry] = this.entryBtn as [Node, Node];
    const { LOBBY_ROOM_LIST_CLICK, TABLE_LIST_ENTRY_CLICK, LOBBY_PLAY_NOW_CLICK, GUIDE_END } = VindleNewGuideDef;
    if (step === LOBBY_ROOM_LIST_CLICK) return this.lifted.lift(listEntry, guideNode);
    if (step === LOBBY_PLAY_NOW_CLICK) return this.lifted.lift(playNowEntry, guideNode);
    if (step === TABLE_LIST_ENTRY_CLICK) this.lifted.putBack(listEntry);
    if (step === GUIDE_END) this.lifted.putBack(playNowEntry);
    return undefined;
  }

  private get playNowButton(): Button {
    return this.entryBtn[0]!.component(Button);
  }

  private loop(index: number, clip: string): void {
    this.parts.anims[index]!.component(Skeleton).play(0, clip, true);
  }

  private shown(): [Node, EntryLayout, index: number][] {
    return this.layout.entries.flatMap((entry, i) => (entry ? [[this.entryBtn[i]!, entry, i]] : []));
  }

  /** A wave from the left. The arrow comes last: there is nothing to leaf through yet. */
  private popUp(): void {
    this.hideArrows();
    const entries = this.shown().sort(([, a], [, b]) => a.x - b.x);
    for (const [turn, [node, , i]] of entries.entries()) {
      const shown = call(() => {
        if (i === 0) this.onShown();
        if (turn === entries.length - 1 && this.layout.isPaged) this.showArrow();
      });
      node.run(sequence(delay(POP_APART * turn), scaleTo(POP, 1), shown));
    }
  }

  private slideIn(): void {
    for (const [node, { x, y }, i] of this.shown()) {
      node.stopAllActions();
      const arrive = together(fadeIn(SLIDE_IN), moveTo(SLIDE_IN, x, y).ease(easing.backOut));
      node.run(sequence(delay(slideDelay(i)), arrive, ...(i === 0 ? [call(() => this.onShown())] : [])));
    }
  }

  private slideOut(): void {
    for (const [node, { y }, i] of this.shown()) {
      node.stopAllActions();
      const away = moveTo(SLIDE_OUT, display.width / 2 + 200, y).ease(easing.backIn);
      node.run(sequence(delay(slideDelay(i)), together(fadeOut(SLIDE_OUT), away)));
    }
  }

  private onShown(): void {
    this.playNowButton.interactable = !this.isPlayNowResting;
  }

  private hideArrows(): void {
    this.parts.arrowLeft.active = false;
    this.parts.arrowRight.active = false;
  }

  /** The one that leads to the hidden page. */
  private showArrow(): void {
    this.parts.arrowLeft.active = !this._stateNormal;
    this.parts.arrowRight.active = this._stateNormal;
  }

  /** A finger has let go: the nearer page comes all the way. */
  private snap(): void {
    const { scrollView } = this.parts;
    if (scrollView.offset <= 0 || scrollView.offset >= scrollView.longest) {
      this._stateNormal = scrollView.offset <= 0;
      this.showArrow();
      return;
    }
    this._stateNormal = scrollView.offset < scrollView.longest / 2;
    this.goOnMove();
  }
}

const slideDelay = (index: number): number => SLIDE_APART * Math.max(0, index - 1);
