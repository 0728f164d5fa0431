import { g } from '../../core/context';
import { Button, Component, Node, type Sprite } from '../../engine';
import { COLOR, GOLD_TEXT, picture, text, title } from '../../kit';
import type { Room } from '../../lobby/rooms/TableListInfo';
import { enterTable } from '../../shell/enterTable';

export const ROOM_CARD = { width: 250, height: 404 };
const LIGHTS = 3;
const BOARDS = 3;

/** A room of the Korrin game for a hundred, with its jackpot between blinking lights. */
export class HundredTableListItem extends Component {
  private isTurned = false;

  constructor(
    private readonly room: Room,
    private readonly sign: Sprite,
  ) {
    super();
  }

  override onLoad(): void {
    this.schedule(() => {
      this.isTurned = !this.isTurned;
      this.sign.setPicture(`hundred/sign-${this.isTurned ? 2 : 1}`);
    }, LIGHTS);
  }

  onHundredTableListItemClick(): void {
    enterTable('korrinHundred', {
      tid: this.room.tid,
      classId: this.room.classId,
      autoSit: g.user.settingInfo?.autoSeat,
      tableType: undefined,
    });
  }
}

export function hundredTableListItem(room: Room, place: number): Node {
  const sign = picture('hundred/sign-1', { name: 'hunred_table_table_item_bg', y: -6 });
  const item = new HundredTableListItem(room, sign);
  const facts = { y: -166, size: 21, color: COLOR.light, maxWidth: 128 } as const;
  return new Node({
    name: 'HundredTableListItem',
    ...ROOM_CARD,
    components: [item, new Button({ click: () => item.onHundredTableListItemClick(), pressScale: 0.95 })],
    children: [
      picture(`hundred/board-${place % BOARDS}`),
      title('JACKPOT', { y: 45, size: 23, color: COLOR.name, outline: COLOR.outline }),
      sign,
      title(g.func.formatThousands(room.pot), { y: -6, size: 27, color: GOLD_TEXT, outline: 0x570a28, maxWidth: 178 }),
      text('Minimal', { y: -66, size: 20, color: COLOR.light, outline: COLOR.outline }),
      title(g.func.formatBigInt(room.minBuyin), {
        y: -108,
        size: 50,
        color: GOLD_TEXT,
        outline: COLOR.outline,
        outlineWidth: 6,
      }),
      picture('rooms/players', { x: -20, y: -165, scale: 1.2 }),
      text(room.online, { ...facts, x: 2, align: 'left' }),
    ],
  });
}
