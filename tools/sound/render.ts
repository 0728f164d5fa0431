/*
 * Renders recipes to mp3 and lists them in sounds.json. Each recipe is mixed, given its echo,
 * trimmed or looped, brought to its loudness, then encoded. The rows start from the list on disk,
 * so a run for a few keys keeps the other entries, and the list is written only after the sounds.
 */
import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { writeWhole } from '../assets/files';
import { filter, limit, loudness, mix, room, type Sound, type SoundEvent, SR, seed } from './dsp';
import { mp3 } from './mp3';
import { music } from './music';
import { LONGEST, type Recipe, recipes } from './recipes';

const RESOURCES = fileURLToPath(new URL('../../src/resources/', import.meta.url));
const LIST = `${RESOURCES}audio/sounds.json`;

interface SoundRow {
  file: string;
  seconds: number;
  loop?: true;
  about: string;
}

const rows: Record<string, SoundRow> = existsSync(LIST) ? JSON.parse(readFileSync(LIST, 'utf8')) : {};

async function save(key: string, file: string, channels: Sound[], loop: boolean, about: string): Promise<void> {
  await writeWhole(`${RESOURCES}audio/${file}.mp3`, mp3(channels, { kbps: 96, loop }));
  const seconds = +(channels[0]!.length / SR).toFixed(3);
  rows[key] = { file: `audio/${file}`, seconds, ...(loop && { loop }), about };
}

/** From what is played when to a finished effect: the room, a soft end, loudness by ear, no peak over the ceiling. */
function effect([, level, , play, how = {}]: Recipe): Sound {
  const dry = mix(play(), how.loop);
  if (!how.loop) return loud(softEnd(inRoom(dry, how.room), how.last), level);
  // a loop is taken from the middle of many rounds, where the echo of the one before has arrived
  const n = dry.length;
  // At least a second of rounds comes before the three that are kept: a loop of 0.5 s makes 5
  // rounds and keeps the last 3. Levelling those together and cutting out the middle one gives the
  // seam real neighbours on both sides.
  const rounds = Math.ceil(1 / how.loop) + 3;
  const many = mix(Array.from({ length: rounds }, (_, i): SoundEvent => [(i * n) / SR, dry, 1]));
  return loud(inRoom(many, how.room).slice((rounds - 3) * n, rounds * n), level).slice(n, 2 * n);
}

function inRoom(dry: Sound, echo = 0.1): Sound {
  // The echo may outlast the dry sound, whose samples then count as zero.
  return filter(
    room(dry).map((wet, i) => (dry[i] || 0) + echo * wet),
    'high',
    45,
  );
}

function softEnd(x: Sound, last = LONGEST): Sound {
  const peak = x.reduce((most, v) => Math.max(most, Math.abs(v)), 0);
  // The end is the last sample above 1/700 of the peak, about -57 dB; silence gives -1 and so an
  // empty sound.
  const end = x.findLastIndex((v) => Math.abs(v) > peak / 700);
  const length = Math.min(end + 1, Math.round(Math.min(last, LONGEST) * SR));
  // The fade takes 0.35 s, or 35% of a sound shorter than a second, and reaches zero on the last
  // sample.
  const soft = Math.min(length * 0.35, 0.35 * SR);
  return x.slice(0, length).map((v, i) => v * Math.sin((Math.PI / 2) * Math.min(1, (length - 1 - i) / soft)) ** 2);
}

function loud(x: Sound, level: number): Sound {
  let gain = 1;
  let y = x;
  for (let i = 0; i < 4; i++) {
    // Limiting can change the loudness, so each pass corrects the gain by what is still missing,
    // starting again from x so that limiting never piles up.
    gain *= 10 ** (level / 20) / 10 ** (loudness([y]) / 20);
    [y] = limit([x.map((v) => v * gain)]) as [Sound];
  }
  return y;
}

/** `npx tsx tools/sound/render.ts [KEY ...]` makes all sounds, or only these, and lists them again. */
async function render(only: string[]): Promise<void> {
  const wanted = (key: string) => !only.length || only.includes(key);
  for (const [key, recipe] of Object.entries(recipes)) {
    if (!wanted(key)) continue;
    // Must come before effect, since play() draws its random numbers there; a key then starts from
    // the same seed whichever others are rendered.
    seed(key);
    await save(key, recipe[0], [effect(recipe)], !!recipe[4]?.loop, recipe[2]);
  }
  if (wanted('DEFAULT')) {
    await save('DEFAULT', 'pz_bgm', music(), true, "the lobby's evening: keys, strings, a flute, brushes");
  }
  // Follows recipe order and drops rows whose key is gone; a key not rendered yet is undefined,
  // which JSON leaves out.
  const inOrder = Object.fromEntries([...Object.keys(recipes), 'DEFAULT'].map((key) => [key, rows[key]]));
  await writeWhole(LIST, `${JSON.stringify(inOrder, null, 2)}\n`);
}

await render(process.argv.slice(2));
