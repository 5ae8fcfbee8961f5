import type { CommandName } from '#main/net/contract';
import { PostQueue } from '#main/net/http/PostQueue';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Whether the command's reply is still due, or a reply was lost and the record is about to be refetched. */
export function isAwaiting(command: CommandName): boolean {
  return PostQueue.holds(command) || UIMgrCmpt.Instance.isRecordStale;
}
