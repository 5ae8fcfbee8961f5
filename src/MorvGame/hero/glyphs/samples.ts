/*
 * Gives three glyph screens their sample parameters; the upgrade screen takes glyph row 2.
 */
import { lineupConfig } from '#main/tables/initConfig';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  lineupUpgrade: { params: () => lineupConfig.GetConfig(2) },
  lineupSynthetic: {},
  lineupmain: {},
};
