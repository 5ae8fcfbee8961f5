import { type ShowItemArray, SPackArrayShowItem } from '#main/player/items/SPackShowItem';
import { SPackItem } from '#main/player/older/records/SPackItem';

type Body = readonly unknown[];

/** How a field of a response handler is filled. */
export interface Field<T> {
  /** Returns the value before the first response. */
  create(): T;
  /** Reads the value from the body. `held` is the value so far. */
  read(body: Body, held: T): T;
}

/** The value at a position, as it arrives. */
export const at = <T>(position: number, initial?: T): Field<T> => ({
  create: () => initial as T,
  read: (body) => body[position] as T,
});

/** The value at a position. A falsy one, 0 included, is replaced by the default. */
export const or = <T>(position: number, byDefault: T): Field<T> => ({
  ...at<T>(position),
  read: (body) => (body[position] as T) || byDefault,
});

export const whole: Field<Body | undefined> = {
  create: () => undefined,
  read: (body) => body,
};

/** A kind of list that is made from arrays. */
interface ListKind<T> {
  create(): T;
  /** Replaces the contents. */
  fill(list: T, arrays: Body): void;
}

/** Rewards sent as [type, id, count]. */
export const triples: ListKind<SPackItem[]> = {
  create: () => [],
  fill(list, arrays) {
    const items = (arrays as [number, number, number][]).map(
      ([type, id, num]) => new SPackItem(id, type, num),
    );
    list.splice(0, list.length, ...items);
  },
};

/** Rewards sent as [type, id, count, parameter]. */
export const quadruples: ListKind<SPackArrayShowItem> = {
  create: () => new SPackArrayShowItem(),
  fill: (list, arrays) => list.parsingData(arrays as ShowItemArray[]),
};

/** The same list for all responses, so whoever keeps it sees the next one's items. */
export const refilled = <T>(kind: ListKind<T>, position: number): Field<T> => ({
  create: kind.create,
  read(body, held) {
    kind.fill(held, listAt(body, position));
    return held;
  },
});

/** A new list for each response. */
export const fresh = <T>(kind: ListKind<T>, position: number): Field<T> => ({
  create: kind.create,
  read: (body) => refilled(kind, position).read(body, kind.create()),
});

export function listAt(body: Body, position: number): Body {
  const list = body[position];
  return Array.isArray(list) ? list : [];
}
