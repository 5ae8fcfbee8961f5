import { Item } from '#main/player/items/Item';
import { Constants } from '#main/tables/settings/Constants';
import { POWER_WEIGHTS } from '#main/tables/settings/powerWeights';
import { applySettings } from '#main/tables/settings/settings';
import { declared } from '#main/tables/store/declared';
import type { SettingName, SettingNames } from '#main/tables/store/Tables';

interface ItemCount {
  id: string;
  count: number;
}

/**
 * Game settings by name. The defaults here are overridden by rows of the same name in the "Config" table; all
 * other rows become fields too. "Level" means the highest campaign level cleared. A row that holds 0 leaves its
 * field undefined, so settings that may be 0 are read with `|| 0`.
 */
export class SystemConfigs {
  // Entry points gated by level, switch and operation platform ("all" matches every platform)
  TikTok_Newplayer_CheckIn_Channel: string[] = [];
  TikTok_Newplayer_CheckIn_Image = 'FW1001';
  Invite_Switch = 1;
  Invite_Channel = ['all'];
  Invite_unlock = 3;
  Survey_Switch = 1;
  Survey2_Switch = 1;
  Survey_Channel = ['all'];
  Survey2_Channel = ['all'];
  Survey_Url = '';
  Survey2_Url = '';
  Survey_unlock = 3;
  Survey2_unlock = 20;
  GameCircle_Switch = 1;
  GameCircle_Channel = ['all'];
  GameCircle_unlock = 3;
  GameCircle_QrUrl = '';
  GameCircle_OpenLink = '';

  // Feature unlock levels
  AdStageCoin_Unlock = 3;
  TeamRaid_unlock = 10;
  CloseTX_Unlock = 10;
  Equipment_Icon_Unlock = 3;
  Circle_Open = 8;
  LimitRanking_Open = 5;
  xingyun_open = 3;
  Equipment_plan2_open = 17;
  Equipment_plan3_open = 20;
  Shop_Unlock = 3;
  AlchemyWorkshop_Unlock = 6;
  ValuePack_Unlocking = 4;
  Hero_Unlock = 18;
  Gem_System_Unlock = 10;
  hundredevent_open = 1;
  TimeLimitedRank = 1;
  Chat_unlock = 5;
  SkillResearch_unlock = 10;
  /** Three levels, one for each stage of the ranked challenge. */
  LimitRanking_levels: number[];
  Hero_seat_levels: { type: number; level: number }[];

  // Equipment slots: the six unlock levels are read through `SLOT_UNLOCK`, in slot order
  HatSlot_Unlock = 30;
  clothSlot_Unlock = 35;
  BootSlot_Unlock = 40;
  StaffSlot_Unlock = 45;
  NecklaceSlot_Unlock = 50;
  RingSlot_Unlock = 55;
  SLOT_UNLOCK: number[] = [];

  // Battle
  /** Seconds between frame-rate reports. */
  frameReportTime = 5;
  /** Above this many monsters on the field, the oldest are hidden. */
  hideMonsterCount = 200;
  Box_Monster_Id = 501;
  /** Cap on cooldown reduction, in thousandths. */
  CDMax = 700;
  /** Seconds between the waves of the first two battle levels. */
  Level_Monster_Interval_Time_Guide = 3;
  Abyss_Times_Daily = 2;
  Abyss_Victory_Reward?: ItemCount[];
  Abyss_Fail_Reward?: ItemCount[];
  /** The health of an abyss layer's monsters in thousandths, by the layers completed. */
  Abyss_HP_Coefficient3?: number[];
  /** Monsters of an abyss layer, by wave: at first, and more with each layer. */
  Abyss_Monster_number_basic?: number[];
  Abyss_Monster_number_add?: number[];
  phatom_time = 3;
  /** Maximum number of skills in a ranked challenge deck, by rank type. */
  LimitRanking_Select_Num: number[];
  TeamRaid_test_account?: string;
  TeamRaid_show_item: { id: string; rtype?: number }[] = [{ id: Item.diamonds }, { id: Item.coins }];
  phatom_show_item: { id: string; rtype?: number }[] = [];
  Abyss_show_item: { id: string; rtype?: number }[] = [];

  // Wall, rune circle, equipment
  /** Wall level that unlocks each wall skill slot. */
  Wall_Skill_Unlock = [0, 0, 0, 15, 30, 50];
  /** The second number is how many gems merge into one. */
  Gem_Synthetic_Num?: unknown;
  Circle_Default = 'FW1000';
  /** Unlike the other unlock settings, these are player title levels. */
  CircleSlots2_Open = 17;
  CircleSlots3_Open = 29;
  /** Washing with a locked attribute multiplies the cost by 1 plus this value. */
  Equipment_WashAttribute_Increase = 1;
  /** The price of a gem's roll by quality, and the item `id` that pays it. */
  Gem_WashAttribute_Cost?: Record<string, number | string>;
  /** In percent, indexed by set size minus 1. */
  Equipment_SetAttribute_AttackBonus: number[];
  Lineup_original: unknown;

  // Weights of combat power
  /** Bonus indexed by quality minus 1. */
  CEBase = POWER_WEIGHTS.CEBase;
  CEValueEquipAdd = 1;
  CEValueGemAdd = POWER_WEIGHTS.CEValueGemAdd;
  CEValueSkinAdd = 1;
  CEValueSkinAdd2 = 0.2;
  CEValueWallAdd = 1;
  /** Combat power for each point of wall health. */
  CEValueWall = 10;

  // Friends, ranks, socket connection
  Friend_max = 99;
  Friend_give = 10;
  Friend_receive = 5;
  Elite_assist_times = 5;
  Rank_count = 100;
  /** Disabled at runtime if the server offers no socket connection. */
  LongConnection_Open = true;
  /** Whether the socket is connected. */
  LongConnection_Connect = false;

  // Bag, shops, draws, offers
  /** Item types that the bag shows first. */
  Bag_Sort_First?: unknown[];
  /** Coin ads: the hourly limit, and the coin balance below which they are offered. */
  AdStageCoin_CD_Hour = 5;
  CoinLimitNum = 500;
  DarkMoonCost = 50;
  /** Diamonds and tickets for five draws. */
  DarkMoon_DrawCount: { count: number }[];
  xingyun_guaranteed = 200;
  xingyun_price_1: { count: number }[];
  xingyun_price_5: { count: number }[];
  War_Order_Add_levels = 10;
  War_Order_Levels_Price = 100;
  GembuyRefresh_cost: number;
  WishBottlescore: number;
  WishBottlemax: number;
  /** Cooldowns in seconds. */
  GoldshopCountdown1: number;
  GoldshopCountdown5: number;
  GoldshopCountdown500: number;
  WeeklyGiftDiamondCountdown: number;
  NewPlayerDiscounts_Duration: number;
  /** Newly unlocked skills offer their skill pack starting from this skill. */
  Skill_Package_Open = 121;

  // Stamina and patrols
  /** Hours of the day at which free stamina can be collected. */
  Scheduled_Email = [6, 12, 18, 21];
  Stamina_Recovery_max = 20;
  Stamina_Supply_max = 60;
  Stamina_Supply_Count = 15;
  Player_Vitality_Recovery_Time: number;
  Patrol_hour_limit: number;
  Patrol_hour_Reward: ItemCount[];
  Patrol_quick_cost: number;
  Patrol_quick_limit: number;
  Patrol_quick_hour: number;
  Patrol_Reward_add: number;
  /** Patrol bonus in percent for each level passed with three stars. */
  ThreeStar_Pass: number;
  /** Diamonds per minute. */
  Studio_Accelerate_Cost: number;

  // Events
  /** Seconds; -1 never ends. */
  hundredevent_time = 432000;
  /** Gem ranking points earned per draw, for each of the two keys. */
  TimeLimitedRank_GemPoint: { id: string; point: number }[] = [];
  SkillResearch_ActivityRewards: (ItemCount & { activity: number })[] = [
    { activity: 80, id: Item.researchTickets, count: 1 },
  ];
  SkillResearch_PityCount = 10;
  SkillResearch_DrawCount = 1000;
  SkillResearch_DiamondCost = 60;

  constructor() {
    Object.assign(this, structuredClone(UNREAD_DEFAULTS));
    this.init();
  }

  init(): void {
    applySettings('Config', this);
    this.SLOT_UNLOCK = [
      this.HatSlot_Unlock,
      this.clothSlot_Unlock,
      this.BootSlot_Unlock,
      this.StaffSlot_Unlock,
      this.NecklaceSlot_Unlock,
      this.RingSlot_Unlock,
    ];
    const mergeNumbers = this.Gem_Synthetic_Num;
    if (Array.isArray(mergeNumbers) && mergeNumbers.length > 1) Constants.MinMergerNumber = mergeNumbers[1];
    Constants.MaxGemstoneQuality = 8;
    this.Gem_System_Unlock = 5;
    this.AlchemyWorkshop_Unlock = 6;
  }
}

/** Defaults of settings that no screen currently reads. */
const UNREAD_DEFAULTS = {
  TikTok_Newplayer_CheckIn_Duration: 259200,
  Tiktok_Newplayer_CheckIn_Daily_Times: 2,
  TikTok_ID: [],
  TimeoutVal1: 1,
  TimeoutVal2: 1,
  Friend_open: 10,
  Friend_recommend: 5,
  Friend_vitality: 5,
  Elite_open: 10,
  Elite_auto_time: 60,
  Turntable_Guarantee: [
    ...['201', '217', '221', '229', '237', '240', '245', '249'],
    ...['256', '258', '266', '270', '275', '281', '286'],
  ],
  MageTower_Unlock: 1,
  Equipment_Unlock: 2,
  SweepingUp_Unlock: 5,
  MonthlyCardPrivilege_Unlock: 5,
  EquipmentWorkshop_Unlock: 7,
  RedemptionCode_Unlock: 8,
  DrawingWorkshop_Unlock: 9,
  GemWorkshop_Unlock: 11,
  Challenge_Unlock: 25,
  Monster_Manual_Unlock: 15,
  datingCost: 500,
  oneKeyDatingMaxTime: 10,
  Level_Boss_Turntable_Num: { 1: 60, 2: 25, 3: 10, 4: 5 },
  WishTree_Open_Levels: 20,
  hundredevent_rewards1: [{ id: Item.gearKeys, count: 10 }],
  hundredevent_rewards2: [{ id: Item.gemKeys, count: 10 }],
  hundredevent_stage: [2, 3, 4, 5, 6, 10, 13, 15, 17, 20],
};

/** Unlock levels and other numbers need no field above. Other rows without one are readable, but untyped. */
export const systemConfigs = declared(() => new SystemConfigs()) as SystemConfigs & {
  [Name in SettingNames['unlocks' | 'numbers']]: number;
} & { [Name in SettingName]?: unknown };

declare module '#main/tables/store/Tables' {
  interface SettingNames {
    withDefaults: Exclude<keyof SystemConfigs, 'init'> | keyof typeof UNREAD_DEFAULTS;
  }
}
