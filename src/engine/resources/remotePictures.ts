import type { Unpack } from './PictureFile';

/** What other people send may have any size: a file of 50 KB can unpack to a gigabyte. */
const MOST_PIXELS = 16_000_000;
/** What has more is unpacked smaller: no display shows them. */
const SHARPEST = 2_000_000;
const ROUND_SIZE = 160;

/** Fetches a picture from the web. It is unpacked beside the page, for which a phone's photo would stand still. */
export async function fetchRemote(url: string, isRound: boolean): Promise<Unpack> {
  const image = new Image();
  await new Promise((resolve, reject) => {
    Object.assign(image, { crossOrigin: 'anonymous', onload: resolve, onerror: reject, src: url });
  });
  const { naturalWidth, naturalHeight } = image;
  const pixels = naturalWidth * naturalHeight;
  if (pixels > MOST_PIXELS) {
    console.warn(`The picture at "${url}" is too large: ${naturalWidth} x ${naturalHeight}`);
    throw new Error('too large');
  }
  const shortSide = Math.min(naturalWidth, naturalHeight);
  const scale = Math.min(1, isRound ? ROUND_SIZE / shortSide : Math.sqrt(SHARPEST / pixels));
  const [width, height] = [Math.ceil(naturalWidth * scale), Math.ceil(naturalHeight * scale)];
  // the device has it by now
  const packed = await fetch(url, { cache: 'force-cache' }).then(
    (reply) => reply.blob(),
    () => new Blob(),
  );
  return async () => {
    const smaller = { resizeWidth: width, resizeHeight: height, resizeQuality: 'medium' } as const;
    const picture = await createImageBitmap(packed, smaller).catch(() => undefined);
    if (isRound) return cut(picture ?? image, ROUND_SIZE, ROUND_SIZE, true);
    // of an SVG browsers make pixels from its element, but not from its file
    return picture ?? cut(image, width, height);
  };
}

/** Fills that size with the middle of a picture. A circle here is cheaper than a mask around every head, every frame. */
function cut(picture: ImageBitmap | HTMLImageElement, width: number, height: number, isRound = false) {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  const pen = canvas.getContext('2d')!;
  if (isRound) {
    pen.arc(width / 2, height / 2, width / 2, 0, Math.PI * 2);
    pen.clip();
  }
  const scale = Math.max(width / picture.width, height / picture.height);
  const [across, down] = [picture.width * scale, picture.height * scale];
  pen.drawImage(picture, (width - across) / 2, (height - down) / 2, across, down);
  return createImageBitmap(canvas);
}
