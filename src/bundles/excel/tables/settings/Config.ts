import { startWallHp } from '#bundles/excel/balance';
import { abyssLord } from '#bundles/excel/modes/affixes';
import { drawPrices } from '#bundles/excel/offers/worth';
import { skills } from '#bundles/excel/skills/index';
import { type ColumnsOf, column, curve, table } from '#bundles/excel/table';
import { lastPassLevel } from '#bundles/excel/tables/offers/BattlePass';
import hundredEvent from '#bundles/excel/tables/tasks/HundredEventRewards';
import { gives } from '#bundles/excel/things/goods';
import { BoxOpens } from '#main/player/items/BoxOpens';
import { Item } from '#main/player/items/Item';

type Stacks = readonly { id: string; count: number }[];

/** The campaign level that unlocks each feature. Nearly every level up to 30 unlocks something. */
export const unlocks = {
  SevenDaysSign_open: 1,
  // The speed button leads to the card from the second battle on.
  Privileges_Unlocking: 1,
  Equipment_Unlock: 2,
  NewPlayerSignIn_open: 2,
  Shop_Unlock: 3,
  Invite_unlock: 3,
  First_Charge_Unlocking: 3,
  DailyTask_open: 4,
  MageTower_Unlock: 4,
  ValuePack_Unlocking: 4,
  Gem_System_Unlock: 5,
  GemBox_Unlocking: 5,
  SweepingUp_Unlock: 5,
  Patrol_hour_Unlock: 5,
  AlchemyWorkshop_Unlock: 6,
  Sevendays_open: 6,
  Wall_Open: 7,
  MustBuy_unlock: 7,
  Circle_Open: 8,
  RedemptionCode_Unlock: 8,
  Leaderboards_Unlocked: 8,
  TimeLimitedRank: 8,
  War_Order_Unlocking: 9,
  DailyGift_open: 9,
  TeamRaid_unlock: 10,
  TeamRaid_daily_tickets: 2,
  Event_Unlocking: 10,
  WeeklyTask_open: 11,
  NewPlayerDiscounts_open: 11,
  Abyss_Open_Levels: 12,
  RechargeGift_open: 12,
  phatom_open: 13,
  xingyun_open: 13,
  Lineup_open: 14,
  Monster_Manual_Unlock: 15,
  LimitedTimeActivities_Unlock: 16,
  NewPlayerDiscounts_end: 16,
  WeaponGiftpack_unlock: 17,
  SkillResearch_unlock: 17,
  Hero_Unlock: 18,
  HeroBox_Unlocking: 18,
  WeeklyGiftUnlock: 19,
  WishTree_Open_Levels: 20,
  Survey_unlock: 20,
  Survey2_unlock: 21,
  MonthlyGiftUnlock: 22,
  EquipmentWorkshop_Unlock: 23,
  DrawingWorkshop_Unlock: 24,
  Challenge_Unlock: 25,
  GemWorkshop_Unlock: 26,
  HatSlot_Unlock: 30,
  clothSlot_Unlock: 35,
  BootSlot_Unlock: 40,
  StaffSlot_Unlock: 45,
  NecklaceSlot_Unlock: 50,
  RingSlot_Unlock: 55,
  Email_Unlocking: 1,
  GameCircle_unlock: 3,
  hundredevent_open: 1,
};

/** Integers. Times are in seconds; spreads and chances are in thousandths unless the name says otherwise. */
const numbers = {
  Heartbeat_Time: 30,
  Rank_robots: 20,

  SkillResearch_PityCount: 10,
  SkillResearch_DrawCount: 1000,
  SkillResearch_DiamondCost: drawPrices.researchTickets,

  Level_Wall_HP_Basic: startWallHp,
  Level_Monster_Interval_Time: 5,
  Level_Monster_Interval_Time_Guide: 3,
  Level_Monster_HP_Float: 50,
  Level_Monster_Demage_Float: 100,
  Level_Monster_Num_Float: 0,
  Level_Monster_Attack_Waiting: 0,
  Player_Cri_Basic: 50,
  Player_Cri_Damage_Basic: 1500,
  CDMax: 700,

  Abyss_Skill_Select_Start: 5,
  Abyss_Skill_Select_Add: 4,
  Abyss_Skill_Select_Every_New: 2,
  Abyss_Times_Daily: 2,
  Abyss_HP_Coefficient1: 1,
  Abyss_HP_Coefficient2: 1600,
  Abyss_Monster_interval_time: 1,
  phatom_time: 3,
  phatom_last: 90,
  phatom_distance: 900,
  LimitRanking_End: 120,

  Player_Vitality_Max: 60,
  Player_Vitality_Recovery_Time: 360,
  DailySweepingFrequency: 10,
  Number_SweepingCoupons: 1,
  Patrol_hour_limit: 8,
  Patrol_quick_cost: 50,
  Patrol_quick_limit: 3,
  Patrol_quick_hour: 2,
  Patrol_Reward_add: 10,
  ThreeStar_Pass: 2,
  Studio_Accelerate_Cost: 1,

  Cornucopia_ActiveUnit: 10,
  Cornucopia_ActiveMax: 100,
  GoldshopCountdown1: 600,
  GoldshopCountdown5: 1800,
  GoldshopCountdown500: 300,
  GembuyRefresh_cost: 50,
  NewPlayerDiscounts_Duration: 86400,
  WeeklyGiftDiamondCountdown: 3600,
  WishBottlescore: 1,
  WishBottlemax: 10,
  battlepass_max: lastPassLevel,
  // Levels that come with the luxury track, and the diamonds that any level costs.
  War_Order_Add_levels: 10,
  War_Order_Levels_Price: 100,
  FirstRecharge_Countdown: 259200,
  Equipment_Synthetic_Num: 3,
  Equipment_Gem_Num: 4,
  Equipment_Gem_Level_Min: 1,
  Equipment_Attribute2_Probability: 300,
  Equipment_WashAttribute_Quality_Min: 3,
  Gem_WashAttribute_Quality_Min: 3,

  Abyss_Resistance_Add: 10,
  Abyss_Hero_Drop_Probability: 50,
  Abyss_Hero70000_Probability: 5,
  AbyssCardSelection: 4,
  Item_SkillUpgrade_Type_Num: skills.length,
  Patrol_HeroEquipment_Num: 1,
  Patrol_Equipment_Probability: 60,
  Patrol_Gem_Probability: 60,
  Hero_Card_Probability: 50,
  StageGemCountdownTime: 3600,

  Ad_miyan_count: 5,
  Benefitcard_Privilege_Ad: 1,
  Benefitcard_Privilege_VitalityMax: 20,
  FirstRecharge_DoubleDiamond: 1,
  FirstRecharge_ExtraDiamond: 100,
  GiftEventContinuousRecharge: 3,
  MonthlyCard_limited_discount: 80,
  LifetimeCard_limited_discount: 80,
  PPT_Quality: 4,
  PPT_Num: 1,
  ReturnDays: 7,
  Current_Stamina_Send: 30,
  SweepingCoupons_Number: 3,
  NaFuLotto_baodi: 10,
  WishTree_Special_Round: 5,
  WishTree_Special_Round_times: 2,
  hundredevent_time: 432000,

  Invite_number: 10,
  Invite_time: 86400,
  Invite_effect: 1,
  Invite_timelimit: 7,
  Invite_Switch: 1,
  Survey_Switch: 1,
  Survey2_Switch: 1,
  GameCircle_Switch: 1,
};

const stacks = {
  Abyss_Victory_Reward: gives({ coins: 400, drawings: 2 }),
  Abyss_Fail_Reward: gives({ coins: 300 }),
  Patrol_hour_Reward: gives({ coins: 240, exp: 30, drawings: 1 }),
  TeamRaid_show_item: gives({ wallRunes: 1, diamonds: 1 }),
  phatom_show_item: gives({ wallStones: 1, diamonds: 1 }),
  Abyss_show_item: gives({ coins: 1, drawings: 1, gems: 1 }),
  SendingServiceWelfare_Pack: gives({ diamonds: 200 }),
  SendingServiceStamina_Pack: gives({ stamina: 30 }),
  WorshipHall_rewards: gives({ coins: 500 }),
  DailyShare_Reward: gives({ diamonds: 20 }),
  Invite_Rewards: gives({ diamonds: 100 }),
  Invite_Rewards1: gives({ stamina: 20 }),
  hundredevent_rewards: gives({ gemKeys: 10 }),
  xingyun_price_1: gives({ diamonds: 60 }),
  xingyun_price_5: gives({ diamonds: 5 * drawPrices.treasureKeys }),
  DarkMoon_DrawCount: gives({ diamonds: 5 * drawPrices.masks, masks: 5 }),
} satisfies Record<string, Stacks>;

const values = {
  /** Chances that the wheel stops at one, two, three or four cards. */
  Level_Boss_Turntable_Num: { 1: 10, 2: 35, 3: 35, 4: 20 },
  Abyss_Monster_number_basic: [10, 14, 16],
  Abyss_Monster_number_add: [0, 1, 1],
  /** Players grow exponentially and the layers' own factor doesn't, so this is what ends a strong player's run. */
  Abyss_HP_Coefficient3: curve(0, 59, (completed) => Math.round(1000 * 1.33 ** completed)),
  /** A tier opens with the campaign level after its entry. */
  LimitRanking_levels: [4, 14, 29],
  /** By rank type, starting at 1. */
  LimitRanking_Select_Num: [20, 20, 22, 24],
  Hero_seat_levels: [18, 20, 22, 24, 26, 28].map((level, i) => ({ type: i + 1, level })),
  /** Reroll cost by quality, paid in the item `id`. */
  Equipment_WashAttribute_Cost: { id: Item.washing, 1: 1, 2: 1, 3: 2, 4: 3, 5: 5, 6: 8, 7: 12 },
  Gem_WashAttribute_Cost: { id: Item.washing, 1: 1, 2: 1, 3: 2, 4: 3, 5: 5, 6: 8, 7: 12, 8: 18 },
  Equipment_SetAttribute_AttackBonus: [0, 2, 4, 6, 9, 12],
  Gem_Synthetic_Num: [5, 5],
  /** Gem points that a draw with each key earns in the gem rush. */
  TimeLimitedRank_GemPoint: [
    { id: Item.gemKeys, point: 10 },
    { id: Item.fineGemKeys, point: 60 },
  ],
  /** What each so many daily activity points earn during the skill research. */
  SkillResearch_ActivityRewards: [{ activity: 80, id: Item.researchTickets, count: 1 }],
  Scheduled_Email: [6, 12, 18, 21],
  /** Campaign levels that count in the new player event. */
  hundredevent_stage: hundredEvent.rows.map(({ _id }) => _id),
  Turntable_Guarantee: skills.map(({ cards }) => String(cards[0]!.id)),
  /** The platforms that show these entries. */
  Invite_Channel: ['all'],
  Survey_Channel: ['all'],
  Survey2_Channel: ['all'],
  /** Its tasks are done in the WeChat app. */
  GameCircle_Channel: ['wechat', 'quicksdk_wx'],
  /** Item types that the bag shows first. */
  Bag_Sort_First: Object.values(BoxOpens),
};

const rows = <Column extends string, T>(settings: Record<string, T>, name: Column) =>
  Object.entries(settings).map(([_id, value]) => ({ _id, ...column(name, value) }));

const configTable = table('Config', [
  ...rows(unlocks, 'integerValue'),
  ...rows(numbers, 'integerValue'),
  ...rows(stacks, 'jsonValue'),
  ...rows(values, 'jsonValue'),
  { _id: 'Abyss_boss_super', stringValue: String(abyssLord) },
  /** The questionnaires' addresses. An operator replaces the page in "public" with their own. */
  { _id: 'Survey_Url', stringValue: 'survey.html' },
  { _id: 'Survey2_Url', stringValue: 'survey.html#2' },
  /** The partner of the raid that the lobby's debug button starts. */
  { _id: 'TeamRaid_test_account', stringValue: 'advanced' },
  /** "0" means off; an empty cell would leave the setting without a value. */
  { _id: 'Plot_Concealment', stringValue: '0' },
]);

export default configTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Config: ColumnsOf<typeof configTable>;
  }
  interface SettingNames {
    unlocks: keyof typeof unlocks;
    numbers: keyof typeof numbers;
    stacks: keyof typeof stacks;
    values: keyof typeof values;
    strings: 'Abyss_boss_super' | 'Plot_Concealment' | 'TeamRaid_test_account' | 'Survey_Url' | 'Survey2_Url';
  }
}
