import { EditBox, Node, type Prefab } from '../../engine';
import { button, COLOR, frame, text } from '../../kit';
import { SearchRoomView } from '../../lobby/rooms/SearchRoomView';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const WIDTH = 560;
const HEIGHT = 320;
const BOX = { width: 400, height: 56 };
const LONGEST_ID = 10;

const prefab: Prefab = {
  create() {
    const label = text('', { size: 25, color: COLOR.ink });
    const searchEditBox = new EditBox({ label, maxLength: LONGEST_ID, isNumeric: true });
    const box = new Node({
      name: 'searchEditBox',
      y: 30,
      ...BOX,
      components: [searchEditBox],
      children: [frame('well', BOX.width, BOX.height), label],
    });
    const searchBtn = button({ name: 'searchBtn', label: '', tone: 'green', width: 220, y: -74, interactable: false });
    return windowPrefab({
      component: new SearchRoomView({ searchEditBox, searchBtn }),
      title: 'Cari Meja',
      width: WIDTH,
      height: HEIGHT,
      head: 66,
      content: [box, searchBtn],
    });
  },
};
export default prefab;
