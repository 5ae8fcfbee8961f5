import { system } from '#engine/system';
import { Core } from '#main/core/Core';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { Singleton } from '#main/core/Singleton';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { LoginInfo } from '#main/net/LoginInfo';
import { FirstAnswer } from '#main/sdk/FirstAnswer';
import { nativeBridge, type ShellEvent } from '#main/sdk/nativeBridge';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { isInWechat, wechat } from '#main/sdk/wechat/runtime';

// biome-ignore lint/suspicious/noExplicitAny: each event returns its own kind of data
type Continuation = (answer: any) => void;

/** Events whose payload contains credentials or account data. */
const SECRET = new Set(['login', 'pay', 'J2TSetUserInfo', 'J2TSetUserBindInfo']);

const CLIPBOARD_PATIENCE = 150;

/** The client side of the bridge to the native app. */
export class NativeMgr extends Singleton<NativeMgr>() {
  readonly callbackFun = new Map<string, Continuation | undefined>();
  readonly callbackFailFun = new Map<string, Continuation | undefined>();

  initialize(): void {
    SDKMgr.Inst.setSDKPlatformId('local', 'local');
    if (!this.isNative()) return;
    console.log('[NativeMgr>initialize]>>');
    this.registerAllScriptEvent();
  }

  registerAllScriptEvent(): void {
    const sdk = SDKMgr.Inst;
    const events: Record<ShellEvent, (payload: string) => void> = {
      J2TBackPressed: () => {},
      J2TSetSDKError: (payload) => {
        const { errCode, errMsg, evtName } = JSON.parse(payload);
        console.error(
          `원래 플랫폼에서 반환된 오류 코드:${errCode}, 오류 정보:${errMsg}, 이벤트 이름:${evtName}`,
        );
        sdk.sdkError(errCode, errMsg);
      },
      J2TSetPlatformId: (payload) => {
        const { channel, area } = JSON.parse(payload);
        sdk.setSDKPlatformId(channel, area);
        EventDispatcher.emit('Evt_PackageVersion');
      },
      J2TSetDeviceInfo: () => {},
      J2TSetUserInfo: (payload) => sdk.setUserInfo(payload),
      J2TLoginFail: (payload) => sdk.loginFail(payload),
      J2TLogout: () => sdk.sdkLogout(),
      J2TPaySuccess: (payload) => sdk.paySuccess(payload),
      J2TPayFail: (payload) => sdk.payFail(payload),
      J2TSetUserBindInfo: (payload) => sdk.setUserBindInfo(payload),
      login: (payload) => this.answer('login', payload),
      pay: (payload) => this.answer('pay', payload),
      J2TgetChannelCode: (payload) => this.answer('getChannelCode', payload),
      ShowVideoAds: (payload) => this.answerAd(payload),
    };
    for (const event of Object.keys(events) as ShellEvent[]) {
      nativeBridge.on(event, (payload) => {
        console.log('[NativeMgr>receive]>>', event, SECRET.has(event) ? '***' : payload);
        try {
          events[event](payload);
        } catch (error) {
          console.error('[NativeMgr>receive]>>', event, error);
        }
      });
    }
  }

  /**
   * The callbacks wait for the shell's next response with this name. Outside the native app, they never fire.
   */
  sendEvent(name: string, payload: string, onSuccess?: Continuation, onFail?: Continuation): void {
    this.callbackFun.set(name, onSuccess);
    this.callbackFailFun.set(name, onFail);
    console.log('[NativeMgr>sendEvent]>>', name, SECRET.has(name) ? '***' : payload);
    if (this.isNative()) nativeBridge.dispatch(name, payload);
  }

  /** Uses the clipboard of the native app, the mini game or the browser. */
  async copy(text: string): Promise<void> {
    if (!text) return;
    const confirm = () => Core.gui.toast(lang.format('fzcg'));
    if (isInWechat()) {
      this._copyWechat(text, confirm);
    } else if (this.isNative()) {
      nativeBridge.dispatch('copyBoard', text);
      confirm();
    } else {
      Core.gui.toast(lang.format((await this.copyInBrowser(text)) ? 'fzcg' : 'copyFailed'));
    }
  }

  /** Resolves to whether the text was copied. Browsers open their newer clipboard only to pages with https. */
  async copyInBrowser(text: string): Promise<boolean> {
    return (await system.copyText(text)) || Utils.copy(text);
  }

  /** If the runtime doesn't answer, the text counts as copied. */
  _copyWechat(text: string, done: () => void): void {
    const runtime = wechat();
    if (!runtime.setClipboardData) {
      Core.gui.toast(lang.format('copyFailed'));
      return;
    }
    const answer = new FirstAnswer(CLIPBOARD_PATIENCE, done);
    const refuse = () => Core.gui.toast(lang.format('copyFailed'));
    const success = () => answer.take(done);
    runtime.setClipboardData({ data: text, showToast: false, success, fail: () => answer.take(refuse) });
  }

  isNative(): boolean {
    return system.isNative;
  }

  /** Returns true for a channel login, false for a debug account. */
  isSDK(): boolean {
    return LoginInfo.loginInfo.sdk !== 'debug';
  }

  private answer(name: string, payload: string): void {
    const { state, data } = JSON.parse(payload);
    if (state) this.callbackFun.get(name)?.(data);
    else this.callbackFailFun.get(name)?.(payload);
  }

  private answerAd(payload: string): void {
    const { state } = JSON.parse(payload);
    const continuations = Number(state) === 1 ? this.callbackFun : this.callbackFailFun;
    continuations.get('showAd')?.(state);
  }
}
