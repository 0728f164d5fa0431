const states = (...names: string[]) => names.flatMap((name) => [name, `${name}-down`]);

/**
 * What a player sees first, and next: these pictures lie in files of their own, whatever table they are drawn in, so that
 * nothing else has to come with them on a slow line, or has to stay in memory with them.
 */
export const MOMENTS: Record<string, readonly string[]> = {
  'sign-in': [
    'dealer/body',
    'dealer/head-smiling',
    'dealer/head-smiling-shut',
    'dealer/arm-left-waving',
    'dealer/hand-waving',
    'dealer/arm-right-holding',
    'dealer/hand-holding',
  ],
  /** With these, too; the lobby has them, and whatever loads. */
  'first-controls': [
    'light/glow',
    ...states('kit/button-hero-blue', 'kit/button-amber'),
    'kit/ribbon-green',
    'login/facebook',
    'login/guest',
    ...['tile-6-6', 'tile-5-3', 'tile-1-2'].map((tile) => `loading/${tile}`),
  ],
  /** Hop in the place of the tiles where cards are played. */
  'loading-cards': ['A', 'K', '7'].map((rank) => `loading/card-${rank}`),
  /** With these the lobby opens. */
  arrival: [
    'lobby/board-large',
    'lobby/hero-ludra',
    ...['korrin', 'orvel', 'dice', 'hundred'].flatMap((game) => [`lobby/board-${game}`, `lobby/hero-${game}`]),
    'texture/lobby/',
    'lobby/level',
    'rooms/shade',
    'rooms/tab',
    'rooms/players',
  ],
  /** With these, too, and every table has them. */
  controls: [
    ...['back', 'menu', 'plus'].map((name) => `icon/${name}`),
    ...['button-hero-amber', 'button-small-blue', 'button-small-plum', 'coin', 'dot', 'panel', 'paper', 'pill'].map(
      (name) => `kit/${name}`,
    ),
    ...['ribbon-red', 'round-amber', 'round-green', 'round-plum', 'spinner', 'title-left'].map((name) => `kit/${name}`),
  ],
  /** What comes up in the lobby at once, and the gifts that a new player finds on his first day. */
  greeting: [
    'lobby/lock',
    ...['blessing', 'feast', 'hundred', 'invite', 'limited', 'luck', 'rebate'].map((name) => `lobby/icon-${name}`),
    ...['crown', 'ribbon', 'confetti-1', 'confetti-2', 'confetti-3', 'confetti-4', 'confetti-5'].map(
      (name) => `prize/${name}`,
    ),
    'signin/rays',
    'novice/day-on',
    ...['card', 'experience', 'magic'].map((name) => `prize/${name}`),
    ...['01', '02', '03', '04', '05'].map((pile) => `texture/package/payment/payment_chips_${pile}`),
  ],
  /** The same, and every table has them. */
  'more-controls': [
    ...['activity', 'chest', 'exchange', 'flash', 'gift', 'shop', 'wheel'].map((name) => `icon/${name}`),
    'kit/button-hero-amber-down',
    ...['green', 'grey', 'plum', 'small-green'].flatMap((tone) => states(`kit/button-${tone}`)),
    ...['small-blue', 'small-plum'].map((tone) => `kit/button-${tone}-down`),
    ...states('kit/round-blue'),
    ...['green', 'plum'].map((tone) => `kit/round-${tone}-down`),
    ...[
      ...['bar', 'check-off', 'close', 'dot-large', 'panel-flat', 'pill-red', 'plate'],
      ...['progress-dark', 'progress-green', 'well'],
    ].map((name) => `kit/${name}`),
    'effect/ring',
    'effect/finger',
    'people/default-f',
    'people/default-m',
    'people/mark-f',
    'people/mark-m',
    'table/ring',
    'table/speaker-on',
  ],
  table: [
    ...['effect/bulb', 'effect/dot', 'effect/star', 'light/beam', 'slot/', 'magic/red-heart'],
    ...['start', 'won', 'lost', 'jackpot'].map((word) => `words/${word}`),
  ],
  /** Called at the tables of one game. */
  korrin: ['all-in', 'korrin', 'six-devil', 'twin-cards', 'small-cards', 'big-cards'].map((word) => `words/${word}`),
  cards: ['set', 'straight', 'flush', 'full-house', 'quad', 'straight-flush', 'royal-flush'].map(
    (hand) => `words/${hand}`,
  ),
  vindle: ['open', 'gone-out', 'bomb', 'special'].map((word) => `words/${word}`),
};
