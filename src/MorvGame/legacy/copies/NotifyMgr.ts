import { NoticeStack } from '#main/ui/notices/NotifyMgr';

/** The older template's own notices, apart from the game's. */
export const NotifyMgr = new NoticeStack();
