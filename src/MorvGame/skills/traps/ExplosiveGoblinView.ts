/*
 * Runs a fuse that ends in a blast and can shorten the fuses of neighbouring bombs. While armed,
 * the bomb ignores enemies and listens for another bomb's "boom" collider, which is on only during
 * that bomb's blast. Such a contact raises the chain stage that the controller uses to pick the
 * damage. The timer then runs out twice: first to explode, then to finish.
 */
import type { CircleCollider } from '#engine/contact/CircleCollider';
import { Collider } from '#engine/contact/Collider';
import { Label } from '#engine/widgets/Label';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Blast } from '#game/skills/traps/Blast';
import { ExplosiveGoblinCtrl } from '#game/skills/traps/ExplosiveGoblinCtrl';
import type { LineEnd } from '#game/skills/traps/LineGoblin';
import { TrapLayer } from '#game/skills/traps/TrapCtrl';
import { TrapState, TrapView } from '#game/skills/traps/TrapView';

const FUSE_SECONDS = 5;
const CHAINED_FUSE_SECONDS = 0.3;
const BLAST_SECONDS = 0.2;

/** The bomb swells through the end of its fuse. */
const SWELL_SECONDS = 0.6;

/** A goblin bomb: it counts down, and sets off the bombs whose centres its child "boom" covers. */
export class ExplosiveGoblinView extends TrapView<CircleCollider> implements LineEnd {
  static readonly prefab = 'prefab/combat/Bullet/ExplosiveGoblin';
  static readonly skillId = 'wallskill1601';

  readonly ctrl: ExplosiveGoblinCtrl = new ExplosiveGoblinCtrl(this, TrapLayer.Skills);
  protected override timer = 0.2;
  private chainReach: Collider;
  private countdown: Label;

  /** Whether it has yet to explode. */
  get isLit(): boolean {
    // Relies on the order of TrapState: Arming and Armed come before Active.
    return this.isValid && this.state <= TrapState.Armed;
  }

  override onLoad(): void {
    super.onLoad();
    this.chainReach = this.child('boom').getComponent(Collider)!;
    this.chainReach.enabled = false;
    this.countdown = this.child('Idle/time').getComponent(Label)!;
    this.countdown.string = '';
    this.child('Idle').setScale(1);
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.state !== TrapState.Armed) return;
    // Rounds down: 3.7 shows "3", and the last second shows nothing.
    this.countdown.string = this.timer >= 1 ? String(Math.floor(this.timer)) : '';
    // The scale stays 1 until 0.6 seconds are left; at 0.3 it is 1 + 0.45 * 0.5 = 1.225.
    this.child('Idle').setScale(1 + 0.45 * Math.max(0, 1 - this.timer / SWELL_SECONDS));
  }

  protected onArmed(): void {
    // Shrinks the body almost to a point, so that a neighbour's reach has to cover the centre.
    // goOff later widens it to the blast radius.
    this.collider.radius = 1;
    this.enter(TrapState.Armed, FUSE_SECONDS);
  }

  protected override onTimeout(): void {
    // Turns the reach on at the first timeout and off at the second. It must read the state before
    // goOff changes it to Active.
    this.chainReach.enabled = this.state === TrapState.Armed;
    if (this.state !== TrapState.Armed) {
      super.onTimeout();
      return;
    }
    const radius = this.values[1] || 100;
    this.goOff(radius, BLAST_SECONDS);
    Blast.show('GoblinBlast', this.node, radius);
  }

  protected override onBeginContact(own: Collider, other: Collider): void {
    // Enemies matter only once the blast is active; the base method handles them and ignores
    // contacts while arming.
    if (this.state !== TrapState.Armed) {
      super.onBeginContact(own, other);
      return;
    }
    const source = other.node.parent?.getComponent(ExplosiveGoblinView);
    // The bomb's own "boom" child also leads back to this view and must not chain it.
    if (!source || source === this) return;
    this.ctrl.chainAfter(source.ctrl);
    // Replaces what is left of the fuse, so 4 seconds become 0.3.
    this.timer = CHAINED_FUSE_SECONDS;
  }

  protected override onEnemy(enemy: CEnemyCtrl): void {
    this.hitOnce(enemy);
  }
}
