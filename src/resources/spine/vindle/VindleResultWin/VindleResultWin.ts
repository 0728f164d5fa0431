import { outcome, won } from '../../outcome';

/** The crown stands on the winner's head, which is above the ribbon. */
export default outcome({ play: won }, 0, 196);
