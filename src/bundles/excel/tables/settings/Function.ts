/*
 * Builds the "Function" table, which gives every unlockable feature a bilingual name and
 * description, the value at which it opens and a diamond reward. The opening value isn't written
 * here: the first element of a tuple is the key looked up in `unlocks`. Ids and rewards both come
 * from a tuple's position in the list.
 */
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { unlocks } from '#bundles/excel/tables/settings/Config';
import { gives } from '#bundles/excel/things/goods';

/** Feature unlocks, each with a reward. */
const features = [
  ['Equipment_Unlock', '装备', 'Gear', '穿戴和强化装备，提升攻击力。', 'Wear gear and enhance it.'],
  ['Shop_Unlock', '商城', 'Shop', '宝箱、资源和每日特惠。', 'Chests, resources and daily offers.'],
  ['Gem_System_Unlock', '宝石', 'Gems', '镶嵌宝石，改变你的战斗方式。', 'Gems change the way you fight.'],
  ['Wall_Open', '城墙', 'The Wall', '加固城墙，解锁守城技能。', 'Level up the wall and unlock its skills.'],
  ['TeamRaid_unlock', '联合守卫', 'Team Raid', '和朋友一起守城。', 'Hold the wall with a friend.'],
  ['Abyss_Open_Levels', '深渊挑战', 'The Abyss', '层层深入，挑战极限。', 'Go deeper, floor by floor.'],
  ['phatom_open', '封魔之地', 'The Sealed Land', '每天迎战一位新首领。', 'Beat a new boss every day.'],
  ['Lineup_open', '雕纹', 'Glyphs', '让喜欢的技能开局就位。', 'Start battles with the spells you like.'],
  ['Hero_Unlock', '英雄', 'Heroes', '招募英雄，助你一臂之力。', 'Call heroes to fight beside you.'],
] as const;

const PASSED_LEVEL = 1;

/**
 * The index drives `_id` and `reward`: the first feature gets id 1 and 20 diamonds, the ninth id 9
 * and 20 + 10 * 8 = 100. Inserting or reordering a tuple therefore renumbers the later features
 * and changes their rewards; append to keep them stable.
 */
const functionTable = table(
  'Function',
  features.map(([setting, cn, en, cnAbout, enAbout], i) => ({
    _id: i + 1,
    name: text(cn, en),
    desc: text(cnAbout, enAbout),
    type: PASSED_LEVEL,
    integerValue: unlocks[setting],
    reward: gives({ diamonds: 20 + 10 * i }),
  })),
);

export default functionTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Function: ColumnsOf<typeof functionTable>;
  }
}
