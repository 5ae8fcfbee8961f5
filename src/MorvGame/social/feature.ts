/*
 * Registers the start of the friends manager, two services of GameMgr, and the badge rules for the
 * battle pass and the monster achievements. Each entry is a function, so it looks up its manager
 * whenever it is called.
 */
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { GameMgr } from '#game/social/GameMgr';
import { provide } from '#main/core/features';
import { MonsterType } from '#main/tables/monsters/MonsterType';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['FriendMgr.start'] = () => FriendMgr.Instance.start();
provide('online', { onConnect: () => GameMgr.Instance.onConnect() });
provide('quickPass', () => GameMgr.Instance.sendPassGM());

redPoint.addRule(Badge.BattlePass, () => GameMgr.Instance.getCanReceive());
redPoint.addRule(Badge.CommonMonsters, () => GameMgr.Instance.getAchieveRedType(MonsterType.Ordinary));
redPoint.addRule(Badge.EliteMonsters, () => GameMgr.Instance.getAchieveRedType(MonsterType.Elite));
// Both boss badges test the same rule.
for (const id of [Badge.Bosses, Badge.BossAchievements]) {
  redPoint.addRule(id, () => GameMgr.Instance.getAchieveRedType(MonsterType.Boss));
}
