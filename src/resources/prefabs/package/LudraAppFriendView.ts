import { Node, type Prefab } from '../../../engine';
import { button, input, tabs } from '../../../kit';
import { longList } from '../../../shell/lists/LongList';
import { nothingHere } from '../../../shell/lists/nothingHere';
import { spinner } from '../../../shell/loading/spinner';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { FRIEND_ROW, friendItem } from '../../../social/friends/FriendItem';
import { LudraAppFriendView } from '../../../social/friends/LudraAppFriendView';
import { LudraAppSearchFriendView } from '../../../social/friends/LudraAppSearchFriendView';
import { personCard } from '../../../social/friends/PersonCard';

const PAPER_Y = -51;
const PITCH = 92;
const LONGEST_ID = 10;

function searchPanel(loading: Node): LudraAppSearchFriendView {
  const idBox = input({
    name: 'id_box',
    x: -103,
    y: 172,
    width: 380,
    height: 54,
    size: 24,
    maxLength: LONGEST_ID,
    isNumeric: true,
    began: () => view.onEditingDidBegan(),
    ended: () => view.onEditingDidEnded(),
    submitted: () => view.onSearchFriendBtnClick(),
  });
  const search = button({
    name: 'btn_search',
    label: 'Pencarian',
    tone: 'blue',
    x: 194,
    y: 172,
    click: () => view.onSearchFriendBtnClick(),
  });
  const card = personCard({ y: -40, active: false, loading });
  const nobody = nothingHere('icon/friends', 'Tahu ID-nya? Ajak berteman!');
  const view = new LudraAppSearchFriendView({ idBox, card, nobody, loading });
  new Node({ name: 'search', y: PAPER_Y, active: false, components: [view], children: [idBox, search, nobody, card] });
  return view;
}

const prefab: Prefab = {
  create() {
    const kinds = tabs({
      labels: ['Temanku', 'Cari teman'],
      x: -380,
      y: 160,
      width: 460,
      changed: (index) => view.onSelectTopTab(index),
    });
    const list = longList({
      y: PAPER_Y,
      width: FRIEND_ROW.width + 16,
      height: 426,
      pitch: PITCH,
      row: friendItem,
      who: ({ uid }) => uid,
      nothing: nothingHere('icon/friends', 'Belum ada Teman'),
    });
    const loading = spinner({ y: PAPER_Y });
    const search = searchPanel(loading);
    const view = new LudraAppFriendView({ list, search, loading });
    return windowPrefab({
      component: view,
      title: 'Teman',
      hasTabs: true,
      content: [list, search, kinds, loading],
    });
  },
};
export default prefab;
