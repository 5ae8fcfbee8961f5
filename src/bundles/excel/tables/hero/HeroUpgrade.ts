import { round2 } from '#bundles/excel/balance';
import { curve, table } from '#bundles/excel/table';

export default table(
  'HeroUpgrade',
  curve(1, 160, (level) => ({
    _id: level,
    coinCost: round2(200 * 1.035 ** (level - 1)),
    itemCost: 2 + Math.floor(level / 4),
  })),
);
