import { g } from '../../../core/context';
import { type Label, Node, type Prefab } from '../../../engine';
import { button, COLOR, frame, link, picture, text, title } from '../../../kit';
import { spinner } from '../../../shell/loading/spinner';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { Coffer } from '../../../social/coffer/Coffer';
import { numberField } from '../../../social/coffer/NumberField';
import { SAFE, safeKeypad } from '../../../social/coffer/safeLayout';

const BALANCE_Y = 113;

function balance(name: string, icon: string, x: number, caption: string): { card: Node; label: Label } {
  const label = title(0, { y: -49, size: 31, color: COLOR.amount, maxWidth: SAFE.half - 32 });
  const look = picture(icon, { y: 34, width: 74, height: 74 });
  const words = text(caption, { name: 'caption', y: -16, size: 19, color: COLOR.inkSoft });
  const card = frame('row', SAFE.half, 150, { name, x, y: BALANCE_Y, children: [look, words, label] }).node;
  return { card, label };
}

const prefab: Prefab = {
  create() {
    const { lang } = g;
    const box = balance('box', 'icon/safe', SAFE.leftHalf, 'Di dalam brankas');
    const carried = balance('carried', 'icon/free', SAFE.rightHalf, 'Chip yang Anda bawa');
    const amount = numberField({
      ...SAFE.block,
      name: 'amount',
      y: -2,
      prompt: lang.getContent('coffer.inputChipsNumber'),
      cleared: () => view.onEditColseBtnClick(),
    });
    const deposit = button({
      ...SAFE.buttons,
      name: 'btn_deposit',
      label: lang.getContent('coffer.deposite'),
      y: -76,
      click: () => view.onDepositClick(),
    });
    const takeOut = button({
      ...SAFE.buttons,
      name: 'btn_take_out',
      label: lang.getContent('coffer.takeOut'),
      tone: 'amber',
      y: -152,
      click: () => view.onTakeClick(),
    });
    const transfer = button({
      ...SAFE.buttons,
      name: 'btn_transfer',
      label: lang.getContent('coffer.transfer'),
      tone: 'blue',
      y: 154,
      click: () => view.onTransferClick(),
    });
    const passwordWords = lang.getContent('coffer.changePWd');
    const passwordPlace = { x: SAFE.buttons.x, y: 78 };
    const setPassword = button({
      ...SAFE.buttons,
      ...passwordPlace,
      name: 'btn_set_password',
      label: passwordWords,
      tone: 'plum',
      fontSize: 23,
      click: () => view.onForgetPwdClick(),
    });
    const changePassword = link(passwordWords, {
      name: 'btn_change_password',
      ...passwordPlace,
      click: () => view.onForgetPwdClick(),
    });
    const flights = new Node({ name: 'flights', y: BALANCE_Y - 10 });
    const loading = spinner({ x: SAFE.leftHalf, y: BALANCE_Y - 49, active: false });
    const view = new Coffer({
      boxLabel: box.label,
      carriedLabel: carried.label,
      amount,
      deposit,
      takeOut,
      setPassword: setPassword.node,
      changePassword,
      flights,
      loading,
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
        safeKeypad((key) => view.onKey(key)),
        deposit,
        takeOut,
        text(lang.getContent('coffer.setPWTips').trim(), { y: -245, size: 19, color: COLOR.inkSoft }),
        flights,
        loading,
      ],
    });
  },
};
export default prefab;
