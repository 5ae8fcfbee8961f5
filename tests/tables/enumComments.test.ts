import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { expect, it } from 'vitest';
import { skills } from '#bundles/excel/skills/index';
import skillDebuffTable from '#bundles/excel/tables/skills/SkillDebuff';
import { EmDebuffType } from '#game/rules/debuffs/EmDebuffType';
import { EmSkillCard, EmSkillUpgradeEffect } from '#game/skills/SkillConst';

type Entry = readonly [member: string | undefined, words: string];

/** What the tables say about each debuff, card and upgrade. */
const entries: readonly Entry[] = [
  ...skillDebuffTable.rows.map(({ _id, name }): Entry => [EmDebuffType[_id], name]),
  ...skills.flatMap((skill) => [
    ...skill.cards.map(
      ({ id, name, about }): Entry => [EmSkillCard[id], `${skill.name.en}, ${name.en}: ${about.en}`],
    ),
    ...skill.upgrades.map(
      ({ id, about }): Entry => [
        EmSkillUpgradeEffect[id],
        `${skill.name.en}: ${about.en.replace(/<.*?>/g, '')}`,
      ],
    ),
  ]),
];
const wordsOf = new Map(entries);

/** Puts a comment with the tables' words over each member, in place of the one that it had. */
const commented = (source: string) =>
  source.replace(/(?: {2}\/\*\* .* \*\/\n)?( {2}(\w+) = \d+,)/g, (original, member, name) => {
    const words = wordsOf.get(name);
    return words ? `  /** ${words}. */\n${member}` : original;
  });

it('every debuff, card and upgrade has a member', () => {
  expect(entries.filter(([member]) => !member)).toEqual([]);
});

// After a change of the tables, `npx vitest run tests/tables/enumComments -u` writes the comments anew.
it.each(['src/MorvGame/skills/SkillConst.ts', 'src/MorvGame/rules/debuffs/EmDebuffType.ts'])(
  'the comments in %s say what the tables say',
  async (path) => {
    await expect(commented(readFileSync(path, 'utf8'))).toMatchFileSnapshot(resolve(path));
  },
);
