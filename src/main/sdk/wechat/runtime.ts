interface Outcome<Result, Reason = unknown> {
  success(result: Result): void;
  fail(reason: Reason): void;
}

export interface AdFault {
  errCode?: number;
  errMsg?: string;
}

/** The runtime has one video for each ad unit, however often it is created. */
export interface RewardedVideoAd {
  show(): Promise<unknown>;
  load(): Promise<unknown>;
  /** Old runtimes pass nothing. */
  onClose(listener: (result?: { isEnded?: boolean }) => void): void;
  onError(listener: (fault: AdFault) => void): void;
}

export interface SharedMessage {
  title: string;
  query: string;
  imageUrl?: string;
}

interface LaunchOptions {
  /** The parameters of the link or ad that opened the mini game. */
  query?: Readonly<Record<string, string | undefined>>;
}

interface DeviceInfo {
  model?: string;
  brand?: string;
  system?: string;
}

interface WindowInfo {
  windowWidth?: number;
  windowHeight?: number;
  screenWidth?: number;
  screenHeight?: number;
  safeArea?: { top: number; bottom: number; left: number; right: number };
}

export interface SystemInfo extends DeviceInfo, WindowInfo {
  version?: string;
}

/** What the game uses of the mini-game runtime, the global `wx`. */
interface WechatRuntime {
  login?(request: Outcome<{ code?: string; errMsg?: string }, { errMsg?: string }>): void;
  getUserProfile?(request: { desc: string } & Outcome<{ userInfo: unknown }>): void;
  createRewardedVideoAd?(unit: { adUnitId: string }): RewardedVideoAd;
  requestMidasPayment?(payment: object & Outcome<unknown>): void;
  requestMidasPaymentGameItem?(
    payment: { signData: string; paySig: string; signature: string } & Outcome<unknown>,
  ): void;
  onShareAppMessage?(message: () => SharedMessage): void;
  showShareMenu?(menu: { withShareTicket: boolean; menus: string[] }): void;
  shareAppMessage?(message: SharedMessage): void;
  setClipboardData?(copy: { data: string; showToast: boolean; success(): void; fail(): void }): void;
  setKeepScreenOn?(setting: { keepScreenOn: boolean }): void;
  getAppBaseInfo?(): { SDKVersion?: string };
  getDeviceInfo?(): DeviceInfo;
  getWindowInfo?(): WindowInfo;
  /** What runtimes without the two above have. */
  getSystemInfoSync?(): SystemInfo;
  /** The runtime's own menu, which covers a corner of the game. */
  getMenuButtonBoundingClientRect?(): { bottom: number };
  getLaunchOptionsSync?(): LaunchOptions | undefined;
  getEnterOptionsSync?(): LaunchOptions | undefined;
  onShow?(listener: () => void): void;
  onHide?(listener: () => void): void;
}

const surroundings = globalThis as { wx?: WechatRuntime };

export const isInWechat = (): boolean => !!surroundings.wx;

/** Has no functions outside the mini game, where a build for it can be previewed. */
export const wechat = (): WechatRuntime => surroundings.wx ?? {};
