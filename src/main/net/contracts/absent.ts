import { contract, reply } from '#main/net/contract';

export const absentContracts = {
  global_survey_info: contract({}, reply<{ list: never[] }>()),
  global_gamecircle_info: contract({}, reply<{ taskList: never[]; hasRedPoint: boolean }>()),
  global_invite_info: contract(
    {},
    reply<{ inviteCode: string; inviteeList: never[]; taskList: never[]; hasRedPoint: boolean }>(),
  ),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof absentContracts> {}
}
