import { Component } from '#engine/Component';
import type { LayerUI } from '#main/ui/LayerUI';
import type { ViewHooks, ViewParams } from '#main/ui/ViewParams';

/** Ties a screen's node to its record on the layer and tells its components what happens to it. */
export class DelegateComponent extends Component {
  viewParams: ViewParams | null = null;
  layer: LayerUI;
  private finish: (() => void) | null = null;

  /** Called by the layer right after creation: hears the node's end also when the node was never live. */
  attach(layer: LayerUI, record: ViewParams): void {
    this.layer = layer;
    this.viewParams = record;
    this.node.on('destroy', this.onNodeDestroyed, this);
  }

  add(): void {
    const record = this.viewParams!;
    this.tell('onAdded', record);
    record.callbacks.onAdded?.(this.node, record.params);
  }

  remove(isDestroy = false): void {
    const record = this.viewParams;
    if (!record?.valid) return;
    this.tell('onBeforeRemove', record);
    const { callbacks, params } = record;
    const finish = () => {
      if (this.finish !== finish) return;
      this.finish = null;
      this.removed(record, isDestroy, () => callbacks.onRemoved?.(this.node, params));
    };
    this.finish = finish;
    if (callbacks.onBeforeRemove) callbacks.onBeforeRemove(this.node, finish);
    else finish();
  }

  /** The screen is wanted again while it still closes: the closing ends now. */
  finishRemoval(): void {
    this.finish?.();
  }

  private removed(record: ViewParams, isDestroy: boolean, tellOpener: () => void): void {
    record.valid = false;
    tellOpener();
    const { node, layer } = this;
    if (isDestroy) node?.destroy();
    else node?.removeFromParent();
    layer.onClosed(record);
  }

  private onNodeDestroyed(): void {
    const record = this.viewParams;
    if (!record) return;
    this.finishRemoval();
    this.tell('onRemoved', record);
    this.viewParams = null;
    this.layer.forget(record);
  }

  private tell(hook: keyof ViewHooks, record: ViewParams): void {
    for (const component of [...this.node.components]) (component as ViewHooks)[hook]?.(record.params);
  }
}
