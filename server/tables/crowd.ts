const BUSIEST = 140;
const WAVE = 10 * 60_000;

/** People whom the room list counts although their tables are only opened when somebody comes; high stakes have fewer. */
export function crowd(place: number, now: number): number {
  const tide = 0.75 + 0.25 * Math.sin(now / WAVE + place * 1.7);
  return Math.round((BUSIEST / (1 + place * 0.6)) * tide);
}
