/*
 * Answers the older scripts' calls from one shared object. `withAccessors` first adds getters and
 * setters for fields of `ScriptFields`, and `withAnswers` then adds methods that do nothing or
 * return a fixed value. Only `fightingStatus` and `isNewGuideFightOver` are tied to accessors; the
 * other fields are independent of similarly named methods, so `getMusicEnableFlag` returns false
 * while `isMusicOpen` starts as true. `findUpgradeBonesByArma` creates a new array on each call,
 * so a caller may change its result without affecting the next one.
 */
import { always } from '#main/core/older/always';
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

class ScriptFields {
  isMusicOpen = true;
  isEffectOpen = true;
  musicName = '';
  fightingStatus = 0;
  networkStatus = 0;
  isNewGuideFightOver = false;
}

/** What the older template's scripts called in the native app. */
class ScriptFunctions extends withAnswers(
  withAccessors(ScriptFields, (functions) => functions, {
    fightingStatus: 'getFightingStatus setFightingStatus',
    isNewGuideFightOver: 'getNewGuideFightOver setNewGuideFightOver',
  }),
  [
    nothing,
    'setProgram checkNetwork gameStartUp guestLogin login registerRequest registerAccount',
    'getOnePacket oldSendOnefPacket sendOnePacketByData deletePacket setNetworkStatus',
    'playRoleAnnimation fightingContinue fightingExit playBGMusic playSoundEffect loginByAccount',
    'returnFromSelectLeadCard returnFromNameLayer setFirstEnterSchoolField setNeedToRegisterFlag',
    'setNeedToCreateRoleFlag setMusicEnableFlag setSoundEffectEnableFlag printRefId restartFight',
    'MessageBox setNodeCascadeScale requestBillNo checkRecipt setRankFlag SendInformationToPlatform',
    'continueStory onStartStory onEndStory onStartXuZhangBossStory onEndXuZhangBossStory',
    'createStartScene noUpdate updateFinish showCommonTipToLua sendCommonHttpRequest',
    'sendHttpReportStep',
  ],
  [
    always(0),
    'getSocketState getNetworkStatus getFightingMoney getFightingKilledEnemy getFightingSavedPlayer',
    'getFightingBox getAlivePlayers getCastTime getUTFStringCount getUTFStringCharCount',
    'getCurrentGroupID isUserUin convertTimeToFrame getPassKillTeamId onServerConfigReceive',
    'getNowTimeInMS',
  ],
  [
    always(''),
    'covertInt64ToBinary getSavedPlayers getKilledEnemys utf8_sub_string utf8_sub_string2',
    'utf8_sub_string3 getCurrentVersion getSkillBallisticBySkillID getMd5String getMd5File',
    'requestReddeem getReportAddress',
  ],
  [
    always(false),
    'isDebugStatus getEnableGuideFlag getEnableStageLimitFlag getFirstEnterSchoolField',
    'getNeedToCreateRoleFlag getMusicEnableFlag getSoundEffectEnableFlag getRankFlag',
  ],
  [always(true), 'getNeedToRegisterFlag resetSocket checkSafeUrl initServerConfig'],
  [(): unknown[] => [], 'findUpgradeBonesByArma'],
  [always(3), 'getPlatformType'],
) {
  /**
   * Goes through `setMusicEnableFlag`, which does nothing here, so `isMusicOpen` keeps its value.
   */
  pauseBGMusic(): void {
    this.setMusicEnableFlag(false);
  }

  resumeBGMusic(): void {
    this.setMusicEnableFlag(true);
  }
}

/**
 * Created when the module loads, so all importers share the same `fightingStatus` and guide flag.
 */
export default new ScriptFunctions();
