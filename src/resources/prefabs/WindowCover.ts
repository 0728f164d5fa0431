import { Node, type Prefab, Shape } from '../../engine';
import { WindowCover } from '../../shell/windows/WindowCover';

const prefab: Prefab = {
  create: () => new Node({ name: 'WindowCover', components: [new Shape(), new WindowCover()] }),
};
export default prefab;
