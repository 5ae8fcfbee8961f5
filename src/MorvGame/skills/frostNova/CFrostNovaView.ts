/*
 * Shows the burst and turns contacts of its inner circle into hits. `prepare` has to find the
 * second collider before `start` or `setColliderRange01` can use it, and `showByBulletType` has to
 * set the scales before any look is shown. The inner circle stays off until the eruption, which
 * enables it along with the base class's damage.
 */
import { CircleCollider } from '#engine/contact/CircleCollider';
import type { Collider } from '#engine/contact/Collider';
import { CBulletView, enemyIdOf } from '#game/skills/CBulletView';
import { type Aftermath, showAftermath } from '#game/skills/flashes/showFlash';
import type { CFrostNovaCtrl } from '#game/skills/frostNova/CFrostNovaCtrl';

const thaw: Aftermath = { prefab: 'prefab/combat/effect/FrostNovaThaw', child: 'thaw', seconds: 0.6 };

/** The first collider is the ring, the second the inner circle. */
export class CFrostNovaView extends CBulletView {
  declare protected ctrl: CFrostNovaCtrl | undefined;

  private inner: CircleCollider;
  private readonly enemiesInCentre = new Set<number>();
  private ringScale = 1;
  private flurryScale = 1;

  override start(): void {
    this.inner.onBegin(this.onInnerContact, this);
    super.start();
  }

  setColliderRange01(radius: number): void {
    this.inner.radius = radius;
  }

  /** The ring of ice marks what is hit; the flurry of snow may be `flurryFactor` times as wide. */
  showByBulletType(scale: number, flurryFactor: number): void {
    this.ringScale = scale;
    this.flurryScale = scale * flurryFactor;
  }

  /** Shows the cold gathering. */
  activeParticle(): void {
    this.showLook('ParticleAnimation', this.flurryScale);
    this.showLook('Rime', this.ringScale);
  }

  override startOnceDamage(): void {
    super.startOnceDamage();
    this.inner.enabled = true;
    this.showLook('Eruption', this.ringScale);
  }

  showThaw(): void {
    showAftermath(thaw, { x: this.node.x, y: this.node.y }, this.ringScale);
  }

  protected override prepare(): void {
    // The index relies on the order of the colliders on the node; swapping them would make the
    // ring report as the centre.
    this.inner = this.node.getComponents(CircleCollider)[1];
    this.inner.enabled = false;
    this.stopDamage();
  }

  private onInnerContact(_own: Collider, other: Collider): void {
    const enemyId = enemyIdOf(other);
    // An enemy that leaves the circle and comes back isn't reported again, so the centre hurts it
    // once.
    if (!enemyId || this.enemiesInCentre.has(enemyId)) return;
    this.enemiesInCentre.add(enemyId);
    this.ctrl?.hitTheTarget01(enemyId);
  }
}
