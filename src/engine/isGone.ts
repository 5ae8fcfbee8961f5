/** Whether this is a node or a component that was destroyed. */
export function isGone(thing: unknown): boolean {
  return (thing as { isValid?: unknown } | null | undefined)?.isValid === false;
}
