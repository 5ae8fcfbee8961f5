import { DebugSwitch } from '#main/core/config/DebugSwitch';

export interface SingletonClass<T> {
  new (): object;
  _Instance: T | undefined;
  /** The one instance, made on the first read. */
  readonly Inst: T;
}

/**
 * A new base class for a class with one instance: `class A extends Singleton<A>()`.
 * A class derived from A shares A's instance.
 */
export function Singleton<T>(): SingletonClass<T> {
  class Base {
    static _Instance: T | undefined;

    static get Inst(): T {
      if (!Base._Instance) {
        if (DebugSwitch.isDebugging) console.log('[Singleton>Inst:23]>>', Date.now(), this.name);
        Base._Instance = new this() as T;
      }
      return Base._Instance;
    }
  }
  return Base;
}
