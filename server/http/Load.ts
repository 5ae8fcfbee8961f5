import type { ServerResponse } from 'node:http';
import type { Socket } from 'node:net';
import { addressOf } from '#server/http/addresses';

/** Far more than honest clients need together, and little enough for a small machine. */
const MOST_BYTES = 64_000_000;
/** What a connection may take by itself, with the headers of one request. */
const CONNECTION_BYTES = 20_000;

/**
 * What clients make the server hold: connections, posts and messages that haven't ended or wait for their turn, and
 * answers that nobody reads. When it is too much, the machine with the most loses its heaviest connections, so nobody
 * can have others cut off by opening many light ones.
 */
export class Load {
  private readonly held = new Map<Socket, number>();
  private total = 0;

  /** Counts a new connection until it closes. */
  open(connection: Socket): void {
    this.held.set(connection, 0);
    connection.once('close', () => this.forget(connection));
    this.add(connection, CONNECTION_BYTES);
  }

  /** @param bytes what the server holds in addition, or less than 0 for what it no longer holds */
  add(connection: Socket, bytes: number): void {
    const held = this.held.get(connection);
    if (held === undefined) return;
    this.held.set(connection, held + bytes);
    this.total += bytes;
    while (this.total > MOST_BYTES) this.shed();
  }

  /** Counts what an answer takes until its client has read it. */
  addAnswer(response: ServerResponse, bytes: number): void {
    const { socket } = response.req;
    this.add(socket, bytes);
    response.once('close', () => this.add(socket, -bytes));
  }

  private shed(): void {
    const machines = new Map<string, number>();
    for (const [connection, bytes] of this.held) {
      const address = addressOf(connection);
      machines.set(address, (machines.get(address) ?? 0) + bytes);
    }
    const [[machine]] = [...machines].sort(heaviestFirst);
    const connections = [...this.held].filter(([each]) => addressOf(each) === machine).sort(heaviestFirst);
    // The search takes a while, so it isn't repeated for each of thousands of light ones.
    for (const [connection] of connections.slice(0, Math.ceil(connections.length / 50))) {
      this.forget(connection);
      connection.destroy();
    }
  }

  private forget(connection: Socket): void {
    this.total -= this.held.get(connection) ?? 0;
    this.held.delete(connection);
  }
}

const heaviestFirst = ([, bytes]: [unknown, number], [, others]: [unknown, number]): number => others - bytes;
