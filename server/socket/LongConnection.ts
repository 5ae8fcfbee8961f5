import type { IncomingMessage, Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import { textOf } from '#main/net/shape';
import { ServerCodec } from '#main/net/sproto/ServerCodec';
import type { Accounts } from '#server/Accounts';
import type { Gate } from '#server/http/Gate';
import type { Realm } from '#server/Realm';
import { demand, ReplyCode } from '#server/Refusal';
import { schemas } from '#server/socket/schemas';
import { logFailure } from '#server/store/DiskFault';

/** A packet's length is sent in two bytes. */
const MOST_BYTES = 0xffff;

/** A phone that loses its network sends no close; TCP keep-alive probes start after this much idle time. */
const KEEP_ALIVE_MS = 15_000;

type PacketRequest = ReturnType<ServerCodec['decode']>;

/** One connection and its verified account. */
interface Line {
  readonly socket: WebSocket;
  readonly realm: Realm;
  account?: string;
}

/** The WebSocket side of the server: the same commands as over HTTP, plus pushes to connected players. */
export class LongConnection {
  private readonly sockets = new WebSocketServer({ noServer: true, maxPayload: MOST_BYTES });
  /** By account. Only the latest connection is valid, and only until the account logs in again. */
  private readonly verified = new Map<string, Line>();
  private readonly codec = new ServerCodec(schemas);

  constructor(
    http: Server,
    private readonly gate: Gate,
    private readonly realms: ReadonlyMap<number, Realm>,
    private readonly accounts: Accounts,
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
    request.socket.setKeepAlive(true, KEEP_ALIVE_MS);
    this.sockets.handleUpgrade(request, socket, head, (opened) => this.serve({ socket: opened, realm }));
  }

  private serve(line: Line): void {
    const { socket } = line;
    socket.on('error', (error) => console.warn('Long connection:', error.message));
    socket.on('close', () => this.leave(line));
    socket.on('message', (data: Buffer) => {
      const request = this.read(data);
      if (!request) return;
      try {
        socket.send(framed(this.codec.encodeAnswer(request, this.answer(line, request))));
      } catch (error) {
        logFailure(`Failed to respond to ${request.name}`, error);
      }
    });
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

  /** A malformed message is dropped; the connection stays open. */
  private read(data: Buffer): PacketRequest | undefined {
    try {
      return this.codec.decode(data);
    } catch (error) {
      console.warn('Dropped a malformed message:', (error as Error).message);
      return undefined;
    }
  }

  private push(realm: Realm, tag: number, body: object, to: string | Iterable<string> = realm.online): void {
    const frame = framed(this.codec.encodePush(tag, body));
    for (const account of typeof to === 'string' ? [to] : to) {
      if (realm.online.has(account)) this.verified.get(account)?.socket.send(frame);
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
