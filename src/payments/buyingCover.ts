import { g } from '../core/context';
import type { Node, NodeOptions } from '../engine';
import { busyCover } from '../shell/loading/busyCover';
import { isOrdering } from './localOrders';

/**
 * Belongs into every window that sells for money: over the prices, below whatever closes it. The stores of Android phones
 * speak for themselves.
 */
export const buyingCover = (place?: NodeOptions): Node => busyCover(() => g.isBuyingProduct || isOrdering(), place);
