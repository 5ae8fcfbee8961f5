import type { Component } from '#engine/Component';

const listOf = new WeakMap<object, readonly string[]>();

/** Marks a field that a layout can set: a copy of the node gets it too. */
export function setting(prototype: object, key: string): void {
  listOf.set(prototype, [...settingsOf(prototype), key]);
}

/** A setting whose change has to be drawn: the component's `redraw` hears of it. */
export function drawn(prototype: { redraw(): void }, key: string): void {
  setting(prototype, key);
  const slot = `_${key}`;
  Object.defineProperty(prototype, key, {
    get(this: Record<string, unknown>) {
      return this[slot];
    },
    set(this: Record<string, unknown> & { redraw(): void }, value: unknown) {
      if (value === this[slot]) return;
      this[slot] = value;
      this.redraw();
    },
    enumerable: true,
    configurable: true,
  });
}

/** The names of all settings of a component's class and its bases. */
export function settingsOf(component: Component | object): readonly string[] {
  for (let at: object | null = component; at; at = Object.getPrototypeOf(at)) {
    const list = listOf.get(at);
    if (list) return list;
  }
  return [];
}
