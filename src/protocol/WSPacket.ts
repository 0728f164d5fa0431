/** Head and body of one packet the client sends fit into this many bytes. */
export const MAX_WS_PACK_LENGTH = 2048;
export const PACKET_HEAD_LENGTH = 16;

export interface PacketHead {
  cmdCode: number;
  ver: number;
  /** The backend link the packet belongs to; 0 for the proxy itself. */
  link: number;
  /** Length of the body. Receivers ignore it: a body runs to the end of its frame. */
  packLength: number;
  /** The game id; 0 for no game. */
  gameFlag: number;
}

const FLAG = 'KQ';
const PADDING = '0000000';
const HIGH_WORD = 2 ** 32;

const encoder = new TextEncoder();
const decoder = new TextDecoder('utf-8', { fatal: true });

/**
 * A cursor over the bytes of one packet, everything big-endian. Reading past the end gives null (a text: '') and leaves
 * the cursor where it was; writing past the end makes room.
 */
export class WSPacket {
  private bytes: Uint8Array;
  private view: DataView;

  constructor(
    buffer: Uint8Array = new Uint8Array(64),
    public offSet = 0,
  ) {
    this.bytes = buffer;
    this.view = viewOf(buffer);
  }

  /** Everything written so far. */
  written(): Uint8Array {
    return this.bytes.subarray(0, this.offSet);
  }

  getAvailable(): number {
    return this.bytes.length - this.offSet;
  }

  getHead(): PacketHead | undefined {
    if (this.bytes.length < PACKET_HEAD_LENGTH) return undefined;
    this.offSet = PACKET_HEAD_LENGTH;
    return {
      cmdCode: this.view.getUint16(2),
      ver: this.view.getUint8(4),
      link: this.view.getUint8(5),
      packLength: this.view.getUint16(6),
      gameFlag: this.view.getUint8(8),
    };
  }

  setHead(head: Partial<PacketHead>): void {
    this.offSet = 0;
    this.writeStringBytes(FLAG);
    this.writeUnsignedShort(head.cmdCode ?? 0);
    this.writeUnsignedByte(head.ver || 1);
    this.writeUnsignedByte(head.link ?? 0);
    this.writeUnsignedShort(head.packLength ?? 0);
    this.writeUnsignedByte(head.gameFlag ?? 0);
    this.writeStringBytes(PADDING);
  }

  readByte(): number | null {
    return this.take(1, (at) => this.view.getInt8(at));
  }

  readUnsignedByte(): number | null {
    return this.take(1, (at) => this.view.getUint8(at));
  }

  readShort(): number | null {
    return this.take(2, (at) => this.view.getInt16(at));
  }

  readUnsignedShort(): number | null {
    return this.take(2, (at) => this.view.getUint16(at));
  }

  readInt(): number | null {
    return this.take(4, (at) => this.view.getInt32(at));
  }

  readUnsignedInt(): number | null {
    return this.take(4, (at) => this.view.getUint32(at));
  }

  /** Exact up to 2^53, which no purse reaches. */
  readInt64(): number | null {
    return this.take(8, (at) => this.view.getInt32(at) * HIGH_WORD + this.view.getUint32(at + 4));
  }

  readUnsignedInt64(): number | null {
    return this.take(8, (at) => this.view.getUint32(at) * HIGH_WORD + this.view.getUint32(at + 4));
  }

  readFloat32(): number | null {
    return this.take(4, (at) => this.view.getFloat32(at));
  }

  readFloat64(): number | null {
    return this.take(8, (at) => this.view.getFloat64(at));
  }

  /** The length counts a closing zero byte. Bytes that are no UTF-8 give an empty text and are passed over. */
  readString(): string {
    const length = this.readUnsignedShort();
    if (!length) return '';
    const start = this.offSet;
    this.offSet += length;
    try {
      return decoder.decode(this.bytes.subarray(start, start + length - 1));
    } catch {
      return '';
    }
  }

  writeByte(value: number): void {
    this.put(1, (at) => this.view.setInt8(at, value));
  }

  writeUnsignedByte(value: number): void {
    this.put(1, (at) => this.view.setUint8(at, value));
  }

  writeShort(value: number): void {
    this.put(2, (at) => this.view.setInt16(at, value));
  }

  writeUnsignedShort(value: number): void {
    this.put(2, (at) => this.view.setUint16(at, value));
  }

  writeInt(value: number): void {
    this.put(4, (at) => this.view.setInt32(at, value));
  }

  writeUnsignedInt(value: number): void {
    this.put(4, (at) => this.view.setUint32(at, value));
  }

  writeInt64(value: number): void {
    this.writeInt(Math.floor(value / HIGH_WORD));
    this.writeUnsignedInt(value % HIGH_WORD);
  }

  /** The bytes are those of `writeInt64`; only readers see a difference. */
  writeUnsignedInt64(value: number): void {
    this.writeInt64(value);
  }

  writeFloat32(value: number): void {
    this.put(4, (at) => this.view.setFloat32(at, value));
  }

  writeFloat64(value: number): void {
    this.put(8, (at) => this.view.setFloat64(at, value));
  }

  writeString(text: string): void {
    const encoded = encoder.encode(text).subarray(0, 0xfffe);
    this.writeUnsignedShort(encoded.length + 1);
    this.put(encoded.length + 1, (at) => {
      this.bytes.set(encoded, at);
      this.bytes[at + encoded.length] = 0;
    });
  }

  /** One byte a character, without length and end. */
  writeStringBytes(text: string): void {
    for (const character of text) this.writeUnsignedByte(character.charCodeAt(0));
  }

  private take(width: number, read: (at: number) => number): number | null {
    if (this.getAvailable() < width) return null;
    const value = read(this.offSet);
    this.offSet += width;
    return value;
  }

  private put(width: number, write: (at: number) => void): void {
    if (this.getAvailable() < width) this.grow(this.offSet + width);
    write(this.offSet);
    this.offSet += width;
  }

  private grow(needed: number): void {
    const larger = new Uint8Array(Math.max(needed, this.bytes.length * 2));
    larger.set(this.bytes);
    this.bytes = larger;
    this.view = viewOf(larger);
  }
}

function viewOf(bytes: Uint8Array): DataView {
  return new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
}
