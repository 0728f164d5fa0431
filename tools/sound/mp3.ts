// Writes MP3 files that begin and end on the sample: the encoder leaves out the record of its own delay, so it is added here.
import { createMp3Encoder } from 'wasm-media-encoders';
import { type Sound, SR } from './dsp';

const RATES = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320],
  FRAME = 1152,
  DELAY = 576;
const encoder = await createMp3Encoder();
const crc = (bytes: Uint8Array): number =>
  bytes.reduce((c, b) => {
    c ^= b;
    for (let i = 0; i < 8; i++) c = c & 1 ? (c >> 1) ^ 0xa001 : c >> 1;
    return c;
  }, 0);

// A loop is led in by its own end and out by its own beginning, so that nothing is heard at the seam.
export function mp3(channels: Sound[], { kbps, loop = false }: { kbps: 96 | 128; loop?: boolean }): Buffer {
  const n = channels[0]!.length,
    before = loop ? FRAME : 0,
    frames = Math.ceil((n + before + DELAY + 1200) / FRAME),
    size = frames * FRAME - DELAY;
  const pcm = channels.map((c) =>
    Float32Array.from({ length: size }, (_, i) => (loop ? c[(((i - before) % n) + n) % n]! : c[i] || 0)),
  );
  encoder.configure({ sampleRate: SR, channels: channels.length as 1 | 2, bitrate: kbps, outputSampleRate: SR });
  const audio = Buffer.concat([Buffer.from(encoder.encode(pcm)), Buffer.from(encoder.finalize())]);
  let count = 0,
    at = 0;
  for (; at < audio.length && audio[at] === 255; count++)
    at += Math.floor((144000 * RATES[audio[at + 2]! >> 4]!) / SR) + ((audio[at + 2]! >> 1) & 1);
  if (at !== audio.length) throw new Error('The encoder wrote frames of another size');

  const info = Buffer.alloc(Math.floor((144000 * kbps) / SR)),
    start = channels.length === 1 ? 21 : 36,
    lame = start + 120;
  audio.copy(info, 0, 0, 4);
  info[2]! &= 0xfd;
  info.write('Info', start);
  info.writeUInt32BE(15, start + 4);
  info.writeUInt32BE(count, start + 8);
  info.writeUInt32BE(info.length + audio.length, start + 12);
  for (let i = 0; i < 100; i++) info[start + 16 + i] = Math.floor(i * 2.56);
  info.write('LAME3.100', lame);
  info[lame + 9] = 1;
  info[lame + 20] = kbps;
  const lead = before + DELAY,
    rest = count * FRAME - lead - n;
  info.writeUIntBE(lead * 4096 + rest, lame + 21, 3);
  info.writeUInt32BE(info.length + audio.length, lame + 28);
  info.writeUInt16BE(crc(audio), lame + 32);
  info.writeUInt16BE(crc(info.subarray(0, lame + 34)), lame + 34);
  return Buffer.concat([info, audio]);
}
