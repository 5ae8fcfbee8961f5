import { redPoint } from '#game/redpoint/RedPointMgr';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { GameMgr, PASS_BADGE } from '#game/social/GameMgr';
import { provide } from '#main/core/features';
import { managerStarts } from '#main/ui/managerStarts';

/** The monster type behind each badge of the monster achievements. */
const ACHIEVEMENT_BADGES = { 106: 3, 1060: 1, 1061: 2, 1062: 3 };

managerStarts['FriendMgr.start'] = () => FriendMgr.Instance.start();
provide('online', { onConnect: () => GameMgr.Instance.onConnect() });
provide('quickPass', () => GameMgr.Instance.sendPassGM());

redPoint.addRule(PASS_BADGE, () => GameMgr.Instance.getCanReceive());
for (const [id, type] of Object.entries(ACHIEVEMENT_BADGES)) {
  redPoint.addRule(id, () => GameMgr.Instance.getAchieveRedType(type));
}
