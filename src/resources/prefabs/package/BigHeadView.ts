import { display, Node, type Prefab, Sprite } from '../../../engine';
import { RemotePicture } from '../../../shell/pictures/RemotePicture';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { BigHeadView } from '../../../social/friends/BigHeadView';

const prefab: Prefab = {
  create() {
    const head = new RemotePicture('people/default-m');
    const size = display.height - 40;
    return windowPrefab({
      component: new BigHeadView(head),
      width: size,
      height: size,
      head: 10,
      isBare: true,
      content: [new Node({ name: 'head', width: size - 28, height: size - 28, components: [new Sprite(), head] })],
    });
  },
};
export default prefab;
