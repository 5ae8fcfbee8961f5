/**
 * The guard against paying twice. A command is held back while an earlier one is unanswered, and after any lost
 * reply until the player's record has been fetched again, since the server may have executed it. Midnight and news of
 * others change the record, too.
 */
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { textByKey } from '#main/lang/textByKey';
import type { CommandName, DataOf, ReplyOf } from '#main/net/contract';
import { tellUnreachable } from '#main/net/http/lostAnswer';
import { PostQueue } from '#main/net/http/PostQueue';
import { NetworkClient } from '#main/net/NetworkClient';

/** Holds a tap back while the record may be out of date, and tells the player so. The next tap may find it renewed. */
function holdBack(): boolean {
  const manager = features.uiManager.Instance;
  if (!manager.isRecordStale) return false;
  if (manager.isRecordOvernight) Core.gui.toast(textByKey('new_day'));
  else if (manager.isBehindNews) Core.gui.toast(textByKey('record_updating'));
  else tellUnreachable();
  manager.showNewDay();
  return true;
}

/** Whether a tap must be ignored because one of these commands may have changed what the screen shows. */
export function isAwaiting(...commands: (CommandName | RegExp)[]): boolean {
  return holdBack() || commands.some(PostQueue.holds);
}

/**
 * Posts a command behind the guard. Only a post with the same data counts as an earlier one, so two buildings
 * can be collected in quick succession. Neither callback runs for a post that is held back.
 */
export function postOnce<C extends CommandName>(
  cmd: C,
  data: DataOf<C>,
  onSuccess: (reply: ReplyOf<C>) => void,
  onFailure?: (code: number) => void,
): void {
  if (holdBack() || NetworkClient.isPosting(cmd, data)) return;
  NetworkClient.DoGamePostAsync(cmd, data, (reply) => {
    if (reply.r === 0) onSuccess(reply);
    else onFailure?.(reply.r);
  });
}
