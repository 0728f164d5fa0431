import { Node, type Prefab } from '../../../engine';
import { button, COLOR, picture, text, title } from '../../../kit';
import { UpdateTipsView } from '../../../shell/update/UpdateTipsView';
import { windowPrefab } from '../../../shell/windows/windowPrefab';

const HEIGHT = 440;

const prefab: Prefab = {
  create() {
    const updateTitle = title('', { name: 'updateTitle', y: 108, size: 30, color: COLOR.tabOn, maxWidth: 560 });
    const updateContent = text('', { name: 'updateContent', y: 30, size: 21, wrapWidth: 540, weight: '700' });
    const rewardTips = text('', { name: 'rewardTips', x: -30, size: 21, color: COLOR.inkSoft, align: 'right' });
    const rewardValue = title('', { name: 'rewardValue', x: 30, size: 31, color: COLOR.amount, align: 'left' });
    const reward = new Node({ name: 'reward', y: -70, children: [picture('kit/coin'), rewardTips, rewardValue] });
    const cancel = button({ name: 'btn_cancel', tone: 'red', label: '', x: -138, y: -146, width: 200 });
    const confirm = button({ name: 'btn_confirm', tone: 'green', label: '', x: 138, y: -146, width: 200 });
    const view = new UpdateTipsView({
      reward,
      rewardTips,
      rewardValue,
      updateTitle,
      updateContent,
      cancelLabel: cancel.label,
      confirmLabel: confirm.label,
    });
    cancel.onClick(() => view.onCancelClick());
    confirm.onClick(() => view.onConfirmClick());
    return windowPrefab({
      component: view,
      title: 'Versi Baru',
      width: 640,
      height: HEIGHT,
      content: [updateTitle, updateContent, reward, cancel, confirm],
    });
  },
};
export default prefab;
