import { PANEL } from '../../activities/center/ActivityPanel';
import { activityPicture } from '../../activities/center/ActivityPicture';
import { ImageActView } from '../../activities/center/ImageActView';
import { Node, type Prefab } from '../../engine';
import { button } from '../../kit';

const prefab: Prefab = {
  create() {
    const picture = activityPicture();
    const action = button({ name: 'btn_action', label: '', width: 210, click: () => view.onBtnClick() });
    const view = new ImageActView(picture, action);
    return new Node({ name: 'ImageActView', ...PANEL, components: [view], children: [picture, action] });
  },
};
export default prefab;
