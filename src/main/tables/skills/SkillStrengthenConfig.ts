import { looseEquals } from '#main/core/util/looseEquals';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { declared } from '#main/tables/store/declared';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The skill cards of battles. */
export class SkillStrengthenConfig extends SearchableConfigs<'SkillStrengthen'> {
  GetConfigsBySeries(series: string | number | undefined): ConfigRow<'SkillStrengthen'>[] {
    return this.rowsWith('series', series);
  }

  /** Returns the cards that reference the skill. The id is a string, as in the table. */
  GetConfigsBySkillId(skillId: string): ConfigRow<'SkillStrengthen'>[] {
    return this.GetArrConfig().filter((card) => card.primordialActiveSkill?.includes(skillId));
  }

  // Nothing calls the members below

  /** Groups are compared strictly. */
  GetGroupConfig(groups: readonly unknown[]): ConfigRow<'SkillStrengthen'>[] {
    return this.GetArrConfig().filter(({ group }) => groups.includes(group));
  }

  GetGroup0Config(): ConfigRow<'SkillStrengthen'>[] {
    return this.rowsWith('group', 0);
  }

  /** Returns the skill's cards that are unlocked by a skill level. */
  GetUnlockBySkillId(skillId: string | number): ConfigRow<'SkillStrengthen'>[] {
    return this.GetArrConfig().filter(
      (card) => card.unlock && looseEquals(card.primordialActiveSkill?.[0], skillId),
    );
  }
}

export const skillStrengthenConfig = declared(
  () => new SkillStrengthenConfig('SkillStrengthen', ['skillName', 'skillDescription']),
);
