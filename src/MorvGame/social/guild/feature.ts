/*
 * Hooks the guild into the managers' start-up and the red points as soon as the module loads. The
 * manager's instance is first reached inside the callbacks, so the import alone doesn't touch it.
 */
import { gameEvents } from '#engine/EventBus';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['GuildMgr.Init'] = () => GuildMgr.Instance.Init();

redPoint.addRule(Badge.Guild, () => {
  const guilds = GuildMgr.Instance;
  return guilds.getRequestRed() || guilds.getTaskRed() || guilds.getBuildRed();
});
// Guild tasks count the daily tasks that were claimed.
for (const event of ['showTaskRed', 'ACTIVITY_MODIFIED'] as const) {
  gameEvents.on(event, () => redPoint.updateGuild());
}
