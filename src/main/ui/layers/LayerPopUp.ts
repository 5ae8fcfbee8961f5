import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { LayerUI } from '#main/ui/layers/LayerUI';
import type { ScreenParams, UICallbacks, ViewParams } from '#main/ui/layers/ViewParams';
import type { UIConfig } from '#main/ui/UIConfigData';

/** A layer that blocks touches to the layers below while a screen is open. */
export class LayerPopUp extends LayerUI {
  readonly black = this.addComponent(TouchBlocker);

  constructor(name: string) {
    super(name);
    this.black.enabled = false;
  }

  override add(config: UIConfig, params: ScreenParams, callbacks?: UICallbacks): string {
    this.active = true;
    const answer = super.add(config, params, callbacks);
    if (answer) this.black.enabled = this.has(config.prefab);
    return answer;
  }

  /** Closing any screen unblocks touches, even if others are still open. */
  override remove(prefabPath: string, isDestroy = false): void {
    super.remove(prefabPath, isDestroy);
    this.setBlackDisable();
  }

  override removeByUuid(uuid: string, isDestroy = false): void {
    super.removeByUuid(uuid, isDestroy);
    this.setBlackDisable();
  }

  /** A screen that failed to load or was destroyed externally must not leave the touch blocker enabled. */
  override onClosed(_record: ViewParams): void {
    for (const record of this.ui_nodes.values()) if (record.valid) return;
    this.setBlackDisable();
  }

  setBlackDisable(): void {
    this.black.enabled = false;
  }

  /** Also deactivates the layer until a screen is opened on it again. */
  override clear(): void {
    super.clear();
    this.black.enabled = false;
    this.active = false;
  }

  /** Closes the screens but keeps the layer active. */
  clear2(): void {
    super.clear();
    this.setBlackDisable();
  }
}
