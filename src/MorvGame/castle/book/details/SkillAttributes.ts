/*
 * Works out the numbers that the details show for a skill at one level, each with its change at
 * the next level. The constructor fixes the two table rows and the attack, so an instance is a
 * snapshot and a new level needs a new one. Damage is multiplied out from the attack, while times,
 * counts and the radius come straight from the rows.
 */
import { Debuff } from '#game/rules/debuffs/Debuff';
import { EmSkillGroup } from '#game/skills/SkillConst';
import { exactDifference, exactProduct } from '#main/core/util/decimals';
import { lang } from '#main/lang/Language';
import { EAttrName } from '#main/player/equipment/AttrStruct';
import { ExcelMSkillDebuff } from '#main/tables/skills/ExcelMSkillDebuff';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';
import type { MSkillUpgradeExcelData } from '#main/tables/skills/MSkillUpgradeExcelData';

export interface AttributeValue {
  /** The number shown. */
  totalValue: number;
  /**
   * Damage before the upgrade share; for catapult the value at level 0; otherwise the same as the
   * total.
   */
  baseValue: number;
  upgradeValue: number;
  gemstoneValue: number;
  /** What the next level changes, such as "+ 12"; null if nothing. */
  nextUpgradeValue: string | null;
}

/** Damage that a skill deals through a debuff, at that debuff's share of the skill's own. */
const DEALT_BY: Readonly<Record<string, Readonly<Record<number, Debuff>>>> = {
  [EAttrName.RangeDamageValue]: {
    [EmSkillGroup.FireBall]: Debuff.explosion,
    [EmSkillGroup.LightningStroke]: Debuff.thunder,
  },
  [EAttrName.ContinuousDamage]: { [EmSkillGroup.FrostNova]: Debuff.chill },
};

/** The numbers with which a skill enters a battle, before cards, gear bonuses and upgrade effects. */
export class SkillAttributes {
  private readonly now: MSkillUpgradeExcelData;
  private readonly next: MSkillUpgradeExcelData | undefined;

  constructor(
    private readonly skillId: number,
    level: number,
    private readonly attack: number,
  ) {
    this.now = ExcelMSkillUpgrade.Inst.getDataById(skillId, level)!;
    // Undefined at the top level, which leaves every attribute without a next change.
    this.next = ExcelMSkillUpgrade.Inst.getDataById(skillId, level + 1);
  }

  /** `attr` is a value of `EAttrName`. */
  get(attr: string): AttributeValue {
    const { now, next } = this;
    switch (attr) {
      case EAttrName.Damage:
        return this.damage(attr, next?.injuryCoefficient);
      case EAttrName.RangeDamageValue:
      case EAttrName.ContinuousDamage:
        return this.damage(attr);
      case EAttrName.CDTime:
        return this.seconds('burial', '- ');
      case EAttrName.DamageInterval:
        return this.seconds('damageInterval', '-');
      case EAttrName.DamageRangeRadius:
        // A gain below 1 rounds down to 0 and so isn't shown.
        return plain(Math.floor(now.range), gain(next && Math.floor(next.range - now.range)));
      case EAttrName.DamageCount:
        return this.count('damageCount');
      case EAttrName.PenetrationCount:
        return this.count('penetrate');
      case EAttrName.Catapult: {
        // Read from the row for level 0, which therefore has to exist for this skill.
        const baseValue = ExcelMSkillUpgrade.Inst.getDataById(this.skillId, 0)!.catapult;
        return { ...this.count('catapult'), baseValue, upgradeValue: now.catapult };
      }
      default:
        throw new Error(`Skills have no attribute "${attr}"`);
    }
  }

  /**
   * Without a second argument the preview keeps the present coefficient. With an attack of 200, a
   * share of 0.5, a coefficient of 1.2 and a damageCalculation of 0.1, the base is 120, the
   * increase 12 and the total 132. If the next row has 0.15, its total is 138 and the change reads
   * "+ 6".
   */
  private damage(attr: string, nextCoefficient = this.now.injuryCoefficient): AttributeValue {
    const debuff = DEALT_BY[attr]?.[this.skillId];
    const share = (debuff && ExcelMSkillDebuff.Inst.getDataById(debuff)?.damageCalculation) ?? 0;
    // A pair without a debuff, or a share of zero or less, counts with the full attack.
    const attack = this.attack * (share > 0 ? share : 1);
    const at = (coefficient: number, { damageCalculation }: MSkillUpgradeExcelData) => {
      const baseValue = exactProduct(coefficient, attack);
      const upgradeValue = exactProduct(baseValue, damageCalculation);
      return { baseValue, upgradeValue, totalValue: Math.floor(baseValue + upgradeValue) };
    };
    const value = at(this.now.injuryCoefficient, this.now);
    // Subtracts totals already rounded down, so the change is a whole number like the value beside
    // it.
    const change = this.next && at(nextCoefficient, this.next).totalValue - value.totalValue;
    return { ...value, gemstoneValue: 0, nextUpgradeValue: gain(change) };
  }

  private count(column: 'damageCount' | 'penetrate' | 'catapult'): AttributeValue {
    return plain(this.now[column], gain(this.next && this.next[column] - this.now[column]));
  }

  private seconds(column: 'burial' | 'damageInterval', sign: string): AttributeValue {
    // Only the size is kept, since the caller supplies the sign: 10 followed by 9.5 with "- "
    // gives "- 0.5".
    const change = this.next && Math.abs(exactDifference(this.now[column], this.next[column]));
    return plain(this.now[column], change ? sign + change : null);
  }
}

/** Returns an attribute's number, with its unit if it is a time. */
export function withUnit(attr: string, value: number): string {
  const isTime = attr === EAttrName.CDTime || attr === EAttrName.DamageInterval;
  return isTime ? lang.format('bookSeconds', { val: value }) : String(value);
}

function plain(value: number, nextUpgradeValue: string | null): AttributeValue {
  return { totalValue: value, baseValue: value, upgradeValue: 0, gemstoneValue: 0, nextUpgradeValue };
}

function gain(change: number | undefined): string | null {
  return change ? `+ ${change}` : null;
}
