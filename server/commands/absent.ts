import { absentContracts } from '#main/net/contracts/absent';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { Refusal, ReplyCode } from '#server/Refusal';

/** The client defines these requests, but no screen sends them. */
function retired(): never {
  throw new Refusal(ReplyCode.NotPossible, 'This feature is retired');
}

/** Requests that clients define and this server has no feature for. */
export const absentCommands = implement(absentContracts, {
  // This server collects no error reports.
  global_haveError: () => ({}),
  global_guild_battle_start: retired,
  skill_studySecretResearch: retired,
  skill_finishSecretResearch: retired,
  wall_useSkill: retired,
  wall_removalSkill: retired,
  wall_selectSkillPlan: retired,
});

export default family({
  commands: absentCommands,
  // Clients read these fields, though the arena is closed.
  blank: {
    character: {
      arena: {
        currentRank: 0,
        maxRank: 0,
        resetMaxRank: 0,
        arenaCount: 0,
        buyCount: 0,
        buy_challenge_num: 0,
        heros: {},
        skills: {},
        wall: {},
      },
    },
  },
});
