import { lastLevel } from '#bundles/excel/balance';
import { curve, table } from '#bundles/excel/table';
import { wavesIn } from '#bundles/excel/world/waves';

export default table(
  'LevelWaves',
  curve(1, lastLevel, (level) =>
    wavesIn(level).map(({ wave, ...row }) => ({
      _id: `${level}_${wave}`,
      id: `${level}_${wave}`,
      level,
      wave,
      value: wave > 12 && level > 4 ? 2 : 1,
      ...row,
    })),
  ).flat(),
);
