/*
 * Draws one room as a card that is a button as a whole. `setData` writes jackpot, minimum and
 * number of players, and keeps the room, from which a click later takes the table to enter. The
 * same card can be given another room at any time, since nothing of the old one is left after
 * `setData`.
 */
import { g } from '../../core/context';
import { Button, Component, type Label, Node, type Sprite } from '../../engine';
import { COLOR, GOLD_TEXT, picture, text, title } from '../../kit';
import type { Room } from '../../lobby/rooms/TableListInfo';
import { enterTable } from '../../shell/enterTable';

export const ROOM_CARD = { width: 250, height: 440 };
const LIGHTS = 3;
const BOARDS = 3;

interface CardParts {
  sign: Sprite;
  pot: Label;
  minimum: Label;
  online: Label;
}

/** A room of the Korrin game for a hundred, with its jackpot between blinking lights. */
export class HundredTableListItem extends Component {
  private room?: Room;
  /**
   * False stands for sign 1, the picture that the factory starts with, so the first change after 3
   * seconds shows sign 2.
   */
  private isTurned = false;

  constructor(private readonly parts: CardParts) {
    super();
  }

  override onLoad(): void {
    this.schedule(() => {
      this.isTurned = !this.isTurned;
      this.parts.sign.setPicture(`hundred/sign-${this.isTurned ? 2 : 1}`);
    }, LIGHTS);
  }

  setData(room: Room): void {
    const { pot, minimum, online } = this.parts;
    this.room = room;
    pot.text = g.func.formatThousands(room.pot);
    minimum.text = g.func.formatBigInt(room.minBuyin);
    online.text = room.online;
  }

  onHundredTableListItemClick(): void {
    // The room is read at the click, so a reused card leads to the room set last. Before the first
    // `setData` both ids are undefined.
    enterTable('korrinHundred', {
      tid: this.room?.tid,
      classId: this.room?.classId,
      autoSit: g.user.settingInfo?.autoSeat,
      tableType: undefined,
    });
  }
}

/**
 * Boards repeat after three cards: places 0, 1 and 2 get boards 0, 1 and 2, and place 3 gets board
 * 0 again.
 */
export function hundredTableListItem(place: number): HundredTableListItem {
  const sign = picture('hundred/sign-1', { name: 'hunred_table_table_item_bg', y: -2 });
  const pot = title('', { y: -2, size: 27, color: GOLD_TEXT, outline: 0x570a28, maxWidth: 178 });
  const amount = { y: -118, size: 50, color: GOLD_TEXT, outline: COLOR.outline, outlineWidth: 6 };
  const minimum = title('', amount);
  const online = text('', { x: 2, y: -184, size: 21, color: COLOR.light, align: 'left', maxWidth: 128 });
  const item = new HundredTableListItem({ sign, pot, minimum, online });
  new Node({
    name: 'HundredTableListItem',
    ...ROOM_CARD,
    components: [item, new Button({ click: () => item.onHundredTableListItemClick(), pressScale: 0.95 })],
    children: [
      picture(`hundred/board-${place % BOARDS}`),
      title('JACKPOT', { y: 50, size: 23, color: COLOR.name, outline: COLOR.outline }),
      sign,
      pot,
      text('Minimal', { y: -72, size: 20, color: COLOR.light, outline: COLOR.outline }),
      minimum,
      picture('rooms/players', { x: -20, y: -183, scale: 1.2 }),
      online,
    ],
  });
  return item;
}
