import { lastSkillLevel } from '#bundles/excel/balance';
import { skills } from '#bundles/excel/skills/index';
import { Path, type Skill } from '#bundles/excel/skills/Skill';
import { type ColumnsOf, curve, table } from '#bundles/excel/table';

/** The levels at which a skill gains its upgrades, in order. */
const upgradeLevels = [5, 10, 15, 20, 25, 30, 40];

/** Adds one to a count every `every` levels. */
const grown = (count: number | undefined, level: number, every: number): number =>
  count ? count + Math.floor(level / every) : 0;

/** A radius of 1 is the scale of a fixed-size shape, so it doesn't grow. */
const radiusAt = ({ radius = 0 }: Skill, level: number): number =>
  radius > 1 ? Math.round(radius * (1 + 0.005 * level)) : radius;

const row = (skill: Skill, level: number) => ({
  _id: `${skill.id}_${level}`,
  injuryCoefficient: skill.damage,
  damageCalculation: Number((0.05 * level).toFixed(2)),
  burial: Number((skill.cooldown * (1 - 0.004 * level)).toFixed(2)),
  penetrate: skill.path === Path.Straight ? (skill.pierce ?? 0) + Math.floor(level / 20) : 0,
  range: radiusAt(skill, level),
  damageCount: grown(skill.ticks, level, 20),
  damageInterval: skill.interval ?? 0,
  catapult: grown(skill.bounces, level, 20),
  unlockSkills: skill.upgrades[upgradeLevels.indexOf(level)]?.id ?? 0,
});

/** Every level of every skill; level 0 holds the base values. */
const skillUpgradeTable = table(
  'SkillUpgrade',
  skills.flatMap((skill) => curve(0, lastSkillLevel, (level) => row(skill, level))),
);

export default skillUpgradeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SkillUpgrade: ColumnsOf<typeof skillUpgradeTable>;
  }
}
