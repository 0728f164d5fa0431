import { type LevelProgress, levelByExp, levelProgress } from '../../shared/levels';

/** Turns a player's experience into his level and the way to the next. */
export class LevelInfo {
  getLevelByExp(exp: number | string): number {
    return levelByExp(exp);
  }

  getLevelUpProgress(exp: number | string): LevelProgress {
    return levelProgress(exp);
  }
}

declare module '../../core/context' {
  interface Context {
    levelInfo: LevelInfo;
  }
}
