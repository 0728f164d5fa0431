import type { Prefab } from '../../engine';
import { button, input } from '../../kit';
import { isSearching, SearchRoomView } from '../../lobby/rooms/SearchRoomView';
import { busyCover } from '../../shell/loading/busyCover';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const WIDTH = 560;
const HEIGHT = 320;
const LONGEST_ID = 10;

const prefab: Prefab = {
  create() {
    const searchEditBox = input({
      name: 'searchEditBox',
      y: 30,
      width: 400,
      height: 56,
      size: 25,
      align: 'center',
      maxLength: LONGEST_ID,
      isNumeric: true,
    });
    const searchBtn = button({ name: 'searchBtn', label: '', tone: 'green', width: 220, y: -74, interactable: false });
    return windowPrefab({
      component: new SearchRoomView({ searchEditBox, searchBtn }),
      title: 'Cari Meja',
      width: WIDTH,
      height: HEIGHT,
      head: 66,
      content: [searchEditBox.node, searchBtn, busyCover(isSearching, { y: -74 })],
    });
  },
};
export default prefab;
