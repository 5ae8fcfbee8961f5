/*
 * Turns each gem into a row that flags the slots it fits and spreads its values over quality
 * columns. A slot's flag goes by its position in slots, and a slot the gem doesn't fit yields
 * undefined, not 0.
 */
import { type ColumnsOf, numbered, type Text, table } from '#bundles/excel/table';
import { slots } from '#bundles/excel/things/gear';
import { gems } from '#bundles/excel/things/gems';

const STARTS_WITH_SKILL = 3;

const gemTable = table(
  'Gem',
  gems.map((gem) => ({
    _id: gem.id,
    ...numbered(
      'type',
      slots.map((slot) => (gem.fits.includes(slot) ? 1 : undefined)),
    ),
    type7: gem.startsWith ? STARTS_WITH_SKILL : 0,
    type8: gem.family,
    prefixdesc: gem.name,
    desc: gem.about,
    effectType: 1,
    weight: gem.weight,
    ...numbered('quality', gem.values),
  })),
);

export default gemTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Gem: ColumnsOf<typeof gemTable> & { desc2?: Text; exclusive?: string };
  }
}
