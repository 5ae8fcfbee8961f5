import { Core } from '#main/core/Core';
import type { HttpCallback } from '#main/core/HttpService';
import { type Fields, FORM_TYPE, JSON_TYPE } from '#main/net/http/HttpProto';
import { LoginInfo } from '#main/net/LoginInfo';
import { tellAll } from '#main/net/tellAll';

export type TextCallback = (reply: string) => void;

/** What the callback receives: 1 always a string, 2 the raw transport result. */
export enum SendType {
  Text = 1,
  Raw = 2,
}

/** A request of the long connection. */
interface SocketRequest {
  send: (end: () => void) => void;
  done: (error: Error | null) => void;
  isOver?: boolean;
}

interface Entry {
  url: string;
  cmd: Fields | null;
  params: Fields | null;
  callback: TextCallback | HttpCallback | null;
  header: Fields | null;
  isSend: boolean;
  isOver: boolean;
  sendType: SendType;
  /** Time the transfer started. */
  sendTime: number;
  /** Asked when the post's turn comes. If it returns true, the post is dropped without a callback. */
  withdraw?: () => boolean;
  /** The requests of the long connection that share this turn, if it isn't a post's. */
  requests?: SocketRequest[];
}

const LIMIT_MS = 20_000;
const LATE = 'request timeout';

/** These commands are sent as plain form fields in interface mode. */
const PLAIN_COMMANDS: readonly unknown[] = ['createTikTokOrder', 'test_recharge', 'gameclub_data'];

/**
 * Sends posts to the game's servers one at a time, and the requests of the long connection that change the player's
 * record among them. Replies hold new totals, and a fetched record replaces everything, so each must be applied before
 * the server runs the next command: otherwise a late answer would put old counts back. What was given up here is never
 * applied, and the record is fetched again. Timing is independent of the server clock.
 */
export class PostQueue {
  static readonly postQueue: Entry[] = [];
  /** Delay after a post to an interface URL. */
  static postGapMs = 450;
  static nextPostAt = 0;
  private static sent = 0;

  static add(
    url: string,
    cmd: Fields | null,
    params: Fields | null,
    callback: TextCallback | HttpCallback | null,
    header: Fields | null = null,
    sendType = SendType.Text,
    withdraw?: () => boolean,
  ): void {
    PostQueue.postQueue.push({
      url,
      cmd,
      params,
      callback,
      header,
      sendType,
      withdraw,
      isSend: false,
      isOver: false,
      sendTime: 0,
    });
    PostQueue.doInterval();
  }

  /**
   * Lets a request of the long connection wait for its turn, and holds the posts back until it calls `end`. `done` runs
   * then, or with an error after the time limit. That connection answers in order, so its requests share a turn, which
   * ends with the answer to the latest.
   */
  static addRequest(name: string, send: SocketRequest['send'], done: SocketRequest['done']): void {
    const request = { send, done };
    const [head] = PostQueue.postQueue;
    if (head?.isSend && head.requests) {
      head.sendTime = performance.now();
      head.requests.push(request);
      PostQueue.send(head, request);
      return;
    }
    PostQueue.postQueue.push({
      url: '',
      cmd: { cmd: name },
      params: null,
      callback: null,
      header: null,
      sendType: SendType.Raw,
      isSend: false,
      isOver: false,
      sendTime: 0,
      requests: [request],
    });
    PostQueue.doInterval();
  }

  private static send(turn: Entry, request: SocketRequest): void {
    request.send(() => {
      if (request.isOver) return;
      request.isOver = true;
      if (turn.requests!.at(-1) === request) PostQueue.end(turn, null);
      request.done(null);
    });
  }

  /** Whether an answer is under way. */
  static get isWaiting(): boolean {
    return PostQueue.postQueue.some(({ isSend }) => isSend);
  }

  /** Whether a post of this command, or of a matching one, is waiting or unanswered. */
  static holds(command: string | RegExp): boolean {
    return PostQueue.postQueue.some(({ cmd }) =>
      typeof command === 'string' ? cmd?.cmd === command : command.test(String(cmd?.cmd)),
    );
  }

  /** Starts the post at the head of the queue, or times it out. */
  static doInterval(): void {
    const now = performance.now();
    const queue = PostQueue.postQueue;
    while (queue[0]?.isSend === false && queue[0].withdraw?.()) queue.shift();
    const [head] = queue;
    if (!head || now < PostQueue.nextPostAt) return;
    if (!head.isSend) {
      head.isSend = true;
      head.sendTime = now;
      if (head.requests) {
        PostQueue.send(head, head.requests[0]);
        return;
      }
      const end: HttpCallback = (error, reply) => PostQueue.end(head, error, reply);
      const { body, query, header } = Core.config.game.useInterface ? asInterface(head) : asPlain(head);
      Core.http.post(head.url, end, body, PostQueue.numbered(head.url, query), header);
    } else if (now - head.sendTime > LIMIT_MS) {
      PostQueue.end(head, new Error(LATE));
    }
  }

  private static end(entry: Entry, ...[error, reply]: Parameters<HttpCallback>): void {
    // Ignore a late result, which must not affect later posts.
    if (entry.isOver) return;
    entry.isOver = true;
    PostQueue.postQueue.splice(PostQueue.postQueue.indexOf(entry), 1);
    if (error && !entry.requests) console.error(entry.cmd?.cmd ?? entry.url, error.message);
    PostQueue.markPostDone(entry.url);
    PostQueue.doInterval();
    if (error && entry.requests) PostQueue.giveUp(entry.requests, error);
    if (entry.sendType === SendType.Raw) tellAll([entry.callback as HttpCallback], error, reply);
    else tellAll([entry.callback as TextCallback], textOf(error, reply?.data));
  }

  private static giveUp(requests: readonly SocketRequest[], error: Error): void {
    for (const request of requests.filter(({ isOver }) => !isOver)) {
      request.isOver = true;
      request.done(error);
    }
  }

  static markPostDone(url: string): void {
    if (!PostQueue.isInterfaceUrl(url)) return;
    PostQueue.nextPostAt = performance.now() + PostQueue.postGapMs;
    setTimeout(() => PostQueue.doInterval(), PostQueue.postGapMs);
  }

  static isInterfaceUrl(url: string): boolean {
    return !!url?.includes('/interface');
  }

  /**
   * Numbers the posts to the game server, which refuses one that arrives after a later one. By then it has been
   * given up here, and the player may have repeated what it was for.
   */
  private static numbered(url: string, query: Fields | null): Fields | null {
    return url === LoginInfo.serverUrl ? { ...query, seq: ++PostQueue.sent } : query;
  }

  static interfaceUrlParams(cmd: Fields | string | null): Fields | null {
    const name = typeof cmd === 'string' ? cmd : cmd?.cmd;
    return name ? { cmd: name } : null;
  }
}

function textOf(error: Error | null, data: string | undefined): string {
  if (!error && data) return data;
  if (!error) return JSON.stringify({ r: -1, msg: 'empty response' });
  return JSON.stringify({ r: -1, msg: error.message === LATE ? LATE : 'network error' });
}

function asPlain({ params, cmd, header }: Entry) {
  return { body: params, query: cmd, header: header ?? { 'Content-Type': JSON_TYPE } };
}

/** All fields go into the single form field "req", except for a few commands. */
function asInterface({ params, cmd }: Entry) {
  const query = PostQueue.interfaceUrlParams(cmd);
  const fields = params?.req ? params : { ...params, cmd: query?.cmd, sdk: LoginInfo.loginInfo.sdk };
  const req = params?.req ?? JSON.stringify(fields);
  let body: Fields = { req };
  if (PLAIN_COMMANDS.includes(query?.cmd)) body = fields;
  else if (query?.cmd === 'resVersion2') body = JSON.parse(String(req));
  return { body, query, header: { 'Content-Type': FORM_TYPE } };
}
