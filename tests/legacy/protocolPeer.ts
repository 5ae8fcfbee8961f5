/*
 * Gives tests a WebSocket server on this machine that stands at the far end of the older client
 * socket. Starting it points the client's account data and socket factory at the new server. From
 * then on each message of the client is unpacked into a list that tests read and may empty, while
 * replies are packed into the same seven-part frame and go to every connected client.
 */
import { decode, encode } from '@msgpack/msgpack';
import { type AddressInfo, WebSocket, WebSocketServer } from 'ws';
import { Messagepack } from '#main/legacy/protocol/Messagepack';
import { WSSend } from '#main/legacy/protocol/WSSend';
import { Game_AccountDataMgr } from '#main/legacy/template/account/Game_AccountDataMgr';
import { ServerConfig } from '#main/legacy/template/account/ServerConfig';

/**
 * The last two parts are the key and the packed body. Their order must match both take and answer.
 */
type Frame = [
  uin: number,
  group: number,
  channel: unknown,
  cmd: number,
  code: number,
  Uint8Array,
  Uint8Array,
];

/** A frame as the client sent it, with its body unpacked. */
export interface Sent {
  uin: number;
  group: number;
  cmd: number;
  key: string;
  body: unknown;
}

const EMPTY = new Uint8Array();

/** A local server at the other end of the legacy socket. */
export class ProtocolPeer {
  readonly frames: Sent[] = [];

  private constructor(readonly server: WebSocketServer) {
    server.on('connection', (client) => client.on('message', (data: Buffer) => this.take(data)));
  }

  /** The client's next connection leads here. */
  static async start(): Promise<ProtocolPeer> {
    // Port 0 lets the system pick a free port, which is known only once the server listens. Hence
    // the wait before anything asks for its address.
    const server = new WebSocketServer({ port: 0, host: '127.0.0.1' });
    await new Promise((resolve) => server.once('listening', resolve));
    const peer = new ProtocolPeer(server);
    ServerConfig.getInstance().serverList = { server_list: [{ id: 3, name: 'Old', host: 'old.example' }] };
    Game_AccountDataMgr.getInstance().setGroupId(3);
    WSSend.openSocket = () => peer.connect();
    // With isSendSkey false, the first frame of the next connection shows the key again, even if
    // an earlier test has already sent it.
    Object.assign(Messagepack, { m_iUin: 7, m_iGroupID: '3', skey: btoa('key'), isSendSkey: false });
    return peer;
  }

  connect(): globalThis.WebSocket {
    const { port } = this.server.address() as AddressInfo;
    return new WebSocket(`ws://127.0.0.1:${port}`) as unknown as globalThis.WebSocket;
  }

  /** Sends a response or a push. Without a body, its bytes are empty. */
  answer(cmd: number, body?: unknown, code = 0): void {
    // Bigints can only be packed with the 64-bit option, and plain numbers are not affected by it.
    this.send(
      encode([0, 0, 0, cmd, code, EMPTY, body === undefined ? EMPTY : encode(body, { useBigInt64: true })]),
    );
  }

  send(message: string | Uint8Array): void {
    for (const client of this.server.clients) client.send(message);
  }

  stop(): void {
    WSSend.getInstance().closeSocket();
    this.server.close();
  }

  private take(data: Buffer): void {
    // The body is a message of its own inside the frame and is decoded separately. It must not be
    // empty, or decode throws.
    const [uin, group, , cmd, , key, body] = decode(data) as Frame;
    this.frames.push({ uin, group, cmd, key: Buffer.from(key).toString(), body: decode(body) });
  }
}
