import { decode, encode } from '@msgpack/msgpack';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type AddressInfo, WebSocket, WebSocketServer } from 'ws';
import { Core } from '#main/core/Core';
import { sendMessage } from '#main/core/common/CommonFunction';
import { Messagepack } from '#main/legacy/protocol/Messagepack';
import { ProtocolMap } from '#main/legacy/protocol/ProtocolMap';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { WSSend } from '#main/legacy/protocol/WSSend';
import { expectError } from '#tests/log';
import '#game/legacy/feature';
import type { LayerManager } from '#main/ui/layers/LayerManager';
import { soon } from '#tests/soon';

type Frame = [number, number, number, cmd: number, code: number, key: Uint8Array, body: Uint8Array];

let server: WebSocketServer;
let frames: Frame[];
const toast = vi.fn();

/** Sends a response or a push to the connected client. */
function answer(cmd: number, body: unknown, code = 0): void {
  for (const client of server.clients)
    client.send(
      encode([0, 0, 0, cmd, code, new Uint8Array(), body === null ? new Uint8Array() : encode(body)]),
    );
}

const arrived = (count: number) => soon(() => expect(frames).toHaveLength(count));

beforeEach(async () => {
  frames = [];
  server = new WebSocketServer({ port: 0 });
  await new Promise((resolve) => server.once('listening', resolve));
  server.on('connection', (client) =>
    client.on('message', (data: Buffer) => frames.push(decode(data) as Frame)),
  );
  vi.stubGlobal(
    'WebSocket',
    class extends WebSocket {
      constructor() {
        super(`ws://127.0.0.1:${(server.address() as AddressInfo).port}`);
      }
    },
  );
  Core.gui = { toast } as unknown as LayerManager;
  Object.assign(Messagepack, { m_iUin: 7, m_iGroupID: '3', skey: btoa('key'), isSendSkey: false });
});

afterEach(() => {
  WSSend.getInstance().closeSocket();
  server.close();
  vi.unstubAllGlobals();
  toast.mockClear();
});

it('sends what waited behind the frame that shows the key', async () => {
  const heard = vi.fn();
  sendMessage(['old'], protocol_id.GET_USER_INFO);
  sendMessage(['new'], protocol_id.GET_USER_INFO, heard);
  sendMessage([1], protocol_id.CREATE_ROLE);
  await arrived(3);
  const seen = frames.map(([uin, group, , cmd, code, key, body]) => [
    uin,
    group,
    cmd,
    code,
    Buffer.from(key).toString(),
    decode(body),
  ]);
  expect(seen).toEqual([
    [7, 3, protocol_id.RECONNECT, 0, 'key', []],
    [7, 3, protocol_id.GET_USER_INFO, 0, '', ['new']],
    [7, 3, protocol_id.CREATE_ROLE, 0, '', [1]],
  ]);
  expect(server.clients.size).toBe(1);
  answer(protocol_id.GET_USER_INFO, null);
  await soon(() => expect(heard).toHaveBeenCalledWith([], undefined, protocol_id.GET_USER_INFO));
});

it('goes on after damaged frames and failing handlers, and tells of refusals', async () => {
  expectError('Dropped a frame of the older socket');
  const order: string[] = [];
  class Failing {
    parsingData(): void {
      order.push('handler');
      throw new Error('a fault of the handler');
    }
  }
  ProtocolMap.mapTable.set(protocol_id.SHOP_ITEM, Failing);
  sendMessage([], protocol_id.SHOP_ITEM, () => order.push('first'));
  await arrived(2);
  sendMessage([], protocol_id.SHOP_ITEM, () => order.push('second'));
  await arrived(3);
  for (const client of server.clients) {
    client.send('no frame');
    client.send(encode([1, 2]));
  }
  answer(protocol_id.SHOP_ITEM, [], -5);
  answer(protocol_id.SHOP_ITEM, []);
  await soon(() => expect(order).toEqual(['handler', 'second']));
  expect(toast.mock.calls).toEqual([['操作失败（错误码：-5）']]);
});

it('names shared numbers by the later name', () => {
  expect(protocol_id[10104]).toBe('MSG_LOGIC_BATTLE_PASS_REWARD');
  expect(protocol_id.BUY_FOUNDATION).toBe(10104);
});
