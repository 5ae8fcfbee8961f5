/*
 * Follows one enemy at a time and draws its health on two bars, one exact and one that lags
 * behind. A timed search picks the enemy and stores it in `boss`, which `update` reads on every
 * frame. A change of enemy refills the name and portrait.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { BundleID } from '#main/core/assets/BundleID';
import { getLabelByPath, getNodeByPath, getProgressBarByPath } from '#main/core/view/NodeUtil';
import { punch } from '#main/core/view/punch';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';

const SEARCH_INTERVAL = 0.25;
/** How fast the pale trail of lost health catches up, per second. */
const TRAIL_RATE = 3;

/** The portrait, name and health of the strongest boss or elite on the field. */
export class BossBarView extends Component {
  /**
   * Undefined when the last search found no living boss or elite.
   */
  private boss: CEnemyCtrl | undefined;
  private bar: Node;
  private health: ProgressBar;
  private trail: ProgressBar;

  override onLoad(): void {
    this.bar = getNodeByPath(this.node, 'Bar')!;
    this.health = getProgressBarByPath(this.bar, 'Health')!;
    this.trail = getProgressBarByPath(this.bar, 'Trail')!;
    this.schedule(this.findBoss, SEARCH_INTERVAL);
  }

  override update(dt: number): void {
    if (!this.boss) return;
    const { currHP, maxHP } = this.boss.model;
    const { health, trail } = this;
    health.progress = currHP / maxHP;
    // The trail is never behind the health: after healing the lag is 0 and both bars move up
    // together.
    const lag = Math.max(0, trail.progress - health.progress);
    // With health at 0.5, the trail at 0.8 and a frame of 0.1 s, the lag of 0.3 shrinks by the
    // factor 0.7 to 0.21, so the trail moves to 0.71. The inner maximum stops a frame longer than
    // a third of a second from carrying the trail below the health.
    trail.progress = health.progress + lag * Math.max(0, 1 - TRAIL_RATE * dt);
  }

  private findBoss(): void {
    let boss: CEnemyCtrl | undefined;
    for (const enemy of Combat.enemySystem?.enemies ?? []) {
      const { model } = enemy;
      if (model.dead || model.isBox || !(model.isBoss() || model.isElite())) continue;
      // Compares full health, not what is left, so damage does not make the bar switch enemies. On
      // a tie the earlier one stays.
      if (model.maxHP > (boss?.model.maxHP ?? 0)) boss = enemy;
    }
    // Leaving here for the same enemy keeps the portrait from reloading and the bar from punching
    // four times a second.
    if (boss === this.boss) return;
    this.boss = boss;
    this.bar.active = !!boss;
    if (boss) this.introduce(boss);
  }

  private introduce({ model }: CEnemyCtrl): void {
    const { name, image } = ExcelMMonster.Inst.getDataById(model.idInLevel)!;
    getLabelByPath(this.bar, 'Name')!.string = name;
    const face = this.bar.find('Face')!;
    // While the portrait loads, the bar has no face rather than that of the boss before.
    face.getComponent(Sprite)!.frame = null;
    ViewUtil.setSprite(face, BundleID.Creature, `portrait/${image}`);
    // A trail of 0 lies below the new health, so the next `update` lifts it straight there instead
    // of draining from the last enemy's level.
    this.trail.progress = 0;
    punch(this.bar, 1.5);
  }
}
