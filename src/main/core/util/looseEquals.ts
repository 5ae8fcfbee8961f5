/** Table cells may hold numbers or numeric strings, so 5 equals "5". */
export function looseEquals(a: unknown, b: unknown): boolean {
  // biome-ignore lint/suspicious/noDoubleEquals: the loose comparison is the point
  return a == b;
}
