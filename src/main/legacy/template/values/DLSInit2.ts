/** The fixed numbers of the older template. Their misspelt names are kept. */

// Settings
export const language_define = 'english';
/**
 * `DLSInit` spreads this module, so an export added here also becomes a field there unless it is
 * taken out by name, as `hero_type` and `CMD_PACKAGENAME` are.
 */
export const currency_define = 'normal';
export const max_equipment_num = 6;
export const max_gem_level = 9;

// Settlement kinds
export const Settlement_Type_PVP = 0;
/**
 * These kinds start at 0, so test for a missing kind by comparing with undefined, not by
 * truthiness.
 */
export const Settlement_Type_PassKill = 1;
export const Settlement_Type_Territory = 2;
export const Settlement_Type_EntireWar = 3;
export const Settlement_Type_MatchPVP = 4;
export const Settlement_Type_FairPVP = 5;
export const Settlement_Type_GVGAtkDef = 6;
export const Settlement_Type_QiYu = 7;

// Chapters
export const chapter_huodong_id = 4001;
/**
 * This group mixes two number spaces: the `_type` values are small, from 0 to 12, and the `_id`
 * values start at 4001. Compare a value only with constants of its own sort.
 */
export const chapter_unlimit_type = 0;
export const chapter_climb_pve_type = 8;
export const chapter_climb_pvp_type = 9;
/**
 * Where a type and an id share a name here, the id is the type times 1000 plus 1: type 8 gives
 * 8001, 10 gives 10001 and 11 gives 11001.
 */
export const chapter_climb_id = 8001;
export const chapter_guild_boss_type = 10;
export const chapter_guild_boss_id = 10001;
export const chapter_entire_war_type = 11;
export const chapter_entire_war_pvp_type = 12;
export const chapter_entire_war_id = 11001;

// Action tags
export const repeatforever_action_tag = 100001;
export const long_pressed_action_tag = 100002;

// Chapter counts
export const max_normal_chapter_num = 21;
/**
 * Exactly 1000 above the normal maximum: 21 + 1000 = 1021. Nothing ties the two together, so a
 * change to one has to be made to the other by hand.
 */
export const max_elite_chapter_num = 1021;

// Try kinds
export const try_pay_type = 1;
export const try_double_card_type = 2;
export const try_power_type = 3;
export const try_time_type = 4;
export const try_luck_type = 5;
export const try_activity_type = 6;
export const try_serialpay_type = 7;
export const try_luckMagic_type = 8;

// Talents
export const talent_type_extraEatEnergy = 11;
export const talent_type_energyLimit = 12;

// Hero kinds
export enum hero_type {
  /**
   * Only the first value is written; `def` counts on to 2 and `sub` to 3. Being an enum, it also
   * maps back, so `hero_type[2]` is 'def'.
   */
  atk = 1,
  def,
  sub,
}

// Views and attributes
export const card_view_type = 0;
/**
 * One mutable record shared by everyone who imports it. `DLSInit` has a separate record under the
 * same name, so a key set here does not show up there.
 */
export const g_dictRed: Record<string, boolean> = {};
export const g_attr_atk = 1;
export const g_attr_def = 2;
export const g_attr_hp = 3;
export const g_attr_cri = 4;
export const g_challenge_index = 0;

// Daily buffs
export const daily_buff_xianjiu = 1;
export const daily_buff_endlessrank = 2;
export const daily_buff_paoma = 3;
export const daily_buff_elite_soul = 4;
export const daily_buff_pvprank = 5;
export const daily_buff_guildwish = 6;
export const daily_buff_guilddonate = 7;
export const daily_buff_lunch = 8;
export const daily_buff_buy_energy = 9;

// Buy-back kinds
export const buy_back_type_lunch = 1;
/**
 * Not the numbers of the daily buffs with the same endings: `paoma` is 2 here and 3 there, `lunch`
 * 1 and 8, `xianjiu` 3 and 1.
 */
export const buy_back_type_paoma = 2;
export const buy_back_type_xianjiu = 3;
export const buy_back_type_territory = 4;
export const buy_back_type_dandao = 5;

// Insurance kinds
export const insurance_type_diet = 62;
export const insurance_type_partner = 63;
export const insurance_type_surroundings = 64;
/**
 * The insurance kinds are not one run of numbers: 62 to 64, then 71 and 5. Test for each value,
 * not for a range.
 */
export const insurance_type_pet = 71;
export const insurance_type_grow = 5;

// Login-fund activity kinds
export const ACTIVITY_TYPE_LOGIN_FUND_1 = 76;
/**
 * The five values are consecutive, so the number in the name plus 75 gives the value: 3 + 75 = 78.
 */
export const ACTIVITY_TYPE_LOGIN_FUND_2 = 77;
export const ACTIVITY_TYPE_LOGIN_FUND_3 = 78;
export const ACTIVITY_TYPE_LOGIN_FUND_4 = 79;
export const ACTIVITY_TYPE_LOGIN_FUND_5 = 80;

// Month cards
export const monthly_card_ordinary = 1;
/**
 * The card numbers follow neither the order of the list nor an unbroken run, so they cannot serve
 * as indexes.
 */
export const monthly_card_ordinary_dicount = 18;
export const monthly_card_supreme = 8;
export const monthly_card_silver = 9;
export const monthly_card_gold = 10;

// Home
export const home_wood_type = 40;
export const home_wood_id = 13901;

// Entire-war kinds
export const entirewar_type_pve = 1;
/**
 * Separate from the chapter types above: `entirewar_type_pvp` is 2, while
 * `chapter_entire_war_pvp_type` is 12.
 */
export const entirewar_type_pvp = 2;
export const entirewar_type_boss = 3;
export const entirewar_type_question = 4;
export const entirewar_type_arsenal = 5;
export const entirewar_type_granary = 6;
export const entirewar_type_market = 7;
export const entirewar_type_treasure = 8;
export const entirewar_type_camp = 9;
export const entirewar_type_palace = 10;

// Battle report kinds
export const rankpick_report = 1;
export const entireWar_log_report = 2;
export const home_log_report = 3;
export const fairpvp_report = 4;
export const gvgatkdef_report = 5;
/**
 * The prefix changes here but the numbering goes on, so a new report kind must avoid all of 1 to
 * 8.
 */
export const E_FIGHT_REPORT_QIYU = 6;
export const E_FIGHT_REPORT_CANGBAOTU = 7;
export const FIGHT_REPORT_MONTH_PASS = 8;

// Guild maps
export const my_guild_map = 1;
export const enemy_guild_map = 2;

// Guild posts
export const post_chief = 1;
export const post_admin = 2;
export const post_member = 3;

// HP uses
export const use_hp_pass_kill = 0;
/**
 * This group starts at 0 as well, with `use_hp_pass_kill`, so 0 is a real use and not a missing
 * one.
 */
export const use_hp_qiyu_daily = 1;
export const use_hp_qiyu_map = 2;

// Activity time kinds
export const system_activity_time_pvp = 1;
export const system_activity_time_unlimit = 2;
export const system_activity_time_fairpvp = 3;
export const system_activity_time_gvg_fight = 4;
export const system_activity_time_gvg_end = 5;
export const system_activity_time_eventlevel = 6;

// Global record
export const globalDefine = { firstBonusMax: 3, monthCardShowDay: 1 } as const;

// Commands
export const CMD_AD = 10000;
export const CMD_JUMP_APP = 10001;
/**
 * The one command that `DLSInit` lacks; it has to be imported from this module.
 */
export const CMD_PACKAGENAME = 10002;
