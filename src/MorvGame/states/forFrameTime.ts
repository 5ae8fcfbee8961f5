/** Per-frame time budget for loading work, in milliseconds. */
export const SHARE_OF_FRAME = 8;

/** Pops and processes items until the frame budget is used up. Returns true if items remain. */
export function forFrameTime<T>(list: T[], work: (item: T) => void): boolean {
  const end = performance.now() + SHARE_OF_FRAME;
  while (list.length) {
    work(list.pop()!);
    if (performance.now() >= end) break;
  }
  return list.length > 0;
}
