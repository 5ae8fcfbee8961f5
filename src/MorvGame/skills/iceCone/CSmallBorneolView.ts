import { CConeOfColdView } from '#game/skills/iceCone/CConeOfColdView';

/** A splinter that breaks off a cone or a frost nova. */
export class CSmallBorneolView extends CConeOfColdView {
  override showByBulletType(): void {
    this.showLook('Shard');
  }
}
