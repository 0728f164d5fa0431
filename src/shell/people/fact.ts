import { Component, type Label, Node, type NodeOptions } from '../../engine';
import { COLOR, frame, picture, text, title } from '../../kit';

/** A number with what it counts, on a row of its own. */
export class Fact extends Component {
  constructor(private readonly number: Label) {
    super();
  }

  show(number: string): void {
    this.number.text = number;
  }
}

export interface FactOptions extends Pick<NodeOptions, 'x' | 'y'> {
  caption: string;
  /** Path of the picture before it. */
  icon: string;
  width: number;
}

export function fact({ caption, icon, width, ...place }: FactOptions): Fact {
  const left = 62 - width / 2;
  const number = title(0, {
    ...{ name: 'number', x: left, y: -13, align: 'left' },
    ...{ size: 26, color: COLOR.amount, maxWidth: width / 2 - left - 14 },
  });
  const view = new Fact(number);
  new Node({
    name: 'fact',
    ...place,
    components: [view],
    children: [
      frame('row', width, 72),
      picture(icon, { x: left - 30, width: 48, height: 48 }),
      text(caption, { x: left, y: 14, size: 18, color: COLOR.inkSoft, align: 'left' }),
      number,
    ],
  });
  return view;
}
