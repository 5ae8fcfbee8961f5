/*
 * Generates the gems tied to a single skill from tables of ids: some strengthen a skill, some add
 * it at the start and some put it in place of skill 101. Names and texts are built from the
 * skill's own name, so renaming a skill changes its gems too.
 */
import { Family, from, type Gem, gem, offence, share } from '#bundles/excel/things/gems/Gem';
import { skillName } from '#bundles/excel/world/skillNames';

const { Ice, Fire, Electricity, Wind, Ray, Physics, Arcane, Skill } = Family;

/** Damage of one skill: gem, skill, family. */
const damageGems = (
  [
    [6201, 101, Arcane],
    [6203, 105, Fire],
    [6202, 110, Ice],
    [6204, 115, Electricity],
    [6205, 121, Physics],
    [6206, 127, Ray],
    [6207, 133, Ray],
    [6011, 137, Ice],
    [6208, 141, Electricity],
    [6012, 146, Fire],
    [6209, 149, Wind],
    [6210, 152, Electricity],
    [6211, 154, Physics],
    [6212, 157, Wind],
    [6213, 164, Electricity],
  ] as const
).map(([id, skill, family]) => {
  const { cn, en } = skillName(skill);
  // The template fills in the skill name at once, while {X} has no dollar sign and stays in the
  // text as a placeholder.
  return gem(id, family, [cn, en], [`${cn}伤害+{X}%`, `${en}: {X}% more damage`], offence, share(1.6));
});

/** The name of a gem that brings a skill, beside the one that strengthens it. */
const innate = (cn: string, en: string) => [`天生${cn}`, `Innate ${en}`] as const;

/** Gems that add a skill to the battle, at reduced damage. */
const learningGems = (
  [
    [5013, 149],
    [5014, 121],
    [5015, 152],
    [5016, 164],
    [5017, 146],
    [5018, 154],
    [5019, 133],
    [5020, 127],
    [5021, 137],
    [5022, 141],
  ] as const
).map(([id, skill]) => {
  const { cn, en } = skillName(skill);
  // The annotation keeps this a pair; without it the type would widen to an array of any length.
  const about: [string, string] = [
    `开局习得${cn}，但其伤害-{X}%`,
    `Start with ${en}, which deals {X}% less damage`,
  ];
  // The number is a penalty and falls with quality, from 20% at quality 4 to 5% at quality 8...
  return gem(id, Skill, innate(cn, en), about, [4], from(5, 200, 150, 100, 50), true);
});

/** Gems that replace the first skill. */
const replacingGems = (
  [
    [5009, 105],
    [5010, 110],
    [5011, 115],
    [5012, 157],
  ] as const
).map(([id, skill]) => {
  const { cn, en } = skillName(skill);
  const first = skillName(101);
  const about: [string, string] = [
    `初始技能由${first.cn}变为${cn}，其伤害-{X}%`,
    `Start with ${en} in place of ${first.en}; it deals {X}% less damage`,
  ];
  // Both halves of a value are equal, but the text shows only the first, so a change to the second
  // alone would not be visible to players.
  return gem(
    id,
    Skill,
    innate(cn, en),
    about,
    [1],
    from(4, '300/300', '240/240', '180/180', '120/120', '60/60'),
    true,
  );
});

export const skillGems: readonly Gem[] = [...damageGems, ...learningGems, ...replacingGems];
