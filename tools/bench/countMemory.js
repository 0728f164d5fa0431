// Runs in the page before its own code, and finds out what its pictures and sounds take up.

const BYTES_A_PIXEL = 4;
const BYTES_A_SAMPLE = 4;
const WITH_SMALLER_COPIES = 4 / 3;

/** Bytes on the graphics card, by texture. */
const textures = new Map();
/** What only the collector takes away. */
const pictures = [];
const sounds = [];

/** Lets something go on as it is and hears of each call: `heard` gets what it answers and what it was given. */
function listen(owner, method, heard) {
  const original = owner[method];
  owner[method] = function (...args) {
    const answer = original.apply(this, args);
    heard.call(this, answer, ...args);
    return answer;
  };
}

const card = WebGL2RenderingContext.prototype;
const texture = (gl) => gl.getParameter(gl.TEXTURE_BINDING_2D);
listen(card, 'texImage2D', function (_, ...args) {
  const [, level, , width, height] = args;
  const size = args.length > 6 ? { width, height } : args[5];
  if (level === 0) textures.set(texture(this), size.width * size.height * BYTES_A_PIXEL);
});
listen(card, 'generateMipmap', function () {
  textures.set(texture(this), textures.get(texture(this)) * WITH_SMALLER_COPIES);
});
listen(card, 'deleteTexture', (_, deleted) => textures.delete(deleted));

const keep = (list) => (thing) => list.push(new WeakRef(thing));
const keepCanvas = (element) => element instanceof HTMLCanvasElement && keep(pictures)(element);
listen(globalThis, 'createImageBitmap', (unpacked) => unpacked.then(keep(pictures), () => {}));
listen(Document.prototype, 'createElement', keepCanvas);
listen(BaseAudioContext.prototype, 'decodeAudioData', (decoded) => decoded.then(keep(sounds), () => {}));

const sum = (list, bytesOf) => list.reduce((total, thing) => total + bytesOf(thing), 0);
const alive = (list) => list.flatMap((weak) => weak.deref() ?? []);
const pixels = ({ width, height }) => width * height * BYTES_A_PIXEL;

/** In bytes; the collector has to run before. */
globalThis.countMemory = () => ({
  card: sum([...textures.values()], (bytes) => bytes),
  unpacked: sum([...document.querySelectorAll('canvas'), ...alive(pictures)], pixels),
  sound: sum(alive(sounds), ({ length, numberOfChannels }) => length * numberOfChannels * BYTES_A_SAMPLE),
  heap: performance.memory.usedJSHeapSize,
});
