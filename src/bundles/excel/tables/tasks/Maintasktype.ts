import { type ColumnsOf, table } from '#bundles/excel/table';
import { filledIn, rewards } from '#bundles/excel/world/tasks';

/** Main task kinds; "#" is the target count. Features advance a task by its kind number. */
const kinds: Readonly<Record<number, readonly [cn: string, en: string, item: string, count: number]>> = {
  1: ['通关主线第#关', 'Clear campaign level #', '10001', 20],
  2: ['领取#个关卡宝箱', 'Open # level chests', '10002', 500],
  6: ['升级技能#次', 'Raise skills # times', '90000', 5],
  7: ['刷新战斗卡牌#次', 'Refresh battle cards # times', '10001', 20],
  8: ['单局集齐同一技能#张卡', 'Take # cards of one skill in a battle', '90000', 5],
  9: ['强化装备#次', 'Strengthen equipment # times', '40000', 5],
  10: ['在金币商城兑换#次', 'Buy coins # times', '10002', 2000],
  12: ['扫荡获得#张卷轴', 'Sweep for # scrolls', '90000', 5],
  16: ['合成装备#次', 'Merge equipment # times', '40000', 8],
  17: ['解锁炼金坊', 'Open the Alchemy', '10002', 3000],
  18: ['解锁卷轴坊', 'Open the Scriptorium', '90000', 10],
  19: ['解锁图纸坊', 'Open the Drawing Room', '40000', 10],
  20: ['解锁宝石坊', 'Open the Gem Cutter', '50000', 2],
  21: ['领取巡逻奖励#次', 'Collect # patrol rewards', '10002', 2000],
  22: ['收取炼金坊#次', 'Collect from the Alchemy # times', '10002', 3000],
  26: ['镶嵌宝石#颗', 'Inlay # gems', 'Gbox1', 1],
  28: ['开启宝石宝箱#次', 'Open # gem chests', 'Gbox1', 2],
  30: ['合成宝石#次', 'Merge gems # times', '50000', 2],
  32: ['分解装备#次', 'Dismantle equipment # times', 'EqptShard', 10],
  33: ['洗炼装备#次', 'Wash equipment # times', '60001', 5],
  35: ['升级符文法阵#次', 'Raise the rune circle # times', 'FZSP1', 30],
  38: ['挑战深渊#次', 'Enter the abyss # times', 'wallup', 20],
  39: ['深渊到达第#层', 'Reach layer # of the abyss', 'wallskillup', 5],
  40: ['完成组队挑战#次', 'Finish # team raids', '10001', 50],
  42: ['升级城墙#次', 'Raise the wall # times', 'wallup', 20],
  45: ['查看#次怪物图鉴', 'Look up # monsters', '10001', 20],
};

const maintasktypeTable = table(
  'Maintasktype',
  Object.entries(kinds).map(([kind, [cn, en, item, count]]) => {
    const name = filledIn([cn, en], '{val}');
    return { _id: kind, taskname: name, TaskShortName: name, Reward: rewards(item, count) };
  }),
);

export default maintasktypeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Maintasktype: ColumnsOf<typeof maintasktypeTable>;
  }
}
