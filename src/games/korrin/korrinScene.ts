/*
 * Builds the node tree of a game table from the shared betting scene and this game's own parts.
 * One deal and one countdown are created per call and handed on, so that the scene and
 * `KorrinTable` work on the same objects.
 */
import { withSlotMachine } from '../../activities/slot/slotMachine';
import { g } from '../../core/context';
import type { GameKey } from '../../core/games';
import type { Node } from '../../engine';
import { DEAL_POKER_POS, FOLD_POKER_POS } from '../../table/betting/bettingLayout';
import { bettingScene } from '../../table/betting/bettingScene';
import { korrinArrangeCardCountDown } from './KorrinArrangeCardCountDown';
import { KorrinBeanEvent } from './KorrinBeanEvent';
import { korrinCardTypeHelpPanel } from './KorrinCardTypeHelpPanel';
import { KorrinDeal } from './KorrinDeal';
import { korrinSeatArrangeCardAnim } from './KorrinSeatArrangeCardAnim';
import { korrinSeatCard } from './KorrinSeatCard';
import { KorrinTable } from './KorrinTable';
import { korrinBets } from './korrinBets';
import { korrinPots } from './korrinLayout';
import { PlayerSpot } from './PlayerSpot';

/**
 * Each call makes a new set of tiles. A finished arrangement leaves as an event carrying the
 * choice, so the tiles need not know who sends it on.
 */
function tiles() {
  return korrinSeatCard({
    dealPoint: DEAL_POKER_POS,
    foldPoint: FOLD_POKER_POS,
    arranged: (choice) => g.eventCenter.emit(KorrinBeanEvent.EVT_CLI_REQUEST_SYN_ARRANGE_CARD, choice),
  });
}

/** The scene of a game of Korrin's kind. */
export function korrinScene(game: GameKey): Node {
  const deal = new KorrinDeal();
  const countDown = korrinArrangeCardCountDown();
  const table = bettingScene({
    name: 'korrin',
    dealer: 'spine/KorrinTableDealer/KorrinTableDealer',
    bets: korrinBets,
    help: korrinCardTypeHelpPanel(),
    helpIcon: 'icon/tiles',
    totalPotY: 76,
    trustY: 8,
    offerY: 205,
    potPlaces: korrinPots,
    deal,
    // Called per seat, so no two spots share tiles or an arranging animation.
    spot: (seat, bets) => new PlayerSpot(seat, tiles(), bets, korrinSeatArrangeCardAnim()),
    table: (parts) => new KorrinTable(game, { ...parts, deal, countDown }),
    // All tiles come first in the list and all markers after them, rather than seat by seat.
    cards: (spots) => [...spots.map(({ cards }) => cards), ...spots.map(({ marker }) => marker)],
    overAll: [countDown],
  });
  return withSlotMachine(table, 'right');
}
