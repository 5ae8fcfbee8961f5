import { decode } from '@msgpack/msgpack';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { ready } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { ErrorMsg } from '#main/legacy/protocol/ErrorMsg';
import { Messagepack } from '#main/legacy/protocol/Messagepack';
import { ProtocolCall } from '#main/legacy/protocol/ProtocolCall';
import { ProtocolManager } from '#main/legacy/protocol/ProtocolManager';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { error_rsp_handle, protocol_error } from '#main/legacy/protocol/protocolFailures';
import { rep_code } from '#main/legacy/protocol/rep_code';
import { Game_AccountDataMgr } from '#main/legacy/template/account/Game_AccountDataMgr';

type Connected = (isOpen: boolean) => void;

const HEARTBEAT_MS = 10_000;
const SILENT: readonly number[] = [protocol_id.HEART_BEAT_CMD, protocol_id.REPORT_GUILD_STEP];

/** The legacy socket. Each message is one frame with a command id, a code and a packed body. */
export class WSSend {
  /** Opens the sockets. Tests replace it to connect to a server of their own. */
  static openSocket = (address: string): WebSocket => new WebSocket(address, []);

  private static instance: WSSend | undefined;

  /** The server that the account had chosen at the first connection. */
  private host: string | undefined;
  private socket: WebSocket | undefined;
  private heartbeat: ReturnType<typeof setInterval> | undefined;
  private connecting = false;
  private onConnected: Connected | undefined;

  static getInstance(): WSSend {
    WSSend.instance ??= new WSSend();
    return WSSend.instance;
  }

  Init(onConnected: Connected): void {
    this.onConnected = onConnected;
    this.connectWebSocket();
  }

  /** Drops the current connection or attempt and starts anew. */
  resetSocket(onConnected: Connected): void {
    this.closeSocket();
    this.Init(onConnected);
  }

  /** Whether there is a server to connect to. */
  get hasServer(): boolean {
    this.host ??= Game_AccountDataMgr.getInstance().getServerInfo()?.host;
    return !!this.host;
  }

  connectWebSocket(): void {
    if (this.connecting) return;
    if (!this.hasServer) {
      this.endAttempt(false);
      return;
    }
    this.connecting = true;
    try {
      this.listen(WSSend.openSocket(`wss://${this.host}`));
    } catch (error) {
      // The server list may contain an invalid host.
      this.onError(error);
    }
  }

  /** Events of a socket that has been replaced are ignored. */
  private listen(socket: WebSocket): void {
    this.socket = socket;
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => {
      if (socket !== this.socket) return;
      this._sendHeardBeat();
      this.endAttempt(true);
    };
    socket.onerror = (event) => {
      if (socket === this.socket) this.onError(event);
    };
    socket.onmessage = ({ data }) => {
      if (socket === this.socket) this.onMessage(data);
    };
  }

  private onError(reason: unknown): void {
    console.log('OnError', reason);
    this.endAttempt(false);
  }

  private endAttempt(isOpen: boolean): void {
    const told = this.onConnected;
    this.connecting = false;
    this.onConnected = undefined;
    told?.(isOpen);
  }

  /** An attempt under way has failed then. */
  closeSocket(): void {
    this.clearTime();
    this.socket?.close();
    this.socket = undefined;
    this.endAttempt(false);
  }

  getState(): boolean {
    return !!this.socket && this.socket.readyState === this.socket.OPEN;
  }

  setConnect(flag: boolean): void {
    this.connecting = flag;
  }

  clearTime(): void {
    clearInterval(this.heartbeat);
  }

  _sendHeardBeat(): void {
    this.clearTime();
    this.heartbeat = setInterval(() => {
      const frame = new Messagepack();
      frame.init(protocol_id.HEART_BEAT_CMD, []);
      this.sendMessage(frame);
    }, HEARTBEAT_MS);
  }

  sendMessage(frame: Messagepack): void {
    const { m_usCmd: cmd } = frame;
    if (DebugSwitch.isPrintProtocol && !SILENT.includes(cmd)) {
      console.log(`[WSSend]>>发送消息:<${cmd} ${protocol_id[cmd] ?? ''}>`, frame._body);
    }
    if (this.getState()) this.socket!.send(frame.bytes);
  }

  /** Drops malformed frames and catches handler errors. */
  private onMessage(data: ArrayBuffer): void {
    try {
      const { cmd, code, body } = readFrame(data);
      if (DebugSwitch.isPrintProtocol) {
        console.log(`[WSSend]>>收到协议:<${cmd} ${protocol_id[cmd] ?? ''}>`, code, body);
      }
      if (code === rep_code.SUCCESS) take(cmd, body);
      else refuse(cmd, code, body);
    } catch (error) {
      console.error('Dropped a frame of the older socket', error);
    }
  }
}

function readFrame(data: ArrayBuffer): { cmd: number; code: number; body: unknown } {
  const frame = unpack(new Uint8Array(data));
  if (!Array.isArray(frame) || frame.length !== 7) throw new TypeError('The message is no frame');
  const [, , , cmd, code, , packed] = frame;
  if (!Number.isInteger(cmd) || !Number.isInteger(code)) throw new TypeError('The frame has no command');
  const hasBody = packed instanceof Uint8Array && packed.length > 0;
  return { cmd, code, body: hasBody ? unpack(packed) : [] };
}

const unpack = (bytes: Uint8Array): unknown =>
  exact(decode(bytes, { useBigInt64: true, mapKeyConverter: keyOf }));

/** A map's key may be an integer of any size. */
function keyOf(key: unknown): string {
  if (typeof key === 'object') throw new TypeError('A key is neither text nor a number');
  return String(key);
}

/**
 * Turns integers beyond the safe range, such as unique ids, into text instead of rounding them. Null becomes
 * undefined, so that handlers treat it like a missing element.
 */
function exact(value: unknown): unknown {
  if (value === null) return undefined;
  if (typeof value === 'bigint') return Number.isSafeInteger(Number(value)) ? Number(value) : String(value);
  if (Array.isArray(value)) return value.map(exact);
  if (Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(Object.entries(value as object).map(([key, inner]) => [key, exact(inner)]));
}

/** The handler updates the player's data before any pending callback reads it. */
function take(cmd: number, body: unknown): void {
  try {
    ProtocolManager.getInstance().handlerProtocol(body, cmd);
  } finally {
    ProtocolCall.doCall(cmd, body);
  }
}

function refuse(cmd: number, code: number, body: unknown): void {
  ProtocolCall.removeCall(cmd);
  if (protocol_error[cmd]) protocol_error[cmd](code);
  else if (error_rsp_handle[code]) error_rsp_handle[code](body);
  else Core.gui.toast(code in ErrorMsg ? ready(ErrorMsg[code]) : textByKey('common_error_info', code));
}
