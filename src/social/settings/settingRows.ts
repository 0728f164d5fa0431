import { g } from '../../core/context';
import type { TextKey } from '../../core/lang/textKeys';
import { type Node, Slider, type Toggle } from '../../engine';
import { COLOR, frame, slider, text, toggle } from '../../kit';
import { muteLobbyMusic, playLobbyMusic, stopLobbyMusic } from '../../shell/sound/music';
import type { SettingRecord } from './SettingInfo';

type Field = 'music' | 'volume' | 'vibrate' | 'autoSeat' | 'autoBuy';

const LABELS: Record<Field, TextKey> = {
  music: 'setting.sound',
  volume: 'setting.music',
  vibrate: 'setting.shake',
  autoSeat: 'setting.autoSit',
  autoBuy: 'setting.autoBuy',
};

const QUIETEST = 0.01;
const USUAL_VOLUME = 70;
const VIBRATION = 500;
const ROW_HEIGHT = 64;

export interface SettingRows {
  nodes: readonly Node[];
  show(record: SettingRecord): void;
}

interface Place {
  x: number;
  /** Middle of the first line. */
  y: number;
  width: number;
  step: number;
}

/** One line for each setting. A change holds at once; the window saves it when it closes. */
export function settingRows(fields: readonly Field[], { x, y, width, step }: Place): SettingRows {
  const controls = fields.map((field) => (field === 'volume' ? volumeSlider(width) : settingSwitch(field, width)));
  const nodes = fields.map((field, i) => {
    const label = text(g.lang.getContent(LABELS[field]), {
      x: 26 - width / 2,
      size: 25,
      color: COLOR.ink,
      align: 'left',
    });
    const row = frame('row', width, ROW_HEIGHT, { name: `setting_${field}`, x, y: y - i * step });
    row.node.addChild(label.node);
    row.node.addChild(controls[i]!.node);
    return row.node;
  });
  return {
    nodes,
    show(record) {
      fields.forEach((field, i) => {
        const control = controls[i]!;
        const value = Number(record[field] ?? 1);
        if (control instanceof Slider) control.progress = (value || USUAL_VOLUME) / 100;
        else control.isChecked = value === 1;
      });
    },
  };
}

function volumeSlider(width: number): Slider {
  return slider({
    width: 240,
    x: width / 2 - 150,
    slid: (progress) => {
      g.settingInfo.change('volume', Math.max(QUIETEST, progress * 100));
      muteLobbyMusic(false);
    },
  });
}

function settingSwitch(field: Exclude<Field, 'volume'>, width: number): Toggle {
  return toggle({
    x: width / 2 - 62,
    changed: (isOn) => {
      g.settingInfo.change(field, isOn ? 1 : 0);
      if (field === 'music') switchMusic(isOn);
      if (field === 'vibrate' && isOn) g.func.vibrate(VIBRATION);
    },
  });
}

/** Tables have none; the lobby begins again by itself. */
function switchMusic(isOn: boolean): void {
  if (isOn && g.curScene === 'Lobby') playLobbyMusic();
  else stopLobbyMusic();
}
