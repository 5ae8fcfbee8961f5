/**
 * The older template's server sends records as arrays. A sample record names the elements in order and gives
 * their types:
 *
 *     const TASK = { m_iTaskID: 0, m_iProgress: 0, m_strTitle: '' };
 *     const task = recordOf(TASK, [7, 3, 'Harvest']);
 *
 * If a record skips elements, join two samples:
 *
 *     { ...recordOf(TASK, block), ...recordOf(REWARD, block.slice(5)) }
 */
export type Block = readonly unknown[];

/** Elements missing from the block are undefined. */
export function recordOf<T extends object>(sample: T, block: Block): T {
  return Object.fromEntries(Object.keys(sample).map((name, i) => [name, block[i]])) as T;
}

/** Elements that are missing, 0, false or empty take the sample's value. */
export function recordWithDefaults<T extends object>(sample: T, block: Block = []): T {
  const defaults = structuredClone(sample);
  const sent = Object.entries(recordOf(sample, block)).filter(([, value]) => value);
  return Object.assign(defaults, Object.fromEntries(sent));
}
