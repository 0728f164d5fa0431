import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { LevelUpPush } from '../../core/records';
import { onlyForHim } from '../../core/user/laterForHim';
import type { Component } from '../../engine';

/** New levels that come while a light runs to a prize wait for it. What this answers with celebrates them. */
export function holdLevels(draw: Component): () => void {
  const held: LevelUpPush[] = [];
  hear(draw, { [DataBeanEvent.UPLOAD_HAJRA_EXP]: (levelUp) => void held.push(levelUp) });
  return onlyForHim(() => {
    for (const levelUp of held.splice(0)) g.eventCenter.emit(DataBeanEvent.EVT_USER_LEVELUP, levelUp);
  });
}
