import { PANEL } from '../../activities/center/ActivityPanel';
import { CustomInvite } from '../../activities/center/CustomInvite';
import { stageParts } from '../../activities/center/stageParts';
import { g } from '../../core/context';
import { Node, type Prefab } from '../../engine';

const prefab: Prefab = {
  create() {
    const label = g.lang.getContent('activityCenter.getReward');
    const parts = stageParts('Teman yang diajak:', label, () => view.onGetRewardBtnClick());
    const view = new CustomInvite(parts);
    const children = [parts.picture, parts.content, parts.miniLoading];
    return new Node({ name: 'CustomInvite', ...PANEL, components: [view], children });
  },
};
export default prefab;
