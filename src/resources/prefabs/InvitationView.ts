import { g } from '../../core/context';
import { Node, type Prefab } from '../../engine';
import { button, COLOR, frame, tabs, text, title } from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';
import { CodeField } from '../../social/invitation/CodeField';
import { invitationTiers } from '../../social/invitation/InvitationTiers';
import { InvitationView, type ShareWay } from '../../social/invitation/InvitationView';
import { CODE_KEYS, keypad } from '../../social/KeyBoardButton';

const HALF = 206;
const CARD = { width: 390, height: 256, y: 24 };
const WAYS_Y = -208;
const SOFT = { size: 20, color: COLOR.inkSoft };

interface Way {
  way: ShareWay;
  label: string;
  tone: 'green' | 'blue';
}

/** Only phones reach the other apps. */
function ways(): Way[] {
  const line: Way = { way: 'line', label: 'LINE', tone: 'green' };
  if (!g.facebook) return [line];
  return [
    line,
    { way: 'facebook', label: 'Facebook', tone: 'blue' },
    { way: 'messenger', label: 'Messenger', tone: 'blue' },
  ];
}

const prefab: Prefab = {
  create() {
    const { lang } = g;
    const code = title('', { name: 'code', y: 26, size: 54, color: COLOR.amount });
    const most = title('', { name: 'most', y: 62, size: 36, color: COLOR.amount, maxWidth: 350 });
    const ownCode = frame('row', CARD.width, CARD.height, {
      ...{ name: 'own_code', x: -HALF, y: CARD.y },
      children: [
        text(lang.getContent('invitation.invitationMyCode'), { y: 84, ...SOFT, size: 22 }),
        code,
        button({
          ...{ name: 'btn_copy', label: lang.getContent('invitation.invitationCopy'), tone: 'amber', y: -66 },
          click: () => view.onCopyClick(),
        }),
      ],
    });
    const rules = frame('row', CARD.width, CARD.height, {
      ...{ name: 'rules', x: HALF, y: CARD.y },
      children: [
        text(lang.getContent('invitation.invitationMax'), { y: 96, ...SOFT }),
        most,
        text(lang.getContent('invitation.invitationIntroduce'), {
          ...{ x: -176, y: -36, size: 17, weight: '700', lineHeight: 23, align: 'left', wrapWidth: 352 },
        }),
      ],
    });
    const shareWays = ways().map(({ way, label, tone }, i, all) =>
      button({
        ...{ name: `btn_${way}`, label, tone, width: 210, x: (i - (all.length - 1) / 2) * 236, y: WAYS_Y },
        click: () => view.onShareClick(way),
      }),
    );
    const waysCaption = text(lang.getContent('invitation.invitationWays'), { y: -144, ...SOFT });

    const typed = title('', { size: 34, maxWidth: 260 });
    const field = new CodeField(typed, lang.getContent('invitation.invitationPlease'));
    const well = new Node({
      ...{ name: 'code_field', x: -230, y: 126, width: 300, height: 58 },
      components: [field],
      children: [frame('well', 300, 58), typed],
    });
    const exchange = button({
      ...{
        name: 'btn_exchange',
        label: lang.getContent('invitation.invitationExchange'),
        width: 290,
        x: -230,
        y: -198,
      },
      click: () => view.onExchangeClick(),
    });
    const tiers = invitationTiers((tier) => view.onGiftClick(tier), { x: HALF, y: -72 });
    const caption = text(
      'Temanmu masukkan kode tukar Anda memcapai jumlah tertentu Anda akan dapat bonus paket banyak!',
      { x: HALF, y: 126, ...SOFT, size: 18, lineHeight: 24, wrapWidth: 390 },
    );
    const summary = text('', { name: 'summary', x: HALF, y: -206, size: 18, lineHeight: 24, wrapWidth: 380 });

    const pages = [
      new Node({ name: 'own_page', children: [ownCode, rules, waysCaption, ...shareWays] }),
      new Node({
        ...{ name: 'entry_page', y: -12 },
        children: [
          well,
          keypad(CODE_KEYS, (key) => field.type(key), { x: -230, y: 16, moment: 'end' }),
          exchange,
          caption,
          tiers,
          summary,
        ],
      }),
    ] as const;
    const pageTabs = tabs({
      labels: [lang.getContent('invitation.invitationMyCode'), lang.getContent('invitation.invitationExchangeReward')],
      ...{ x: -380, y: 160, width: 460 },
      changed: (index) => view.selectPage(index),
    });
    const miniLoading = spinner({ y: -51 });
    const view = new InvitationView({ pages, code, most, summary, tiers, field, miniLoading });
    return windowPrefab({
      component: view,
      title: 'Kode Undangan',
      hasTabs: true,
      content: [...pages, pageTabs, miniLoading],
    });
  },
};
export default prefab;
