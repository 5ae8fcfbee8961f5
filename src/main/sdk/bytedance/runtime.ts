interface RewardedVideoAd {
  show(): Promise<unknown>;
  onClose(listener: (result?: { isEnded?: boolean }) => void): void;
}

/** What the game uses of the mini-game runtime, the global `TTMinis`. */
interface ByteDanceRuntime {
  createRewardedVideoAd?(unit: { adUnitId: string }): RewardedVideoAd;
  pay?(request: { trade_order_id: string; success(): void; fail(error: unknown): void }): void;
}

/** The operator's part of the mini game. */
interface MiniGameMgr {
  onLogin(done: (code: string) => void, fail: (reason: unknown) => void): void;
  /** The unit of the rewarded video. */
  getAdId(): string;
  /** Offers to put the game's icon on the home screen. */
  addToDesktop(): void;
  /** Opens the platform's task of starting the game from its side bar. */
  startEntranceMission(): void;
}

interface Surroundings {
  TTMinis?: { game?: ByteDanceRuntime };
  TikTokMiniGameMgr?: { Inst: MiniGameMgr };
}

export const byteDance = (): ByteDanceRuntime | undefined => (globalThis as Surroundings).TTMinis?.game;

export const miniGameMgr = (): MiniGameMgr | undefined =>
  (globalThis as Surroundings).TikTokMiniGameMgr?.Inst;
