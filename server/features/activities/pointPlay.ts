/*
 * Runs a weekly race for points between players and regulars. Watched hands add to the scores of
 * the current week, ranking() mixes in regulars whose points are computed from the time passed,
 * and state() turns the result into what the panel shows. When the week changes, pay() ranks the
 * finished scores once more and mails the prizes.
 */
import { Period } from '../../accounts/Period';
import { ActivityType, activityPicture, Flag } from '../../content/activities';
import { POINTS, prizeOf } from '../../content/pointPlay';
import type { Account } from '../../contract';
import { spanOfWeek, weekOf } from '../../days';
import { route } from '../../web/route';
import type { Services } from '../Feature';
import { playerLooks } from '../playerCard';
import type { Activity } from './Activity';

interface Score {
  player: Account;
  points: number;
  hands: number;
}

type Scores = Map<Account, Score>;

const LISTED = 50;
const ON_PANEL = 20;
/** What the keenest regular reaches in a week. */
const BEST_REGULAR = 9000;

/** Points for every hand at any table; the best of a week are paid by mail when the next begins. */
export function pointPlay({ accounts, regulars, mails, clock }: Services): Activity {
  /** Regulars collect theirs evenly over the week. */
  const ranking = (scores: Scores, partOfWeek: number): Score[] => {
    const others = regulars.all.map(({ player }, i, { length }) => {
      // Stepping by 37 scatters the places: among 10 regulars the first three get 0, 7 and 4.
      // Places stay distinct only while the number of regulars is no multiple of 37.
      const place = (i * 37) % length;
      // Points fall with the root of the place: at the end of the week place 0 has 9000 and place
      // 3 has 4500, halfway through 2250.
      return { player, points: Math.floor((BEST_REGULAR * partOfWeek) / (place + 1) ** 0.5), hands: 0 };
    });
    // who was here first keeps his place when another draws level
    return [...scores.values(), ...others].sort((a, b) => b.points - a.points || a.player.uid - b.player.uid);
  };

  /** Nobody has to ask for his prize. */
  const pay = (scores: Scores) => {
    // The whole week has passed, hence 1. A week without any player's score pays nobody and skips
    // the ranking.
    for (const [i, { player, hands }] of scores.size ? ranking(scores, 1).entries() : []) {
      // Bots keep their place in the ranking but get no mail, so they push players down without
      // costing chips.
      const chips = player.isBot ? 0 : prizeOf(i + 1, hands);
      if (!chips) continue;
      const content = `Raja Poin minggu lalu: Anda peringkat ${i + 1} dengan ${hands} set.<br><${chips}> &chips&`;
      mails.send(player, { content, prize: { chips } });
    }
  };
  const week = new Period(
    clock,
    () => weekOf(clock),
    (): Scores => new Map(),
    pay,
  );

  const describe = ({ player, points, hands }: Score, place: number) => ({
    ...playerLooks(player),
    rank: place,
    point: points,
    reword: { chips: prizeOf(place, hands) },
  });

  const state = (player: Account, listed: number) => {
    const scores = week.current;
    const { from, to } = spanOfWeek(clock);
    const now = Math.floor(clock.now() / 1000);
    const rows = ranking(scores, (now - from) / (to - from));
    // Somebody without a hand this week gets a stand-by score that is not in the rows. indexOf
    // then gives -1, place becomes 0 and the rank sent is -1.
    const own = scores.get(player) ?? { player, points: 0, hands: 0 };
    const place = rows.indexOf(own) + 1;
    // who is far behind wants to get among those who are paid
    const next = rows[(place && place <= LISTED ? place - 1 : LISTED) - 1];
    return {
      isOpen: 1,
      leftTime: to - now,
      startActivityTime: from,
      endActivityTime: to,
      rank: rows.slice(0, listed).map((row, i) => describe(row, i + 1)),
      user: {
        ...describe(own, place || -1),
        playCount: own.hands,
        difference: Math.max(0, (next?.points ?? 0) - own.points),
      },
    };
  };

  accounts.watchHands((player, { hasWon }) => {
    if (player.isBot) return;
    const scores = week.current;
    const own = scores.get(player) ?? { player, points: 0, hands: 0 };
    own.hands++;
    own.points += POINTS.hand + (hasWon ? POINTS.win : 0);
    // Needed for the first hand of the week, when the score was only just made.
    scores.set(player, own);
  });

  return {
    entry: {
      activityId: 24,
      type: ActivityType.PANEL,
      name: 'Raja Poin',
      iconType: Flag.NEW,
      descPic: activityPicture('point-play'),
    },
    // Prizes arrive by mail, so there is never anything to collect here.
    isDue: () => false,
    routes: {
      'activity_point_play/info': route({}, (player) => state(player, ON_PANEL)),
      'activity_point_play/more': route({}, (player) => ({
        ...state(player, LISTED),
        helpPic: activityPicture('point-play-help'),
      })),
    },
  };
}
