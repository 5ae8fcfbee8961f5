/*
 * Builds six rows, one for each damage series, that make the boss take 50% more damage from it.
 * One helper fills both languages and the effect from the series number, so `_id` runs from 201 to
 * 206.
 */
import { table, text } from '#bundles/excel/table';

/**
 * The English name is lowercased only in the description, where it stands in mid-sentence.
 */
const weakness = (series: number, cn: string, en: string, icon: string) => ({
  _id: String(200 + series),
  icon,
  name: text(`惧怕${cn}`, `Dreads ${en}`),
  desc: text(`受到的${cn}伤害提高{value}%`, `Takes {value}% more ${en.toLowerCase()} damage`),
  buffGrade1: [{ id: 1001, series, value: 0.5 }],
});

/** Where the visiting boss is weak: each day favours other skills. */
export default table('phatomdebuff', [
  weakness(1, '奥术', 'Arcane', 'magic-swirl'),
  weakness(2, '火焰', 'Fire', 'burning-embers'),
  weakness(3, '寒冰', 'Ice', 'snowflake-2'),
  weakness(4, '雷电', 'Lightning', 'lightning-trio'),
  weakness(5, '风系', 'Wind', 'whirlwind'),
  weakness(6, '物理', 'Physical', 'stone-sphere'),
]);
