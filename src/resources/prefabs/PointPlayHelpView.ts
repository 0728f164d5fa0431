import { PointPlayHelpView } from '../../activities/pointPlay/PointPlayHelpView';
import { Layout, Mask, Node, type Prefab, ScrollView, Sprite } from '../../engine';
import { text } from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const WIDTH = 720;
const PAPER = { y: -29, width: WIDTH - 32, height: 434 };
const RULES = [
  '1. 50 pemain dengan poin terbanyak mendapat bonus peringkat.',
  '2. Pemain lain yang bermain 70 set atau lebih mendapat bonus partisipasi.',
  '3. Bonus dikirim lewat email dalam 24 jam setelah event berakhir.',
  '4. Begini cara mendapat poin:',
];

const prefab: Prefab = {
  create() {
    const layout = new Layout({ gap: 12, padding: 14 });
    const width = PAPER.width - 40;
    const content = new Node({ name: 'content', width, anchorY: 1, components: [layout] });
    for (const rule of RULES)
      content.addChild(
        text(rule, { x: -width / 2, size: 20, weight: '700', lineHeight: 27, align: 'left', wrapWidth: width }).node,
      );
    const picture = new Sprite();
    content.addChild(new Node({ name: 'table', components: [picture] }));
    const rules = new ScrollView({ content });
    const list = new Node({
      name: 'rules',
      ...PAPER,
      height: PAPER.height - 8,
      components: [rules, new Mask(14)],
      children: [content],
    });
    const miniLoading = spinner({ y: -130 });
    return windowPrefab({
      component: new PointPlayHelpView(picture, layout, rules, miniLoading),
      title: 'Aturan',
      width: WIDTH,
      height: 524,
      content: [list, miniLoading],
    });
  },
};
export default prefab;
