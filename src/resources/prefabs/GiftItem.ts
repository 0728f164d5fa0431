import { Button, Node, type Prefab, Sprite } from '../../engine';
import { COLOR, picture, text, title } from '../../kit';
import { RemotePicture } from '../../shell/pictures/RemotePicture';
import { GiftItem } from '../../table/gifts/GiftItem';

const WIDTH = 166;
const HEIGHT = 174;
const FOOT_Y = -65;
const PICTURE = 88;

const prefab: Prefab = {
  create() {
    const giftSp = new RemotePicture();
    const itemSp = picture('goods/price', { name: 'itemSp', y: FOOT_Y, active: false }).node;
    const chipsNode = picture('kit/coin', { name: 'chipsNode', y: FOOT_Y, width: 28, height: 28, active: false }).node;
    const chipsLabel = title('', { name: 'chipsLabel', y: FOOT_Y, size: 25, maxWidth: WIDTH - 50 });
    const dayLabel = text('', {
      name: 'dayLabel',
      x: WIDTH / 2 - 10,
      y: HEIGHT / 2 - 18,
      size: 17,
      color: COLOR.inkSoft,
      align: 'right',
    });
    const goods = new Node({
      name: 'giftSp',
      y: 20,
      width: PICTURE,
      height: PICTURE,
      components: [new Sprite(), giftSp],
    });
    const contentNode = new Node({ name: 'contentNode', children: [goods, itemSp, chipsNode, chipsLabel, dayLabel] });
    const addGiftNode = picture('goods/add', { name: 'addGiftNode', active: false }).node;
    const tick = picture('goods/tick', { x: WIDTH / 2 - 16, y: HEIGHT / 2 - 16 });
    const selectedNode = picture('goods/tile-on', { name: 'selectedNode', active: false, children: [tick] }).node;
    const item = new GiftItem({
      itemSp,
      chipsNode,
      chipsLabel,
      dayLabel,
      giftSp,
      contentNode,
      addGiftNode,
      selectedNode,
    });
    return new Node({
      name: 'GiftItem',
      width: WIDTH,
      height: HEIGHT,
      components: [item, new Button({ click: () => item.onGiftClick(), pressScale: 0.95 })],
      children: [picture('goods/tile', { y: -2 }), selectedNode, contentNode, addGiftNode],
    });
  },
};
export default prefab;
