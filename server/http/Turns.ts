import type { Socket } from 'node:net';
import { addressOf } from '#server/http/addresses';

type Run = () => void;

/**
 * Shares the server among the machines that play on it, so that nobody gains by opening more connections: of each
 * address, one request runs in a turn of the event loop.
 */
export class Turns {
  /** What waits, by address and connection. An address has an entry once a request of it has run in this turn. */
  private readonly waiting = new Map<string, Map<Socket, Run[]>>();

  /** Runs a request at once, or when its turn comes. One that has to wait is dropped if its connection closes. */
  take(socket: Socket, run: Run): void {
    const address = addressOf(socket);
    const connections = this.waiting.get(address);
    if (!connections) {
      this.waiting.set(address, new Map());
      setImmediate(() => this.turn(address));
      run();
    } else if (!socket.destroyed) {
      const queue = connections.get(socket) ?? [];
      queue.push(run);
      connections.set(socket, queue);
    }
  }

  /** Resolves when a request may run, and never if it is dropped. */
  next(socket: Socket): Promise<void> {
    return new Promise((resolve) => this.take(socket, resolve));
  }

  /** Drops the requests of a connection that has closed. */
  leave(socket: Socket): void {
    this.waiting.get(addressOf(socket))?.delete(socket);
  }

  private turn(address: string): void {
    const connections = this.waiting.get(address)!;
    const [first] = connections;
    if (!first) return void this.waiting.delete(address);
    const [socket, queue] = first;
    const run = queue.shift()!;
    connections.delete(socket);
    if (queue.length > 0) connections.set(socket, queue);
    setImmediate(() => this.turn(address));
    if (!socket.destroyed) run();
  }
}
