import { type ExchangeGoods, GoodsType } from './exchangeRequests';

/** What stands in the shop's left column. */
export type TabKey = 'chips' | 'tariffe' | 'electronic' | 'periphery' | 'award' | 'task' | 'expect';

export const TAB_LOOKS: Record<TabKey, { label: string; icon: string }> = {
  chips: { label: 'Chip', icon: 'kit/coin' },
  tariffe: { label: 'Pulsa', icon: 'icon/quick' },
  electronic: { label: 'Elektronik', icon: 'icon/camera' },
  periphery: { label: 'Barang', icon: 'icon/bag' },
  award: { label: 'Hadiah', icon: 'icon/gift' },
  task: { label: 'Tugas', icon: 'icon/task' },
  expect: { label: 'Segera hadir', icon: 'icon/more' },
};

const CATEGORY: Record<number, TabKey> = {
  [GoodsType.NOVICE]: 'chips',
  [GoodsType.CHIPS]: 'chips',
  [GoodsType.PHONE_CREDIT]: 'tariffe',
  [GoodsType.ELECTRONIC]: 'electronic',
  [GoodsType.PERIPHERY]: 'periphery',
};

/** The goods of each tab, in the order in which the server lists them; kinds that the app doesn't know are left out. */
export function sortGoods(goods: readonly ExchangeGoods[], isSplit: boolean): Map<TabKey, ExchangeGoods[]> {
  const tabs = new Map<TabKey, ExchangeGoods[]>();
  for (const one of goods) {
    const category = CATEGORY[one.type];
    if (!category) continue;
    const key = isSplit ? category : 'award';
    tabs.set(key, [...(tabs.get(key) ?? []), one]);
  }
  return tabs;
}

/** The tasks are always there; a shop without categories promises more to come. */
export function tabKeys(goodsTabs: Iterable<TabKey>, isSplit: boolean): TabKey[] {
  return [...goodsTabs, 'task', ...(isSplit ? [] : (['expect'] as const))];
}
