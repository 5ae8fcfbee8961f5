import type { CommandName, DataOf, ReplyOf } from '#main/net/contract';
import { NetworkClient } from '#main/net/NetworkClient';

/** Posts a command unless an identical post is in flight, so that a double tap is handled once. */
export function postOnce<C extends CommandName>(
  cmd: C,
  data: DataOf<C>,
  onSuccess: (reply: ReplyOf<C>) => void,
): void {
  if (NetworkClient.isPosting(cmd, data)) return;
  NetworkClient.DoGamePostAsync(cmd, data, (reply) => {
    if (reply.r === 0) onSuccess(reply);
  });
}
