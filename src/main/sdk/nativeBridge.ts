import { EventBus } from '#engine/EventBus';

/**
 * The native app hosting the client. It registers itself as `nativeShell` and sends events through `receive`.
 */
interface NativeShell {
  dispatch(event: string, payload: string): void;
  getDeviceModel?(): string;
  getDeviceManufacturer?(): string;
  /** Calls a static method of the Android app. */
  callStaticMethod?(className: string, method: string, ...args: string[]): string;
}

export const nativeShell = (): NativeShell | undefined =>
  (globalThis as { nativeShell?: NativeShell }).nativeShell;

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

/** The events of a publisher's own SDKs. Its adapter listens to them. */
export type PublisherEvent =
  | 'J2TRewardedAdLoaded'
  | 'J2TRewardedAdFailedToLoad'
  | 'J2TRewardedAdOpened'
  | 'J2TUserEarnedReward'
  | 'J2TRewardedAdClosed'
  | 'J2TRewardedAdFailedToShow'
  | 'J2TNGCallInGameMenuCode';

type NativeEvent = ShellEvent | PublisherEvent;

const received = new EventBus<Record<NativeEvent, [payload: string]>>();

/** Exchanges named events, each with a string payload, with the native shell. */
export const nativeBridge = {
  dispatch(event: string, payload: string): void {
    nativeShell()?.dispatch(event, payload);
  },
  on(event: NativeEvent, handler: (payload: string) => void): void {
    received.on(event, handler);
  },
  receive(event: NativeEvent, payload: string): void {
    received.emit(event, payload);
  },
};
