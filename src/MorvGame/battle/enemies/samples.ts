/*
 * Lists two battle prefabs, each flagged `alone`, as screen samples.
 */
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  'prefab/combat/FootShadow': { alone: true },
  'Widget/FloatingDigital': { alone: true },
};
