/*
 * Runs a seasonal booth where hands played become snowballs of several kinds, thrown at shuffled
 * boxes. A throw takes two requests: start moves a ball from the stock into the player's hand, and
 * getReward throws it and grants what was hit. The tally and the balls used are kept by season,
 * but the ball in the hand is kept per player, so it can still be thrown after the season ends.
 */
import { ErrorCode } from '../../../src/protocol/errorCode';
import { shuffled } from '../../../src/shared/random';
import { PerPeriod } from '../../accounts/PerPeriod';
import { PerPlayer } from '../../accounts/PerPlayer';
import { Tally } from '../../accounts/Tally';
import { ActivityType, activityPicture, Flag } from '../../content/activities';
import { SNOW_BOXES, SNOW_RULES, SNOW_SEASON, SNOWBALLS, type SnowballKind } from '../../content/snowFair';
import type { Account } from '../../contract';
import { spanOfSeason } from '../../days';
import { oneOf, text } from '../../web/fields';
import { refuseUnless, route } from '../../web/route';
import type { Services } from '../Feature';
import type { Activity } from './Activity';

const SNOWBALL_LIT = 36;
const KINDS = Object.keys(SNOWBALLS) as SnowballKind[];
/** In the list of chosen boxes: nobody has chosen. */
const NOBODY = -1;

/** Hands played become snowballs; thrown at the boxes of a booth they bring what is inside. */
export function snowFair(services: Services): Activity {
  const { accounts, pushes, clock, random } = services;
  const span = () => spanOfSeason(clock, SNOW_SEASON);
  // The start of the season serves as the key for tally and throws; without a season it is 0.
  const season = () => span()?.from ?? 0;
  const tally = new Tally(services, season);
  const thrown = new PerPeriod(season, (): Record<SnowballKind, number> => ({ propLevel_1: 0, propLevel_2: 0 }));
  /** A ball in the hand stays there until it flies. */
  const hands = new PerPlayer((): { ball?: SnowballKind } => ({}));

  // One ball of each kind is free. If a kind took 20 hands, 45 hands would give 1 + 2, and with
  // one thrown 2 are left. Kinds do not share: every hand counts towards all of them.
  const left = (player: Account, kind: SnowballKind) =>
    span() ? 1 + Math.floor(tally.count(player, 'hands') / SNOWBALLS[kind].hands) - thrown.of(player)[kind] : 0;
  // A ball in the hand keeps the activity due, even when no others are left.
  const isDue = (player: Account) =>
    hands.of(player).ball !== undefined || KINDS.some((kind) => left(player, kind) > 0);
  const byKind = (count: (kind: SnowballKind) => number) =>
    Object.fromEntries(KINDS.map((kind) => [kind, count(kind)]));
  // With 20 hands a ball, handsLeft is 15 after 45 hands and 20 after 40; it never shows 0.
  const state = (player: Account) => ({
    propsLevel: hands.of(player).ball ?? '',
    balls: byKind((kind) => left(player, kind)),
    handsLeft: byKind((kind) => SNOWBALLS[kind].hands - (tally.count(player, 'hands') % SNOWBALLS[kind].hands)),
  });

  // Boxes are shuffled only now, after the choice, so a chosen index says nothing about its
  // content beforehand.
  const throwAt = (chosen: readonly number[], hits: number) => {
    const boxes = shuffled(SNOW_BOXES, random);
    // Picks a random row of neighbouring boxes: with 9 boxes, 3 hits and a roll of 0.5 it starts
    // at 3 and hits 3, 4 and 5. The number of boxes must be a multiple of hits, or the last row
    // would run past the end.
    const shelf = Math.floor((random() * boxes.length) / hits) * hits;
    const rewardIndexs = chosen[0] === NOBODY ? boxes.slice(0, hits).map((_, i) => shelf + i) : [...chosen];
    const won = rewardIndexs.map((index) => boxes[index]!);
    const sum = (thing: 'chips' | 'magic') => won.reduce((total, box) => total + (box[thing] ?? 0), 0);
    return { rewardIndexs, boxes, reward: { chips: sum('chips'), magic: sum('magic') } };
  };

  tally.watch((player) => {
    // One push is enough even if the hand completes balls of several kinds.
    if (KINDS.some((kind) => tally.count(player, 'hands') % SNOWBALLS[kind].hands === 0) && span())
      pushes.toUser(player.uid, SNOWBALL_LIT, {});
  });

  return {
    entry: {
      activityId: 33,
      type: ActivityType.PANEL,
      name: 'Pasar Salju',
      iconType: Flag.NEW,
      descPic: activityPicture('snow-fair'),
    },
    isOn: () => span() !== undefined,
    isDue,
    switches: () => ({ snowball: Number(span() !== undefined) }),
    redDots: (player) => ({ snowball: Number(isDue(player)) }),
    routes: {
      'snowball_activity/static': route({}, () => ({ boxes: SNOW_BOXES, describe: SNOW_RULES })),

      'snowball_activity/info': route({}, (player) => {
        const running = span();
        refuseUnless(running, ErrorCode.ERR_FINISH);
        return { startActivityTime: running.from, endActivityTime: running.to, ...state(player) };
      }),

      /** Whoever has a ball in his hand already goes on with that one. */
      'snowball_activity/start': route({ propsLevel: oneOf(...KINDS) }, (player, { propsLevel }) => {
        const hand = hands.of(player);
        // With a ball in hand the kind asked for is ignored and nothing is deducted, so repeating
        // the request costs no second ball.
        if (!hand.ball) {
          refuseUnless(span(), ErrorCode.ERR_FINISH);
          refuseUnless(left(player, propsLevel) > 0, ErrorCode.ERR_NOT_ENOUGH);
          thrown.of(player)[propsLevel]++;
          hand.ball = propsLevel;
        }
        return state(player);
      }),

      'snowball_activity/getReward': route({ rewardIndexs: text }, (player, { rewardIndexs }) => {
        const hand = hands.of(player);
        refuseUnless(hand.ball, ErrorCode.ERR_NOT_FOUND);
        const { hits } = SNOWBALLS[hand.ball];
        const chosen = rewardIndexs.split(',').map(Number);
        // Exactly as many boxes as the ball hits, all different and all existing; text that is no
        // number becomes NaN and fails the last test.
        const isAimed = chosen.length === hits && new Set(chosen).size === hits && chosen.every((i) => i in SNOW_BOXES);
        refuseUnless(isAimed || chosen[0] === NOBODY, ErrorCode.ERR_PARAM);
        // The hand is emptied before the prize is granted, so a ball pays once and the state sent
        // back shows no ball.
        hand.ball = undefined;
        const hit = throwAt(chosen, hits);
        accounts.grant(player, hit.reward);
        return { ...hit, ...state(player) };
      }),
    },
  };
}
