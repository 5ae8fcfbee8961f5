import type { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import { EmBulletType, type EmSkillCard } from '#game/skills/SkillConst';

/** Whether the debuff comes from a frost nova that holds the card and had the target in its centre. */
export function hitByNovaCentre({ bulletType, skill, target }: CDebuffModel, card: EmSkillCard): boolean {
  if (bulletType !== EmBulletType.FrostNova || !target) return false;
  return !!skill.model.getCardById(card) && skill.isCenterAreaEnemy(target);
}
