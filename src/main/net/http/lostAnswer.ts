import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { textByKey } from '#main/lang/textByKey';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { RequestNames } from '#main/net/RequestNames';

/** Commands that don't change the player record. Requests without a command are sent before login. */
const harmless: readonly string[] = [
  '',
  ProtoCmd.CmdHeartbeat,
  RequestNames.HEART_BEAT,
  RequestNames.LOGIN_VERIFY_TOKEN,
];

/**
 * The server may have executed the command even though the response was lost, so refetch the player record.
 */
export function lostAnswer(command: string): void {
  if (harmless.includes(command)) return;
  features.uiManager.Instance.renewRecord();
  // The record is requested again every few seconds while the server is away.
  if (command !== ProtoCmd.CmdGetCharacter) tellUnreachable();
}

/** Tells the player why a tap did nothing. */
export function tellUnreachable(): void {
  Core.gui.toast(textByKey('network_error'));
}
