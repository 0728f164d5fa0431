import type { Prefab } from '../../engine';
import { phoneForm } from '../../payments/phone/PhoneForm';
import { UserTelTypeIn } from '../../payments/topUpDraw/UserTelTypeIn';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const SHORTEST_NUMBER = 11;

const prefab: Prefab = {
  create() {
    const phone = phoneForm({
      ...{ y: -16, shortest: SHORTEST_NUMBER },
      confirmed: (number, operator) => view.onConfirmed(number, operator),
    });
    const miniLoading = spinner();
    const view = new UserTelTypeIn({ phone, miniLoading });
    return windowPrefab({
      ...{ component: view, title: 'Anda Menang Pulsa!', width: 640, height: 440 },
      content: [phone, miniLoading],
    });
  },
};
export default prefab;
