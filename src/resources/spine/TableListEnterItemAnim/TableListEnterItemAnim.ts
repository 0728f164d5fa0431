import { clip, joint, skeleton } from '../../../engine';

const SECONDS = 2.4;

/** The lantern light behind the room that suits the player. */
export default skeleton([joint('glow', { picture: 'light/glow', width: 400, height: 400 })], {
  play1: clip(SECONDS, {
    glow: {
      scale: [
        [0, 1],
        [SECONDS / 2, 1.07, 'sineInOut'],
        [SECONDS, 1, 'sineInOut'],
      ],
    },
  }),
});
