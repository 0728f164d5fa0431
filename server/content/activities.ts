/*
 * Holds the fixed data behind the activity center: stages of hands played with their chips, boxes
 * priced in hands, and the notices that only inform. Pictures are named by path here and drawn
 * elsewhere, when the path is asked for. The stage cards in activityPictures.ts read their goals
 * and chips from the same list, so changing a stage changes its card as well.
 */
import type { Prize } from '../contract';

/** One line of the activity center, as the app reads it. */
export interface ActivityEntry {
  activityId: number;
  type: number;
  name: string;
  iconType: number;
  title?: string;
  content?: string;
  descPic?: string;
  action?: string;
  actionParam?: string;
  btnType?: 'green' | 'blue';
  btnLabel?: string;
  /**
   * The top-up notice uses -112, the same x around which its picture centres its words; move both
   * together.
   */
  btnX?: number;
  btnY?: number;
}

export const ActivityType = { TEXT: 1, PICTURE: 2, PANEL: 3, TASKS: 5 } as const;
export const Flag = { NONE: 0, NEW: 1, HOT: 2 } as const;

/**
 * The name has to be a key of DRAWINGS in activityPictures.ts, or the path leads to nothing:
 * "top-up" gives images/activity/top-up.svg.
 */
export const activityPicture = (name: string): string => `images/activity/${name}.svg`;

/** Hands to play in a day, and what each stage brings. */
export const PLAY_STAGES = [
  { hands: 3, reward: { chips: 50_000 } },
  { hands: 10, reward: { chips: 150_000 } },
  { hands: 25, reward: { chips: 400_000 } },
] as const;

/**
 * Kinds can be combined in one reward, as in the gold box with 250,000 chips and 5 magic.
 */
type BoxReward = Pick<Prize, 'chips' | 'exp' | 'magic'>;

/** Paid for with hands played; one of the rewards is drawn. */
export const PLAY_BOXES: readonly { type: string; hands: number; rewards: readonly BoxReward[] }[] = [
  { type: 'silver', hands: 10, rewards: [{ chips: 100_000 }, { exp: 60 }, { magic: 3 }] },
  { type: 'gold', hands: 30, rewards: [{ chips: 400_000 }, { chips: 250_000, magic: 5 }, { exp: 250 }] },
  {
    type: 'gem',
    hands: 60,
    rewards: [{ chips: 1_200_000 }, { chips: 700_000, magic: 15 }, { chips: 600_000, exp: 400 }],
  },
];

/** Activities that only tell something. */
export const NOTICES: readonly ActivityEntry[] = [
  {
    activityId: 101,
    type: ActivityType.PICTURE,
    name: 'Bonus Top Up',
    iconType: Flag.NONE,
    descPic: activityPicture('top-up'),
    action: 'pay',
    btnType: 'green',
    btnLabel: 'Ke toko',
    btnX: -112,
    btnY: -150,
  },
  {
    activityId: 102,
    type: ActivityType.TEXT,
    name: 'Main Sehat',
    iconType: Flag.NONE,
    title: 'Main untuk bersenang-senang',
    content: [
      'Chip di sini hanya untuk bermain: <color=#b8480b>tidak bisa dijual atau ditukar dengan uang</color>.',
      'Kartu dibagikan secara acak kepada semua pemain. Tidak ada pemain yang bisa melihat kartu pemain lain.',
      'Jangan pernah memberikan kata sandi atau kode OTP kepada siapa pun. Petugas kami tidak akan memintanya.',
      'Beristirahatlah sesekali. Meja dan teman akan tetap menunggu Anda.',
    ].join('\n\n'),
  },
];
