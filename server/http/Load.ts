import type { Duplex } from 'node:stream';

/** Far more than honest clients need together, and little enough for a small machine. */
const MOST_BYTES = 64_000_000;

/**
 * What clients make the server hold: posts and messages that haven't ended, and answers that nobody reads. When it is
 * too much, the client with the most is cut off.
 */
export class Load {
  private readonly held = new Map<Duplex, number>();
  private total = 0;

  /** @param bytes all that the server now holds for this connection */
  set(connection: Duplex, bytes: number): void {
    this.total += bytes - (this.held.get(connection) ?? 0);
    if (bytes > 0) this.held.set(connection, bytes);
    else this.held.delete(connection);
    if (this.total > MOST_BYTES) this.shed();
  }

  private shed(): void {
    const [heaviest] = [...this.held].reduce((most, next) => (next[1] > most[1] ? next : most));
    this.set(heaviest, 0);
    heaviest.destroy();
  }
}
