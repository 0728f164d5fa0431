import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { gameOfScene } from '../../core/games';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { num, recordOf, some, str } from '../../core/http/shape';
import { fill } from '../../core/lang/fill';
import type { Label, Node, RichText } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { largestPicture, openHead } from '../../shell/openPlayer';
import type { FriendButton } from '../../shell/people/FriendButton';
import type { LevelBar } from '../../shell/people/levelBar';
import { othersChips } from '../../shell/people/PlayerCard';
import type { Portrait } from '../../shell/people/Portrait';
import { WindowView } from '../../shell/windows/WindowView';
import { seatedPlayer } from '../seats/seatedPlayer';
import type { SeatedPlayer } from '../seats/TableSeat';
import { throwMagic } from '../talk/throwMagic';

export interface ProfileParts {
  portrait: Portrait;
  nameLabel: Label;
  idLabel: Label;
  level: LevelBar;
  chipsLabel: Label;
  winRateLabel: Label;
  hint: RichText;
  friend: FriendButton;
  loading: Node;
}

const otherPlayer = new ApiRequest({
  path: 'users/other',
  fields: ['otherUid', 'gameType'],
  reply: { name: str, exp: num, chips: num, winRate: num, is_friend: num, magic: some(recordOf({ price: num })) },
  otherwise: 'common.badNetworkForLoging',
});

/** Another player at the table: who he is, a wish to be friends, and ten things to throw at him. */
export class RoomProfileView extends WindowView<SeatedPlayer> {
  private player!: SeatedPlayer;
  /** Of a magic emoji, for who has none left. */
  private price = 0;

  constructor(private readonly parts: ProfileParts) {
    super();
  }

  override onLoad(): void {
    this.showHint();
    hear(this, { [TableBeanEvent.EVT_UPDATE_MAGIC_NUM]: () => this.showHint() });
  }

  override setParams(player: SeatedPlayer): void {
    this.player = player;
    const { portrait, nameLabel, idLabel, level, friend } = this.parts;
    portrait.show(player.gender === 'm', largestPicture(player));
    nameLabel.text = player.userName;
    idLabel.text = player.uid;
    level.show(player.exp ?? 0);
    friend.show(player.uid, false);
    this.requestRoomProfileData();
  }

  onHeadClick(): void {
    openHead(this.player);
  }

  /** Flies as soon as the table has heard of it; the card doesn't wait for that. */
  throwMagic(magicId: number): void {
    const target = seatedPlayer(this.player.uid);
    if (target) throwMagic(magicId, target);
    else g.tell('table.notPlayerSeat');
    this.close();
  }

  private requestRoomProfileData(): void {
    const { loading, nameLabel, level, chipsLabel, winRateLabel, friend } = this.parts;
    const { uid } = this.player;
    const gameType = gameOfScene(g.curScene)?.serverKey ?? 'zq';
    const show = ({ name, exp, chips, winRate, is_friend, magic }: ReplyOf<typeof otherPlayer>) => {
      nameLabel.text = name || this.player.userName;
      level.show(exp);
      chipsLabel.text = othersChips(chips);
      winRateLabel.text = `${g.lang.getContent('profile.winRate')}${g.func.toPercent(winRate, 1)}`;
      friend.show(uid, is_friend === 1);
      this.price = magic?.price ?? this.price;
      this.showHint();
    };
    loadContent(loading, (shown) => otherPlayer.send({ otherUid: uid, gameType }, shown(show)));
  }

  /** How many he can still throw, or what each costs. */
  private showHint(): void {
    const { magic: count } = g.user;
    const { lang, func } = g;
    this.parts.hint.text =
      count > 0
        ? fill(lang.getContent('table.magicCountTip'), { count })
        : fill(lang.getContent('table.magicFeeTip'), { chips: func.formatBigInt(this.price) });
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    /** Another player at the table. */
    RoomProfileView: SeatedPlayer;
  }
}
