import { Component } from '#engine/Component';
import { Skeleton } from '#engine/motion/Skeleton';

/** Turns a monster's prefab into a figure that runs on the spot. */
export class BossView extends Component {
  override onLoad(): void {
    const healthBar = this.node.getChildByName('HPBar');
    if (healthBar) healthBar.active = false;
    this.skeleton?.play(this.clip, true);
  }

  doDestroy(): void {
    this.skeleton?.clear();
    this.destroy();
  }

  protected get clip(): string {
    return 'run';
  }

  protected get skeleton(): Skeleton | null | undefined {
    return this.node?.getChildByName('spine')?.getComponent(Skeleton);
  }
}
