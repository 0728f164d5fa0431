import { Component, type Label, type Node, repeatForever, rotateBy, type Sprite } from '../../engine';

export interface HolidayPropParts {
  icon: Sprite;
  count: Label;
  light: Node;
}

const KINDS = [1, 2, 3];

/** Food of the feast and how much of it the player has; or one that he has just found, flying to his seat. */
export class LesserBairamProp extends Component {
  constructor(private readonly parts: HolidayPropParts) {
    super();
  }

  setData(count: number | undefined, propId: number): void {
    if (!KINDS.includes(propId)) return;
    this.parts.icon.setPicture(`events/prop-${propId}`);
    if (count !== undefined) this.parts.count.text = `X ${count}`;
  }

  playPropAnim(): void {
    const { light } = this.parts;
    light.active = true;
    light.run(repeatForever(rotateBy(1, 360)));
  }
}
