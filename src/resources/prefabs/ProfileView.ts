import { g } from '../../core/context';
import type { TextKey } from '../../core/lang/textKeys';
import type { Prefab } from '../../engine';
import { picture } from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import { friendButton } from '../../shell/people/FriendButton';
import { type Fact, fact } from '../../shell/people/fact';
import { playerCard } from '../../shell/people/PlayerCard';
import { windowPrefab } from '../../shell/windows/windowPrefab';
import { belongings } from '../../social/profile/Belongings';
import { ProfileView } from '../../social/profile/ProfileView';

const MIDDLE = -30;
const FACTS = { x: 76, top: 164, width: 388, pitch: 97 };

const prefab: Prefab = {
  create() {
    const line = (caption: TextKey & `profile.${string}`, icon: string, place: number): Fact =>
      fact({
        caption: g.lang.getContent(caption) as string,
        icon,
        x: FACTS.x,
        y: FACTS.top - place * FACTS.pitch,
        width: FACTS.width,
      });
    const facts = {
      ranking: line('profile.rankingLabel', 'prize/crown', 0),
      bestWin: line('profile.oneGameMaxProfit', 'icon/rank', 1),
      winRate: line('profile.winRate', 'icon/ratio', 2),
      mostChips: line('profile.historicalChipsLabel', 'icon/free', 3),
      hands: line('profile.handCount', 'icon/tiles', 4),
    };
    const loading = spinner({ x: -268, y: MIDDLE - 168 });
    const friend = friendButton({ y: -166, width: 214, loading });
    const card = playerCard({ x: -268, y: MIDDLE, switchGender: () => view.onGenderIconClicked(), children: [friend] });
    const shelf = belongings({
      ...{ x: 342, y: MIDDLE, shownLevel: () => view.shownLevel },
      ...{ gift: { x: 0, y: 170 }, first: { x: 0, y: 80 }, pitch: { x: 0, y: -112 } },
    });
    const view = new ProfileView({ ...facts, card, friend, belongings: shelf, loading });
    return windowPrefab({
      component: view,
      title: 'Profil',
      content: [card, ...Object.values(facts), picture('people/shelf', { x: 342, y: MIDDLE }), shelf, loading],
    });
  },
};
export default prefab;
