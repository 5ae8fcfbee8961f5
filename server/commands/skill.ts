/*
 * Raises skills, either a chosen one for coins and drawings or a random one for secret scrolls,
 * and pays out skill achievements and card tasks. Both ways of raising change the same skill
 * record and report the deed 'skillRaised'. Cards picked in battle are counted twice: on the
 * latest ticket, to limit the picks, and on the task, to reach its reward steps.
 */
import { skillContracts } from '#main/net/contracts/skill';
import { Item } from '#main/player/items/Item';
import type { SkillRecord } from '#main/player/records';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { claimOnce, countUse } from '#server/player/guards';
import { grant, pay } from '#server/player/items';
import { highestSkillLevel, specialSkillOf } from '#server/player/progress';
import { latestTicket } from '#server/player/tickets';
import { demand, ReplyCode } from '#server/Refusal';

/** The skills that secret research may upgrade: the lowest-level ones among those not yet maxed. */
function researchable({ player, tables }: Call): SkillRecord[] {
  const open = Object.values(player.character.skills.list).filter(
    (skill) => skill.level < highestSkillLevel(tables, skill.id),
  );
  // With no open skill the minimum is Infinity and the result is an empty list, which the caller
  // must check. Skills at levels 3, 3 and 5 yield the two at 3.
  const lowest = Math.min(...open.map(({ level }) => level));
  return open.filter(({ level }) => level === lowest);
}

export const skillCommands = implement(skillContracts, {
  skill_get_skills: (_, { player }) => ({ skills: player.character.skills }),

  skill_upgrade: ({ skillId }, call) => {
    const { player, tables } = call;
    const skill = player.character.skills.list[skillId];
    demand(skill, ReplyCode.Locked, `Skill ${skillId} is not unlocked`);
    // The cost row is keyed by the level to be reached: skill 12 at level 4 reads "12_5".
    const cost = tables.row('SkillUpgradeConsumption', `${skillId}_${skill.level + 1}`);
    // Both conditions are needed: a cost row may be absent, and one that exists does not lift the
    // skill's own maximum.
    const canRise = cost && skill.level < highestSkillLevel(tables, skillId);
    demand(canRise, ReplyCode.AtHighest, `Skill ${skillId} is at the highest level`);
    pay(call, [
      { id: String(cost.species || Item.coins), count: Number(cost.consumptionCoins ?? 0) },
      { id: String(cost.drawing), count: Number(cost.consumptionDrawings ?? 0) },
    ]);
    skill.level++;
    call.did('skillRaised', 1, skill.id);
    return { skillInfo: skill };
  },

  skill_secret_study: (_, call) => {
    const candidates = researchable(call);
    demand(candidates.length > 0, ReplyCode.AtHighest, 'Every skill is at its highest level');
    const skill = candidates[call.chance(candidates.length)];
    // All candidates share one level, so the price does not depend on the draw: from level 4 to 5
    // it is 5 scrolls.
    pay(call, [{ id: Item.secretScrolls, count: skill.level + 1 }]);
    skill.level++;
    call.did('skillRaised', 1, skill.id);
    return { skillInfo: skill };
  },

  task_get_skill_achievement: (_, { player }) => ({
    SkillAchieve: player.character.achievement.SkillAchieve,
  }),

  task_pick_skill_achievement: ({ achievementId }, call) => {
    const entry = call.player.character.achievement.SkillAchieve[achievementId];
    demand(entry?.isFinish, ReplyCode.Locked, 'This is not achieved yet');
    // The claim is marked on the achievement's entry before the reward is looked up and granted.
    claimOnce(entry, 'isPicked', true);
    const reward = call.tables.stacks(specialSkillOf(call.tables, achievementId), 'reward');
    grant(call, reward);
  },

  task_getSyntheticAtlas: (_, { player }) => ({
    SkillSyntheticAtlas: player.character.tasks.SkillSyntheticAtlas,
  }),

  /** Counts a card that was picked in battle. */
  task_setSyntheticAtlas: ({ id: task, skillId }, { player, tables }) => {
    // The card must be the one that the task's row names, or a player could advance any task with
    // any card.
    const row = tables.row('SkillSyntheticAtlas', task);
    demand(
      row && String(row.skillStrengthenID) === skillId,
      ReplyCode.NotPossible,
      'No task counts this card',
    );
    // The picks are stored on the ticket, so the limit applies to one battle, while the task's
    // count goes on from battle to battle.
    const ticket = latestTicket(player);
    demand(ticket, ReplyCode.NotPossible, 'Cards are picked in battle');
    const card = tables.row('SkillStrengthen', skillId);
    demand(
      card && player.character.skills.list[String(card.group)],
      ReplyCode.Locked,
      'Its skill is not unlocked',
    );
    // An upgrade of the skill may add a pick. A negative count is no limit.
    const picks = Number(card.skillOptionsCount);
    // With `skillOptionsCount` 2, three picks are allowed; with -1, any number.
    countUse(ticket.picks, skillId, { limit: picks < 0 ? Number.POSITIVE_INFINITY : picks + 1 });
    const atlas = player.character.tasks.SkillSyntheticAtlas;
    atlas[task] ??= { pickNum: 0, count: 0 };
    atlas[task].count++;
    return { SkillSyntheticAtlas: atlas };
  },

  task_pickSyntheticAtlasReward: ({ id: task }, call) => {
    const row = call.tables.row('SkillSyntheticAtlas', task);
    const progress = call.player.character.tasks.SkillSyntheticAtlas[task];
    const steps = Array.isArray(row?.value) ? row.value.map(Number) : [];
    // `pickNum` is the index of the next step. With steps 10 and 30 and one reward taken, the
    // count must reach 30. Past the last step the threshold is Infinity, so the claim is refused.
    const isReady = progress && progress.count >= (steps[progress.pickNum] ?? Number.POSITIVE_INFINITY);
    demand(isReady, ReplyCode.Locked, 'The next step is not reached');
    // The count is not spent, so later steps build on it. Each step grants the same `rewards`
    // column.
    progress.pickNum++;
    grant(call, call.tables.stacks(row, 'rewards'));
  },
});

export default family({
  commands: skillCommands,
  blank: {
    character: {
      skills: { list: {} },
      achievement: { SkillAchieve: {} },
      tasks: { SkillSyntheticAtlas: {} },
    },
  },
});
