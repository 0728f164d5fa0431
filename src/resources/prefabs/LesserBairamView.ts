import { LesserBairamProp } from '../../activities/holiday/LesserBairamProp';
import { LesserBairamView } from '../../activities/holiday/LesserBairamView';
import { g } from '../../core/context';
import { byEdition } from '../../core/editions/byEdition';
import { display, Label, Node, type Prefab } from '../../engine';
import { button, COLOR, closeButton, goldTitle, helpButton, picture, text } from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import { atEdge } from '../../shell/windows/atEdge';
import { fullWindow } from '../../shell/windows/fullWindow';
import counter from './LesserBairamProp';

/** The path needs this much; on narrower displays it is smaller. */
const WIDTH = 1000;
const PROPS = [1, 2, 3];
/** Which editions lead from here to their own game. */
const HAS_WAY = { ludra: true, korrin: true, vindle: false, orvel: false };
/** Middle lines of what stands along the upper and the lower edge. */
const [HEAD, FOOT] = [40, 40];

const prefab: Prefab = {
  create() {
    const { width } = display;
    const path = new Node({ name: 'path', scale: Math.min(1, width / WIDTH), children: [picture('events/road')] });
    const props = PROPS.map((id) => {
      const node = counter.create();
      const prop = node.component(LesserBairamProp);
      // how many he has comes with the operator's answer
      node.get('count_label').component(Label).text = '';
      prop.setData(undefined, id);
      node.x = (250 * id - 600) * path.scale;
      atEdge(node, { bottom: FOOT });
      return prop;
    });
    const period = text('', {
      name: 'period',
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
        atEdge(goldTitle('Semarak Lebaran', { name: 'label_title', size: 42 }), { top: HEAD }),
        atEdge(period, { top: 90 }),
        ...props,
        atEdge(
          button({
            ...{ name: 'btn_play', label: 'PLAY NOW', tone: 'amber', width: 204, fontSize: 27 },
            interactable: g.curScene === 'Lobby' && byEdition(HAS_WAY),
            click: () => view.onPlayNowClick(),
          }),
          { right: 120, bottom: FOOT },
        ),
        atEdge(
          closeButton(() => frame.onCloseClick()),
          { left: 40, top: HEAD },
        ),
        atEdge(helpButton({ name: 'btn_help', click: () => view.onHelpClick() }), { right: 40, top: HEAD }),
        path,
        miniLoading,
      ],
    });
  },
};
export default prefab;
