import { REFUSALS } from '../../activities/refusals';
import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { listOf } from '../../core/http/shape';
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
  codes: REFUSALS,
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
    loadContent(this.parts.miniLoading, (load) => list.send({ edition: edition() }, load(show, isOver)));
  }

  override onDestroy(): void {
    continueTour();
  }

  /** The button and every shining day. */
  getAwardBtnClick(): void {
    const index = this.next;
    const day = this.days[index];
    if (!day) return;
    const { button, miniLoading } = this.parts;
    button.interactable = false;
    miniLoading.active = true;
    const end = () => {
      miniLoading.active = false;
      this.show();
    };
    claim.send(
      { day: index + 1, edition: edition() },
      {
        done: () => {
          // the days may have been read anew since the claim was sent
          take(this.days[index] ?? day, index);
          this.showDot();
          if (this.isValid) end();
        },
        failed: () => this.isValid && end(),
      },
    );
  }

  /** The first day that waits. */
  private get next(): number {
    return this.days.findIndex(({ status }) => status === DayStatus.CLAIMABLE);
  }

  private show(): void {
    const { strip, button } = this.parts;
    strip.removeAllChildren();
    for (const [i, entry] of this.days.entries()) {
      strip.addChild(novicePackageItem(entry, i, () => this.getAwardBtnClick()));
    }
    button.interactable = this.next >= 0;
    this.showDot();
  }

  /** In the lobby, also once this window is closed. */
  private showDot(): void {
    g.user.redDot.novicePack = this.next >= 0 ? 1 : 0;
    announceRedDots();
  }
}

/** He may have closed the window meanwhile. */
function take(day: NoviceDay, index: number): void {
  const known = g.user.novicePack[index];
  day.status = DayStatus.TAKEN;
  if (known) known.status = DayStatus.TAKEN;
  g.ui.showPrizeView(day.reward);
}

const edition = () => (g.packageConf.isVindleApp() || g.packageConf.isOrvelApp() ? 0 : 1);

declare module '../../shell/windows/Windows' {
  interface Windows {
    NovicePack: undefined;
  }
}
