/*
 * Describes sample openings of two screens, one with parameters built on demand.
 */
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  playerHead: { alone: true },
  playerHeadKInfo: { params: () => ['2006', { x: 0, y: 0 }] },
};
