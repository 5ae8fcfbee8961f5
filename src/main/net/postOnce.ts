import { features } from '#main/core/features';
import type { CommandName, DataOf, ReplyOf } from '#main/net/contract';
import { NO_REPLY } from '#main/net/http/noReply';
import { NetworkClient } from '#main/net/NetworkClient';

/** Posts whose last attempt got no reply, so that the server may have executed them. */
const unanswered = new Set<string>();

/**
 * Posts a command unless an identical post is in flight, or lost its reply and the record hasn't been fetched
 * again yet. Neither a double tap nor an impatient retry pays twice.
 */
export function postOnce<C extends CommandName>(
  cmd: C,
  data: DataOf<C>,
  onSuccess: (reply: ReplyOf<C>) => void,
): void {
  const key = NetworkClient.gamePostKey(cmd, data);
  if (NetworkClient.isPosting(cmd, data)) return;
  if (unanswered.has(key) && features.uiManager.Instance.isRecordStale) return;
  unanswered.delete(key);
  NetworkClient.DoGamePostAsync(cmd, data, (reply) => {
    if (reply.r === 0) onSuccess(reply);
    else if (reply.r === NO_REPLY) unanswered.add(key);
  });
}
