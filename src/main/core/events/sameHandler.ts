import type { AnyListener } from '#engine/EventBus';

/** The name of the method that a handler calls, whether it was bound or not. */
function methodName(handler: AnyListener): string {
  return handler.name.replace(/^(bound )+/, '');
}

/**
 * Callers bind their method again each time they register or remove it, so handlers are told apart by name.
 * A handler without a name is only the same as itself.
 */
export function sameHandler(a: AnyListener, b: AnyListener): boolean {
  if (a === b) return true;
  const name = methodName(a);
  return name !== '' && name === methodName(b);
}
