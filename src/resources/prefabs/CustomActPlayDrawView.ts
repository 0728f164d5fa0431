import { PANEL } from '../../activities/center/ActivityPanel';
import { activityPicture } from '../../activities/center/ActivityPicture';
import { customActPlayDrawItem } from '../../activities/playDraw/CustomActPlayDrawItem';
import { CustomActPlayDrawView } from '../../activities/playDraw/CustomActPlayDrawView';
import { g } from '../../core/context';
import { Node, type Prefab } from '../../engine';
import { button, COLOR, frame, helpButton, RunningLight, text, title } from '../../kit';
import { spinner } from '../../shell/loading/spinner';

/** Clockwise from the upper left. */
const RING = [
  [-200, 75],
  [-67, 75],
  [66, 75],
  [199, 75],
  [200, -25],
  [200, -125],
  [67, -125],
  [-66, -125],
  [-199, -125],
  [-200, -25],
] as const;
const ON_PICTURE = { color: COLOR.light, outline: COLOR.outline };

function rules(): Node {
  const { lang } = g;
  return frame('paper', 540, 300, {
    name: 'help_view',
    y: -24,
    children: [
      title(lang.getContent('actPlayDraw.rule'), { y: 112, size: 28, color: COLOR.tabOn }),
      text(lang.getContent('actPlayDraw.introduction'), {
        ...{ x: -240, y: -16, size: 20, weight: '700', lineHeight: 29 },
        ...{ align: 'left', wrapWidth: 480 },
      }),
    ],
  }).node;
}

const prefab: Prefab = {
  create() {
    const cells = RING.map(([x, y]) => {
      const cell = customActPlayDrawItem();
      cell.node.setPosition(x, y);
      return cell;
    });
    const light = new RunningLight(cells.map(({ parts }) => parts.highlight));
    const runBtn = button({
      ...{ name: 'btn_run', label: 'Putar', tone: 'amber', width: 200, y: -12 },
      click: () => view.onRunClick(),
    });
    const line = (name: string, place: { x?: number; y: number }) =>
      text('', { name, ...place, size: 17, ...ON_PICTURE, maxWidth: 290 });
    const left = text('', { name: 'left', y: -54, size: 18, ...ON_PICTURE, color: COLOR.gold });
    const played = line('played', { x: -146, y: -189 });
    const drawn = line('drawn', { x: 146, y: -189 });
    const period = line('period', { y: -209 });
    const runView = new Node({
      name: 'run_view',
      components: [light],
      children: [...cells, runBtn, left, played, drawn, period],
    });
    const helpView = rules();
    const helpBtn = helpButton({
      name: 'btn_help',
      x: 272,
      y: 194,
      click: () => view.onHelpBtnClick(),
    });
    const picture = activityPicture();
    const miniLoading = spinner();
    const view = new CustomActPlayDrawView({
      ...{ picture, runView, helpView, helpBtn: helpBtn.node, cells, light, runBtn },
      ...{ played, drawn, left, period, miniLoading },
    });
    const children = [picture, runView, helpView, helpBtn, miniLoading];
    return new Node({ name: 'CustomActPlayDrawView', ...PANEL, components: [view], children });
  },
};
export default prefab;
