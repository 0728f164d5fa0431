import { PANEL } from '../../activities/center/ActivityPanel';
import { CustomTimePlay } from '../../activities/center/CustomTimePlay';
import { STAGE_BUTTON, stageParts } from '../../activities/center/stageParts';
import { g } from '../../core/context';
import { Node, type Prefab } from '../../engine';
import { COLOR, title } from '../../kit';

const prefab: Prefab = {
  create() {
    const label = g.lang.getContent('activityCenter.getReward');
    const parts = stageParts('Set hari ini:', label, () => view.onGetRewardBtnClick());
    const closing = title(g.lang.getContent('activityCenter.getAwardEnd'), {
      ...{ name: 'closing', ...STAGE_BUTTON, size: 25, color: COLOR.light, outline: COLOR.outline },
    }).node;
    parts.content.addChild(closing);
    const view = new CustomTimePlay({ ...parts, closing });
    const children = [parts.picture, parts.content, parts.miniLoading];
    return new Node({ name: 'CustomTimePlay', ...PANEL, components: [view], children });
  },
};
export default prefab;
