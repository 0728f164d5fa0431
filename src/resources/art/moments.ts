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
    ...['activity', 'back', 'chest', 'exchange', 'flash', 'gift', 'plus', 'shop'].map((name) => `icon/${name}`),
    ...['head_board', 'chips_icon', 'ranking_icon', 'friend_icon', 'free_icon', 'more_icon', 'bottom_split'].map(
      (name) => `texture/lobby/lobby_${name}`,
    ),
    'lobby/level',
    ...states('kit/button-hero-amber'),
    'kit/spinner',
    'effect/ring',
    'effect/finger',
    'people/default-f',
    'people/default-m',
    'table/speaker-on',
    'rooms/shade',
    'rooms/tab',
    'rooms/players',
  ],
};
