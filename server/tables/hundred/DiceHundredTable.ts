/*
 * Puts the rounds of a dice game into packets for the clients. HundredTable supplies the state,
 * such as the book of bets, the jackpot, the history and the outcome, and the methods here fill in
 * the hooks it leaves to each game. Start, bets and results go to the whole table, while a
 * snapshot is made for one receiver. Results and snapshots share the same statistics of past
 * throws and popular places.
 */
import { DiceHundredStatus, DiceRegion, diceHundredTablePackets } from '../../../src/protocol/games/diceHundred';
import { HundredStatus } from '../../../src/protocol/games/korrinHundred';
import type { World } from '../../contract';
import type { Bet } from '../../rules/hundred/BetBook';
import { type Dice, diceHundred } from '../../rules/hundred/diceHundred';
import type { Settled } from '../../rules/hundred/settle';
import type { Member, Seat } from '../Member';
import type { TableOptions } from '../TableCompany';
import { BET_TIME, HundredTable, type Opened } from './HundredTable';
import { champions, paidTo, resultOf, sharedWith } from './results';

const TIMES = { opening: 2, grace: 0.5, reveal: 1, result: 14, emptyResult: 14 };
const POPULAR = 3;

/**
 * A status not listed here is shown as WAITING in the snapshot.
 */
const STATUS: Partial<Record<number, number>> = {
  [HundredStatus.BETTING]: DiceHundredStatus.BETTING,
  [HundredStatus.SHOWING]: DiceHundredStatus.SHOWING,
};

/** Three dice under a bowl, and a board of 29 places to bet on them. */
export class DiceHundredTable extends HundredTable<typeof diceHundredTablePackets, Dice> {
  constructor(world: World, options: TableOptions) {
    super(world, diceHundredTablePackets, options, diceHundred, TIMES);
  }

  /** What players say comes in under another id than it goes out. */
  override receive(member: Member, command: number, body: Uint8Array): void {
    const { EVT_CLI_REQ_TABLE_BROADCAST: said, EVT_USER_TABLE_BROADCAST: told } = this.protocol;
    // Only the number is swapped; the body goes on as it came, so both packets must have the same
    // layout.
    super.receive(member, command === said.command ? told.command : command, body);
  }

  protected tellStart(): void {
    // The seventh round at table 23001 gets the play id "23001-7".
    this.broadcast(this.protocol.EVT_BROADCAST_GAME_START, {
      playId: `${this.tid}-${this.roundCount}`,
      players: this.seated.map(({ account, seatId }) => ({
        uid: account.uid,
        seatId,
        userChips: account.chips,
        multipleBet: this.repeatsOf(account),
      })),
    });
  }

  protected override tellOpening(): void {
    this.broadcast(this.protocol.EVT_BROADCAST_START_BET, { betTime: BET_TIME, betLevels: this.chipValues });
  }

  protected tellBet({ account, seatId }: Seat, { regionId, chips }: Bet): void {
    // `betChips` is this one bet, `regionBetChips` what the player has on the region.
    this.broadcast(this.protocol.EVT_BROADCAST_BETTED, {
      uid: account.uid,
      seatId,
      regionId,
      multipleBet: this.repeatsOf(account),
      betChips: chips,
      regionBetChips: this.betOn(regionId, account.uid),
      userChips: account.chips,
    });
  }

  protected tellResult(regions: readonly Settled[], opened: Opened | undefined): void {
    // Odds of 0 mark a region that lost; it appears in neither the fees nor the regions of the
    // result.
    const hits = regions.filter(({ odds }) => odds > 0);
    const fees = hits.filter(({ fee }) => fee > 0);
    // Goes out even if no fee was due, with an empty list. The opened chips are added back on, so
    // clients first see the pot before its opening: 3000 left and 2000 opened are told as 5000.
    this.broadcast(this.protocol.EVT_DICE_BROADCAST_GAME_POT_FEE, {
      pots: fees.map(({ regionId, fee }) => ({ regionId, potchips: fee })),
      potchips: this.jackpot.chips + (opened?.chips ?? 0),
    });
    // Told between the fees and the result, and only in a round that opened the jackpot.
    if (opened) {
      this.broadcast(this.protocol.EVT_DICE_BROADCAST_GAME_GET_POT, {
        potChips: opened.chips,
        regions: [{ regionid: opened.regionId }],
        winChips: opened.chips,
        ...sharedWith(this.seated, opened.shares),
        maxWinPlayers: champions(opened.shares, (uid) => this.world.accounts.byUid(uid)),
      });
    }
    // Needs the outcome still in place, so this must run before the next round clears it. The list
    // of payments is worked out from all regions, losing ones included, unlike the list of
    // regions.
    this.broadcast(this.protocol.EVT_BROADCAST_GAME_OVER, {
      dices: this.outcome!,
      regions: hits.map((region) => {
        const { winChips, players } = resultOf(region, this.seated);
        const { regionId, odds, fee } = region;
        return { regionId, odds, potFee: fee, regionWinChips: winChips, players };
      }),
      players: paidTo(this.seated, regions),
      ...this.habitsOfDice,
    });
  }

  protected historyRow(dice: Dice): unknown {
    return dice;
  }

  protected drawnFor(_dice: Dice, regionId: number) {
    // The region stands for itself, whatever the dice show.
    return { regionId: [regionId] };
  }

  protected snapshotFor(receiver: Member) {
    const { account } = receiver;
    // Fetched once and used twice below, so that `players` and `potInfo` name the same people in
    // the same order.
    const players = this.showPeople(receiver);
    const { room } = this;
    // chipFor counts from 1, hence the minus one for the default bet: chip 1 is the first of
    // chipValues.
    return {
      classId: room.classId,
      tid: this.tid,
      tableName: '',
      tableType: room.tableType,
      startTime: 0,
      betTime: BET_TIME,
      multipleBet: this.repeatsOf(account),
      leftBetTime: this.betTimeLeft,
      defaultBet: this.chipValues[this.chipFor(account) - 1]!,
      betLevels: this.chipValues,
      playStatus: STATUS[this.status] ?? DiceHundredStatus.WAITING,
      players,
      regions: this.book.regionIds.map((regionId) => ({
        regionId,
        totalBet: this.book.totalOn(regionId),
        players: this.seated.flatMap(({ account: { uid } }) => {
          const betChips = this.betOn(regionId, uid);
          // Seated players without a bet on the region are left out instead of being listed with
          // 0.
          return betChips ? [{ uid, betChips }] : [];
        }),
      })),
      pot: this.jackpot.chips,
      potInfo: players.map(({ uid }) => ({ uid, vip_level: 0, card_back_id: 0, head_wear_id: 0 })),
      ...this.habitsOfDice,
    };
  }

  private get habitsOfDice() {
    // Counts the kept throws on which the region would have paid. If BIG paid on four of ten rows,
    // bigCount is 4 and totalCount 10.
    const isHit = (regionId: number) => this.history.filter((dice) => this.rules.oddsOf(dice, regionId) > 0).length;
    // Sorts a copy, because sorting in place would reorder the book's own list. Equal totals keep
    // their order: with 500, 0, 900 and 200 on regions 1 to 4 the popular ones are 3, 1 and 4, and
    // without bets simply the first three.
    const byBets = [...this.book.regionIds].sort((a, b) => this.book.totalOn(b) - this.book.totalOn(a));
    return {
      popularRegions: byBets.slice(0, POPULAR),
      bigCount: isHit(DiceRegion.BIG),
      totalCount: this.history.length,
      smallCount: isHit(DiceRegion.SMALL),
    };
  }
}
