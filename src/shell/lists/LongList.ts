import { Component, Mask, Node, type NodeOptions, ScrollView } from '../../engine';

export interface LongListOptions<T> extends Pick<NodeOptions, 'name' | 'x' | 'y' | 'active'> {
  width: number;
  height: number;
  /** From one row to the next. */
  pitch: number;
  row: (record: T, index: number) => Node;
  /** Whom a row is about, where a finger on its way to one mustn't press the next that comes there. */
  who?: (record: T) => unknown;
  /** Says so when there is nothing to list. */
  nothing?: Node;
}

const ROOM = 4;

/**
 * Records under one another, to be scrolled. A row is made when it first comes into view and drawn only while it is
 * there, so a list may be as long as it likes.
 */
export class LongList<T extends object> extends Component {
  private records: readonly T[] = [];
  private readonly rows = new Map<T, Node>();

  constructor(
    private readonly content: Node,
    private readonly options: LongListOptions<T>,
  ) {
    super();
  }

  /** The records whose rows have been seen, in the order of the list. */
  get seen(): T[] {
    return this.records.filter((record) => this.rows.has(record));
  }

  /** Records that were there before keep their rows. */
  show(records: readonly T[]): void {
    const { pitch, nothing, who } = this.options;
    const view = this.node.component(ScrollView);
    const isAnother = (record: T, i: number) =>
      this.rows.get(record)?.active && records[i] && who!(records[i]) !== who!(record);
    if (who && this.records.some(isAnother)) view.jolt();
    this.records = records;
    for (const [record, row] of this.rows) {
      if (records.includes(record)) continue;
      this.rows.delete(record);
      row.destroy();
    }
    this.content.height = pitch * records.length + 2 * ROOM;
    if (nothing) nothing.active = records.length === 0;
    view.fit();
  }

  rowOf(record: T): Node | undefined {
    return this.rows.get(record);
  }

  /** Brings the rows that can be seen at this offset. */
  look(offset: number): void {
    const { pitch } = this.options;
    for (const [i, record] of this.records.entries()) {
      const top = ROOM + pitch * i;
      const isNear = top + pitch > offset && top <= offset + this.node.height;
      const row = isNear ? this.take(record, i) : this.rows.get(record);
      if (!row) continue;
      row.active = isNear;
      row.y = -top - pitch / 2;
    }
  }

  private take(record: T, index: number): Node {
    const known = this.rows.get(record);
    if (known) return known;
    const row = this.options.row(record, index);
    this.rows.set(record, row);
    this.content.addChild(row);
    return row;
  }
}

export function longList<T extends object>(options: LongListOptions<T>): LongList<T> {
  const { name = 'list', x, y, active, width, height, nothing } = options;
  const content = new Node({ name: 'content', width, anchorY: 1 });
  const list = new LongList(content, options);
  const view = new ScrollView({ content, scrolling: (offset) => list.look(offset) });
  if (nothing) nothing.active = false;
  new Node({
    name,
    x,
    y,
    active,
    width,
    height,
    components: [list, view, new Mask(12)],
    children: [content, ...(nothing ? [nothing] : [])],
  });
  return list;
}
