import { BrowserStore, type KeyValueStore, MemoryStore } from '#engine/KeyValueStore';

interface NetworkInfo {
  onLine?: boolean;
  connection?: { type?: string };
}

const isBrowser = typeof document !== 'undefined';

/** Falls back to an in-memory store if the browser denies access to `localStorage`. */
function openStore(): KeyValueStore {
  try {
    if (isBrowser && globalThis.localStorage) return new BrowserStore(globalThis.localStorage);
  } catch {
    // Access denied.
  }
  return new MemoryStore();
}

export const storage: KeyValueStore = openStore();

export const storedKeys = (): string[] => storage.keys();

/** Where this client was built to run: "native", "wechat" or "bytedance", otherwise in a browser. */
const builtFor = import.meta.env?.VITE_PLATFORM;

/** The flags this client was built with. */
export const buildFlags: Readonly<Record<string, boolean>> = {
  NATIVE: builtFor === 'native',
  WECHAT: builtFor === 'wechat',
  BYTEDANCE: builtFor === 'bytedance',
  HTML5: isBrowser && !builtFor,
  EDITOR: false,
  PREVIEW: false,
  DEV: !isBrowser || !!import.meta.env?.DEV,
  DEBUG: !isBrowser || !!import.meta.env?.DEV,
};

const agent = globalThis.navigator?.userAgent ?? '';

/** Device information and services. Tests set the fields. */
export const system = {
  isBrowser,
  isNative: buildFlags.NATIVE,
  isMobile: /Android|iPhone|iPad|Mobile/i.test(agent),
  os: osOf(agent),
  /** "" if unknown. */
  osVersion: /(?:Android|OS(?: X)?|Windows NT) ([\d._]+)/.exec(agent)?.[1].replaceAll('_', '.') ?? '',
  platform: isBrowser ? 'web' : 'node',
  userAgent: agent,
  language: globalThis.navigator?.language ?? 'zh-CN',
  /** The page's URL including the query, or "" outside a browser. */
  get url(): string {
    return globalThis.location?.href ?? '';
  },
  openUrl(url: string): void {
    globalThis.open?.(url, '_blank', 'noopener');
  },
  /** 0: no network, 1: Wi-Fi or cable, 2: mobile data. Many browsers tell only whether there is one. */
  get networkType(): 0 | 1 | 2 {
    const { onLine, connection }: NetworkInfo = globalThis.navigator ?? {};
    if (!onLine) return 0;
    return connection?.type === 'cellular' ? 2 : 1;
  },
  /** Resolves to whether the text was copied to the clipboard. */
  async copyText(text: string): Promise<boolean> {
    try {
      await globalThis.navigator.clipboard.writeText(text);
      return true;
    } catch {
      return false;
    }
  },
  /** Quits the client, if the device allows it. */
  end(): void {
    globalThis.close?.();
  },
  /** Restarts the whole client. */
  restart(): void {
    globalThis.location?.reload();
  },
};

function osOf(userAgent: string): 'android' | 'ios' | 'windows' | 'macos' | 'linux' | 'unknown' {
  if (/Android/i.test(userAgent)) return 'android';
  if (/iPhone|iPad|iPod/i.test(userAgent)) return 'ios';
  if (/Windows/i.test(userAgent)) return 'windows';
  if (/Mac OS/i.test(userAgent)) return 'macos';
  return /Linux/i.test(userAgent) ? 'linux' : 'unknown';
}
