/*
 * Works as a field from the moment it arms until its timer runs out. A contact goes through
 * hitOnce to the controller, which does the push, and the view then marks where the enemy left and
 * where it arrived.
 */
import { Particles } from '#engine/motion/Particles';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { ExplosiveDoorCtrl } from '#game/skills/traps/ExplosiveDoorCtrl';
import { TrapLayer } from '#game/skills/traps/TrapCtrl';
import { TrapState, TrapView } from '#game/skills/traps/TrapView';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

/** The trick door: it sends each enemy that walks in back up the field, once. */
export class ExplosiveDoorView extends TrapView {
  static readonly prefab = 'prefab/combat/Bullet/ExplosiveDoor';
  static readonly skillId = 'wallskill1501';

  readonly ctrl: ExplosiveDoorCtrl = new ExplosiveDoorCtrl(this, TrapLayer.Skills);

  override update(dt: number): void {
    super.update(dt);
    this.blinkAtEnd();
  }

  protected onArmed(): void {
    // Skips Armed: no enemy has to trigger the door.
    this.enter(TrapState.Active, this.values[1] || 5);
    this.child('Active').active = true;
  }

  protected override onEnemy(enemy: CEnemyCtrl): void {
    // Copied before hitOnce pushes the enemy, or the old place would be lost.
    const from = { ...enemy.getPosition() };
    // hitOnce comes first, so a boss counts as hit but gets no effects.
    if (!this.hitOnce(enemy) || !ExplosiveDoorCtrl.canMove(enemy)) return;
    this.sparkle('Vanish', from);
    this.sparkle('Appear', enemy.getPosition());
    playEffect('S39');
  }

  private sparkle(name: string, { x, y }: { x: number; y: number }): void {
    const emitter = this.child(name);
    // Emitters are children of the trap, so field positions become offsets: an enemy at x 300 and
    // a door at 250 give 50.
    emitter.setPosition(x - this.node.x, y - this.node.y + 50);
    emitter.getComponent(Particles)!.play();
  }
}
