import type { Point } from '#engine/Matrix';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import { lightningBolt } from '#game/skills/lightningBolt/CLightningBoltCtrl';
import type { EmBulletType } from '#game/skills/SkillConst';
import { launch } from '#game/skills/volley';

/** Shoots one bolt at each target. The bolts deal the skill's damage and pierce `penetration` enemies. */
export function shootBolts(
  skill: CSkillCtrl,
  type: EmBulletType,
  origin: Readonly<Point>,
  targets: readonly CEnemyCtrl[],
  penetration: number,
): void {
  const from = { ...origin };
  launch(lightningBolt, targets.length, (index) => {
    const bolt = skill.createBullet(type, { from, target: targets[index] });
    bolt.penetrate = penetration;
    return bolt;
  });
}
