import { BANKER_REGION, HundredStatus, korrinHundredTablePackets } from '../../../src/protocol/games/korrinHundred';
import type { World } from '../../contract';
import type { Bet } from '../../rules/hundred/BetBook';
import { korrinHundred } from '../../rules/hundred/korrinHundred';
import type { Settled } from '../../rules/hundred/settle';
import type { Arrangement } from '../../rules/korrin/arrangements';
import type { Member, Seat } from '../Member';
import type { TableOptions } from '../TableCompany';
import { BET_TIME, HundredTable, type Opened } from './HundredTable';
import { champions, paidTo, resultOf, sharedWith, sumUp } from './results';

const TIMES = { opening: 1.6, grace: 0.4, reveal: 4.4, result: 12, emptyResult: 10 };

/** Four hands of Korrin against the banker's. */
export class KorrinHundredTable extends HundredTable<typeof korrinHundredTablePackets, readonly Arrangement[]> {
  constructor(world: World, options: TableOptions) {
    super(world, korrinHundredTablePackets, options, korrinHundred, TIMES);
  }

  protected tellStart(): void {
    this.broadcast(this.protocol.EVT_BROADCAST_GAME_START, {
      handId: `${this.tid}-${this.roundCount}`,
      dealerUid: 0,
      totalPlayerCount: this.crowdSize,
      players: this.seated.map(({ account }) => ({
        uid: account.uid,
        multiple: this.repeatsOf(account),
        userChips: account.chips,
        maxBetChips: this.mostEach,
        regionMaxBet: this.mostOnRegion,
        recommendBet: this.chipFor(account),
      })),
    });
  }

  protected tellBet({ account, seatId }: Seat, { regionId, chips }: Bet): void {
    this.broadcast(this.protocol.EVT_BROADCAST_RAISE, {
      uid: account.uid,
      seatId,
      regionId,
      regionBetChips: this.book.totalOn(regionId),
      userChips: account.chips,
      betChips: chips,
      userRegionChips: this.betOn(regionId, account.uid),
      maxBetChips: this.mostEach,
      multiple: this.repeatsOf(account),
    });
  }

  protected tellResult(regions: readonly Settled[], opened: Opened | undefined): void {
    const byUid = (uid: number) => this.world.accounts.byUid(uid);
    if (opened) {
      this.broadcast(this.protocol.EVT_BROADCAST_POT, {
        potChips: opened.chips,
        regionId: opened.regionId,
        winChips: opened.chips,
        ...sharedWith(this.seated, opened.shares),
        maxWinPlayers: champions(opened.shares, byUid),
      });
    }
    const [banker, ...hands] = [this.outcome!.at(-1)!, ...this.outcome!];
    this.broadcast(this.protocol.EVT_BROADCAST_GAME_OVER, {
      potChips: this.jackpot.chips,
      regions: [
        ...regions.map((region) => ({
          regionId: region.regionId,
          odds: region.odds,
          potFee: region.fee,
          ...resultOf(region, this.seated),
          ...hands[region.regionId]!,
        })),
        { regionId: BANKER_REGION, ...banker },
      ],
      maxWinPlayers: champions(sumUp(regions.map(({ results }) => results)), byUid),
      players: paidTo(this.seated, regions),
    });
  }

  protected historyRow(hands: readonly Arrangement[]): unknown {
    return [...this.rules.appeal.keys()].map((regionId) => ({
      id: regionId + 1,
      isWin: Number(this.rules.oddsOf(hands, regionId) > 0),
    }));
  }

  protected drawnFor(hands: readonly Arrangement[], regionId: number) {
    return { card: hands[regionId]!.cards.join(',') };
  }

  protected snapshotFor(receiver: Member) {
    const { account } = receiver;
    const { room, status } = this;
    const isOpen = status === HundredStatus.SHOWING;
    return {
      classId: room.classId,
      tid: this.tid,
      tableName: '',
      readyTime: 0,
      betTime: BET_TIME,
      lastBetTime: this.betTimeLeft,
      multiple: this.repeatsOf(account),
      maxBetChips: this.mostEach,
      totalPlayerCount: this.crowdSize,
      potChips: this.jackpot.chips,
      uidDealer: 0,
      tableStatus: status,
      bets: this.chipValues,
      recommendBet: this.chipFor(account),
      regions: [...this.rules.appeal.keys(), BANKER_REGION].map((regionId) => ({
        regionId,
        totalBet: this.book.totalOn(regionId),
        myBet: this.betOn(regionId, account.uid),
        ...(isOpen ? this.outcome![regionId]! : {}),
      })),
      players: this.showPeople(receiver),
    };
  }
}
