import { isRecord } from '#main/net/shape';

/** The objects of a record to which several families add fields. */
const SHARED_PATHS = new Set(['character', 'character.global', 'character.tasks']);

/** Returns a blank's fields by path, such as "character.global.sweepCount". */
export function partsOf(blank: object, prefix = ''): Record<string, unknown> {
  const parts: Record<string, unknown> = {};
  for (const [key, value] of Object.entries(blank)) {
    const path = prefix + key;
    if (SHARED_PATHS.has(path)) Object.assign(parts, partsOf(value, `${path}.`));
    else parts[path] = value;
  }
  return parts;
}

export const hasNoneOf = (record: object, blank: object): boolean =>
  Object.keys(partsOf(blank)).every((path) => path.split('.').reduce(fieldOf, record) === undefined);

/** Recursively copies missing fields from a blank into a record. */
export function fillIn(record: object, blank: object): void {
  for (const [key, fallback] of Object.entries(blank)) {
    const value = fieldOf(record, key);
    if (value === undefined) Object.assign(record, { [key]: structuredClone(fallback) });
    else if (isRecord(value) && isRecord(fallback)) fillIn(value, fallback);
  }
}

const fieldOf = (record: unknown, key: string): unknown => (isRecord(record) ? record[key] : undefined);
