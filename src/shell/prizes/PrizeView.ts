import { g } from '../../core/context';
import { prize as readPrize } from '../../core/http/prize';
import { fillPlain } from '../../core/lang/fill';
import { Component, type Label, type Node, type Prefab, type Skeleton } from '../../engine';
import { PrizeItem } from './PrizeItem';
import { type PrizePopUpParams, READ_AFTER } from './PrizeQueue';
import { prizeEntries, prizePlaces } from './prizeEntries';

export interface PrizeViewParts {
  /** On the ribbon. */
  title: Label;
  prizeAnimNode: Skeleton;
  prizeListNode: Node;
  prizeItemPrefab: Prefab;
  /** Covers the display; a tap on it closes the pop-up. */
  cover: Node;
}

const CLOSES_AFTER = 2;
const ITEMS_AFTER = 0.2;

/** Presents what was granted. Also plays inside the pop-up of a new level. */
export class PrizeView extends Component {
  private kind: 'Prize' | 'LevelUp' = 'Prize';
  private closeCallback?: () => void;
  private closeAfterLv?: () => void;
  private canClose = false;

  constructor(private readonly parts: PrizeViewParts) {
    super();
  }

  /** Before it is attached. */
  init(kind: 'LevelUp'): void {
    this.kind = kind;
  }

  setParams(params: PrizePopUpParams): void {
    this.setData(params);
  }

  setData({ prize, closeCallback, level }: PrizePopUpParams): void {
    if (level) this.parts.title.text = fillPlain(g.lang.getContent('common.newLevel'), { level });
    this.closeCallback = closeCallback;
    const entries = prizeEntries(readPrize(prize));
    const places = prizePlaces(entries.length);
    const { prizeListNode, prizeItemPrefab } = this.parts;
    prizeListNode.removeAllChildren();
    entries.forEach((entry, i) => {
      const item = prizeItemPrefab.create();
      item.x = places[i]!;
      item.component(PrizeItem).setData(entry);
      prizeListNode.addChild(item);
    });
  }

  setCloseAfterLvCallback(callback: () => void): void {
    this.closeAfterLv = callback;
  }

  override onLoad(): void {
    const { cover, prizeListNode, prizeAnimNode } = this.parts;
    cover.on(
      'start',
      (event) => {
        event.stop();
        if (this.canClose) this.closeView();
      },
      this,
    );
    prizeListNode.active = false;
    if (this.kind === 'LevelUp') prizeAnimNode.play(0, 'play1', false);
    else prizeAnimNode.play(1, 'play2', false);
    this.scheduleOnce(() => this.showItems(), ITEMS_AFTER);
    this.scheduleOnce(() => {
      this.canClose = true;
    }, READ_AFTER);
    this.scheduleOnce(() => this.closeView(), CLOSES_AFTER);
  }

  override onEnable(): void {
    g.audio.playSound('SHOW_PRIZE');
  }

  closeView(): void {
    this.closeAfterLv?.();
    this.node.destroy();
  }

  override onDestroy(): void {
    this.closeCallback?.();
    if (this.kind !== 'Prize') return;
    g.ui.setPrizeViewIsShow(false);
    g.ui.showNextPrizeView();
  }

  private showItems(): void {
    const { prizeListNode } = this.parts;
    prizeListNode.active = true;
    for (const [i, item] of prizeListNode.children.entries()) item.component(PrizeItem).pop(i);
  }
}
