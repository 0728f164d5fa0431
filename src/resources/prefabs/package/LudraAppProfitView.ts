import { g } from '../../../core/context';
import { display, Label, Node, type Prefab, Sprite } from '../../../engine';
import { button, COLOR, closeButton, frame, goldTitle, picture, pill, title } from '../../../kit';
import { host } from '../../../platform/host';
import { welcomingDealer } from '../../../shell/login/welcomingDealer';
import { playerHead } from '../../../shell/pictures/playerHead';
import { BaseWindow } from '../../../shell/windows/BaseWindow';
import { LudraAppProfitView, type ProfitCard } from '../../../social/profit/LudraAppProfitView';

/** The narrowest picture that fills every display, and the shared one. */
const SCENERY = { width: 1386, height: 640 };
const CARD = { x: 128, y: -22, width: 560, height: 436 };
/** She waves, also where there is little room for it. */
const dealerPlace = () => (display.width < 1060 ? { x: -286, y: 48, scale: 0.82 } : { x: -300, y: 80, scale: 0.9 });
const LONGEST_NAME = 380;

const prefab: Prefab = {
  create() {
    const card = profitCard();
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
    for (const part of [share, close]) card.node.addChild(part.node);
    const view = new LudraAppProfitView(card, profitCard);
    const window = new BaseWindow(card.node);
    return new Node({
      name: 'LudraAppProfitView',
      components: [view],
      children: [new Node({ name: 'BaseWindow', components: [window], children: [card.node] })],
    });
  },
};
export default prefab;

function profitCard(): ProfitCard {
  const { user } = g;
  const head = playerHead({ gender: user.gender, pic: user.bPic || user.mPic || user.sPic, size: 84, x: -190, y: 108 });
  const name = title(user.name, {
    name: 'name',
    x: -128,
    y: 108,
    size: 30,
    align: 'left',
    color: COLOR.name,
    maxWidth: LONGEST_NAME,
  });
  const profit = goldTitle('', { name: 'profit', x: 36, y: 18, size: 72, outlineWidth: 9, maxWidth: 400 });
  const fact = (y: number) => pill({ y, width: 400, height: 38, size: 22 });
  const [hands, time, date] = [fact(-60), fact(-106), fact(-152)];
  const card = frame('panel', CARD.width, CARD.height, { name: 'card', x: CARD.x, y: CARD.y }).node;
  const coin = picture('kit/coin', { x: -190, y: 16, width: 76, height: 78 });
  for (const part of [head, name.node, coin.node, profit.node, hands, time, date]) card.addChild(part);
  const node = new Node({
    name: 'bg',
    ...SCENERY,
    children: [
      picture('texture/Lobby_bg_01', {
        name: 'scenery',
        ...SCENERY,
        scale: Math.max(1, display.height / SCENERY.height),
      }),
      picture('light/rays', { x: CARD.x, y: 60 }),
      new Node({ name: 'dealer', ...dealerPlace(), components: [welcomingDealer()] }),
      card,
      picture('prize/crown', { x: CARD.x, y: 268, scale: 0.8 }),
      picture('prize/ribbon', { x: CARD.x, y: 196 }),
      goldTitle('Menang!', { name: 'label_title', x: CARD.x, y: 204, size: 46, outline: 0x570a28, outlineWidth: 8 }),
    ],
  });
  const labelOf = (pill: Node) => pill.get('label').component(Label);
  return {
    node,
    head: head.get('user_avatar').component(Sprite),
    profit,
    hands: labelOf(hands),
    time: labelOf(time),
    date: labelOf(date),
  };
}
