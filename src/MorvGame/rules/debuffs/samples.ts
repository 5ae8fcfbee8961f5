/*
 * Gives the debuff and mark prefabs, matched by path, one shared sample setting.
 */
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  'prefab/combat/debuff/*': { alone: true },
  'prefab/combat/mark/*': { alone: true },
};
