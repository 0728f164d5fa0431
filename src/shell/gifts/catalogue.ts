import { num, recordOf, type Shape, str } from '../../core/http/shape';

export interface Gift {
  giftId: number;
  chips: number;
  gem: number;
  type: number;
  /** Path on the content server; empty for none. */
  icon: string;
  /** The name players see. */
  desc: string;
  /** How long it can be worn. */
  days: number;
  mark: number;
  order: number;
}

export interface Prop {
  propId: string;
  name: string;
  icon: string;
  chips: number;
  gem: number;
  count: number;
  /** The name players see. */
  describe: string;
  status: number;
  order: number;
}

export const createGift: Shape<Gift> = recordOf({
  giftId: num,
  chips: num,
  gem: num,
  type: num,
  icon: str,
  desc: str,
  days: num,
  mark: num,
  order: num,
});

const propEntry = recordOf({
  propId: str,
  name: str,
  icon: str,
  chips: num,
  gem: num,
  count: num,
  describe: str,
  statue: num,
  order: num,
});

export const createProp: Shape<Prop> = (entry) => {
  const { statue, ...prop } = propEntry(entry);
  return { ...prop, status: statue };
};

export interface CatalogueFile {
  gift: unknown[];
  prop: unknown[];
}

/** The file's two collections, which may be lists or records; nothing for a text that holds no catalogue. */
export function parseCatalogue(text: string | null): CatalogueFile | undefined {
  let file: unknown;
  try {
    file = JSON.parse(text ?? '');
  } catch {
    return undefined;
  }
  const { gift, prop } = (file ?? {}) as { gift?: unknown; prop?: unknown };
  if (!isCollection(gift) || !isCollection(prop)) return undefined;
  return { gift: Object.values(gift), prop: Object.values(prop) };
}

function isCollection(value: unknown): value is object {
  return typeof value === 'object' && value !== null;
}
