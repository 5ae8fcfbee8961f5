import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { slotNames, slots } from '#bundles/excel/things/gear';

/** The second part of a gem's name, which identifies the slot it fits. */
const gemNameTable = table(
  'GemName',
  slots.map((slot) => {
    const { cn, en } = slotNames[slot]!;
    return { _id: slot, gemIcon: text(`${cn}宝石`, `${en} Gem`) };
  }),
);

export default gemNameTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GemName: ColumnsOf<typeof gemNameTable>;
  }
}
