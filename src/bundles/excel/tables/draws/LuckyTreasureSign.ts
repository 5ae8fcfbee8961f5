import { signRows } from '#bundles/excel/offers/carnivals';
import { table } from '#bundles/excel/table';

export default table(
  'LuckyTreasureSign',
  signRows([
    [{ treasureKeys: 1 }, { treasureKeys: 3 }],
    [{ coins: 5000 }, { diamonds: 200 }],
    [{ treasureKeys: 1 }, { treasureKeys: 3 }],
    [{ scrolls: 10 }, { scrollChoices: 3 }],
    [{ treasureKeys: 1 }, { treasureKeys: 5 }],
    [{ gems: 1 }, { purpleGems: 1 }],
    [{ treasureKeys: 2 }, { crystals: 1 }],
  ]),
);
