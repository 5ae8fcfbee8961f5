/** What the guild's screens work out from its records and tables. */
import { GameTime } from '#main/core/time/GameTime';
import { DAY, HOUR, MINUTE } from '#main/core/time/seconds';
import { lang } from '#main/lang/Language';
import {
  type Bargain,
  BargainHour,
  GUILD_FLAGS,
  type GuildMember,
  type GuildSummary,
} from '#main/net/contracts/guild';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { guildLevelConfig, guildSystemConfigs } from '#main/tables/initConfig';

/** The guild level that the bargain's locked message names. */
export const BARGAIN_LEVEL = 2;

export const isGuildOpen = (): boolean => hasPassed(Number(guildSystemConfigs.Guild_Open));

export const memberCap = ({ level, memberTotal }: GuildSummary): number =>
  guildLevelConfig.GetConfig(level || 1)?.member || memberTotal;

export const seatsText = (guild: GuildSummary): string => `${guild.memberNum}/${memberCap(guild)}`;

/** Returns the experience at which the guild reaches its next level; `undefined` at the top. */
export const nextLevelExp = ({ level }: GuildSummary): number | undefined =>
  guildLevelConfig.GetConfig(Number(level) + 1)?.exp;

/** Returns the count of one entry of a reward list, or 0. */
export const amountOf = (rewards: readonly { id: string; count: number }[], id: string): number =>
  rewards.find((reward) => reward.id === id)?.count ?? 0;

/** The arrows' data is "1" for the next flag; anything else steps back. */
export function stepFlag(flag: string, direction: string): string {
  const step = direction === '1' ? 1 : -1;
  return String(((Number(flag) - 1 + step + GUILD_FLAGS) % GUILD_FLAGS) + 1);
}

export const isOnline = ({ logintime }: GuildMember): boolean => GameTime.Now - logintime < MINUTE;

/** Online members first, then by office, then by the latest login. */
export const byPresence = (a: GuildMember, b: GuildMember): number =>
  Number(isOnline(b)) - Number(isOnline(a)) || a.authority - b.authority || b.logintime - a.logintime;

/** Says how long ago a member who is offline logged in. */
export function absenceText(logintime: number): string {
  const seconds = GameTime.Now - logintime;
  if (seconds < 2 * MINUTE) return lang.format('gang');
  if (seconds < HOUR) return lang.format('timeTextddBefore3', { day: Math.ceil(seconds / MINUTE) });
  if (seconds < DAY) return lang.format('timeTextddBefore2', { day: Math.ceil(seconds / HOUR) });
  return GameTime.GetVassalTime(logintime);
}

export function isBargainPaused(): boolean {
  const hour = GameTime.UTCHours;
  return hour >= BargainHour.closes && hour < BargainHour.opens;
}

/** Returns the countdown of a running bargain, or else the opening hours. */
export function bargainTimeText(bargain: Bargain | undefined): string {
  if (!bargain?.id || isBargainPaused()) return lang.format('pddhdsj');
  let rest = bargain.refreshTime - (BargainHour.opens - BargainHour.closes) * HOUR - GameTime.Now;
  while (rest < 0) rest += DAY;
  return lang.format('hgb', GameTime.GetResidueTime1(rest));
}
