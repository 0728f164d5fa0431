import { g } from '../../core/context';
import { hasTakenAll } from '../../core/user/noviceDays';

/** A button in one of the bar's panels. */
export interface BarItem {
  node: string;
  icon: string;
  label: string;
  open(): void;
}

export interface FreeChipsItem extends BarItem {
  isShown(): boolean;
}

/** Chips for nothing, in the order of the panel. */
export const freeChipsItems: readonly FreeChipsItem[] = [
  {
    node: 'lobby_roulette_btn',
    icon: 'roulette',
    label: 'Roda',
    isShown: () => true,
    open: () => g.ui.showWindow('RouletteView'),
  },
  {
    node: 'lobby_redeem_code_btn',
    icon: 'redeem',
    label: 'Kode',
    isShown: () => !g.isReviewEnv,
    open: () => g.ui.showWindow('RedeemView'),
  },
  {
    node: 'lobby_sign_btn_up',
    icon: 'signin',
    label: 'Absen',
    isShown: () => true,
    open: () => g.ui.showWindow('SignInView'),
  },
  {
    node: 'lobby_task_btn',
    icon: 'task',
    label: 'Tugas',
    isShown: () => !g.isReviewEnv,
    open: () => g.ui.showWindow('NewTaskView'),
  },
  {
    node: 'lobby_novice_package_btn',
    icon: 'novice',
    label: 'Pemula',
    isShown: () => g.user.novicePack.length > 0 && !hasTakenAll(g.user.novicePack),
    open: () => g.ui.showWindow('NovicePack'),
  },
];
