import { g } from '../../core/context';
import { gameOfScene } from '../../core/games';
import { ApiRequest } from '../../core/http/ApiRequest';
import { maybe, num, recordOf, str } from '../../core/http/shape';
import { whileHere } from '../../core/http/whileHere';
import { fill } from '../../core/lang/fill';
import type { Button, Label, Node, ProgressBar, RichText } from '../../engine';
import { levelByExp, levelProgress } from '../../shared/levels';
import type { RemotePicture } from '../../shell/pictures/RemotePicture';
import { showFriendship } from '../../shell/showFriendship';
import { WindowView } from '../../shell/windows/WindowView';
import { seatedPlayer } from '../seats/seatedPlayer';
import type { SeatedPlayer } from '../seats/TableSeat';
import { throwMagic } from '../talk/throwMagic';

export interface ProfileParts {
  head: RemotePicture;
  womanMark: Node;
  nameLabel: Label;
  idLabel: Label;
  levelBar: ProgressBar;
  levelLabel: Label;
  chipsLabel: Label;
  winRateLabel: Label;
  hint: RichText;
  friend: Button;
  loading: Node;
}

const otherPlayer = new ApiRequest({
  path: 'users/other',
  fields: ['otherUid', 'gameType'],
  reply: { name: str, exp: num, chips: num, winRate: num, is_friend: num, magic: maybe(recordOf({ price: num })) },
  otherwise: 'common.badNetworkForLoging',
});

const BILLION = 1_000_000_000;

/** Another player at the table: who he is, a wish to be friends, and ten things to throw at him. */
export class RoomProfileView extends WindowView<SeatedPlayer> {
  private player!: SeatedPlayer;
  private isFriend = false;

  constructor(private readonly parts: ProfileParts) {
    super();
  }

  override onLoad(): void {
    this.showHint(0);
    this.setAddFriendStatus(false);
  }

  override setParams(player: SeatedPlayer): void {
    this.player = player;
    const { head, womanMark, nameLabel, idLabel } = this.parts;
    const isMan = player.gender === 'm';
    head.show(player.sPic || player.pic, isMan ? 'people/default-m' : 'people/default-f');
    womanMark.active = !isMan;
    nameLabel.text = player.userName;
    idLabel.text = player.uid;
    this.showLevel(player.exp ?? 0);
    this.requestRoomProfileData();
  }

  override onDestroy(): void {
    g.friendInfo.cancelRequests();
  }

  onHeadClick(): void {
    const { gender, sPic, pic } = this.player;
    g.ui.showWindow('BigHeadView', { gender, url: sPic || pic || '', isParentShow: true });
  }

  /** Flies as soon as the table has heard of it; the card doesn't wait for that. */
  throwMagic(magicId: number): void {
    if (g.user.seatId === undefined) {
      g.ui.showTopTip(g.lang.getContent('table.sendChipsNotInSeat'));
      return;
    }
    const target = seatedPlayer(this.player.uid);
    const game = gameOfScene(g.curScene);
    if (target && game) {
      throwMagic(game.serverKey, { targetSeatId: target.seatId, targetUid: target.uid, magicId, itemId: 1 });
    } else g.ui.showTopTip(g.lang.getContent('table.notPlayerSeat'));
    this.close();
  }

  /** A new friend needs no more of this card. */
  onAddFriendButtonClicked(): void {
    const { loading } = this.parts;
    const before = this.isFriend;
    loading.active = true;
    g.friendInfo.switchFriendship(this.player.uid, before, (isFriend) => {
      loading.active = false;
      if (isFriend && !before) this.close();
      else this.setAddFriendStatus(isFriend);
    });
  }

  private requestRoomProfileData(): void {
    const { loading, chipsLabel, winRateLabel } = this.parts;
    const gameType = gameOfScene(g.curScene)?.serverKey ?? 'zq';
    loading.active = true;
    otherPlayer.send(
      { otherUid: this.player.uid, gameType },
      whileHere(this, {
        done: ({ name, exp, chips, winRate, is_friend, magic }) => {
          loading.active = false;
          this.parts.nameLabel.text = name;
          this.showLevel(exp);
          chipsLabel.text = chips < BILLION ? g.func.formatThousands(chips) : g.func.formatBigInt(chips);
          winRateLabel.text = `${g.lang.getContent('profile.winRate')}${g.func.toPercent(winRate, 1)}`;
          this.setAddFriendStatus(is_friend === 1);
          if (magic) this.showHint(magic.price);
        },
        failed: () => {
          loading.active = false;
        },
      }),
    );
  }

  private showLevel(exp: number): void {
    this.parts.levelLabel.text = `LV ${levelByExp(exp)}`;
    this.parts.levelBar.progress = levelProgress(exp).percentage;
  }

  /** How many he can still throw, or what each costs. */
  private showHint(price: number): void {
    const { magic: count } = g.user;
    const { lang, func } = g;
    this.parts.hint.text =
      count > 0
        ? fill(lang.getContent('table.magicCountTip'), { count })
        : fill(lang.getContent('table.magicFeeTip'), { chips: func.formatBigInt(price) });
  }

  private setAddFriendStatus(isFriend: boolean): void {
    this.isFriend = isFriend;
    showFriendship(this.parts.friend, isFriend);
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    /** Another player at the table. */
    RoomProfileView: SeatedPlayer;
  }
}
