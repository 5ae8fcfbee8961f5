/*
 * Gathers what the runtimes reveal about the device into one string and decides from such a string
 * whether the game's fonts must be avoided. Every source is read through `guarded`, so one that
 * throws adds nothing and the others still count.
 */
import { nativeShell } from '#main/sdk/nativeBridge';
import { wechat } from '#main/sdk/wechat/runtime';

const MODELS_WITH_BROKEN_FONTS = [
  'ELE-AL00',
  'ELE-TL00',
  'ELE-L09',
  'ELE-L29',
  'ELE-L04',
  'VOG-AL00',
  'VOG-TL00',
  'VOG-L29',
  'VOG-L09',
  'SEA-AL00',
  'SEA-TL10',
];

const ANDROID_PROPERTIES = ['ro.product.model', 'ro.product.brand', 'ro.product.manufacturer'];

/** Returns the device's brand, model and OS, where the runtime provides them. */
export function deviceDescription(): string {
  const { navigator } = globalThis as { navigator?: { userAgent?: string } };
  const parts = [
    ...guarded(() => [nativeShell()?.getDeviceModel?.()]),
    ...guarded(() => [nativeShell()?.getDeviceManufacturer?.()]),
    ...guarded(() => {
      // The older call is used only if the first is missing or returns nothing.
      const info = wechat().getDeviceInfo?.() ?? wechat().getSystemInfoSync?.();
      return [info?.brand, info?.model, info?.system];
    }),
    ...ANDROID_PROPERTIES.flatMap((name) =>
      guarded(() => [nativeShell()?.callStaticMethod?.('android/os/SystemProperties', 'get', name, '')]),
    ),
    ...guarded(() => [navigator?.userAgent]),
  ];
  return parts.filter(Boolean).join(' ');
}

/** Returns true for devices known to render the game's fonts incorrectly. */
export function needsDefaultFont(description: string): boolean {
  const device = description.toUpperCase();
  if (MODELS_WITH_BROKEN_FONTS.some((model) => device.includes(model))) return true;
  // The word boundaries accept "HUAWEI P30 Pro" but not "HUAWEI P300". The brand is required
  // because other makers may use the same model number.
  return /HUAWEI|HONOR/.test(device) && /\bP30\b/.test(device);
}

/** Returns nothing if the runtime call throws. */
function guarded(read: () => (string | undefined)[]): (string | undefined)[] {
  try {
    return read();
  } catch {
    return [];
  }
}
