import { display, Node, type Prefab, Shape, Skeleton } from '../../engine';
import { hundredTableList } from '../../hundred/rooms/HundredTableList';
import { button, COLOR, frame, text } from '../../kit';
import { bottomBar } from '../../lobby/bottom/bottomBar';
import { freeChipsPanel } from '../../lobby/bottom/freeChipsPanel';
import { ExchangeGuide } from '../../lobby/ExchangeGuide';
import { entryBar } from '../../lobby/entries/entryBar';
import { Lobby } from '../../lobby/Lobby';
import { LobbyCover } from '../../lobby/LobbyCover';
import { roomList } from '../../lobby/rooms/roomList';
import { topBar } from '../../lobby/top/topBar';
import { isRebateAwaited } from '../../payments/rebate/rebateRequests';
import { busyCover } from '../../shell/loading/busyCover';
import { AppStart } from '../../start/AppStart';

/** The button that is shown stays lit, everything else lies in the dark. */
const LIT = 62;
const FAR = 3000;
const EXCHANGE_INVITATION = 'Pusat tukar sudah online, ayo cepat pergi ke tukar hadiah!';

/** Dims the bars while the free-chips panel is open. */
const freeCover = (): Node => {
  const size = { width: display.width, height: display.height };
  const night = new Shape({ kind: 'rect', ...size, fill: COLOR.night });
  return new Node({ name: 'free_node_cover', ...size, active: false, components: [night] });
};

function invitation(shopButton: Node, closed: () => void): ExchangeGuide {
  const guideCover = new Node('novice_guide_node_cover');
  const night = {
    kind: 'circle',
    radius: LIT + FAR / 2,
    line: { width: FAR, color: COLOR.night, alpha: 0.6 },
  } as const;
  const bubble = new Node({
    name: 'content_node',
    x: -60,
    y: -124,
    children: [
      new Node({
        x: 60,
        y: 36,
        components: [new Shape({ kind: 'path', points: [-16, 0, 16, 0, 0, 24], fill: COLOR.light })],
      }),
      frame('paper', 330, 76),
      text(EXCHANGE_INVITATION, { size: 20, color: COLOR.ink, wrapWidth: 290, align: 'center' }),
    ],
  });
  const anim = new Node({
    name: 'novice_guide_anim',
    z: 999999,
    components: [new Skeleton('spine/UserGuideFinger/UserGuideFinger', { clip: 'play' })],
  });
  const guide = new ExchangeGuide({ shopButton, cover: guideCover, anim, closed });
  new Node({
    name: 'novice_guide_node',
    z: 99999,
    components: [guide],
    children: [new Node({ name: 'night', components: [new Shape(night)] }), guideCover, bubble],
  });
  return guide;
}

const scene: Prefab = {
  create() {
    const getLobby = () => lobby;
    const top = topBar(getLobby);
    const mid = entryBar(getLobby);
    const bottom = bottomBar(getLobby);
    const freeChips = freeChipsPanel(freeCover());
    const lobbyNode = new Node({ name: 'lobby_node', children: [mid, top, bottom, freeChips.cover, freeChips] });
    const tableList = roomList();
    const hundredRooms = hundredTableList();
    const touchCover = new LobbyCover();
    const exchangeGuide = invitation(top.node.get('exchange_shop_node'), () => touchCover.hide());
    const vindleGuideNode = new Node({ name: 'VindleNewGuideNode', active: false });
    const debugLogButton = button({
      name: 'btn_debuglog',
      label: 'Log',
      tone: 'plum',
      size: 'small',
      width: 70,
      x: -display.width / 2 + 50,
      click: () => lobby.showErrLog(),
    }).node;
    const lobby: Lobby = new Lobby({
      lobbyNode,
      top,
      mid,
      bottom,
      freeChips,
      cover: touchCover,
      tableList,
      hundredTableList: hundredRooms,
      exchangeGuide,
      vindleGuideNode,
      debugLogButton,
    });
    return new Node({
      name: 'LobbyCanvas',
      x: display.width / 2,
      y: display.height / 2,
      width: display.width,
      height: display.height,
      components: [new AppStart(), lobby],
      children: [
        lobbyNode,
        tableList,
        hundredRooms,
        new Node({ name: 'TransparentCover', components: [touchCover] }),
        busyCover(isRebateAwaited),
        debugLogButton,
        exchangeGuide,
        exchangeGuide.anim,
        vindleGuideNode,
      ],
    });
  },
};
export default scene;
