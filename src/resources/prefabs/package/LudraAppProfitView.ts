import { g } from '../../../core/context';
import { display, Label, Node, type Prefab } from '../../../engine';
import { button, COLOR, closeButton, frame, goldTitle, picture, pill, title } from '../../../kit';
import { host } from '../../../platform/host';
import { welcomingDealer } from '../../../shell/login/welcomingDealer';
import { playerHead } from '../../../shell/pictures/playerHead';
import { BaseWindow } from '../../../shell/windows/BaseWindow';
import { LudraAppProfitView } from '../../../social/profit/LudraAppProfitView';

/** The narrowest picture that fills every display, and the shared one. */
const SCENERY = { width: 1386, height: 640 };
const CARD = { x: 128, y: -22, width: 560, height: 436 };
/** She waves, also where there is little room for it. */
const DEALER = display.width < 1060 ? { x: -286, y: 48, scale: 0.82 } : { x: -300, y: 80, scale: 0.9 };
const LONGEST_NAME = 380;

/** Who has won, how much, in how many hands and how long. */
const prefab: Prefab = {
  create() {
    const { user } = g;
    const profit = goldTitle('', { name: 'profit', x: 36, y: 18, size: 72, outlineWidth: 9, maxWidth: 400 });
    const [hands, time, date] = [-60, -106, -152].map((y) => pill({ y, width: 400, height: 38, size: 22 }));
    const factOf = (fact: Node) => fact.get('label').component(Label);
    const card = frame('panel', CARD.width, CARD.height, { name: 'card', x: CARD.x, y: CARD.y }).node;
    for (const part of [
      playerHead({ gender: user.gender, pic: user.bPic || user.mPic || user.sPic, size: 84, x: -190, y: 108 }),
      title(user.name, {
        name: 'name',
        x: -128,
        y: 108,
        size: 30,
        align: 'left',
        color: COLOR.name,
        maxWidth: LONGEST_NAME,
      }).node,
      picture('kit/coin', { x: -190, y: 16, width: 76, height: 78 }).node,
      profit.node,
      hands!,
      time!,
      date!,
    ])
      card.addChild(part);
    const share = button({
      name: 'btn_share',
      label: 'Share',
      tone: 'blue',
      width: 200,
      x: CARD.x,
      y: CARD.y - CARD.height / 2 - 6,
      // only phones can
      active: host.files !== undefined,
      click: () => view.onShareClick(),
    });
    const close = closeButton(() => window.onCloseClick(), {
      x: Math.min(display.width, 1280) / 2 - 45,
      y: SCENERY.height / 2 - 45,
    });
    const dealer = welcomingDealer();
    const background = new Node({
      name: 'bg',
      ...SCENERY,
      children: [
        picture('texture/Lobby_bg_01', {
          name: 'scenery',
          ...SCENERY,
          scale: Math.max(1, display.height / SCENERY.height),
        }),
        picture('light/rays', { x: CARD.x, y: 60 }),
        new Node({ name: 'dealer', ...DEALER, components: [dealer] }),
        card,
        picture('prize/crown', { x: CARD.x, y: 268, scale: 0.8 }),
        picture('prize/ribbon', { x: CARD.x, y: 196 }),
        goldTitle('Menang!', { name: 'label_title', x: CARD.x, y: 204, size: 46, outline: 0x570a28, outlineWidth: 8 }),
        share,
        close,
      ],
    });
    const view = new LudraAppProfitView({
      background,
      profit,
      hands: factOf(hands!),
      time: factOf(time!),
      date: factOf(date!),
    });
    const window = new BaseWindow(background);
    return new Node({
      name: 'LudraAppProfitView',
      components: [view],
      children: [new Node({ name: 'BaseWindow', components: [window], children: [background] })],
    });
  },
};
export default prefab;
