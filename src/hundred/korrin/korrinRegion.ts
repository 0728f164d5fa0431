/*
 * Builds a betting field and returns the `HundredRegion` that runs it. The labels, light,
 * animation and chips are made first and handed to the region, then hung under one node together
 * with it. That node is reached through `region.node`, and its button gets its click handler from
 * the scene.
 */
import { Button, Node, type Point, Skeleton } from '../../engine';
import { COLOR, picture, title } from '../../kit';
import type { ChipLayer } from '../chips/ChipLayer';
import { RegionChips } from '../chips/RegionChips';
import { betPill, HundredRegion, regionLight } from '../HundredRegion';

const SIZE = { width: 180, height: 172 };
const MOST_CHIPS = 40;
/**
 * The pills lie this far above and below the middle, inside the field's half height of 86.
 */
const LABEL_Y = 66;
/** Below the hand and its value. */
const RESULT_Y = -223;

/** The field under one of the four hands, with what everybody has bet on it above and the own bet below. */
export function korrinRegion(regionId: number, middle: Point, layer: ChipLayer): HundredRegion {
  // The chips belong to the shared layer and not to this field's node, so they need the field's
  // middle as a point of the table.
  const chips = new RegionChips(layer, { middle, farX: 58, farY: 34, most: MOST_CHIPS });
  // `betPill` returns the label that the region writes to; the pill around it is the label's
  // parent, which is what the children below take.
  const total = betPill('region_total_bet_num', 'pill', 108, 27, { y: LABEL_Y });
  const ownBet = betPill('region_bet_num', 'pill-green', 96, 27, { y: -LABEL_Y });
  const ownResult = title('', { name: 'region_win_num', y: RESULT_Y, size: 24, outline: COLOR.outline });
  const light = regionLight(SIZE.width, SIZE.height);
  // Its node starts inactive, so nothing of it shows until it is switched on.
  const win = new Skeleton('spine/KorrinHundred/HundredWinRegionAnim/HundredWinRegionAnim');
  const region = new HundredRegion(regionId, chips, { ownBet, total, ownResult, light, win });
  new Node({
    name: 'KorrinHundredRegion',
    ...middle,
    ...SIZE,
    components: [region, new Button({ pressScale: 1 })],
    children: [
      picture('hundred/field'),
      new Node({ name: 'region_win_anim_node', active: false, components: [win] }),
      light,
      total.node.parent!,
      ownBet.node.parent!,
      ownResult,
    ],
  });
  return region;
}
