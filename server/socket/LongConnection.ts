import type { IncomingMessage, Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import { ServerCodec } from '#main/net/sproto/ServerCodec';
import type { Accounts } from '#server/Accounts';
import { isFromHere } from '#server/http/localOnly';
import type { Realm } from '#server/Realm';
import { ReplyCode } from '#server/Refusal';

const MOST_BYTES = 0xffff;

type PacketRequest = ReturnType<ServerCodec['decode']>;

/** The players' second road to the server: requests as over HTTP, and pushes to whoever is there. */
export class LongConnection {
  private readonly sockets = new WebSocketServer({ noServer: true, maxPayload: MOST_BYTES });
  /** Verified players by server and account. */
  private readonly present = new Map<string, WebSocket>();
  private readonly codec = new ServerCodec();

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
    let account = '';
    socket.on('error', (error) => console.warn('Long connection:', error.message));
    socket.on('close', () => this.leave(realm, account, socket));
    socket.on('message', (data: Buffer) => {
      const request = this.read(data);
      if (!request) return;
      if (request.name === 'verify_token') {
        this.leave(realm, account, socket);
        account = this.verified(request);
        if (account) this.present.set(`${realm.listing.id}/${account}`, socket);
        const r = account ? ReplyCode.Good : ReplyCode.VerifyAgain;
        return this.send(socket, () => this.codec.encodeAnswer(request, { r }));
      }
      const answer = this.answer(realm, account, socket, request);
      this.send(socket, () => this.codec.encodeAnswer(request, answer));
    });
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

  private answer(realm: Realm, account: string, socket: WebSocket, { name, args }: PacketRequest): object {
    // Only the last connection of an account counts.
    const isPresent = this.present.get(`${realm.listing.id}/${account}`) === socket;
    if (!isPresent) return { r: ReplyCode.VerifyAgain };
    return name === 'heartbeat' ? { r: ReplyCode.Good } : realm.run(account, name, args);
  }

  private verified({ args }: PacketRequest): string {
    const account = String(args.account ?? '');
    return this.accounts.isLoggedIn(account, String(args.token ?? '')) ? account : '';
  }

  private leave({ listing }: Realm, account: string, socket: WebSocket): void {
    const key = `${listing.id}/${account}`;
    if (this.present.get(key) === socket) this.present.delete(key);
  }

  private push(realm: number, tag: number, body: object, account?: string): void {
    for (const [key, socket] of this.present) {
      const isMeant = account === undefined ? key.startsWith(`${realm}/`) : key === `${realm}/${account}`;
      if (isMeant) this.send(socket, () => this.codec.encodePush(tag, body));
    }
  }

  /** Each packet goes out behind its length. What it tells is on the disk already, so a failure ends here. */
  private send(socket: WebSocket, encode: () => Uint8Array): void {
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
