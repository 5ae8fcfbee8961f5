import { vi } from 'vitest';
import type { Node } from '#engine/Node';
import { Core } from '#main/core/Core';
import { openPanel, type PanelOptions } from '#main/ui/openPanel';
import { UIID } from '#main/ui/UIID';
import { countOf } from '#server/player/items';
import type { Fight } from '#tests/battle/fight';
import { tap } from '#tests/engine/headless';

/** Longer than the guards against double taps, and than a request's round trip. */
const PAUSE = 0.6;

/** A player who taps through the city, in the whole game on a fake clock. */
export class TappingPlayer {
  private readonly toast = vi.spyOn(Core.gui, 'toast').mockClear();

  constructor(readonly game: Fight) {}

  /** Taps each node, and waits for what follows. */
  async tap(...targets: (string | Node)[]): Promise<void> {
    for (const target of targets) {
      tap(target);
      await this.wait(PAUSE);
    }
  }

  /** Taps, and agrees to the price. */
  async buy(target: string | Node): Promise<void> {
    await this.tap(target, 'Tips4/bg/footer/btn2');
  }

  async wait(seconds: number): Promise<void> {
    let frames = seconds * 60;
    await this.game.eventually(() => frames-- <= 0, seconds + 1);
  }

  async open(panel: string, params: unknown = null, options: PanelOptions = {}): Promise<void> {
    openPanel(panel, params, options);
    await this.wait(1);
  }

  /** Waits for the reward dialog, and closes it. */
  async closeRewards(): Promise<void> {
    await this.game.eventually(() => this.showsRewards);
    Core.gui.remove(UIID.AwardDialog);
    await this.wait(PAUSE);
  }

  get showsRewards(): boolean {
    return !!this.game.screen(UIID.AwardDialog);
  }

  /** An item's count on the server. */
  count(itemId: string): number {
    return countOf(this.game.record, itemId);
  }

  get toasts(): unknown[] {
    return this.toast.mock.calls.map(([text]) => text);
  }
}
