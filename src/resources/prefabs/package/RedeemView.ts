import { g } from '../../../core/context';
import type { Prefab } from '../../../engine';
import { button, COLOR, input, text } from '../../../kit';
import { RedeemView } from '../../../payments/gifts/RedeemView';
import { spinner } from '../../../shell/loading/spinner';
import { windowPrefab } from '../../../shell/windows/windowPrefab';

const ABOUT = 'Kode penukaran bisa diambil di Facebook kami, lebih banyak event silakan ikuti situs web kami';

const prefab: Prefab = {
  create() {
    const code = input({
      name: 'code',
      y: 34,
      width: 440,
      height: 60,
      size: 27,
      align: 'center',
      maxLength: 32,
      placeholder: g.lang.getContent('redeem.redeemCodeInputHint'),
      submitted: () => view.onExchangeClick(),
    });
    const miniLoading = spinner({ y: 34 });
    const view = new RedeemView({ code, miniLoading });
    return windowPrefab({
      component: view,
      title: 'Kode Hadiah',
      width: 640,
      height: 440,
      content: [
        text(ABOUT, { y: 108, size: 19, wrapWidth: 540, color: COLOR.inkSoft }),
        code,
        button({
          name: 'btn_exchange',
          label: 'Tukar',
          x: 110,
          y: -56,
          width: 200,
          click: () => view.onExchangeClick(),
        }),
        button({
          name: 'btn_fanpage',
          label: 'Fanpage',
          tone: 'blue',
          x: -110,
          y: -56,
          width: 200,
          click: () => view.onFaceBook(),
        }),
        text(g.packageConf.getFanpage(), { name: 'link', y: -142, size: 18, color: COLOR.inkSoft, maxWidth: 560 }),
        miniLoading,
      ],
    });
  },
};
export default prefab;
