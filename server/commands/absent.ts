import { absentContracts } from '#main/net/contracts/absent';
import { implement } from '#server/commands/command';

/** Campaigns that this server never runs. Clients ask for them at the start and hide what is empty. */
export const absentCommands = implement(absentContracts, {
  global_survey_info: () => ({ list: [] }),
  global_gamecircle_info: () => ({ taskList: [], hasRedPoint: false }),
  global_invite_info: () => ({
    inviteCode: '',
    inviteeList: [],
    taskList: [],
    hasRedPoint: false,
  }),
});
