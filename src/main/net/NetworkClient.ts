/*
 * Carries commands to the server by two routes and brings both kinds of answer back the same way:
 * changes are merged into the player, and the callbacks are told. Game posts go through
 * `PostQueue`, where identical ones share a single request. Socket commands go straight to
 * `sprotoClient`, except for `SHARED_CHANGES`, which take a turn in the same queue so that they
 * don't overlap with posts. Game posts need a logged-in server in `LoginInfo`, and `TcpConnect`
 * needs `tcpHost` to be set first.
 */
import { Core } from '#main/core/Core';
import type { HostKey } from '#main/core/config/GameConfig';
import { ModuleBase } from '#main/core/ModuleBase';
import { repeat } from '#main/core/time/repeat';
import type { CommandName, DataOf, NoData, Pushes, ReplyOf, SocketCommandName } from '#main/net/contract';
import { FORM_TYPE } from '#main/net/http/HttpProto';
import { lostAnswer } from '#main/net/http/lostAnswer';
import { NO_REPLY } from '#main/net/http/noReply';
import { noteRefusal } from '#main/net/http/noteRefusal';
import { PostQueue, SendType } from '#main/net/http/PostQueue';
import { parseReply } from '#main/net/http/parseReply';
import { LoginInfo, type ServerRecord } from '#main/net/LoginInfo';
import type { Body, BodyHandler, SprotoClient } from '#main/net/sproto/SprotoClient';
import { spc } from '#main/net/sproto/spc';
import { tellAll } from '#main/net/tellAll';
import { player } from '#main/player/player';

type ReplyHandler<C extends CommandName | SocketCommandName> = (reply: ReplyOf<C>) => void;

/**
 * One party waiting for a shared post. Without `isWanted` it counts as still wanting the answer.
 */
interface Caller {
  callback?: BodyHandler | null;
  isWanted?: () => boolean;
}

/** The socket commands that change what replies to posts and fetched records hold, too. */
export const SHARED_CHANGES: readonly SocketCommandName[] = [
  'friend_sendPower',
  'friend_sendQuickPower',
  'friend_pickPower',
  'friend_pickAllPower',
  'pvp_teamRaidStart',
  'pvp_teamRaidOver',
];

const PUMP_MS = 1000;
const DROPPED = 10_086;

/** Analytics hosts by platform. */
const reportHosts: Readonly<Record<string, readonly [scheme: 'http' | 'https', host: HostKey]>> = {
  mirtano_test: ['https', 'httpServer02'],
  mirtano_apk: ['https', 'httpServer03'],
  abroad_halbir: ['https', 'httpServer04'],
  abroad_halbir_test: ['https', 'httpServer04_test'],
  test: ['http', 'http_test'],
  tiktok: ['https', 'httpServer05'],
  quicksdk_apk: ['https', 'httpServer06'],
  quicksdk_ios: ['https', 'httpServer07'],
  quicksdk_apk_hb: ['https', 'httpServer07'],
  quicksdk_wx: ['https', 'httpServer07'],
};

/**
 * Sends commands that have no request class and analytics reports, and exposes the socket connection to
 * features.
 */
export class NetworkClient extends ModuleBase {
  /**
   * The waiting callers by `gamePostKey`. An entry lasts from queueing until the reply arrives or
   * the post is withdrawn.
   */
  private static readonly inflightGamePosts = new Map<string, Caller[]>();
  static serverInfo: ServerRecord | undefined;

  readonly sprotoClient: SprotoClient = spc;
  loginToken = '';
  tcpHost = '';
  tcpPort = 0;

  static get Instance(): NetworkClient {
    return ModuleBase.instanceOf(NetworkClient);
  }

  /**
   * Starts the regular calls that drive `PostQueue`, one per `PUMP_MS`.
   */
  constructor() {
    super();
    this.start();
    repeat(PUMP_MS, () => PostQueue.doInterval());
  }

  get open_id(): string {
    return LoginInfo.open_id;
  }

  get serverId(): number | undefined {
    return LoginInfo.server?.id;
  }

  get longOpen(): boolean {
    return !this.sprotoClient.isShow;
  }

  static get LoginToken(): string {
    return NetworkClient.Instance.loginToken;
  }

  static get isConnected(): boolean {
    return NetworkClient.Instance.sprotoClient.isOpen;
  }

  // HTTP posts

  /**
   * The callback always receives an object, with `r` -1 on a network failure. Identical in-flight posts are
   * merged.
   * @param isWanted for look-ups: a queued post that none of its callers wants any more is never sent
   */
  static DoGamePostAsync<C extends CommandName>(
    cmd: C,
    data: DataOf<C> | NoData<C>,
    callback?: ReplyHandler<C> | null,
    isWanted?: () => boolean,
  ): void {
    const { server, open_id, token, serverUrl } = LoginInfo;
    // Before login the post is dropped without a word, and the callback is never called.
    if (!server?.id) return;
    const key = NetworkClient.gamePostKey(cmd, data);
    const waiting = NetworkClient.inflightGamePosts.get(key);
    if (waiting) {
      waiting.push({ callback, isWanted });
      return;
    }
    NetworkClient.inflightGamePosts.set(key, [{ callback, isWanted }]);
    // Every caller must answer exactly `false`. One caller without `isWanted` yields `undefined`
    // and keeps the post alive for all. On withdrawal the entry goes too, so a later identical
    // post is queued afresh instead of joining one that is never sent.
    const withdraw = () =>
      !!NetworkClient.inflightGamePosts.get(key)?.every((caller) => caller.isWanted?.() === false) &&
      NetworkClient.inflightGamePosts.delete(key);
    const onReply = (text: string) => {
      // The entry is removed before anyone is told. A callback that sends the same command again
      // therefore starts a new post, rather than joining one that has already been answered.
      const callers = NetworkClient.inflightGamePosts.get(key) ?? [];
      NetworkClient.inflightGamePosts.delete(key);
      const reply = readReply(text);
      if (reply.r === NO_REPLY) lostAnswer(cmd);
      else if (reply.r) noteRefusal(cmd, reply.r, reply.msg);
      // The merge stands ahead of the callbacks in the list, and only a successful reply changes
      // the player.
      const merge = () => reply.r === 0 && player().updateProps(reply);
      tellAll([merge, ...callers.map((caller) => caller.callback)], reply);
    };
    const body = { sid: server.id, open_id, token, data };
    PostQueue.add(serverUrl, { cmd }, body, onReply, null, SendType.Text, withdraw);
  }

  static isPosting(cmd: CommandName, data: object | null): boolean {
    return NetworkClient.inflightGamePosts.has(NetworkClient.gamePostKey(cmd, data));
  }

  /**
   * `null` and `{}` give the same key, such as `cmd:{}`. Field order counts: `{ a: 1, b: 2 }` and
   * `{ b: 2, a: 1 }` are two different posts.
   */
  static gamePostKey(cmd: string, data: object | null): string {
    return `${cmd}:${JSON.stringify(data ?? {})}`;
  }

  static getRankData(
    typ: string | number,
    count: number,
    cmd: 'global_top100',
    callback?: ReplyHandler<typeof cmd>,
  ): void {
    NetworkClient.DoGamePostAsync(cmd, { typ, targetId: LoginInfo.open_id, count }, callback);
  }

  /** Sends an analytics event. */
  static ddreport(eventName: string, eventCode: string, otherParams = ''): void {
    const { game } = Core.config;
    // Platforms without an entry report to `httpServer01` over plain HTTP.
    const [scheme, host] = reportHosts[game.operationPlatform] ?? ['http', 'httpServer01'];
    const report = {
      serverID: LoginInfo.server?.id,
      accountID: LoginInfo.open_id,
      roleID: String(LoginInfo.roleId),
      eventName,
      eventCode,
      deviceCode: '',
      otherParams,
    };
    const done = (reply: string) => console.log('ddreport RESULT Test: ', reply);
    const header = { 'Content-Type': FORM_TYPE };
    PostQueue.add(`${scheme}://${game[host]}/ddreport`, { cmd: 'ddreport' }, report, done, header);
  }

  static DoPostAsync(...post: Parameters<typeof PostQueue.add>): void {
    PostQueue.add(...post);
  }

  // Socket connection

  /** Calls back once the socket is open, if the server supports one. */
  static TcpConnect(callback: () => void): void {
    const { tcpHost, tcpPort, sprotoClient } = NetworkClient.Instance;
    if (!tcpHost) return;
    const page = globalThis.location;
    // Browsers block insecure sockets on HTTPS pages, so there the connection goes to the page's
    // own host on port 443, and `tcpPort` is ignored. Elsewhere the configured host and port are
    // used as they are.
    const isSecurePage = page?.protocol === 'https:';
    const host = isSecurePage ? page.hostname || tcpHost : tcpHost;
    const port = isSecurePage ? 443 : tcpPort;
    console.log('TcpConnect : ', host, port);
    sprotoClient.connect(host, port, port === 443);
    sprotoClient.once(null, 'connect', callback, sprotoClient);
  }

  /**
   * With `checkCode`, responses with code 10086 are dropped without calling the callback. `SHARED_CHANGES` wait for their
   * turn among the posts.
   */
  static DoRequest<C extends SocketCommandName>(
    name: C,
    args: DataOf<C>,
    callback?: ReplyHandler<C> | null,
    checkCode = true,
  ): void {
    const onAnswer = (body: Body) => {
      // A dropped response isn't merged into the player either.
      if (checkCode && body.r === DROPPED) return;
      // Unlike posts, socket answers are merged only if they carry `items`, whatever their code.
      const merge = () => body.items && player().updateProps(body);
      tellAll([merge, callback], body);
    };
    const { sprotoClient } = NetworkClient.Instance;
    if (!SHARED_CHANGES.includes(name)) {
      sprotoClient.doRequest(name, args, onAnswer);
      return;
    }
    // Stands in as the answer if the queue reports an error before a body has arrived, so the
    // callback still receives an object with a failure code.
    let answer: Body = { r: NO_REPLY };
    const send = (end: () => void) =>
      sprotoClient.doRequest(name, args, (body) => {
        // The body has to be stored before `end`, because the queue's completion handler below
        // reads `answer`.
        answer = body;
        end();
      });
    PostQueue.addRequest(name, send, (error) => {
      if (error) lostAnswer(name);
      onAnswer(answer);
    });
  }

  static RegisterServerRequest<Tag extends keyof Pushes>(
    tag: Tag,
    handler: (body: Pushes[Tag]) => void,
  ): void {
    NetworkClient.Instance.sprotoClient.registerServerRequest(tag, handler);
  }

  // Nothing calls the members below

  static UnregisterServerRequest(tag: keyof Pushes): void {
    NetworkClient.Instance.sprotoClient.unregisterServerRequest(tag);
  }

  static DisConnect(): void {
    NetworkClient.Instance.sprotoClient.close();
  }

  /** Replaces the disconnection in `OnReConnect`. */
  static reconnect_cb: (() => void) | undefined;

  /** For when the connection has to begin anew. */
  static OnReConnect(): void {
    // A set callback takes over completely: the socket is then left open unless the callback
    // closes it.
    if (NetworkClient.reconnect_cb) {
      NetworkClient.reconnect_cb();
      return;
    }
    console.log('no reconnect process');
    NetworkClient.DisConnect();
  }

  static clearRequestHeartbeatCached(): void {
    NetworkClient.Instance.sprotoClient.clearRequestHeartbeatCached();
  }
}

/** A response that can't be parsed is treated as lost. */
export function readReply(text: string): Body {
  // Turning a parse error into `NO_REPLY` lets `onReply` go on to report the loss and tell each
  // waiting caller.
  try {
    return parseReply(text);
  } catch {
    return { r: NO_REPLY, msg: 'network error' };
  }
}
