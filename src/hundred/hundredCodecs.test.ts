/*
 * Feeds packets to the dice and Korrin codecs and checks what they make of them. Each test writes
 * a plain record with the packet's own `write`, hands it to the codec through `hear`, and looks at
 * the first event that comes out or at the player's chips in `g.user`. The core is started before
 * each test, and that shared context also tells the codecs who the player is.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '../../tests/harness/startCore';
import { g } from '../core/context';
import { type EventName, TableBeanEvent } from '../core/events';
import type { Packet } from '../protocol';
import { DiceHundredProtocol as Dice, DiceHundredStatus, diceRegions } from '../protocol/games/diceHundred';
import { HundredStatus, KorrinHundredProtocol as Korrin } from '../protocol/games/korrinHundred';
import type { TableCodec } from '../table/traffic/TableCodec';
import { diceHundredEvents } from './dice/DiceHundredBeanEvent';
import { diceHundredCodec } from './dice/diceHundredCodec';
import { korrinHundredEvents } from './korrin/KorrinHundredBeanEvent';
import { korrinHundredCodec } from './korrin/korrinHundredCodec';
import type { GameOverRecord, HundredEventData } from './records';

/**
 * The packets below use this uid for the player himself; any other uid stands for somebody else at
 * the table.
 */
const OWN = 7;

beforeEach(() => {
  startCore();
  g.user.uid = OWN;
});

/** What the shared table hears when a packet comes in. */
function hear<Name extends keyof HundredEventData>(
  codec: TableCodec,
  event: EventName,
  { command, write }: Packet<unknown, never>,
  record: object,
): HundredEventData[Name] {
  // The codec is set up and the table reported ready before the listener is added, so `heard`
  // holds just what the packet brings about. `Name` can't be checked against `event`, so each
  // caller has to name the same event twice.
  codec.init();
  g.eventCenter.emit(TableBeanEvent.EVT_TABLE_READY_STATUS, { ready: true });
  const heard: unknown[] = [];
  g.eventCenter.on(event, (data) => void heard.push(data), codec);
  // The cast lets one helper take records of every packet, but the compiler no longer notices a
  // missing or misspelt field in them.
  codec.onPacketReceived(command, write(record as never));
  // Undefined when the event didn't come; later events of the same name are ignored.
  return heard[0] as HundredEventData[Name];
}

/**
 * A region with somebody else's 100 and the own 5 on it. The total of 900 is deliberately not
 * their sum, so a total that was added up from the players would show.
 */
const onBoard = {
  regionId: 14,
  totalBet: 900,
  players: [
    { uid: 3, betChips: 100 },
    { uid: OWN, betChips: 5 },
  ],
};

// The two games number their states differently. Regions are expected only while bets are open,
// although each case sends the same `onBoard`; of its players just the own 5 is kept, as `myBet`.
test.each([
  [DiceHundredStatus.IDLE, HundredStatus.SHOWING, []],
  [DiceHundredStatus.SHAKING, HundredStatus.SHOWING, []],
  [DiceHundredStatus.BETTING, HundredStatus.BETTING, [{ regionId: 14, totalBet: 900, myBet: 5 }]],
  [DiceHundredStatus.SHOWING, HundredStatus.WAITING, []],
])('a dice table in state %i is shown in state %i', (playStatus, tableStatus, regions) => {
  const told = { playStatus, betLevels: [1, 5, 10], defaultBet: 10, regions: [onBoard], pot: 77, players: [] };
  const snapshot = hear<'EVT_SVR_LOGIN_SUCCESS'>(
    diceHundredCodec(),
    diceHundredEvents.EVT_SVR_LOGIN_SUCCESS,
    Dice.EVT_SVR_LOGIN_SUCC,
    told,
  );
  // `recommendBet` is a place in the list counted from one, not an amount: the default of 10 is
  // third in [1, 5, 10], hence 3.
  expect(snapshot).toMatchObject({ tableStatus, regions, bets: [1, 5, 10], recommendBet: 3, potChips: 77 });
});

const regionOf = ({ regions }: GameOverRecord, id: number) => regions.find(({ regionId }) => regionId === id);

test('both games tell a result alike: every region, but for those that were hit without a bet on them', () => {
  const players = [{ uid: OWN, winChips: 97 }];
  const dice = hear<'EVT_BROADCAST_GAME_OVER'>(
    diceHundredCodec(),
    diceHundredEvents.EVT_BROADCAST_GAME_OVER,
    Dice.EVT_BROADCAST_GAME_OVER,
    {
      dices: [1, 2, 1],
      regions: [
        { regionId: 14, odds: 50, potFee: 3, regionWinChips: 100, players },
        { regionId: 2, odds: 1, potFee: 0, regionWinChips: 0, players: [] },
      ],
      players: [],
    },
  );
  // Three kinds of region meet here: 14 was hit with a bet on it, 2 was hit with nobody on it and
  // must be missing, and the rest aren't in the packet but must be filled in, in the order of
  // `diceRegions`.
  expect(dice.regions.map(({ regionId }) => regionId)).toEqual(diceRegions.filter((regionId) => regionId !== 2));
  // The fee of 3 in the packet is expected as 0, while the region's 100 chips arrive unchanged
  // under the name `winChips`.
  expect(regionOf(dice, 14)).toMatchObject({ odds: 50, winChips: 100, potFee: 0, players });
  // A region that the packet leaves out counts as lost, which is told by odds of -1.
  expect(regionOf(dice, 7)).toMatchObject({ odds: -1, players: [] });

  const hand = { cards: [1, 2, 3, 4], cardType: 1, taemA: 9, taemB: 2 };
  const korrin = hear<'EVT_BROADCAST_GAME_OVER'>(
    korrinHundredCodec(),
    korrinHundredEvents.EVT_BROADCAST_GAME_OVER,
    Korrin.EVT_BROADCAST_GAME_OVER,
    {
      regions: [
        { regionId: 2, odds: 1, winChips: 100, lookerWinChips: 3, players, ...hand },
        { regionId: 4, ...hand },
      ],
      maxWinPlayers: [],
      players: [],
    },
  );
  expect(regionOf(korrin, 2)).toMatchObject({ odds: 1, winChips: 100, players, ...hand });
  // The packet gives region 4 nothing but its cards, so odds and players have to come from the
  // codec's defaults.
  expect(regionOf(korrin, 4)).toMatchObject({ odds: 0, players: [], ...hand });
});

test('the dice table’s farewell is meant for who receives it', () => {
  const left = hear<'EVT_BROADCAST_LOGOUT'>(
    diceHundredCodec(),
    diceHundredEvents.EVT_BROADCAST_LOGOUT,
    Dice.EVT_SVR_LOGOUT_SUCC,
    { reason: 12 },
  );
  // The packet carries a reason but no uid; the codec has to add the player's own.
  expect(left).toEqual({ uid: OWN, reason: 12 });
});

// The player starts with 50 chips. A seat with 70 replaces them, while a seat with 0 must leave
// the 50 alone.
test.each([
  ['all he owns', 70, 70],
  ['nothing, as he has no chair', 0, 50],
])('a snapshot may tell as his chips %s', (_, seatChips, chips) => {
  g.user.chips = 50;
  const players = [{ uid: OWN, seatId: 0, seatChips }];
  hear(korrinHundredCodec(), korrinHundredEvents.EVT_SVR_LOGIN_SUCCESS, Korrin.EVT_SVR_LOGIN_SUCC, {
    bets: [],
    players,
  });
  expect(g.user.chips).toBe(chips);
});
