import { type Children, DESIGN_HEIGHT, display, Label, Node, type Prefab, Sprite } from '../../../engine';
import { button, COLOR, closeButton, frame, goldTitle, picture, pill, title } from '../../../kit';
import { host } from '../../../platform/host';
import { EYES, welcomingDealer } from '../../../shell/login/welcomingDealer';
import { ownHead, ownName } from '../../../shell/people/ownLooks';
import { atEdge } from '../../../shell/windows/atEdge';
import { fullWindow } from '../../../shell/windows/fullWindow';
import { LudraAppProfitView, type ProfitCard } from '../../../social/profit/LudraAppProfitView';

const SCENERY = 'texture/Lobby_bg_01';
const CARD = { x: 128, y: -22, width: 560, height: 436 };
const LONGEST_NAME = 380;

const prefab: Prefab = {
  create() {
    const dealer = waving();
    const card = profitCard(atEdge(dealer, { bottom: EYES * dealer.scale }));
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
    const view = new LudraAppProfitView(card, cardToShare);
    return fullWindow({
      component: view,
      background: SCENERY,
      content: (window) => [
        card.node,
        share,
        atEdge(
          closeButton(() => window.onCloseClick()),
          { right: 45, top: 45 },
        ),
      ],
    });
  },
};
export default prefab;

/** Friends see it with the evening behind it. */
function cardToShare(): ProfitCard {
  const dealer = waving();
  dealer.y = EYES * dealer.scale - DESIGN_HEIGHT / 2;
  return profitCard(dealer, [picture(SCENERY)]);
}

/** Also where there is little room for it. */
function waving(): Node {
  const place = display.width < 1060 ? { x: -286, scale: 0.82 } : { x: -300, scale: 0.9 };
  return new Node({ name: 'dealer', ...place, components: [welcomingDealer()] });
}

function profitCard(dealer: Node, ground: Children = []): ProfitCard {
  const head = ownHead({ size: 84, x: -190, y: 108 });
  const look = { size: 30, align: 'left', color: COLOR.name, maxWidth: LONGEST_NAME } as const;
  const name = ownName(title('', { name: 'name', x: -128, y: 108, ...look }));
  const profit = goldTitle('', { name: 'profit', x: 36, y: 18, size: 72, outlineWidth: 9, maxWidth: 400 });
  const fact = (y: number) => pill({ y, width: 400, height: 38, size: 22 });
  const [hands, time, date] = [fact(-60), fact(-106), fact(-152)];
  const card = frame('panel', CARD.width, CARD.height, { name: 'card', x: CARD.x, y: CARD.y }).node;
  const coin = picture('kit/coin', { x: -190, y: 16, width: 76, height: 78 });
  for (const part of [head, name.node, coin.node, profit.node, hands, time, date]) card.addChild(part);
  const node = new Node({
    name: 'bg',
    children: [
      ...ground,
      picture('light/rays', { x: CARD.x, y: 60 }),
      dealer,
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
