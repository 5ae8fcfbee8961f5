import { type ColumnsOf, type Text, table } from '#bundles/excel/table';
import { sourceOf } from '#bundles/excel/things/itemSources';
import { items } from '#bundles/excel/things/items';

const itemTable = table(
  'Item',
  items.map((item) => ({
    _id: item.id,
    name: item.name,
    desc: item.about,
    source: item.source ?? sourceOf(item.id),
    type: item.kind,
    quality: item.quality,
    icon: `item_${item.id}`,
    itemType: item.opens ?? 1,
    itemReward: item.content,
    itemShow: item.hidden ? 1 : 0,
    isFragments: item.fragment ? 1 : 0,
    rare: item.rare ? 1 : 0,
  })),
);

export default itemTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Item: ColumnsOf<typeof itemTable> & {
      position?: number;
      hero_special?: number;
      /** 1 for a placeholder that stands for the scrolls of the skill being researched. */
      isSkillResearch?: number;
      /** Names of skill icons. */
      iconAuxiliary?: string[];
      /** 1 hides a box's contents. */
      itemInfo?: number;
      name1?: Text;
      description?: Text;
    };
  }
}
