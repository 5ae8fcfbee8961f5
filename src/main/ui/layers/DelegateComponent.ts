import { Component } from '#engine/Component';
import type { LayerUI } from '#main/ui/layers/LayerUI';
import type { ViewHooks, ViewParams } from '#main/ui/layers/ViewParams';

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

  /** Tells whether screen and opener did their part without a fault. */
  add(): boolean {
    const { params, callbacks } = this.viewParams!;
    return this.tell('onAdded') && guarded(() => callbacks.onAdded?.(this.node, params));
  }

  remove(isDestroy = false): void {
    const record = this.viewParams;
    if (!record?.valid) return;
    record.valid = false;
    this.tell('onBeforeRemove');
    const { callbacks, params } = record;
    const finish = () => {
      if (this.finish !== finish) return;
      this.finish = null;
      this.removed(record, isDestroy, () => callbacks.onRemoved?.(this.node, params));
    };
    this.finish = finish;
    const { onBeforeRemove } = callbacks;
    if (!onBeforeRemove || !guarded(() => onBeforeRemove.call(callbacks, this.node, finish))) finish();
  }

  /** The screen is wanted again while it still closes: the closing ends now. */
  finishRemoval(): void {
    this.finish?.();
  }

  private removed(record: ViewParams, isDestroy: boolean, tellOpener: () => void): void {
    guarded(tellOpener);
    // The opener may have opened the kept screen again.
    if (record.valid) return;
    const { node, layer } = this;
    if (isDestroy) node?.destroy();
    else node?.removeFromParent();
    layer.onClosed(record);
  }

  private onNodeDestroyed(): void {
    const record = this.viewParams;
    if (!record) return;
    this.finishRemoval();
    this.tell('onRemoved');
    this.viewParams = null;
    this.layer.forget(record);
  }

  private tell(hook: keyof ViewHooks): boolean {
    const { params } = this.viewParams!;
    const views = [...this.node.components] as ViewHooks[];
    return views.map((view) => guarded(() => view[hook]?.(params))).every(Boolean);
  }
}

/** A fault of one screen must not leave it half closed, with others waiting behind it. */
function guarded(work: () => void): boolean {
  try {
    work();
    return true;
  } catch (error) {
    console.error(error);
    return false;
  }
}
