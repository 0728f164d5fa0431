import { g } from '../../core/context';
import { formatPeriod } from '../../core/helpers/formatDate';
import { whileHere } from '../../core/http/whileHere';
import type { Label, Node } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { whileLoading } from '../../shell/loading/whileLoading';
import { playNow } from '../../shell/playNow';
import { WindowView } from '../../shell/windows/WindowView';
import { ActivityId } from '../center/ActCenterInfo';
import { clearRedDot } from '../clearRedDot';
import { whenOver } from '../refusals';
import {
  claimHoliday,
  type HolidayReward,
  type HolidayStage,
  type HolidayState,
  holidayInfo,
  holidayRules,
} from './holidayRequests';
import type { LesserBairamProp } from './LesserBairamProp';
import { type LesserBairamTreasureBox, treasureBox } from './LesserBairamTreasureBox';

export interface LesserBairamParts {
  /** The boxes stand on it. */
  path: Node;
  /** By their numbers, from 1 on. */
  props: readonly LesserBairamProp[];
  period: Label;
  miniLoading: Node;
}

/** Where the boxes of the stages stand on the path. */
const PLACES: Record<string, { x: number; y: number }> = {
  1: { x: -258, y: 77 },
  2: { x: -343, y: -113 },
  3: { x: -114, y: -48 },
  4: { x: 36, y: 85 },
  5: { x: 377, y: 122 },
  6: { x: 175, y: -79 },
  7: { x: 428, y: -70 },
};

/** At the feast food found at the tables opens one treasure box after the other. */
export class LesserBairamView extends WindowView {
  private readonly boxes = new Map<string, LesserBairamTreasureBox>();
  private rules = '';

  constructor(private readonly parts: LesserBairamParts) {
    super();
  }

  override onLoad(): void {
    this.load();
  }

  onHelpClick(): void {
    if (this.rules) {
      g.ui.showWindow('HajraHelpView', { string: this.rules, isParentShow: true });
      return;
    }
    holidayRules.send(
      {},
      whileLoading(this.parts.miniLoading, ({ info }) => {
        this.rules = info;
        if (info) this.onHelpClick();
      }),
    );
  }

  onPlayNowClick(): void {
    g.ui.window.removeAllWindow();
    playNow();
  }

  private load(): void {
    loadContent(this.parts.miniLoading, (show) =>
      holidayInfo.send(
        {},
        show((state) => this.show(state), whenOver(this, 'lasserBairamSwitch')),
      ),
    );
  }

  private show({ startActivityTime, endActivityTime, stageInfo, propQuantity }: HolidayState): void {
    const span = formatPeriod(startActivityTime, endActivityTime, ' -- ', 'yyyy/MM/dd');
    this.parts.period.text = g.lang.getContent('actPlayDraw.actTime') + span;
    for (const [id, stage] of Object.entries(stageInfo)) {
      if (this.boxes.has(id)) this.boxes.get(id)!.setStatus(stage.status);
      else this.addBox(id, stage);
    }
    this.showProps(propQuantity);
  }

  private addBox(id: string, stage: HolidayStage): void {
    const place = PLACES[id];
    if (!place) return;
    const { path } = this.parts;
    const box = treasureBox(Number(id), place, path.scale, (stageId) => this.claim(stageId));
    box.setData(stage);
    path.addChild(box.node);
    this.boxes.set(id, box);
  }

  private showProps(counts: Record<string, number>): void {
    for (const [i, prop] of this.parts.props.entries()) prop.setData(counts[i + 1], i + 1);
  }

  private claim(stageId: number): void {
    claimHoliday.send({ stageId }, whileHere(this, { done: (reply) => this.collect(reply) }));
  }

  /** What was handed in may be missing for other boxes now. */
  private collect({ stageInfo, redDot, propQuantity }: HolidayReward): void {
    for (const [id, status] of Object.entries(stageInfo)) this.boxes.get(id)?.setStatus(status);
    if (propQuantity) this.showProps(propQuantity);
    if (redDot) return;
    clearRedDot('lesserBairam', ActivityId.HOLIDAY);
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    LesserBairamView: undefined;
  }
}
