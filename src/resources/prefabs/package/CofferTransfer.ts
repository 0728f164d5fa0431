import { g } from '../../../core/context';
import type { Prefab } from '../../../engine';
import { button, COLOR, text } from '../../../kit';
import { spinner } from '../../../shell/loading/spinner';
import { fact } from '../../../shell/people/fact';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { CofferTransfer } from '../../../social/coffer/CofferTransfer';
import { type NumberField, numberField } from '../../../social/coffer/NumberField';
import { SAFE, safeKeypad } from '../../../social/coffer/safeLayout';

const BALANCE_Y = 152;
const FIELD_Y = 14;

const prefab: Prefab = {
  create() {
    const { lang } = g;
    /** What is asked for stays above it when something is typed. */
    const field = (name: string, x: number, prompt: string, cleared: () => void) => {
      const caption = text(prompt, {
        x: x - SAFE.half / 2 + 4,
        y: FIELD_Y + 46,
        size: 19,
        color: COLOR.ink,
        align: 'left',
      });
      const box: NumberField = numberField({
        ...{ name, x, y: FIELD_Y, width: SAFE.half, cleared },
        chosen: () => view.onEditBoxClick(box),
      });
      return { caption, box };
    };
    const uid = field('uid', SAFE.leftHalf, lang.getContent('coffer.uidTypeIn').trim(), () => view.onUidEmptyClick());
    const amount = field('amount', SAFE.rightHalf, lang.getContent('coffer.inputChipsNumber'), () =>
      view.onEditColseBtnClick(),
    );
    const balance = { width: SAFE.half, y: BALANCE_Y };
    const box = fact({ ...balance, x: SAFE.leftHalf, icon: 'icon/safe', caption: 'Di dalam brankas' });
    const carried = fact({ ...balance, x: SAFE.rightHalf, icon: 'icon/free', caption: 'Chip yang Anda bawa' });
    const loading = spinner({ x: SAFE.buttons.x, y: -40 });
    const view = new CofferTransfer({ box, carried, uid: uid.box, amount: amount.box, loading });
    const confirm = button({
      ...SAFE.buttons,
      name: 'btn_confirm',
      label: lang.getContent('common.confirm'),
      y: -114,
      click: () => view.onTransferClick(),
    });
    const record = button({
      ...SAFE.buttons,
      name: 'btn_record',
      label: lang.getContent('coffer.record'),
      tone: 'blue',
      y: 154,
      click: () => view.ontransferHistoryClick(),
    });
    const help = button({
      ...SAFE.buttons,
      name: 'btn_help',
      label: lang.getContent('setting.help'),
      tone: 'plum',
      y: 78,
      click: () => view.onHelpClick(),
    });
    return windowPrefab({
      component: view,
      title: 'Transfer Chip',
      content: [
        box,
        carried,
        ...[uid, amount].flatMap((each) => [each.caption, each.box]),
        safeKeypad((key) => view.onKey(key)),
        confirm,
        record,
        help,
        loading,
        text(lang.getContent('coffer.setPWTips').trim(), { y: -245, size: 19, color: COLOR.inkSoft }),
      ],
    });
  },
};
export default prefab;
