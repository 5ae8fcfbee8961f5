import type { ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';

/** Far more than honest clients need together, and little enough for a small machine. */
const MOST_BYTES = 64_000_000;

/**
 * What clients make the server hold: posts and messages that haven't ended or wait for their turn, and answers that
 * nobody reads. When it is too much, the client with the most is cut off.
 */
export class Load {
  private readonly held = new Map<Duplex, number>();
  private total = 0;

  /** @param bytes all that the server now holds for this connection */
  set(connection: Duplex, bytes: number): void {
    const now = connection.destroyed ? 0 : Math.max(bytes, 0);
    this.total += now - (this.held.get(connection) ?? 0);
    if (now > 0) this.held.set(connection, now);
    else this.held.delete(connection);
    if (this.total > MOST_BYTES) this.shed();
  }

  /** @param bytes what the server holds in addition, or less than 0 for what it no longer holds */
  add(connection: Duplex, bytes: number): void {
    this.set(connection, (this.held.get(connection) ?? 0) + bytes);
  }

  /** Counts what an answer takes until its client has read it. */
  addAnswer(response: ServerResponse, bytes: number): void {
    const { socket } = response.req;
    this.add(socket, bytes);
    response.once('close', () => this.add(socket, -bytes));
  }

  private shed(): void {
    const [heaviest] = [...this.held].reduce((most, next) => (next[1] > most[1] ? next : most));
    this.set(heaviest, 0);
    heaviest.destroy();
  }
}
