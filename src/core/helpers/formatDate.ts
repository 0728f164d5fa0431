/**
 * A date in the device's own time, in a pattern of y M d h m s q (quarter) S (milliseconds): "yyyy/MM/dd hh:mm".
 * Of each letter the first run counts; two letters or more ask for a leading zero.
 */
export function formatDate(pattern: string, when: Date | number): string {
  const date = new Date(when);
  const parts: [letter: string, value: number][] = [
    ['M', date.getMonth() + 1],
    ['d', date.getDate()],
    ['h', date.getHours()],
    ['m', date.getMinutes()],
    ['s', date.getSeconds()],
    ['q', Math.floor(date.getMonth() / 3) + 1],
  ];
  let text = pattern.replace(/y+/, (run) => String(date.getFullYear()).slice(-run.length));
  for (const [letter, value] of parts) {
    text = text.replace(new RegExp(`${letter}+`), (run) => String(value).padStart(run.length > 1 ? 2 : 1, '0'));
  }
  return text.replace('S', String(date.getMilliseconds()));
}

/** From when to when something runs, in seconds: "2026.12.21 - 2026.12.27". */
export function formatPeriod(start: number, end: number, between = ' - ', day = 'yyyy.MM.dd'): string {
  return [start, end].map((time) => formatDate(day, time * 1000)).join(between);
}
