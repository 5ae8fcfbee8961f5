/*
 * Passes HTTP posts and WebSocket messages on to a local server and spoils what comes back,
 * following one shared queue of faults. A post takes the next fault if its URL contains `target`;
 * a socket message from the server takes one regardless of `target`. With an empty queue, data
 * passes unchanged. `before` returns a line that is already listening, and `close` ends it.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { WebSocket, WebSocketServer } from 'ws';

/** What happens to the next response on its way to the client. A held post reaches the server on `deliver` only. */
export type Fault = 'lost' | 'cut' | 'garbled' | 'late' | 'doubled' | 'held';

/** A proxy between client and server that injects faults. */
export class FaultyLine {
  /** A queue: each response consumes one fault. */
  readonly faults: Fault[] = [];
  /** Only responses to this command are affected. */
  target = '';
  /**
   * Each entry keeps the method and the body it has read, so it can be sent long after the
   * client's connection is gone.
   */
  private readonly held: (() => Promise<Response>)[] = [];
  private readonly http: Server;
  private readonly sockets = new WebSocketServer({ noServer: true });

  /** The server's port may change after a restart. */
  private constructor(public serverPort: number) {
    this.http = createServer((request, response) => {
      // If the server can't be reached, the client sees a broken connection instead of waiting for
      // an answer.
      this.forward(request, response).catch(() => response.destroy());
    });
    this.http.on('upgrade', (request, socket, head) => {
      this.sockets.handleUpgrade(request, socket, head, (client) => this.join(client, request.url!));
    });
  }

  static async before(server: { port: number }): Promise<FaultyLine> {
    const line = new FaultyLine(server.port);
    // Port 0 lets the system choose a free port, which `port` can read only once the server
    // listens.
    await new Promise<void>((resolve) => line.http.listen(0, '127.0.0.1', resolve));
    return line;
  }

  get port(): number {
    return (this.http.address() as AddressInfo).port;
  }

  /** Sends the held posts on, and returns the server's statuses. */
  async deliver(): Promise<number[]> {
    // Emptying the queue first keeps a second call from sending the same posts again. They go out
    // together, so they may arrive in another order.
    const answers = await Promise.all(this.held.splice(0).map((send) => send()));
    return answers.map(({ status }) => status);
  }

  /** Terminates every WebSocket without a close frame. */
  breakSockets(): void {
    for (const client of this.sockets.clients) client.terminate();
  }

  close(): void {
    this.breakSockets();
    this.http.close();
    // `close` alone would wait for connections that are still in use.
    this.http.closeAllConnections();
  }

  private async forward(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const chunks: Buffer[] = [];
    for await (const chunk of request) chunks.push(chunk);
    const address = `http://127.0.0.1:${this.serverPort}${request.url}`;
    const { method } = request;
    const send = () => fetch(address, { method, body: Buffer.concat(chunks) });
    const fault = request.url!.includes(this.target) ? this.faults.shift() : undefined;
    if (fault === 'held') {
      this.held.push(send);
      return void response.destroy();
    }
    // From here on the server has handled the post, so 'lost' and 'cut' spoil only its answer.
    const answer = await send();
    const text = await answer.text();
    if (fault === 'lost') return void response.destroy();
    if (fault === 'late') await new Promise((resolve) => setTimeout(resolve, 300));
    // The full length is announced even for 'cut', so the client can tell that the body is
    // incomplete. Garbling swaps single-byte characters, which keeps the length right.
    response.writeHead(answer.status, { 'Content-Length': Buffer.byteLength(text) });
    if (fault === 'cut') response.write(text.slice(0, text.length / 2), () => response.destroy());
    else response.end(fault === 'garbled' ? text.replace(/[:,]/g, '~') : text);
  }

  private join(client: WebSocket, path: string): void {
    const server = new WebSocket(`ws://127.0.0.1:${this.serverPort}${path}`);
    const early: Buffer[] = [];
    // Sending on a socket that is still connecting throws, so early messages wait for 'open' and
    // then go out in order.
    client.on('message', (data: Buffer) =>
      server.readyState === WebSocket.OPEN ? server.send(data) : early.push(data),
    );
    server.on('open', () => {
      for (const data of early) server.send(data);
    });
    server.on('message', (data: Buffer) => this.spoil(data, (spoilt) => client.send(spoilt)));
    server.on('error', () => client.terminate());
    server.on('close', () => client.close());
    client.on('close', () => server.close());
  }

  private spoil(data: Buffer, send: (data: Buffer) => void): void {
    const fault = this.faults.shift();
    // Nothing waits for the delayed message, so later ones can overtake it.
    if (fault === 'late') setTimeout(() => send(data), 300);
    else if (fault === 'cut') send(data.subarray(0, data.length / 2));
    else if (fault === 'garbled') send(Buffer.from(data.map((byte, i) => (i > 1 ? byte ^ 0x5a : byte))));
    else if (fault !== 'lost') send(data);
    if (fault === 'doubled') send(data);
  }
}
