/*
 * Plays the end of a hand from a single record, on a timetable counted from its arrival: tiles
 * open, markers go, values appear, pots are divided, and the table is cleared. The winners and the
 * hands to show are worked out once, and the later steps share them. The steps that show tiles and
 * values look up the spot by uid when they run, so a player without a spot by then is passed over.
 */
import { g } from '../../core/context';
import { KorrinCardType } from '../../protocol/games/korrinCodes';
import type { HandTable } from '../../table/betting/BettingHand';
import { BettingShowdown } from '../../table/betting/BettingShowdown';
import type { KorrinArranging } from './KorrinArranging';
import type { GameOverRecord } from './KorrinBeanEvent';
import type { KorrinHand, KorrinParts } from './KorrinHand';
import type { PlayerSpot } from './PlayerSpot';

type Result = GameOverRecord['players'][number];

/** Seconds after the end of the hand. */
const END = { tiles: 0.5, markersGone: 0.8, values: 1, pots: 2, clear: 3 };
/** The tiles of the others, from beside their heads to where everybody can read them. */
const COME_FORWARD = 0.25;
/** The table stays a little longer for each pot. */
const POT_SEEN = 2.5;

/** The end of a hand: everybody shows his tiles, and the pots go to who won them. */
export class KorrinShowdown extends BettingShowdown<PlayerSpot, KorrinHand, KorrinParts> {
  protected readonly ownWinPoint = { x: 0, y: 30 };

  constructor(
    table: HandTable,
    hand: KorrinHand,
    parts: KorrinParts,
    private readonly arranging: KorrinArranging,
  ) {
    super(table, hand, parts);
  }

  override play({ players, pots }: GameOverRecord): void {
    const chipsOf = (winner: number) => players.find(({ uid }) => uid === winner)?.seatChips;
    // Each winner takes along the chips at his seat from the list of players; they stay undefined
    // if he isn't in it.
    const winners = pots.map(({ winPlayerCounts }) =>
      winPlayerCounts.map((winner) => ({ ...winner, seatChips: chipsOf(winner.uid) })),
    );
    // Only complete hands of four that are marked to be shown get through, which is why layOpen
    // below can take the cards as given.
    const shown = players.filter(({ showCards, cards }) => showCards === 1 && cards?.length === 4);
    this.arranging.end();
    this.endHand(winners);
    this.scheduleOnce(() => shown.forEach((player) => this.layOpen(player)), END.tiles);
    this.scheduleOnce(() => this.arranging.reset(), END.markersGone);
    this.scheduleOnce(() => this.showValues(shown), END.values);
    this.scheduleOnce(() => this.hand.moves.add((done) => this.dividePots(winners, players, done)), END.pots);
    // One pot gives 3 + 2.5 = 5.5 seconds, three pots give 10.5.
    this.scheduleOnce(() => this.table.clearAfterHand(), END.clear + POT_SEEN * pots.length);
  }

  protected override showWin(spot: PlayerSpot, uid: number): void {
    super.showWin(spot, uid);
    // A hand that isn't open gets no light, and one that already shines gets no second, so winning
    // several pots does no harm.
    spot.cards.shine();
  }

  private layOpen({ uid, cards }: Result): void {
    const spot = this.hand.spotOf(uid);
    if (!spot) return;
    spot.cards.layOpen(cards!);
    // This has to follow layOpen: the spot names the place in front only once its tiles count as
    // open.
    spot.placeCards(COME_FORWARD);
  }

  private showValues(players: readonly Result[]): void {
    for (const player of players) this.hand.spotOf(player.uid)?.cards.showValue(player, { isSilent: true });
    // The values appear silently, and one sound at most follows for the whole table, however many
    // special hands there are.
    const isSpecial = players.some(({ cardType }) => cardType > KorrinCardType.TYPE_KARTU_BIASA);
    if (isSpecial) g.audio.playSound('KORRIN_SPECIAL_CARD_TYPE');
  }
}
