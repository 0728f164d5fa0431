/**
 * Above 0 when `a` is the newer of two dotted versions, below 0 when `b` is. A part that isn't a number answers
 * neither way.
 */
export function compareVersion(a: string | number, b: string | number): number {
  const left = String(a).split('.');
  const right = String(b).split('.');
  const shared = Math.min(left.length, right.length);
  for (let i = 0; i < shared; i++) {
    const difference = Number.parseInt(left[i]!, 10) - Number.parseInt(right[i]!, 10);
    if (difference !== 0) return difference;
  }
  return left.length - right.length;
}
