import { g } from '../../../core/context';
import { byEdition } from '../../../core/editions/byEdition';
import type { TextKey } from '../../../core/lang/textKeys';
import type { Node, Prefab } from '../../../engine';
import { button, COLOR, text } from '../../../kit';
import { playerCard } from '../../../shell/people/PlayerCard';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { LudraAppSettingView } from '../../../social/settings/LudraAppSettingView';
import { settingRows } from '../../../social/settings/settingRows';

interface Entry {
  text: TextKey & `setting.${string}`;
  click(view: LudraAppSettingView): void;
}

const help: Entry = { text: 'setting.help', click: () => g.ui.showWindow('HelpView') };
const guide: Entry = { text: 'setting.guide', click: () => g.ui.showWindow('VindleGuideView') };
const star: Entry = { text: 'setting.star', click: (view) => view.onStarClick() };
const about: Entry = { text: 'setting.about', click: () => g.ui.showWindow('AboutView') };
const checkNew: Entry = { text: 'setting.checkNew', click: (view) => view.onCheckNewClick() };
const clear: Entry = { text: 'setting.clearUserCache', click: (view) => view.onClearClick() };

/** Lines of buttons that share the width. */
const usual = [[help, star], [about, checkNew], [clear]];
const ENTRIES = {
  ludra: usual,
  oppo: usual,
  korrin: [[star, checkNew], [about], [clear]],
  vindle: [[help, guide, star], [about, checkNew], [clear]],
  orvel: usual,
};

const COLUMN = { x: 138, width: 508, gap: 12 };
const BUTTON_Y = [-72, -143, -214];

function entryButtons(view: LudraAppSettingView): Node[] {
  const { x, width, gap } = COLUMN;
  return byEdition(ENTRIES).flatMap((entries, i) => {
    const line = g.isReviewEnv ? entries.filter((entry) => entry !== star) : entries;
    const each = (width - gap * (line.length - 1)) / line.length;
    return line.map(({ text, click }, k) => {
      const options = {
        name: text.replace('.', '_'),
        label: g.lang.getContent(text),
        tone: 'plum',
        fontSize: 23,
      } as const;
      const left = x - width / 2 + each / 2;
      return button({ ...options, width: each, x: left + k * (each + gap), y: BUTTON_Y[i]!, click: () => click(view) })
        .node;
    });
  });
}

const prefab: Prefab = {
  create() {
    const rows = settingRows(['music', 'volume', 'vibrate'], { x: COLUMN.x, y: 160, width: 512, step: 76 });
    const view = new LudraAppSettingView(rows);
    const fanPage = button({
      name: 'btn_fanpage',
      label: g.lang.getContent('setting.fanpage'),
      tone: 'blue',
      width: 214,
      y: -92,
      click: () => view.onFanPageClick(),
    });
    const logout = button({
      name: 'btn_logout',
      label: g.lang.getContent('setting.logout'),
      tone: 'red',
      width: 214,
      y: -168,
      click: () => view.onLogoutClick(),
    });
    const version = g.launcher?.getCurrentFlistJson()?.descVersion;
    const versionLabel = text(version ? `Versi ${version}` : '', {
      ...{ name: 'label_version', y: -21, size: 18, color: COLOR.lost },
    });
    const card = playerCard({ x: -268, y: -30, isPlain: true, children: [versionLabel, fanPage, logout] });
    card.showMyself();
    return windowPrefab({
      component: view,
      title: 'Pengaturan',
      content: [card, ...rows.nodes, ...entryButtons(view)],
    });
  },
};
export default prefab;
