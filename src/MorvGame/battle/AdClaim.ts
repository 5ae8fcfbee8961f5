import { refetchPlayer } from '#game/battle/refetchPlayer';
import { C2S } from '#main/net/C2S';
import { NO_REPLY } from '#main/net/http/noReply';
import { HttpLookAD } from '#main/net/requests/HttpLookAD';
import type { RewardFields } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';

/** Has the server count an ad for what the battle then gives. An unanswered claim is looked up before another is sent. */
export class AdClaim {
  /** The ad's count before an unanswered claim. */
  private before: number | undefined;

  constructor(private readonly adId: string) {}

  /** `onGranted` gets the reply, unless it was lost. */
  send(onGranted: (reply?: RewardFields) => void, onFailed: () => void): void {
    if (this.before === undefined) this.post(onGranted, onFailed);
    else this.ask(onGranted, () => this.post(onGranted, onFailed), onFailed);
  }

  private get count(): number {
    return SPlayer.Inst.hGlobal.adList.getAdCount(Number(this.adId));
  }

  private post(onGranted: (reply?: RewardFields) => void, onFailed: () => void): void {
    this.before = this.count;
    const onReply = ({ jsonData }: { jsonData: RewardFields }) => {
      this.before = undefined;
      onGranted(jsonData);
    };
    const onFailure = (code: number) => {
      if (code === NO_REPLY) {
        this.ask(onGranted, onFailed, onFailed);
        return;
      }
      this.before = undefined;
      onFailed();
    };
    C2S.c2h(HttpLookAD.f(this.adId, true, onReply, onFailure));
  }

  private ask(onGranted: () => void, onNone: () => void, onFailed: () => void): void {
    const onRecord = () => {
      const isCounted = this.count > (this.before ?? 0);
      this.before = undefined;
      if (isCounted) onGranted();
      else onNone();
    };
    refetchPlayer(onRecord, onFailed);
  }
}
