import { PANEL } from '../../activities/center/ActivityPanel';
import { activityPicture } from '../../activities/center/ActivityPicture';
import { CustomTimePlay } from '../../activities/center/CustomTimePlay';
import { g } from '../../core/context';
import { fadeTo, Node, type Prefab, repeatForever, sequence } from '../../engine';
import { button, COLOR, picture, text, title } from '../../kit';
import { spinner } from '../../shell/loading/spinner';

/** Where the operator's picture shows the three stages. */
const STAGES = { x: -230, y: -2, step: 122 };
const MIDDLE = -108;
const ON_PICTURE = { color: COLOR.light, outline: COLOR.outline };

function stageMarks(index: number) {
  const place = { x: STAGES.x + index * STAGES.step, y: STAGES.y };
  const reached = picture('activity/stage-due', { name: 'stage_reached', ...place }).node;
  reached.run(repeatForever(sequence(fadeTo(0.6, 110), fadeTo(0.6, 255))));
  const tick = picture('signin/check');
  const paid = picture('activity/stage-done', { name: 'stage_paid', ...place, children: [tick] }).node;
  return { reached, paid };
}

const prefab: Prefab = {
  create() {
    const part = activityPicture();
    const stages = [0, 1, 2].map(stageMarks);
    const playCount = title('', {
      name: 'play_count',
      x: MIDDLE + 62,
      y: -102,
      size: 26,
      ...ON_PICTURE,
      color: COLOR.gold,
    });
    const control = button({
      name: 'btn_play',
      label: g.lang.getContent('activityCenter.getReward'),
      width: 220,
      x: MIDDLE,
      y: -162,
      click: () => view.onGetRewardBtnClick(),
    });
    const closing = title(g.lang.getContent('activityCenter.getAwardEnd'), {
      name: 'closing',
      x: MIDDLE,
      y: -162,
      size: 25,
      ...ON_PICTURE,
    });
    const count = text('Set hari ini:', { x: MIDDLE - 18, y: -102, size: 20, ...ON_PICTURE });
    const marks = stages.flatMap(({ reached, paid }) => [reached, paid]);
    const content = new Node({ name: 'content', children: [...marks, count, playCount, control, closing] });
    const miniLoading = spinner();
    const view = new CustomTimePlay({
      picture: part,
      content,
      stages,
      playCount,
      button: control,
      closing: closing.node,
      miniLoading,
    });
    return new Node({ name: 'CustomTimePlay', ...PANEL, components: [view], children: [part, content, miniLoading] });
  },
};
export default prefab;
