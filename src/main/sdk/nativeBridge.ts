import { EventBus } from '#engine/EventBus';

/**
 * The native app hosting the client. It registers itself as `nativeShell` and sends events through `receive`.
 */
interface NativeShell {
  dispatch(event: string, payload: string): void;
}

/** The events that the shell sends. */
export type ShellEvent =
  | 'J2TBackPressed'
  | 'J2TSetSDKError'
  | 'J2TSetPlatformId'
  | 'J2TSetDeviceInfo'
  | 'J2TSetUserInfo'
  | 'J2TLoginFail'
  | 'J2TLogout'
  | 'J2TPaySuccess'
  | 'J2TPayFail'
  | 'J2TSetUserBindInfo'
  | 'J2TgetChannelCode'
  | 'login'
  | 'pay'
  | 'ShowVideoAds';

const received = new EventBus<Record<ShellEvent, [payload: string]>>();

/** Exchanges named events, each with a string payload, with the native shell. */
export const nativeBridge = {
  dispatch(event: string, payload: string): void {
    (globalThis as { nativeShell?: NativeShell }).nativeShell?.dispatch(event, payload);
  },
  on(event: ShellEvent, handler: (payload: string) => void): void {
    received.on(event, handler);
  },
  receive(event: ShellEvent, payload: string): void {
    received.emit(event, payload);
  },
};
