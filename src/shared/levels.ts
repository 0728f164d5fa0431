/** Experience at which each level begins. */
const THRESHOLDS = [
  0, 5, 35, 105, 225, 525, 1025, 1825, 2825, 4125, 5925, 8225, 12225, 16725, 21525, 26525, 31825, 37125, 43125, 49625,
  56625, 64125, 72125, 81125, 91125, 102125, 114125, 127125, 141125, 156125, 172125, 189125, 207125, 226125, 246125,
  267125, 289125, 312125, 336125, 366125, 401125, 441125, 486125, 536125, 587125, 639125, 692125, 746125, 801125,
  861125,
];

const HIGHEST_LEVEL = THRESHOLDS.length;

/** Numbers may come as texts. */
export function levelByExp(exp: number | string): number {
  const reached = THRESHOLDS.filter((threshold) => threshold <= Number(exp)).length;
  return Math.max(1, reached);
}

export interface LevelProgress {
  /** Experience since the level began. */
  progress: number;
  /** Experience from this level to the next. */
  target: number;
  /** Part of the way, 0 to below 1. */
  percentage: number;
}

/** At the highest level there is no way left: all 0. */
export function levelProgress(exp: number | string): LevelProgress {
  const level = levelByExp(exp);
  if (level === HIGHEST_LEVEL) return { progress: 0, target: 0, percentage: 0 };
  const begin = THRESHOLDS[level - 1]!;
  const progress = Math.max(0, Number(exp) - begin || 0);
  const target = THRESHOLDS[level]! - begin;
  return { progress, target, percentage: progress / target };
}
