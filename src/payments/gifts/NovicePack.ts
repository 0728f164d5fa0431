import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { listOf } from '../../core/http/shape';
import { whileHere } from '../../core/http/whileHere';
import { DayStatus } from '../../core/user/noviceDays';
import { announceRedDots } from '../../core/user/redDots';
import type { Button, Node } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { continueTour } from '../../shell/windows/continueTour';
import { WindowView } from '../../shell/windows/WindowView';
import { type NoviceDay, noviceDay } from './noviceDays';
import { novicePackageItem } from './novicePackageItem';

const list = new ApiRequest({
  path: 'novice_pack/list',
  fields: ['edition'],
  reply: { info: listOf(noviceDay) },
  otherwise: 'common.badNetworkForLoging',
});

const claim = new ApiRequest({
  path: 'novice_pack/reward',
  fields: ['day', 'edition'],
  isWish: true,
  otherwise: 'common.badNetworkForLoging',
});

/** A gift for each of a new player's first three days. */
export class NovicePack extends WindowView {
  private days: NoviceDay[] = [];

  constructor(private readonly parts: { strip: Node; button: Button; miniLoading: Node }) {
    super();
  }

  override onLoad(): void {
    this.parts.button.interactable = false;
    this.load();
  }

  private load(): void {
    const show = ({ info }: { info: NoviceDay[] }) => {
      this.days = info;
      this.show();
    };
    const isOver = () => {
      this.close();
      return true;
    };
    // asked again because a claim got lost, the days that he sees count no longer
    const page = this.days;
    loadContent(this.parts.miniLoading, (load) => list.send({ edition: edition() }, load(show, isOver)), page);
  }

  override onDestroy(): void {
    continueTour();
  }

  /** The button and every shining day. */
  getAwardBtnClick(): void {
    const index = this.next;
    if (index < 0) return;
    const { button, miniLoading } = this.parts;
    button.interactable = false;
    miniLoading.active = true;
    claim.send(
      { day: index + 1, edition: edition() },
      whileHere(this, {
        done: () => this.take(index),
        // perhaps only the answer was lost
        failed: () => this.load(),
      }),
    );
  }

  /** The first day that waits. */
  private get next(): number {
    return this.days.findIndex(({ status }) => status === DayStatus.CLAIMABLE);
  }

  private take(index: number): void {
    const taken = this.days[index]!;
    this.parts.miniLoading.active = false;
    taken.status = DayStatus.TAKEN;
    const known = g.user.novicePack[index];
    if (known) known.status = DayStatus.TAKEN;
    g.ui.showPrizeView(taken.reward);
    this.show();
  }

  private show(): void {
    const { strip, button } = this.parts;
    const isAnythingDue = this.next >= 0;
    strip.removeAllChildren();
    for (const [i, entry] of this.days.entries()) {
      strip.addChild(novicePackageItem(entry, i, () => this.getAwardBtnClick()));
    }
    button.interactable = isAnythingDue;
    g.user.redDot.novicePack = isAnythingDue ? 1 : 0;
    announceRedDots();
  }
}

const edition = () => (g.packageConf.isVindleApp() || g.packageConf.isOrvelApp() ? 0 : 1);

declare module '../../shell/windows/Windows' {
  interface Windows {
    NovicePack: undefined;
  }
}
