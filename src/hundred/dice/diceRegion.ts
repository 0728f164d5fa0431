import { Button, Node } from '../../engine';
import type { DiceField, DiceFieldKind } from '../../shared/diceBoard';
import type { ChipLayer } from '../chips/ChipLayer';
import { type ChipArea, RegionChips } from '../chips/RegionChips';
import { betPill, HundredRegion, regionLight } from '../HundredRegion';

/** Chips lie beside what is written on a field. */
const ROOM: Record<DiceFieldKind, Omit<ChipArea, 'middle'> & { x: number; y: number }> = {
  half: { x: 0, y: -36, farX: 62, farY: 16, most: 40 },
  triple: { x: 0, y: 0, farX: 22, farY: 12, most: 10 },
  anyTriple: { x: 168, y: 2, farX: 48, farY: 16, most: 40 },
  total: { x: 32, y: 6, farX: 14, farY: 12, most: 10 },
  single: { x: 36, y: 6, farX: 18, farY: 12, most: 10 },
};
const LABEL_HEIGHT = 20;

/** A field of the dice table. What can be bet on is drawn on the felt. */
export function diceRegion({ regionId, kind, x, y, width, height }: DiceField, layer: ChipLayer): HundredRegion {
  const { x: aside, y: up, ...room } = ROOM[kind];
  const chips = new RegionChips(layer, { ...room, middle: { x: x + aside, y: y + up } });
  const ownBet = betPill('region_bet_num', 'pill-green', width - 12, LABEL_HEIGHT, -height / 2 + LABEL_HEIGHT / 2 + 4);
  const light = regionLight(width - 8, height - 8);
  const region = new HundredRegion(regionId, chips, { ownBet, light });
  new Node({
    name: 'DiceHundredRegion',
    x,
    y,
    width,
    height,
    components: [region, new Button({ pressScale: 1 })],
    children: [light, ownBet.node.parent!],
  });
  return region;
}
