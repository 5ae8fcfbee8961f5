import type { Node } from '#engine/Node';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';

/** A prefab of the guide's overlay, loaded on first use. One that is hidden before it arrives never shows. */
export class OverlayPart {
  private node: Node | undefined;
  private isLoading = false;
  private wish: ((node: Node) => void) | undefined;

  /** `prepare` runs once, before the node first shows. */
  constructor(
    private readonly path: string,
    private readonly parent: Node,
    private readonly prepare?: (node: Node) => void,
  ) {}

  get isWanted(): boolean {
    return !!this.wish;
  }

  /** The node, while it is showing. */
  get shown(): Node | undefined {
    return this.wish && this.node;
  }

  /** `fill` runs once the node is there and active. */
  show(fill: (node: Node) => void): void {
    this.wish = fill;
    if (this.node) {
      this.node.active = true;
      fill(this.node);
    } else if (!this.isLoading) this.load();
  }

  hide(): void {
    this.wish = undefined;
    if (this.node) this.node.active = false;
  }

  private load(): void {
    this.isLoading = true;
    PoolSystem.Inst.getNode(BundleID.MorvBundle, this.path, (error, node) => {
      this.isLoading = false;
      if (!node) console.error(`${this.path} load empty`, error);
      if (!node || !this.parent.isValid) return;
      node.active = false;
      this.prepare?.(node);
      this.parent.addChild(node);
      this.node = node;
      if (this.wish) this.show(this.wish);
    });
  }
}
