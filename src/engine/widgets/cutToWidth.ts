/**
 * Shortens a text, mostly a player's name, until it fits with the two points behind it. Narrow letters go two at a time,
 * wide ones one at a time.
 */
export function cutToWidth(text: string, maxWidth: number, widthOf: (text: string) => number): string {
  if (widthOf(text) <= maxWidth) return text;
  const room = maxWidth - widthOf('..');
  let shorter = text;
  do {
    shorter = shorter.slice(0, isNarrow(shorter) ? -2 : -1);
    if (endsInHalfSign(shorter)) shorter = shorter.slice(0, -1);
  } while (shorter && widthOf(shorter) > room);
  return `${shorter}..`;
}

function isNarrow(text: string): boolean {
  return text.charCodeAt(text.length - 1) < 0x80;
}

/** An emoji is two units; its first half alone shows as a broken sign. */
function endsInHalfSign(text: string): boolean {
  const last = text.charCodeAt(text.length - 1);
  return last >= 0xd800 && last <= 0xdbff;
}
