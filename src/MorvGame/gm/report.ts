import { Core } from '#main/core/Core';
import { ready } from '#main/lang/TextKey';
import type { Reply } from '#main/player/records';

/** Logs a reply, and shows the server's reason if it refused. A phone has no console in which to read it. */
export function report(reply: Reply): void {
  console.log(reply);
  if (reply.r !== 0) Core.gui.toast(ready(reply.msg));
}
