import { refetchPlayer } from '#game/battle/refetchPlayer';
import { Core } from '#main/core/Core';
import { C2S } from '#main/net/C2S';
import { NO_REPLY } from '#main/net/http/noReply';
import { HttpLookAD } from '#main/net/requests/HttpLookAD';
import type { RewardFields } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';

const KEY = 'CombatPayments';

type Post = (onPaid: (reply: RewardFields) => void, onFailure: (code: number) => void) => void;

/**
 * Pays the server for what the battle then gives. An unanswered payment is looked up before another is sent, also
 * after a reload.
 */
export class Payment {
  constructor(
    private readonly name: string,
    /** Returns a count of the player's record that each payment raises. */
    private readonly count: () => number,
    private readonly post: Post,
  ) {}

  /** `onPaid` gets the reply, unless it was lost. */
  send(onPaid: (reply?: RewardFields) => void, onFailed: () => void): void {
    if (this.before === undefined) this.pay(onPaid, onFailed);
    else this.ask(onPaid, () => this.pay(onPaid, onFailed), onFailed);
  }

  /** Whether the player's record shows that an unanswered payment was taken. */
  get wasTaken(): boolean {
    return this.before !== undefined && this.count() > this.before;
  }

  /** The count before an unanswered payment. */
  private get before(): number | undefined {
    return unanswered()[this.name];
  }

  private set before(count: number | undefined) {
    const { [this.name]: _, ...others } = unanswered();
    if (count !== undefined) Core.storage.set(KEY, { ...others, [this.name]: count });
    else if (Object.keys(others).length) Core.storage.set(KEY, others);
    else Core.storage.remove(KEY);
  }

  private pay(onPaid: (reply: RewardFields | undefined) => void, onFailed: () => void): void {
    this.before = this.count();
    const onReply = (reply: RewardFields) => {
      this.before = undefined;
      onPaid(reply);
    };
    const onFailure = (code: number) => {
      if (code === NO_REPLY) {
        this.ask(() => onPaid(undefined), onFailed, onFailed);
        return;
      }
      this.before = undefined;
      onFailed();
    };
    this.post(onReply, onFailure);
  }

  private ask(onPaid: () => void, onNone: () => void, onFailed: () => void): void {
    const onRecord = () => {
      const isPaid = this.wasTaken;
      this.before = undefined;
      if (isPaid) onPaid();
      else onNone();
    };
    refetchPlayer(onRecord, onFailed);
  }
}

/** Has the server count an ad. */
export function adPayment(adId: string): Payment {
  return new Payment(
    adId,
    () => SPlayer.Inst.hGlobal.adList.getAdCount(Number(adId)),
    (onPaid, onFailure) => C2S.c2h(HttpLookAD.f(adId, true, ({ jsonData }) => onPaid(jsonData), onFailure)),
  );
}

const unanswered = () => Core.storage.getJson<Partial<Record<string, number>>>(KEY, {});
