import { formatBigInt } from '../../shared/amounts';

const MOST_BREAKS = 3;
const BREAK = '&lt;br&gt;';
const MARKER = /&lt;(?!br&gt;)(\S*)&gt;/;
/** Pictures by the words that stand for them. */
const REWARDS = {
  '&chips&': 'base_chip',
  '&gem&': 'base_gem',
  '&magic&': 'base_magic',
  '&ticket&': 'base_ticket',
  '&exp&': 'base_exp',
  '&like&': 'base_like',
  '&gift&': 'base_gift',
};

const isAmount = (words: string) => words !== '' && Number.isFinite(Number(words));
const highlight = (words: string) => `<size=22><color=#db5a00>${words}</color></size>`;

/**
 * A letter as rich text. The operator writes "<br>" for a new line (up to three), "<50000>" for an amount, another
 * marker or "|words|" for what should stand out, and "&chips&" for a picture, which bring their own blanks. Each counts
 * once, the rest stays text.
 */
export function formatMailStr(content: string): string {
  let text = content.replaceAll('<', '&lt;').replaceAll('>', '&gt;');
  for (let i = 0; i < MOST_BREAKS; i++) text = text.replace(BREAK, '\n');
  text = text
    .replace(MARKER, (_, words: string) => highlight(isAmount(words) ? formatBigInt(words) : words))
    .replace(MARKER, (_, words: string) => highlight(words))
    .replace(/ ?\|(\S+)\| ?/, (_, words: string) => highlight(` ${words} `));
  for (const [token, image] of Object.entries(REWARDS))
    text = text.replace(new RegExp(`${token} ?`), `<img src='${image}'/> `);
  return text;
}
