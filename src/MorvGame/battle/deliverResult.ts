import { askToRetry } from '#boot/askToRetry';
import { system } from '#engine/system';
import { C2S } from '#main/net/C2S';
import type { Fail, HttpBase, Success } from '#main/net/http/HttpBase';
import { NO_REPLY } from '#main/net/http/noReply';
import { BUSY, LOGGED_OUT } from '#main/net/http/replyCodes';

export interface Delivery<Reply> {
  request(success: Success<Reply>, fail: Fail<Reply>): HttpBase<Reply>;
  onSettled(reply: Reply): void;
  /** Refused after a lost reply, so the server has probably settled the earlier post. */
  onRepeated(): void;
  onRefused(): void;
}

/** Posts a battle's result until the server answers: once more unasked, then whenever the player retries. */
export function deliverResult<Reply>(delivery: Delivery<Reply>, lost = 0): void {
  const resend = () => deliverResult(delivery, lost + 1);
  const onFailure = (code: number) => {
    if (code === NO_REPLY && lost === 0) resend();
    else if (code === NO_REPLY) askToRetry(resend);
    else if (code === BUSY) askToRetry(() => deliverResult(delivery, lost));
    else if (code === LOGGED_OUT) askToRetry(() => system.restart());
    else if (lost > 0) delivery.onRepeated();
    else delivery.onRefused();
  };
  C2S.c2h(delivery.request(({ jsonData }) => delivery.onSettled(jsonData), onFailure));
}
