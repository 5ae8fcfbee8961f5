import { gameEvents } from '#engine/EventBus';
import { features } from '#main/core/features';
import { ModuleBase } from '#main/core/ModuleBase';
import { repeat } from '#main/core/time/repeat';
import { lostAnswer, tellUndone } from '#main/net/http/lostAnswer';
import { NO_REPLY } from '#main/net/http/noReply';
import { VERIFY_AGAIN } from '#main/net/http/replyCodes';
import { LoginInfo } from '#main/net/LoginInfo';
import { type Incoming, type RequestPacker, SprotoHost } from '#main/net/sproto/SprotoHost';
import { readSchema } from '#main/net/sproto/schemaBundle';
import { tellAll } from '#main/net/tellAll';
import { systemConfigs } from '#main/tables/initConfig';

// biome-ignore lint/suspicious/noExplicitAny: the wire carries any record; NetworkClient types them by their contracts
export type Body = any;
export type BodyHandler = (body: Body) => void;

interface Waiting {
  name: string;
  content: object;
  /** Milliseconds. */
  time: number;
}

const SIGN_MS = 3000;
const LIMIT_MS = 10_000;
/** A longer pause between two ticks counts as this: a page that slept has yet to read what arrived meanwhile. */
const LONGEST_PAUSE_MS = 1000;
const LOGIN_PAUSE_MS = 10_000;
const SLOW_MS = 100;
/** WebSocket close code for an abnormal closure. Reconnecting may succeed immediately. */
const BROKEN = 1006;

/**
 * The persistent socket connection. Matches responses by session number, routes pushes by tag and reconnects
 * automatically.
 */
export class SprotoClient extends ModuleBase {
  static readonly REQUEST_TIME_OUT = 'request_time_out';
  /** Seconds between two ticks. */
  static readonly interval = 0.1;

  socket: WebSocket | undefined;
  clientHost: SprotoHost | undefined;
  clientSender: RequestPacker | undefined;
  /** Session number of the next request. */
  session = 1;
  readonly callbacks = new Map<number, BodyHandler>();
  readonly reqTimer = new Map<number, Waiting>();
  readonly serverRequestHandlers = new Map<number, BodyHandler>();
  /** The endpoint to reconnect to. */
  context: { host: string; port: number; wss: boolean } | undefined;
  /** True from the start of a connection attempt until it fails. */
  connected = false;
  /** 1 after an automatic reconnect, otherwise 0. */
  retryTimes = 0;
  /** Told of every socket that opens; see `retry`. */
  retryFunc: ((isOpen: boolean) => void) | undefined;
  /** True while the connection is down or reconnecting. */
  isShow = false;
  /** True while a retry has not succeeded yet. */
  isTry = false;
  /** True while reauthenticating. */
  isLogin = false;
  /** When the latest tick came. */
  private tickedAt = performance.now();
  /** Time of the last reauthentication. */
  cd = Number.NEGATIVE_INFINITY;

  constructor() {
    super();
    this.start();
    repeat(SprotoClient.interval * 1000, () => this.tick());
  }

  /** Loads the schemas once. Returns true if they are available. */
  async initData(): Promise<boolean> {
    if (this.clientSender) return true;
    try {
      // The schemas grow with every feature, so they are kept out of the initial load.
      const { getC2sSpb, getS2cSpb } = await import('#main/net/sproto/SprotoSpbData');
      const host = new SprotoHost(readSchema(getS2cSpb()));
      this.clientSender = host.attach(readSchema(getC2sSpb()));
      this.clientHost = host;
    } catch (error) {
      console.error('sproto spb load failed', error);
    }
    return this.clientSender !== undefined;
  }

  buildWsUrl(host: string, port: number, wss: boolean): string {
    const usual = wss ? 443 : 80;
    const shown = port && port !== usual ? `:${port}` : '';
    return `${wss ? 'wss' : 'ws'}://${host}${shown}/ws${LoginInfo.server?.id}`;
  }

  connect(host: string, port: number, wss = false): void {
    this.retryTimes = 0;
    if (this.socket) {
      this.isTry = true;
      this.isShow = true;
      features.uiManager.Instance.showLoading(2);
      console.log('reconnect', host, port);
    }
    const url = this.buildWsUrl(host, port, wss);
    console.log('WebSocket URL:', url);
    const replaced = this.socket;
    const socket = new WebSocket(url);
    this.socket = socket;
    this.context = { host, port, wss };
    this.connected = true;
    socket.binaryType = 'arraybuffer';
    // Ignore events from a socket that has been replaced.
    const whileCurrent =
      <E>(handle: (event: E) => void) =>
      (event: E) => {
        if (socket === this.socket) handle.call(this, event);
      };
    socket.onopen = whileCurrent(() => this.onConnected());
    socket.onclose = whileCurrent((event: CloseEvent) => this.onDisconnect(event.code));
    socket.onerror = whileCurrent(() => this.onDisconnect());
    socket.onmessage = whileCurrent((event: MessageEvent<ArrayBuffer>) => this.onRecvData(event.data));
    replaced?.close();
    this.giveUp([...this.callbacks.keys()]);
  }

  /** The next tick reconnects. */
  close(): void {
    this.retryTimes = 0;
    if (this.isOpen) {
      console.warn('close');
      this.socket!.close();
    }
    this.connected = false;
  }

  get isOpen(): boolean {
    return !!this.socket && this.socket.readyState === WebSocket.OPEN;
  }

  private onConnected(): void {
    console.log('onConnected');
    this.connected = true;
    this.isShow = false;
    this.isTry = false;
    features.uiManager.Instance.hideLoading();
    gameEvents.emit('hideloading');
    this.retryFunc?.(true);
    this.dispatchEventWith('connect', 0);
    this.tellState(true);
  }

  private onDisconnect(code?: number): void {
    console.log('onDisconnect : ', code);
    this.connected = false;
    if (code === BROKEN) return;
    this.isShow = true;
    this.tellState(false);
  }

  private tellState(isOpen: boolean): void {
    if (systemConfigs) systemConfigs.LongConnection_Connect = isOpen;
    gameEvents.emit('updateLong');
  }

  private tick(): void {
    const now = performance.now();
    const passed = Math.min(now - this.tickedAt, LONGEST_PAUSE_MS);
    this.tickedAt = now;
    if (!this.context) return;
    if (this.isOpen) {
      this.updateReqTime(passed);
      return;
    }
    if (this.connected) return;
    this.connect(this.context.host, this.context.port, this.context.wss);
    this.retryTimes++;
  }

  // Requests

  /** The callback always runs: with `r` -1 if the request wasn't sent, or nothing is known of its outcome. */
  doRequest(name: string, args: object, callback?: BodyHandler): void {
    const refusal = this.refusalOf(name);
    if (refusal) {
      console.error('send msg error,', refusal);
      tellUndone(name);
      // Callers expect an answer to arrive later, not during the call.
      queueMicrotask(() => tellAll([callback], noAnswer()));
      return;
    }
    const session = this.session++;
    const packet = this.clientSender!(name, args, session);
    try {
      this.socket!.send(packet as Uint8Array<ArrayBuffer>);
    } catch (error) {
      console.error(name, error);
    }
    if (!callback) return;
    this.callbacks.set(session, callback);
    this.reqTimer.set(session, { name, content: args, time: 0 });
    console.log('C2S-------1------ ', name, withoutSecrets(args));
  }

  private refusalOf(name: string): string | undefined {
    if (!this.clientSender) return 'not init sproto';
    if (!this.connected) return 'not connect server';
    if (this.isTry) return 'is try';
    if (this.isLogin && name !== 'verify_token') return 'is Login';
    return this.isOpen ? undefined : 'not open yet';
  }

  registerServerRequest(tag: number, handler: BodyHandler): void {
    this.serverRequestHandlers.set(tag, handler);
  }

  private forget(session: number): void {
    this.callbacks.delete(session);
    this.reqTimer.delete(session);
  }

  /** Request timers advance only while the socket is open, by the milliseconds since the last tick. */
  updateReqTime(passed: number): void {
    const late: number[] = [];
    for (const [session, waiting] of this.reqTimer) {
      waiting.time += passed;
      if (waiting.time >= LIMIT_MS) {
        console.log('TimeOut', waiting.name);
        late.push(session);
      } else if (waiting.time >= SIGN_MS) {
        features.uiManager.Instance.showLoading(1);
      }
    }
    if (!late.length) return;
    const names = this.giveUp(late);
    gameEvents.emit(SprotoClient.REQUEST_TIME_OUT, { names });
    // Until its token is verified, a connection refuses all other requests, so nothing else would notice.
    if (names.includes('verify_token')) this.cd = Number.NEGATIVE_INFINITY;
    this.login();
  }

  /** Ends requests whose answers can't arrive any more, and returns their names. */
  private giveUp(sessions: readonly number[]): string[] {
    const names = sessions.map((session) => this.reqTimer.get(session)!.name);
    const callbacks = sessions.map((session) => this.callbacks.get(session));
    for (const session of sessions) this.forget(session);
    lostAnswer(...names);
    tellAll(callbacks, noAnswer());
    return names;
  }

  // Receiving

  /**
   * Returns the size of the first frame including its 2-byte length prefix, or 0 if the prefix is incomplete.
   */
  unpackPacket(buffer: Uint8Array): number {
    return buffer.length < 2 ? 0 : 2 + buffer[0] * 256 + buffer[1];
  }

  onRecvData(data: ArrayBuffer): void {
    if (!this.clientHost) return;
    let buffer = new Uint8Array(data);
    for (;;) {
      const length = this.unpackPacket(buffer);
      if (!length || buffer.length < length) return;
      this.onFrame(buffer.subarray(2, length));
      buffer = buffer.subarray(length);
    }
  }

  /** Drops malformed frames and catches handler errors. */
  private onFrame(packet: Uint8Array): void {
    try {
      const start = performance.now();
      const incoming = this.clientHost!.dispatch(packet);
      const spent = performance.now() - start;
      if (spent > SLOW_MS) console.log('span i s for ', spent);
      this.take(incoming);
    } catch (error) {
      console.error('Dropped a frame of the long connection', error);
    }
  }

  private take(incoming: Incoming): void {
    const { body } = incoming;
    if (incoming.kind === 'push') {
      console.log('S2C------------- ', incoming.tag, body);
      this.serverRequestHandlers.get(incoming.tag)?.(body);
      return;
    }
    const { session } = incoming;
    const callback = this.callbacks.get(session);
    if (!callback) return;
    const { name } = this.reqTimer.get(session)!;
    console.log('C2S-------2------ ', name, body);
    this.forget(session);
    if (name === 'verify_token') this.isLogin = false;
    if (body.r === VERIFY_AGAIN) {
      tellUndone(name);
      this.login();
    } else {
      features.uiManager.Instance.hideLoading();
      this.isShow = false;
    }
    callback(body);
  }

  // Reauthentication

  /**
   * Reconnects, throttled to once every ten seconds. `LongConnection` shows the token to every new socket, and
   * nothing else is sent before the answer.
   */
  login(): void {
    const now = performance.now();
    if (!this.context || now - this.cd < LOGIN_PAUSE_MS) return;
    this.isLogin = true;
    this.cd = now;
    const { host, port, wss } = this.context;
    this.connect(host, port, wss);
  }

  // Nothing calls the members below

  static readonly RETRY_CONNNECT_FAIL = 'retry_connect_fail';
  totalRecvInByte = 0;

  /** Tells the callback whether the connection is up; while it is down, as soon as it is up again. */
  retry(callback: (isOpen: boolean) => void): void {
    if (!this.context || this.connected) {
      callback(this.connected);
      return;
    }
    this.retryFunc = callback;
    if (this.retryTimes <= 0) gameEvents.emit('showloading');
  }

  unregisterServerRequest(tag: number): void {
    this.serverRequestHandlers.delete(tag);
  }

  clearRequestHeartbeatCached(): void {
    for (const [session, { name }] of this.reqTimer) if (name === 'heartbeat') this.forget(session);
  }
}

const noAnswer = (): Body => ({ r: NO_REPLY, msg: 'network error' });

/** The token grants access to the player's account, so it must not be logged. */
function withoutSecrets(args: object): object {
  return 'token' in args ? { ...args, token: '***' } : args;
}
