import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';
import type { Good } from '#bundles/excel/things/goods';
import { Item } from '#main/player/items/Item';

/** Main task kinds; "{val}" is the target count. Features advance a task by its kind number. */
const kinds: Readonly<Record<number, readonly [cn: string, en: string, item: Good, count: number]>> = {
  1: ['通关主线第{val}关', 'Clear stage {val}', 'diamonds', 20],
  2: ['累计领取{val}个关卡宝箱', 'Open {val} stage {val|chest|chests}', 'coins', 500],
  3: ['解锁技能滚木', 'Unlock Rolling Log', 'scrolls', 5],
  4: ['解锁技能脉冲激光', 'Unlock Pulsed Laser', 'scrolls', 5],
  5: ['解锁技能聚焦激光', 'Unlock Focusing Laser', 'scrolls', 10],
  6: ['技能累计升级{val}次', 'Upgrade spells {val|once|# times}', 'scrolls', 5],
  7: ['刷新战斗卡牌{val}次', 'Refresh battle cards {val|once|# times}', 'diamonds', 20],
  8: ['一局战斗中为同一技能选{val}张卡', 'In one battle, pick {val} cards for the same spell', 'scrolls', 5],
  9: ['装备累计强化{val}次', 'Enhance gear {val|once|# times}', 'drawings', 5],
  10: ['在商城购买金币', 'Buy coins in the shop', 'coins', 2000],
  11: ['补充体力{val}次', 'Refill energy {val|once|# times}', 'diamonds', 20],
  12: ['扫荡获得{val}张卷轴', 'Win {val} scrolls in sweeps', 'scrolls', 5],
  13: ['扫荡获得{val}张图纸', 'Win {val} blueprints in sweeps', 'drawings', 5],
  14: ['从商城宝箱获得装备{val}件', 'Draw {val|# piece|# pieces} of gear from chests', 'gemKeys', 2],
  15: ['扫荡获得装备{val}件', 'Win {val|# piece|# pieces} of gear in sweeps', 'drawings', 5],
  16: ['合成装备{val}次', 'Combine gear {val|once|# times}', 'drawings', 8],
  17: ['解锁炼金坊', 'Unlock the Alchemy Lab', 'coins', 3000],
  18: ['解锁卷轴坊', 'Unlock the Scriptorium', 'scrolls', 10],
  19: ['解锁图纸坊', 'Unlock the Drafting Room', 'drawings', 10],
  20: ['解锁宝石坊', 'Unlock the Gem Cutter', 'gems', 2],
  21: ['领取巡逻奖励', 'Collect patrol rewards', 'coins', 2000],
  22: ['收取炼金坊', 'Collect from the Alchemy Lab', 'coins', 3000],
  23: ['扫荡获得{val}金币', 'Win {val} coins in sweeps', 'coins', 2000],
  24: ['收取卷轴坊', 'Collect from the Scriptorium', 'scrolls', 10],
  25: ['收取图纸坊', 'Collect from the Drafting Room', 'drawings', 10],
  26: ['镶嵌宝石{val}颗', 'Socket {val|# gem|# gems}', 'gemKeys', 1],
  27: ['收取宝石坊', 'Collect from the Gem Cutter', 'gems', 2],
  28: ['从商城宝箱获得宝石{val}颗', 'Draw {val|# gem|# gems} from chests', 'gemKeys', 2],
  29: ['扫荡获得宝石{val}颗', 'Win {val|# gem|# gems} in sweeps', 'gems', 1],
  30: ['合成宝石{val}次', 'Combine gems {val|once|# times}', 'gems', 2],
  31: ['解锁技能雷击', 'Unlock Lightning Strike', 'scrolls', 5],
  32: ['分解装备{val}次', 'Dismantle gear {val|once|# times}', 'shards', 10],
  33: ['洗练装备{val}次', 'Refine gear {val|once|# times}', 'washing', 5],
  34: ['装备部位总等级达到{val}级', 'Raise your gear slots to {val} levels in all', 'drawings', 8],
  35: ['符文法阵累计升级{val}次', 'Upgrade the circle {val|once|# times}', 'circleShards', 30],
  36: ['符文法阵提升{val}级', 'Raise the circle by {val|# level|# levels}', 'circleShards', 30],
  37: ['装备部位累计提升{val}级', 'Raise gear slots by {val|# level|# levels}', 'drawings', 8],
  38: ['挑战深渊', 'Enter the Abyss', 'wallStones', 20],
  39: ['深渊到达第{val}层', 'Reach floor {val} of the Abyss', 'wallRunes', 5],
  40: ['完成联合守卫{val}次', 'Finish {val} team {val|raid|raids}', 'diamonds', 50],
  41: ['挑战封魔之地', 'Fight in the Sealed Land', 'circleShards', 20],
  42: ['城墙累计升级{val}次', 'Upgrade the wall {val|once|# times}', 'wallStones', 20],
  43: ['挑战主线关卡{val}次', 'Fight {val|# stage battle|# stage battles}', 'coins', 1000],
  44: ['升级炼金坊', 'Upgrade the Alchemy Lab', 'coins', 3000],
  45: ['点关卡的“？”查看怪物', "Tap a stage's ? to see a monster", 'diamonds', 20],
  46: ['技能等级累计提升{val}级', 'Raise your spells by {val|# level|# levels}', 'scrolls', 5],
  47: ['完成联合守卫·难度2 {val}次', 'Finish {val} team {val|raid|raids} of difficulty 2', 'diamonds', 50],
  48: ['完成联合守卫·难度5 {val}次', 'Finish {val} team {val|raid|raids} of difficulty 5', 'diamonds', 80],
  49: ['完成联合守卫·难度10 {val}次', 'Finish {val} team {val|raid|raids} of difficulty 10', 'diamonds', 120],
};

/** For the city's strip, where the full name is too long. */
const shortNames: Readonly<Record<string, Text>> = {
  2: text('打开{val}个关卡宝箱', 'Open {val} stage {val|chest|chests}'),
  7: text('刷新战斗卡牌{val}次', 'Refresh cards {val|once|# times}'),
  8: text('同一技能选{val}张卡', 'Pick {val} cards of a spell'),
  14: text('从宝箱获得{val}件装备', 'Get {val|gear from a chest|# pieces of gear}'),
  19: text('解锁图纸坊', 'Unlock Drafting Room'),
  22: text('收取炼金坊', 'Collect at Alchemy Lab'),
  28: text('从宝箱获得{val}颗宝石', 'Get {val|# gem from a chest|# gems from chests}'),
  35: text('法阵累计升级{val}次', 'Upgrade circle {val|once|# times}'),
  39: text('深渊到达第{val}层', 'Reach Abyss floor {val}'),
  41: text('挑战封魔之地', 'Enter the Sealed Land'),
  42: text('城墙累计升级{val}次', 'Upgrade wall {val|once|# times}'),
  45: text('点“？”查看怪物', 'Look up a monster'),
};

const maintasktypeTable = table(
  'Maintasktype',
  Object.entries(kinds).map(([kind, [cn, en, item, count]]) => {
    const taskname = text(cn, en);
    const TaskShortName = shortNames[kind] ?? taskname;
    return { _id: kind, taskname, TaskShortName, Reward: [{ id: Item[item], count }] };
  }),
);

export default maintasktypeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Maintasktype: ColumnsOf<typeof maintasktypeTable>;
  }
}
