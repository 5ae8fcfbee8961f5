import { LayerPopUp } from '#main/ui/layers/LayerPopUp';
import type { ScreenParams, UICallbacks, ViewParams } from '#main/ui/layers/ViewParams';
import type { UIConfig } from '#main/ui/UIConfigData';

interface WaitingView {
  config: UIConfig;
  params: ScreenParams;
  callbacks?: UICallbacks;
}

/** Shows one screen at a time and queues the rest. */
export class LayerDialog extends LayerPopUp {
  /** Queued screens, in request order. */
  readonly params: WaitingView[] = [];
  current: ViewParams | null = null;
  private turn: ReturnType<typeof setTimeout> | undefined = undefined;

  override add(config: UIConfig, params: ScreenParams, callbacks?: UICallbacks): string {
    this.active = true;
    this.black.enabled = true;
    if (this.current || this.turn) this.params.push({ config, params, callbacks });
    else this.show(config, params, callbacks);
    return this.getUuid(config.prefab);
  }

  show(config: UIConfig, params: ScreenParams, callbacks?: UICallbacks): void {
    this.open(config, params, callbacks);
  }

  /** From here on other screens wait, also those that this one opens while it is being added. */
  protected override load(record: ViewParams, bundle: string): void {
    this.current = record;
    super.load(record, bundle);
  }

  next(): void {
    const first = this.params.shift();
    if (!first) {
      this.setBlackDisable();
      return;
    }
    this.black.enabled = !first.config.hideBlock;
    this.show(first.config, first.params, first.callbacks);
  }

  /** However the screen was closed, the next one opens after the current frame's work. */
  override onClosed(record: ViewParams): void {
    if (record !== this.current) return;
    this.current = null;
    this.passOn();
  }

  private passOn(): void {
    this.turn ??= setTimeout(() => {
      this.turn = undefined;
      this.next();
    });
  }

  override setBlackDisable(): void {
    if (!this.params.length && !this.current) super.setBlackDisable();
  }

  override clear(): void {
    this.params.length = 0;
    super.clear();
    clearTimeout(this.turn);
    this.turn = undefined;
  }
}
