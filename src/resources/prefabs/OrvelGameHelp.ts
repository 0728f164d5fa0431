import type { Prefab } from '../../engine';
import { OperatorPicture } from '../../shell/pictures/operatorPicture';
import { example, helpPage, PAGE_WIDTH } from '../../table/help/helpPage';

const HANDS: [picture: string, name: string, meaning: string][] = [
  ['royal-flush', 'Royal Flush', '10 sampai A, lambang sama.'],
  ['straight-flush', 'Straight Flush', 'Lima kartu berurutan, lambang sama.'],
  ['quad', 'Quad', 'Empat kartu dengan angka sama.'],
  ['full-house', 'Full House', 'Tiga dan dua kartu dengan angka sama.'],
  ['flush', 'Flush', 'Lima kartu dengan lambang sama.'],
  ['straight', 'Straight', 'Lima kartu berurutan.'],
  ['set', 'Set', 'Tiga kartu dengan angka sama.'],
  ['two-pair', 'Two Pair', 'Dua pasangan.'],
  ['pair', 'Pair', 'Satu pasangan.'],
  ['high-card', 'High Card', 'Kartu tertinggi yang menentukan.'],
];

/** What five cards are worth, the best first. */
const prefab: Prefab = {
  create() {
    const hands = HANDS.map(([picture, name, meaning]) => example(`orvel-${picture}`, name, meaning));
    const page = helpPage('OrvelGameHelp', ...hands);
    page.addComponent(new OperatorPicture('/images/orvel_help.jpg', { width: PAGE_WIDTH }));
    return page;
  },
};
export default prefab;
