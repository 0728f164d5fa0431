import { display, Node, type Prefab, Skeleton } from '../../engine';
import { VindleResultView } from '../../games/vindle/VindleResultView';
import { button, COLOR, title } from '../../kit';
import { BaseWindow } from '../../shell/windows/BaseWindow';

const RIBBON_Y = -8;

/** No window frame: the table dims, and the winner stands in the light. */
const prefab: Prefab = {
  create() {
    const win = new Skeleton('spine/vindle/VindleResultWin/VindleResultWin');
    const lose = new Skeleton('spine/vindle/VindleResultLose/VindleResultLoseNew');
    const infoNode = new Node({ name: 'infoNode', y: -168 });
    const amount = title('', { name: 'amount', y: -84, size: 62, outline: COLOR.outline, outlineWidth: 8 });
    const row = { width: 230, y: -262 };
    const quitBtn = button({
      ...row,
      name: 'quit_btn',
      label: 'KELUAR',
      tone: 'blue',
      x: -140,
      click: () => view.onQuitClick(),
    });
    const continueBtn = button({
      ...row,
      name: 'continue_btn',
      label: 'LANJUT',
      x: 140,
      click: () => view.onContinueClick(),
    });
    const btnsNode = new Node({ name: 'btnsNode', children: [quitBtn, continueBtn] });
    const view = new VindleResultView({ win, lose, amount, infoNode, btnsNode, continueBtn });
    const size = { width: display.width, height: display.height };
    const content = new Node({
      name: 'content_node',
      ...size,
      children: [new Node({ name: 'actionNode', y: RIBBON_Y, components: [win, lose] }), amount, infoNode, btnsNode],
    });
    const base = new Node({
      name: 'BaseWindow',
      ...size,
      components: [new BaseWindow(content, content, true)],
      children: [content],
    });
    return new Node({ name: 'VindleResultView', ...size, components: [view], children: [base] });
  },
};
export default prefab;
