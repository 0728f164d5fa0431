import { g } from '../../../core/context';
import type { Label, Prefab } from '../../../engine';
import { button, COLOR, frame, picture, text, title } from '../../../kit';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { CofferTransfer } from '../../../social/coffer/CofferTransfer';
import { numberField } from '../../../social/coffer/NumberField';
import { DIGIT_KEYS, keypad } from '../../../social/KeyBoardButton';

const TYPE = { x: -186, width: 424 };
const TOOLS = { x: 226, width: 340 };
const BALANCE = { x: 16, size: 28, color: COLOR.amount };

const prefab: Prefab = {
  create() {
    const { lang } = g;
    const uid = numberField({
      ...TYPE,
      name: 'uid',
      y: 144,
      prompt: lang.getContent('coffer.uidTypeIn').trim(),
      chosen: () => view.onEditBoxClick(uid),
      cleared: () => view.onUidEmptyClick(),
    });
    const amount = numberField({
      ...TYPE,
      name: 'amount',
      y: 72,
      prompt: lang.getContent('coffer.inputChipsNumber'),
      chosen: () => view.onEditBoxClick(amount),
      cleared: () => view.onEditColseBtnClick(),
    });
    const boxLabel = title(0, BALANCE);
    const carriedLabel = title(0, BALANCE);
    const balance = (icon: string, label: Label, y: number) => {
      const row = frame('row', TOOLS.width, 54, { x: TOOLS.x, y }).node;
      row.addChild(picture(icon, { x: 30 - TOOLS.width / 2, width: 42, height: 42 }).node);
      row.addChild(label.node);
      return row;
    };
    const view = new CofferTransfer({ boxLabel, carriedLabel, uid, amount });
    const confirm = button({
      ...TOOLS,
      name: 'btn_confirm',
      label: lang.getContent('common.confirm'),
      y: -24,
      click: () => view.onTransferClick(),
    });
    const record = button({
      name: 'btn_record',
      label: lang.getContent('coffer.record'),
      tone: 'blue',
      width: 164,
      fontSize: 25,
      x: TOOLS.x - 88,
      y: -96,
      click: () => view.ontransferHistoryClick(),
    });
    const help = button({
      name: 'btn_help',
      label: lang.getContent('setting.help'),
      tone: 'plum',
      width: 164,
      fontSize: 25,
      x: TOOLS.x + 88,
      y: -96,
      click: () => view.onHelpClick(),
    });
    return windowPrefab({
      component: view,
      title: 'Transfer Chip',
      content: [
        uid,
        amount,
        keypad(DIGIT_KEYS, (digit) => view.onDigit(digit), { x: TYPE.x, y: -56 }),
        balance('icon/safe', boxLabel, 144),
        balance('kit/coin', carriedLabel, 72),
        confirm,
        record,
        help,
        text(lang.getContent('coffer.setPWTips').trim(), { y: -214, size: 19, color: COLOR.inkSoft }),
      ],
    });
  },
};
export default prefab;
