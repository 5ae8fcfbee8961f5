/*
 * Builds one helpful modifier per series, numbered from 1, and two that strengthen the boss, 101
 * and 102. LimitRankingType refers to these ids as strings, so they must change together. The
 * percentages in the texts are written by hand: +80% repeats the value 0.8, and 30% the speed 0.3.
 */
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { seriesIcons, seriesNames } from '#bundles/excel/world/series';

/** Modifiers of a ranked challenge; `type` 3 helps the player. */
const limitRankingBuffTable = table('LimitRankingBuff', [
  ...seriesNames.map(({ cn, en }, i) => ({
    _id: String(i + 1),
    type: 3,
    icon: seriesIcons[i],
    desc: text(`${cn}技能对首领伤害+80%`, `${en} spells deal 80% more damage to the boss`),
    buff: [{ id: 1001, series: i + 1, value: 0.8 }],
  })),
  {
    _id: '101',
    type: 0,
    icon: 'shielded',
    desc: text('首领登场时带有3层护盾', 'The boss arrives with a shield against 3 hits'),
    buff: [{ id: 2009, value: 3 }],
  },
  {
    _id: '102',
    type: 0,
    icon: 'swift',
    desc: text('首领移动速度提高30%', 'The boss moves 30% faster'),
    buff: [{ id: 3012, speed: 0.3 }],
  },
]);

export default limitRankingBuffTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LimitRankingBuff: ColumnsOf<typeof limitRankingBuffTable>;
  }
}
