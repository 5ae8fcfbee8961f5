/*
 * Tests how the older socket connects, queues and recovers. Commands sent without a connection
 * wait while the client keeps trying, and go out in order behind a first frame that shows the key.
 * Each test gets a new server, and some replace the socket factory with attempts that hang or
 * fail. The layer manager is reduced to its toast, through which refusals are told.
 */
import { encode } from '@msgpack/msgpack';
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { bundles } from '#bundles/bundles';
import { assets } from '#engine/assets';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Core } from '#main/core/Core';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { features } from '#main/core/features';
import { textByKey } from '#main/lang/textByKey';
import { ProtocolMap } from '#main/legacy/protocol/ProtocolMap';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { WSSend } from '#main/legacy/protocol/WSSend';
import { sendMessage } from '#main/net/sendMessage';
import type { LayerManager } from '#main/ui/layers/LayerManager';
import { textOf } from '#tests/engine/headless';
import { ProtocolPeer } from '#tests/legacy/protocolPeer';
import { expectError } from '#tests/log';
import { soon } from '#tests/soon';
import '#game/legacy/feature';
// The first command imports it. On a busy machine that can take too long for a test.
import '#game/legacy/allModules';

let peer: ProtocolPeer;
const toast = vi.fn();

/**
 * Counts the frames since the server started, the one with the key included. The length must match
 * exactly, so a command sent twice fails the test too.
 */
const arrived = (count: number) => soon(() => expect(peer.frames).toHaveLength(count));

beforeEach(async () => {
  peer = await ProtocolPeer.start();
  Core.gui = { toast } as unknown as LayerManager;
});

afterEach(() => {
  peer.stop();
  toast.mockClear();
});

it('sends what waited, once each, behind the frame that shows the key', async () => {
  const heard = vi.fn();
  // Both commands have the same number, and the later one replaces the earlier while they wait.
  // That is why three commands make three frames: the key, 'new' and the role.
  sendMessage(['old'], protocol_id.GET_ALL_ACTIVE_INFO);
  sendMessage(['new'], protocol_id.GET_ALL_ACTIVE_INFO, heard);
  sendMessage([1], protocol_id.CREATE_ROLE);
  await arrived(3);
  expect(peer.frames).toEqual([
    { uin: 7, group: 3, cmd: protocol_id.RECONNECT, key: 'key', body: [] },
    { uin: 7, group: 3, cmd: protocol_id.GET_ALL_ACTIVE_INFO, key: '', body: ['new'] },
    { uin: 7, group: 3, cmd: protocol_id.CREATE_ROLE, key: '', body: [1] },
  ]);
  // Three commands in a row must not open a connection each.
  expect(peer.server.clients.size).toBe(1);
  expect(features.templateHub.items?.getGemstoneIsLock(1)).toBe(false);
  peer.answer(protocol_id.GET_ALL_ACTIVE_INFO);
  // An answer with empty bytes reaches the listener as an empty list.
  await soon(() => expect(heard).toHaveBeenCalledWith([], undefined, protocol_id.GET_ALL_ACTIVE_INFO));
});

it('stops trying after ten seconds, and sends what waited with the next command', async () => {
  // Only these three are faked. Date stays real, so the ten seconds have to be counted by the
  // timers.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'setTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const attempts: WebSocket[] = [];
  // Fails the latest attempt in the way a browser reports it, through the handler that the client
  // has set on the socket.
  const fail = () => attempts.at(-1)!.onerror!(new Event('error'));
  WSSend.openSocket = () => {
    attempts.push({ readyState: 0, OPEN: 1, close() {} } as unknown as WebSocket);
    // The first attempt throws instead of returning a socket, so no error event can follow. The
    // client has to try again without one.
    if (attempts.length === 1) throw new SyntaxError('an invalid address');
    return attempts.at(-1)!;
  };
  const gaveUp = vi.fn();
  EventDispatcher.on('maybe_fight_error', gaveUp);

  sendMessage([1], protocol_id.CREATE_ROLE);
  await soon(() => expect(attempts).toHaveLength(1));
  vi.advanceTimersByTime(500);
  fail();
  expect([attempts.length, gaveUp.mock.calls.length]).toEqual([2, 0]);
  // Together with the 500 ms above this passes the ten seconds. The failure of the third attempt
  // is then the last: the event is sent once and no fourth attempt follows.
  vi.advanceTimersByTime(10_100);
  fail();
  expect([attempts.length, gaveUp.mock.calls.length]).toEqual([3, 1]);

  WSSend.openSocket = () => peer.connect();
  sendMessage([2], protocol_id.BUY_GOLD);
  await arrived(3);
  // The command from before the client gave up was kept, and goes out ahead of the new one.
  expect(peer.frames.map(({ body }) => body)).toEqual([[], [1], [2]]);
});

it('sends what waits although the socket is closed during the attempt', async () => {
  // Closes whatever connection is left, so that the next command has to start an attempt, which
  // the second close then interrupts.
  WSSend.getInstance().closeSocket();
  sendMessage([1], protocol_id.CREATE_ROLE);
  WSSend.getInstance().closeSocket();
  sendMessage([2], protocol_id.BUY_GOLD);
  await arrived(3);
  expect(peer.frames.map(({ body }) => body)).toEqual([[], [1], [2]]);
});

it('covers the screen while it reconnects', async () => {
  // The cover is built from this bundle.
  assets.install({ legacy: bundles.legacy });
  const scene = new Node('Canvas');
  stage.root.addChild(scene);
  const covers = () => !!scene.getChildByName('ConectLayer')?.active;
  // This socket never opens or fails, so the client stays in its attempt and the cover can be
  // seen.
  WSSend.openSocket = () => ({ readyState: 0, OPEN: 1, close() {} }) as unknown as WebSocket;
  sendMessage([1], protocol_id.CREATE_ROLE);
  await soon(() => expect(covers()).toBe(true));
  expect(textOf('ConectLayer/bg/lab')).toBe(textByKey('connectTips'));
  WSSend.openSocket = () => peer.connect();
  // Ends the hanging attempt, so that the next one uses the working factory. The waiting command
  // then follows the frame with the key.
  WSSend.getInstance().closeSocket();
  await arrived(2);
  expect(covers()).toBe(false);
  scene.destroy();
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
  // Replaces the handler of this command in the shared table, so that every successful reply to it
  // throws while it is read.
  ProtocolMap.mapTable.set(protocol_id.SHOP_ITEM, Failing);
  sendMessage([], protocol_id.SHOP_ITEM, () => order.push('first'));
  await arrived(2);
  // The listener of the second request takes the place of the first, which is why 'first' is
  // missing below.
  sendMessage([], protocol_id.SHOP_ITEM, () => order.push('second'));
  await arrived(3);
  peer.send('no frame');
  peer.send(encode([1, 2]));
  // A negative code is a refusal and reaches neither the handler nor the listener. -1003 has a
  // text of its own, while -5 has none and is shown with its number. Between them the successful
  // reply runs the handler, and the listener is still called after the handler has thrown.
  peer.answer(protocol_id.SHOP_ITEM, [], -1003);
  peer.answer(protocol_id.SHOP_ITEM, []);
  peer.answer(protocol_id.SHOP_ITEM, [], -5);
  await soon(() => expect(toast.mock.calls).toEqual([['金币不足'], ['操作失败（错误码：-5）']]));
  expect(order).toEqual(['handler', 'second']);
});
