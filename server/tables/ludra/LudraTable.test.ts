/*
 * Plays Ludra tables through the protocol, as clients do, and checks what the guests hear, where
 * they sit and what it brings them. Each test gets an operator of its own with a simulated clock,
 * so time passes only when a test lets it, and turns, pauses and time-outs come at known moments.
 * The helpers read either the last packet a guest received or his account. One test goes another
 * way and opens a table directly for two members with set chips.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { ErrorCode } from '../../../src/protocol/errorCode';
import { LudraProtocol as Packets } from '../../../src/protocol/games/ludra';
import { startOperator } from '../../testing/startOperator';
import { TableForTwo } from '../../testing/TableForTwo';
import { TableGuest } from '../../testing/TableGuest';
import { LudraTable } from './LudraTable';
import { ludraGame } from './ludraGame';

/**
 * Replaced before each test; the helpers below read it when called, so they work with the current
 * one.
 */
let world: ReturnType<typeof startOperator>;

beforeEach(() => {
  world = startOperator({ games: [ludraGame] });
});

const guest = (key: string) => new TableGuest(world.signIn(key), 'zq', Packets, { classId: 1901 });
type Guest = ReturnType<typeof guest>;

const seconds = (count: number) => world.clock.advance(count * 1000);
const snapshot = (player: Guest) => player.last(Packets.EVT_SVR_LOGIN_SUCC)!;
/**
 * Taken from the last snapshot, so it tells how things were when that was sent; ask for a new one
 * to see later changes.
 */
const ownSeat = (player: Guest) => snapshot(player).players.find(({ uid }) => uid === player.uid);
/**
 * Read from the account itself, so unlike `ownSeat` it is up to date.
 */
const chipsOf = (player: Guest) => world.operator.world.accounts.byUid(player.uid)!.chips;

/** Lets time go by until it is the player's turn to lay a tile. */
function untilTurnOf(player: Guest): number[] {
  // 600 steps of 0.1 seconds give the turn one simulated minute to come.
  for (let waited = 0; waited < 600; waited++) {
    const turn = player.last(Packets.EVT_BROADCAST_SPEAK);
    // A turn is also announced for who has no fitting tile, and the table then passes for him;
    // only a turn with suggestions can be played.
    if (turn?.uid === player.uid && turn.suggestCards?.length) return turn.suggestCards;
    seconds(0.1);
  }
  throw new Error('The turn never came');
}

describe('a Ludra table', () => {
  it('fills with company and begins a hand by itself', () => {
    const ani = guest('ani').enter();
    expect(snapshot(ani)).toMatchObject({ classId: 1901, players: [{ uid: ani.uid, seatId: 0 }] });
    seconds(4);
    const start = ani.last(Packets.EVT_BROADCAST_GAME_START)!;
    expect(start.players.length).toBeGreaterThan(1);
    // Every player is listed with his count, but the filter must leave only the one whose tiles
    // the receiver may see: himself.
    expect(start.players.filter(({ cards }) => cards)).toMatchObject([{ uid: ani.uid, cardCount: 7 }]);
  });

  it('gives who looks on a game to watch and a chair to take', () => {
    const ani = guest('ani').enter({ autoSit: 0 });
    seconds(9);
    expect(ani.last(Packets.EVT_BROADCAST_SPEAK)).toBeDefined();
    // The onlooker learns of the bots by their sitting down, so the chair he picks is one that
    // nobody was seen to take.
    const taken = new Set(ani.all(Packets.EVT_BROADCAST_SIT_DOWN).map(({ seatId }) => seatId));
    const seatId = [0, 1, 2, 3].find((seat) => !taken.has(seat))!;
    ani.say(Packets.EVT_CLI_SIT_DOWN, { seatId });
    expect(ani.last(Packets.EVT_BROADCAST_SIT_DOWN)).toMatchObject({ uid: ani.uid, seatId });
  });

  it('counts for each player the tiles he knows of', () => {
    const ani = guest('ani').enter();
    seconds(4);
    const { players, computeCardCounts } = ani.last(Packets.EVT_BROADCAST_GAME_START)!;
    const own = players.find(({ uid }) => uid === ani.uid)!.cards!;
    // A tile keeps its halves in the upper and lower four bits: 0x63 is six and three. A double
    // six counts once, and nothing is laid yet, so his own tiles are all he knows.
    const withSix = own.filter((tile) => tile >> 4 === 6 || (tile & 15) === 6).length;
    expect(computeCardCounts?.map(({ cardTaem }) => cardTaem)).toEqual([0, 1, 2, 3, 4, 5, 6]);
    expect(computeCardCounts?.[6]?.cardCount).toBe(withSix);
  });

  it('has nobody on turn while the tiles are dealt', () => {
    const ani = guest('ani').enter();
    seconds(4);
    // Asks for a fresh snapshot while the deal is still being shown, which takes four seconds from
    // the start of the hand.
    ani.say(Packets.EVT_CLI_HOME_FORE, { loginKey: ani.player.loginKey });
    expect(snapshot(ani).players.map(({ playStatus }) => playStatus)).not.toContain(3);
    expect(ownSeat(ani)).toMatchObject({ playStatus: 2, cardCount: 7 });
  });

  it('lays a fitting tile, and answers any other with a fresh picture of the table', () => {
    const ani = guest('ani').enter();
    const [card] = untilTurnOf(ani);
    const pictures = () => ani.all(Packets.EVT_SVR_LOGIN_SUCC).length;
    const before = pictures();
    // 0x77 would be a double seven, which no double-six set holds.
    ani.say(Packets.EVT_CLI_DISCARD, { card: 0x77, cardPos: 0 });
    expect(pictures()).toBe(before + 1);
    // The tile fits at one end at least. Once it lies, the turn is over and a second try is
    // refused, so exactly one discard is heard whichever end takes it.
    for (const cardPos of [0, 1]) ani.say(Packets.EVT_CLI_DISCARD, { card: card!, cardPos });
    expect(ani.all(Packets.EVT_BROADCAST_DISCARD).filter(({ uid }) => uid === ani.uid)).toMatchObject([{ card }]);
  });

  it('plays this hand for who sleeps, deals him no other and sends him away after a while', () => {
    const ani = guest('ani').enter();
    untilTurnOf(ani);
    // Longer than the 12 seconds of a turn and the half second of grace together.
    seconds(13);
    expect(ani.last(Packets.EVT_BROADCAST_TRUST)).toMatchObject({ uid: ani.uid, trustStatus: 1 });
    while (!ani.last(Packets.EVT_BROADCAST_GAME_OVER)) seconds(1);
    // Noted after the result, so any further hand he was dealt would show as a change in his
    // chips.
    const chips = chipsOf(ani);
    seconds(300);
    expect(chipsOf(ani)).toBe(chips);
    expect(ani.all(Packets.EVT_BROADCAST_LOGOUT_SUCC).at(-1)).toMatchObject({
      uid: ani.uid,
      reason: ErrorCode.LOGOUT_TIMEOUT_OP,
    });
  });

  it('lets nobody hold up the others by giving his turn away and taking it back', () => {
    const ani = guest('ani').enter();
    untilTurnOf(ani);
    // Twenty rounds of 0.8 seconds make 16, more than a turn with its grace. If taking the turn
    // back started the time anew, he would never be played for and no discard would be heard.
    for (let i = 0; i < 20; i++) {
      ani.say(Packets.EVT_CLI_STAND_UP, {});
      seconds(0.4);
      ani.say(Packets.EVT_CLI_CANCEL_TRUST, {});
      seconds(0.4);
    }
    expect(ani.all(Packets.EVT_BROADCAST_DISCARD).some(({ uid }) => uid === ani.uid)).toBe(true);
  });

  it('lets who stood up after a hand, and has sat down again, keep his new chair', () => {
    const ani = guest('ani').enter();
    untilTurnOf(ani);
    ani.say(Packets.EVT_CLI_STAND_UP, {});
    for (let waited = 0; waited < 600 && !ani.last(Packets.EVT_BROADCAST_GAME_OVER); waited++) seconds(0.5);
    const { seatId } = ownSeat(ani)!;
    // an app that was gone for a moment asks once more
    ani.say(Packets.EVT_CLI_STAND_UP, {});
    // Sitting down has to cancel the wish to stand up; were that still pending, he would be
    // missing from the next start.
    ani.say(Packets.EVT_CLI_SIT_DOWN, { seatId });
    const hands = ani.all(Packets.EVT_BROADCAST_GAME_START).length;
    for (let waited = 0; waited < 60 && ani.all(Packets.EVT_BROADCAST_GAME_START).length === hands; waited++)
      seconds(1);
    expect(ani.last(Packets.EVT_BROADCAST_GAME_START)!.players.map(({ uid }) => uid)).toContain(ani.uid);
  });

  it('keeps the seat of who lost the connection, and lets him play on', () => {
    const ani = guest('ani').enter();
    seconds(12);
    const { tid } = snapshot(ani);
    const { seatId } = ownSeat(ani)!;
    // Two absences of 35 seconds each show that coming back starts the patience of the table anew.
    // The 200 seconds further down are too long, and he is no longer online.
    for (let lost = 0; lost < 2; lost++) {
      ani.line.socket.drop();
      seconds(35);
      ani.enter({ tid });
      expect(ownSeat(ani)).toMatchObject({ seatId, trustStatus: 0 });
    }
    ani.line.socket.drop();
    seconds(200);
    expect(ani.player.post('users/onlineInfo')).not.toHaveProperty('online');
  });

  it('waits for who only looks on, as for who sits', () => {
    const ani = guest('ani').enter({ autoSit: 0 });
    const { tid } = snapshot(ani);
    // The second absence starts from the connection made after the first, so each is measured by
    // itself.
    for (const [away, isKept] of [
      [50, true],
      [200, false],
    ] as const) {
      ani.line.socket.drop();
      seconds(away);
      ani.enter({ tid, autoSit: 0 });
      // Only packets of the newest visit may count here, or the snapshot of an earlier one would
      // hide that he was turned away.
      expect(ani.last(Packets.EVT_SVR_LOGIN_SUCC) !== undefined, `${away} s`).toBe(isKept);
    }
  });

  it('keeps the next free chair for who waits for one, also when his line breaks', () => {
    // Four guests take all four chairs, so the fifth can only wait.
    const [ani, ...others] = ['ani', 'budi', 'cici', 'dedi'].map((key) => guest(key).enter());
    const { tid } = snapshot(ani!);
    const eka = guest('eka').enter({ tid });
    eka.line.socket.drop();
    for (const other of others) other.say(Packets.EVT_CLI_LOGOUT, {});
    seconds(5);
    // He comes back without asking for a chair, so the one he has can only stem from his first
    // wish.
    eka.enter({ tid, autoSit: 0 });
    expect(ownSeat(eka)).toBeDefined();
  });

  it('keeps who still has a seat from sitting down elsewhere', () => {
    const ani = guest('ani').enter();
    const { tid } = snapshot(ani);
    ani.line.socket.drop();
    // His line is gone but his seat is not, so another room refuses him, while his own table takes
    // him back below.
    ani.enter({ classId: 1902 });
    expect(ani.last(Packets.EVT_SVR_LOGIN_FAIL)).toMatchObject({ errorCode: ErrorCode.ERR_EXIST });
    expect(ani.player.post('users/onlineInfo')).toMatchObject({ online: { svrType: 'zq', tid } });
    expect(snapshot(ani.enter({ tid })).tid).toBe(tid);
  });

  it('hears a player only by the connection he came back with', () => {
    const ani = guest('ani').enter();
    const old = ani.line;
    ani.enter();
    // Neither a logout sent over the old line nor its breaking may touch the visit that runs over
    // the new one.
    old.send(Packets.EVT_CLI_LOGOUT, {}, 20);
    old.socket.drop();
    expect(ani.all(Packets.EVT_BROADCAST_LOGOUT_SUCC)).toEqual([]);
    expect(ani.player.post('users/onlineInfo')).toHaveProperty('online');
  });

  it('lets a player go in the middle of a hand and plays his tiles to the end', () => {
    const [ani, budi] = [guest('ani').enter(), guest('budi').enter()];
    seconds(14);
    ani.say(Packets.EVT_CLI_LOGOUT, {});
    const farewells = (player: Guest) => player.all(Packets.EVT_BROADCAST_LOGOUT_SUCC).map(({ uid }) => uid);
    // Who leaves is told at once and may sit down elsewhere. The others hear of it only when the
    // hand is over, since his tiles are still played until then.
    expect(farewells(ani)).toEqual([ani.uid]);
    expect(farewells(budi)).toEqual([]);
    expect(snapshot(ani.enter({ classId: 1902 })).classId).toBe(1902);
    seconds(150);
    expect(farewells(budi)).toContain(ani.uid);
  });

  it('tells of each visit what that visit brought, even when he is back before the hand he left is over', () => {
    const [ani, budi] = [guest('ani').enter(), guest('budi').enter()];
    const { accounts } = world.operator.world;
    // no prize for a new level comes in between
    accounts.byUid(ani.uid)!.level = 100;
    // One visit: wait for a result, stay on until the next hand should be running, then leave and
    // compare the notice with the change in chips since `before`. The chips bought come earlier,
    // so they must not appear as won.
    const visit = () => {
      // bought at the table, not won
      accounts.addChips(ani.uid, 70_000);
      const before = chipsOf(ani);
      for (let waited = 0; waited < 20; waited++) {
        seconds(5);
        if (ani.last(Packets.EVT_BROADCAST_GAME_OVER)) break;
      }
      // He slept through the hand and would be dealt no other. Fifteen seconds outlast the pause
      // after a result, so he leaves while the next hand is on.
      ani.say(Packets.EVT_CLI_CANCEL_TRUST, {});
      seconds(15);
      const winChips = chipsOf(ani) - before;
      ani.say(Packets.EVT_CLI_LOGOUT, {});
      expect(ani.player.post('table/winNotice', { gameType: 'zq' })).toMatchObject({ winChips, playCount: 1 });
    };
    visit();
    ani.enter();
    expect(snapshot(ani).tid).toBe(snapshot(budi).tid);
    visit();
  });

  it('tells who left in the middle of a hand once what it brought him', () => {
    const { accounts } = world.operator.world;
    const [ani, budi] = [guest('ani').enter(), guest('budi').enter()];
    accounts.byUid(ani.uid)!.level = 100;
    const before = chipsOf(ani);
    seconds(14);
    ani.say(Packets.EVT_CLI_LOGOUT, {});
    // Only budi can hear this result, for ani has left the table.
    while (!budi.last(Packets.EVT_BROADCAST_GAME_OVER)) seconds(1);
    const notice = () => ani.player.post('table/winNotice', { gameType: 'zq' });
    expect(notice()).toMatchObject({ winChips: chipsOf(ani) - before, playCount: 1 });
    expect(chipsOf(ani)).not.toBe(before);
    // Asking for the notice uses it up, so the second answer is empty.
    expect(notice()).toMatchObject({ winChips: 0, playCount: 0 });
  });

  it('gives who goes home after a hand the experience for it at once, and only once', () => {
    const ani = guest('ani').enter();
    const exp = () => world.operator.world.accounts.byUid(ani.uid)!.exp;
    while (!ani.last(Packets.EVT_BROADCAST_GAME_OVER)) seconds(1);
    const before = exp();
    ani.say(Packets.EVT_CLI_LOGOUT, {});
    const after = exp();
    expect(after).toBeGreaterThan(before);
    // Long enough for the pause after the result to end, when the experience would come a second
    // time if leaving had not settled it.
    seconds(20);
    expect(exp()).toBe(after);
  });

  it('pays nobody for a new level before the end of the hand has been seen', () => {
    const { accounts } = world.operator.world;
    const ani = guest('ani').enter();
    seconds(14);
    const { players } = ani.last(Packets.EVT_BROADCAST_GAME_START)!;
    // Puts everybody at level 1 with experience enough for a higher one, so each is due a rise
    // once the hand is over.
    for (const { uid } of players) Object.assign(accounts.byUid(uid)!, { level: 1, exp: 60_000 });
    while (!ani.last(Packets.EVT_BROADCAST_GAME_OVER)) seconds(0.5);
    // Eight seconds are less than the shortest pause after a result, 10.5, and five more exceed
    // the longest, 12.5.
    seconds(8);
    const levels = () => players.map(({ uid }) => accounts.byUid(uid)!.level);
    expect(Math.max(...levels())).toBe(1);
    seconds(5);
    expect(Math.min(...levels())).toBeGreaterThan(1);
  });

  it.each([
    ['comes back to it still stands', true],
    ['comes by quick play has a new one', false],
  ])('lets who has lost his chair without a line, and %s', (_, isBack) => {
    const { accounts } = world.operator.world;
    const [ani, budi] = [guest('ani').enter(), guest('budi').enter()];
    const { tid } = snapshot(ani);
    seconds(14);
    ani.line.socket.drop();
    // Without chips he can't keep his chair. He gets new ones only after budi has seen him stand
    // up, so the loss of the chair is certain.
    accounts.addChips(ani.uid, -chipsOf(ani));
    while (!budi.all(Packets.EVT_BROADCAST_STAND_UP).some(({ uid }) => uid === ani.uid)) seconds(1);
    accounts.addChips(ani.uid, 40_000_000);
    ani.enter(isBack ? { tid } : {});
    // With the table id he returns to where he stood and has no seat; without it he is given one.
    expect(ownSeat(ani) === undefined).toBe(isBack);
  });

  it('brings the winner no more than the loser has', () => {
    const open = (...to: ConstructorParameters<typeof LudraTable>) => new LudraTable(...to);
    const at = new TableForTwo('zq', Packets, Packets.EVT_BROADCAST_SPEAK, open);
    // With 100 chips each, the loser can pay 100 at most, so the only fair outcome is 0 and 200
    // however high the stakes are.
    for (const { account } of at.members) Object.assign(account, { chips: 100, level: 100 });
    while (at.heard.at(-1)!.command !== Packets.EVT_BROADCAST_GAME_OVER.command) at.advance(0.5);
    expect(at.members.map(({ account }) => account.chips).sort((one, other) => one - other)).toEqual([0, 200]);
  });

  it('brings friends together even where bots sit', () => {
    const ani = guest('ani').enter();
    seconds(40);
    const budi = guest('budi').enter();
    expect(snapshot(budi).tid).toBe(snapshot(ani).tid);
    seconds(120);
    const isSeated = ({ uid }: { uid: number }) => uid === budi.uid;
    // He may sit already when he enters or get a chair later, so both the snapshot and the later
    // announcements are searched.
    expect([...snapshot(budi).players, ...budi.all(Packets.EVT_BROADCAST_SIT_DOWN)].some(isSeated)).toBe(true);
  });

  it('shows who changes tables new faces', () => {
    const [ani, budi] = [guest('ani').enter(), guest('budi').enter()];
    ani.say(Packets.EVT_CLI_LOGOUT, {});
    // Asks for the same class of room, so only the wish for a change can keep him from the table
    // where budi sits.
    ani.changeTable(1901);
    expect(snapshot(ani)).toMatchObject({ classId: 1901, players: [{ uid: ani.uid }] });
    expect(snapshot(ani).tid).not.toBe(snapshot(budi).tid);
  });

  it('lets nobody speak as somebody else', () => {
    const ani = guest('ani').enter();
    // Both the uid and the seat are made up; the table has to replace them with those of the
    // sender and keep the rest.
    const msg = JSON.stringify({ type: 'user_3', uid: 10000, seatId: 255, chat: 'halo' });
    ani.say(Packets.EVT_USER_TABLE_BROADCAST, { msg });
    const said = ani.last(Packets.EVT_USER_TABLE_BROADCAST)!;
    expect(JSON.parse(said.msg)).toMatchObject({ uid: ani.uid, seatId: 0, chat: 'halo' });
  });

  it('passes on what a person says, and not what only a machine can', () => {
    const [ani, budi] = [guest('ani').enter(), guest('budi').enter()];
    const heard = () => budi.all(Packets.EVT_USER_TABLE_BROADCAST).filter(({ msg }) => msg.includes('spam')).length;
    // Of 500 messages sent at the same moment ten are passed on. After eleven seconds of silence
    // there is room for another.
    for (let i = 0; i < 500; i++) ani.say(Packets.EVT_USER_TABLE_BROADCAST, { msg: '{"message":"spam"}' });
    expect(heard()).toBe(10);
    seconds(11);
    ani.say(Packets.EVT_USER_TABLE_BROADCAST, { msg: '{"message":"spam"}' });
    expect(heard()).toBe(11);
  });

  it('refuses who brings a wrong key', () => {
    const ani = guest('ani');
    // Changes the key on the guest's side only, so it no longer matches the one the operator gave
    // him.
    (ani.player.user as Record<string, unknown>)['loginKey'] = 'stolen';
    expect(ani.enter().last(Packets.EVT_SVR_LOGIN_FAIL)).toMatchObject({ errorCode: ErrorCode.ERR_VERIFY_FAIL });
  });
});
