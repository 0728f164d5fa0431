import { display, Node, type Prefab, WebView } from '../../engine';
import { BaseWebView } from '../../shell/views/BaseWebView';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const PART_OF_DISPLAY = 0.8;
/** Pages lie above everything that the app draws, its buttons too. */
const CLOSE_BUTTON = 34;

const prefab: Prefab = {
  create() {
    const width = display.width * PART_OF_DISPLAY;
    const height = display.height * PART_OF_DISPLAY;
    const page = new WebView();
    return windowPrefab({
      component: new BaseWebView(page),
      width: width + 32,
      height: height + 32,
      head: 16 + CLOSE_BUTTON,
      content: [
        new Node({ name: 'web_view', y: -CLOSE_BUTTON / 2, width, height: height - CLOSE_BUTTON, components: [page] }),
      ],
    });
  },
};
export default prefab;
