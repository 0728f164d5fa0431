import { Component, type Label, type Node, repeatForever, rotateBy, type Sprite } from '../../engine';

export interface HolidayPropParts {
  icon: Sprite;
  count: Label;
  light: Node;
  /** What it is called, under one that was just found. */
  name: Label;
}

export const PROP_NAMES: Readonly<Record<string, string>> = { 1: 'Sate', 2: 'Ikan', 3: 'Ketupat' };

/** Food of the feast and how much of it the player has; or one that he has just found, flying to his seat. */
export class LesserBairamProp extends Component {
  constructor(private readonly parts: HolidayPropParts) {
    super();
  }

  setData(count: number | undefined, propId: number): void {
    const name = PROP_NAMES[propId];
    if (!name) return;
    this.parts.name.text = name;
    this.parts.icon.setPicture(`events/prop-${propId}`);
    if (count !== undefined) this.parts.count.text = `X ${count}`;
  }

  playPropAnim(): void {
    const { light, name } = this.parts;
    light.active = true;
    name.node.active = true;
    light.run(repeatForever(rotateBy(1, 360)));
  }
}
