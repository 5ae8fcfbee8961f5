/** Puts the entry in place of the first one that `isSame` finds, or at the end. */
export function replaceOrAppend<T>(list: T[], entry: T, isSame: (stored: T) => boolean): void {
  const at = list.findIndex(isSame);
  list[at < 0 ? list.length : at] = entry;
}
