import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { Component, Node, RichText, Sprite, type Toggle } from '../../engine';
import { button, COLOR, check, frame, picture, TEXT_FONT, text } from '../../kit';
import { ErrorCode } from '../../protocol/errorCode';
import { spinner } from '../../shell/loading/spinner';
import { whileLoading } from '../../shell/loading/whileLoading';
import { playerHead } from '../../shell/pictures/playerHead';
import { mailReward } from '../../shell/prizes/mailReward';
import { type Mail, MailType } from './mailRequests';
import { formatMailStr } from './mailText';

export const MAIL_ROW = { width: 784, height: 98 };
/** Whoever writes more writes smaller. */
const TEXT = { x: -298, width: 500, height: 90 };
const RIGHT = 290;

interface MailItemParts {
  reward: Node;
  claim: Node;
  taken: Node;
  box: Toggle;
  loading: Node;
}

/** One letter: who writes, what, and what came with it. While letters are being deleted it can be ticked instead. */
export class MailItem extends Component {
  constructor(
    private readonly mail: Mail,
    private readonly type: MailType,
    private readonly parts: MailItemParts,
  ) {
    super();
  }

  get isSelected(): boolean {
    return this.parts.box.isChecked;
  }

  override onLoad(): void {
    this.showReward();
  }

  showToggle(isDeleting: boolean): void {
    this.parts.reward.active = !isDeleting;
    this.parts.box.node.active = isDeleting;
  }

  onGetAwardClick(): void {
    const take = () => this.take();
    mailReward.send(
      { id: this.mail.id, type: this.type },
      // what isn't there any more was taken on another device
      whileLoading(this.parts.loading, take, (reply) => reply?.ret === ErrorCode.ERR_NOT_EXIST && take()),
    );
  }

  private take(): void {
    this.mail.get = 1;
    this.showReward();
    g.eventCenter.emit(LobbyBeanEvent.EVT_MESSAGE_REWARD_REFRESH, { id: this.mail.id });
  }

  showReward(): void {
    const isWaiting = this.mail.get === 0;
    this.node.component(Sprite).setPicture(isWaiting ? 'kit/row-on' : 'kit/row');
    this.parts.claim.active = isWaiting;
    this.parts.taken.active = this.mail.get === 1;
  }
}

export function mailItem(mail: Mail, type: MailType): Node {
  const claim = button({
    name: 'btn_claim',
    label: 'Ambil bonus',
    size: 'small',
    width: 156,
    click: () => item.onGetAwardClick(),
  });
  const taken = text(g.lang.getContent('mail.rewardAccepted'), { name: 'taken', size: 19, color: COLOR.inkSoft });
  const box = check({ name: 'box', x: RIGHT, y: 12, isChecked: true, active: false });
  const loading = spinner({ scale: 0.6 });
  const reward = new Node({ name: 'reward', x: RIGHT, y: 12, children: [claim, taken, loading] });
  const item = new MailItem(mail, type, { reward, claim: claim.node, taken: taken.node, box, loading });
  const row = frame('row', MAIL_ROW.width, MAIL_ROW.height, { name: 'MailItem', components: [item] }).node;
  row.addChild(sender(mail, type));
  row.addChild(letter(mail));
  row.addChild(reward);
  row.addChild(box.node);
  row.addChild(
    text(g.func.formatDate('MM-dd hh:mm', mail.time * 1000), {
      name: 'time',
      x: RIGHT,
      y: -31,
      size: 17,
      color: COLOR.inkSoft,
    }).node,
  );
  return row;
}

function letter({ content }: Mail): Node {
  const words = new RichText({
    text: formatMailStr(content),
    font: TEXT_FONT,
    size: 20,
    weight: '800',
    color: COLOR.ink,
    align: 'left',
  });
  const node = new Node({ name: 'content', x: TEXT.x, anchorX: 0, components: [words] });
  words.fitInto(TEXT);
  return node;
}

function sender({ head }: Mail, type: MailType): Node {
  const x = -346;
  if (type === MailType.FRIEND) return playerHead({ gender: 'm', pic: head, size: 64, x });
  return picture('mail/system', { name: 'system', x }).node;
}

declare module '../../core/events' {
  interface Events {
    'LobbyBeanEvent.EVT_MESSAGE_REWARD_REFRESH': { id: string };
  }
}
