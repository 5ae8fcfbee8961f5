const listOf = new WeakMap<object, readonly string[]>();

/** Decorator for a field that a layout can set. `cloneNode` copies such fields. */
export function setting(prototype: object, key: string): void {
  listOf.set(prototype, [...settingsOf(prototype), key]);
}

/** Creates a `setting` decorator that calls the named method whenever the field changes. */
export function settingThatCalls<M extends string>(method: M) {
  return (prototype: Record<M, () => void>, key: string): void => {
    setting(prototype, key);
    const slot = `_${key}`;
    Object.defineProperty(prototype, key, {
      get(this: Record<string, unknown>) {
        return this[slot];
      },
      set(this: Record<string, unknown> & Record<M, () => void>, value: unknown) {
        if (value === this[slot]) return;
        (this as Record<string, unknown>)[slot] = value;
        this[method]();
      },
      enumerable: true,
      configurable: true,
    });
  };
}

/** A setting that triggers a redraw when it changes. */
export const drawn = settingThatCalls('redraw');

/** Returns the names of all settings of a component's class and its base classes. */
export function settingsOf(component: object): readonly string[] {
  for (let at: object | null = component; at; at = Object.getPrototypeOf(at)) {
    const list = listOf.get(at);
    if (list) return list;
  }
  return [];
}
