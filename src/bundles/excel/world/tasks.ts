/*
 * Builds the rows of the task tables and their bilingual descriptions from one shared set of
 * wordings. The wordings leave here in two forms: as templates whose placeholder is renamed for a
 * table that supplies the count itself, or as finished text with the count filled in. Rows for
 * regular tasks use the finished form. Their ids, like those of the point boxes, come from list
 * position starting at 1, so reordering or inserting an entry renumbers those after it. The third
 * box, for example, gets id 3 and needs 60 points.
 */
import { column, type Text, text } from '#bundles/excel/table';
import type { Good } from '#bundles/excel/things/goods';
import type { Stack } from '#bundles/excel/things/items';
import { fillPlaces } from '#main/lang/fillPlaces';
import { Item } from '#main/player/items/Item';

/**
 * Task kinds, shared by all events. The number also selects the city page that the task links to. "{val}" is the
 * target count.
 */
const kinds: Readonly<Record<number, readonly [cn: string, en: string]>> = {
  1: ['开启宝箱{val}次', 'Open {val} shop {val|chest|chests}'],
  2: ['挑战主线关卡{val}次', 'Fight {val|# stage battle|# stage battles}'],
  3: ['合成宝石{val}次', 'Combine gems {val|once|# times}'],
  4: ['击败怪物{val}个', 'Defeat {val|# monster|# monsters}'],
  5: ['强化装备{val}次', 'Enhance gear {val|once|# times}'],
  6: ['挑战深渊{val}次', 'Enter the Abyss {val|once|# times}'],
  7: ['分解装备{val}件', 'Dismantle {val|# piece|# pieces} of gear'],
  8: ['洗练装备{val}次', 'Refine gear {val|once|# times}'],
  9: ['领取巡逻奖励{val}次', 'Collect {val} patrol {val|reward|rewards}'],
  10: ['消耗钻石{val}颗', 'Spend {val|# diamond|# diamonds}'],
  11: ['快速扫荡{val}次', 'Use Quick Sweep {val|once|# times}'],
  12: ['补充体力{val}次', 'Refill energy {val|once|# times}'],
  14: ['挑战封魔之地{val}次', 'Fight in the Sealed Land {val|once|# times}'],
  15: ['完成联合守卫{val}次', 'Finish {val} team {val|raid|raids}'],
  17: ['在资源商城购买{val}次', 'Buy {val|# thing|# things} in the Resource Store'],
  702: ['通关主线第{val}关', 'Clear stage {val}'],
  705: ['完成每日任务{val}个', 'Finish {val} daily {val|task|tasks}'],
  706: ['玩家等级达到{val}级', 'Reach player level {val}'],
  709: ['扫荡关卡{val}次', 'Sweep {val|# stage|# stages}'],
  710: ['从商城宝箱获得装备{val}件', 'Draw {val|# piece|# pieces} of gear from chests'],
  712: ['从商城宝箱获得宝石{val}颗', 'Draw {val|# gem|# gems} from chests'],
  714: ['深渊到达第{val}层', 'Reach floor {val} of the Abyss'],
  715: ['装备部位总等级达到{val}级', 'Raise your gear slots to {val} levels in all'],
  716: ['升级技能{val}次', 'Upgrade spells {val|once|# times}'],
  717: ['消耗体力{val}点', 'Spend {val} energy'],
  719: ['镶嵌宝石{val}颗', 'Socket {val|# gem|# gems}'],
};

/** The texts of all kinds, with the given placeholder for the target count. */
export const taskTexts = (place: string): { _id: number; taskDesc: Text }[] =>
  Object.entries(kinds).map(([kind, words]) => {
    // The search text leaves out the closing brace so that plural forms are renamed too: with
    // `count` as the place, "{val|once|# times}" becomes "{count|once|# times}".
    const [cn, en] = words.map((each) => each.replaceAll('{val', `{${place}`));
    // Object keys come back as strings, so the kind is turned into a number again.
    return { _id: Number(kind), taskDesc: text(cn!, en!) };
  });

/**
 * The kind needs an entry in `kinds`, whose numbers have gaps: 13, for instance, throws at the
 * destructuring.
 */
export function taskText(kind: number, count: number): Text {
  const [cn, en] = kinds[kind]!;
  return text(fillPlaces(cn, { val: count }), fillPlaces(en, { val: count }));
}

/**
 * `item` is a key of `Item`, resolved to its id when the reward is built.
 */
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
