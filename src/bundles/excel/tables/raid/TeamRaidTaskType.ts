/*
 * Holds the wording for each task type that TeamRaidTaskList uses, with placeholders for the
 * task's own values.
 */
import { type ColumnsOf, table, text } from '#bundles/excel/table';

/**
 * Type 102 starts at 1, hence its singular form. Type 105 spells out its 100, because `val` holds
 * the boss's id there.
 */
const teamRaidTaskTypeTable = table('TeamRaidTaskType', [
  { _id: '101', desc: text('通关联合守卫难度{val}', 'Win a team raid of difficulty {val}') },
  { _id: '102', desc: text('组队通关联合守卫{val}次', 'Win {val} team {val|raid|raids} with a partner') },
  { _id: '103', desc: text('消耗{val}张组队券', 'Spend {val|# raid ticket|# raid tickets}') },
  { _id: '104', desc: text('在联合守卫中击杀{val}个怪物', 'Beat {val} monsters in team raids') },
  { _id: '105', desc: text('在联合守卫中击败{bossname}100次', 'Beat {bossname} 100 times') },
  { _id: '106', desc: text('在“{buffname}”下完成联合守卫', 'Win under “{buffname}”') },
]);

export default teamRaidTaskTypeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    TeamRaidTaskType: ColumnsOf<typeof teamRaidTaskTypeTable>;
  }
}
