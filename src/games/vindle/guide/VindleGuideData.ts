/*
 * Builds the scripted practice hand as a flat list of steps: waits, instructions that each name
 * one button, and events with the records a server would send. A Lesson writes the list from top
 * to bottom in one go, and its methods change the learner's cards, the others' card counts and the
 * number of cards left while they make their records. A step's place in the list therefore decides
 * the numbers that it tells. VindleGuideControl later takes the steps off the front and plays
 * them, when all these numbers are already fixed.
 */
import { g } from '../../../core/context';
import type { EventData, EventName } from '../../../core/events';
import type { Content } from '../../../core/lang/textKeys';
import { VindlePlayerStatus, VindleRoomDef } from '../../../protocol/games/vindleCodes';
import { type Card, cardDeck } from '../../../shared/cards';
import { multiSetsOf, suggestOf, taemOf } from '../../../shared/vindle';
import { type GameOverPlayer, VindleBeanEvent, type VindlePlayer } from '../VindleBeanEvent';

/** The one button that a learner may press. */
export type GuideOperator = 'take' | 'play' | 'show';

/**
 * VindleGuideControl tells the kinds apart by the keys `delay` and `operator`, tested in that
 * order, and emits whatever has neither. No kind may carry another's key.
 */
export type GuideStep =
  /** Seconds. */
  | { delay: number }
  /** Something is explained; it goes on when the player has done it. */
  | { text: string; operator: GuideOperator }
  /** What the server would tell. */
  | { evt: EventName; data: unknown };

interface Guided {
  uid: number;
  seatId: number;
}

const E = VindleBeanEvent;
const STAKE = 2000;
const CHIPS = 50_000;
const CALL = STAKE / 2;
/** Seconds, as at a real table; here nothing happens when they are over. */
const TURN_TIMES = { speakTime: 5, discardTime: 9 };
const TIME_TO_REJOICE = 5;
/** Who calls says so where the lesson's words will be. */
const CALL_SEEN = 1.5;

/**
 * Its length is the hand size of all three players. The script throws 0x3c, 0x2a and 0x48 out of
 * it by value, so a change here has to be followed in steps().
 */
const MINE: Card[] = [0x2e, 0x3c, 0x2a, 0x48, 0x43];
const ANI: Guided = { uid: 100_065, seatId: 3 };
const SARI: Guided = { uid: 100_080, seatId: 2 };

/**
 * Colours what stands in square brackets and drops the brackets. The match is the shortest
 * possible, so two marked words in one sentence get a tag each and the text between them stays
 * plain.
 */
const outstanding = (words: string): string => words.replace(/\[(.+?)\]/g, '<color=#ffd200><size=24>$1</size></color>');

/**
 * Ties the record's type to the event's name. GuideStep keeps the data as unknown, so a wrong
 * record is noticed here or not at all.
 */
const tell = <Name extends EventName>(evt: Name, data: EventData<Name>): GuideStep => ({ evt, data });
/** A record of its own each time: a clock counts from when its record came. */
const askOther = (player: Guided) => tell(E.EVT_BROADCAST_USER_SPEAK, { ...player });
const pause = (delay: number): GuideStep => ({ delay });

/** One hand against two players, told as the server would tell it. */
class Lesson {
  private readonly me: Guided = { uid: g.user.uid, seatId: 0 };
  private cards = [...MINE];
  /**
   * What three hands of five leave. The script draws six more cards, which ends 21 below the full
   * deck.
   */
  private cardsLeft = cardDeck.length - 3 * MINE.length;
  /**
   * The keys are the objects ANI and SARI themselves; a copy with the same uid would find nothing.
   * The learner is absent because his cards are kept one by one.
   */
  private readonly counts = new Map([
    [ANI, MINE.length],
    [SARI, MINE.length],
  ]);

  steps(): GuideStep[] {
    const { me } = this;
    // The entries are evaluated in the order written, so moving one changes the counts in those
    // after it. Each call answers the card thrown just before and shares its last hex digit, as
    // 0x2a does with 0x1a. The chips are written out by hand: the first call makes it 51,000 for
    // the learner and 49,000 for ANI, and after the third all three are back at 50,000, from which
    // end() reckons.
    return [
      tell(E.EVT_SVR_LOGIN_SUCCESS, this.table()),
      pause(1),
      tell(E.EVT_BROADCAST_USER_LOGIN, guest(ANI, 'Ani', 71)),
      tell(E.EVT_BROADCAST_USER_LOGIN, guest(SARI, 'Sari', 59)),
      pause(0.5),
      this.deal(),
      pause(4),
      ...this.ask(),
      this.explain('take', 'take'),
      this.take(0x14),
      this.explain('throw', 'play'),
      this.throw([0x3c]),
      ...this.turnOf(SARI, 0x2d, 1, 0.5),
      ...this.turnOf(ANI, 0x1a, 0.5, 1),
      pause(0.5),
      ...this.ask([0x2a]),
      this.explain('call', 'play'),
      this.throw([0x2a], true),
      pay(me, CHIPS + CALL, ANI, CHIPS - CALL),
      ...this.turnOf(SARI, 0x2b, 1, 1),
      ...this.callOf(ANI, 0x4b),
      pay(ANI, CHIPS, SARI, CHIPS - CALL),
      pause(CALL_SEEN),
      ...this.ask(),
      this.explain('takeAgain', 'take'),
      this.take(0x38),
      this.explain('throwPair', 'play'),
      this.throw([0x38, 0x48]),
      ...this.callOf(SARI, 0x18),
      pay(SARI, CHIPS, me, CHIPS),
      pause(0.5),
      ...this.turnOf(ANI, 0x49, 1, 1),
      pause(0.5),
      ...this.ask(),
      this.explain('open', 'show'),
      this.end(),
    ];
  }

  private table(): EventData<typeof E.EVT_SVR_LOGIN_SUCCESS> {
    const { name, mPic } = g.user;
    const { NON_PLAY } = VindlePlayerStatus;
    const me: VindlePlayer = {
      ...this.me,
      ...{ userName: name, pic: mPic, gender: g.user.gender, exp: 0, vip: 0, giftId: 0, trustStatus: 0 },
      ...{ userChips: CHIPS, seatChips: CHIPS, playStatus: NON_PLAY },
    };
    // The learner sits alone at first, since the others come in by login events, and the full deck
    // counts as left until deal() tells the lower number.
    return {
      ...{ tid: 10_000, classId: 1, tableType: VindleRoomDef.TableType.VINDLE_NORMAL, tableLevel: 1, tableName: '' },
      ...{ maxSeat: 5, blind: STAKE, buyin: 5 * STAKE, bankerSeatId: 0, countdown: 1 },
      ...TURN_TIMES,
      ...{ startCardCount: MINE.length, leftCardCount: cardDeck.length, discardCount: 0, discards: [], pot: 0 },
      ...{ playerCount: 1, players: [me], playersVip: [], odds: 100, ownerUid: 0, leftTime: 0, isBegin: 0 },
      ...{ notEnoughKickOdds: 5, isRaceTable: 0 },
    };
  }

  /**
   * The learner's entry alone holds cards; of the others just the number is told.
   */
  private deal(): GuideStep {
    const dealt = { userChips: CHIPS, cardCount: MINE.length };
    return tell(E.EVT_BROADCAST_GAME_START, {
      ...{
        bankerSeatId: 0,
        blind: STAKE,
        pot: 0,
        leftCardCount: this.cardsLeft,
        handId: '',
        odds: 100,
        playerCount: 3,
      },
      players: [
        { ...this.me, ...dealt, isFlipedCard: 1, cards: MINE, cardType: 0, taem: taemOf(MINE) },
        { ...ANI, ...dealt, isFlipedCard: 0 },
        { ...SARI, ...dealt, isFlipedCard: 0 },
      ],
    });
  }

  private ask(callCards: Card[] = []): GuideStep[] {
    // Without cards this is a plain turn; with [0x2a] it offers a call and callCount is 1.
    return [tell(E.EVT_BROADCAST_USER_SPEAK, { ...this.me, callCards, callCount: callCards.length })];
  }

  private explain(step: keyof Content<'noviceGuide.lesson'>, operator: GuideOperator): GuideStep {
    // The words are looked up while the list is built, so a language chosen later doesn't reach a
    // lesson that has begun.
    return { text: outstanding(g.lang.getContent('noviceGuide.lesson')[step]), operator };
  }

  private take(card: Card): GuideStep {
    // A new array, because records already in the list hold the earlier one and are told only
    // later; pushing would alter them too.
    this.cards = [...this.cards, card];
    const { cards } = this;
    return tell(E.EVT_BROADCAST_USER_TAKE_CARD, {
      ...{ ...this.me, card, cardCount: cards.length, leftCardCount: --this.cardsLeft, cardType: 0 },
      ...{ taem: taemOf(cards), multiSet: multiSetsOf(cards), suggest: suggestOf(cards), handCards: cards },
    });
  }

  private throw(thrown: Card[], isCall = false): GuideStep {
    // The cards go first, so that count and taem describe what is kept: the pair 0x38 and 0x48
    // thrown from five cards leaves three.
    this.cards = this.cards.filter((card) => !thrown.includes(card));
    const left = { userCardCount: this.cards.length, cardType: 0, taem: taemOf(this.cards) };
    return discard(this.me, thrown, isCall, left);
  }

  /** Somebody else takes a card and throws one. */
  private turnOf(player: Guided, thrown: Card, thinks: number, chooses: number): GuideStep[] {
    // One card comes and one goes, so the map stays as it is: from five cards the take tells 6 and
    // the throw 5 again.
    const cardCount = this.counts.get(player)!;
    const leftCardCount = --this.cardsLeft;
    return [
      pause(0.5),
      askOther(player),
      pause(thinks),
      tell(E.EVT_BROADCAST_USER_TAKE_CARD, { ...player, card: 0, cardCount: cardCount + 1, leftCardCount }),
      pause(chooses),
      discard(player, [thrown], false, { userCardCount: cardCount }),
    ];
  }

  private callOf(player: Guided, thrown: Card): GuideStep[] {
    // A call throws without taking. The count drops for good, from 5 to 4, and the cards left
    // don't change.
    const userCardCount = this.counts.get(player)! - 1;
    this.counts.set(player, userCardCount);
    return [pause(0.5), askOther(player), pause(1), discard(player, [thrown], true, { userCardCount })];
  }

  private end(): GuideStep {
    const { me } = this;
    // The winner gets what the two others lose, 4,000 against 2,000 each. The four cards written
    // out for each loser agree with the counts after one call apiece, so another call in the
    // script needs shorter hands here.
    const [won, lost] = [2 * STAKE, -STAKE];
    return tell(E.EVT_BROADCAST_GAME_OVER, {
      ...{ gameoverType: VindleRoomDef.gameoverType.VINDLE_OPEN, openUid: me.uid, followDrawUid: 0, playerCount: 3 },
      settleTime: TIME_TO_REJOICE,
      players: [
        result(me, this.cards, won, CHIPS + won),
        result(SARI, [0x19, 0x47, 0x46, 0x44], lost, CHIPS + lost),
        result(ANI, [0x3e, 0x13, 0x35, 0x37], lost, CHIPS + lost),
      ],
    });
  }
}

const guest = (player: Guided, userName: string, picture: number) => ({
  ...{ ...player, userName, pic: `/rb/female_india_new/robot_female_${picture}.jpg`, gender: 'f', exp: 0, giftId: 0 },
  ...{ userChips: CHIPS, seatChips: CHIPS, vip: 0, vipLevel: 0, cardBackId: 0, headwearId: 0 },
});

/**
 * `cardCount` is how many cards are thrown, `userCardCount` how many stay in the hand. The taem
 * comes along for the learner only.
 */
const discard = (player: Guided, cards: Card[], isCall: boolean, left: { userCardCount: number; taem?: number }) =>
  tell(E.EVT_BROADCAST_USER_DISCARD, {
    ...{ ...player, cards, cardCount: cards.length, isCall: Number(isCall), odds: 100 },
    ...left,
  });

const pay = (caller: Guided, callUserChips: number, called: Guided, beCallUserChips: number) =>
  tell(E.EVT_BROADCAST_CALL_PUNISH, {
    ...{ callUid: caller.uid, callSeatId: caller.seatId, callUserChips },
    ...{ beCallUid: called.uid, beCallSeatId: called.seatId, beCallUserChips },
    ...{ punishChips: CALL, odds: 100 },
  });

function result(player: Guided, cards: Card[], deltaChips: number, userChips: number): GameOverPlayer {
  const { VINDLE_WIN, VINDLE_LOST } = VindleRoomDef.resultType;
  // A change of zero would count as won.
  const outcome = deltaChips >= 0 ? VINDLE_WIN : VINDLE_LOST;
  return {
    ...{ ...player, cards, cardCount: cards.length, cardType: 0, taem: taemOf(cards), deltaChips, userChips },
    ...{ deltaExp: 1, callChips: 0, callCount: 0, beCallChips: 0, beCallCount: 0 },
    ...{ finalDeltaChips: deltaChips, result: outcome, openResult: outcome },
  };
}

/** The hand from which new players learn the game. */
export const VindleGuideData = {
  // A new Lesson for each call, since the control empties the list as it plays and the counts
  // inside a Lesson are used up by building it.
  getGameData: (): GuideStep[] => new Lesson().steps(),
};
