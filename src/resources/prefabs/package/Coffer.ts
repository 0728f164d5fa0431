import { g } from '../../../core/context';
import { type Label, Node, type Prefab } from '../../../engine';
import { button, COLOR, frame, link, picture, text, title } from '../../../kit';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { Coffer } from '../../../social/coffer/Coffer';
import { numberField } from '../../../social/coffer/NumberField';
import { DIGIT_KEYS, keypad } from '../../../social/KeyBoardButton';

const BALANCE = { y: 118, height: 160 };
const TYPE_X = -216;
const MOVE_X = 228;
const TOOLS_X = 300;

function balance(name: string, icon: string, x: number, width: number, caption: string): { card: Node; label: Label } {
  const label = title(0, { y: -53, size: 31, color: COLOR.amount, maxWidth: width - 32 });
  const look = picture(icon, { y: 36, width: 78, height: 78 });
  const words = text(caption, { name: 'caption', y: -18, size: 19, color: COLOR.inkSoft });
  const card = frame('row', width, BALANCE.height, { name, x, y: BALANCE.y }).node;
  for (const { node } of [look, words, label]) card.addChild(node);
  return { card, label };
}

const prefab: Prefab = {
  create() {
    const { lang } = g;
    const box = balance('box', 'icon/safe', -250, 296, 'Di dalam brankas');
    const carried = balance('carried', 'icon/free', 44, 268, 'Chip yang Anda bawa');
    const amount = numberField({
      name: 'amount',
      x: TYPE_X,
      y: -14,
      width: 364,
      cleared: () => view.onEditColseBtnClick(),
    });
    const deposit = button({
      name: 'btn_deposit',
      label: lang.getContent('coffer.deposite'),
      width: 344,
      x: MOVE_X,
      y: -46,
      click: () => view.onDepositClick(),
    });
    const takeOut = button({
      name: 'btn_take_out',
      label: lang.getContent('coffer.takeOut'),
      tone: 'amber',
      width: 344,
      x: MOVE_X,
      y: -128,
      click: () => view.onTakeClick(),
    });
    const transfer = button({
      name: 'btn_transfer',
      label: lang.getContent('coffer.transfer'),
      tone: 'blue',
      width: 200,
      x: TOOLS_X,
      y: 158,
      click: () => view.onTransferClick(),
    });
    const passwordWords = lang.getContent('coffer.changePWd');
    const passwordPlace = { x: TOOLS_X, y: 80 };
    const setPassword = button({
      name: 'btn_set_password',
      label: passwordWords,
      tone: 'plum',
      width: 200,
      fontSize: 23,
      ...passwordPlace,
      click: () => view.onForgetPwdClick(),
    });
    const changePassword = link(passwordWords, {
      name: 'btn_change_password',
      ...passwordPlace,
      click: () => view.onForgetPwdClick(),
    });
    const flights = new Node({ name: 'flights' });
    const view = new Coffer({
      boxLabel: box.label,
      carriedLabel: carried.label,
      amount,
      deposit,
      takeOut,
      setPassword: setPassword.node,
      changePassword,
      flights,
    });
    return windowPrefab({
      component: view,
      title: 'Brankas',
      content: [
        box.card,
        carried.card,
        transfer,
        setPassword,
        changePassword,
        amount,
        keypad(DIGIT_KEYS, (digit) => view.onDigit(digit), { x: TYPE_X, y: -122 }),
        deposit,
        takeOut,
        text(lang.getContent('coffer.setPWTips').trim(), { y: -238, size: 19, color: COLOR.inkSoft }),
        flights,
      ],
    });
  },
};
export default prefab;
