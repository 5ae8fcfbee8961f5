import type { AnyListener } from '#engine/EventBus';

/** Returns the name of the handler's method, ignoring any binding. */
function methodName(handler: AnyListener): string {
  return handler.name.replace(/^(bound )+/, '');
}

/**
 * Callers rebind their method on every add and remove, so handlers are compared by name. Anonymous handlers
 * are compared by identity.
 */
export function sameHandler(a: AnyListener, b: AnyListener): boolean {
  if (a === b) return true;
  const name = methodName(a);
  return name !== '' && name === methodName(b);
}
