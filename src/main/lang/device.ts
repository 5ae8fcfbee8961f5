interface DeviceInfo {
  brand?: string;
  model?: string;
  system?: string;
}

/** Globals of the host runtimes the game may run in. */
interface Surroundings {
  wx?: { getDeviceInfo?(): DeviceInfo; getSystemInfoSync?(): DeviceInfo };
  navigator?: { userAgent?: string };
}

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

/** Returns the device's brand, model and OS, where the runtime provides them. */
export function deviceDescription(): string {
  const { wx, navigator } = globalThis as Surroundings;
  const parts = [
    ...guarded(() => {
      const info = wx?.getDeviceInfo?.() ?? wx?.getSystemInfoSync?.();
      return [info?.brand, info?.model, info?.system];
    }),
    ...guarded(() => [navigator?.userAgent]),
  ];
  return parts.filter(Boolean).join(' ');
}

/** Returns true for devices known to render the game's fonts incorrectly. */
export function needsDefaultFont(description: string): boolean {
  const device = description.toUpperCase();
  if (MODELS_WITH_BROKEN_FONTS.some((model) => device.includes(model))) return true;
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
