/*
 * Carries account and profile responses into the player's data. Some handlers write to `SPlayer`,
 * others to the `Base` of `init2`, and the login response feeds both `SPlayer` and `GameInit`.
 * Fields are read before `store` uses them. The guide, advertisement event and daily handlers only
 * expose their elements.
 */
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { at, quadruples, refilled } from '#main/legacy/protocol/replies/fields';
import { answers, reply } from '#main/legacy/protocol/replies/reply';
import GameInit, { type UserInfo } from '#main/legacy/template/hub/GameInit';
import init2 from '#main/legacy/template/hub/init2';
import type { AdArray } from '#main/player/older/records/SAdDataVec';
import { SPlayer } from '#main/player/SPlayer';

/** The whole player, after the login. */
@answers(protocol_id.GET_USER_INFO)
export class SCUserInfo extends reply({}) {
  override store(userInfo: UserInfo): void {
    SPlayer.Inst.parsingData(userInfo);
    // Runs after `SPlayer` has parsed the same body, so initialisation can already read the new
    // player. If the parsing throws, it doesn't run at all.
    new GameInit().InitAll(userInfo);
  }
}

/**
 * Without an initial value, `_id` is undefined until the first response, despite its type.
 */
@answers(protocol_id.SET_AVATAR_ICON)
export class SCChangeHead extends reply({ _id: at<string>(0) }) {
  get id(): string {
    return this._id;
  }

  /**
   * Applies the icon named by the server's response, not the one that was requested.
   */
  override store(): void {
    init2.getInstance().Base.setAvatarIcon(this._id);
  }
}

@answers(protocol_id.SET_AVATAR_BORDER)
export class SCChangeHeadFrame extends reply({ _id: at<string>(0) }) {
  get id(): string {
    return this._id;
  }

  override store(): void {
    init2.getInstance().Base.setAvatarBorder(this._id);
  }
}

@answers(protocol_id.GET_AVATAR_INFO)
export class SCGetAvatar extends reply({}) {
  override store(body: readonly number[][]): void {
    init2.getInstance().Base.syncAvatarInfo(body);
  }
}

@answers(protocol_id.CHANGE_NICK)
export class SCChangeNick extends reply({ _nickName: at<string>(0) }) {
  get nickName(): string {
    return this._nickName;
  }

  override store(): void {
    const { base } = SPlayer.Inst;
    base.nick = this._nickName;
    // The response carries just the name, so the count is kept up here, one for each success.
    base.changeNickCount += 1;
  }
}

@answers(protocol_id.RECORD_USER_GUIDE)
export class SCRecordUserGuide extends reply({ _mainGuideID: 0, _subGuideID: 1 }) {}

/**
 * The old values are for display and aren't stored. `showItems` is refilled by each level-up, so a
 * reader that keeps the list sees the next one's items.
 */
@answers(protocol_id.MSG_LOGIC_NOTIFY_LEVEL_UP)
export class SCNotifyLevelUp extends reply({
  newLevel: at(0, 0),
  newExp: at(1, 0),
  oldLevel: at(2, 0),
  oldExp: at(3, 0),
  showItems: refilled(quadruples, 4),
}) {
  override store(): void {
    // Both values are absolute, not gains: [11, 20, 10, 950] sets level 11 and experience 20,
    // whatever was held before.
    SPlayer.Inst.base.level = this.newLevel;
    SPlayer.Inst.base.exp = this.newExp;
  }
}

@answers(protocol_id.MSG_LOGIC_AD_DATA_NOTIFY)
export class SCNotifyUserAdData extends reply({}) {
  /**
   * The default covers an empty body and also a null element, which the socket has already turned
   * into undefined. The advertisement data then gets an empty list.
   */
  override store([ads = []]: readonly AdArray[][]): void {
    SPlayer.Inst.adVec.parsingData(ads);
  }
}

@answers(protocol_id.MSG_LOGIC_AD_PLAY_EVENT)
export class SCPlayAdEvent extends reply({ adId: 0 }) {}

/** The day's counts. */
@answers(protocol_id.NOTIFY_USER_DAILY_DATA)
export class SCNotifyUserDailyData extends reply({
  _treasureIndex: 0,
  _treasureTimestamp: 1,
  _treasureLeftDigCount: 2,
  _luckTurntableFreeCount: 3,
  _leftTurnCardCount: 4,
  _turnCardAwardBitmap: 5,
  _turnCardCount: 6,
  _multiColorLanternVec: 7,
  _lastOpenLaternVec: 8,
  _vipDailyAward: 9,
  _recommendedLineupBitmap: 10,
  _insuranceTimeDiet: 11,
  _insuranceTimePartner: 12,
  _insuranceTimeSurroundings: 13,
  _countDownHero: 14,
  _worshipCount: 15,
  _buyActionPointCount: 16,
  _guildJoinTime: 17,
  _insuranceTimePet: 18,
  _charm: 19,
  _mergeFightCount: 20,
  _insuranceTimeFund1: 22,
  _insuranceTimeFund2: 23,
  _insuranceTimeFund3: 24,
  _luckMagicPotLogCount: 24,
  _insuranceTimeFund4: 25,
  _insuranceTimeFund5: 26,
  _weeklyPreferentialGiftActID: 27,
  _weeklyPreferentialUserLevel: 28,
  _monthlyPreferentialGiftActID: 29,
  _MonthlyPreferentialUserLevel: 30,
  _7DayIndex: 33,
  _7DayAwardBitmap: 34,
  _rewardCurFirstBonus: 35,
  _insuranceTimeGrow: 36,
}) {}
