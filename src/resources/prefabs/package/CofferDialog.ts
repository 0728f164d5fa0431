import { g } from '../../../core/context';
import type { EditBox, Label, Prefab } from '../../../engine';
import { button, COLOR, input, text } from '../../../kit';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { CofferDialog } from '../../../social/coffer/CofferDialog';

const WIDTH = 600;
const HEIGHT = 420;
const BOX = 440;
const FORGOTTEN = 'Jika lupa kata sandi silakan pergi ke pusat feedback dan menyediakan informasi terkait.';

/** Says which of the two boxes it is, also when something is written in it. */
const caption = (key: 'newPassword' | 'repeatPassword', y: number): Label =>
  text(g.lang.getContent(`coffer.${key}`), { x: -BOX / 2 + 4, y, size: 19, color: COLOR.ink, align: 'left' });

/** The prompt makes room as soon as somebody writes. */
function passwordBox(name: string, y: number, submitted: () => void): EditBox {
  const placeholder = g.lang.getContent('coffer.passwordTooShortTip');
  const box = input({
    name,
    y,
    width: BOX,
    height: 54,
    size: 23,
    align: 'center',
    isPassword: true,
    placeholder,
    submitted,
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
    const first = passwordBox('password', 66, () => view.onFirstEntered());
    const second = passwordBox('password_again', -28, () => view.onConfirmClick());
    const captions = [caption('newPassword', 108), caption('repeatPassword', 14)];
    const forgotten = text(FORGOTTEN, { name: 'forgotten', y: -26, size: 19, color: COLOR.inkSoft, wrapWidth: 470 });
    const confirm = button({
      name: 'btn_confirm',
      label: lang.getContent('common.confirm'),
      width: 210,
      y: -132,
      click: () => view.onConfirmClick(),
    });
    const other = button({
      name: 'btn_other',
      label: '',
      tone: 'red',
      width: 210,
      x: -125,
      y: -132,
      click: () => view.onCancelClick(),
    });
    const view = new CofferDialog({
      first,
      second,
      captions,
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
      content: [...captions, first, second, forgotten, confirm, other],
    });
  },
};
export default prefab;
