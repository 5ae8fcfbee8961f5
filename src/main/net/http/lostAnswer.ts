import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { textByKey } from '#main/lang/textByKey';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { RequestNames } from '#main/net/RequestNames';

/**
 * Commands that the game repeats by itself until they succeed, or that don't change the player record. Requests
 * without a command are sent before login.
 */
const harmless: readonly string[] = [
  '',
  ProtoCmd.CmdHeartbeat,
  RequestNames.HEART_BEAT,
  RequestNames.LOGIN_VERIFY_TOKEN,
  'friend_refresh_all',
  'global_chat_blacklist',
  'global_chat_read',
  'pvp_teamRaidRoomInfo',
  'pvp_teamRaidLeave',
  'pvp_teamRaidSyncData',
  'pvp_teamRaidOver',
];

/**
 * The server may have executed the commands even though their responses were lost, so refetch the player record.
 */
export function lostAnswer(...commands: string[]): void {
  const lost = commands.filter((command) => !harmless.includes(command));
  if (!lost.length) return;
  features.uiManager.Instance.renewRecord();
  // The record is requested again every few seconds while the server is away.
  if (lost.some((command) => command !== ProtoCmd.CmdGetCharacter)) tellUnreachable();
}

/** For a command that the server has certainly not executed. */
export function tellUndone(command: string): void {
  if (!harmless.includes(command)) tellUnreachable();
}

/** Tells the player why a tap did nothing. */
export function tellUnreachable(): void {
  Core.gui.toast(textByKey('network_error'));
}
