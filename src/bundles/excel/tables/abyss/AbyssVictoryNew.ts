/*
 * Even layers add wall runes to the diamonds, odd ones scrolls. Layer 4 gives 20 diamonds and 6
 * wall runes, layer 10 gives 100 diamonds and 12 wall runes.
 */
import { type ColumnsOf, curve, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** First-clear rewards of a layer. The ten rows repeat. */
const abyssVictoryNewTable = table(
  'AbyssVictoryNew',
  curve(1, 10, (layer) => ({
    _id: layer,
    reward: gives({
      diamonds: layer === 10 ? 100 : 20,
      ...(layer % 2 === 0 ? { wallRunes: 2 + layer } : { scrolls: 2 + layer }),
    }),
  })),
);

export default abyssVictoryNewTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AbyssVictoryNew: ColumnsOf<typeof abyssVictoryNewTable>;
  }
}
