import { type Text, text } from '#bundles/excel/table';

/** The six skill series, ordered by number from 1. */
export const seriesNames = [
  text('奥术', 'Arcane'),
  text('火系', 'Fire'),
  text('冰系', 'Ice'),
  text('电系', 'Electric'),
  text('风系', 'Wind'),
  text('物理', 'Physical'),
] as const;

/** The series as suffixes of attribute keys. */
export const seriesKeys = ['arcane', 'fire', 'ice', 'electric', 'wind', 'physica'] as const;

/** The series as damage type names. */
export const harmNames: readonly Text[] = [
  text('奥术', 'Arcane'),
  text('火焰', 'Fire'),
  text('寒冰', 'Ice'),
  text('雷电', 'Lightning'),
  text('风系', 'Wind'),
  text('物理', 'Physical'),
];

/** The affix icons of a weakness to each series. */
export const seriesIcons = [
  'arcaneWeakness',
  'fireWeakness',
  'iceWeakness',
  'lightningWeakness',
  'windWeakness',
  'physicalWeakness',
] as const;
