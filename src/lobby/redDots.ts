import type { UserRecord } from '../core/user/UserRecord';

interface DotRow {
  /** The node that carries the dot. */
  node: string;
  isLit(user: UserRecord): boolean;
  /** The button behind which it lies; its dot is lit too. */
  behind?: 'lobby_freechips_btn' | 'btn_more';
}

const isOn = (flag: number | undefined): boolean => flag === 1;

const DOTS: readonly DotRow[] = [
  { node: 'lobby_sign_btn_up', isLit: ({ signIn }) => isOn(signIn.status), behind: 'lobby_freechips_btn' },
  { node: 'lobby_roulette_btn', isLit: ({ redDot }) => isOn(redDot.luckRoulette), behind: 'lobby_freechips_btn' },
  {
    node: 'lobby_task_btn',
    isLit: ({ redDot }) => Object.values(redDot.taskDaily).some(isOn) || isOn(redDot.selectedTask),
    behind: 'lobby_freechips_btn',
  },
  { node: 'lobby_novice_package_btn', isLit: ({ redDot }) => isOn(redDot.novicePack), behind: 'lobby_freechips_btn' },
  { node: 'btn_feedback', isLit: ({ redDot }) => isOn(redDot.feedback), behind: 'btn_more' },
  {
    node: 'btn_mail',
    isLit: ({ redDot }) => isOn(redDot.mail.system) || isOn(redDot.mail.friend),
    behind: 'btn_more',
  },
  {
    node: 'lobby_actcenter_node',
    isLit: ({ redDot }) => isOn(redDot.activityCenter) || isOn(redDot.newYearPray),
  },
  { node: 'exchange_shop_node', isLit: ({ redDot }) => isOn(redDot.exchangeTask) },
  { node: 'timed_box_node', isLit: ({ redDot }) => isOn(redDot.timedBox) },
  { node: 'hajra_node', isLit: ({ redDot }) => isOn(redDot.newYearPray) },
  { node: 'fada_lottery_node', isLit: ({ redDot }) => isOn(redDot.rechargLott) },
  { node: 'christmas_node', isLit: ({ redDot }) => isOn(redDot.snowball) },
  { node: 'lesser_bairam_node', isLit: ({ redDot }) => isOn(redDot.lesserBairam) },
];

/** Every button that carries a red dot at times, and whether it does now. */
export function redDotStates(user: UserRecord): Map<string, boolean> {
  const states = new Map<string, boolean>([
    ['lobby_freechips_btn', false],
    ['btn_more', false],
  ]);
  for (const { node, isLit, behind } of DOTS) {
    const lit = isLit(user);
    states.set(node, lit);
    if (lit && behind) states.set(behind, true);
  }
  return states;
}
