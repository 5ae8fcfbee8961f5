/*
 * Turns the course of one rewarded video into analytics calls that share one ad id, chosen when
 * the report is created. The SDK showing the video makes each call; their order isn't checked
 * here.
 */
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import type { AdRequest } from '#main/sdk/ISDK';

const REWARDED = '激励';

/** Reports the course of one rewarded video to the analytics. */
export class AdReport {
  private readonly id: string;

  constructor(private readonly request: AdRequest) {
    this.id = request.cpAdId || TDTrackMgr.getRewardVideoAdId();
  }

  clicked(): void {
    TDTrackMgr.trackAdClick(this.id, REWARDED);
  }

  shown(): void {
    TDTrackMgr.trackAdShow(this.id, TDTrackMgr.getRewardVideoAdName(), REWARDED);
  }

  completed(): void {
    const { rewardType, type, rewardNum, num } = this.request;
    // `||` passes over 0 and missing values, and the last `|| 1` catches text that is no number:
    // "5" gives 5, "abc" gives NaN and so 1.
    const count = Number(rewardNum || num || 1) || 1;
    TDTrackMgr.trackAdComplete(this.id, REWARDED, rewardType || type || '道具', count);
  }

  failed(code: string, reason: string): void {
    TDTrackMgr.trackAdFail(this.id, REWARDED, code, reason);
  }
}
