import { gradients, patterns } from './paints';
import { SYMBOLS } from './svg';

const idOf = (element: string) => element.match(/id="([^"]+)"/)![1]!;

const PAINTS = new Map(
  (gradients + patterns)
    .match(/<(linearGradient|radialGradient|pattern)[\s\S]*?<\/\1>/g)!
    .map((element) => [idOf(element), element]),
);

/** All paints and symbols that a piece of SVG uses, also indirectly; paints first. */
function definitions(body: string): string {
  const needed = new Set<string>();
  const scan = (text: string) => {
    for (const [, paint, symbol] of text.matchAll(/url\(#([^)]+)\)|href="#([^"]+)"/g)) {
      const id = (paint ?? symbol)!;
      const element = PAINTS.get(id) ?? SYMBOLS.get(id);
      if (!element || needed.has(id)) continue;
      needed.add(id);
      scan(element);
    }
  };
  scan(body);
  const paints = [...PAINTS].filter(([id]) => needed.has(id)).map(([, element]) => element);
  const symbols = [...SYMBOLS].filter(([id]) => needed.has(id)).map(([id, element]) => `<g id="${id}">${element}</g>`);
  return [...paints, ...symbols].join('\n');
}

/** A whole SVG file with just the definitions that the body needs. The body is drawn around (0, 0). */
export function svgDocument(w: number, h: number, body: string): string {
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${-w / 2} ${-h / 2} ${w} ${h}" width="${w}" height="${h}">` +
    `<defs>${definitions(body)}</defs>${body}</svg>`
  );
}
