import { ChristmasPreView } from '../../activities/snowFair/ChristmasPreView';
import { snowBooth } from '../../activities/snowFair/SnowBooth';
import { snowfall } from '../../activities/snowFair/snowfall';
import { Label, type Prefab } from '../../engine';
import { button, COLOR, closeButton, goldTitle, helpButton, picture, pill, text, title } from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import { atEdge } from '../../shell/windows/atEdge';
import { fullWindow } from '../../shell/windows/fullWindow';

const ON_SCENE = { color: COLOR.light, outline: COLOR.outline };
const FOOT = -262;

/** A size of snowball: how many the player has, and when he gets the next. */
function ballButton(size: number, x: number, click: () => void) {
  const ball = picture(`events/snowball-${size}`, { name: 'ball', x: -74, y: 4, scale: size === 1 ? 0.95 : 0.82 });
  const more = text('', { name: 'more', y: -42, size: 17, ...ON_SCENE });
  const control = button({
    name: `btn_ball${size}`,
    label: '',
    tone: 'amber',
    width: 196,
    x,
    y: FOOT + 6,
    click,
    children: [ball, more],
  });
  return { button: control, more };
}

const prefab: Prefab = {
  create() {
    const booth = snowBooth((place) => view.onBoxClick(place));
    const ballBtns = [1, 2].map((size) => ballButton(size, size * 240 - 360, () => view.onBallClick(size)));
    const ball = picture('', { name: 'ball_in_hand' });
    const clock = pill({ name: 'clock', width: 76, height: 34, x: 104, y: FOOT, size: 24 });
    const hint = title('', { name: 'hint', y: -190, size: 25, color: COLOR.gold, outline: COLOR.outline });
    const period = text('', { name: 'period', size: 18, ...ON_SCENE });
    const miniLoading = spinner({ y: 20 });
    const view = new ChristmasPreView({
      booth,
      ballBtns,
      ball,
      clock: clock.get('label').component(Label),
      hint,
      period,
      miniLoading,
    });
    return fullWindow({
      component: view,
      background: 'events/snow-market',
      content: (frame) => [
        booth,
        hint,
        ...ballBtns.map(({ button }) => button),
        clock,
        snowfall(),
        atEdge(goldTitle('Pasar Salju', { name: 'label_title', size: 42 }), { top: 32 }),
        atEdge(period, { top: 72 }),
        atEdge(
          closeButton(() => frame.onCloseClick()),
          { left: 40, top: 40 },
        ),
        atEdge(helpButton({ name: 'btn_help', click: () => view.onHelpClick() }), { right: 40, top: 40 }),
        ball,
        miniLoading,
      ],
    });
  },
};
export default prefab;
