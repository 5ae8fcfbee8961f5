/** Whether the value is a destroyed node or component. */
export function isGone(thing: unknown): boolean {
  return (thing as { isValid?: unknown } | null | undefined)?.isValid === false;
}
