import { Component, Label, type Node, Skeleton, Sprite, type TouchEvent } from '../../engine';
import { COLOR } from '../../kit';

export type TabType = 'normal' | 'double';

const ON = 'rooms/tab-on';
const OFF = 'rooms/tab';
/** A finger that goes further scrolls. */
const LONGEST_TAP = 10;

/** A kind of room, beside the list. */
export class TableListTab extends Component {
  private isSelected = false;
  private onSelected?: (type: TabType, isFromCode: boolean) => void;

  constructor(readonly type: TabType) {
    super();
  }

  init(onSelected: (type: TabType, isFromCode: boolean) => void): void {
    this.onSelected = onSelected;
  }

  override onLoad(): void {
    this.node.on('start', (event) => event.stop(), this);
    this.node.on('end', this.onTouchEnd, this);
  }

  setSelected(isFromCode: boolean): void {
    this.isSelected = true;
    this.onSelected?.(this.type, isFromCode);
    this.draw(ON, COLOR.tabOn);
    this.playTabSelectedAim();
  }

  /** Another tab may have been chosen. */
  unSelected(chosen: TabType): void {
    if (this.type === chosen) return;
    this.isSelected = false;
    this.draw(OFF, COLOR.tabOff);
    this.anim.active = false;
  }

  playTabSelectedAim(): void {
    this.anim.active = true;
    this.anim.component(Skeleton).play(0, 'play2', true);
  }

  private get anim(): Node {
    return this.node.get('anim_node');
  }

  private onTouchEnd(event: TouchEvent): void {
    event.stop();
    if (!this.isSelected && Math.abs(event.y - event.startY) <= LONGEST_TAP) this.setSelected(false);
  }

  private draw(picture: string, color: number): void {
    this.node.component(Sprite).setPicture(picture);
    this.node.get('label').component(Label).color = color;
  }
}
