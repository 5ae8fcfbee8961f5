import { askToRetry } from '#boot/askToRetry';
import { system } from '#engine/system';
import { C2S } from '#main/net/C2S';
import type { Fail, HttpBase, Success } from '#main/net/http/HttpBase';
import { NO_REPLY } from '#main/net/http/noReply';
import { BUSY, LOGGED_OUT } from '#main/net/http/replyCodes';

export interface Delivery<Reply> {
  /** Called for every attempt, of which the first is 0. */
  request(success: Success<Reply>, fail: Fail<Reply>, attempt: number): HttpBase<Reply>;
  onSettled(reply: Reply): void;
  /** Refused after a lost reply, so the server has probably settled the earlier post. */
  onRepeated(code: number): void;
  onRefused(code: number): void;
  /** Called first after every failure, except a lost reply whose request is sent again unasked. */
  onFailed?: Fail<Reply>;
}

/** Posts a battle's result until the server answers: once more unasked, then whenever the player retries. */
export function deliverResult<Reply>(delivery: Delivery<Reply>): void {
  let attempts = 0;
  let lost = 0;
  const send = () => {
    const onReply: Success<Reply> = ({ jsonData }) => delivery.onSettled(jsonData);
    C2S.c2h(delivery.request(onReply, onFailure, attempts++));
  };
  const onFailure: Fail<Reply> = (code, request) => {
    if (code === NO_REPLY) lost++;
    if (code === NO_REPLY && lost === 1) {
      send();
      return;
    }
    delivery.onFailed?.(code, request);
    if (code === NO_REPLY || code === BUSY) askToRetry(send);
    else if (code === LOGGED_OUT) askToRetry(() => system.restart());
    else if (lost > 0) delivery.onRepeated(code);
    else delivery.onRefused(code);
  };
  send();
}
