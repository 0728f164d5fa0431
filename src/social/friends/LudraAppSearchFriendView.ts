import { g } from '../../core/context';
import { Component, type EditBox, type Node } from '../../engine';
import { whileLoading } from '../../shell/loading/whileLoading';
import { type Person, searchFriend } from '../../shell/people/friendRequests';
import type { PersonCard } from './PersonCard';

export interface SearchFriendParts {
  idBox: EditBox;
  card: PersonCard;
  /** Stands where nobody was found yet. */
  nobody: Node;
  loading: Node;
}

/** Finds somebody by his id, to become friends or to end it. */
export class LudraAppSearchFriendView extends Component {
  /** Whom the player wants to see now: the answer to an earlier search may come later. */
  private wanted = '';

  constructor(private readonly parts: SearchFriendParts) {
    super();
  }

  override onLoad(): void {
    this.onEditingDidEnded();
    this.hideFiendNode();
  }

  hideFiendNode(): void {
    this.wanted = '';
    this.parts.idBox.text = '';
    this.showCard(false);
  }

  onEditingDidBegan(): void {
    this.parts.idBox.placeholder = '';
  }

  onEditingDidEnded(): void {
    this.parts.idBox.placeholder = g.lang.getContent('friend.searchInputId');
  }

  onSearchFriendBtnClick(): void {
    const id = this.parts.idBox.text.trim();
    const { loading, card } = this.parts;
    if (!id || Number.isNaN(Number(id))) g.tell('friend.riendIdNull');
    else if (Number(id) === g.user.uid) g.tell('friend.isSelfUidTips');
    else {
      this.wanted = id;
      const show = (person: Person) => {
        if (id !== this.wanted) return;
        this.showCard(true);
        card.looks.portrait.show(person.gender !== 'f', person.mPic || person.sPic);
        card.show(person, g.func.formatThousands(person.chips), person.is_friend !== 0);
      };
      searchFriend.send({ otherUid: id }, whileLoading(loading, show));
    }
  }

  private showCard(isFound: boolean): void {
    this.parts.card.node.active = isFound;
    this.parts.nobody.active = !isFound;
  }
}
