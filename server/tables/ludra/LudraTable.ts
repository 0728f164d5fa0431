/*
 * Runs the hands of a Ludra table from the deal to the payment. After the start each turn is
 * announced by `ask`; it ends with a tile laid or, where none fits, with a pass made by the table.
 * Both lead to `goOn`, which asks the next player or finishes the hand. `isOpen` is set when a
 * turn begins and cleared when it ends, and `turnBeganAt` lets a renewed turn keep its old
 * deadline. Start, turn and lay are broadcast with contents made for each receiver.
 */
import { tableTypes } from '../../../src/protocol/gameFacts';
import { LudraPlayStatus, LudraProtocol } from '../../../src/protocol/games/ludra';
import { doubleSixSet } from '../../../src/shared/domino';
import { randomInt, shuffled } from '../../../src/shared/random';
import type { World } from '../../contract';
import { botMove } from '../../rules/ludra/botMove';
import { BLOCKED_ODDS } from '../../rules/ludra/chain';
import { LudraHand, type LudraPlayer, TILES_EACH } from '../../rules/ludra/LudraHand';
import { lossOf, passPrice, type Stakes } from '../../rules/ludra/stakes';
import { expFor, type Member, type Seat } from '../Member';
import { type Participant, PurseTable } from '../PurseTable';
import type { TableOptions } from '../TableCompany';

/** Seconds for a turn, as the clients show them. */
const DISCARD_TIME = 12;

/** Seconds the clients take to show something. */
const SHOWN = {
  /** The start animation and the deal. */
  start: 4,
  /** Somebody without a fitting tile is passed for. */
  pass: 1.5,
  /** Grace for the way of an answer that was given in time. */
  answer: 0.5,
  end: 12.5,
};

/** A Ludra table: four chairs, seven tiles each. The winner leads the next hand. */
export class LudraTable extends PurseTable<typeof LudraProtocol, LudraPlayer, LudraHand> {
  /**
   * Clock time in milliseconds. It is set only when a turn is announced, so waiting anew for the
   * same player doesn't prolong his turn.
   */
  private turnBeganAt = 0;

  constructor(world: World, options: TableOptions) {
    super(world, LudraProtocol, options);
  }

  // ---- a hand ----

  protected startHand(players: readonly Seat[]): void {
    // The order matters: seat i gets player i of the hand, and the first seat leads.
    const seats = this.inPlayingOrder(players);
    this.hand = new LudraHand(seats.length, shuffled(doubleSixSet, this.world.random));
    this.participants = seats.map((seat, i) => ({ seat, player: this.hand!.players[i]! }));
    this.bankerSeatId = seats[0]!.seatId;
    this.broadcast(LudraProtocol.EVT_BROADCAST_GAME_START, (receiver) => ({
      handId: this.nextHandId(),
      bankerSeatId: this.bankerSeatId,
      blind: this.room.blind,
      pot: 0,
      leftCardCount: this.hand!.tilesLeft,
      players: this.participants.map(({ seat, player }) => ({
        ...chipsOf(seat),
        ...tilesFor(seat, player, receiver),
      })),
      computeCardCounts: this.seenBy(receiver),
    }));
    // The first turn waits until the clients have shown the deal.
    this.next(SHOWN.start, () => this.ask());
  }

  private ask(): void {
    const hand = this.hand!;
    const { seat } = this.speaker!;
    const suggestCards = hand.playableTiles();
    // Set before the broadcast, which carries it as the time stamp.
    this.turnBeganAt = this.world.clock.now();
    this.isOpen = true;
    // Which tiles fit is told to the speaker alone; the others would learn from it what he holds.
    this.broadcast(LudraProtocol.EVT_BROADCAST_SPEAK, (receiver) => ({
      uid: seat.account.uid,
      seatId: seat.seatId,
      ...(seat.account.uid === receiver ? { isSelf: 1, suggestCards } : { isSelf: 0 }),
      timeStamp: this.turnBeganAt,
    }));
    if (suggestCards.length > 0) this.awaitMove();
    else this.next(SHOWN.pass, () => this.passFor());
  }

  /** The more there is to choose from, the longer a bot takes: from 1 to 2.5 seconds. */
  protected get thinkingTime(): number {
    // One fitting tile gives 10 to 16 tenths of a second, four or more give 10 to 25.
    const choices = Math.min(4, this.hand!.playableTiles().length);
    return randomInt(10, 13 + 3 * choices, this.world.random) / 10;
  }

  protected get answerTime(): number {
    // What is left of the turn in seconds: 5 seconds after it began, 12 + 0.5 - 5 = 7.5.
    return DISCARD_TIME + SHOWN.answer - (this.world.clock.now() - this.turnBeganAt) / 1000;
  }

  /**
   * Does nothing when there is no hand or the bot finds no move.
   */
  protected playFor(): void {
    const move = this.hand && botMove(this.hand, this.world.random);
    if (move) this.lay(move.card, move.cardPos);
  }

  private lay(card: number, cardPos: number): boolean {
    const hand = this.hand!;
    // Taken before the tile is laid, while the speaker is still the one who lays it.
    const { seat, player } = this.speaker!;
    // A refused tile leaves the turn open and is not broadcast; the caller decides what to answer.
    if (!hand.lay(card, cardPos)) return false;
    this.isOpen = false;
    this.broadcast(LudraProtocol.EVT_BROADCAST_DISCARD, (receiver) => ({
      ...chipsOf(seat),
      card,
      cardPos,
      cardCount: player.tiles.length,
      ...(seat.account.uid === receiver ? { isSelf: 1, selfCards: player.tiles } : { isSelf: 0 }),
      outCards: hand.chain,
      computeCardCounts: this.seenBy(receiver),
    }));
    this.goOn();
    return true;
  }

  private passFor(): void {
    const hand = this.hand!;
    const { seat, player } = this.speaker!;
    // Who laid the last tile is paid by the one who can't follow. He is looked up before `pass`
    // changes the hand.
    const paid = this.participantOf(hand.lastToLay)!.seat;
    hand.pass();
    this.isOpen = false;
    // Paid before the broadcast, so the packet shows the chips of both as they are afterwards,
    // along with the amount that really changed hands.
    const deltaChips = this.pay(seat, paid, passPrice(this.stakes));
    this.broadcast(LudraProtocol.EVT_BROADCAST_PASS, {
      ...chipsOf(seat),
      uidWin: paid.account.uid,
      seatIdWin: paid.seatId,
      seatChipsWin: paid.chips,
      userChipsWin: paid.account.chips,
      deltaChips,
      passCount: this.passesOf(seat),
      cardTaem: player.passedOn,
    });
    this.goOn();
  }

  /**
   * Ends the hand as soon as it has a result; otherwise the turn goes on to the next speaker.
   */
  private goOn(): void {
    if (this.hand!.end) this.finish(this.hand!.end);
    else this.ask();
  }

  private finish({ winner, endOdds }: { winner: LudraPlayer; endOdds: number }): void {
    const champion = this.participantOf(winner)!;
    // The payment comes first, because the results below read the chips from the accounts.
    const won = this.payWinner(champion, endOdds);
    const results = this.participants.map(({ seat, player }) => {
      const deltaExp = expFor(player === winner);
      this.noteHand(seat.account.uid, deltaExp, {
        hasWon: player === winner,
        won: won.get(seat) ?? 0,
        endOdds,
      });
      return {
        ...chipsOf(seat),
        userName: seat.account.name,
        gender: seat.account.gender,
        pic: seat.account.picture,
        deltaChips: won.get(seat) ?? 0,
        deltaExp,
        cardsTaem: player.tiles.length,
        cards: player.tiles,
      };
    });
    this.broadcast(LudraProtocol.EVT_BROADCAST_GAME_OVER, {
      endOdds,
      winnerUid: champion.seat.account.uid,
      players: results,
      passPlayers: this.participants.map(({ seat }) => ({ uid: seat.account.uid, passCount: this.passesOf(seat) })),
    });
    // The winner's chair is kept for the next hand and is what snapshots show during the pause.
    this.bankerSeatId = champion.seat.seatId;
    // A blocked hand has a pause two seconds shorter: 10.5 instead of 12.5.
    this.endHand(endOdds === BLOCKED_ODDS ? SHOWN.end - 2 : SHOWN.end);
  }

  /** Answers what everybody has won by it. */
  private payWinner(champion: Participant<LudraPlayer>, endOdds: number): Map<Seat, number> {
    const won = new Map<Seat, number>();
    for (const { seat, player } of this.participants) {
      if (seat === champion.seat) continue;
      // `pay` answers what was really paid, which can be less than the loss when the loser has too
      // little. If three losers pay 100, 200 and 50, they are noted with -100, -200 and -50 and
      // the winner with 350, so the sum is always zero.
      const lost = this.pay(seat, champion.seat, lossOf(player, endOdds, this.stakes));
      won.set(seat, -lost);
      won.set(champion.seat, (won.get(champion.seat) ?? 0) + lost);
    }
    return won;
  }

  // ---- players who act, leave and come back ----

  protected hear(member: Member, command: number, body: Uint8Array): void {
    if (command !== LudraProtocol.EVT_CLI_DISCARD.command) return;
    const { record } = LudraProtocol.EVT_CLI_DISCARD.read(body);
    const { seat } = member;
    // The checks go from left to right, so a tile is laid only for who is on turn. When one of
    // them fails the member gets a snapshot, which puts his client's picture of the table right
    // again.
    if (record && seat && this.isOnTurn(seat) && this.lay(record.card, record.cardPos))
      this.attendance.playsHimself(seat);
    else this.sendSnapshot(member);
  }

  /** Who has no fitting tile is passed for already. */
  protected override renewTurn(seat: Seat): void {
    if (this.hand && this.hand.playableTiles().length > 0) super.renewTurn(seat);
  }

  /**
   * Also works between hands: the chain and the counts are then empty and no tiles are left.
   */
  protected snapshotFor(receiver: Member) {
    const { hand, room } = this;
    return {
      classId: room.classId,
      tid: this.tid,
      tableType: room.tableType,
      tableLevel: 0,
      maxSeat: this.seats.length,
      minBuyIn: room.forbiddenPlayChips,
      blind: room.blind,
      bankerSeatId: this.bankerSeatId,
      speakTime: DISCARD_TIME,
      discardTime: DISCARD_TIME,
      startCardCount: TILES_EACH,
      leftCardCount: hand?.tilesLeft ?? 0,
      pot: 0,
      players: this.seated.map((seat) => ({
        ...this.describe(seat),
        trustStatus: Number(seat.isTrusted),
        ...this.inHand(seat, receiver.uid),
      })),
      outCards: hand?.chain ?? [],
      computeCardCounts: hand ? this.seenBy(receiver.uid) : [],
      passPlayers: this.seated.map((seat) => ({
        uid: seat.account.uid,
        passCount: this.passesOf(seat),
      })),
      timeStamp: this.turnBeganAt,
      syncTimeStamp: receiver.askedAt,
      passCardCounts: this.seated.map((seat) => ({
        uid: seat.account.uid,
        cardTaem: this.participantOn(seat)?.player.passedOn ?? [],
      })),
    };
  }

  private inHand(seat: Seat, receiver: number) {
    // Who sits at the table but was not dealt in has no participant, and so no tiles and no turn.
    const participant = this.participantOn(seat);
    if (!participant) return { playStatus: LudraPlayStatus.NONE };
    const isSpeaking = this.isOnTurn(seat);
    return {
      playStatus: isSpeaking ? LudraPlayStatus.SPEAKING : LudraPlayStatus.WAITING,
      ...tilesFor(seat, participant.player, receiver),
      suggestCard: isSpeaking ? this.hand!.playableTiles() : undefined,
    };
  }

  // ---- helpers ----

  /** Normal rooms don't count them: there a count would make the clients show the payment twice. */
  private passesOf(seat: Seat): number {
    return this.stakes.isDouble ? (this.participantOn(seat)?.player.passes ?? 0) : 0;
  }

  private get stakes(): Stakes {
    return { blind: this.room.blind, isDouble: this.room.tableType === tableTypes.LUDRA_DOUBLE };
  }

  /**
   * Needs a running hand. An onlooker has no participant, so the hand is asked without a player.
   */
  private seenBy(uid: number) {
    const participant = this.participants.find(({ seat }) => seat.account.uid === uid);
    return this.hand!.seenBy(participant?.player);
  }
}

/** Everything a Ludra player owns is at stake, so his seat shows all of it. */
function chipsOf({ account, seatId }: Seat) {
  return { uid: account.uid, seatId, seatChips: account.chips, userChips: account.chips };
}

/**
 * Everybody may know how many tiles a player holds; the tiles themselves are filled in for their
 * owner only.
 */
function tilesFor(seat: Seat, player: LudraPlayer, receiver: number) {
  const isSelf = seat.account.uid === receiver;
  return { cardCount: player.tiles.length, isSelf: Number(isSelf), cards: isSelf ? player.tiles : undefined };
}
