import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { listOf, mapOf, maybe, num, recordOf, type Shape, str } from '../../core/http/shape';
import { fillPlain } from '../../core/lang/fill';
import type { Button, Label, Node, RichText } from '../../engine';
import { jsonParse } from '../../shared/jsonText';
import { loadContent } from '../../shell/loading/loadContent';
import { whileLoading } from '../../shell/loading/whileLoading';
import { chipPicture } from '../../shell/prizes/chipPiles';
import { activityTime } from '../activityTime';
import { askToPlay } from '../askToPlay';
import { type BoxReward, rewardLine } from '../boxRewards';
import { REFUSALS } from '../refusals';
import type { Activity } from './ActCenterInfo';
import { ActivityPanel } from './ActivityPanel';
import type { ActivityPicture } from './ActivityPicture';

const reward = recordOf({ chips: num, exp: num, magic: num });
const rewards: Shape<ReturnType<typeof reward>[]> = (value) => listOf(reward)(jsonParse(value));
const LINE = { step: 75, width: 200 };
/** Between the buttons and the dates. */
const WORDS = { width: 540, height: 96 };

const info = new ApiRequest({
  path: 'box_entr/info',
  fields: ['packageName'],
  reply: {
    count: num,
    startActivityTime: num,
    endActivityTime: num,
    describe: str,
    box_detail: listOf(recordOf({ consume: num, type: str, reward: rewards, playNow: str })),
  },
  otherwise: 'common.badNetworkForLoging',
});
const open = new ApiRequest(
  {
    path: 'box_entr/open',
    fields: ['type'],
    isWish: true,
    reply: { count: num, reward: prize, status: maybe(mapOf(num)) },
    codes: REFUSALS,
    otherwise: 'common.badNetworkForLoging',
  },
  ({ reward }) => g.ui.showPrizeView(reward),
);

type Box = ReplyOf<typeof info>['box_detail'][number];

export interface OpenBoxParts {
  picture: ActivityPicture;
  /** Lies on the picture. */
  content: Node;
  count: Label;
  time: Label;
  describe: RichText;
  /** To be held: a bubble tells what they hold. */
  boxes: readonly Node[];
  buttons: readonly Button[];
  bubble: Node;
  miniLoading: Node;
}

/** Hands played open boxes; the dearer the box, the better. */
export class CustomOpenBox extends ActivityPanel {
  private info?: ReplyOf<typeof info>;
  private activityId = 0;

  constructor(private readonly parts: OpenBoxParts) {
    super();
  }

  override onLoad(): void {
    const { boxes, bubble, content } = this.parts;
    content.active = false;
    bubble.active = false;
    for (const [i, box] of boxes.entries()) {
      box.on('start', () => this.showRewards(i), this);
      for (const end of ['end', 'cancel'] as const) box.on(end, () => this.hideRewards(), this);
    }
  }

  override loadData(then: () => void): void {
    const keep = (reply: ReplyOf<typeof info>) => {
      this.info = reply;
      this.fill(reply);
      then();
    };
    loadContent(this.parts.miniLoading, (show) => info.send({ packageName: g.func.getPackage() }, show(keep)));
  }

  override setData({ activityId, descPic }: Activity): void {
    this.activityId = activityId;
    this.parts.content.active = true;
    this.parts.picture.show(descPic);
  }

  onBtnGetClick(index: number): void {
    const box = this.info?.box_detail[index];
    if (!box) return;
    if (this.info!.count >= box.consume) this.open(box);
    else askToPlay(this, box.playNow);
  }

  private fill({ count, describe, box_detail, ...period }: ReplyOf<typeof info>): void {
    const { parts } = this;
    parts.count.text = count;
    parts.describe.text = describe;
    parts.describe.fitInto(WORDS);
    parts.time.text = activityTime(period);
    for (const [i, { consume }] of box_detail.entries()) {
      const label = fillPlain(g.lang.getContent('activityCenter.openbox_btn'), { 1: consume });
      if (parts.buttons[i]) parts.buttons[i].label.text = label;
    }
  }

  private open({ type }: Box): void {
    open.send(
      { type },
      whileLoading(this.parts.miniLoading, (reply) => this.collect(reply)),
    );
  }

  /** The dot stays while another box could be opened. */
  private collect({ count, status }: ReplyOf<typeof open>): void {
    this.info!.count = count;
    this.parts.count.text = count;
    if (!status || Object.values(status).some(Boolean)) return;
    const { activityId } = this;
    g.eventCenter.emit(DataBeanEvent.EVT_ACTIVITY_CENTER_RED_DOT, { activityId, type: 'reward' });
  }

  private showRewards(index: number): void {
    const box = this.info?.box_detail[index];
    if (!box) return;
    const { bubble, boxes } = this.parts;
    const list = bubble.get('rewards');
    list.removeAllChildren();
    for (const [i, { chips, exp, magic }] of box.reward.entries()) {
      const things: BoxReward[] = [];
      if (chips) things.push([chipPicture(chips), g.func.formatBigInt(chips)]);
      if (exp) things.push(['prize/experience', exp]);
      if (magic) things.push(['prize/magic', magic]);
      list.addChild(rewardLine(things, LINE.step * (1 - i), LINE.width));
    }
    bubble.x = boxes[index]!.x;
    bubble.active = true;
  }

  private hideRewards(): void {
    this.parts.bubble.active = false;
  }
}
