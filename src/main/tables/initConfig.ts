/*
 * Declares the shared tables of static game data as module constants and starts them up.
 * `declared` receives a factory, not a finished table, and `initConfig` lets `renewDeclared` deal
 * with the declarations before it asks the store which tables are missing. Where a constructor is
 * given a name, that literal selects the table and, through the class's type parameter, the type
 * of the rows that lookups return. Simple tables use `ConfigsBase`, some that are searched by a
 * column use `SearchableConfigs` directly, and tables with lookups of their own have their own
 * class.
 */
import { AbyssBuffGradeConfigs } from '#main/tables/abyss/AbyssBuffGradeConfigs';
import { AbyssLevelsConfig } from '#main/tables/abyss/AbyssLevelsConfig';
import { LevelsConfigs } from '#main/tables/campaign/LevelsConfigs';
import { ExcelFactory } from '#main/tables/ExcelFactory';
import { EquipAttributeConfig } from '#main/tables/equipment/EquipAttributeConfig';
import { EquipBreakConfig } from '#main/tables/equipment/EquipBreakConfig';
import { GemConfig } from '#main/tables/equipment/GemConfig';
import { ActivityShopConfig } from '#main/tables/events/ActivityShopConfig';
import { CustomActivityShopConfig } from '#main/tables/events/CustomActivityShopConfig';
import { DarkmoonTaskConfig } from '#main/tables/events/DarkmoonTaskConfig';
import { DayTaskConfig } from '#main/tables/events/DayTaskConfig';
import { LanternRechargeConfig } from '#main/tables/events/LanternRechargeConfig';
import { LimitTimeChallengeConfig } from '#main/tables/events/LimitTimeChallengeConfig';
import { LimitTimeShopConfig } from '#main/tables/events/LimitTimeShopConfig';
import { LuckyTreasureTaskConfig } from '#main/tables/events/LuckyTreasureTaskConfig';
import { NianShopConfig } from '#main/tables/events/NianShopConfig';
import { RankRewardConfig } from '#main/tables/events/RankRewardConfig';
import { SkillResearchSelectRewardConfig } from '#main/tables/events/SkillResearchSelectRewardConfig';
import { TemplateRewardConfig } from '#main/tables/events/TemplateRewardConfig';
import { TimeLimitedRankConfig } from '#main/tables/events/TimeLimitedRankConfig';
import { TimeLimitedRankRewardConfig } from '#main/tables/events/TimeLimitedRankRewardConfig';
import { TimeLimitedRankTaskCycle } from '#main/tables/events/TimeLimitedRankTaskCycle';
import { TimeLimitedRankTaskReward } from '#main/tables/events/TimeLimitedRankTaskReward';
import { HeroAuraConfig } from '#main/tables/hero/HeroAuraConfig';
import { HeroRowsConfig } from '#main/tables/hero/HeroRowsConfig';
import { HeroUpgradeConfig } from '#main/tables/hero/HeroUpgradeConfig';
import { LineupConfig } from '#main/tables/hero/LineupConfig';
import { LineupLevelConfig } from '#main/tables/hero/LineupLevelConfig';
import { PlayerHeadConfigs } from '#main/tables/hero/PlayerHeadConfigs';
import { LimitRankingTypeConfig } from '#main/tables/modes/LimitRankingTypeConfig';
import { TeamRaidLevelsConfigs } from '#main/tables/modes/TeamRaidLevelsConfigs';
import { TeamRaidTaskListConfigs } from '#main/tables/modes/TeamRaidTaskListConfigs';
import { TeamRaidWavesConfigs } from '#main/tables/modes/TeamRaidWavesConfigs';
import { MonsterAchieve1Config } from '#main/tables/monsters/MonsterAchieve1Config';
import { ArenaDialogConfigs } from '#main/tables/older/ArenaDialogConfigs';
import { ArenaRobotConfig } from '#main/tables/older/ArenaRobotConfig';
import { BreachLevelConfigs } from '#main/tables/older/BreachLevelConfigs';
import { CommonDialogConfigs } from '#main/tables/older/CommonDialogConfigs';
import { DialogConfigs } from '#main/tables/older/DialogConfigs';
import { FunctionEnabledConfigs } from '#main/tables/older/FunctionEnabledConfigs';
import { KindredItemConfigs } from '#main/tables/older/KindredItemConfigs';
import { LevelConfigs } from '#main/tables/older/LevelConfigs';
import { OpeningShowConfigs } from '#main/tables/older/OpeningShowConfigs';
import { OutfitItemConfigs } from '#main/tables/older/OutfitItemConfigs';
import { PandemoniumConfigs } from '#main/tables/older/PandemoniumConfigs';
import { TitleConfigs } from '#main/tables/older/TitleConfigs';
import { GuildSystemConfigs } from '#main/tables/settings/GuildSystemConfigs';
import { RuleConfigs } from '#main/tables/settings/RuleConfigs';
import { SystemChannelConfigs } from '#main/tables/settings/SystemChannelConfigs';
import { BattlePassConfig } from '#main/tables/shop/BattlePassConfig';
import { BoxPriceConfig } from '#main/tables/shop/BoxPriceConfig';
import { FoundationTypeConfig } from '#main/tables/shop/FoundationTypeConfig';
import { GoldShopConfigs } from '#main/tables/shop/GoldShopConfigs';
import { PricedConfigs } from '#main/tables/shop/PricedConfigs';
import { ShopConfig } from '#main/tables/shop/ShopConfig';
import { ShopNewConfig } from '#main/tables/shop/ShopNewConfig';
import { SkillConfig } from '#main/tables/skills/SkillConfig';
import { SkillSyntheticAtlasConfig } from '#main/tables/skills/SkillSyntheticAtlasConfig';
import { SkillUnlockConfig } from '#main/tables/skills/SkillUnlockConfig';
import { SyntheticAtlasConfig } from '#main/tables/skills/SyntheticAtlasConfig';
import { ConfigManager } from '#main/tables/store/ConfigManager';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';
import { declared, renewDeclared } from '#main/tables/store/declared';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

// Tables and settings shared between features. They are empty until `initConfig` has run, so read rows at the
// point of use, never at module load. A new feature declares its tables in its own file.

export { vipConfigs } from '#main/tables/older/VipConfigs';
// Table classes read these three, so they are declared next to their classes.
export { systemConfigs } from '#main/tables/settings/SystemConfigs';
export { skillStrengthenConfig } from '#main/tables/skills/SkillStrengthenConfig';

/**
 * These two get no table name here, and neither does `dialogConfigs` further down. Their classes
 * settle what they read, so a change of table has to be made there.
 */
export const systemChannelConfigs = declared(() => new SystemChannelConfigs());
export const guildSystemConfigs = declared(() => new GuildSystemConfigs());

/**
 * The type parameter is inferred from the first argument, so `'Function'` makes this a
 * `ConfigsBase<'Function'>` whose rows are typed for that table. The optional array names columns
 * of the same table.
 */
export const functionConfigs = declared(() => new ConfigsBase('Function', ['name', 'desc']));
/**
 * `desc` and `description`, like `name` and `name1`, are separate columns, so none of the five
 * entries is a duplicate that could be dropped.
 */
export const itemConfigs = declared(
  () => new ConfigsBase('Item', ['name', 'desc', 'description', 'source', 'name1']),
);
export const magazineConfigs = declared(() => new ConfigsBase('Magazine'));
export const recoveryItemConfigs = declared(() => new ConfigsBase('RecoveryItem'));
export const giftConfigs = declared(() => new ConfigsBase('Gift'));
export const numberGoodsConfigs = declared(() => new ConfigsBase('NumberGoodsPackage'));
export const coefficientGoodsConfigs = declared(() => new ConfigsBase('CoefficientGoodsPackage'));
export const officialDialogConfigs = declared(() => new ConfigsBase('OfficialDialog', ['context']));
export const musicConfigs = declared(() => new ConfigsBase('MusicSound'));
/**
 * Column names are case-sensitive: this table lists `Name` and `Name1` with a capital, where
 * `Item` lists `name` and `name1`. A list copied from another table would name different columns.
 */
export const equipmentConfig = declared(() => new ConfigsBase('Equipment', ['Name', 'Name1']));
export const equipmentDefaultConfig = declared(() => new ConfigsBase('EquipmentDefault'));
export const equipUpgradeConfig = declared(() => new ConfigsBase('EquipUpgrade', ['price']));
export const equipAttributeDescConfig = declared(
  () => new ConfigsBase('EquipAttributeDesc', ['desc', 'desc2']),
);
export const levelWavesConfig = declared(() => new ConfigsBase('LevelWaves'));
export const levelBoxConfig = declared(() => new ConfigsBase('LevelBox'));
/**
 * The constant does not carry the name of its table: this one reads `MonsterAttributes`, and
 * `MonsterList` is behind `monsterlistconfig`. The description columns differ as well, `desc2`
 * here and `desc1` there.
 */
export const monsterconfig = declared(() => new ConfigsBase('MonsterAttributes', ['name', 'desc2']));
export const monsterlistconfig = declared(() => new ConfigsBase('MonsterList', ['name', 'desc1']));
/**
 * Not to be mixed up with `monsterAchieve1config`, which reads the table `MonsterAchieve1` through
 * a class of its own. A single digit separates the two constants.
 */
export const monsterAchieveconfig = declared(() => new ConfigsBase('MonsterAchieve', ['taskName', 'title']));
export const skillDebuffConfig = declared(() => new ConfigsBase('SkillDebuff'));
/**
 * Three tables share this prefix: this one, `SkillUpgradeConsumption` on the next line, and
 * `SkillUpgradeEffect`, declared further down. Only the last of them is given a column list.
 */
export const skillUpgradeConfig = declared(() => new ConfigsBase('SkillUpgrade'));
export const skillUpgradeConsumptionConfig = declared(() => new ConfigsBase('SkillUpgradeConsumption'));
export const skillprobabilityConfig = declared(() => new ConfigsBase('Skillprobability'));
export const giftInShopConfig = declared(() => new ConfigsBase('GiftInShop', ['title', 'adtext', 'cost']));
/**
 * The capitals in `Valuecost` and `Cost` are part of the column names. `cost`, as listed for
 * `GoldShop`, would be a different key.
 */
export const benefitCardConfig = declared(
  () => new ConfigsBase('BenefitCard', ['name', 'Valuecost', 'Cost', 'androidCost']),
);
/**
 * The table `GoldShop` is declared twice: here as a plain `ConfigsBase`, and as `goldShopConfigs`,
 * one letter longer, with the class `GoldShopConfigs`. Both list the same three columns in a
 * different order, so keep the two lists in step when a column is added or renamed.
 */
export const goldShopConfig = declared(() => new ConfigsBase('GoldShop', ['name', 'cost', 'androidCost']));
/**
 * The Android column is `androidValue` here but `androidCost` in `GoldShop`. The activity shops
 * further down use `androidValue` too, so code that handles several shops has to know which of the
 * two a table has.
 */
export const darkMoonShopConfig = declared(
  () => new ConfigsBase('DarkMoonShop', ['name', 'cost', 'androidValue']),
);
export const activityTemplateConfig = declared(
  () => new ConfigsBase('ActivityTemplate', ['name', 'detailName']),
);
export const studioConfig = declared(() => new ConfigsBase('Studio', ['name']));
export const studioUpgradeConfig = declared(() => new ConfigsBase('StudioUpgrade', ['name']));
/**
 * The table name starts in lower case, as do `rampart`, `emoji` and `shopbox1` below. `itemBox`
 * and `ItemBox` are different literal types, so keep the spelling that the table has.
 */
export const itemBoxConfigs = declared(() => new ConfigsBase('itemBox'));
/**
 * Holds the levels only; the passes themselves are in the table `BattlePass`, declared as
 * `battlePassConfig` with its own class and without a column list.
 */
export const battlePassLevelConfig = declared(() => new ConfigsBase('BattlePassLevel', ['name', 'cost']));
/**
 * The daily tasks are spread over three tables: the tasks here, their types in `DailyTaskType` and
 * the activity rewards in `DailyActiveRewards`. The weekly ones have just two, as no table of
 * weekly types is declared here.
 */
export const dailyTaskConfig = declared(() => new ConfigsBase('DailyTask', ['taskName', 'taskDesc']));
export const dailyTaskTypeConfig = declared(() => new ConfigsBase('DailyTaskType', ['taskDesc']));
export const dailyActiveRewardsConfig = declared(() => new ConfigsBase('DailyActiveRewards'));
export const weeklyTasksConfig = declared(() => new ConfigsBase('WeeklyTasks', ['taskName', 'taskDesc']));
export const weeklyActiveRewardsConfig = declared(() => new ConfigsBase('WeeklyActiveRewards'));
export const adConfig = declared(() => new ConfigsBase('Ad', ['name']));
export const abyssLevelWavesConfig = declared(() => new ConfigsBase('AbyssLevelWaves'));
export const abyssBuffLevelConfig = declared(() => new ConfigsBase('AbyssBuffLevel'));
export const heroConfig = declared(() => new ConfigsBase('Hero', ['name', 'desc']));
export const heroStrengthenConfig = declared(() => new ConfigsBase('HeroStrengthen', ['name', 'desc']));
export const foundationLevelConfig = declared(() => new ConfigsBase('FoundationLevel', ['name', 'cost']));
export const storyConfigs = declared(() => new ConfigsBase('Story', ['title', 'desc']));
export const formerConfigs = declared(() => new ConfigsBase('Former', ['desc']));
/**
 * `LimitTimeRank` is not `TimeLimitedRank`. The latter is declared as `timeLimitedRankConfig` and
 * finds rankings by template id, which this plain table has no method of its own for.
 */
export const limitTimeRankConfig = declared(() => new ConfigsBase('LimitTimeRank', ['name', 'taskDesc']));
export const wishbBottleConfig = declared(() => new ConfigsBase('WishbBottle', ['name']));
/**
 * `LimitRankingType`, with three more letters, is a separate table with its own class, declared
 * below as `limitRankingTypeConfig`.
 */
export const limitRankTypeConfig = declared(() => new ConfigsBase('LimitRankType', ['name']));
export const specialActivityConfig = declared(() => new ConfigsBase('SpecialActivity', ['name']));
export const naFuSignInConfig = declared(() => new ConfigsBase('NaFuSignIn', ['name']));
export const naFuRard1Config = declared(() => new ConfigsBase('NaFuRard1', ['name']));
export const naFuRard2Config = declared(() => new ConfigsBase('NaFuRard2', ['name']));
export const naFuLottoConfig = declared(() => new ConfigsBase('NaFuLotto', ['name']));
export const skinsListConfig = declared(() => new ConfigsBase('SkinsList', ['name', 'desc']));
/**
 * The arena tables follow no common pattern of capitals: `Arenatimes`, `ArenaRewards`, `Arenashop`
 * and the bare `rampart`. The constants do, so go by the literal when looking for the data.
 */
export const arenaTimesConfig = declared(() => new ConfigsBase('Arenatimes'));
export const arenaRewardsConfig = declared(() => new ConfigsBase('ArenaRewards'));
export const arenaShopConfig = declared(() => new ConfigsBase('Arenashop'));
export const arenaRampartConfig = declared(() => new ConfigsBase('rampart'));
export const lanternSignInConfig = declared(() => new ConfigsBase('LanternSignIn', ['name']));
export const lanternShopConfig = declared(() => new ConfigsBase('LanternShop', ['name', 'cost']));
export const lanternGiftPackConfig = declared(() => new ConfigsBase('LanternGiftPack', ['name']));
export const womenShopConfig = declared(() => new ConfigsBase('WomenShop', ['name', 'cost']));
export const sevenDaysTaskTypeConfig = declared(() => new ConfigsBase('SevenDaysTaskType', ['taskDesc']));
export const sevenDaysRewardConfig = declared(() => new ConfigsBase('SevenDaysReward'));
/**
 * The constant speaks of fourteen, but the table is called `NewPlayerSignIn`. The seven-day
 * sign-in is a different table, read by `sevenDaysSignConfig`.
 */
export const fourteenSignConfig = declared(() => new ConfigsBase('NewPlayerSignIn'));
export const hundredEventRewardsConfig = declared(() => new ConfigsBase('HundredEventRewards'));
export const hallOfHonorConfig = declared(() => new ConfigsBase('HallOfHonor', ['name']));
export const epicGemConfig = declared(() => new ConfigsBase('EpicGem'));
export const worldTreeConfig = declared(() => new ConfigsBase('WorldTree'));
export const worldTreeTypeConfig = declared(() => new ConfigsBase('WorldTreeType'));
export const worldTreeTotalConfig = declared(() => new ConfigsBase('WorldTreeTotal'));
export const mainTaskConfig = declared(() => new ConfigsBase('Maintask'));
/**
 * `taskname` is all lower case here, while the daily and weekly task tables list `taskName`, so
 * the column lists cannot be shared.
 */
export const mainTaskTypeConfig = declared(
  () => new ConfigsBase('Maintasktype', ['taskname', 'TaskShortName']),
);
export const aprilFoolDayConfig = declared(() => new ConfigsBase('AprilFoolDay'));
export const aprilFoolDayShopConfig = declared(() => new ConfigsBase('AprilFoolDayShop', ['name', 'cost']));
export const aprilFoolDayGuaranteedConfig = declared(() => new ConfigsBase('AprilFoolDayGuaranteed'));
export const aprilFoolRedemptionShopConfig = declared(() => new ConfigsBase('AprilFoolRedemptionShop'));
export const aprilFoolDayTaskConfig = declared(() => new ConfigsBase('AprilFoolDayTask'));
export const guildLevelConfig = declared(() => new ConfigsBase('GuildLevel'));
export const guildTaskConfig = declared(() => new ConfigsBase('GuildTask', ['taskDesc']));
export const guildActiveRewardsConfig = declared(() => new ConfigsBase('GuildActiveRewards'));
export const guildShopConfig = declared(() => new ConfigsBase('GuildShop'));
export const guildDuoDuoConfig = declared(() => new ConfigsBase('GuildDuoDuo'));
export const guildBargainConfig = declared(() => new ConfigsBase('GuildBargain'));
export const darkmoonTotalConfig = declared(() => new ConfigsBase('DarkmoonTotal'));
export const darkmoonRewardConfig = declared(() => new ConfigsBase('DarkmoonReward'));
export const luckyTreasureSignConfig = declared(() => new ConfigsBase('LuckyTreasureSign'));
export const luckyTreasureTotalConfig = declared(() => new ConfigsBase('LuckyTreasureTotal'));
/**
 * The advanced sign-in has its own table beside `LuckyTreasureSign`, and of the two only this one
 * lists price columns. `CarnivalSignAdvanced` below takes the same three columns.
 */
export const luckyTreasureSignAdvancedConfig = declared(
  () => new ConfigsBase('LuckyTreasureSignAdvanced', ['name', 'cost', 'androidCost']),
);
export const luckyTreasureLotteryConfig = declared(() => new ConfigsBase('LuckyTreasureLottery'));
/**
 * One advanced table is declared for the carnivals, whereas the tables for signing in, totals and
 * tasks come in pairs, one for gems and one for heroes.
 */
export const carnivalSignAdvancedConfig = declared(
  () => new ConfigsBase('CarnivalSignAdvanced', ['name', 'cost', 'androidCost']),
);
export const gemCarnivalSignConfig = declared(() => new ConfigsBase('GemCarnivalSign'));
export const gemCarnivalTotalConfig = declared(() => new ConfigsBase('GemCarnivalTotal'));
export const heroCarnivalSignConfig = declared(() => new ConfigsBase('HeroCarnivalSign'));
export const heroCarnivalTotalConfig = declared(() => new ConfigsBase('HeroCarnivalTotal'));
export const sevenDaysSignConfig = declared(() => new ConfigsBase('SevenDaysSign'));
/**
 * The constants from here to `limitRankHonorConfig` say `limitRank`, but their tables are called
 * `LimitRanking`. The prefix does not always work that way: `limitRankSingleRewardConfig` reads
 * `LimitRankSingleReward`, without the "ing".
 */
export const limitRankMonsterConfig = declared(() => new ConfigsBase('LimitRankingMonster', ['name']));
export const limitRankBuffConfig = declared(() => new ConfigsBase('LimitRankingBuff', ['desc']));
export const limitRankDamageRewardConfig = declared(() => new ConfigsBase('LimitRankingDamageReward'));
export const limitRankHonorConfig = declared(() => new ConfigsBase('LimitRankingHonor', ['name']));
export const guildMonsterwaveConfig = declared(() => new ConfigsBase('GuildMonsterwave'));
export const guildHardConfig = declared(() => new ConfigsBase('GuildHard'));
export const teamRaidBuffConfigs = declared(
  () => new ConfigsBase('TeamRaidBuff', ['name', 'buffdesc', 'debuffdesc']),
);
export const teamRaidAchievementRewardsConfigs = declared(
  () => new ConfigsBase('TeamRaidAchievementRewards'),
);
export const teamRaidTaskTypeConfigs = declared(() => new ConfigsBase('TeamRaidTaskType', ['desc']));
export const emojiConfig = declared(() => new ConfigsBase('emoji', ['name']));
/**
 * Table and column have the same name: the first `shortcut` selects the table, the one in the
 * array a column of its rows.
 */
export const shortcutConfig = declared(() => new ConfigsBase('shortcut', ['shortcut']));
export const attributesTypeConfig = declared(
  () => new ConfigsBase('AttributesType', ['name', 'value', 'desc']),
);
export const gemNameConfig = declared(() => new ConfigsBase('GemName', ['gemIcon']));
export const boxPriceConfig = declared(() => new BoxPriceConfig('boxprice'));
export const shopBox1Config = declared(() => new ConfigsBase('shopbox1', ['name']));
export const shopBox2Config = declared(() => new ConfigsBase('shopbox2', ['name']));
export const productionPriceConfig = declared(() => new ConfigsBase('ProductionPrice', ['cost']));
export const packageConfigs = declared(() => new ConfigsBase('Package'));
export const skillResearchSelectConfig = declared(() => new ConfigsBase('SkillResearchSelect'));
export const adShopRewardsConfig = declared(() => new ConfigsBase('AdShopRewards'));

/**
 * `BreachLevelConfigs` serves this table and the next, so a change to that class affects exchange
 * tickets as well as breach levels. Only the name passed in, and here the listed `price`, tells
 * them apart.
 */
export const exchangeTicketConfigs = declared(() => new BreachLevelConfigs('ExchangeTicket', ['price']));
export const breachLevelConfigs = declared(() => new BreachLevelConfigs('BreachLevel'));
export const goldShopConfigs = declared(
  () => new GoldShopConfigs('GoldShop', ['cost', 'androidCost', 'name']),
);
export const titleConfigs = declared(() => new TitleConfigs('Title', ['name']));
export const pandemoniumConfigs = declared(() => new PandemoniumConfigs('Pandemonium', ['name', 'greeting']));
export const outfitItemConfigs = declared(() => new OutfitItemConfigs('OutfitItem'));
export const kindredItemConfigs = declared(() => new KindredItemConfigs('KindredItem'));
export const equipAttributeConfig = declared(() => new EquipAttributeConfig('EquipAttribute'));
export const gemConfig = declared(() => new GemConfig('Gem', ['prefixdesc', 'desc', 'desc2']));
export const lineupConfig = declared(() => new LineupConfig('Lineup', ['name', 'desc']));
/**
 * The costs lie side by side in numbered columns: for entry 7 and level 3, `GetConsum` reads
 * `consum3` of row 7. An unknown id and a level without a column both give undefined, so callers
 * have to expect that.
 */
export const lineupLevelConfig = declared(() => new LineupLevelConfig('LineupLevel'));
export const equipBreakConfig = declared(() => new EquipBreakConfig('EquipBreak'));
/**
 * `HeroSkill` and `HeroAttribute` share `HeroRowsConfig`, whose type parameter admits these two
 * names and no others. Using the class for a third table means extending that union first.
 */
export const heroSkillConfig = declared(() => new HeroRowsConfig('HeroSkill', ['skillName', 'skillDesc']));
export const heroAttributeConfig = declared(() => new HeroRowsConfig('HeroAttribute'));
/**
 * The refund leaves out the row of the level itself: for level 3, `getLevelReturnItemCount` adds
 * up the rows 1 and 2. A row without an item or coin cost counts as 0.
 */
export const heroUpgradeConfig = declared(() => new HeroUpgradeConfig('HeroUpgrade'));
export const heroAuraConfig = declared(() => new HeroAuraConfig('HeroAura'));

/**
 * This holds player levels, from the same table name that `MPlayerLevelExcelData` uses. The
 * campaign's levels are in `levelsConfig` below, which differs by one letter.
 */
export const levelConfigs = declared(() => new LevelConfigs('PlayerLevel', ['name']));
/**
 * `ExcelMPlayerHead` offers rows of the same table as `MPlayerHeadExcelData`, where `name` and
 * `desc` are the two columns read as translated text. A renamed column therefore has to be changed
 * in both places. In `GetConfig`, 0 leads to row 1000, and 1000 itself is used unchanged because
 * the limit is exclusive.
 */
export const playerHeadConfigs = declared(() => new PlayerHeadConfigs('PlayerHead', ['name', 'desc']));
export const functionEnabledConfigs = declared(
  () => new FunctionEnabledConfigs('FunctionEnabled', ['name', 'desc']),
);
export const levelsConfig = declared(() => new LevelsConfigs('Levels'));
/**
 * `SearchableConfigs` is used directly where no named lookups are wanted. It has the search by
 * column value that subclasses such as `LineupConfig` build on, besides the map by id.
 */
export const areaConfigs = declared(() => new SearchableConfigs('Area', ['name', 'article']));
export const monsterAchieve1config = declared(() => new MonsterAchieve1Config('MonsterAchieve1'));
export const skillConfig = declared(
  () => new SkillConfig('Skill', ['skillName', 'skillDescription', 'skillDescription1']),
);
export const skillUnlockConfig = declared(() => new SkillUnlockConfig('SkillUnlock'));
export const skillUpgradeEffectConfig = declared(
  () => new ConfigsBase('SkillUpgradeEffect', ['skillDescription']),
);
export const abyssBuffGradeConfig = declared(
  () => new AbyssBuffGradeConfigs('AbyssBuffGrade', ['name', 'desc']),
);
export const abyssLevelsConfig = declared(() => new AbyssLevelsConfig('AbyssLevels'));
export const syntheticAtlasConfig = declared(() => new SyntheticAtlasConfig('SyntheticAtlas'));
export const skillSyntheticAtlasConfig = declared(() => new SkillSyntheticAtlasConfig('SkillSyntheticAtlas'));
/**
 * This table and the next are searched by template id through one generic class. A template can
 * have several rows, so `GetConfigsByTemplateId` returns an array and not a single row.
 */
export const skillResearchLvRewardConfig = declared(() => new TemplateRewardConfig('SkillResearchLvReward'));
export const skillResearchWheelRewardConfig = declared(
  () => new TemplateRewardConfig('SkillResearchWheelReward', ['showName']),
);
/**
 * `GetReplace` first follows the item's `replace` to a row here, then takes the choice for the
 * player's skill, or the row's `alternativeIcon` if no choice gives an id. The count stays that of
 * the item: 5 of the placeholder become 5 of the result. The new object has no `replace`, so
 * passing it in again returns it as it is.
 */
export const skillResearchSelectRewardConfig = declared(
  () => new SkillResearchSelectRewardConfig('SkillResearchSelectReward'),
);
export const teamRaidLevelsConfigs = declared(() => new TeamRaidLevelsConfigs('TeamRaidLevels'));
export const teamRaidWavesConfigs = declared(() => new TeamRaidWavesConfigs('TeamRaidWaves'));
export const teamRaidTaskListConfigs = declared(() => new TeamRaidTaskListConfigs('TeamRaidTaskList'));

export const shopConfig = declared(() => new ShopConfig('Shop', ['name']));
export const shopNewConfig = declared(() => new ShopNewConfig('ShopNew', ['name']));
/**
 * The constant and the table name differ in word order: this is `TimeLimitedRankPayShop`. It
 * shares `ActivityShopConfig` with `GiftEvent` below, so changes to that class reach both.
 */
export const shopTimeLimitRankConfig = declared(
  () => new ActivityShopConfig('TimeLimitedRankPayShop', ['name', 'cost', 'androidValue']),
);
export const giftEventConfig = declared(
  () => new ActivityShopConfig('GiftEvent', ['name', 'lable', 'cost', 'androidValue']),
);
export const customActivityShopConfig = declared(
  () => new CustomActivityShopConfig('CustomActivityShop', ['name', 'cost', 'androidValue']),
);
export const firstGiftConfig = declared(
  () => new SearchableConfigs('FirstGift', ['title', 'adtext', 'cost']),
);
export const newYearShopConfig = declared(() => new SearchableConfigs('NewYearShop', ['name', 'cost']));
export const weaponGiftConfig = declared(() => new SearchableConfigs('WeaponGift', ['title', 'cost']));
export const rechargeRewardGiftEventConfig = declared(() => new SearchableConfigs('rechargeRewardGiftEvent'));
/**
 * This and the next three tables use `PricedConfigs`, and all four list `cost`.
 * `rechargeRewardGiftEvent` above is a separate table despite the common prefix: it lists no
 * columns and uses the plain search class.
 */
export const rechargeRewardGiftConfig = declared(() => new PricedConfigs('rechargeRewardGift', ['cost']));
export const rechargeRewardGift2Config = declared(() => new PricedConfigs('rechargeRewardGift2', ['cost']));
export const limitShopGiftConfig = declared(() => new PricedConfigs('LimitShopGift', ['name', 'cost']));
export const dailyGiftConfig = declared(() => new PricedConfigs('DailyGift', ['name', 'title', 'cost']));
export const battlePassConfig = declared(() => new BattlePassConfig('BattlePass'));
export const foundationTypeConfig = declared(() => new FoundationTypeConfig('FoundationType', ['name']));
export const luckyTreasureTaskConfig = declared(() => new LuckyTreasureTaskConfig('LuckyTreasureTask'));

export const arenaRobotConfig = declared(() => new ArenaRobotConfig('ArenaRobot'));
/**
 * One class serves the tasks of the seven-day event and of the gem and hero carnivals. A change
 * made in `DayTaskConfig` for one of them applies to the other two as well.
 */
export const sevenDaysTaskConfig = declared(() => new DayTaskConfig('SevenDaysTask'));
export const gemCarnivalTaskConfig = declared(() => new DayTaskConfig('GemCarnivalTask'));
export const heroCarnivalTaskConfig = declared(() => new DayTaskConfig('HeroCarnivalTask'));

export const limitTimeChallengeConfig = declared(
  () => new LimitTimeChallengeConfig('LimitTimeChallenge', ['taskDesc']),
);
export const limitTimeShopConfig = declared(() => new LimitTimeShopConfig('LimitTimeShop', ['name']));
/**
 * This table and the next differ only by "ing" in their names and share `RankRewardConfig`. Asked
 * for rank type 1 and ranking type 2, the combined lookup returns the rows of type 1 whose ranking
 * type is 2, 0 or absent, and drops those with 3.
 */
export const limitRankSingleRewardConfig = declared(
  () => new RankRewardConfig('LimitRankSingleReward', ['name']),
);
export const limitRankingSingleRewardConfig = declared(
  () => new RankRewardConfig('LimitRankingSingleReward', ['name']),
);
export const limitRankingTypeConfig = declared(
  () => new LimitRankingTypeConfig('LimitRankingType', ['name']),
);
/**
 * `getServerRankId` insists on a ranking of kind 2, while `getRankId` takes the template's first
 * ranking of whatever kind. If a template has kind 1 and then kind 2, the two methods return
 * different ids; if it has kind 2 alone, the same one. Both return null when nothing matches.
 */
export const timeLimitedRankConfig = declared(() => new TimeLimitedRankConfig('TimeLimitedRank'));
/**
 * These rows are selected by `rank_id`, not by `templateId` as in the ranking, task reward and
 * task cycle tables. A template id has to be resolved to the id of a ranking first.
 */
export const timeLimitedRankRewardConfig = declared(
  () => new TimeLimitedRankRewardConfig('TimeLimitedRankReward'),
);
export const timeLimitedRankTaskReward = declared(
  () => new TimeLimitedRankTaskReward('TimeLimitedRankTaskReward'),
);
/**
 * The cycle column is called `taskCycle` in this table and `cycle` in `TimeLimitedRankTaskReward`.
 * The same template and cycle lead to at most one row here and to an array there.
 */
export const timeLimitedRankTaskCycle = declared(
  () => new TimeLimitedRankTaskCycle('TimeLimitedRankTaskCycle'),
);
export const darkmoonTaskConfig = declared(() => new DarkmoonTaskConfig('DarkmoonTask'));
export const nianShopConfig = declared(() => new NianShopConfig('NianShop', ['name']));
export const lanternRechargeConfig = declared(() => new LanternRechargeConfig('LanternRecharge', ['name']));
export const newPlayerDiscountsConfig = declared(
  () => new SearchableConfigs('NewPlayerDiscounts', ['name', 'cost']),
);

export const commonDialogConfigs = declared(() => new CommonDialogConfigs('CommonDialog', ['context']));
export const openingShowConfigs = declared(() => new OpeningShowConfigs('OpeningShow'));
export const arenaDialogConfigs = declared(() => new ArenaDialogConfigs('ArenaDialog', ['context']));
export const dialogConfigs = declared(() => new DialogConfigs());
export const ruleConfigs = declared(() => new RuleConfigs('Rule', ['text']));

/** Fills every declared table, after the static data has been loaded. */
export function initConfig(): void {
  // The check comes second, so a gap in the data is reported but does not keep the tables from
  // being renewed.
  renewDeclared();
  reportMissingTables();
}

/**
 * Gathers the gaps into one warning and does not throw for them, so `initConfig` can finish with
 * incomplete data. If `Gift` and `Hero` were missing, the message would list "Gift, Hero".
 */
function reportMissingTables(): void {
  const store = ConfigManager.Instance;
  // The returned tables are dropped, as the calls are made for what `missingTables` holds
  // afterwards; the names must all be requested before its size is tested. `translate` is added by
  // hand to the names that `ExcelFactory` supplies.
  for (const name of ['translate', ...ExcelFactory.tableNames]) store.GetConfigByName(name);
  if (store.missingTables.size > 0) {
    console.warn(
      `Static data: missing tables ${[...store.missingTables].join(', ')}; their lookups find nothing.`,
    );
  }
}
