import { features } from '#main/core/features';
import type { AdRequest } from '#main/sdk/ISDK';

const REWARDED = '激励';

/** Reports the course of one rewarded video to the analytics. */
export class AdReport {
  private readonly id: string;

  constructor(private readonly request: AdRequest) {
    this.id = request.cpAdId || features.analytics?.adId() || '';
  }

  clicked(): void {
    features.analytics?.adClick(this.id, REWARDED);
  }

  shown(): void {
    features.analytics?.adShow(this.id, features.analytics?.adName() ?? '', REWARDED);
  }

  completed(): void {
    const { rewardType, type, rewardNum, num } = this.request;
    const count = Number(rewardNum || num || 1) || 1;
    features.analytics?.adComplete(this.id, REWARDED, rewardType || type || '道具', count);
  }

  failed(code: string, reason: string): void {
    features.analytics?.adFail(this.id, REWARDED, code, reason);
  }
}
