import { Node, type Prefab, Sprite } from '../../engine';
import { spinner } from '../../shell/loading/spinner';
import { PreviewView } from '../../shell/views/PreviewView';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const WIDTH = 840;
const HEIGHT = 536;

const prefab: Prefab = {
  create() {
    const sprite = new Sprite('', { keepsShape: true });
    const waiting = spinner();
    return windowPrefab({
      component: new PreviewView(sprite, waiting),
      width: WIDTH + 20,
      height: HEIGHT + 20,
      head: 10,
      isBare: true,
      content: [new Node({ name: 'picture', width: WIDTH, height: HEIGHT, components: [sprite] }), waiting],
    });
  },
};
export default prefab;
