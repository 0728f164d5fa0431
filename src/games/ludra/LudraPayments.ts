import { g } from '../../core/context';
import type { ChipFlights } from './ChipFlights';
import type { HandTable } from './HandTable';
import type { GameOverRecord, PassRecord } from './LudraBeanEvent';
import type { LudraSeat } from './LudraSeat';

/** What players pay each other in a hand: for every pass, and to the winner. */
export class LudraPayments {
  constructor(
    private readonly table: HandTable,
    private readonly chips: ChipFlights,
    /** What somebody owns by now: the next payment may be known before this one has landed. */
    private readonly chipsOf: (uid: number) => number | undefined,
  ) {}

  /** Who can't lay says so and pays; in double rooms his passes are counted first. */
  showPass(record: PassRecord): void {
    const { table } = this;
    const [payer, receiver] = [table.seats[record.seatId], table.seats[record.seatIdWin]];
    if (!payer) return;
    g.audio.playSound(payer.player?.gender === 'm' ? 'PASS_M' : 'PASS_F');
    if (g.isBackGround) {
      this.showChips(payer);
      this.showChips(receiver);
      this.countPass(record, payer);
      return;
    }
    if (receiver?.isMySelf) table.expectChips(Math.abs(record.deltaChips));
    // whose own tile was the last one pays nobody
    const pay = () => receiver && this.payForPass(record, payer, receiver);
    if (table.isDoubleRoom) payer.showPassBubble(true, () => this.countPass(record, payer, pay));
    else {
      payer.showPassBubble(false, () => this.countPass(record, payer));
      pay();
    }
  }

  /** All losers pay at once; the winner's gain is told once, when the last chips are there. */
  payWinner({ players = [], winnerUid }: GameOverRecord): void {
    const { table } = this;
    const winner = players.find(({ uid }) => uid === winnerUid);
    const winnerSeat = winner && table.seats[winner.seatId];
    const losers = players.filter((player) => player !== winner);
    table.expectChips(0);
    for (const { uid, seatChips } of players) table.showChips(table.seatOf(uid), seatChips);
    for (const { uid, deltaChips } of losers) table.seatOf(uid)?.showLoseChipsLabel(deltaChips);
    if (!winner || !winnerSeat) return;
    const isThere = () => winnerSeat.player?.uid === winnerUid;
    if (isThere()) winnerSeat.playWinHandCardsAnim();
    const payers = losers.flatMap(({ seatId }) => table.seats[seatId] ?? []);
    payers.forEach((payer, i) => {
      const isLast = i === payers.length - 1;
      this.chips.playChipsAnim(payer.place, winnerSeat.place, () => {
        if (isLast && isThere()) winnerSeat.showWinChipsLabel(winner.deltaChips);
      });
    });
  }

  private countPass({ passCount, cardTaem }: PassRecord, payer: LudraSeat, pay?: () => void): void {
    if (this.table.isDoubleRoom) payer.passCount.setCountLabel(passCount, true, pay);
    if (cardTaem && !payer.isMySelf) payer.passedPips.setData(cardTaem, true);
  }

  private payForPass(record: PassRecord, payer: LudraSeat, receiver: LudraSeat): void {
    this.showChips(payer);
    payer.showLoseChipsLabel(record.deltaChips);
    this.chips.playChipsAnim(payer.place, receiver.place, () => {
      if (receiver.player?.uid !== record.uidWin) return;
      receiver.showWinChipsLabel(Math.abs(record.deltaChips));
      this.showChips(receiver);
      // what he wins with the hand is still to come
      if (receiver.isMySelf && this.table.hand.isRunning) this.table.expectChips(0);
    });
  }

  private showChips(seat?: LudraSeat): void {
    const chips = seat?.player && this.chipsOf(seat.player.uid);
    if (chips !== undefined) this.table.showChips(seat, chips);
  }
}
