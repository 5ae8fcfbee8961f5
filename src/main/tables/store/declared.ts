/** Each declared object with the function that made it. */
const makers = new Map<object, () => object>();

/**
 * Declares an object that reads the static data. It is created at once, from the data that is there, and stays the same
 * object when `initConfig` fills it again, so it can be exported as a constant from any module.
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
