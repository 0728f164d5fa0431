import { Node, Shape } from '../../engine';

/** A hairline of brass between two entries of a panel. */
export const panelLine = (width: number, y: number): Node =>
  new Node({
    name: 'line',
    y,
    components: [new Shape({ kind: 'rect', width, height: 1.5, fill: { color: 0xffd98a, alpha: 0.35 } })],
  });
