import { Component } from '../../engine';
import type { Tile } from '../../shared/domino';
import type { SearchLight } from '../../table/SearchLight';
import type { EndBanner } from './EndBanner';
import type { HandTable } from './HandTable';
import type { GameOverRecord } from './LudraBeanEvent';
import type { LudraOutCards } from './LudraOutCards';
import type { LudraPayments } from './LudraPayments';
import { LudraTableUIConfig } from './ludraLayout';
import type { OpenHands } from './OpenHands';

export interface ShowdownParts {
  searchLight: SearchLight;
  outCards: LudraOutCards;
  openHands: OpenHands;
  banner: EndBanner;
}

const BLOCKED = 1;
/** Seconds from the end of the last move. */
const BANNER = 0.5;
/** What it was won with can be read until the chips have come. */
const WON_WITH = 3;
const TIMES = {
  blocked: { chips: 2.3, close: 4.3 },
  won: { winner: 2.6, chips: 4.3, close: 6.3 },
};

const timesOf = ({ endOdds }: GameOverRecord) => (endOdds === BLOCKED ? TIMES.blocked : TIMES.won);

/** How long the end of a hand is shown. */
export const secondsToSee = (record: GameOverRecord): number => timesOf(record).close;

/** The end of a hand: what it was won with, what the others still held, and the chips that go to the winner. */
export class LudraShowdown extends Component {
  constructor(
    private readonly table: HandTable,
    private readonly parts: ShowdownParts,
    private readonly payments: LudraPayments,
  ) {
    super();
  }

  reset(): void {
    this.unscheduleAll();
    this.parts.openHands.clear();
    this.parts.banner.hide();
  }

  /** `paid` is told when the chips fly: nobody plays any more. */
  play(record: GameOverRecord, lastTile: Tile, paid: () => void): void {
    const { table, parts } = this;
    const { chips, close } = timesOf(record);
    this.scheduleOnce(
      () => parts.banner.playTotalOddsTips(record.endOdds, record.endOdds === BLOCKED ? 0 : WON_WITH),
      BANNER,
    );
    if (record.endOdds === BLOCKED) {
      parts.outCards.reset();
      this.scheduleOnce(() => parts.openHands.show(record.players ?? [], table.seats), chips);
    } else {
      parts.outCards.showOverCard(record.endOdds, lastTile);
      this.scheduleOnce(() => this.lightUp(record), TIMES.won.winner);
    }
    this.scheduleOnce(() => {
      paid();
      this.payments.payWinner(record);
    }, chips);
    this.scheduleOnce(() => table.closeHand(record), close);
  }

  /** From the banner to the chips everybody looks at the winner. */
  private lightUp({ winnerUid }: GameOverRecord): void {
    const seat = this.table.seatOf(winnerUid);
    if (!seat) return;
    this.parts.searchLight.turnTo(LudraTableUIConfig().searchLight![seat.place]!);
    seat.playWinHandCardsAnim();
    this.parts.outCards.beat();
  }
}
