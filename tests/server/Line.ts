/*
 * Speaks the game's binary protocol over a WebSocket for the server tests. Requests are numbered,
 * and the message handler passes each answer to the promise waiting under its number, while pushes
 * pile up until a test takes them with pushed.
 */
import { expect } from 'vitest';
import { WebSocket } from 'ws';
import { SprotoHost } from '#main/net/sproto/SprotoHost';
import { schemas } from '#main/net/sproto/SprotoSpbData';
import type { TestPlayer } from '#tests/server/play';
import { soon } from '#tests/soon';

type Answer = { r: number } & Record<string, unknown>;

/** A player's WebSocket, which parses frames as clients do. */
export class Line {
  readonly pushes: { tag: number; body: Record<string, unknown> }[] = [];
  private readonly waiting = new Map<number, (answer: Answer) => void>();
  private session = 0;
  private readonly host = new SprotoHost(schemas.pushes);
  /**
   * Needs host, so it must stay below it: fields are initialised in order.
   */
  private readonly pack = this.host.attach(schemas.requests);

  private constructor(readonly socket: WebSocket) {
    socket.on('message', (data: Buffer) => {
      // The first two bytes, big-endian, give the length of the rest: a frame of 10 bytes starts
      // with 8.
      expect(data.readUInt16BE()).toBe(data.length - 2);
      const packet = this.host.dispatch(data.subarray(2));
      if (packet.kind === 'push') this.pushes.push(packet);
      else this.waiting.get(packet.session)!(packet.body as Answer);
    });
  }

  static async open({ server }: TestPlayer['login']): Promise<Line> {
    const socket = new WebSocket(`ws://${server.longHost}:${server.longPort}/ws${server.id}`);
    await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject));
    return new Line(socket);
  }

  /** Opens a connection and verifies the login. */
  static async verified({ login }: TestPlayer): Promise<Line> {
    const line = await Line.open(login);
    const { token, accountId: account, server } = login;
    expect(await line.ask('verify_token', { token, account, sid: server.id })).toMatchObject({ r: 0 });
    return line;
  }

  ask(name: string, args: object = {}): Promise<Answer> {
    const session = ++this.session;
    this.socket.send(this.pack(name, args, session));
    // Registered in the same turn as the send, so the answer can't be handled before it.
    return new Promise((resolve) => this.waiting.set(session, resolve));
  }

  async pushed(tag: number) {
    await soon(() => expect(this.pushes.map((push) => push.tag)).toContain(tag));
    // The push is taken out, so a second call with the same tag needs another push.
    return this.pushes.splice(
      this.pushes.findIndex((push) => push.tag === tag),
      1,
    )[0].body;
  }
}
