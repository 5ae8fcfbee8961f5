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

/** Throws if a field of the record has a different type (object, array or scalar) than in the blank. */
export function checkKinds(value: unknown, blank: unknown, path = 'player'): void {
  if (value === undefined || blank === undefined || blank === null) return;
  if (kindOf(value) !== kindOf(blank))
    throw new TypeError(`${path} is ${kindOf(value)}, not ${kindOf(blank)}`);
  if (!isRecord(blank)) return;
  for (const key in blank) checkKinds(fieldOf(value, key), blank[key], `${path}.${key}`);
}

function kindOf(value: unknown): string {
  if (value === null) return 'null';
  if (Array.isArray(value)) return 'a list';
  return typeof value === 'object' ? 'an object' : 'a single value';
}

const fieldOf = (record: unknown, key: string): unknown => (isRecord(record) ? record[key] : undefined);
