import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';
import { buildings } from '#bundles/excel/tables/castle/Studio';
import type { Good } from '#bundles/excel/things/goods';
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';
import { Item } from '#main/player/items/Item';

type Kind = readonly [cn: string, en: string, item: Good, count: number];

const [alchemyLab, scriptorium, gemCutter, draftingRoom] = buildings;

/** Says where the building is and what it costs, since the player may never have seen that page. */
const opening = ([cn, en, , , , price]: (typeof buildings)[number], item: Good, count: number): Kind => [
  `在城堡的工坊花费${price}钻石解锁${cn}`,
  `Unlock the ${en} in the castle's Workshop for ${price} diamonds`,
  item,
  count,
];

/** "{val}" is the target count. */
const kinds: Readonly<Record<MainTaskType, Kind>> = {
  [MainTask.passLevel]: ['通关主线第{val}关', 'Clear stage {val}', 'diamonds', 20],
  [MainTask.levelChests]: ['累计领取{val}个关卡宝箱', 'Open {val} stage {val|chest|chests}', 'coins', 500],
  [MainTask.unlockRollingWood]: ['解锁技能滚木', 'Unlock Rolling Log', 'scrolls', 5],
  [MainTask.unlockPulsedLaser]: ['解锁技能脉冲激光', 'Unlock Pulsed Laser', 'scrolls', 5],
  [MainTask.unlockFocusingLaser]: ['解锁技能聚焦激光', 'Unlock Focusing Laser', 'scrolls', 10],
  [MainTask.spellLevels]: ['技能累计升级{val}次', 'Upgrade spells {val|once|# times}', 'scrolls', 5],
  [MainTask.cardRefreshes]: [
    '刷新战斗卡牌{val}次',
    'Refresh battle cards {val|once|# times}',
    'diamonds',
    20,
  ],
  [MainTask.cardsOfOneSpell]: [
    '一局战斗中为同一技能选{val}张卡',
    'In one battle, pick {val} cards for the same spell',
    'scrolls',
    5,
  ],
  [MainTask.gearLevels]: ['装备累计强化{val}次', 'Enhance gear {val|once|# times}', 'drawings', 5],
  [MainTask.coinPurchases]: ['在商城购买金币', 'Buy coins in the shop', 'coins', 2000],
  [MainTask.staminaRefills]: ['补充体力{val}次', 'Refill energy {val|once|# times}', 'diamonds', 20],
  [MainTask.sweptScrolls]: [
    '扫荡三星关卡获得{val}张卷轴',
    'Win {val} scrolls in sweeps of stages with three stars',
    'scrolls',
    5,
  ],
  [MainTask.sweptDrawings]: ['扫荡获得{val}张图纸', 'Win {val} blueprints in sweeps', 'drawings', 5],
  [MainTask.gearDraws]: [
    '从商城宝箱获得装备{val}件',
    'Draw {val|# piece|# pieces} of gear from chests',
    'gemKeys',
    2,
  ],
  [MainTask.sweptGear]: [
    '扫荡获得装备{val}件',
    'Win {val|# piece|# pieces} of gear in sweeps',
    'drawings',
    5,
  ],
  [MainTask.gearMerges]: ['合成装备{val}次', 'Combine gear {val|once|# times}', 'drawings', 8],
  [MainTask.openAlchemyLab]: opening(alchemyLab, 'coins', 3000),
  [MainTask.openScriptorium]: opening(scriptorium, 'scrolls', 10),
  [MainTask.openDraftingRoom]: opening(draftingRoom, 'drawings', 10),
  [MainTask.openGemCutter]: opening(gemCutter, 'gems', 2),
  [MainTask.patrolRewards]: ['领取巡逻奖励', 'Collect patrol rewards', 'coins', 2000],
  [MainTask.collectAlchemyLab]: ['收取炼金坊', 'Collect from the Alchemy Lab', 'coins', 3000],
  [MainTask.sweptCoins]: ['扫荡获得{val}金币', 'Win {val} coins in sweeps', 'coins', 2000],
  [MainTask.collectScriptorium]: ['收取卷轴坊', 'Collect from the Scriptorium', 'scrolls', 10],
  [MainTask.collectDraftingRoom]: ['收取图纸坊', 'Collect from the Drafting Room', 'drawings', 10],
  [MainTask.inlaidGems]: ['镶嵌宝石{val}颗', 'Socket {val|# gem|# gems}', 'gemKeys', 1],
  [MainTask.collectGemCutter]: ['收取宝石坊', 'Collect from the Gem Cutter', 'gems', 2],
  [MainTask.gemDraws]: ['从商城宝箱获得宝石{val}颗', 'Draw {val|# gem|# gems} from chests', 'gemKeys', 2],
  [MainTask.sweptGems]: ['扫荡获得宝石{val}颗', 'Win {val|# gem|# gems} in sweeps', 'gems', 1],
  [MainTask.gemMerges]: ['合成宝石{val}次', 'Combine gems {val|once|# times}', 'gems', 2],
  [MainTask.unlockLightningStroke]: ['解锁技能雷击', 'Unlock Lightning Strike', 'scrolls', 5],
  [MainTask.dismantledGear]: ['分解装备{val}次', 'Dismantle gear {val|once|# times}', 'shards', 10],
  [MainTask.gearWashes]: ['洗练装备{val}次', 'Refine gear {val|once|# times}', 'washing', 5],
  [MainTask.gearLevelsInAll]: [
    '装备部位总等级达到{val}级',
    'Raise your gear slots to {val} levels in all',
    'drawings',
    8,
  ],
  [MainTask.circleUpgrades]: [
    '符文法阵累计升级{val}次',
    'Upgrade the circle {val|once|# times}',
    'circleShards',
    30,
  ],
  [MainTask.circleLevels]: [
    '符文法阵提升{val}级',
    'Raise the circle by {val|# level|# levels}',
    'circleShards',
    30,
  ],
  [MainTask.gearLevelsRaised]: [
    '装备部位累计提升{val}级',
    'Raise gear slots by {val|# level|# levels}',
    'drawings',
    8,
  ],
  [MainTask.abyssRuns]: ['挑战深渊', 'Enter the Abyss', 'wallStones', 20],
  [MainTask.abyssLayer]: ['深渊到达第{val}层', 'Reach floor {val} of the Abyss', 'wallRunes', 5],
  [MainTask.raids]: ['完成联合守卫{val}次', 'Finish {val} team {val|raid|raids}', 'diamonds', 50],
  [MainTask.phantomFights]: ['挑战封魔之地', 'Fight in the Sealed Land', 'circleShards', 20],
  [MainTask.wallLevels]: ['城墙累计升级{val}次', 'Upgrade the wall {val|once|# times}', 'wallStones', 20],
  [MainTask.levelFights]: [
    '挑战主线关卡{val}次',
    'Fight {val|# stage battle|# stage battles}',
    'coins',
    1000,
  ],
  [MainTask.upgradeAlchemyLab]: ['升级炼金坊', 'Upgrade the Alchemy Lab', 'coins', 3000],
  [MainTask.viewMonster]: ['点关卡的“？”，再点一个怪物', "Tap a stage's ?, then a monster", 'diamonds', 20],
  [MainTask.spellLevelsRaised]: [
    '技能等级累计提升{val}级',
    'Raise your spells by {val|# level|# levels}',
    'scrolls',
    5,
  ],
  [MainTask.raidsOfDifficulty2]: [
    '完成联合守卫·难度2 {val}次',
    'Finish {val} team {val|raid|raids} of difficulty 2',
    'diamonds',
    50,
  ],
  [MainTask.raidsOfDifficulty5]: [
    '完成联合守卫·难度5 {val}次',
    'Finish {val} team {val|raid|raids} of difficulty 5',
    'diamonds',
    80,
  ],
  [MainTask.raidsOfDifficulty10]: [
    '完成联合守卫·难度10 {val}次',
    'Finish {val} team {val|raid|raids} of difficulty 10',
    'diamonds',
    120,
  ],
};

/** For the city's strip, where the full name is too long. */
const shortNames: Readonly<Record<string, Text>> = {
  [MainTask.levelChests]: text('打开{val}个关卡宝箱', 'Open {val} stage {val|chest|chests}'),
  [MainTask.cardRefreshes]: text('刷新战斗卡牌{val}次', 'Refresh cards {val|once|# times}'),
  [MainTask.cardsOfOneSpell]: text('同一技能选{val}张卡', 'Pick {val} cards of a spell'),
  [MainTask.sweptScrolls]: text('扫荡获得{val}张卷轴', 'Win {val} scrolls in sweeps'),
  [MainTask.gearDraws]: text('从宝箱获得{val}件装备', 'Get {val|gear from a chest|# pieces of gear}'),
  [MainTask.openAlchemyLab]: text('解锁炼金坊', 'Unlock the Alchemy Lab'),
  [MainTask.openScriptorium]: text('解锁卷轴坊', 'Unlock the Scriptorium'),
  [MainTask.openDraftingRoom]: text('解锁图纸坊', 'Unlock Drafting Room'),
  [MainTask.openGemCutter]: text('解锁宝石坊', 'Unlock the Gem Cutter'),
  [MainTask.collectAlchemyLab]: text('收取炼金坊', 'Collect at Alchemy Lab'),
  [MainTask.gemDraws]: text('从宝箱获得{val}颗宝石', 'Get {val|# gem from a chest|# gems from chests}'),
  [MainTask.circleUpgrades]: text('法阵累计升级{val}次', 'Upgrade circle {val|once|# times}'),
  [MainTask.abyssLayer]: text('深渊到达第{val}层', 'Reach Abyss floor {val}'),
  [MainTask.phantomFights]: text('挑战封魔之地', 'Enter the Sealed Land'),
  [MainTask.wallLevels]: text('城墙累计升级{val}次', 'Upgrade wall {val|once|# times}'),
  [MainTask.viewMonster]: text('点“？”，再点怪物', 'Look up a monster'),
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
