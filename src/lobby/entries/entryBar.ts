import { Button, Mask, Node, ScrollView, Skeleton } from '../../engine';
import { roundButton } from '../../kit';
import { hundredRoomsButton } from '../hundredRoomsButton';
import type { Lobby } from '../Lobby';
import { LobbyMid } from './LobbyMid';

/** Each entry and its animation node. The names are older than what stands there: the edition's layout decides that. */
const ENTRIES: readonly [name: string, anim: string][] = [
  ['lobby_entry1', 'paly_now_anim_node'],
  ['lobby_entry2', 'table_list_anim_node'],
  ['lobby_entry3', 'hundred_anim'],
  ['lobby_entry4', 'free_chips_anim'],
  ['lobby_entry5', 'reserved_anim'],
  ['lobby_entry6', 'dice_anim'],
  ['lobby_entry7', 'coming_soon_anim'],
];

/** The view of two columns, and three columns in it. */
const VIEW = { x: 137, width: 576, height: 420 };
const CONTENT = { width: 861, height: 368, top: 184 };

export function entryBar(lobby: () => Lobby): LobbyMid {
  const anims = ENTRIES.map(([, anim]) => new Node({ name: anim, components: [new Skeleton()] }));
  const entryBtn = ENTRIES.map(
    ([name], i) =>
      new Node({
        name,
        components: [new Button({ pressScale: 0.95, click: () => tapped(i) })],
        children: [anims[i]!],
      }),
  );
  const tapped = (index: number): void => {
    const game = bar.gameAt(index);
    if (index === 0) bar.onPlayNowClick();
    else if (game) lobby().onTableListClick(game);
    else lobby().onReservedClick(entryBtn[index]!.component(Button));
  };
  const makeRoomsButton = () => hundredRoomsButton(() => lobby().onHundredTableListClick());
  const content = new Node({
    name: 'content',
    anchorX: 0,
    anchorY: 1,
    y: CONTENT.top,
    width: CONTENT.width,
    height: CONTENT.height,
    children: entryBtn.slice(1),
  });
  const scrollView = new ScrollView({ content, direction: 'horizontal', elastic: false });
  const view = new Node({
    name: 'entry_scrowll_view',
    ...VIEW,
    components: [scrollView, new Mask()],
    children: [content],
  });
  const arrow = (name: string, x: number) =>
    roundButton({ name, icon: 'icon/back', x, click: () => bar.trangleClick() });
  const arrowLeft = arrow('dice_trangle_left', -161).node;
  const arrowRight = arrow('dice_trangle_right', 449).node;
  arrowRight.get('icon').scaleX = -1;
  const bar: LobbyMid = new LobbyMid({ entryBtn, anims, makeRoomsButton, scrollView, arrowLeft, arrowRight });
  new Node({ name: 'lobby_mid_node', components: [bar], children: [entryBtn[0]!, view, arrowLeft, arrowRight] });
  return bar;
}
