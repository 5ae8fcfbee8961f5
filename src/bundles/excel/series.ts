import { type Text, text } from '#bundles/excel/table';

/** The six skill series, in the order of their numbers from 1. */
export const seriesNames: readonly Text[] = [
  text('奥术', 'Arcane'),
  text('火系', 'Fire'),
  text('冰系', 'Ice'),
  text('电系', 'Electric'),
  text('风系', 'Wind'),
  text('物理', 'Physical'),
];

/** The same by the names that attribute keys end with. */
export const seriesKeys = ['arcane', 'fire', 'ice', 'electric', 'wind', 'physica'] as const;
