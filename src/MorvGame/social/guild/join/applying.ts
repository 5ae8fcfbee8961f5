import { GuildMgr } from '#game/social/guild/GuildMgr';
import { memberCap } from '#game/social/guild/guildRules';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import type { GuildSummary } from '#main/net/contracts/guild';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** Whether the wait after leaving a guild is over. If not, shows how long it lasts. */
export function checkQuitCD(): boolean {
  const seconds = GuildMgr.Instance.getInQuitCD();
  if (seconds > 0) TipsMgr.show(lang.format('quitCD', GameTime.GetResidueTime1(seconds)));
  return seconds === 0;
}

/** `done` runs once the player is admitted or the application is filed. */
export function applyTo(guild: GuildSummary, done: () => void): void {
  if (!checkQuitCD()) return;
  if (guild.memberNum >= memberCap(guild)) TipsMgr.show('ghym');
  else GuildMgr.Instance.sendJoinGuild(guild.id, done);
}
