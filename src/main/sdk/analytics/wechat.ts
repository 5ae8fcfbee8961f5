interface LaunchOptions {
  query?: Readonly<Record<string, unknown>>;
}

interface SystemInfo {
  model?: string;
  brand?: string;
  system?: string;
  version?: string;
}

interface WechatRuntime {
  getLaunchOptionsSync?(): LaunchOptions | undefined;
  getEnterOptionsSync?(): LaunchOptions | undefined;
  getSystemInfoSync?(): SystemInfo | undefined;
  onShow?(listener: () => void): void;
  onHide?(listener: () => void): void;
}

/** Returns undefined outside the mini-game runtime. */
export const wechat = (): WechatRuntime | undefined => (globalThis as { wx?: WechatRuntime }).wx;

/** Returns a parameter of the link or ad that opened the mini game, or "". */
export function launchParameter(name: string): string {
  try {
    const options = wechat()?.getLaunchOptionsSync?.() ?? wechat()?.getEnterOptionsSync?.();
    return String(options?.query?.[name] ?? '');
  } catch {
    return '';
  }
}

/** Returns undefined if the runtime can't describe the device. */
export function wechatSystem(): SystemInfo | undefined {
  try {
    return wechat()?.getSystemInfoSync?.();
  } catch {
    return undefined;
  }
}
