import { skills } from '#bundles/excel/skills/index';
import { type Card, type Skill, Tier } from '#bundles/excel/skills/Skill';
import { type ColumnsOf, table, text } from '#bundles/excel/table';

/**
 * Chance in percent that a drawn card is offered, by tier. New skills always are. Most cards are plain, and would keep
 * players waiting for these skills if they were offered as often.
 */
const levelUpWeight = { [Tier.Basic]: 20, [Tier.Promote]: 90, [Tier.Harmony]: 100, [Tier.Ultimate]: 100 };

/** Treasure chests favour the higher tiers. */
const chestWeight = { [Tier.Basic]: 60, [Tier.Promote]: 100, [Tier.Harmony]: 140, [Tier.Ultimate]: 180 };

/** Skill and card ids in lists must be strings: some readers compare them strictly. */
const ids = (list: readonly number[]) => list.map(String);

const row = (skill: Skill, card: Card) => ({
  _id: card.id,
  skillName: card.name,
  skillDescription: card.about,
  group: skill.id,
  series: skill.series,
  skillOptionsCount: card.times,
  preSkill: ids([skill.id, ...card.needs]),
  skillsMutuallyExclusive: ids(card.not),
  effectiveSkills: ids(card.acts ?? [skill.id]),
  primordialActiveSkill: ids([skill.id]),
  icon: String(skill.id),
  specialDisplay: card.tier >= Tier.Harmony ? 1 : 0,
  skillType: card.tier,
  unlock: card.unlock,
  parameter: card.values[0] ?? 0,
  parameter2: card.values[1] ?? 0,
  parameter3: card.values[2] ?? 0,
  strengthenSkillWeight: levelUpWeight[card.tier],
  boxWeight: chestWeight[card.tier],
  debuff: card.debuffs,
});

/** Offered once the wall is badly damaged. */
const mend = {
  _id: 169,
  skillName: text('修补城墙', 'Mend the Wall'),
  skillDescription: text('立即恢复城墙30%的血量', "Restores 30% of the wall's health at once"),
  skillOptionsCount: 1,
  preSkill: ids([]),
  skillsMutuallyExclusive: ids([]),
  effectiveSkills: ids([]),
  primordialActiveSkill: ids([]),
  icon: '169',
  specialDisplay: 0,
  skillType: Tier.Basic,
  strengthenSkillWeight: 100,
  boxWeight: 0,
};

/** The cards offered in battle. Skill cards are derived from the skill definitions. */
const skillStrengthenTable = table('SkillStrengthen', [
  ...skills.flatMap((skill) => skill.cards.map((card) => row(skill, card))),
  mend,
]);

export default skillStrengthenTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SkillStrengthen: ColumnsOf<typeof skillStrengthenTable> & {
      isNew?: boolean;
      repeatedApplication?: number;
      unlock2?: number;
    };
  }
}
