import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { gameOfScene, type ServerKey } from '../../core/games';
import { hear } from '../../core/hear';
import { hasEmojiCharacter } from '../../core/helpers/hasEmojiCharacter';
import { whileHere } from '../../core/http/whileHere';
import type { EditBox, Label, Node, ProgressBar } from '../../engine';
import { host } from '../../platform/host';
import { levelByExp, levelProgress } from '../../shared/levels';
import type { RemotePicture } from '../../shell/pictures/RemotePicture';
import { WindowView } from '../../shell/windows/WindowView';
import type { GiftIconView } from '../gifts/GiftIconView';
import type { BestHand } from './bestHands';
import { editProfile, type GameRecord, NOTHING_YET, ownProfile } from './profileRequests';

export interface OwnProfileParts {
  head: RemotePicture;
  womanMark: Node;
  gift: GiftIconView;
  nameLabel: Label;
  nameBox: EditBox;
  levelBar: ProgressBar;
  levelLabel: Label;
  chipsLabel: Label;
  /** In the order of the captions: best win, share of wins, most chips, hands. */
  numbers: readonly Label[];
  games: readonly { game: ServerKey; button: Node; chosen: Node; best: BestHand }[];
  loading: Node;
}

const SAFE_LEVEL = 6;

/** The own profile: who one is to others, and what one has reached at each game. */
export class LudraAppProfileView extends WindowView {
  private records: Record<string, GameRecord> = {};
  private hasSafePassword = false;

  constructor(private readonly parts: OwnProfileParts) {
    super();
  }

  override onLoad(): void {
    const { gift } = this.parts;
    this.showNameBox(false);
    gift.setData(g.user.giftId);
    this.showHead();
    this.showPlayer();
    const ofTable = this.parts.games.findIndex(({ game }) => game === gameOfScene(g.curScene)?.serverKey);
    this.onSelectTopTab(Math.max(0, ofTable));
    hear(this, {
      [LobbyBeanEvent.ENTER_BACKPACK_UPDATE_GIFT]: ({ giftId }) => gift.setData(giftId),
      [LobbyBeanEvent.ENTER_COFFER_UPDATE_PWD]: ({ cofferPwd }) => {
        this.hasSafePassword = Boolean(cofferPwd);
      },
      [DataBeanEvent.EVT_USER_CHIPS_CHANGE]: () => this.showPlayer(),
      [DataBeanEvent.EVT_USER_PIC_CHANGE]: () => this.showHead(),
    });
  }

  override start(): void {
    const { loading } = this.parts;
    loading.active = true;
    ownProfile.send(
      { otherUid: g.user.uid },
      whileHere(this, {
        done: ({ giftId, classifyInfo, safeBox }) => {
          loading.active = false;
          g.user.giftId = giftId;
          this.records = classifyInfo;
          this.hasSafePassword = safeBox !== undefined && safeBox.isHasPass !== 0;
          g.eventCenter.emit(LobbyBeanEvent.ENTER_BACKPACK_UPDATE_GIFT, { giftId });
          this.onSelectTopTab(this.shownGame);
        },
        failed: () => {
          loading.active = false;
        },
      }),
    );
  }

  private shownGame = 0;

  onSelectTopTab(index: number): void {
    this.shownGame = index;
    const { games, numbers } = this.parts;
    for (const [i, { best, chosen }] of games.entries()) {
      best.node.active = i === index;
      chosen.active = i === index;
    }
    const { game, best } = games[index]!;
    const record = this.records[game] ?? NOTHING_YET;
    const { func } = g;
    const shown = [
      func.formatBigInt(record.oneMaxWin),
      func.toPercent(record.winRate, 1),
      func.formatBigInt(record.maxChips),
      func.formatThousands(record.count),
    ];
    for (const [i, text] of shown.entries()) numbers[i]!.text = text;
    best.show(record);
  }

  /** The name makes room for the box to write in. */
  onEditClick(): void {
    this.showNameBox(true);
  }

  /** An empty line, or one with signs that not every device can draw, leaves the name as it was. */
  onNameEditEnd(typed: string): void {
    if (!this.isValid) return;
    const name = typed.trim();
    this.parts.nameBox.text = '';
    this.showNameBox(false);
    if (!name || hasEmojiCharacter(name)) g.ui.showTopTip(g.lang.getContent('feedback.inputWrong'));
    else if (name !== g.user.name) this.edit({ name, gender: g.user.gender });
  }

  onGenderIconClicked(): void {
    if (g.user.loginType === 'fb') return;
    this.edit({ name: g.user.name, gender: g.user.gender === 'm' ? 'f' : 'm' });
  }

  onHeadClick(): void {
    g.uploadFeedbackPic = false;
    g.native.getHeadPic('g.native.onGetPic');
  }

  onCofferBtnClick(): void {
    if (levelByExp(g.user.exp) < SAFE_LEVEL) g.ui.showTopTip(g.lang.getContent('profile.cannotUseCoffer'));
    else if (this.hasSafePassword) g.ui.showWindow('CofferDialog', { ...ABOVE, data: 'CofferLogin' });
    else g.ui.showWindow('Coffer', ABOVE);
  }

  onGiftBtnClick(): void {
    g.ui.showWindow('BackpackView', ABOVE);
  }

  onGiftShopBtnClick(): void {
    g.ui.showWindow('GiftShopView');
  }

  private showNameBox(isWriting: boolean): void {
    const { nameBox, nameLabel } = this.parts;
    nameBox.node.opacity = isWriting ? 255 : 0;
    nameLabel.node.active = !isWriting;
  }

  private edit(wish: { name: string; gender: string }): void {
    editProfile.send(wish, {
      done: ({ name, gender }) => {
        const before = { name: g.user.name, gender: g.user.gender };
        Object.assign(g.user, { name: name || before.name, gender: gender || before.gender });
        if (g.user.gender !== before.gender) g.eventCenter.emit(LobbyBeanEvent.EVT_GENDER_UPDATE);
        if (g.user.name !== before.name) g.eventCenter.emit(DataBeanEvent.EVT_USER_NAME_CHANGE);
        if (!this.isValid) return;
        this.showHead();
        this.showPlayer();
      },
      failed: () => g.ui.showTopTip(g.lang.getContent('common.badNetworkForLoging')),
    });
  }

  private showHead(): void {
    const { bPic, mPic, sPic, gender } = g.user;
    const isMan = gender === 'm';
    const photo = host.instantGames?.player.getPhoto();
    this.parts.head.show(photo || bPic || mPic || sPic, isMan ? 'people/default-m' : 'people/default-f');
    this.parts.womanMark.active = !isMan;
  }

  private showPlayer(): void {
    const { nameLabel, levelBar, levelLabel, chipsLabel } = this.parts;
    const { user, func } = g;
    nameLabel.text = user.name;
    levelLabel.text = `LV ${levelByExp(user.exp)}`;
    levelBar.progress = levelProgress(user.exp).percentage;
    chipsLabel.text = func.formatThousands(user.chips);
  }
}

const ABOVE = { isDialog: true, isParentShow: true };

declare module '../../shell/windows/Windows' {
  interface Windows {
    LudraAppProfileView: { uid: number };
  }
}
