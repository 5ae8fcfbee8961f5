/*
 * Measures how long a chat line takes to reach all clients over real sockets. The players log in
 * one after another, then speak in turn. A shared map, keyed by the text of a line, holds when it
 * was sent and how many clients have heard it; the last hearing turns the entry into a delay. The
 * run is over when there are as many delays as clients.
 */
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { WebSocket } from 'ws';
import { staticData } from '#bundles/excel/staticData';
import { CHAT_LEVEL, ChatChannel, ChatTag, ChatType } from '#main/net/contracts/chat';
import { RequestNames } from '#main/net/RequestNames';
import { SprotoHost } from '#main/net/sproto/SprotoHost';
import { GameServer } from '#server/GameServer';
import { schemas } from '#server/socket/schemas';
import { median } from './median';

/** With 200 clients, each speaks once in ten seconds. */
const PAUSE_MS = 50;
const PATIENCE_MS = 10_000;

/**
 * Every client says one thing in world chat, at even intervals, so bursts aren't measured. Returns the
 * milliseconds from a send until the last client has decoded it. Server and clients share one thread.
 */
export async function benchChat(count: number): Promise<{ medianMs: number; worstMs: number }> {
  const dataFolder = mkdtempSync(join(tmpdir(), 'bench-'));
  const server = await GameServer.start({ port: 0, dataFolder, tables: staticData(), version: '1.0.0' });
  const underway = new Map<string, { sentAt: number; heard: number }>();
  const delays: number[] = [];
  const hear = (content: string) => {
    const message = underway.get(content)!;
    // The sender has to hear its own line too: with 200 clients, the 200th hearing records the
    // delay.
    if (++message.heard === count) delays.push(performance.now() - message.sentAt);
  };
  try {
    const clients = [];
    for (let index = 0; index < count; index++) clients.push(await connect(server, `player${index}`, hear));
    for (const [index, say] of clients.entries()) {
      // The index keeps the texts distinct, which matters because the text alone links a received
      // line to its entry in the map.
      const content = `Message ${index}: has anybody beaten the hydra yet?`;
      // The entry has to exist before the line is sent, since `hear` takes it for granted.
      underway.set(content, { sentAt: performance.now(), heard: 0 });
      say(content);
      await sleep(PAUSE_MS);
    }
    // The limit counts the pauses, not clock time: 201 pauses of 50 ms go by before the error is
    // thrown.
    for (let waited = 0; delays.length < count; waited += PAUSE_MS) {
      if (waited > PATIENCE_MS) throw new Error(`${count - delays.length} messages didn't reach everybody`);
      await sleep(PAUSE_MS);
    }
    return { medianMs: median(delays), worstMs: Math.max(...delays) };
  } finally {
    await server.close();
    rmSync(dataFolder, { recursive: true });
  }
}

/** Logs a player in and returns the function with which they speak. */
async function connect(server: GameServer, account: string, hear: (content: string) => void) {
  const body = JSON.stringify({ sdk: 'debug', sid: 1, uid: account });
  const { token } = await (await fetch(`${server.url}/login`, { method: 'POST', body })).json();
  // The level is set directly in the player's data, before the socket opens, so a new account has
  // CHAT_LEVEL without playing.
  server.realms.get(1)!.transact(({ call }) => {
    call.other(account)!.character.global.max_level = CHAT_LEVEL;
  });
  const socket = new WebSocket(`${server.url.replace('http', 'ws')}/ws1`);
  const host = new SprotoHost(schemas.pushes);
  const pack = host.attach(schemas.requests);
  socket.on('message', (frame: Buffer) => {
    // The packet starts after the first two bytes of a frame.
    const packet = host.dispatch(frame.subarray(2));
    if (packet.kind === 'push' && packet.tag === RequestNames.SYNC_CHAT) hear(String(packet.body.content));
  });
  await once(socket, 'open');
  socket.send(pack('verify_token', { token, account, sid: 1 }, 1));
  // Waits for the first message after the token was sent, so nobody gets to speak before the
  // server has responded.
  await once(socket, 'message');
  const message = { tag: ChatTag.Chat, typ: ChatType.Text, channel: ChatChannel.World };
  return (content: string) => socket.send(pack('global_chat', { ...message, content }, 2));
}
