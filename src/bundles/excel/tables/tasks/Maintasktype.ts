import { type ColumnsOf, table } from '#bundles/excel/table';
import { filledIn, rewards } from '#bundles/excel/world/tasks';

/** Main task kinds; "#" is the target count. Features advance a task by its kind number. */
const kinds: Readonly<Record<number, readonly [cn: string, en: string, item: string, count: number]>> = {
  1: ['通关主线第#关', 'Clear level #', '10001', 20],
  2: ['累计领取#个关卡宝箱', 'Open level chests: #', '10002', 500],
  4: ['解锁技能脉冲激光', 'Unlock Pulsed Laser', '90000', 5],
  5: ['解锁技能聚焦激光', 'Unlock Focusing Laser', '90000', 10],
  6: ['技能累计升级#次', 'Skill upgrades: #', '90000', 5],
  7: ['刷新战斗卡牌#次', 'Redraw battle cards: #', '10001', 20],
  8: ['单局集齐同一技能#张卡', 'Take # cards of one skill in a battle', '90000', 5],
  9: ['装备累计强化#次', 'Gear upgrades: #', '40000', 5],
  10: ['在商店购买金币', 'Buy coins in the shop', '10002', 2000],
  12: ['扫荡获得#张卷轴', 'Sweep for # scrolls', '90000', 5],
  14: ['从商店宝箱获得装备#件', 'Draw gear from shop chests: #', 'Gbox1', 2],
  16: ['合成装备#次', 'Merge gear: #', '40000', 8],
  17: ['解锁炼金坊', 'Open the Alchemy', '10002', 3000],
  18: ['解锁卷轴坊', 'Open the Scriptorium', '90000', 10],
  19: ['解锁图纸坊', 'Open the Drawing Room', '40000', 10],
  20: ['解锁宝石坊', 'Open the Gem Cutter', '50000', 2],
  21: ['领取巡逻奖励', 'Collect the patrol', '10002', 2000],
  22: ['收取炼金坊', 'Collect the Alchemy', '10002', 3000],
  26: ['镶嵌宝石#颗', 'Inlay gems: #', 'Gbox1', 1],
  28: ['从商店宝箱获得宝石#颗', 'Draw gems from shop chests: #', 'Gbox1', 2],
  30: ['合成宝石#次', 'Merge gems: #', '50000', 2],
  32: ['分解装备#次', 'Dismantle gear: #', 'EqptShard', 10],
  33: ['洗炼装备#次', 'Refine gear: #', '60001', 5],
  35: ['符文法阵累计升级#次', 'Rune circle levels: #', 'FZSP1', 30],
  38: ['挑战深渊', 'Enter the abyss', 'wallup', 20],
  39: ['深渊到达第#层', 'Reach abyss layer #', 'wallskillup', 5],
  40: ['完成联合守卫#次', 'Finish team raids: #', '10001', 50],
  41: ['挑战封魔之地', 'Fight the phantom', 'FZSP1', 20],
  42: ['城墙累计升级#次', 'Wall upgrades: #', 'wallup', 20],
  45: ['查看怪物详情', 'Look up a monster', '10001', 20],
};

/** For the city's strip, where the full name is too long. */
const shortNames: Readonly<Record<string, readonly [cn: string, en: string]>> = {
  8: ['同一技能#张卡', '# cards of one skill'],
  14: ['宝箱装备#件', 'Gear from chests: #'],
  28: ['宝箱宝石#颗', 'Gems from chests: #'],
  35: ['法阵累计升级#次', 'Rune circle levels: #'],
};

const maintasktypeTable = table(
  'Maintasktype',
  Object.entries(kinds).map(([kind, [cn, en, item, count]]) => {
    const taskname = filledIn([cn, en], '{val}');
    const TaskShortName = filledIn(shortNames[kind] ?? [cn, en], '{val}');
    return { _id: kind, taskname, TaskShortName, Reward: rewards(item, count) };
  }),
);

export default maintasktypeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Maintasktype: ColumnsOf<typeof maintasktypeTable>;
  }
}
