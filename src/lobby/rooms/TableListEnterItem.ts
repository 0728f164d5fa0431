import { g } from '../../core/context';
import { Component, type Label, type Node, Skeleton, type Sprite } from '../../engine';
import type { SeatedGame } from '../../protocol/gameFacts';
import { formatBigInt } from '../../shared/amounts';
import { enterTable } from '../../shell/enterTable';
import { isGuideAt, runningGuide, VindleNewGuideDef } from '../vindleTour';
import { roomTerms, stakeOf } from './roomRules';
import type { Room } from './TableListInfo';

export interface TableListEnterItemParts {
  board: Sprite;
  blindLabel: Label;
  minBuyin: Label;
  /** Players in the room. */
  atLine: Label;
  playersIcon: Node;
  details: Node;
  gameIcon: Sprite;
  animNode: Node;
  ribbon: Node;
}

const GAME_ICONS: Record<SeatedGame, string> = {
  ludra: 'rooms/game-domino',
  vindle: 'rooms/game-cards',
  korrin: 'rooms/game-korrin',
  orvel: 'rooms/game-cards',
};
/** At Orvel the server picks the table within the room. */
const SYSTEM_SELECTS: Partial<Record<SeatedGame, number>> = { orvel: 1 };

/** One room of the list: its stake, what one needs, and how many play. */
export class TableListEnterItem extends Component {
  private room?: Room;

  constructor(private readonly parts: TableListEnterItemParts) {
    super();
  }

  setSpriteFrameIdx(index: number): void {
    this.parts.board.setPicture(`rooms/board-${index + 1}`);
  }

  reset(): void {
    const { blindLabel, minBuyin, atLine, details } = this.parts;
    this.room = undefined;
    for (const label of [blindLabel, minBuyin, atLine]) label.text = '';
    details.active = false;
    this.mark(false);
  }

  setData(room: Room): void {
    const game = g.curGame as SeatedGame;
    const { blindLabel, minBuyin, atLine, playersIcon, details, gameIcon } = this.parts;
    this.room = room;
    details.active = true;
    blindLabel.text = formatBigInt(stakeOf(game, room));
    minBuyin.text = roomTerms(game, room, {
      least: g.lang.getContent('tableList.minBuyInLabel'),
      most: g.lang.getContent('tableList.maxBuyInLabel'),
    });
    atLine.text = room.online;
    playersIcon.x = atLine.node.x - atLine.node.width - 14;
    minBuyin.change({ maxWidth: playersIcon.x - 14 - minBuyin.node.x });
    gameIcon.setPicture(GAME_ICONS[game]);
  }

  playTableListBtnHlComp(): void {
    this.parts.animNode.active = true;
    this.parts.animNode.component(Skeleton).play(0, 'play1', true);
  }

  chipsBtnCallback(): void {
    if (isGuideAt(VindleNewGuideDef.TABLE_LIST_ENTRY_CLICK)) {
      runningGuide()?.updateStep(VindleNewGuideDef.SHOW_ROOM_GUIDE);
      return;
    }
    if (!this.room) return;
    const game = (g.curGame ?? 'ludra') as SeatedGame;
    enterTable(game, {
      classId: this.room.classId,
      autoSit: g.user.settingInfo?.autoSeat,
      systemSelect: SYSTEM_SELECTS[game] ?? 0,
      tableType: undefined,
    });
  }

  /** It suits him best. */
  mark(isMarked: boolean): void {
    if (this.parts.ribbon.active === isMarked) return;
    this.parts.ribbon.active = isMarked;
    if (isMarked) this.playTableListBtnHlComp();
    else this.parts.animNode.active = false;
  }
}
