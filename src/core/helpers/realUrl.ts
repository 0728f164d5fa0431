/** Joins a path and the content server's base with one slash; full addresses stay as they are. */
export function realUrl(path: string, contentBase: string): string {
  if (path.startsWith('http')) return path;
  const base = contentBase.endsWith('/') ? contentBase : `${contentBase}/`;
  return base + path.replace(/^\//, '');
}
