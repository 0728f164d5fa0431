import { withSlotMachine } from '../../activities/slot/slotMachine';
import { g } from '../../core/context';
import type { Prefab } from '../../engine';
import { korrinArrangeCardCountDown } from '../../games/korrin/KorrinArrangeCardCountDown';
import { KorrinBeanEvent } from '../../games/korrin/KorrinBeanEvent';
import { korrinCardTypeHelpPanel } from '../../games/korrin/KorrinCardTypeHelpPanel';
import { KorrinDeal } from '../../games/korrin/KorrinDeal';
import { korrinSeatArrangeCardAnim } from '../../games/korrin/KorrinSeatArrangeCardAnim';
import { korrinSeatCard } from '../../games/korrin/KorrinSeatCard';
import { KorrinTable } from '../../games/korrin/KorrinTable';
import { korrinBets } from '../../games/korrin/korrinBets';
import { korrinPots } from '../../games/korrin/korrinLayout';
import { PlayerSpot } from '../../games/korrin/PlayerSpot';
import { DEAL_POKER_POS, FOLD_POKER_POS } from '../../table/betting/bettingLayout';
import { bettingScene } from '../../table/betting/bettingScene';

function tiles() {
  return korrinSeatCard({
    dealPoint: DEAL_POKER_POS,
    foldPoint: FOLD_POKER_POS,
    arranged: (choice) => g.eventCenter.emit(KorrinBeanEvent.EVT_CLI_REQUEST_SYN_ARRANGE_CARD, choice),
  });
}

function korrinGame() {
  const deal = new KorrinDeal();
  const countDown = korrinArrangeCardCountDown({
    confirm: () => g.eventCenter.emit(KorrinBeanEvent.EVT_CLI_REQUEST_CONFIRM_ARRANGE_CARD),
  });
  const table = bettingScene({
    name: 'korrin',
    dealer: 'spine/KorrinTableDealer/KorrinTableDealer',
    bets: korrinBets,
    help: korrinCardTypeHelpPanel(),
    helpIcon: 'icon/tiles',
    totalPotY: 76,
    offerY: 205,
    potPlaces: korrinPots,
    deal,
    spot: (seat, bets) => new PlayerSpot(seat, tiles(), bets, korrinSeatArrangeCardAnim()),
    table: (parts) => new KorrinTable({ ...parts, deal, countDown }),
    cards: (spots) => [...spots.map(({ cards }) => cards), ...spots.map(({ marker }) => marker)],
    overAll: [countDown],
  });
  return withSlotMachine(table, 'right');
}

const scene: Prefab = { create: korrinGame };
export default scene;
