import { g } from '../../../core/context';
import type { EditBox, Prefab } from '../../../engine';
import { button, COLOR, input, text } from '../../../kit';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { CofferDialog } from '../../../social/coffer/CofferDialog';

const WIDTH = 600;
const HEIGHT = 380;
const FORGOTTEN = 'Jika lupa kata sandi silakan pergi ke pusat feedback dan menyediakan informasi terkait.';

/** The prompt makes room as soon as somebody writes. */
function passwordBox(name: string, y: number): EditBox {
  const placeholder = g.lang.getContent('coffer.passwordTooShortTip');
  const box = input({
    name,
    y,
    width: 440,
    height: 56,
    size: 23,
    align: 'center',
    maxLength: 6,
    isPassword: true,
    isNumeric: true,
    placeholder,
    began: () => {
      box.placeholder = '';
    },
    ended: () => {
      box.placeholder = placeholder;
    },
  });
  return box;
}

const prefab: Prefab = {
  create() {
    const { lang } = g;
    const first = passwordBox('password', 74);
    const second = passwordBox('password_again', 4);
    const forgotten = text(FORGOTTEN, { name: 'forgotten', y: 0, size: 19, color: COLOR.inkSoft, wrapWidth: 470 });
    const confirm = button({
      name: 'btn_confirm',
      label: lang.getContent('common.confirm'),
      width: 210,
      y: -106,
      click: () => view.onConfirmClick(),
    });
    const other = button({
      name: 'btn_other',
      label: '',
      tone: 'red',
      width: 210,
      x: -125,
      y: -106,
      click: () => view.onCancelClick(),
    });
    const view = new CofferDialog({
      first,
      second,
      forgotten,
      confirm: confirm.node,
      other: other.node,
      otherLabel: other.label,
    });
    return windowPrefab({
      component: view,
      title: 'Kata Sandi Brankas',
      width: WIDTH,
      height: HEIGHT,
      head: 66,
      content: [first, second, forgotten, confirm, other],
    });
  },
};
export default prefab;
