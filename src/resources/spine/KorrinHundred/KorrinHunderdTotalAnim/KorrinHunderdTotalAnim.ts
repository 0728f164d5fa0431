/*
 * Ties three clip names to the shared won, lost and jackpot outcomes.
 */
import { jackpot, lost, outcome, won } from '../../outcome';

export default outcome({ play1: won, play2: lost, play3: jackpot });
