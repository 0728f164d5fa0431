import { g } from '../../core/context';
import { Component, type Node, type Prefab } from '../../engine';
import type { PrizePopUpParams } from './PrizeQueue';
import { PrizeView } from './PrizeView';

/** Celebrates a new level, with its prize playing inside. */
export class LevelUpView extends Component {
  constructor(private readonly parts: { prizePrefab: Prefab; levelUpAnimNode: Node }) {
    super();
  }

  setParams(params: PrizePopUpParams): void {
    const node = this.parts.prizePrefab.create();
    const view = node.component(PrizeView);
    view.init('LevelUp');
    view.setData(params);
    view.setCloseAfterLvCallback(() => this.closeView());
    this.parts.levelUpAnimNode.addChild(node);
  }

  closeView(): void {
    this.node.destroy();
  }

  override onDestroy(): void {
    g.ui.setPrizeViewIsShow(false);
    g.ui.showNextPrizeView();
  }
}
