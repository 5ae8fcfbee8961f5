const listOf = new WeakMap<object, readonly string[]>();

/** Marks a field that a layout can set: a copy of the node gets it too. */
export function setting(prototype: object, key: string): void {
  listOf.set(prototype, [...settingsOf(prototype), key]);
}

/** Makes a mark for settings that call the component's method of this name whenever they change. */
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

/** A setting whose change has to be drawn. */
export const drawn = settingThatCalls('redraw');

/** The names of all settings of a component's class and its bases. */
export function settingsOf(component: object): readonly string[] {
  for (let at: object | null = component; at; at = Object.getPrototypeOf(at)) {
    const list = listOf.get(at);
    if (list) return list;
  }
  return [];
}
