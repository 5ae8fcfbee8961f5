/*
 * Tracks one rewarded video at a time and reports its viewing time and reward state when it
 * closes. `SetShowAdId` must come before the SDK's events, as it stores the ID and resets the
 * times that the listeners then fill in. `initialize` registers those listeners in native builds.
 * A non-empty `m_ShowCPAdId` marks a video in progress, so clearing it ends the tracking.
 */
import { system } from '#engine/system';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { EventName } from '#main/core/events/EventName';
import { UIFunctions } from '#main/core/older/UIFunctions';
import { Singleton } from '#main/core/Singleton';
import { nativeBridge, type PublisherEvent } from '#main/sdk/nativeBridge';

/** Follows the rewarded video that the publisher's SDK shows. */
export class QevAD extends Singleton<QevAD>() {
  /** "" while there is no video. */
  m_ShowCPAdId: string;
  /** In seconds of the server's clock. */
  startTime = 0;
  endTime = 0;
  /** In milliseconds of the device's clock. */
  startOpenTime = 0;
  isRewardAd = false;

  private readonly listeners: Partial<Record<PublisherEvent, () => void>> = {
    J2TRewardedAdLoaded: () => {
      EventDispatcher.emit(EventName.EN_SDK_AD_OPENED, this.m_ShowCPAdId);
      this.startTime = now();
    },
    J2TRewardedAdFailedToLoad: () => {
      // Emits before clearing, so that the event still carries the ID.
      EventDispatcher.emit(EventName.EN_SDK_AD_OPENED, this.m_ShowCPAdId);
      this.m_ShowCPAdId = '';
    },
    J2TRewardedAdOpened: () => {
      // Forgets the reward of the previous video.
      this.isRewardAd = false;
    },
    J2TUserEarnedReward: () => {
      EventDispatcher.emit(EventName.EN_SDK_AD_REWARD, this.m_ShowCPAdId);
      this.endTime ||= now();
      this.isRewardAd = true;
    },
    J2TRewardedAdClosed: () => this.onClosed(),
    J2TRewardedAdFailedToShow: () => {
      // Without an ID, a close event that follows reports nothing.
      this.m_ShowCPAdId = '';
    },
  };

  initialize(): void {
    this.m_ShowCPAdId = '';
    if (!system.isNative) return;
    for (const [event, listener] of Object.entries(this.listeners)) {
      nativeBridge.on(event as PublisherEvent, listener);
    }
  }

  SetShowAdId(id: string): void {
    this.m_ShowCPAdId = id;
    this.startTime = 0;
    this.endTime = 0;
    this.startOpenTime = Date.now();
  }

  /** The reported time runs to the close, not to the reward. */
  private onClosed(): void {
    if (!this.m_ShowCPAdId) {
      console.log('已观看完毕!,领取奖励完毕!');
      return;
    }
    this.endTime = now();
    // A start at 1000 and a close at 1030 give 30 seconds.
    const seconds = this.endTime - this.startTime;
    UIFunctions.getInstance().openAdToServer(Number(this.m_ShowCPAdId), seconds, this.isRewardAd);
    // Keeps a second close from reporting the same video again.
    this.m_ShowCPAdId = '';
  }
}

const now = () => UIFunctions.getInstance().getServerTime();
