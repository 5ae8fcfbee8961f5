import { absentContracts } from '#main/net/contracts/absent';
import { implement } from '#server/commands/command';
import { Refusal, ReplyCode } from '#server/Refusal';

/** The client still defines these requests, but no screen sends them. */
function retired(): never {
  throw new Refusal(ReplyCode.NotPossible, 'This feature is retired');
}

/** Campaigns that this server never runs. Clients ask for them at the start and hide what is empty. */
export const absentCommands = implement(absentContracts, {
  // This server collects no error reports.
  global_haveError: () => ({}),
  skill_studySecretResearch: retired,
  skill_finishSecretResearch: retired,
  wall_useSkill: retired,
  wall_removalSkill: retired,
  wall_selectSkillPlan: retired,

  global_survey_info: () => ({ list: [] }),
  global_gamecircle_info: () => ({ taskList: [], hasRedPoint: false }),
  global_invite_info: () => ({
    inviteCode: '',
    inviteeList: [],
    taskList: [],
    hasRedPoint: false,
  }),
});
