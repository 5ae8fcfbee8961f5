/** Clones through JSON: functions and undefined fields are dropped, and dates become strings. */
export function deepClone<T>(value: T): T {
  return value === undefined ? value : JSON.parse(JSON.stringify(value));
}

export const deepArray = deepClone;

/** Deep clone that preserves prototypes, so a cloned model keeps its methods. */
export function thirdDeepClone<T>(value: T): T {
  return copy(value, new Map()) as T;
}

function copy(value: unknown, done: Map<object, object>): unknown {
  if (typeof value !== 'object' || value === null) return value;
  const known = done.get(value);
  if (known) return known;
  if (value instanceof Date) return new Date(value);
  if (value instanceof Map) {
    const map = new Map();
    done.set(value, map);
    for (const [key, item] of value) map.set(copy(key, done), copy(item, done));
    return map;
  }
  if (value instanceof Set) {
    const set = new Set();
    done.set(value, set);
    for (const item of value) set.add(copy(item, done));
    return set;
  }
  const result = Array.isArray(value) ? [] : Object.create(Object.getPrototypeOf(value));
  done.set(value, result);
  for (const key of Object.keys(value)) result[key] = copy((value as Record<string, unknown>)[key], done);
  return result;
}
