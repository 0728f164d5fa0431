import { Component, director, display, Mask, Node, nearestWidth, Shape, Sprite } from '../engine';
import { COLOR } from '../kit';
import { LAYER } from './layers';

const PICTURE_HEIGHT = 640;
const ENOUGH = 4000;

let shown: Scenery | undefined;

/** The picture behind a scene. When the page changes its shape it fills that at once; the scene itself follows later. */
export class Scenery extends Sprite {
  constructor(private readonly scene: string) {
    super('', { fixedSize: true });
  }

  /** Asked for as soon as it is built, so that the scene opens with it. */
  override onAdded(): void {
    super.onAdded();
    this.update();
  }

  override onEnable(): void {
    shown = this;
    this.update();
  }

  override update(): void {
    const { page } = display;
    const height = Math.max(PICTURE_HEIGHT, page.height);
    const path = nearestWidth(this.scene, (page.width * PICTURE_HEIGHT) / height);
    if (path !== this.picturePath) this.setPicture(path);
    this.node.setSize(page.width, height);
  }

  override onDisable(): void {
    if (shown === this) shown = undefined;
  }
}

/** Beside the display things wait that nobody should see: where the page is larger, the scenery lies over them, too. */
class Wings extends Component {
  override update(): void {
    const { page, width, height } = display;
    const [beside, below] = [(page.width - width) / 2, (page.height - height) / 2];
    this.node.setPosition(width / 2, height / 2);
    for (const [i, wing] of this.node.children.entries()) {
      wing.active = beside + below > 0;
      if (!wing.active) continue;
      const side = i ? 1 : -1;
      if (beside > below) wing.setPosition((side * (width + beside)) / 2, 0);
      else wing.setPosition(0, (side * (height + below)) / 2);
      wing.setSize(beside > below ? beside : page.width, beside > below ? page.height : below);
      const scenery = wing.get('scenery');
      scenery.setPosition(-wing.x, -wing.y);
      scenery.setSize(shown?.node.width ?? 0, shown?.node.height ?? 0);
      scenery.component(Sprite).setPicture(shown?.shown);
    }
  }
}

export function addWings(): void {
  const wing = () => {
    const night = new Shape({ kind: 'rect', width: ENOUGH, height: ENOUGH, fill: COLOR.night });
    const scenery = new Node({ name: 'scenery', components: [new Sprite('', { fixedSize: true })] });
    const node = new Node({ name: 'wing', active: false, components: [night, new Mask()], children: [scenery] });
    node.on('start', (event) => event.stop());
    return node;
  };
  director.addPersistent(
    new Node({ name: 'wings', components: [new Wings()], children: [wing(), wing()] }),
    LAYER.wings,
  );
}
