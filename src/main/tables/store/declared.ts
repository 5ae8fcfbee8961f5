/** Maps each declared object to its factory. */
const makers = new Map<object, () => object>();

/**
 * Declares an object derived from the static data. It is created immediately from the data loaded so far, and
 * `initConfig` repopulates it in place, so any module can export it as a constant.
 */
export function declared<T extends object>(create: () => T): T {
  const object = create();
  makers.set(object, create);
  return object;
}

/** Fills every declared object from the current static data. */
export function renewDeclared(): void {
  for (const [object, create] of makers) {
    const fresh = create();
    for (const field in object) if (!(field in fresh)) Reflect.deleteProperty(object, field);
    Object.assign(object, fresh);
  }
}

export const declaredObjects = (): object[] => [...makers.keys()];
