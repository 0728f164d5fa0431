import { Node, type Prefab } from '../../engine';
import { Darkness } from '../../shell/Darkness';
import { WindowCover } from '../../shell/windows/WindowCover';

const prefab: Prefab = {
  create: () => new Node({ name: 'WindowCover', components: [new Darkness(0.72), new WindowCover()] }),
};
export default prefab;
