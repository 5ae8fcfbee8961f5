import { inspect } from 'node:util';

/** Collects what is logged as an error, which no player should cause. Anything else that is logged is dropped. */
export class Faults {
  private readonly found: string[] = [];

  constructor() {
    console.error = (...values) => {
      this.found.push(values.map((value) => (typeof value === 'string' ? value : inspect(value))).join(' '));
    };
    console.log = console.warn = () => {};
  }

  add(fault: string): void {
    this.found.push(fault);
  }

  /** Throws if there was a fault since the last check. */
  check(): void {
    if (this.found.length > 0) throw new Error([...new Set(this.found.splice(0))].join('\n'));
  }
}
