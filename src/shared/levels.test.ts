import { describe, expect, it } from 'vitest';
import { levelByExp, levelProgress } from './levels';

describe('levels', () => {
  it.each([
    [0, 1],
    [4, 1],
    [5, 2],
    [34, 2],
    ['35', 3],
    [861124, 49],
    [861125, 50],
    [9e9, 50],
    [-3, 1],
  ])('experience %s is level %i', (exp, level) => {
    expect(levelByExp(exp)).toBe(level);
  });

  it('tells the way to the next level, none from the highest', () => {
    expect(levelProgress(20)).toEqual({ progress: 15, target: 30, percentage: 0.5 });
    expect(levelProgress(861125)).toEqual({ progress: 0, target: 0, percentage: 0 });
  });
});
