import type { IncomingMessage, Server } from 'node:http';
import type { Socket } from 'node:net';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import { textOf } from '#main/net/shape';
import { ServerCodec } from '#main/net/sproto/ServerCodec';
import type { Accounts } from '#server/Accounts';
import type { Gate } from '#server/http/Gate';
import type { Load } from '#server/http/Load';
import type { Turns } from '#server/http/Turns';
import type { Realm } from '#server/Realm';
import { demand, ReplyCode } from '#server/Refusal';
import { schemas } from '#server/socket/schemas';
import { logFailure } from '#server/store/DiskFault';

/** A packet's length is sent in two bytes. */
const MOST_BYTES = 0xffff;

/** A phone that loses its network sends no close; TCP keep-alive probes start after this much idle time. */
const KEEP_ALIVE_MS = 15_000;

type PacketRequest = ReturnType<ServerCodec['decode']>;

/** What a message that waits takes beside its bytes. */
const MESSAGE_BYTES = 1000;

/** One connection and its verified account. */
interface Line {
  readonly socket: WebSocket;
  readonly connection: Socket;
  readonly realm: Realm;
  account?: string;
  /** The size of the messages that are on their way out. */
  unsent: number;
  /** The size of the messages that wait for their turn. */
  waiting: number;
  /** How much has arrived of the message that isn't complete yet. */
  unfinished: number;
  /** The size of all these at the last count. */
  weight: number;
  hasErred?: boolean;
}

/** The WebSocket side of the server: the same commands as over HTTP, plus pushes to connected players. */
export class LongConnection {
  private readonly sockets = new WebSocketServer({
    noServer: true,
    maxPayload: MOST_BYTES,
    // Each piece of an unfinished message costs hundreds of bytes, however short it is.
    maxFragments: 100,
    maxBufferedChunks: 256,
    // Others have their turn between the requests of one client.
    allowSynchronousEvents: false,
  });
  /** By account. Only the latest connection is valid, and only until the account logs in again. */
  private readonly verified = new Map<string, Line>();
  private readonly codec = new ServerCodec(schemas);

  constructor(
    http: Server,
    private readonly gate: Gate,
    private readonly realms: ReadonlyMap<number, Realm>,
    private readonly accounts: Accounts,
    private readonly load: Load,
    private readonly turns: Turns,
  ) {
    http.on('upgrade', (request, socket, head) => this.open(request, socket, head));
    accounts.onLogin = (account) => this.leave(this.verified.get(account));
    for (const realm of realms.values()) realm.onPush = (tag, body, to) => this.push(realm, tag, body, to);
  }

  close(): void {
    for (const line of this.verified.values()) line.account = undefined;
    for (const socket of this.sockets.clients) socket.removeAllListeners('message').terminate();
  }

  private open(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    const [, id] = /^\/ws(\d+)$/.exec(request.url ?? '') ?? [];
    const realm = this.realms.get(Number(id));
    if (!realm || !this.gate.admits(request)) return void socket.destroy();
    const connection = request.socket;
    connection.setKeepAlive(true, KEEP_ALIVE_MS);
    this.sockets.handleUpgrade(request, socket, head, (opened) =>
      this.serve({ socket: opened, connection, realm, unsent: 0, waiting: 0, unfinished: 0, weight: 0 }),
    );
  }

  private serve(line: Line): void {
    const { socket, connection } = line;
    connection.on('data', ({ length }: Buffer) => this.weigh(line, line.unfinished + length));
    socket.on('error', (error) => console.warn('Long connection:', error.message));
    socket.on('close', () => this.leave(line));
    socket.on('message', (data: Buffer) => {
      const bytes = data.length + MESSAGE_BYTES;
      line.waiting += bytes;
      this.weigh(line, 0);
      this.turns.take(connection, () => {
        line.waiting -= bytes;
        this.weigh(line);
        this.respond(line, data);
      });
    });
  }

  private respond(line: Line, data: Buffer): void {
    const request = this.read(line, data);
    if (!request) return;
    try {
      this.send(line, framed(this.codec.encodeAnswer(request, this.answer(line, request))));
    } catch (error) {
      logFailure(`Failed to respond to ${request.name}`, error);
    }
  }

  private answer(line: Line, request: PacketRequest): object {
    const { name, args } = request;
    if (name === 'verify_token') this.verify(line, textOf(args.account), textOf(args.token));
    if (line.account === undefined) return { r: ReplyCode.VerifyAgain };
    if (name === 'verify_token' || name === 'heartbeat') return { r: ReplyCode.Good };
    return line.realm.run(line.account, name, args, (reply) => {
      const fits = this.codec.encodeAnswer(request, reply).length <= MOST_BYTES;
      demand(fits, ReplyCode.Broken, 'The reply is too long for the long connection');
    });
  }

  private verify(line: Line, account: string, token: string): void {
    const isValid = this.accounts.isLoggedIn(account, token);
    if (isValid && line.account === account) return;
    this.leave(line);
    if (!isValid) return;
    this.leave(this.verified.get(account));
    line.account = account;
    this.verified.set(account, line);
    line.realm.connect(account);
  }

  private leave(line: Line | undefined): void {
    if (line?.account === undefined) return;
    const { account } = line;
    line.account = undefined;
    this.verified.delete(account);
    line.realm.disconnect(account);
  }

  /** A malformed message is dropped; the connection stays open. Only its first one is logged. */
  private read(line: Line, data: Buffer): PacketRequest | undefined {
    try {
      return this.codec.decode(data);
    } catch (error) {
      if (!line.hasErred) console.warn('Dropped a malformed message:', (error as Error).message);
      line.hasErred = true;
      return undefined;
    }
  }

  private send(line: Line, frame: Buffer): void {
    const { socket } = line;
    const bytes = frame.length + MESSAGE_BYTES;
    line.unsent += bytes;
    socket.send(frame, () => {
      line.unsent -= bytes;
      this.weigh(line);
    });
    if (socket.bufferedAmount > 0) this.weigh(line);
  }

  private weigh(line: Line, unfinished = line.unfinished): void {
    line.unfinished = unfinished;
    const before = line.weight;
    line.weight = line.unsent + line.waiting + unfinished;
    this.load.add(line.connection, line.weight - before);
  }

  private push(realm: Realm, tag: number, body: object, to: string | Iterable<string> = realm.online): void {
    const frame = framed(this.codec.encodePush(tag, body));
    for (const account of typeof to === 'string' ? [to] : to) {
      const line = realm.online.has(account) && this.verified.get(account);
      if (line) this.send(line, frame);
    }
  }
}

/** Prefixes a packet with its length. */
function framed(packet: Uint8Array): Buffer {
  const frame = Buffer.alloc(packet.length + 2);
  frame.writeUInt16BE(packet.length);
  frame.set(packet, 2);
  return frame;
}
