/*
 * Copies role fields out of a long legacy array by position. Positions that the layout leaves out,
 * such as 9 or 14 to 18, are skipped.
 */
import { type Layout, readPositions } from '#main/player/older/records/positions';

const LAYOUT: Layout<SPlayerBaseInfo> = {
  uin: 0,
  groupId: 1,
  isMale: 2,
  nick: 3,
  vipLevel: 4,
  majorGuideStep: 5,
  minorGuideStep: 6,
  level: 7,
  exp: 8,
  addUpRmb: 10,
  lastLoginTime: 11,
  createRoleTime: 12,
  currentFightLevelId: 13,
  completeTaskNum: 19,
  unreadMailAmount: 29,
  vipExp: 31,
  changeNickCount: 34,
};

/** Role data in the legacy protocol. The id and creation time come from the current player record. */
export class SPlayerBaseInfo {
  uin = 0;
  groupId = 0;
  isMale = false;
  nick = '';
  vipLevel = 0;
  majorGuideStep = 0;
  minorGuideStep = 0;
  level = 0;
  exp = 0;
  addUpRmb = 0;
  lastLoginTime = 0;
  /** Seconds. */
  createRoleTime = 0;
  currentFightLevelId = 0;
  completeTaskNum = 0;
  unreadMailAmount = 0;
  vipExp = 0;
  changeNickCount = 0;

  parsingData(array: readonly unknown[]): void {
    // Values are stored without conversion, so the array must already hold the types declared
    // above. Fields beyond a short array keep their earlier values.
    readPositions<SPlayerBaseInfo>(this, array, LAYOUT);
  }
}
