import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import type { RedPointName } from '#game/redpoint/RedPointConst';

/** Whether the player has unlocked a feature that `UnLockMgr` lists. */
export const isFeatureOpen = (name: RedPointName): boolean => UnLockMgr.checkRedModelIsUnlocked(name);
