import { Component } from '#engine/Component';
import type { LayerUI } from '#main/ui/layers/LayerUI';
import type { ViewHooks, ViewParams } from '#main/ui/layers/ViewParams';

/** Links a screen's node to its layer record and forwards lifecycle hooks to its components. */
export class DelegateComponent extends Component {
  viewParams: ViewParams | null = null;
  layer: LayerUI;
  private finish: (() => void) | null = null;

  /**
   * Called by the layer right after creation, so that destruction is detected even if the node was never
   * active.
   */
  attach(layer: LayerUI, record: ViewParams): void {
    this.layer = layer;
    this.viewParams = record;
    this.node.on('destroy', this.onNodeDestroyed, this);
  }

  /** Runs the `onAdded` hooks of the screen and its opener. Returns false if one throws. */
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

  /** Finishes a pending close immediately, for a screen that is reopened while closing. */
  finishRemoval(): void {
    this.finish?.();
  }

  private removed(record: ViewParams, isDestroy: boolean, tellOpener: () => void): void {
    guarded(tellOpener);
    // The opener's callback may have reopened the cached screen.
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

/** Catches errors so that a failing screen isn't left half closed, blocking those queued behind it. */
function guarded(work: () => void): boolean {
  try {
    work();
    return true;
  } catch (error) {
    console.error(error);
    return false;
  }
}
