import { Component, Node, type Playing, Sprite } from '../../engine';
import { picture } from '../../kit';
import { bottomPips, type Tile, topPips } from '../../shared/domino';
import { turnOver } from './turnOver';

/** A tile lies 131 by 71, its thickness at the lower edge of the screen however it is turned. */
const PIPS = { standing: 30.6, lying: 32, lift: 4 };

/**
 * One domino tile. Its node turns; the picture on it is the one for the way it lies, so that light and thickness stay
 * where they belong.
 */
export class DominoCard extends Component {
  private tile: Tile = 0;
  private angle = 0;
  private readonly face = new Node({ name: 'face' });
  private readonly body = new Sprite('domino_card/tile');
  private readonly points = [new Sprite(), new Sprite()] as const;
  private halo?: Node;
  private cover?: Node;
  private turning?: Playing;

  override onAdded(): void {
    this.face.addChild(new Node({ name: 'front', components: [this.body] }));
    this.points.forEach((sprite, i) => {
      this.face.addChild(new Node({ name: i ? 'point_bottom' : 'point_top', components: [sprite] }));
    });
    this.node.addChild(this.face);
    this.draw();
  }

  get value(): Tile {
    return this.tile;
  }

  setValue(tile: Tile): void {
    this.tile = tile;
    this.draw();
  }

  /** Which way it will lie: 0 or 180 standing, 90 or -90 across. Turning the node is up to the caller. */
  rotationCardFront(angle: number): void {
    if (angle === this.angle) return;
    this.angle = angle;
    this.draw();
  }

  /** Lies there at once. */
  lay(angle: number): void {
    this.node.rotation = angle;
    this.rotationCardFront(angle);
  }

  /** Gold light round it: it can be played, or it won. */
  set isLit(isLit: boolean) {
    if (!isLit && !this.halo) return;
    this.halo ??= this.add('halo', -1);
    this.halo.active = isLit;
  }

  get isCovered(): boolean {
    return this.cover?.active ?? false;
  }

  set isCovered(isCovered: boolean) {
    if (!isCovered && !this.cover) return;
    this.cover ??= this.add('cover', 1);
    this.cover.active = isCovered;
  }

  showBack(): void {
    this.body.setPicture(`domino_card/back${this.suffix}`);
    for (const point of this.points) point.node.active = false;
  }

  showFront(): void {
    this.body.setPicture(`domino_card/tile${this.suffix}`);
    for (const point of this.points) point.node.active = true;
  }

  /** From its back to its face. */
  turnOverCard(done?: () => void, wait = 0.2): void {
    this.node.stop(this.turning);
    this.turning = this.node.run(turnOver(this.node, () => this.showFront(), done, wait));
  }

  private get isLying(): boolean {
    return Math.abs(this.angle) === 90;
  }

  private get suffix(): string {
    return this.isLying ? '-lying' : '';
  }

  private add(name: string, z: number): Node {
    const { node } = picture(`domino_card/${name}${this.suffix}`, { name });
    return this.face.addChild(node, z);
  }

  /** Everything on the face is placed as the screen shows it, whatever the node's turn. */
  private draw(): void {
    this.face.rotation = -this.angle;
    this.showFront();
    this.halo?.component(Sprite).setPicture(`domino_card/halo${this.suffix}`);
    this.cover?.component(Sprite).setPicture(`domino_card/cover${this.suffix}`);
    const isTurned = this.angle === 180 || this.angle === -90;
    const pips = [topPips(this.tile), bottomPips(this.tile)];
    this.points.forEach((sprite, half) => {
      const isFirst = (half === 0) !== isTurned;
      const { node } = sprite;
      if (this.isLying) node.setPosition(isFirst ? PIPS.lying : -PIPS.lying, PIPS.lift);
      else node.setPosition(0, PIPS.lift + (isFirst ? PIPS.standing : -PIPS.standing));
      sprite.setPicture(pips[half] ? `domino_card/card_point_${pips[half]}${this.suffix}` : undefined);
    });
  }
}

export function dominoCard(tile: Tile, place: ConstructorParameters<typeof Node>[0] & object = {}): DominoCard {
  const card = new DominoCard();
  new Node({ name: 'DominoCard', width: 71, height: 131, ...place, components: [card] });
  card.setValue(tile);
  return card;
}
