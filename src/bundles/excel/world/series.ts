import { type Text, text } from '#bundles/excel/table';

/** The six skill series, in the order of their numbers from 1. */
export const seriesNames = [
  text('奥术', 'Arcane'),
  text('火系', 'Fire'),
  text('冰系', 'Ice'),
  text('电系', 'Electric'),
  text('风系', 'Wind'),
  text('物理', 'Physical'),
] as const;

/** The same by the names that attribute keys end with. */
export const seriesKeys = ['arcane', 'fire', 'ice', 'electric', 'wind', 'physica'] as const;

/** And by the harm that they do. */
export const harmNames: readonly Text[] = [
  text('奥术', 'Arcane'),
  text('火焰', 'Fire'),
  text('寒冰', 'Ice'),
  text('雷电', 'Lightning'),
  text('风系', 'Wind'),
  text('物理', 'Physical'),
];

/** Their signs among the pictures of affixes. */
export const seriesIcons = [
  'magic-swirl',
  'burning-embers',
  'snowflake-2',
  'lightning-trio',
  'whirlwind',
  'stone-sphere',
] as const;
