import { g } from '../core/context';
import type { Node, NodeOptions } from '../engine';
import { busyCover } from '../shell/loading/busyCover';

/** Belongs into every window that sells for money: over the prices, below whatever closes it. */
export const buyingCover = (place?: NodeOptions): Node => busyCover(() => g.fadaInfo.isBuying, place);
