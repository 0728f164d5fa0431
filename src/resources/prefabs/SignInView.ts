import { SignInView } from '../../activities/signIn/SignInView';
import { g } from '../../core/context';
import { Label, Node, type Prefab } from '../../engine';
import { button, COLOR, frame, goldTitle, picture, progressBar, text, title } from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const RIGHT = 282;
const FOOT = -212;

/** What a whole week brings. */
function weekPanel(children: readonly Node[]): Node {
  return frame('panel-flat', 232, 348, {
    name: 'week',
    x: RIGHT,
    y: 16,
    children: [
      picture('light/glow', { width: 250, height: 250, y: 30 }),
      goldTitle('Hadiah 7 Hari', { y: 142, size: 28 }),
      picture('icon/gift', { y: 34, width: 160, height: 160 }),
      ...children,
    ],
  }).node;
}

/** A browser can't sign in there. */
function facebookNote(): Node[] {
  if (!g.facebook) return [];
  const words = text('Login Facebook +50%', { size: 19, color: COLOR.white, outline: 0x132a68, outlineWidth: 3.5 });
  return [frame('pill-blue', 232, 46, { name: 'facebook', x: RIGHT, y: FOOT, children: [words] }).node];
}

const prefab: Prefab = {
  create() {
    const cells = new Node('cells');
    const totalDays = title('', { name: 'total_days', x: -326, y: FOOT - 12, size: 27, color: COLOR.amount });
    const claim = g.lang.getContent('signin.signBtnTxt');
    const signIn = button({
      name: 'btn_sign_in',
      label: claim,
      width: 236,
      x: -114,
      y: FOOT,
      click: () => view.sigInBtnClick(),
    });
    const week = button({
      name: 'btn_week',
      label: claim,
      width: 180,
      y: -126,
      click: () => view.weekSingInBtnClick(),
    });
    const weekBar = progressBar({ width: 190, height: 26, tone: 'amber', dark: true, label: '0/7', y: -66 });
    const loading = spinner({ x: -114, active: false });
    const view = new SignInView({
      cells,
      totalDays,
      button: signIn,
      buttonLabel: signIn.node.get('label').component(Label),
      weekButton: week,
      weekBar,
      weekLabel: weekBar.node.get('label').component(Label),
      loading,
    });
    return windowPrefab({
      component: view,
      title: 'Absen Harian',
      content: [
        weekPanel([weekBar.node, week.node]),
        cells,
        text('Total', { x: -326, y: FOOT + 14, size: 18, color: COLOR.inkSoft }),
        totalDays,
        signIn,
        ...facebookNote(),
        loading,
      ],
    });
  },
};
export default prefab;
