/**
 * Wraps the global objects of the mini-game runtimes, so that boot code can call them without
 * knowing where it runs. The globals and their methods are declared optional, and callers have to
 * check for them or use optional calls.
 */
interface Outcome {
  success(): void;
  fail(reason: unknown): void;
}

interface Progress {
  progress: number;
  totalBytesWritten: number;
  totalBytesExpectedToWrite: number;
}

/** The mini-game runtime APIs used during boot. */
export interface MiniGameRuntime {
  showModal?(dialog: { title: string; content: string; showCancel: boolean; success(): void }): void;
  loadSubpackage?(request: { name: string } & Outcome): void;
  preDownloadSubpackage?(
    request: { name: string } & Outcome,
  ): { onProgressUpdate?(listener: (progress: Progress) => void): void } | undefined;
}

const runtimes = globalThis as { wx?: MiniGameRuntime; TTMinis?: { game?: MiniGameRuntime } };

export const miniGame = {
  get wechat(): MiniGameRuntime | undefined {
    // Looked up on each access, not once at import.
    return runtimes.wx;
  },
  get byteDance(): MiniGameRuntime | undefined {
    return runtimes.TTMinis?.game;
  },
  /** Shows the runtime's native dialog. Returns false if there is no such runtime. */
  showDialog(title: string, content: string, onClose: () => void = () => {}): boolean {
    if (!runtimes.wx?.showModal) return false;
    // There is no cancel button, and `onClose` runs from the dialog's `success` callback.
    runtimes.wx.showModal({ title, content, showCancel: false, success: onClose });
    return true;
  },
};
