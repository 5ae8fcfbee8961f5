/*
 * Hands each message to the connected nodes. One without a queue id goes out at once; the others
 * wait in a list per id, whose head is the message in progress. Completing the head removes it and
 * delivers the next.
 */
import type { FWKMsg } from '#main/ui/router/FWKMsg';

export interface MsgReceiver {
  /** Returns true if it handled the message. */
  onProcessMsg(msg: FWKMsg): boolean;
}

/** Delivers messages to the connected nodes in connection order. */
class MsgRouter {
  private readonly nodes = new Set<MsgReceiver>();
  private readonly queues = new Map<string, FWKMsg[]>();
  private readonly leaving: MsgReceiver[] = [];
  /**
   * A count, not a flag: a handler may send another message, and nodes that leave must wait for
   * the outermost delivery to end.
   */
  private delivering = 0;

  connect(node: MsgReceiver): void {
    const at = this.leaving.indexOf(node);
    if (at >= 0) this.leaving.splice(at, 1);
    this.nodes.add(node);
  }

  /** If called during a delivery, the node is removed once the delivery ends. */
  disconnect(node: MsgReceiver): void {
    if (this.delivering) this.leaving.push(node);
    else this.nodes.delete(node);
  }

  send(msg: FWKMsg): void {
    if (msg.isSended) return;
    msg.isSended = true;
    if (!msg.queueId) {
      this.deliver(msg);
      return;
    }
    const queue = this.queues.get(msg.queueId) ?? [];
    this.queues.set(msg.queueId, queue);
    queue.push(msg);
    if (queue.length === 1) this.deliver(msg);
  }

  complete(msg: FWKMsg): void {
    const queue = this.queues.get(msg.queueId);
    // Completing a message twice finds its unfinished successor at the head and must not skip it.
    if (!queue?.[0]?.isCompleted) return;
    queue.shift();
    if (queue.length) this.deliver(queue[0]);
  }

  private deliver(msg: FWKMsg): void {
    let taken = 0;
    this.delivering++;
    for (const node of [...this.nodes]) {
      try {
        if (node.onProcessMsg(msg)) taken++;
      } catch (error) {
        console.error(error);
      }
    }
    this.delivering--;
    if (!this.delivering) for (const node of this.leaving.splice(0)) this.nodes.delete(node);
    // A queued message that a node has taken stays open until someone calls `setCompleted`. One
    // that no node took is completed here, or its queue would stall.
    if (!msg.isCompleted && (!msg.queueId || !taken)) msg.setCompleted();
  }
}

const router = new MsgRouter();

export const MsgRouterInstance = (): MsgRouter => router;
