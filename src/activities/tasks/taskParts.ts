/*
 * Builds the pieces that a task row or card shows, at the places its layout names, and returns
 * them as one record. `taskParts` gives them no parent; `taskChildren` turns the record into the
 * list of nodes to attach. What changes with a task, such as texts, pictures and progress, starts
 * empty or with a default here.
 */
import { g } from '../../core/context';
import { Label, Node, type NodeOptions, Sprite } from '../../engine';
import { button, COLOR, frame, picture, progressBar, title } from '../../kit';
import { RemotePicture } from '../../shell/pictures/RemotePicture';
import type { TaskItemParts } from './TaskItem';

type Place = Required<Pick<NodeOptions, 'x' | 'y'>>;

interface TaskLayout extends Pick<TaskItemParts, 'desc' | 'descHeight'> {
  width: number;
  height: number;
  icon: Place;
  bar: Place & { width: number };
  reward: Place;
  button: Place & { width: number };
  click: () => void;
}

const ICON = 72;
const AMOUNT_ROOM = 92;

/** What rows and cards of tasks are made of. */
export function taskParts(layout: TaskLayout): TaskItemParts {
  const { width, height, icon, desc, descHeight, bar, reward, button: place, click } = layout;
  const badge = new RemotePicture();
  // The node needs no variable: the returned `badge` leads back to it through `node`, which
  // `taskChildren` relies on.
  new Node({ name: 'icon', ...icon, width: ICON, height: ICON, components: [new Sprite(), badge] });
  const progress = progressBar({ name: 'progress', ...bar, height: 22, tone: 'amber' });
  const rewardIcon = picture('kit/coin', { name: 'reward_icon', x: reward.x, y: reward.y, width: 32, height: 32 });
  // Left-aligned from 21 right of the icon's centre line, so a longer amount grows away from the
  // icon.
  const rewardLabel = title('', {
    name: 'reward_label',
    x: reward.x + 21,
    y: reward.y,
    size: 25,
    color: COLOR.amount,
    align: 'left',
    maxWidth: AMOUNT_ROOM,
  });
  const control = button({ name: 'btn_task', size: 'small', label: '', click, ...place });
  // Shares its place with the button and starts inactive, so that the two don't overlap at first.
  const done = new Node({
    name: 'done',
    ...place,
    width: place.width,
    height: 46,
    active: false,
    children: [
      picture('kit/tick', { x: -46, width: 26, height: 26 }),
      title(g.lang.getContent('task.hadGet'), { x: 12, size: 22, color: COLOR.inkSoft }),
    ],
  });
  return {
    background: frame('row', width, height, { name: 'rank_item_bg' }),
    icon: badge,
    desc,
    descHeight,
    bar: progress,
    progress: progress.node.get('label').component(Label),
    rewardIcon,
    rewardLabel,
    button: control,
    done,
  };
}

export function taskChildren(parts: TaskItemParts): Node[] {
  const { background, icon, desc, bar, rewardIcon, rewardLabel, button: control, done } = parts;
  return [background.node, icon.node, desc.node, bar.node, rewardIcon.node, rewardLabel.node, control.node, done];
}
