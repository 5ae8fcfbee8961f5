import type { Prefab } from '#engine/assets';
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { IParent } from '#main/ui/notices/IParent';
import { Toast } from '#main/ui/notices/Toast';

const MOST_NODES = 8;

/** Shows queued toasts, one per frame. At the limit, the oldest is evicted. */
export class ToastContainer extends Component implements IParent {
  private readonly spare: Node[] = [];
  private readonly flying: Toast[] = [];
  private readonly texts: string[] = [];
  private prefab: Prefab | undefined;

  show(text: string): void {
    this.texts.push(text);
  }

  setToastPrefab(prefab: Prefab): void {
    this.prefab = prefab;
  }

  override update(): void {
    if (!this.texts.length) return;
    const node = this.takeNode();
    if (!node) return;
    const toast = node.addComponent(Toast);
    toast.show(this.texts.shift()!, this);
    this.flying.push(toast);
    node.active = true;
    this.node.insertChild(node, 0);
  }

  /** If no node is free, ends the oldest toast so that its node is available next frame. */
  private takeNode(): Node | undefined {
    if (this.spare.length) return this.spare.shift();
    if (this.prefab && this.flying.length < MOST_NODES) return this.prefab.create();
    this.flying[0]?.doDestroy();
    return undefined;
  }

  childHide(node: Node, _kind: 1): void {
    this.spare.push(node);
    const gone = this.flying.findIndex((toast) => !toast.isValid);
    if (gone >= 0) this.flying.splice(gone, 1);
  }
}
