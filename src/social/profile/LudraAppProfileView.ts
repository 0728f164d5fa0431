import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { gameOfScene, type ServerKey } from '../../core/games';
import { hasEmojiCharacter } from '../../core/helpers/hasEmojiCharacter';
import type { ReplyOf } from '../../core/http/ApiRequest';
import type { EditBox, Node } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import type { Fact } from '../../shell/people/fact';
import { followOwnLooks, ownLooks } from '../../shell/people/ownLooks';
import type { PlayerCard } from '../../shell/people/PlayerCard';
import { WindowView } from '../../shell/windows/WindowView';
import type { Belongings } from './Belongings';
import type { BestHand } from './bestHands';
import { editPlayer, type GameRecord, NOTHING_YET, ownProfile, refreshPlayer } from './profileRequests';

export interface OwnProfileParts {
  card: PlayerCard;
  belongings: Belongings;
  nameBox: EditBox;
  /** Follows the name; whoever can't write his own has none. */
  pencil: Node;
  /** In the order of the captions: best win, share of wins, most chips, hands. */
  numbers: readonly Fact[];
  games: readonly { game: ServerKey; button: Node; chosen: Node; best: BestHand }[];
  loading: Node;
}

const PENCIL_GAP = 20;

/** The own profile: who one is to others, and what one has reached at each game. */
export class LudraAppProfileView extends WindowView {
  private records: Record<string, GameRecord> = {};
  private shownGame = 0;

  constructor(private readonly parts: OwnProfileParts) {
    super();
  }

  override onLoad(): void {
    this.showNameBox(false);
    this.parts.card.showMyself();
    followOwnLooks(this, () => this.placePencil());
    this.showStanding();
    const ofTable = this.parts.games.findIndex(({ game }) => game === gameOfScene(g.curScene)?.serverKey);
    this.onSelectTopTab(Math.max(0, ofTable));
    hear(this, {
      [DataBeanEvent.EVT_USER_CHIPS_CHANGE]: () => this.showStanding(),
    });
  }

  override start(): void {
    const { loading, belongings } = this.parts;
    const show = (reply: ReplyOf<typeof ownProfile>) => {
      refreshPlayer(reply);
      this.records = reply.classifyInfo;
      if (reply.safeBox) belongings.hasSafePassword = reply.safeBox.isHasPass !== 0;
      this.onSelectTopTab(this.shownGame);
    };
    loadContent(loading, (shown) => ownProfile.send({ otherUid: g.user.uid }, shown(show)));
  }

  onSelectTopTab(index: number): void {
    this.shownGame = index;
    const { games, numbers } = this.parts;
    for (const [i, { best, chosen }] of games.entries()) {
      best.node.active = i === index;
      chosen.active = i === index;
    }
    const { game, best } = games[index]!;
    const record = this.records[game];
    const { func } = g;
    const shown = record && [
      func.formatBigInt(record.oneMaxWin),
      func.toPercent(record.winRate, 1),
      func.formatBigInt(record.maxChips),
      func.formatThousands(record.count),
    ];
    for (const [i, number] of numbers.entries()) number.show(shown?.[i] ?? '0');
    best.show(record ?? NOTHING_YET);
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
    if (!name || hasEmojiCharacter(name)) g.tell('feedback.inputWrong');
    else if (name !== ownLooks().name) editPlayer({ name });
  }

  onGenderIconClicked(): void {
    if (g.user.loginType === 'fb') return;
    editPlayer({ gender: ownLooks().gender === 'm' ? 'f' : 'm' });
  }

  onHeadClick(): void {
    g.native.getHeadPic('g.native.onGetPic');
  }

  private showNameBox(isWriting: boolean): void {
    const { nameBox, card, pencil } = this.parts;
    nameBox.node.opacity = isWriting ? 255 : 0;
    card.name.node.active = !isWriting;
    pencil.active = !isWriting && nameBox.node.active;
  }

  private placePencil(): void {
    const { card, pencil } = this.parts;
    pencil.x = card.name.node.width / 2 + PENCIL_GAP;
  }

  private showStanding(): void {
    this.parts.card.showStanding(g.user.exp, g.func.formatThousands(g.user.chips));
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    LudraAppProfileView: { uid: number };
  }
}
