import { LesserBairamProp } from '../../activities/holiday/LesserBairamProp';
import { LesserBairamView } from '../../activities/holiday/LesserBairamView';
import { g } from '../../core/context';
import { display, Label, Node, type Prefab } from '../../engine';
import { button, COLOR, closeButton, goldTitle, helpButton, picture, text } from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import { fullWindow } from '../../shell/windows/fullWindow';
import counter from './LesserBairamProp';

/** The path needs this much; on narrower displays it is smaller. */
const WIDTH = 1000;
const PROPS = [1, 2, 3];

const prefab: Prefab = {
  create() {
    const { width, height } = display;
    const [top, foot] = [height / 2 - 40, 40 - height / 2];
    const path = new Node({ name: 'path', scale: Math.min(1, width / WIDTH), children: [picture('events/road')] });
    const props = PROPS.map((id) => {
      const prop = counter.create();
      // how many he has comes with the operator's answer
      prop.get('count_label').component(Label).text = '';
      prop.setPosition((250 * id - 600) * path.scale, foot);
      return prop.component(LesserBairamProp);
    });
    const period = text('', {
      name: 'period',
      y: height / 2 - 90,
      size: 20,
      color: COLOR.light,
      outline: COLOR.outline,
    });
    const miniLoading = spinner();
    const view = new LesserBairamView({ path, props, period, miniLoading });
    return fullWindow({
      component: view,
      background: 'events/meadow',
      content: (frame) => [
        goldTitle('Pesta Lebaran', { name: 'label_title', y: top, size: 42 }),
        period,
        ...props,
        button({
          ...{ name: 'btn_play', label: 'PLAY NOW', tone: 'amber', width: 204, fontSize: 27 },
          ...{ x: width / 2 - 120, y: foot, interactable: g.curScene === 'Lobby' },
          click: () => view.onPlayNowClick(),
        }),
        closeButton(() => frame.onCloseClick(), { x: 40 - width / 2, y: top }),
        helpButton({
          name: 'btn_help',
          x: width / 2 - 40,
          y: top,
          click: () => view.onHelpClick(),
        }),
        path,
        miniLoading,
      ],
    });
  },
};
export default prefab;
