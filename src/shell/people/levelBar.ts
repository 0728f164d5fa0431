import { Component, Label, type NodeOptions, type ProgressBar } from '../../engine';
import { progressBar } from '../../kit';
import { levelByExp, levelProgress } from '../../shared/levels';

/** Somebody's level, and how far he is on his way to the next. */
export class LevelBar extends Component {
  constructor(private readonly bar: ProgressBar) {
    super();
  }

  show(exp: number): void {
    this.bar.progress = levelProgress(exp).percentage;
    this.bar.node.get('label').component(Label).text = `LV.${levelByExp(exp)}`;
  }
}

export function levelBar(options: Pick<NodeOptions, 'x' | 'y'> & { width: number; dark?: boolean }): LevelBar {
  const bar = progressBar({ ...options, name: 'level', height: 27, tone: 'amber', label: 'LV.1' });
  return bar.node.addComponent(new LevelBar(bar));
}
