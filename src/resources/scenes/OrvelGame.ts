/*
 * Describes a poker table with community cards to the shared bettingScene builder and wraps the
 * result with the slot machine on the right. The deal, the community cards and the big-hand call
 * are made up front because each is needed twice: as a part of the scene and as a part of
 * OrvelTable.
 */
import { withSlotMachine } from '../../activities/slot/slotMachine';
import type { Prefab } from '../../engine';
import { bigHandCall } from '../../games/orvel/BigHandCall';
import { cardTypeHelpPanel } from '../../games/orvel/CardTypeHelpPanel';
import { commPoker } from '../../games/orvel/CommPoker';
import { OrvelDeal } from '../../games/orvel/OrvelDeal';
import { OrvelSpot } from '../../games/orvel/OrvelSpot';
import { OrvelTable } from '../../games/orvel/OrvelTable';
import { orvelBets } from '../../games/orvel/orvelBets';
import { COMMUNITY_POKER, orvelPots } from '../../games/orvel/orvelLayout';
import { seatPoker } from '../../games/orvel/SeatPoker';
import { DEAL_POKER_POS, FOLD_POKER_POS } from '../../table/betting/bettingLayout';
import { bettingScene } from '../../table/betting/bettingScene';

/**
 * One object serves all spots, so changing it would move the points for every seat.
 */
const dealerPoints = { dealPoint: DEAL_POKER_POS, foldPoint: FOLD_POKER_POS };

function orvelGame() {
  const deal = new OrvelDeal();
  const common = commPoker(COMMUNITY_POKER);
  const bigHand = bigHandCall();
  const table = bettingScene({
    name: 'orvel',
    dealer: 'spine/OrvelTableDealer/OrvelTableDealer',
    bets: orvelBets,
    help: cardTypeHelpPanel(),
    helpIcon: 'icon/cards',
    hasRules: true,
    totalPotY: 157,
    trustY: -60,
    potPlaces: orvelPots,
    deal,
    // Runs seatPoker anew for each spot, while the points are shared.
    spot: (seat, bets) => new OrvelSpot(seat, seatPoker(dealerPoints), bets),
    // The own parts come after the spread and so replace parts of the same name.
    table: (parts) => new OrvelTable({ ...parts, deal, commPoker: common, bigHandCall: bigHand }),
    overSeats: [bigHand.cover],
    underChips: [common],
    cards: (spots) => spots.map(({ cards }) => cards),
    overTable: [bigHand],
  });
  return withSlotMachine(table, 'right');
}

const scene: Prefab = { create: orvelGame };
export default scene;
