import { type ColumnsOf, curve, table } from '#bundles/excel/table';
import { anyScroll } from '#bundles/excel/things/scrolls';

/** First-clear rewards of a layer. The ten rows repeat. */
const abyssVictoryNewTable = table(
  'AbyssVictoryNew',
  curve(1, 10, (layer) => ({
    _id: layer,
    reward: [
      { id: '10001', count: layer === 10 ? 100 : 20 },
      layer % 2 === 0 ? { id: 'wallskillup', count: 2 + layer } : { id: anyScroll, count: 2 + layer },
    ],
  })),
);

export default abyssVictoryNewTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AbyssVictoryNew: ColumnsOf<typeof abyssVictoryNewTable>;
  }
}
