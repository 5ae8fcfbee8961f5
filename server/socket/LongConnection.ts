import type { IncomingMessage, Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import { ServerCodec } from '#main/net/sproto/ServerCodec';
import type { Accounts } from '#server/Accounts';
import { isFromHere } from '#server/http/localOnly';
import type { Realm } from '#server/Realm';
import { ReplyCode } from '#server/Refusal';
import { textOf } from '#server/shape';
import { schemas } from '#server/socket/schemas';

const MOST_BYTES = 0xffff;

/** What only this road knows; everything else is a command. */
const ownRequests = new Set(['verify_token', 'heartbeat']);

type PacketRequest = ReturnType<ServerCodec['decode']>;

/** One connection and the login that it showed. */
interface Line {
  readonly socket: WebSocket;
  readonly realm: Realm;
  account: string;
  token: string;
}

const keyOf = ({ realm, account }: Line): string => `${realm.listing.id}/${account}`;

/** The players' second road to the server: requests as over HTTP, and pushes to whoever is there. */
export class LongConnection {
  private readonly sockets = new WebSocketServer({ noServer: true, maxPayload: MOST_BYTES });
  /** Verified players by server and account. */
  private readonly present = new Map<string, Line>();
  private readonly codec = new ServerCodec(schemas);

  constructor(
    http: Server,
    private readonly realms: ReadonlyMap<number, Realm>,
    private readonly accounts: Accounts,
  ) {
    http.on('upgrade', (request, socket, head) => this.open(request, socket, head));
    for (const [id, realm] of realms) {
      realm.onPush = (tag, body, account) => this.push(id, tag, body, account);
    }
  }

  close(): void {
    for (const socket of this.sockets.clients) socket.terminate();
  }

  private open(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    const [, id] = /^\/ws(\d+)$/.exec(request.url ?? '') ?? [];
    const realm = this.realms.get(Number(id));
    if (!realm || !isFromHere(request)) return void socket.destroy();
    this.sockets.handleUpgrade(request, socket, head, (opened) => this.serve(opened, realm));
  }

  private serve(socket: WebSocket, realm: Realm): void {
    const line: Line = { socket, realm, account: '', token: '' };
    socket.on('error', (error) => console.warn('Long connection:', error.message));
    socket.on('close', () => this.leave(line));
    socket.on('message', (data: Buffer) => {
      const request = this.read(data);
      if (!request) return;
      if (request.name === 'verify_token') this.verify(line, request.args);
      const answer = this.answer(line, request);
      this.send(line, () => this.codec.encodeAnswer(request, answer));
    });
  }

  private verify(line: Line, { account, token }: PacketRequest['args']): void {
    this.leave(line);
    Object.assign(line, { account: textOf(account), token: textOf(token) });
    if (this.accounts.isLoggedIn(line.account, line.token)) this.present.set(keyOf(line), line);
  }

  private answer(line: Line, { name, args }: PacketRequest): object {
    if (!this.isPresent(line)) return { r: ReplyCode.VerifyAgain };
    return ownRequests.has(name) ? { r: ReplyCode.Good } : line.realm.run(line.account, name, args);
  }

  /** Only the last connection of an account counts, and only until the account logs in again. */
  private isPresent(line: Line): boolean {
    return this.present.get(keyOf(line)) === line && this.accounts.isLoggedIn(line.account, line.token);
  }

  private leave(line: Line): void {
    if (this.present.get(keyOf(line)) === line) this.present.delete(keyOf(line));
  }

  /** A damaged message is dropped; the next one may be whole. */
  private read(data: Buffer): PacketRequest | undefined {
    try {
      return this.codec.decode(data);
    } catch (error) {
      console.warn('Dropped a malformed message:', (error as Error).message);
      return undefined;
    }
  }

  private push(realm: number, tag: number, body: object, account?: string): void {
    for (const line of this.present.values()) {
      const isMeant = line.realm.listing.id === realm && (account ?? line.account) === line.account;
      if (isMeant && this.isPresent(line)) this.send(line, () => this.codec.encodePush(tag, body));
    }
  }

  /** Each packet goes out behind its length. What it tells is on the disk already, so a failure ends here. */
  private send({ socket }: Line, encode: () => Uint8Array): void {
    try {
      const packet = encode();
      const frame = Buffer.alloc(packet.length + 2);
      frame.writeUInt16BE(packet.length);
      frame.set(packet, 2);
      socket.send(frame);
    } catch (error) {
      console.error('A packet could not be sent:', error);
    }
  }
}
