import { Button, Node } from '../../engine';
import type { DiceField, DiceFieldKind } from '../../shared/diceBoard';
import type { ChipLayer } from '../chips/ChipLayer';
import { type ChipArea, RegionChips } from '../chips/RegionChips';
import { betPill, HundredRegion, regionLight } from '../HundredRegion';

/** Chips lie beside what is written on a field, and the own bet below them on a label of this width. */
const ROOM: Record<DiceFieldKind, Omit<ChipArea, 'middle'> & { x: number; y: number; label: number }> = {
  half: { x: 0, y: -28, farX: 62, farY: 12, most: 40, label: 120 },
  triple: { x: 0, y: 8, farX: 22, farY: 8, most: 10, label: 67 },
  anyTriple: { x: 168, y: 9, farX: 48, farY: 12, most: 40, label: 110 },
  total: { x: 30, y: 13, farX: 13, farY: 8, most: 10, label: 56 },
  single: { x: 36, y: 13, farX: 18, farY: 8, most: 10, label: 62 },
};
const LABEL_HEIGHT = 22;

/** A field of the dice table. What can be bet on is drawn on the felt. */
export function diceRegion({ regionId, kind, x, y, width, height }: DiceField, layer: ChipLayer): HundredRegion {
  const { x: aside, y: up, label, ...room } = ROOM[kind];
  const chips = new RegionChips(layer, { ...room, middle: { x: x + aside, y: y + up } });
  const labelPlace = { x: aside, y: (LABEL_HEIGHT - height) / 2 + 2 };
  const ownBet = betPill('region_bet_num', 'pill-green', label, LABEL_HEIGHT, labelPlace);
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
