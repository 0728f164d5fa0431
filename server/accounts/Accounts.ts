/*
 * Keeps the accounts of players and bots in memory by uid, signs players in, and changes their
 * chips, exp and props. Callers get the account objects themselves, not copies, yet changes belong
 * in addChips, addExp and addProp, as these keep the limits and tell the player by a push. A rise
 * in level leads from addExp into addChips. Hands that were played come in through noteHand and go
 * to the scores first, then to those who signed up with watchHands.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { levelByExp } from '../../src/shared/levels';
import { type Random, randomInt } from '../../src/shared/random';
import { NEWCOMER_TICKETS } from '../content/exchange';
import type { Account, AccountBook, PlayedHand, Prize, PushService } from '../contract';
import { refuseUnless } from '../web/route';
import { drawKey } from './drawKey';
import { inventFace } from './faces';
import { inventName } from './names';
import { Scores } from './Scores';

const FIRST_UID = 100_001;
const START_CHIPS = 2_000_000;
const START_PROPS = { magic: 20, speaker: 3, ticket: NEWCOMER_TICKETS };
/**
 * Above this, whole numbers are no longer exact.
 */
const MOST_CHIPS = Number.MAX_SAFE_INTEGER;

/** What reaching a level brings, in chips per level. */
const LEVEL_PRIZE = 20_000;

/** Numbers of the messages that tell a player of changes to his account. */
const Push = { CHIPS: 0, LEVEL: 3, EXP: 4, PROP: 10 } as const;

interface Needs {
  random: Random;
  pushes: PushService;
}

/** Everybody's account, as long as the process lives. */
export class Accounts implements AccountBook {
  readonly scores: Scores;
  private readonly accounts = new Map<number, Account>();
  private readonly uidByDevice = new Map<string, number>();
  private readonly formerKeys = new Set<string>();
  private readonly handWatchers: ((account: Account, hand: PlayedHand) => void)[] = [];
  private nextUid = FIRST_UID;

  constructor(private readonly needs: Needs) {
    this.scores = new Scores(needs.random);
  }

  get humans(): Account[] {
    return [...this.accounts.values()].filter(({ isBot }) => !isBot);
  }

  byUid(uid: number): Account | undefined {
    return this.accounts.get(uid);
  }

  signedIn(uid: number, loginKey: string): Account | undefined {
    const account = this.accounts.get(uid);
    // An empty key is refused whatever the account holds, since a new account has none until
    // renewKey draws one.
    return account && loginKey && account.loginKey === loginKey ? account : undefined;
  }

  /** The key was this account's until it signed in somewhere else. */
  hadKey(uid: number, loginKey: string): boolean {
    return this.formerKeys.has(`${uid}:${loginKey}`);
  }

  /** A device is known by its key; the first time it gets a new account. */
  signInDevice(deviceKey: string): Account {
    const uid = this.uidByDevice.get(deviceKey);
    const account = (uid && this.accounts.get(uid)) || this.create(START_CHIPS, START_PROPS);
    this.uidByDevice.set(deviceKey, account.uid);
    return this.renewKey(account);
  }

  /** For development: any id opens an account. */
  signInAs(uid: number): Account | undefined {
    const account = this.accounts.get(uid) ?? this.create(START_CHIPS, START_PROPS, uid);
    return account.isBot ? undefined : this.renewKey(account);
  }

  /** Whoever used the account until now is signed out by it. */
  renewKey(account: Account): Account {
    if (account.loginKey) this.formerKeys.add(`${account.uid}:${account.loginKey}`);
    account.loginKey = drawKey(this.needs.random);
    this.needs.pushes.replace(account.uid);
    return account;
  }

  addChips(uid: number, delta: number, { silent = false } = {}): number {
    const account = this.accounts.get(uid);
    if (!account) return 0;
    if (!Number.isSafeInteger(delta)) throw new Error(`Account ${uid} can't change by ${delta} chips`);
    const before = account.chips;
    // With 500 chips and a delta of -800 the account stops at 0, and the push reports the -500
    // that really went.
    account.chips = Math.min(MOST_CHIPS, Math.max(0, before + delta));
    if (!silent)
      this.needs.pushes.toUser(uid, Push.CHIPS, { chips: account.chips, deltaChips: account.chips - before });
    return account.chips;
  }

  /** Takes chips from a player who has them; whoever hasn't is refused. */
  charge(player: Account, chips: number, refusal: number = ErrorCode.ERR_NOT_ENOUGH): void {
    // The check has to come first: addChips stops at 0, so a player with 300 chips would otherwise
    // get something that costs 500 for them.
    refuseUnless(player.chips >= chips, refusal);
    this.addChips(player.uid, -chips);
  }

  addExp(uid: number, delta: number): void {
    const account = this.accounts.get(uid);
    if (!account || !delta) return;
    account.exp += delta;
    this.needs.pushes.toUser(uid, Push.EXP, { exp: account.exp });
    const level = levelByExp(account.exp);
    // Levels never fall here, even when a negative delta takes exp away. Whoever jumps from level
    // 2 to 4 gets the prize of the level reached, 80,000 chips, once.
    if (level <= account.level) return;
    account.level = level;
    const chips = level * LEVEL_PRIZE;
    this.needs.pushes.toUser(uid, Push.LEVEL, { lv: level, gift: { chips } });
    this.addChips(uid, chips);
  }

  noteHand(uid: number, hand: PlayedHand): void {
    const account = this.accounts.get(uid);
    if (!account) return;
    this.scores.note(account, hand);
    for (const watch of this.handWatchers) watch(account, hand);
  }

  /** For what players get for playing, whatever the game. */
  watchHands(watch: (account: Account, hand: PlayedHand) => void): void {
    this.handWatchers.push(watch);
  }

  /** Puts everything of a prize into the player's account. */
  grant(account: Account, { chips = 0, exp = 0, ...props }: Prize): void {
    if (chips) this.addChips(account.uid, chips);
    if (exp) this.addExp(account.uid, exp);
    // What is left of the prize after chips and exp counts as props, so any further member of a
    // Prize becomes a propId.
    for (const [propId, count] of Object.entries(props)) this.addProp(account, propId, count);
  }

  addProp(account: Account, propId: string, delta: number): void {
    if (!Number.isSafeInteger(delta)) throw new Error(`Account ${account.uid} can't get ${delta} of "${propId}"`);
    account.props[propId] = Math.max(0, (account.props[propId] ?? 0) + delta);
    this.tellProp(account, propId);
  }

  tellProp({ uid, props }: Account, propId: string): void {
    this.needs.pushes.toUser(uid, Push.PROP, { propId, total: props[propId] ?? 0 });
  }

  createBot(chips: number, company: readonly Account[] = []): Account {
    const bot = this.create(chips, {});
    // Has to be set before the names are gathered: the bot is already in accounts, and as a human
    // it would find its own name taken.
    bot.isBot = true;
    const taken = [...this.humans, ...company].map(({ name }) => name);
    // Bot 100,042 adds 42 to a taken name, and 42 again if that is taken too.
    while (taken.includes(bot.name)) bot.name += bot.uid % 100;
    bot.picture = inventFace(bot.gender, bot.uid);
    // Set directly instead of by addExp, so that no prize and no push comes of it.
    bot.exp = randomInt(30, 60_000, this.needs.random);
    bot.level = levelByExp(bot.exp);
    return bot;
  }

  private create(chips: number, props: Record<string, number>, uid = this.freeUid()): Account {
    const { random } = this.needs;
    const gender = random() < 0.5 ? 'm' : 'f';
    // The props are copied because START_PROPS is one object for all newcomers, and addProp
    // changes an account's props in place.
    const account: Account = {
      uid,
      loginKey: '',
      name: inventName(gender, random),
      gender,
      picture: '',
      chips,
      exp: 0,
      level: 1,
      props: { ...props },
      giftId: 0,
      isBot: false,
    };
    this.accounts.set(account.uid, account);
    return account;
  }

  private freeUid(): number {
    // signInAs may have opened an account at any uid, so those in use are stepped over.
    while (this.accounts.has(this.nextUid)) this.nextUid++;
    return this.nextUid++;
  }
}
