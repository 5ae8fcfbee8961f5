/*
 * Names the kinds of record. The separate `StayGuide` entry must stay after the spread to override
 * its value.
 */
import { ownNames } from '#main/core/util/ownNames';

/** What `PostManager` measures. */
export const PostType = {
  ...ownNames(
    'SystemStartUp',
    'GameLoading',
    'GameLogin',
    'RequestServerList',
    'Authentication',
    'WaitCreateRole',
    'DelayCreateRole',
    'EnterPrologue',
    'PrologueFightEnd',
    'EnterMain',
    'TotalLogin',
    'StayGuide',
    'EnterFight',
    'FightEnd',
    'OpenUI',
    'ClickBtn',
    'FPS',
    'MessageTime',
    'Memory',
  ),
  StayGuide: 'ClickGuide',
} as const;

/**
 * Built from the values, so it contains 'ClickGuide' rather than 'StayGuide'.
 */
export type PostType = (typeof PostType)[keyof typeof PostType];
