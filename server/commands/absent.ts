import { command } from '#server/commands/command';

/** Campaigns that this server never runs. Clients ask for them at the start and hide what is empty. */
export const absentCommands = {
  global_survey_info: command({}, () => ({ list: [] })),
  global_gamecircle_info: command({}, () => ({ taskList: [], hasRedPoint: false })),
  global_invite_info: command({}, () => ({
    inviteCode: '',
    inviteeList: [],
    taskList: [],
    hasRedPoint: false,
  })),
};
