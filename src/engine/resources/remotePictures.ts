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
  const pixels = image.naturalWidth * image.naturalHeight;
  if (pixels > MOST_PIXELS) {
    console.warn(`The picture at "${url}" is too large: ${image.naturalWidth} x ${image.naturalHeight}`);
    throw new Error('too large');
  }
  // the device has it by now
  const reply = fetch(url, { cache: 'force-cache' });
  const packed = await reply.then((file) => file.blob()).catch(() => image);
  if (isRound) {
    const head = await roundCut(packed, image);
    return () => createImageBitmap(head);
  }
  const smaller = pixels > SHARPEST && { resizeWidth: Math.round(image.naturalWidth * Math.sqrt(SHARPEST / pixels)) };
  // of an SVG browsers make pixels from its element, but not from its file
  return () => createImageBitmap(packed, { ...smaller }).catch(() => createImageBitmap(image));
}

/**
 * The middle of a picture in a circle, packed again: cheaper than a mask around every head, every frame, and a canvas
 * would be empty once the browser has lost the graphics card.
 */
async function roundCut(packed: Blob | HTMLImageElement, image: HTMLImageElement): Promise<Blob> {
  const { naturalWidth, naturalHeight } = image;
  const side = Math.min(naturalWidth, naturalHeight);
  const [left, top] = [(naturalWidth - side) / 2, (naturalHeight - side) / 2];
  const size = { resizeWidth: ROUND_SIZE, resizeHeight: ROUND_SIZE, resizeQuality: 'medium' } as const;
  const middle = await createImageBitmap(packed, left, top, side, side, size).catch(() => image);
  const canvas = document.createElement('canvas');
  canvas.width = ROUND_SIZE;
  canvas.height = ROUND_SIZE;
  const pen = canvas.getContext('2d')!;
  const scale = ROUND_SIZE / Math.min(middle.width, middle.height);
  const [width, height] = [middle.width * scale, middle.height * scale];
  pen.arc(ROUND_SIZE / 2, ROUND_SIZE / 2, ROUND_SIZE / 2, 0, Math.PI * 2);
  pen.clip();
  pen.drawImage(middle, (ROUND_SIZE - width) / 2, (ROUND_SIZE - height) / 2, width, height);
  return new Promise((done, failed) => canvas.toBlob((head) => (head ? done(head) : failed(new Error('no head')))));
}
