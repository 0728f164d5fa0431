const states = (...names: string[]) => names.flatMap((name) => [name, `${name}-down`]);

/**
 * What a player sees first, and next: these pictures lie in files of their own, whatever table they are drawn in, so that
 * nothing else has to come with them on a slow line.
 */
export const MOMENTS: Record<string, readonly string[]> = {
  'sign-in': [
    'light/glow',
    ...states('kit/button-hero-blue', 'kit/button-amber'),
    'kit/ribbon-green',
    ...['tile-6-6', 'tile-5-3', 'tile-1-2'].map((tile) => `loading/${tile}`),
    'login/facebook',
    'login/guest',
    'dealer/body',
    'dealer/head-smiling',
    'dealer/head-smiling-shut',
    'dealer/arm-left-waving',
    'dealer/hand-waving',
    'dealer/arm-right-holding',
    'dealer/hand-holding',
  ],
  arrival: [
    'lobby/board-large',
    'lobby/hero-ludra',
    ...['korrin', 'orvel', 'dice', 'hundred'].flatMap((game) => [`lobby/board-${game}`, `lobby/hero-${game}`]),
    ...['activity', 'back', 'chest', 'exchange', 'flash', 'gift', 'plus', 'shop', 'wheel'].map(
      (name) => `icon/${name}`,
    ),
    'texture/lobby/',
    'lobby/level',
    'lobby/lock',
    ...['blessing', 'feast', 'hundred', 'invite', 'limited', 'luck', 'rebate'].map((name) => `lobby/icon-${name}`),
    ...states('kit/button-hero-amber'),
    ...['green', 'grey', 'plum', 'small-blue', 'small-green', 'small-plum'].flatMap((tone) =>
      states(`kit/button-${tone}`),
    ),
    ...states('kit/round-blue', 'kit/round-green', 'kit/round-plum'),
    ...[
      ...['bar', 'check-off', 'close', 'coin', 'dot', 'dot-large', 'panel', 'panel-flat', 'paper', 'pill', 'pill-red'],
      ...['plate', 'progress-dark', 'progress-green', 'ribbon-red', 'spinner', 'title-left', 'well'],
    ].map((name) => `kit/${name}`),
    'effect/ring',
    'effect/finger',
    'people/default-f',
    'people/default-m',
    'table/speaker-on',
    'rooms/shade',
    'rooms/tab',
    'rooms/players',
    ...['crown', 'ribbon', 'confetti-1', 'confetti-2', 'confetti-3', 'confetti-4', 'confetti-5'].map(
      (name) => `prize/${name}`,
    ),
  ],
  /** The gifts that a new player finds on his first day. */
  greeting: [
    'signin/rays',
    'novice/day-on',
    ...['02', '03', '05'].map((pile) => `texture/package/payment/payment_chips_${pile}`),
  ],
  table: ['effect/bulb', 'effect/dot', 'effect/star', 'words/start', 'light/beam', 'slot/'],
};
