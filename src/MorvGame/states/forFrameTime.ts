/** Milliseconds of a frame that loading may take while the bar is drawn. */
export const SHARE_OF_FRAME = 8;

/** Works off a list from its end, as far as one frame allows. Answers whether anything is left. */
export function forFrameTime<T>(list: T[], work: (item: T) => void): boolean {
  const end = performance.now() + SHARE_OF_FRAME;
  while (list.length) {
    work(list.pop()!);
    if (performance.now() >= end) break;
  }
  return list.length > 0;
}
