/*
 * Lists events by template id with their names. The rushes are written out by hand, while the
 * other rows come from id lists, so an id added to one of those gets its row here.
 */
import { darkmoonTemplates, researchTemplates, treasureTemplates } from '#bundles/excel/offers/events';
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';

/**
 * Without a detail name the event repeats its own name, and without a banner it gets 0, as the
 * research events do.
 */
const event = (_id: number, name: Text, detailName = name, banner = 0) => ({ _id, name, detailName, banner });

/**
 * Spread into event after the id, so the order must match its last three parameters.
 */
const stage = [text('关卡冲刺', 'Stage Rush'), text('关卡进度', 'Stage Progress'), 2] as const;
const power = [text('战力冲刺', 'Power Rush'), text('战力提升', 'Power Gain'), 3] as const;
const gems = [text('宝石冲刺', 'Gem Rush'), text('宝石积分', 'Gem Points'), 5] as const;

const activityTemplateTable = table('ActivityTemplate', [
  event(5010, ...stage),
  event(501001, ...stage),
  event(5020, ...power),
  event(502001, ...power),
  event(503001, ...gems),
  ...researchTemplates.map((id) => event(id, text('技能研究', 'Spell Research'))),
  ...treasureTemplates.map((id) => event(id, text('幸运宝藏', 'Lucky Treasure'))),
  ...darkmoonTemplates.map((id) => event(id, text('暗月马戏团', 'Darkmoon Faire'))),
]);

export default activityTemplateTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    ActivityTemplate: ColumnsOf<typeof activityTemplateTable>;
  }
}
