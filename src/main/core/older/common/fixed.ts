/*
 * Answers legacy calls with fixed results that need no game state. A few shared functions are
 * exported under many names, so the names within a group refer to the same function object and
 * ignore their arguments. The functions at the end cover results that don't fit those groups.
 */
import { always } from '#main/core/older/always';

/** Stubs for legacy calls to features this game doesn't have. Each returns a constant. */
const nothing = always<void>(undefined);
const zero = always<number>(0);
const yes = always<boolean>(true);
const no = always<boolean>(false);
const none = always(null);

/**
 * The local name on the left decides the answer; moving an export to another group changes what
 * its callers get.
 */
export {
  no as checkCommonOpen,
  no as checkPreferentialOpen,
  no as dealJump,
  no as getIsGVGInLimit,
  no as useControlPower,
  none as prefabToNode,
  none as readCCSFile,
  nothing as allDestructor,
  nothing as addEffectToBtn,
  nothing as checkSdkBuy,
  nothing as getLeftNode,
  nothing as pauseGame,
  nothing as playBackground,
  nothing as releaseFightLayer,
  nothing as removeFillingActivity,
  nothing as resumeGame,
  nothing as reverseTable,
  nothing as saveLocalData,
  nothing as sendCommonHttpRequest,
  nothing as setCameraAttr,
  nothing as setDefault,
  nothing as setMainSceneRes,
  nothing as setOrder,
  nothing as showAutoMissTip,
  nothing as showRefreshDialog,
  nothing as showWaitPanel,
  nothing as showWaitPanelBuy,
  yes as getIsNewLevelInLimit,
  yes as getIsTimeEventInLimit,
  yes as isInTheTime,
  zero as calculateBossHp,
  zero as damageReduceRatio,
  zero as getActivityRestTime,
  zero as getCommonRestTime,
  zero as getDateOpenServerDay,
  zero as getGoldEggActivityRestTime,
  zero as getRestFixAbstime,
};

/**
 * Builds a new pair on each call, so callers don't share one array.
 */
export const getTargetAndTotal = (): [null, null] => [null, null];
export const changeDayMonthDes = <T>(value: T): T => value;
export const getNewFirstPayState = (): number => 1;
export const getGVGrestTime = (): string => 'Not in the activity time';
export const DepositIDTransformToRewards = (): unknown[] => [];
export const getLocalData = (): string => '';
/**
 * The start is ignored: an end of 0 or more gives true, a negative end gives false.
 */
export const isDeadline = (_start: number, end: number): boolean => 0 <= end;
