import { DebugSwitch } from '#main/core/config/DebugSwitch';

export interface SingletonClass<T> {
  new (): object;
  _Instance: T | undefined;
  /** The singleton instance, created on first access. */
  readonly Inst: T;
}

/** Creates a singleton base class: `class A extends Singleton<A>()`. Subclasses of A share A's instance. */
export function Singleton<T>(): SingletonClass<T> {
  class Base {
    static _Instance: T | undefined;

    static get Inst(): T {
      if (!Base._Instance) {
        if (DebugSwitch.isDebugging) console.log('[Singleton>Inst]>>', Date.now(), this.name);
        Base._Instance = new this() as T;
      }
      return Base._Instance;
    }
  }
  return Base;
}
