import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { boxesWaitBetween } from '#game/city/common/waitingRewards';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import type { TextKey } from '#main/lang/TextKey';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';

/** What a player who has lost can take for nothing, in the order in which it is worth the way. */
const gifts: readonly (readonly [advice: TextKey, waits: () => boolean])[] = [
  ['end_openChests', () => boxesWaitBetween(1, highestPassedLevel() + 1)],
  ['end_claimTasks', () => TaskMgr.Instance.mainTaskIsFinish() || !!redPoint.check(Badge.Tasks)],
];

/** Returns the advice that leads to the first gift that waits. */
export const giftAdvice = (): TextKey | undefined => gifts.find(([, waits]) => waits())?.[0];
