/*
 * Declares commands without reply fields of their own, so their answers are typed as a plain
 * `Reply`. Merging them into `Commands` lets `DoGamePostAsync` accept their names and check their
 * data.
 */
import { contract } from '#main/net/contract';
import { id, ignored } from '#main/net/shape';

export const absentContracts = {
  global_haveError: contract({ errors: ignored }),
  global_guild_battle_start: contract({}),
  skill_studySecretResearch: contract({ id }),
  skill_finishSecretResearch: contract({ id }),
  wall_useSkill: contract({ planId: id, slotId: id, skillId: id }),
  wall_removalSkill: contract({ planId: id, slotId: id }),
  wall_selectSkillPlan: contract({ planId: id }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof absentContracts> {}
}
