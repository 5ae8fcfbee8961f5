/** The device's key-value store, with the interface of `localStorage`. */
export interface KeyValueStore {
  getItem(key: string): string | null;
  /** If the device refuses the value, the next page won't find that of `head` either. */
  setItem(key: string, value: string, head?: string): void;
  removeItem(key: string): void;
  clear(): void;
  keys(): string[];
}

export class MemoryStore implements KeyValueStore {
  private readonly values = new Map<string, string>();

  getItem(key: string): string | null {
    return this.values.get(key) ?? null;
  }
  setItem(key: string, value: string): void {
    this.values.set(key, String(value));
  }
  removeItem(key: string): void {
    this.values.delete(key);
  }
  clear(): void {
    this.values.clear();
  }
  keys(): string[] {
    return [...this.values.keys()];
  }
}

/**
 * The browser's store, which may be full or become forbidden at any time. What it refuses is kept until the page
 * closes, and the next page finds the value before.
 */
export class BrowserStore implements KeyValueStore {
  private readonly refused = new MemoryStore();

  constructor(private readonly device: Storage) {}

  getItem(key: string): string | null {
    return this.refused.getItem(key) ?? attempt(() => this.device.getItem(key), null);
  }

  setItem(key: string, value: string, head?: string): void {
    const isStored = attempt(() => {
      this.device.setItem(key, value);
      return true;
    }, false);
    if (isStored) this.refused.removeItem(key);
    else this.refused.setItem(key, value);
    if (!isStored && head) this.withhold(head);
  }

  private withhold(key: string): void {
    const value = this.getItem(key);
    if (value !== null) this.refused.setItem(key, value);
    attempt(() => this.device.removeItem(key), undefined);
  }

  removeItem(key: string): void {
    this.refused.removeItem(key);
    attempt(() => this.device.removeItem(key), undefined);
  }

  clear(): void {
    this.refused.clear();
    attempt(() => this.device.clear(), undefined);
  }

  keys(): string[] {
    return [...new Set([...this.refused.keys(), ...attempt(() => Object.keys(this.device), [])])];
  }
}

function attempt<T>(use: () => T, otherwise: T): T {
  try {
    return use();
  } catch {
    return otherwise;
  }
}
