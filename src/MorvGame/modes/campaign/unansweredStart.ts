import { Core } from '#main/core/Core';

/**
 * Storage keeps the level of a start until the server has answered it, since it may have been paid for. It outlives
 * the battles of other modes.
 */
export const UNANSWERED_START = 'CombatUnansweredLevel';

/** Whether the level may have been paid for already. */
export const isUnanswered = (level: number): boolean => Core.storage.getNumber(UNANSWERED_START) === level;
