import type { TextNumber } from '#main/lang/codeTexts/index';

/** The kinds of entry buttons in the city. */
export enum AvyType {
  limitActivity = 1,
  Activity = 2,
  Wishtree = 3,
  Mcard = 4,
  Seven = 5,
  sysOpen = 6,
  th = 7,
  fg = 8,
  Limit = 9,
  yrj = 10,
  labourDay = 11,
  xsth = 12,
  Hundredevent = 13,
  FourteenSign = 14,
  SkillResearch = 15,
  xrhl = 16,
  Invite = 17,
  Survey = 18,
  Survey2 = 19,
  GameCircle = 20,
  tslb = 21,
  Max = 22,
}

export interface AvyBtnConfig {
  /** Shown if there is no `tranLabel`; `fixedTexts` has its English. */
  name: string;
  /** A picture under "activityIcon/". */
  icon: string;
  /** Whether it glows. */
  effect: boolean;
  /** Its numeric badge; 0 for none. */
  redId: number;
  /** Its place in its strip. A kind without one gets no button. */
  sortIndex?: number;
  /** In the top strip instead of the left one. */
  onTop?: boolean;
  tranLabel?: TextNumber;
}

type Look = [name: string, icon: string, redId: number, tranLabel?: TextNumber];

const plain = (...[name, icon, redId, tranLabel]: Look): AvyBtnConfig => ({
  name,
  icon,
  effect: false,
  redId,
  tranLabel,
});
const glowing = (...look: Look): AvyBtnConfig => ({ ...plain(...look), effect: true });
const left = (sortIndex: number, config: AvyBtnConfig): AvyBtnConfig => ({ ...config, sortIndex });
const top = (sortIndex: number, config: AvyBtnConfig): AvyBtnConfig => ({
  ...config,
  sortIndex,
  onTop: true,
});

export const AvyBtnConfigs: Readonly<Partial<Record<AvyType, AvyBtnConfig>>> = {
  [AvyType.Wishtree]: left(0, glowing('许愿树', 'wish_tree', 0, 5)),
  [AvyType.SkillResearch]: left(0, plain('技能研究', 'skillResearch', 39, 339)),
  [AvyType.Activity]: left(1, plain('活动', 'activity', 11, 4)),
  [AvyType.xsth]: left(2, plain('新手特惠', 'xsth', 35, 11)),
  [AvyType.Mcard]: left(6, glowing('特惠', 'th_new', 30, 7)),
  [AvyType.th]: left(8, plain('武器特惠', 'th', 27, 10)),
  [AvyType.Survey]: left(9, glowing('问卷调查', 'survey', 42)),
  [AvyType.Survey2]: left(10, glowing('问卷调查', 'survey', 43)),
  [AvyType.Invite]: left(11, plain('好友邀请', 'invite', 41)),
  [AvyType.tslb]: left(12, glowing('限时礼包', 'th_shop', 45)),

  [AvyType.FourteenSign]: top(1, plain('新人签到', 'new_sign', 38, 13)),
  [AvyType.Seven]: top(2, plain('新手挑战', 'seven', 24, 14)),
  [AvyType.fg]: top(3, glowing('首充礼包', 'fg', 12, 15)),
  [AvyType.limitActivity]: top(5, plain('限时冲榜', 'timeLimit1', 37, 17)),
  [AvyType.yrj]: top(6, plain('暗月马戏团', 'yrj', 33, 18)),
  [AvyType.labourDay]: top(7, plain('幸运宝藏', 'labour_day', 34, 19)),
  [AvyType.xrhl]: top(8, plain('新人好礼', 'xrhl', 40, 341)),

  [AvyType.Limit]: plain('技能争霸', 'limit', 21, 12),
  // The hundred event is a tab of the seven-day challenge.
  [AvyType.Hundredevent]: plain('开服挑战', 'kftz', 36, 16),
};
