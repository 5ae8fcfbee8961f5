/*
 * Routes each request to one of three ways out: directly over HTTP, through `PostQueue`, or over
 * the socket with `sendMessage`. An empty request is logged and dropped, so its callback is never
 * called.
 */
import { Core } from '#main/core/Core';
import type { HttpBase } from '#main/net/http/HttpBase';
import { HttpMethod } from '#main/net/http/HttpProto';
import { PostQueue, SendType } from '#main/net/http/PostQueue';
import { sendMessage } from '#main/net/sendMessage';

/** Sends client requests to the servers. */
export class C2S {
  static c2h<R>(request: HttpBase<R>): void {
    if (!request) {
      console.error('发送协议不能为空!');
      return;
    }
    const { url, callback, params, headers } = request;
    if (request.method === HttpMethod.GET) {
      Core.http.get(url, callback, params, headers);
      return;
    }
    // Urgent posts skip the queue only in interface mode; otherwise `isUrgent` has no effect.
    const isInterface = Core.config.game.useInterface;
    if (isInterface && request.isUrgent) {
      Core.http.post(url, callback, request.bodies, params, headers);
      return;
    }
    // In interface mode the queued body becomes one text field: `{ a: 1 }` is sent as `{ req:
    // '{"a":1}' }`.
    const body = isInterface ? { req: JSON.stringify(request.bodies) } : request.bodies;
    PostQueue.add(url, params, body, callback, headers, SendType.Raw);
  }

  /** Sends over the legacy socket. If it is closed, the request is sent after reconnecting. */
  static c2s(request: { protocolId: number; params: unknown }): void {
    if (!request) {
      console.error('发送协议不能为空!');
      return;
    }
    sendMessage(request.params, request.protocolId);
  }

  // Nothing calls the members below

  static DoPostAsync(...post: Parameters<typeof PostQueue.add>): void {
    console.log('DoPostAsync', post[0], post[1]);
    PostQueue.add(...post);
  }
}
