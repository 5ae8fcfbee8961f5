import { features } from '#main/core/features';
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
  if (!harmless.includes(command)) features.uiManager.Instance.renewRecord();
}
