import { Component } from '#engine/Component';
import { returnNode } from '#game/skills/battleNodes';

/** Shows one child of a pooled effect node for a moment, then returns the node to the pool. */
export abstract class BulletEffectView extends Component {
  /** How long the child shows. */
  seconds = 0.35;

  private showType = '';
  private prefabPath = '';
  private isShown = false;

  /** Names the child to show. */
  setShowType(childName: string): void {
    this.showType = childName;
  }

  setPrefabKey(path: string): void {
    this.prefabPath = path;
  }

  override onLoad(): void {
    for (const child of this.node.children) child.active = false;
  }

  override update(dt: number): void {
    if (this.isShown) {
      this.seconds -= dt;
      if (this.seconds <= 0) this.finish();
      return;
    }
    const child = this.node.getChildByName(this.showType);
    if (child) child.active = true;
    else this.finish();
    this.isShown = true;
  }

  private finish(): void {
    const { node } = this;
    this.destroy();
    returnNode(this.prefabPath, node);
  }
}
