import { g } from '../../core/context';
import { Button, Label, Node } from '../../engine';
import { COLOR, picture, pill, redDot, text } from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import { panelLine } from '../panels/panelLine';
import { TreasureBoxPanel } from './TreasureBoxPanel';

interface Entry {
  name: string;
  label: string;
  icon: string;
  /** What stands at the right end. */
  marks: readonly Node[];
  click(): void;
}

const ROW = 76;
const WIDTH = 314;

/** The rewards that slide in from the right. The store's reviewers see no tasks. */
export function treasureBoxPanel(): TreasureBoxPanel {
  const time = pill({ name: 'time', width: 84, size: 19, x: 100, label: '00:00' });
  const [bonus, activities, tasks] = [0, 1, 2].map(() => redDot({ x: 116, active: false })) as [Node, Node, Node];
  const entries: Entry[] = [
    {
      name: 'timed_award_btn',
      label: 'Bonus',
      icon: 'icon/chest',
      marks: [time, bonus],
      click: () => panel.onTimedAwardBtn(),
    },
    {
      name: 'act_center_btn',
      label: 'Kegiatan',
      icon: 'icon/activity',
      marks: [activities],
      click: () => panel.onActCenterBtn(),
    },
    { name: 'task_btn', label: 'Tugas', icon: 'icon/task', marks: [tasks], click: () => panel.onTaskBtn() },
  ];
  const shown = g.isReviewEnv ? entries.slice(0, 2) : entries;
  // a shorter panel reaches below the display's edge
  const lower = (entries.length - shown.length) * ROW;
  const background = picture('table/rewards', { name: 'treasure_box_timer_panel_bg', x: 20, y: -lower }).node;
  const miniLoading = spinner();
  const panel = new TreasureBoxPanel({
    background,
    time,
    timeLabel: time.get('label').component(Label),
    dots: { bonus, activities, tasks },
    miniLoading,
  });
  const top = ROW - lower;
  new Node({
    name: 'TreasureBoxPanel',
    ...panel.hidden,
    components: [panel],
    children: [
      background,
      ...shown.map((entry, i) => row(entry, top - i * ROW)),
      ...shown.slice(1).map((_, i) => panelLine(WIDTH - 32, top - (i + 0.5) * ROW)),
      miniLoading,
    ],
  });
  return panel;
}

const row = ({ name, label, icon, marks, click }: Entry, y: number): Node =>
  new Node({
    name,
    y,
    width: WIDTH,
    height: ROW,
    components: [new Button({ click, pressScale: 0.96 })],
    children: [
      picture(icon, { name: 'icon', x: -109, y: 2, scale: 0.9 }),
      text(label, { x: -63, size: 23, color: COLOR.light, align: 'left' }),
      ...marks,
    ],
  });
