import { Button, Node, type NodeOptions, Sprite } from '../engine';
import { COLOR, picture, text, title } from '../kit';
import { RemotePicture } from '../shell/pictures/RemotePicture';
import { PlayerInfo } from './PlayerInfo';

/** Head with ring and level, name and chips. The bar that holds it arranges them. */
export function playerBlock({ children = [], ...options }: NodeOptions, onHeadTap: () => void): PlayerInfo {
  const portrait = new RemotePicture('people/default-m', true);
  const head = new Node({ name: 'head', width: 64, height: 64 });
  for (const component of [new Sprite(), portrait, new Button({ click: onHeadTap, pressScale: 0.94 })])
    head.addComponent(component);
  const ring = picture('texture/lobby/lobby_head_board', { name: 'lobby_head_board', width: 84, height: 84 }).node;
  const level = title('', { name: 'label_level', size: 15, color: COLOR.white });
  const badge = picture('lobby/level', { name: 'level', children: [level] });
  const name = text('', { name: 'label_name', size: 20, color: COLOR.light, align: 'left', keepsSize: true });
  const chips = title('', { name: 'label_chips', size: 27, color: COLOR.pill, align: 'left' });
  const chipsIcon = picture('texture/lobby/lobby_chips_icon', { name: 'base_icon_chips' }).node;
  const info = new PlayerInfo({ head: portrait, ring, level, name, chips, chipsIcon });
  new Node({ ...options, components: [info], children: [...children, head, ring, badge, chipsIcon, chips, name] });
  return info;
}
