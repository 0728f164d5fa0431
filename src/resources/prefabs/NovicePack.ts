import { Node, type Prefab } from '../../engine';
import { button, COLOR, text } from '../../kit';
import { NovicePack } from '../../payments/gifts/NovicePack';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const WELCOME = 'Selamat datang permainan, pemula akan dapat bonus khusus dalam tiga hari pertama';

const prefab: Prefab = {
  create() {
    const strip = new Node({ name: 'strip', y: -6 });
    const miniLoading = spinner();
    const award = button({
      name: 'btn_award',
      label: 'Ambil bonus',
      width: 250,
      y: -186,
      click: () => view.getAwardBtnClick(),
    });
    const view = new NovicePack({ strip, button: award, miniLoading });
    return windowPrefab({
      component: view,
      title: 'Paket Pemula',
      width: 860,
      height: 520,
      content: [text(WELCOME, { y: 152, size: 19, color: COLOR.inkSoft, maxWidth: 800 }), strip, award, miniLoading],
    });
  },
};
export default prefab;
