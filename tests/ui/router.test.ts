/*
 * Sends messages to connected nodes and records what they hear. A message named testPing reaches
 * the method onMsg_testPing of each connected node, and a queue name makes messages wait for each
 * other. Connections outlast a test, so each test takes its nodes out again, or they would hear
 * the messages of the next one.
 */
import { expect, it } from 'vitest';
import { FWKMsg } from '#main/ui/router/FWKMsg';
import { FWKMsgRouterNodeDelegate } from '#main/ui/router/FWKMsgRouterNode';
import { FWKMsgRouterNodeAbstract } from '#main/ui/router/older/FWKMsgRouterNodeAbstract';
import { expectError } from '#tests/log';

/**
 * The answer decides what happens to a queue: true holds it until setCompleted is called, false
 * lets the next message go at once.
 */
function listener(answer: (msg: FWKMsg) => boolean) {
  const heard: unknown[] = [];
  const node = new FWKMsgRouterNodeDelegate({
    onMsg_testPing(msg: FWKMsg<'testPing'>) {
      heard.push(msg.data);
      return answer(msg);
    },
  });
  node.connectToMsgRouter();
  return { heard, node };
}

it('messages of one queue wait until the one before is completed', () => {
  const { heard, node } = listener(() => true);
  const first = new FWKMsg('testPing', 1, 'queue');
  first.send();
  // Sending the same message again while it is under way adds nothing, so 1 is heard once.
  first.send();
  new FWKMsg('testPing', 2, 'queue').send();
  // Without a queue name it passes the waiting 2.
  new FWKMsg('testPing', 3).send();
  expect(heard).toEqual([1, 3]);
  first.setCompleted();
  expect(heard).toEqual([1, 3, 2]);
  node.disConnectFromMsgRouter();
});

it('a message that nobody takes lets the next one follow', () => {
  const { heard, node } = listener(() => false);
  new FWKMsg('testPing', 1, 'idle').send();
  new FWKMsg('testPing', 2, 'idle').send();
  expect(heard).toEqual([1, 2]);
  node.disConnectFromMsgRouter();
});

it('a listener of its own class hears its messages', () => {
  class Listener extends FWKMsgRouterNodeAbstract {
    readonly heard: unknown[] = [];
    onMsg_testPing(msg: FWKMsg<'testPing'>): void {
      this.heard.push(msg.data);
    }
  }
  const node = new Listener();
  node.connectToMsgRouter();
  new FWKMsg('testPing', 1).send();
  node.disConnectFromMsgRouter();
  new FWKMsg('testPing', 2).send();
  expect(node.heard).toEqual([1]);
});

it('a node may leave or fail while a message goes round', () => {
  expectError('closed');
  const leaving = listener(() => {
    // The callback runs only on sending, when leaving has long been assigned.
    leaving.node.disConnectFromMsgRouter();
    throw new Error('closed');
  });
  const staying = listener(() => true);
  new FWKMsg('testPing', 1).send();
  new FWKMsg('testPing', 2).send();
  expect([leaving.heard, staying.heard]).toEqual([[1], [1, 2]]);
  staying.node.disConnectFromMsgRouter();
});
