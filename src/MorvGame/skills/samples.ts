/*
 * Sets `alone` on the screen samples of bullet and effect prefabs.
 */
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  'prefab/combat/Bullet/*': { alone: true },
  'prefab/combat/effect/*': { alone: true },
};
