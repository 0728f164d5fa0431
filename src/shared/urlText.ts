/**
 * Form fields travel in this encoding: bytes are made from one 16-bit unit at a time, as the phones' own layer does it,
 * so an emoji takes six bytes and not four.
 */
export function urlEncode(value: string | number): string {
  let encoded = '';
  for (const byte of unitBytes(String(value))) {
    const letter = String.fromCharCode(byte);
    if (/[A-Za-z0-9\-_.]/.test(letter)) encoded += letter;
    else if (letter === ' ') encoded += '+';
    else encoded += `%${byte.toString(16).toUpperCase().padStart(2, '0')}`;
  }
  return encoded;
}

/** A form as phones send it: one line of text. */
export function writeFormText(form: Readonly<Record<string, string>>): string {
  return Object.entries(form)
    .map(([name, value]) => `${name}=${urlEncode(value)}`)
    .join('&');
}

export function readFormText(text: string): Record<string, string> {
  const pairs = text.split('&').filter((pair) => pair.includes('='));
  return Object.fromEntries(
    pairs.map((pair) => {
      const equals = pair.indexOf('=');
      return [pair.slice(0, equals), urlDecode(pair.slice(equals + 1))];
    }),
  );
}

/** Reads what `urlEncode` wrote; anything of another form is skipped. */
export function urlDecode(text: string): string {
  const bytes: number[] = [];
  for (const piece of text.match(/%[0-9a-f]{2}|./gis) ?? []) {
    if (piece.length === 3) bytes.push(Number.parseInt(piece.slice(1), 16));
    else bytes.push(piece === '+' ? 0x20 : piece.charCodeAt(0));
  }
  let decoded = '';
  for (let i = 0; i < bytes.length; i++) {
    const byte = bytes[i]!;
    const [next, afterNext] = [bytes[i + 1], bytes[i + 2]];
    if (byte < 0x80) {
      decoded += String.fromCharCode(byte);
    } else if (byte >> 5 === 0b110 && continues(next)) {
      decoded += String.fromCharCode(((byte & 0x1f) << 6) | (next & 0x3f));
      i += 1;
    } else if (byte >> 4 === 0b1110 && continues(next) && continues(afterNext)) {
      decoded += String.fromCharCode(((byte & 0x0f) << 12) | ((next & 0x3f) << 6) | (afterNext & 0x3f));
      i += 2;
    }
  }
  return decoded;
}

function* unitBytes(text: string): Generator<number> {
  for (let i = 0; i < text.length; i++) {
    const unit = text.charCodeAt(i);
    if (unit > 0 && unit < 0x80) yield unit;
    else if (unit < 0x800) yield* [0xc0 | (unit >> 6), 0x80 | (unit & 0x3f)];
    else yield* [0xe0 | (unit >> 12), 0x80 | ((unit >> 6) & 0x3f), 0x80 | (unit & 0x3f)];
  }
}

function continues(byte: number | undefined): byte is number {
  return byte !== undefined && byte >> 6 === 0b10;
}
