/** A picture whose address doesn't tell its format. */
export interface PictureAddress {
  url: string;
  type: 'jpg';
}

/** Joins a path and the content server's base with one slash; full addresses stay as they are. */
export function realUrl(path: string, contentBase: string, readsFacebookPictures: boolean): string | PictureAddress {
  if (path.startsWith('http')) {
    return readsFacebookPictures && path.includes('facebook') ? { url: path, type: 'jpg' } : path;
  }
  const base = contentBase.endsWith('/') ? contentBase : `${contentBase}/`;
  return base + path.replace(/^\//, '');
}
