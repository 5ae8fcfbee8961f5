/*
 * Plays rewarded videos, one request after another, and reports how each went. WechatVideo listens
 * to the runtime's video once and forwards its events to the current Viewing, which settles its
 * request with success, fail or error.
 */
import { AdReport } from '#main/sdk/AdReport';
import { FirstAnswer, PATIENCE } from '#main/sdk/FirstAnswer';
import type { AdRequest } from '#main/sdk/ISDK';
import { type AdFault, type RewardedVideoAd, wechat } from '#main/sdk/wechat/runtime';

/** The rewarded video. It serves one request at a time. */
export class WechatVideo {
  private viewing: Viewing | undefined;

  /** Returns undefined if there is no ad unit, or the runtime has no videos. */
  static of(adUnitId: string): WechatVideo | undefined {
    const ad = adUnitId && wechat().createRewardedVideoAd?.({ adUnitId });
    return ad ? new WechatVideo(ad) : undefined;
  }

  constructor(private readonly ad: RewardedVideoAd) {
    // The listeners look up the viewing when the event comes, so one registration serves all later
    // requests.
    ad.onClose((result) => this.viewing?.close(result));
    ad.onError((fault) => this.viewing?.fail(fault));
  }

  open(request: AdRequest): void {
    if (this.viewing?.isOpen) {
      request.error?.('重复调用');
      return;
    }
    this.viewing = new Viewing(request);
    void this.viewing.start(this.ad);
  }
}

class Viewing extends FirstAnswer {
  private readonly report: AdReport;

  constructor(private readonly request: AdRequest) {
    super(PATIENCE.videoStart, () => this.refuse({ errMsg: 'no answer' }));
    this.report = new AdReport(request);
  }

  async start(ad: RewardedVideoAd): Promise<void> {
    this.report.clicked();
    try {
      await this.show(ad);
      // The viewing may have been settled while the runtime was still opening the video; then
      // nothing is reported as shown.
      if (!this.isOpen) return;
      this.report.shown();
      this.extend(PATIENCE.video);
    } catch (fault) {
      this.fail(fault as AdFault);
    }
  }

  close(result?: { isEnded?: boolean }): void {
    this.take(() => {
      // No result counts as watched to the end, because old runtimes pass none. A result without a
      // true isEnded means the player left early.
      if (result && !result.isEnded) {
        this.request.fail?.();
        return;
      }
      this.report.completed();
      this.request.success?.();
    });
  }

  fail(fault: AdFault): void {
    this.take(() => this.refuse(fault));
  }

  /** A video that can't be shown may have expired, so it is loaded again once. */
  private async show(ad: RewardedVideoAd): Promise<void> {
    try {
      await ad.show();
    } catch (fault) {
      if (!this.isOpen) return;
      this.reportFault(fault as AdFault, 'show_fail');
      await ad.load();
      // Loading takes time too, so the viewing is checked again before the second attempt, whose
      // failure ends up in start.
      if (this.isOpen) await ad.show();
    }
  }

  private refuse(fault: AdFault): void {
    this.reportFault(fault, 'ad_error');
    this.request.error?.(fault);
  }

  private reportFault(fault: AdFault | undefined, code: string): void {
    // An errCode of 0 is skipped: { errCode: 0 } with 'show_fail' reports 'show_fail', while {
    // errCode: 5, errMsg: 'x' } reports '5' and 'x'.
    this.report.failed(String(fault?.errCode || fault?.errMsg || code), fault?.errMsg ?? '');
  }
}
