import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { num, recordOf } from '../../core/http/shape';
import { fill, fillPlain } from '../../core/lang/fill';
import { Component, Node } from '../../engine';
import { button, COLOR, frame, text } from '../../kit';
import type { ConnectedPlayer } from '../../platform/instantGames';
import { ErrorCode } from '../../protocol/errorCode';
import { jsonParse } from '../../shared/jsonText';
import { playerHead } from '../pictures/playerHead';

export const LINE = 92;
const USUAL_WIDTH = 356;

const prize = recordOf({ chips: num });
/** One for each friend that was invited, whatever becomes of the others. */
const thanks = () =>
  new ApiRequest(
    {
      path: 'share/getReward',
      isWish: true,
      reply: { prize: (value: unknown) => prize(jsonParse(value)) },
      codes: { [ErrorCode.ERR_OVERR_LIMIT]: 'invite.dayInviteRewardEnd' },
    },
    ({ prize: { chips } }) => {
      const amount = { chips: g.func.formatBigInt(chips) };
      g.ui.showTopTip(fill(g.lang.getContent('invite.invitedReward'), amount));
    },
  );

/** A friend to be invited, once in a run of the app. */
export class InviteMessagerItem extends Component {
  constructor(
    private readonly player: ConnectedPlayer,
    private readonly parts: { invite: Node; invited: Node },
    private readonly tid?: number,
  ) {
    super();
  }

  override onLoad(): void {
    this.showInvited();
  }

  onInviteBtnClicked(): void {
    const names = { name: g.user.name, gameName: g.gameName };
    const message = {
      playerId: this.player.getID(),
      imgKey: 'invite',
      cta: 'Play',
      text: fillPlain(g.lang.getContent('invite.invitePlay'), names),
      template: 'play_turn',
      customData: { messengerId: g.user.messengerId, tid: this.tid },
    } as const;
    g.fbSdk.createAndUpdateAsync(message, () => this.onInvited());
  }

  private onInvited(): void {
    g.invitedPlayerID = [...(g.invitedPlayerID ?? []), this.player.getID()];
    if (this.isValid) this.showInvited();
    thanks().send({});
  }

  private showInvited(): void {
    const isInvited = g.invitedPlayerID?.includes(this.player.getID()) ?? false;
    this.parts.invite.active = !isInvited;
    this.parts.invited.active = isInvited;
  }
}

/** With a `tid` the friend arrives at that table. */
export function inviteMessagerItem(player: ConnectedPlayer, tid?: number, width = USUAL_WIDTH): Node {
  const invited = text(g.lang.getContent('invite.invited'), {
    x: width / 2 - 58,
    size: 16,
    wrapWidth: 100,
    color: COLOR.inkSoft,
  }).node;
  const invite = button({
    name: 'btn_invite',
    label: 'Undang',
    size: 'small',
    x: width / 2 - 60,
    width: 104,
    click: () => item.onInviteBtnClicked(),
  }).node;
  const item = new InviteMessagerItem(player, { invite, invited }, tid);
  return new Node({
    name: 'InviteMessagerItem',
    width,
    height: LINE,
    components: [item],
    children: [
      frame('row', width, LINE - 10),
      playerHead({ gender: 'm', pic: player.getPhoto(), size: 62, x: 42 - width / 2 }),
      text(player.getName(), { x: 82 - width / 2, size: 19, align: 'left', maxWidth: width - 204, keepsSize: true }),
      invite,
      invited,
    ],
  });
}

declare module '../../core/context' {
  interface Context {
    /** Friends who were invited in this run of the app. */
    invitedPlayerID?: readonly string[];
  }
}
