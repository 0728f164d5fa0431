// tone: [face top, face middle, face bottom, edge, outline]
export type Tone = 'green' | 'amber' | 'red' | 'blue' | 'plum' | 'grey';
export const TONES: Record<Tone, readonly [string, string, string, string, string]> = {
  green: ['#A5EA52', '#4DBB34', '#2A9A38', '#17703A', '#0C4630'],
  amber: ['#FFDF5A', '#FFAE27', '#FA8412', '#C4510C', '#7A2A10'],
  red: ['#FF8B72', '#EE4438', '#D02636', '#931531', '#570A28'],
  blue: ['#7FD8FF', '#3798EE', '#2272D2', '#194CA0', '#132A68'],
  plum: ['#B0629A', '#87376F', '#6C2559', '#461541', '#2A0A2C'],
  grey: ['#D9CEC6', '#BBAEA8', '#A49693', '#7C6E70', '#54474E'],
};
// one hue per game: [light, mid, deep, darkest]
export type Game = 'ludra' | 'korrin' | 'orvel' | 'vindle' | 'hundred' | 'dice';
export const GAMES: Record<Game, readonly [string, string, string, string]> = {
  ludra: ['#3FD6A0', '#0FA37C', '#066755', '#053C3A'],
  korrin: ['#5CB4FF', '#2470DB', '#1A439F', '#14265F'],
  orvel: ['#FF7A7E', '#D42E4F', '#8E1640', '#500B2E'],
  vindle: ['#B28CFF', '#7A49DE', '#4C2AA4', '#2B1866'],
  hundred: ['#FFC65A', '#EF8A1B', '#B24E10', '#6B2710'],
  dice: ['#FF8FD0', '#D23A9E', '#8D1F7C', '#4E104E'],
};
export const PIPS: Record<number, readonly [string, string]> = {
  1: ['#FF6A5A', '#D3202C'],
  2: ['#FFA63A', '#DE6A00'],
  3: ['#5CCB4A', '#17852F'],
  4: ['#4FAEFF', '#1560C8'],
  5: ['#B676F2', '#7429B8'],
  6: ['#5A4A86', '#271A4A'],
};
// chips by denomination: [body light, body, body dark, spots]
export type ChipKind = 'ivory' | 'blue' | 'green' | 'red' | 'violet' | 'night' | 'gold';
export const CHIPS: Record<ChipKind, readonly [string, string, string, string]> = {
  ivory: ['#FFFFFF', '#F0E2CC', '#B79B7C', '#D4434A'],
  blue: ['#6CC4FF', '#2376DA', '#143F8E', '#FFF3DA'],
  green: ['#76E06A', '#1E9A48', '#0E5A36', '#FFF3DA'],
  red: ['#FF8474', '#D92B3A', '#8A1230', '#FFF3DA'],
  violet: ['#BE8CFF', '#7B3FD6', '#43218C', '#FFE08A'],
  night: ['#6B5A9E', '#35265F', '#191035', '#FFCB52'],
  gold: ['#FFF0A0', '#FFB72E', '#B9600F', '#8E1A3C'],
};
export function mix(a: string, b: string, t: number): string {
  const p = (h: string) => [1, 3, 5].map((i) => Number.parseInt(h.slice(i, i + 2), 16));
  const A = p(a),
    B = p(b);
  return (
    '#' +
    A.map((v, i) =>
      Math.round(v + (B[i]! - v) * t)
        .toString(16)
        .padStart(2, '0'),
    ).join('')
  );
}
