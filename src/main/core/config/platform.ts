import { Core } from '#main/core/Core';

export const isOnTikTok = (): boolean => Core.config.game.operationPlatform === 'tiktok';

/** Whether a setting's list of channels names the platform of this build, or "all". */
export function isChannelListed(channels: readonly string[]): boolean {
  return channels.includes('all') || channels.includes(Core.config.game.operationPlatform || 'dev');
}
