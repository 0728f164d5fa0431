import type { Prefab } from '../../engine';
import { helpPage } from '../../table/help/helpPage';
import { TextPage } from '../../table/help/TextPage';

const prefab: Prefab = {
  create() {
    const page = helpPage('VindleHelpContentNode');
    page.addComponent(new TextPage());
    return page;
  },
};
export default prefab;
