import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CBulletModel } from '#game/skills/CBulletModel';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import type { EmBulletType } from '#game/skills/SkillConst';

/** Adds an enemy to a chain and returns the link that leaps to it from the chain's last enemy. */
export function nextLink(
  skill: CSkillCtrl,
  type: EmBulletType,
  chain: CEnemyCtrl[],
  { random }: { random: boolean },
): CBulletModel | undefined {
  const target = Combat.enemySystem.getNextEnemyForLightningChain(chain, random);
  if (!target) return undefined;
  const from = { ...chain[chain.length - 1].getWeaknessPointPosition() };
  chain.push(target);
  return skill.createBullet(type, { from, target, weakPoint: true });
}
