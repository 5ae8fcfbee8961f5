import { column, type Text, text } from '#bundles/excel/table';
import type { Good } from '#bundles/excel/things/goods';
import type { Stack } from '#bundles/excel/things/items';
import { Item } from '#main/player/items/Item';

/**
 * Task kinds, shared by all events. The number also selects the city page that the task links to; "#" is the
 * target count, and "[# chest|# chests]" the words that fit it.
 */
const kinds: Readonly<Record<number, readonly [cn: string, en: string]>> = {
  1: ['开启宝箱#次', 'Open # shop [chest|chests]'],
  2: ['挑战主线关卡#次', 'Fight in [# stage|# stages]'],
  3: ['合成宝石#次', 'Combine gems [once|# times]'],
  4: ['击败怪物#个', 'Defeat [# monster|# monsters]'],
  5: ['强化装备#次', 'Enhance gear [once|# times]'],
  6: ['挑战深渊#次', 'Enter the Abyss [once|# times]'],
  7: ['分解装备#件', 'Dismantle [# piece|# pieces] of gear'],
  8: ['洗炼装备#次', 'Refine gear [once|# times]'],
  9: ['领取巡逻奖励#次', 'Collect # patrol [reward|rewards]'],
  10: ['消耗钻石#颗', 'Spend [# diamond|# diamonds]'],
  11: ['快速巡逻#次', 'Use Quick Sweep [once|# times]'],
  12: ['补充体力#次', 'Refill energy [once|# times]'],
  14: ['挑战封魔之地#次', 'Fight in the Sealed Land [once|# times]'],
  15: ['完成联合守卫#次', 'Finish # team [raid|raids]'],
  17: ['在资源商城购买#次', 'Buy [# thing|# things] in the Resource Store'],
  702: ['通关主线第#关', 'Clear stage #'],
  705: ['完成每日任务#个', 'Finish # daily [task|tasks]'],
  706: ['玩家等级达到#级', 'Reach player level #'],
  709: ['扫荡关卡#次', 'Sweep [# stage|# stages]'],
  710: ['从商店宝箱获得装备#件', 'Draw [# piece|# pieces] of gear from chests'],
  712: ['从商店宝箱获得宝石#颗', 'Draw [# gem|# gems] from chests'],
  714: ['深渊到达第#层', 'Reach floor # of the Abyss'],
  715: ['装备部位总等级达到#级', 'Raise your gear slots to # levels in all'],
  716: ['升级技能#次', 'Upgrade spells [once|# times]'],
  717: ['消耗体力#点', 'Spend # energy'],
  719: ['镶嵌宝石#颗', 'Socket [# gem|# gems]'],
};

/** Inserts the target count, or its placeholder, into a description. */
export const filledIn = ([cn, en]: readonly [cn: string, en: string], count: number | `{${string}}`): Text =>
  text(
    cn.replace('#', String(count)),
    en.replace(/\[(.+)\|(.+)\]|#/g, (place, one: string, many: string) => {
      if (place === '#') return String(count);
      if (typeof count === 'string') return `${count.slice(0, -1)}|${one}|${many}}`;
      return (count === 1 ? one : many).replace('#', String(count));
    }),
  );

/** The texts of all kinds, with the given placeholder for the target count. */
export const taskTexts = (place: string): { _id: number; taskDesc: Text }[] =>
  Object.entries(kinds).map(([kind, words]) => ({
    _id: Number(kind),
    taskDesc: filledIn(words, `{${place}}`),
  }));

export const taskText = (kind: number, count: number): Text => filledIn(kinds[kind]!, count);

type Task = readonly [kind: number, count: number, points: number, item: Good, amount: number];

/** Daily or weekly tasks. `points` is the name of the column for their points. */
export const regularTasks = <Points extends string>(taskName: Text, points: Points, tasks: readonly Task[]) =>
  tasks.map(([kind, count, worth, item, amount], i) => ({
    _id: i + 1,
    taskType: kind,
    taskCondition: count,
    taskName,
    taskDesc: taskText(kind, count),
    taskReward: [{ id: Item[item], count: amount }],
    ...column(points, worth),
  }));

/** The boxes unlocked by task points, one per twenty points. */
export const pointBoxes = (...boxes: Stack[][]) =>
  boxes.map((box, i) => ({ _id: i + 1, activityValue: 20 * (i + 1), rewards: box }));
