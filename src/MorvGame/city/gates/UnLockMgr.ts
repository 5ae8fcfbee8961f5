/** Decides which features the player has unlocked. */
export class UnLockMgr {}
