import { defaultHead } from '../../shell/pictures/playerHead';
import type { RemotePicture } from '../../shell/pictures/RemotePicture';
import { WindowView } from '../../shell/windows/WindowView';

export interface BigHead {
  gender: string;
  url: string;
}

/** Photographs from there come in the size that the address asks for. */
const SIZED_HOST = 'graph.facebook.com';
const SIZE = '300';

/** Somebody's picture as large as the display is high. */
export class BigHeadView extends WindowView<BigHead> {
  constructor(private readonly head: RemotePicture) {
    super();
  }

  override setParams({ gender, url }: BigHead): void {
    const sized = url.includes(SIZED_HOST) ? changeURLArg(changeURLArg(url, 'height'), 'width') : url;
    this.head.show(sized, defaultHead(gender));
  }
}

function changeURLArg(url: string, name: string): string {
  if (url.includes(`${name}=`)) return url.replace(new RegExp(`(${name}=)[^&]*`, 'gi'), `$1${SIZE}`);
  return `${url}${url.includes('?') ? '&' : '?'}${name}=${SIZE}`;
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    BigHeadView: BigHead;
  }
}
