import { fadeTo, Node, repeatForever, sequence } from '../../engine';
import { button, COLOR, picture, text, title } from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import { activityPicture } from './ActivityPicture';
import type { StagePanelParts } from './StagePanel';

/** Where the operator's picture shows the three stages. */
const STAGES = { x: -230, y: -2, step: 122 };
export const STAGE_BUTTON = { x: -108, y: -162 };
const COUNT_Y = -102;
const ON_PICTURE = { color: COLOR.light, outline: COLOR.outline };

function stageMarks(index: number) {
  const place = { x: STAGES.x + index * STAGES.step, y: STAGES.y };
  const reached = picture('activity/stage-due', { name: 'stage_reached', ...place }).node;
  reached.run(repeatForever(sequence(fadeTo(0.6, 110), fadeTo(0.6, 255))));
  const tick = picture('signin/check');
  const paid = picture('activity/stage-done', { name: 'stage_paid', ...place, children: [tick] }).node;
  return { reached, paid };
}

/** What lies on the picture of rewards in stages; the caption tells what is counted. */
export function stageParts(caption: string, label: string, click: () => void): StagePanelParts {
  const stages = [0, 1, 2].map(stageMarks);
  const { x } = STAGE_BUTTON;
  const count = title('', {
    ...{ name: 'count', x: x + 42, y: COUNT_Y, size: 26, align: 'left' },
    ...{ ...ON_PICTURE, color: COLOR.gold },
  });
  const control = button({ name: 'btn_stage', label, width: 220, ...STAGE_BUTTON, click });
  const words = text(caption, { x: x + 34, y: COUNT_Y, size: 20, align: 'right', ...ON_PICTURE });
  const marks = stages.flatMap(({ reached, paid }) => [reached, paid]);
  const content = new Node({ name: 'content', children: [...marks, words, count, control] });
  return { picture: activityPicture(), content, stages, count, button: control, miniLoading: spinner() };
}
