import type { CommandName, DataOf, ReplyOf } from '#main/net/contract';
import { EVENT_OVER } from '#main/net/contracts/calendar';
import { LOCKED } from '#main/net/http/replyCodes';
import { NetworkClient } from '#main/net/NetworkClient';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

export type Done = (() => void) | undefined;

/** Posts a read, and passes its reply on if it succeeds. */
export function fetchThen<C extends CommandName>(
  cmd: C,
  data: DataOf<C>,
  use: (reply: ReplyOf<C>) => void,
): void {
  NetworkClient.DoGamePostAsync(cmd, data, (reply) => {
    if (reply.r === 0) use(reply);
  });
}

export function toastIfOver(code: number): void {
  if (code === EVENT_OVER) TipsMgr.show('Eventover');
}

/** For an order that is refused although its button was still there. */
export function toastIfSaleIsOver(code?: number): void {
  if (code === EVENT_OVER || code === LOCKED) TipsMgr.show('Eventover');
}

/** Returns the failure handler of a request whose caller waits for any answer. */
export const failing = (done: Done) => (code: number) => {
  toastIfOver(code);
  done?.();
};
