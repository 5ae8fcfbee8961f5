import { features } from '#main/core/features';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { RequestNames } from '#main/net/RequestNames';

/** These change nothing that the record holds; requests without a command come before the login. */
const harmless: readonly string[] = [
  '',
  ProtoCmd.CmdHeartbeat,
  RequestNames.HEART_BEAT,
  RequestNames.LOGIN_VERIFY_TOKEN,
];

/** The server may have done what the command asked, so the player's record has to be looked up. */
export function lostAnswer(command: string): void {
  if (!harmless.includes(command)) features.uiManager.Instance.renewRecord();
}
