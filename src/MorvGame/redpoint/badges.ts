/**
 * The red dots that a rule lights, by the ids under which devices remember what was opened. They are texts
 * because a number would pass for any of them. The dots with counts are in `nodeNames.ts`.
 */
export enum Badge {
  // Buttons of the city

  /** The shop's tab in the bottom bar: free coins and items, videos that open boxes, and free packs. */
  Shop = '6',
  /** The activity screen; `WelfareBadge` has its tabs. */
  Welfare = '11',
  /** The gifts of the first recharge: one waits today. */
  FirstRecharge = '12',
  /** The skill contest: a finished task's reward waits. */
  SkillContest = '21',
  /** The newcomers' seven-day challenge. */
  SevenDays = '24',
  /** The weapon offer is bought and not claimed. */
  WeaponOffer = '27',
  /** The special offers; `OfferPage` has their pages. */
  SpecialOffers = '30',
  /** The Darkmoon Faire. */
  Darkmoon = '33',
  /** The lucky treasure. */
  Treasure = '34',
  /** The newcomers' offers: the next one is free. */
  NewcomerOffers = '35',
  /** The hundred event, a tab of the seven-day challenge. */
  HundredEvent = '36',
  /** The races. */
  Races = '37',
  /** The newcomers' fourteen-day sign-in. */
  FourteenDays = '38',
  /** The skill research. */
  SkillResearch = '39',
  /** The newcomers' gifts. A quick sweep also counts as opening them. */
  NewcomerGifts = '40',
  /** Invited friends have earned a reward. */
  Invites = '41',
  /** The first survey is unanswered. */
  Survey = '42',
  /** The second survey is unanswered. */
  SecondSurvey = '43',
  /** The game circle's reward waits. */
  GameCircle = '44',
  /** The packs that are pushed for a limited time. */
  PushedPacks = '45',
  /** The daily and the weekly tasks. */
  Tasks = '111',
  /** The guild: an application, a task's or a box's reward, or the free build waits. */
  Guild = '3000',
  /** The patrol's income waits. */
  Patrol = '10201',

  // Parts of screens, and rules that several badges share

  /** The battle pass: a reached level's reward waits. */
  BattlePass = '14',
  /** The daily tasks alone. */
  DailyTasks = 'dailyTask',
  /** The weekly tasks alone. */
  WeeklyTasks = 'weeklyTask',
  /** The rewards for recharging in one event. */
  RechargeRewards = 'rechargeRewardGift',
  /** The rewards for recharging in the other event. */
  SecondRechargeRewards = 'rechargeRewardGift2',
  /** The shop's free coins. */
  FreeCoins = '2004',
  /** The shop's free value pack. */
  FreePack = '1001_0',
  /** The resource mall: the free value pack, or a reward for days with a purchase. */
  ValuePacks = '26',

  // Nothing shows the badges below

  /** A previewed feature is reached, and its reward waits. */
  FeaturePreview = '8',
  /** The packs that follow the player's level: unseen, or bought and not claimed. */
  LevelPacks = '13',
  /** The abyss is open. Its button has a dot of the tree. */
  Abyss = '16',
  /** The funds: a reached level's payment waits. */
  Funds = '17',
  /** A hero can be raised. */
  Heroes = '20',
  /** The new year's event. */
  NewYear = '22',
  /** The lantern festival. */
  Lanterns = '23',
  /** The wish tree. */
  WishTree = '28',
  /** The April fools' event. */
  AprilFools = '29',
  /** Lit until first opened, but no feature has it. */
  Spare31 = '31',
  /** Lit until first opened, but no feature has it. */
  Spare32 = '32',
  /** The first unclaimed offer for newcomers is free. */
  FreeNewcomerOffer = '47',
  /** The workshop: a table or the patrol has rewards, or can be unlocked. */
  Workshop = '102',
  /** With a table's id after it (`tableBadge`): the workshop's table has rewards. */
  TableRewards = '1021',
  /** With a table's id after it (`tableBadge`): the workshop's table can be unlocked. */
  TableUnlock = '1022',
  /** The hall of honour has a new entry. */
  HallOfHonor = '104',
  /** The achievements against bosses. */
  BossAchievements = '106',
  /** The monster guide's tab of common monsters. */
  CommonMonsters = '1060',
  /** The monster guide's tab of elite monsters. */
  EliteMonsters = '1061',
  /** The monster guide's tab of bosses. */
  Bosses = '1062',
}

/** The sub id of a badge that the feature's own screen shows once more. */
export const INSIDE = 1;

/** The badge of one table of the workshop. */
export const tableBadge = (kind: Badge.TableRewards | Badge.TableUnlock, tableId: string) =>
  `${kind}${tableId}` as const;

export type BadgeId = Badge | ReturnType<typeof tableBadge>;

/** These tell of an offer, not of something to take. */
export const announcements: ReadonlySet<BadgeId> = new Set([Badge.PushedPacks]);

/** The entries to these features are also lit until the player first opens them. */
export const litUntilOpened: ReadonlySet<BadgeId> = new Set([
  Badge.FeaturePreview,
  Badge.Welfare,
  Badge.FirstRecharge,
  Badge.LevelPacks,
  Badge.BattlePass,
  Badge.Funds,
  Badge.SkillContest,
  Badge.SevenDays,
  Badge.WeaponOffer,
  Badge.SpecialOffers,
  Badge.Spare31,
  Badge.Spare32,
  Badge.Darkmoon,
  Badge.Treasure,
  Badge.NewcomerOffers,
  Badge.NewcomerGifts,
  Badge.Survey,
  Badge.SecondSurvey,
  Badge.PushedPacks,
  Badge.Tasks,
]);
