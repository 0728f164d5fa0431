/** How a stretch of rich text looks. */
export interface RunLook {
  color?: number;
  size?: number;
  bold?: boolean;
}

export type Run = ({ kind: 'text'; text: string } & RunLook) | { kind: 'image'; name: string } | { kind: 'break' };

const TAG = /<(\/?)(color|c|size|b|br|img)\b([^<>]*?)\/?>/gi;
/** A larger text would need a canvas that ends the app on a phone. */
const LARGEST = 72;
const ENTITIES: Record<string, string> = { '&lt;': '<', '&gt;': '>', '&amp;': '&', '&quot;': '"', '&#39;': "'" };

/** What text from outside must go through before it is put into rich text. */
export function escapeMarkup(text: string): string {
  return text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');
}

/**
 * Reads `<color=#rrggbb>`, `<size=n>`, `<b>`, `<br>` and `<img src='name'/>`, nested as they come; `</c>` closes a
 * colour too. What is no such tag stays text.
 */
export function parseMarkup(markup: string): Run[] {
  const runs: Run[] = [];
  const open: { tag: string; look: RunLook }[] = [];
  let from = 0;
  const addText = (end: number) => {
    const look = Object.assign({}, ...open.map((entry) => entry.look)) as RunLook;
    markup
      .slice(from, end)
      .split('\n')
      .forEach((line, i) => {
        if (i > 0) runs.push({ kind: 'break' });
        if (line) runs.push({ kind: 'text', text: plain(line), ...look });
      });
  };
  for (const match of markup.matchAll(TAG)) {
    const [whole, slash, name, rest] = match as unknown as [string, string, string, string];
    const tag = name.toLowerCase() === 'c' ? 'color' : name.toLowerCase();
    const meaning = slash ? closes(open, tag) : opens(tag, rest);
    if (!meaning) continue;
    addText(match.index);
    from = match.index + whole.length;
    if (meaning === 'close')
      open.splice(
        open.findLastIndex((entry) => entry.tag === tag),
        1,
      );
    else if ('kind' in meaning) runs.push(meaning);
    else open.push({ tag, look: meaning });
  }
  addText(markup.length);
  return runs;
}

function closes(open: { tag: string }[], tag: string): 'close' | undefined {
  return open.some((entry) => entry.tag === tag) ? 'close' : undefined;
}

function opens(tag: string, rest: string): RunLook | Run | undefined {
  const value = rest.replace(/^\s*=\s*/, '').trim();
  if (tag === 'br') return { kind: 'break' };
  if (tag === 'b') return rest.trim() ? undefined : { bold: true };
  if (tag === 'color')
    return /^#[0-9a-f]{6}$/i.test(value) ? { color: Number.parseInt(value.slice(1), 16) } : undefined;
  if (tag === 'size') return /^\d{1,3}$/.test(value) ? { size: Math.min(Number(value), LARGEST) } : undefined;
  const name = /src\s*=\s*['"]([\w-]+)['"]/.exec(rest)?.[1];
  return name ? { kind: 'image', name } : undefined;
}

function plain(text: string): string {
  return text.replace(/&(lt|gt|amp|quot|#39);/g, (entity) => ENTITIES[entity]!);
}
