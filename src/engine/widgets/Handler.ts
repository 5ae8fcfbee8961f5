import type { Component } from '#engine/Component';

/** The names of the methods of C. */
export type MethodOf<C> = {
  [K in keyof C]-?: C[K] extends (...args: never[]) => unknown ? K : never;
}[keyof C] &
  string;

/** A component method that a widget calls by name, with a data string from the layout. */
export class Handler {
  private constructor(
    readonly owner: Component,
    readonly method: string,
    readonly data: string,
  ) {}

  static of<C extends Component>(owner: C, method: MethodOf<C>, data = ''): Handler {
    return new Handler(owner, method, data);
  }

  /** Returns the same handler bound to another component of that class. */
  withOwner(owner: Component): Handler {
    return new Handler(owner, this.method, this.data);
  }

  /** Calls the method with the event arguments (a touch, a toggle), followed by the layout data. */
  call(...what: unknown[]): void {
    if (!this.owner.isValid) return;
    const methods = this.owner as unknown as Record<string, (...args: unknown[]) => void>;
    methods[this.method](...what, this.data);
  }
}

/** Handlers may modify the list during the call. */
export function callAll(handlers: readonly Handler[], ...what: unknown[]): void {
  for (const handler of [...handlers]) handler.call(...what);
}
