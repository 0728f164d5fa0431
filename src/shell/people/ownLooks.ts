import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { Component, type Label, type Node } from '../../engine';
import { host } from '../../platform/host';
import { largestPicture } from '../openPlayer';
import { defaultHead, type PlayerHeadOptions, playerHead } from '../pictures/playerHead';
import { RemotePicture } from '../pictures/RemotePicture';

/** What a player can change about himself at once. */
export type Looks = Record<'name' | 'gender', string>;

/** The player himself: as he has just changed, or else as the server knows him. An Instant Game has his photo. */
export function ownLooks(): Looks & { pic: string } {
  const { name, gender } = g.user.wantedLooks ?? g.user;
  return { name, gender, pic: host.instantGames?.player.getPhoto() || largestPicture(g.user) };
}

/** Shows the player himself wherever he stands, now and whenever he changes. */
export function followOwnLooks(component: Component, show: (looks: ReturnType<typeof ownLooks>) => void): void {
  const showNow = () => show(ownLooks());
  hear(component, {
    [DataBeanEvent.EVT_USER_NAME_CHANGE]: showNow,
    [DataBeanEvent.EVT_USER_PIC_CHANGE]: showNow,
    [LobbyBeanEvent.EVT_GENDER_UPDATE]: showNow,
  });
  showNow();
}

/** Whoever shows the player hears what `change` has made of him. */
export function changeOwnLooks(change: () => void): void {
  const before = ownLooks();
  change();
  const { name, gender } = ownLooks();
  if (gender !== before.gender) g.eventCenter.emit(LobbyBeanEvent.EVT_GENDER_UPDATE);
  if (name !== before.name) g.eventCenter.emit(DataBeanEvent.EVT_USER_NAME_CHANGE);
}

/** Follows them from when it is seen: a scene may be built before the player is known. */
class Mirror extends Component {
  constructor(private readonly show: Parameters<typeof followOwnLooks>[1]) {
    super();
  }

  override onLoad(): void {
    followOwnLooks(this, this.show);
  }
}

/** The own head in its ring. */
export function ownHead(options: Omit<PlayerHeadOptions, 'gender' | 'pic'>): Node {
  const { gender, pic } = ownLooks();
  const head = playerHead({ ...options, gender, pic });
  const portrait = head.get('user_avatar').component(RemotePicture);
  head.addComponent(new Mirror(({ gender, pic }) => portrait.show(pic, defaultHead(gender))));
  return head;
}

/** Makes a label say the own name. */
export function ownName(label: Label): Label {
  const show = ({ name }: Looks) => {
    label.text = name;
  };
  show(ownLooks());
  label.node.addComponent(new Mirror(show));
  return label;
}

declare module '../../core/user/UserRecord' {
  interface UserRecord {
    /** What the player calls himself, until the server has answered. */
    wantedLooks?: Looks;
  }
}
