import { Component, type Prefab } from '../../engine';
import { COLOR, text } from '../../kit';
import { windowPrefab } from '../../shell/windows/windowPrefab';

/** Windows that only have their frame yet. A prefab module of the same name takes a plain one's place by itself. */
const TITLES = {} as const;

class PlainWindow extends Component {}

const plainWindow = (title: string): Prefab => ({
  create: () =>
    windowPrefab({
      component: new PlainWindow(),
      title,
      width: 640,
      height: 440,
      content: [text('Segera hadir', { size: 25, color: COLOR.inkSoft, y: -20 })],
    }),
});

const asModule = (prefab: Prefab) => async () => ({ default: prefab });

export const plainPrefabs: Record<string, () => Promise<{ default: Prefab }>> = {
  ...Object.fromEntries(
    Object.entries(TITLES).map(([name, title]) => [`prefabs/${name}`, asModule(plainWindow(title))]),
  ),
};
