import { encode } from '@msgpack/msgpack';

const NOTHING = new Uint8Array();

/** An outgoing frame: sender, command, session key (first frame only) and packed body. */
export class Messagepack {
  static m_iUin = 0;
  static m_iGroupID: number | string = 0;
  static m_iChannelID: number | string = 0;
  /** Base64. */
  static skey = '';
  /** While false, the next frame includes the session key. */
  static isSendSkey = false;

  m_usCmd = 0;
  readonly m_iSvrRsp = 0;
  m_strSessionKey: Uint8Array = NOTHING;
  _head: unknown[] = [];
  _body: unknown = [];

  init(cmd: number, body: unknown): void {
    this.m_usCmd = cmd;
    this._body = body;
    this.packmsg();
  }

  packmsg(): void {
    if (!Messagepack.isSendSkey) {
      this.m_strSessionKey = Uint8Array.from(atob(Messagepack.skey), (char) => char.charCodeAt(0));
      Messagepack.isSendSkey = true;
    }
    this._head = [
      Messagepack.m_iUin,
      Number(Messagepack.m_iGroupID),
      Messagepack.m_iChannelID,
      this.m_usCmd,
      this.m_iSvrRsp,
      this.m_strSessionKey,
      encode(this._body),
    ];
  }

  get bytes(): Uint8Array<ArrayBuffer> {
    return encode(this._head);
  }
}
