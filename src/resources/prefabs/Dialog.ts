import { Button, Node, type Prefab, RichText } from '../../engine';
import { button, COLOR, check, text } from '../../kit';
import { Dialog } from '../../shell/dialogs/Dialog';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const WIDTH = 560;
const HEIGHT = 320;

const prefab: Prefab = {
  create() {
    const message = new RichText({ size: 25, weight: '800', color: COLOR.ink, maxWidth: WIDTH - 80, lineHeight: 34 });
    const red = button({ name: 'btn_red', tone: 'red', label: '', width: 200, y: -HEIGHT / 2 + 66 });
    const green = button({ name: 'btn_green', tone: 'green', label: '', width: 200, y: -HEIGHT / 2 + 66 });
    const toggle = check({ name: 'toggle', x: -62 });
    const checkLabel = text('', { size: 20, color: COLOR.inkSoft, align: 'left', x: -32 });
    checkLabel.node.addComponent(new Button({ click: () => toggle.flip(), pressScale: 1 }));
    const checkLine = new Node({ name: 'check_line', y: -42, active: false, children: [toggle, checkLabel] });
    const dialog = new Dialog({
      message,
      redButton: red.node,
      redLabel: red.label,
      greenButton: green.node,
      greenLabel: green.label,
      checkLine,
      checkLabel,
      toggle,
      switchPictures: { normal: 'kit/button-amber', pressed: 'kit/button-amber-down' },
    });
    red.onClick(() => dialog.onRedButtonClicked());
    green.onClick(() => dialog.onGreenButtonClicked());
    toggle.onChanged((isChecked) => dialog.onToggleChanged(isChecked));
    return windowPrefab({
      component: dialog,
      title: 'Pemberitahuan',
      width: WIDTH,
      height: HEIGHT,
      head: 66,
      content: [new Node({ name: 'message', components: [message] }), checkLine, red, green],
    });
  },
};
export default prefab;
