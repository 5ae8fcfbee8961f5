import type { FWKMsg } from '#main/ui/router/FWKMsg';

export interface MsgReceiver {
  /** Returns true when it took the message. */
  onProcessMsg(msg: FWKMsg): boolean;
}

/** Hands messages to the connected nodes, in the order in which they connected. */
class MsgRouter {
  private readonly nodes = new Set<MsgReceiver>();
  private readonly queues = new Map<string, FWKMsg[]>();
  private readonly leaving: MsgReceiver[] = [];
  private delivering = 0;

  connect(node: MsgReceiver): void {
    const at = this.leaving.indexOf(node);
    if (at >= 0) this.leaving.splice(at, 1);
    this.nodes.add(node);
  }

  /** A node that leaves during a delivery goes when it ends. */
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
    if (!msg.isCompleted && (!msg.queueId || !taken)) msg.setCompleted();
  }
}

const router = new MsgRouter();

export const MsgRouterInstance = (): MsgRouter => router;
