import type { Component } from '#engine/Component';

/** The names of the methods of C. */
export type MethodOf<C> = {
  [K in keyof C]-?: C[K] extends (...args: never[]) => unknown ? K : never;
}[keyof C] &
  string;

/** A method of a component that a widget calls by name, with a text from the layout. */
export class Handler {
  private constructor(
    readonly owner: Component,
    readonly method: string,
    readonly data: string,
  ) {}

  static of<C extends Component>(owner: C, method: MethodOf<C>, data = ''): Handler {
    return new Handler(owner, method, data);
  }

  /** The same call on another component of the kind. */
  withOwner(owner: Component): Handler {
    return new Handler(owner, this.method, this.data);
  }

  /** Handlers get what happened (a touch, a toggle) and then the layout's text. */
  call(...what: unknown[]): void {
    if (!this.owner.isValid) return;
    const methods = this.owner as unknown as Record<string, (...args: unknown[]) => void>;
    methods[this.method](...what, this.data);
  }
}

/** Handlers may change the list that is being called. */
export function callAll(handlers: readonly Handler[], ...what: unknown[]): void {
  for (const handler of [...handlers]) handler.call(...what);
}
