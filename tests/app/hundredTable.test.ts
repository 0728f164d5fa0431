/*
 * Plays the tables of korrinHundred and diceHundred in the whole app, against a server that runs
 * in the same process. Many tests compare two sides: what the player sees, read through app and g,
 * and what the server holds, read through account. The helpers look at the shared variable app
 * when they are called, so a test must have started its app and entered a table first. Some tests
 * let real rounds run, others emit single records or change the rules' answers to reach a rare
 * moment.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { diceHundred } from '../../server/rules/hundred/diceHundred';
import { korrinHundred } from '../../server/rules/hundred/korrinHundred';
import type { TableGame } from '../../server/tables/TableGame';
import { g } from '../../src/core/context';
import { DataBeanEvent, LobbyBeanEvent, TableBeanEvent } from '../../src/core/events';
import { games } from '../../src/core/games';
import { nowOwns } from '../../src/core/user/holdings';
import { director, display, Label } from '../../src/engine';
import { DiceHundredBeanEvent } from '../../src/hundred/dice/DiceHundredBeanEvent';
import { KorrinHundredBeanEvent } from '../../src/hundred/korrin/KorrinHundredBeanEvent';
import { ErrorCode } from '../../src/protocol/errorCode';
import { clock } from '../../src/shared/clock';
import { levelProgress } from '../../src/shared/levels';
import { soundsOf } from '../../src/shell/sound/soundsOf';
import type { SeatedPlayers } from '../../src/table/TableDescription';
import { tapAt } from '../harness/fingers';
import { betOn, ownBets, regionsOf, shownText, takesBets } from '../harness/hundredPlayer';
import { shownTexts } from '../harness/nodes';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';
import { show as showJackpot } from '../situations/hundredJackpot';

const rules = { korrinHundred, diceHundred };

let app: World;

/**
 * This is the server's own record, not the client's copy in g.user. Tests also write to it, for
 * instance to bring a new level near.
 */
const account = () => app.operator.world.accounts.byUid(g.user.uid)!;
const isOpen = () => takesBets(app);
/**
 * Gives one entry for each region, in the order of regionsOf, and undefined where a region has no
 * such label.
 */
const ownResults = () => regionsOf(app).map(({ node }) => node.search('region_win_num')?.component(Label).text);

/**
 * Read it anew for each check: the people and their gifts change while the table runs.
 */
const seatedPlayers = () => (g.dataBean.getLoginResponse() as SeatedPlayers).sitDownPlayers!;

/** What a player sees of himself and of the people on chairs. The crowd goes on betting all the time. */
const readTable = () => ({
  own: ownBets(app),
  chips: app.text('lobby_bottom_userchips'),
  seats: app.find('seat_layer').children.map((seat) => seat.search('label_name')!.component(Label).text),
  isOpen: isOpen(),
});

/**
 * Makes the table ask for a fresh snapshot, gives it a moment to build itself from that, and reads
 * it again. What it returns can be compared with a readTable from before.
 */
async function rebuilt() {
  g.eventCenter.emit(TableBeanEvent.RECONNECT_REQUEST);
  await app.run(0.3);
  return readTable();
}

// Tests here wait for whole rounds, some for several, so each one gets three minutes.
describe.each([
  ['korrinHundred', KorrinHundredBeanEvent],
  ['diceHundred', DiceHundredBeanEvent],
] as const)('a round of %s', { timeout: 180_000 }, (game, events) => {
  beforeEach(async () => {
    app = await startApp();
    await toTable(app, game, { chips: 100_000_000 });
  });

  it('takes bets, pays, tells what it has brought, and offers the same bets again', async () => {
    const before = account().chips;
    // Region 1 is tapped twice, so three bets lie on two regions.
    await betOn(app, 0, 1, 1);
    expect(ownBets(app).filter(Boolean)).toHaveLength(2);
    expect(before - account().chips).toBeGreaterThan(0);
    expect(g.user.chips).toBe(account().chips);
    const resultWindow = `${games[game].scene}TotalAnim`;
    await app.appears(resultWindow, 40);
    await app.run(0.7);
    const result = app.text('window_bg/count_label');
    expect(g.user.chips).toBe(account().chips);
    // before was read ahead of the bets, so the difference is what the round brought after the
    // stake. Its sign has to agree with the sign in the window.
    expect(Math.sign(account().chips - before)).toBe(result.startsWith('+') ? 1 : -1);
    await app.until(() => !app.visible(resultWindow), 6);
    await app.until(isOpen, 40);
    // The regions must be empty first, or the two bets counted below could be left over from the
    // last round.
    expect(ownBets(app).filter(Boolean)).toEqual([]);
    await app.tap('repeti_bet_btn');
    await app.until(() => ownBets(app).filter(Boolean).length === 2, 3);
  });

  it.each([false, true])('celebrates a new level between a result (jackpot: %s) and the next bets', async (isLucky) => {
    await betOn(app, 2);
    // Object keys are strings, but the server's answer needs the rule as a number.
    const rule = Number(Object.keys(rules[game].jackpotRule)[0]);
    const opened = isLucky ? { regionId: regionsOf(app)[2]!.regionId, rule } : undefined;
    // Without luck the answer is undefined, which also keeps a jackpot from opening by chance and
    // spoiling the count of windows.
    vi.spyOn(rules[game], 'opensJackpot').mockReturnValueOnce(opened);
    const { target, progress } = levelProgress(account().exp);
    // Leaves the player one point short of the next level, so that the round itself lifts him over
    // it. With a target of 100 and a progress of 30 this adds 69, which makes 99.
    account().exp += target - progress - 1;
    const results = vi.spyOn(g.ui, 'showWindow');
    await app.appears('LevelUpView', 40);
    // One window tells the result and a second one the jackpot. Both must be closed again by the
    // time the level is celebrated, and the bets must still be shut after it.
    expect(results).toHaveBeenCalledTimes(isLucky ? 2 : 1);
    expect(g.ui.window.hasWindowShow()).toBe(false);
    await app.until(() => !app.visible('LevelUpView'), 3);
    expect(isOpen()).toBe(false);
  });

  it('has fetched every sound of a round before its moment, also those of the jackpot', async () => {
    const play = vi.spyOn(g.audio, 'playSound');
    await betOn(app, 2);
    const rule = Number(Object.keys(rules[game].jackpotRule)[0]);
    vi.spyOn(rules[game], 'opensJackpot').mockReturnValueOnce({ regionId: regionsOf(app)[2]!.regionId, rule });
    // Waiting for the sound of the jackpot's win makes sure that the round's sounds, up to that
    // one, are in the list.
    await app.until(() => play.mock.calls.some(([key]) => key === 'KORRIN_HUNDRED_POT_WIN'), 60);
    const heard = new Set(play.mock.calls.map(([key]) => key));
    // A sound that the table plays but soundsOf doesn't list turns up here and fails the test. The
    // click comes from tapping, and is the one exception.
    expect([...heard].filter((key) => !soundsOf[game].includes(key))).toEqual(['CLICK_BUTTON']);
  });

  it('looks the same when it is built from a snapshot, also after people have come and gone', async () => {
    await app.until(isOpen, 60);
    const table = app.operator.world.tables.game(games[game].serverKey) as TableGame;
    const { members } = table.tableOf(g.user.uid)!;
    // The first person on a chair leaves on the server, so the running table must have followed
    // the change by itself, while the rebuilt one gets it from the snapshot.
    table.tableOf(g.user.uid)!.leave(members.get(seatedPlayers()[0]!.uid)!, ErrorCode.LOGOUT_NORMAL);
    await app.run(2);
    await betOn(app, 0, 2);
    const before = readTable();
    expect(await rebuilt()).toEqual(before);
  });

  it('bets what was chosen, also when the phone has been turned since', async () => {
    await app.until(isOpen, 60);
    await app.tap('bet_panel_bg/HundredBetButton');
    const { chips } = account();
    await betOn(app, 0);
    // The cost of one bet with the chosen chip. If turning the phone lost the choice, the second
    // bet would cost something else and the sum would not be twice this.
    const chosen = chips - account().chips;
    display.follow(844, 340);
    // The new width tells that the scene for the turned phone is there; betting earlier would
    // still test the old one.
    await app.until(() => director.root.width === 1589, 10);
    await betOn(app, 0);
    expect(chips - account().chips).toBe(2 * chosen);
  });

  it('counts down to the true end of the bets for who had to wait for the scene', async () => {
    const { preloadScene } = director;
    // The real preload runs first, and its end is then reported 5 seconds late. The turned scene
    // thus starts when part of the time for bets is gone, and its clock has to allow for that.
    director.preloadScene = (name, done) => {
      preloadScene.call(director, name, () => clock.after(5_000, () => done?.(true)));
    };
    const stillCounts: boolean[] = [];
    // Notes, at the moment of the result, whether the clock is still counting. A countdown that
    // began anew with the late scene would still be visible.
    g.eventCenter.on(events.EVT_BROADCAST_GAME_OVER, () => stillCounts.push(app.visible('room_alarm/clock')), app);
    await app.until(isOpen, 60);
    display.follow(844, 340);
    await app.until(() => stillCounts.length === 1, 40);
    // The director is shared by the tests, so the late version must not stay on it.
    director.preloadScene = preloadScene;
    expect([director.root.width, ...stillCounts]).toEqual([1589, false]);
  });

  it('lets nobody go by mistake who has bets on the table', async () => {
    await betOn(app, 0);
    // The order matters: the red button keeps the player at the table, so the question can be
    // asked a second time before the green one takes him to the Lobby.
    for (const [answer, scene] of [
      ['btn_red', games[game].scene],
      ['btn_green', 'Lobby'],
    ]) {
      await app.tap('room_menu_btn');
      await app.tap('btn_return');
      await app.reads('Anda masih punya taruhan');
      await app.tap(answer!);
      await app.run(1);
      expect(director.sceneName).toBe(scene);
    }
  });

  it('asks nobody to stay for a round that is decided, also when the line has come back', async () => {
    await betOn(app, 0);
    await app.until(() => !isOpen(), 40);
    await app.run(1);
    // The table is built from a snapshot after the bets were shut. It has to know from there that
    // the round is decided, or the back key would raise the question instead of leading to the
    // Lobby.
    await rebuilt();
    g.eventCenter.emit(TableBeanEvent.ON_KEY_BACK_PRESSED);
    await app.until(() => director.sceneName === 'Lobby', 3);
  });

  it('lets a thing fly on to whom it is meant for, and drops it when he leaves', async () => {
    await app.run(1);
    const [target, leaver] = seatedPlayers();
    // The thing flies to the first person on a chair. Someone else standing up must leave it in
    // the air; when its target stands up, it has to go.
    const throwIt = { magicId: 3, seatId: -1, uid: g.user.uid, dstSeatId: 0, dstUid: target!.uid };
    const flying = () => app.find('talk').children.filter(({ name }) => name === 'MagicNode');
    const standUp = ({ uid }: { uid: number }) => g.eventCenter.emit(events.EVT_BROADCAST_STAND_UP, { uid });
    g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_MAGIC_USE, throwIt);
    // The three waits add up to 0.24, short enough for the thing to be still on its way when it is
    // counted.
    await app.run(0.2);
    standUp(leaver!);
    await app.run(0.02);
    expect(flying()).toHaveLength(1);
    standUp(target!);
    await app.run(0.02);
    expect(flying()).toHaveLength(0);
  });

  it('lets the player give something to a neighbour, who wears it then', async () => {
    await app.run(1);
    const [neighbour] = seatedPlayers();
    expect(neighbour!.giftId).toBe(0);
    await app.tap(app.find('seat_layer').children[0]!.search('gift_shop_button')!);
    await app.appears('GiftItem');
    await app.tap('GiftItem');
    await app.tap('confirmBtn');
    await app.until(() => seatedPlayers()[0]!.giftId !== 0, 5);
    // The gift must have reached the same person who sat there before, and the giver's own giftId
    // must still be 0.
    expect(seatedPlayers()[0]!.uid).toBe(neighbour!.uid);
    expect(account().giftId).toBe(0);
  });

  it('stays whole over many rounds, cuts of the line and looks at other apps', async () => {
    // The three passes differ in the moment and in the trouble. The first looks away for 2 right
    // after the bet, the second runs 5 and then cuts the line for 2, and the third runs 10 and
    // looks away for 3.
    for (const [i, away] of [2, 8, 3].entries()) {
      await betOn(app, i);
      await app.run(i * 5);
      if (i === 1) {
        app.host.cut();
        await app.run(2);
        app.host.restore();
      } else await app.lookAway(away);
      await app.until(() => !isOpen(), 40);
      await app.run(9);
      expect(regionsOf(app).every(({ node }) => node.isValid)).toBe(true);
    }
    await app.until(isOpen, 40);
    // Gives the client time to catch up before its chips are compared with the server's.
    await app.run(4);
    expect(g.user.chips).toBe(account().chips);
    const chips = app.find('bet_chip_node').children.length;
    // The crowd keeps betting, so some chips must lie there, but the upper limit catches chips
    // that pile up from round to round.
    expect(chips).toBeGreaterThan(0);
    expect(chips).toBeLessThan(400);
  });
});

it.each([
  ['korrinHundred', KorrinHundredBeanEvent],
  ['diceHundred', DiceHundredBeanEvent],
] as const)('the jackpot of %s is right when a result comes together with the next round', async (game, events) => {
  app = await startApp();
  await toTable(app, game, { chips: 100_000_000 });
  let next: object | undefined;
  // Turns true only at a result that follows a start seen by this test. The end of a round that
  // was already running doesn't count, as next is still undefined then.
  let isOver = false;
  g.eventCenter.on(events.EVT_BROADCAST_GAME_START, (record) => (next = record), app);
  g.eventCenter.on(events.EVT_BROADCAST_GAME_OVER, () => (isOver = next !== undefined), app);
  await app.until(() => isOver, 90);
  // The start record seen before is told again right after the result, so the table begins a round
  // while it still has the jackpot to settle. The snapshot then tells which amount is right.
  g.eventCenter.emit(events.EVT_BROADCAST_GAME_START, next as never);
  await app.run(0.1);
  const shown = app.text('pot_btn/potChipLabel');
  await rebuilt();
  expect(app.text('pot_btn/potChipLabel')).toBe(shown);
});

it('opens the jackpot when the bets are settled, pays from it, and clears the table', async () => {
  app = await startApp();
  await showJackpot(app);
  expect(app.text('lobby_bottom_userchips')).toBe('127.5M');
  await app.until(() => app.text('pot_btn/potChipLabel') === '900,240,000', 15);
  // The bets have brought 5M, from 127.5M to 132.5M, while the jackpot's share is still to come.
  expect(app.text('lobby_bottom_userchips')).toBe('132.5M');
  // bought meanwhile
  nowOwns({ chips: g.user.chips + 50_000_000 });
  // The purchase makes 182.5M and the share of 25M makes 207.5M. A total fixed before the purchase
  // would lose the 50M. The pot gives 90M in all, from 900,240,000 down to 810,240,000.
  await app.reads('+25M', 15);
  expect(app.text('lobby_bottom_userchips')).toBe('207.5M');
  expect(app.text('pot_btn/potChipLabel')).toBe('810,240,000');
  expect(ownResults()).toEqual(['', '+2M', '', '']);
  expect(ownBets(app).every((bet) => !bet)).toBe(true);
  await app.until(() => ownResults().every((result) => !result), 8);
});

it('draws an open jackpot window once, and counts on from what it showed, when it is read anew', async () => {
  app = await startApp();
  await toTable(app, 'diceHundred', { chips: 100_000_000 });
  g.ui.showWindow('PotRecord');
  await app.appears('cardTypeRatioNode');
  await app.run(2);
  const words = shownTexts(app.find('PotRecord')).length;
  // Takes out the commas between the thousands, as Number would give NaN with them.
  const amount = () => Number(app.text('potLabel').replaceAll(',', ''));
  const before = amount();
  expect(before).toBeGreaterThan(0);
  g.eventCenter.emit(DataBeanEvent.EVT_CONTENT_OUTDATED);
  await app.run(0.3);
  // The pot may have grown meanwhile, but counting must not start again from below. The number of
  // texts stays the same unless the window has been drawn twice.
  expect(amount()).toBeGreaterThanOrEqual(before);
  expect(shownTexts(app.find('PotRecord'))).toHaveLength(words);
});

it('never shows less on a region than has been there', async () => {
  app = await startApp();
  await toTable(app, 'korrinHundred', { chips: 100_000_000 });
  await app.until(isOpen, 30);
  // Without the line no real bets of the crowd can change the totals that are emitted below.
  app.host.cut();
  const { EVT_BROADCAST_LOOK_RAISE: crowdBets, EVT_BROADCAST_RAISE: bet } = KorrinHundredBeanEvent;
  const regions = [0, 1, 2, 3].map((regionId) => ({ regionId, betChips: 1e6, totalBetChips: 900e6 }));
  g.eventCenter.emit(crowdBets, { regions });
  const chips = { betChips: 1e6, userRegionChips: 1e6, userChips: 5e6, regionBetChips: 950e6 };
  // Region 3 was told to hold 900M, and this later bet says 950M. The higher total has to be on
  // show once the chips have landed.
  g.eventCenter.emit(bet, { uid: 1, regionId: 3, ...chips });
  const total = () => shownText(regionsOf(app)[3]!.node.search('region_total_bet_num'));
  await app.run(1);
  expect(total()).toBe('950M');
  // the last ones come with the result
  g.eventCenter.emit(crowdBets, { regions: regions.map((region) => ({ ...region, totalBetChips: 960e6 })) });
  // The result follows the last totals at once, so 960M must still reach the region although the
  // round is over.
  g.eventCenter.emit(KorrinHundredBeanEvent.EVT_BROADCAST_GAME_OVER, { potChips: 1, regions: [], players: [] });
  await app.run(0.5);
  expect(total()).toBe('960M');
});

it('hears the dealer thank a newcomer by his name', async () => {
  app = await startApp();
  await toTable(app, 'korrinHundred', { chips: 100_000_000 });
  await app.run(1);
  // The name comes with the record itself, and the dealer's words have to carry it.
  const tip = { uid: 1, name: 'Sari', seatId: 50, dstSeatId: 255, chips: 1000 };
  g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_SEND_CHIPS, tip);
  await app.reads('Sari');
});

it('has no words of the dealer behind the things to throw at her', async () => {
  app = await startApp();
  await toTable(app, 'diceHundred', { chips: 100_000_000 });
  await app.run(1);
  const thanks = () => app.texts().some((text) => text.includes('Terima kasih'));
  await app.tap('room_heart_btn');
  await app.until(thanks);
  // The second heart is followed at once by the tap that opens the things to throw. The dealer's
  // thanks for it must neither stand there now nor come up later, which the wait of 3 checks.
  await app.tap('room_heart_btn');
  await app.tap('dealer_button');
  expect(thanks()).toBe(false);
  await app.run(3);
  expect(thanks()).toBe(false);
});

it('shuts the chips that are too dear, and asks for more chips when all are', async () => {
  app = await startApp();
  await toTable(app, 'korrinHundred', { chips: 100_000_000 });
  await app.until(isOpen, 30);
  // Changes the client's holdings alone. The tap on a region must therefore be turned down by the
  // table itself, and the four regions stay without a bet.
  nowOwns({ chips: 1 });
  await app.reads('Chip Anda tidak cukup');
  await app.tap(regionsOf(app)[0]!.node);
  expect(ownBets(app)).toEqual(['', '', '', '']);
});

it('gives who has lost his last chip new ones, and doesn’t tell him to buy some', async () => {
  app = await startApp();
  await toTable(app, 'korrinHundred', { chips: 100_000_000 });
  await betOn(app, 0);
  await app.until(() => !isOpen(), 40);
  await app.run(2);
  // The bets are shut by now, so the account can be brought to exactly 0 on the server without
  // stopping the bet.
  app.operator.world.accounts.addChips(g.user.uid, -account().chips);
  // Set just before the loss is noticed, so tips from earlier in the round don't count.
  const tip = vi.spyOn(g.ui, 'showTopTip');
  await app.appears('FirstBankRupt', 30);
  await app.run(5);
  expect(tip).not.toHaveBeenCalled();
});

it('is entered from the list of its rooms, which leads back there, and from there to the lobby', async () => {
  app = await startApp();
  await toTable(app, 'korrinHundred', { chips: 100_000_000 });
  await app.run(1);
  g.eventCenter.emit(TableBeanEvent.ON_KEY_BACK_PRESSED);
  await app.until(() => director.sceneName === 'Lobby');
  await app.run(2);
  await app.tap('hundred_table_list_btn');
  await app.until(() => app.text('top_row/own_name') === g.user.name);
  await app.appears('HundredTableListItem');
  await app.run(1);
  // a card is below the finger all the time, also when its numbers are new
  const card = await app.reach('HundredTableListItem');
  // The card was found before the list is read anew, and the tap goes to that same card
  // afterwards. If the list replaced its cards for new numbers, the finger would meet nothing.
  g.eventCenter.emit(DataBeanEvent.EVT_CONTENT_OUTDATED);
  await app.run(0.2);
  tapAt(card);
  await app.until(() => director.sceneName === 'KorrinHundred');
  await app.run(1);
  g.eventCenter.emit(TableBeanEvent.ON_KEY_BACK_PRESSED);
  await app.until(() => director.sceneName === 'Lobby');
  await app.appears('HundredTableListItem');
  await app.run(1);
  // The list lies in the Lobby, so the back key is told by the Lobby's event here, not by the
  // table's. It closes the list first and stays in the Lobby.
  g.eventCenter.emit(LobbyBeanEvent.ON_KEY_BACK_PRESSED);
  await app.until(() => !app.visible('hundred_table_list_node'), 2);
  await app.appears('lobby_entry2');
  expect(app.visible('GuideFada')).toBe(false);
});
