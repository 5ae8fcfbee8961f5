/*
 * Shows one ice pillar, which can't hit until `fall` is called.
 */
import { type Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { CBulletView } from '#game/skills/CBulletView';

export class IceFallView extends CBulletView {
  private shaking: Tween<Node> | undefined;

  /** Drops the ice, which begins to hit. */
  fall(): void {
    this.showLook('ParticleAnimation01');
    this.startOnceDamage();
  }

  shake(): void {
    // Hits during a shake don't start another, so two tweens never fight over the node's scale.
    if (this.shaking?.isRunning) return;
    this.shaking = tween(this.node)
      .to(0.08, { scaleX: 1.5, scaleY: 1.5 })
      .to(0.06, { scaleX: 1, scaleY: 1 })
      .start();
  }

  override doDestroy(): void {
    // The tween must not go on changing a destroyed node.
    this.shaking?.stop();
    super.doDestroy();
  }

  protected override prepare(): void {
    this.stopDamage();
  }
}
