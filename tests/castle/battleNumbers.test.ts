/*
 * Compares the numbers in a skill's details with those that the battle computes. For every skill,
 * at several levels, it creates the battle's own skill, asks its model for each listed attribute,
 * and holds the result against `SkillAttributes`. The shown gain must equal the difference between
 * the battle's values at this level and the next.
 */
import { expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { SkillAttributes } from '#game/castle/book/details/SkillAttributes';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import { allSkills } from '#game/skills/allSkills';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import { EmBulletType } from '#game/skills/SkillConst';
import { GlobalData } from '#main/core/config/GlobalData';
import { MathUtils } from '#main/core/util/MathUtils';
import { EAttrName } from '#main/player/equipment/AttrStruct';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { ExcelMSkillDebuff } from '#main/tables/skills/ExcelMSkillDebuff';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';
import { startFight } from '#tests/battle/fight';

/** The damage of one of the skill's own debuffs, if it has one that hurts. */
function debuffDamage(skill: CSkillCtrl, type: EmBulletType, enemy: CEnemyCtrl): number | undefined {
  const param = skill.model.skillUnlockData.debuffs.find(
    ({ id }) => ExcelMSkillDebuff.Inst.getDataById(id)!.damageCalculation > 0,
  );
  if (!param) return undefined;
  // The model is all that the damage formula gets of a controller. Any other field it came to read
  // would be undefined here.
  const model = Object.assign(new CDebuffModel(param.id), { skill, bulletType: type, debuffParam: param });
  return skill.model.calcDebuffDamage({ model } as CDebuffCtrl, enemy, 0, false, 1000);
}

/** What the battle's model of a skill uses for an attribute. `isSecond` marks a skill's second kind of damage. */
function inBattle(skill: CSkillCtrl, attr: string, isSecond: boolean, enemy: CEnemyCtrl): number {
  const { model } = skill;
  // Skill 105, for example, gives bullet type 10500. The check below fails if the enum has no such
  // member.
  const type: EmBulletType = model.id * 100;
  expect(EmBulletType[type]).toBeDefined();
  const bullet = { bulletType: type, model: { card: 0 } } as CBulletCtrl;
  const others: Record<string, () => number> = {
    [EAttrName.CDTime]: () => model.maxCD,
    [EAttrName.PenetrationCount]: () => model.getPenetrationCount(type),
    [EAttrName.DamageRangeRadius]: () => model.getDamageRangeRadius(type),
    [EAttrName.DamageCount]: () => model.getDamageCount(type),
    [EAttrName.DamageInterval]: () => model.getDamageInterval(type),
    [EAttrName.Catapult]: () => model.getCatapult(type),
  };
  // An attribute outside the table counts as damage: the skill's own hit if it is listed first,
  // otherwise that of its debuff. Without a debuff that hurts, the result is NaN and the
  // comparison fails.
  if (others[attr]) return others[attr]();
  const damage = isSecond
    ? debuffDamage(skill, type, enemy)!
    : model.calcSkillDamage(bullet, enemy, 0, false, 1000);
  // Without the tiny addition, a product that comes out as 28.999999999999996 would be floored to
  // 28 instead of 29.
  return Math.floor(damage + 1e-9);
}

it("a skill's details show the numbers that the battle uses, and the next level's gain is what it brings", async () => {
  const fight = await startFight({ waves: false, armed: false });
  const enemy = fight.spawn();
  // With the random part held at 0, repeated calculations give the same damage.
  vi.spyOn(MathUtils, 'makeRandomByRange').mockReturnValue(0);
  const attack = LogicFormula.calculateTotalAttack();
  expect(allSkills.size).toBeGreaterThan(0);

  const battleValues = (id: number, level: number) => {
    const skill = allSkills
      .get(id)!
      .create(level, Combat.model.attack, Combat.combatSystem.player, Combat.combatSystem);
    // Upgrade effects are listed below the numbers, and aren't part of them.
    skill.model.upgradeEffects.length = 0;
    const attrs = GlobalData.g_currentLanguage[`skillAttributesName_${id}`].map(({ attr }) => attr);
    return attrs.map((attr, i) => ({ attr, value: inBattle(skill, attr, i > 0, enemy) }));
  };

  for (const id of allSkills.keys()) {
    const top = ExcelMSkillUpgrade.Inst.getSkillMaxLevel(id)!;
    for (const level of [0, 7, 19, 33, top]) {
      // The top level has no next one, so its gain must be 0.
      const next = level < top ? battleValues(id, level + 1) : undefined;
      for (const [i, { attr, value }] of battleValues(id, level).entries()) {
        const shown = new SkillAttributes(id, level, attack).get(attr);
        const where = `${attr} of skill ${id} at level ${level}`;
        // The gain is text with a space after its sign. `Number` would read "+ 12" as NaN, but
        // "+12" as 12. A missing gain counts as 0.
        const gain = Number(shown.nextUpgradeValue?.replace(' ', '') ?? 0);
        expect.soft(shown.totalValue, where).toBeCloseTo(value, 6);
        expect.soft(gain, `gain in ${where}`).toBeCloseTo(next ? next[i].value - value : 0, 6);
        // Rejects a third decimal, and a gain of "+ 0" that is shown instead of left out.
        expect.soft(`${shown.totalValue} ${shown.nextUpgradeValue}`, where).not.toMatch(/\.\d{3}|[+-] ?0$/);
      }
    }
  }
});
