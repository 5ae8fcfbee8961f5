// biome-ignore lint/suspicious/noExplicitAny: handlers of every shape are compared here
export type Handler = (...args: any[]) => unknown;

/** The name of the method that a handler calls, whether it was bound or not. */
function methodName(handler: Handler): string {
  return handler.name.replace(/^(bound )+/, '');
}

/**
 * Callers bind their method anew each time they register or remove it, so handlers are told apart by name.
 * A handler without a name is only the same as itself.
 */
export function sameHandler(a: Handler, b: Handler): boolean {
  if (a === b) return true;
  const name = methodName(a);
  return name !== '' && name === methodName(b);
}
