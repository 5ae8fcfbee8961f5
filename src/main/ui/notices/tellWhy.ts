import type { Wording } from '#main/lang/TextKey';
import { NO_REPLY } from '#main/net/http/noReply';
import { isFault } from '#main/net/http/noteRefusal';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** Shows the reason for which a command is refused, unless the server failed. A lost reply is told elsewhere. */
export function tellWhy(code: number, reason: Wording): void {
  if (code !== NO_REPLY) TipsMgr.show(isFault(code) ? 'Fail' : reason);
}
