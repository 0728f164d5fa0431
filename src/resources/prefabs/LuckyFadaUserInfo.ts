import type { EditBox, Label, Prefab, Toggle } from '../../engine';
import { button, check, input, text } from '../../kit';
import { type ContactField, LuckyFadaUserInfo } from '../../payments/contact/LuckyFadaUserInfo';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';

/** Two columns; labels stand above their boxes. */
const COLUMNS = [-168, 168];
const ROWS = [90, 6, -78];
const FOOT = -158;
const BOX = { width: 308, height: 44, size: 20, maxLength: 100 };
const ABOVE = 36;

const FIELDS: readonly (readonly [ContactField, string])[] = [
  ['name', 'Nama:'],
  ['phoneNo', 'Nomor Telepon:'],
  ['address', 'Alamat:'],
  ['prefecture', 'Provinsi:'],
  ['county', 'Kota:'],
  ['village', 'Daerah/kabupaten/desa:'],
];

const prefab: Prefab = {
  create() {
    const boxes = FIELDS.map(([name], i) =>
      input({ ...BOX, name, x: COLUMNS[i % 2], y: ROWS[Math.floor(i / 2)], isNumeric: name === 'phoneNo' }),
    );
    const labels = FIELDS.map(([, words], i) =>
      text(words, {
        x: COLUMNS[i % 2]! - BOX.width / 2 + 4,
        y: ROWS[Math.floor(i / 2)]! + ABOVE,
        size: 18,
        align: 'left',
      }),
    );
    const gender = (value: 'm' | 'f', words: string, x: number): [Toggle, Label] => [
      check({ name: `gender_${value}`, x, y: FOOT, changed: () => view.choseMale(value) }),
      text(words, { x: x + 26, y: FOOT, size: 20, align: 'left' }),
    ];
    const [male, maleWords] = gender('m', 'Lelaki', -210);
    const [female, femaleWords] = gender('f', 'Perempuan', -86);
    const miniLoading = spinner({ y: -222 });
    const view = new LuckyFadaUserInfo({
      fields: Object.fromEntries(FIELDS.map(([name], i) => [name, boxes[i]!])) as Record<ContactField, EditBox>,
      marks: { m: male, f: female },
      miniLoading,
    });
    return windowPrefab({
      ...{ component: view, title: 'Data Penerima', width: 720, height: 524 },
      content: [
        ...[...labels, ...boxes, male, maleWords, female, femaleWords],
        text('Gender:', { x: COLUMNS[0]! - BOX.width / 2 + 4, y: FOOT, size: 18, align: 'left' }),
        button({
          name: 'btn_send',
          label: 'Kirim',
          x: COLUMNS[1]! + (BOX.width - 220) / 2,
          y: FOOT - 2,
          width: 220,
          click: () => view.onSubmitClick(),
        }),
        miniLoading,
      ],
    });
  },
};
export default prefab;
