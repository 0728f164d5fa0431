import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { director, display, Node, nearestWidth, type Point } from '../../src/engine';
import { picture } from '../../src/kit';
import { seatView } from '../../src/table/seatView';
import { TableSeat } from '../../src/table/TableSeat';
import { chatRecord } from '../../src/table/talk/ChatRecord';
import { TableTalk, type TalkTable } from '../../src/table/talk/TableTalk';
import type { World } from '../harness/World';

export const at = 0.4;

const NAMES = ['Budi', 'Dewi Ayu', 'Agus_77', 'Maharani Kusumawardhani'];

/** Four people who have a lot to say and to throw. */
export async function show(app: World): Promise<void> {
  await app.signIn();
  g.ui.window.removeAllWindow();
  g.curScene = 'LudraGame';
  const talk = openTable();
  const { eventCenter } = g;
  eventCenter.emit(TableBeanEvent.EVT_BROADCAST_USER_CHAT, { uid: 1, message: 'Ayo, cepat!' });
  eventCenter.emit(TableBeanEvent.EVT_BROADCAST_USER_CHAT, { uid: 2, message: 'Wah!' });
  const long = 'Kali ini aku pasti menang, lihat saja!';
  eventCenter.emit(TableBeanEvent.EVT_BROADCAST_USER_CHAT, { uid: 3, message: long });
  eventCenter.emit(TableBeanEvent.EVT_BROADCAST_USER_EMOJI, { uid: 4, emojiIndex: 6 });
  talk.onBroadcastUserMagic({ magicId: 3, seatId: 0, dstSeatId: 2 });
  talk.onBroadcastUserMagic({ magicId: 8, seatId: 1, dstSeatId: 3 });
  const dstInfo = [{ uid: 1, seatId: 0 }];
  eventCenter.emit(TableBeanEvent.EVT_UPDATE_SEND_GIFT, { uid: 2, seatId: 1, giftId: 207, deltaLike: 0, dstInfo });
  eventCenter.emit(TableBeanEvent.EVT_BROADCAST_ADD_FRIEND, { uid: 3, dstUid: 2 });
}

function openTable(): TableTalk {
  const side = display.width / 2 - 80;
  const points: Point[] = [
    { x: -320, y: -227 },
    { x: -side, y: 63 },
    { x: side, y: 128 },
    { x: side, y: -102 },
  ];
  const seats = points.map((point, seatId) => seatAt(seatId, point));
  const table: TalkTable = {
    seats,
    seatOf: (uid) => seats.find(({ player }) => player?.uid === uid),
    pointOf: (seat) => points[seat.place]!,
    giftPointOf: (seat) => ({ x: points[seat.place]!.x + seat.giftPoint.x, y: points[seat.place]!.y }),
  };
  const talk = new TableTalk(table, chatRecord(400, 400));
  const room = picture(nearestWidth('scene/ludra', display.width));
  const middle = { x: display.width / 2, y: display.height / 2 };
  director.root.addChild(
    new Node({ ...middle, children: [room, ...seats, new Node({ name: 'talk', components: [talk] })] }),
  );
  return talk;
}

function seatAt(seatId: number, point: Point): TableSeat {
  const x = point.x > 0 ? -41 : 41;
  const seat = seatView({
    arrival: 'spine/SitDownAnim/SitDownAnim',
    make: (parts) =>
      new TableSeat(seatId, parts, {
        arrivalClips: { sits: 'play1', returns: 'play2' },
        giftPlaces: Array.from({ length: 4 }, () => ({ x, y: 0 })),
        isSelfSeated: () => true,
        openProfile: () => {},
      }),
  });
  seat.node.setPosition(point.x, point.y);
  const player = {
    uid: seatId + 1,
    seatId,
    gender: seatId % 2 ? 'f' : 'm',
    userName: NAMES[seatId]!,
    seatChips: 128_520_000,
  };
  seat.setData({ ...player, giftId: 101 });
  seat.setPlace(seatId);
  seat.showGiftShopBtn(101);
  return seat;
}
