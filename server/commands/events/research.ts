/*
 * Runs an event in which a player chooses a skill and earns items from a wheel, from activity
 * points and from the skill's level. Wheel and level prizes may depend on the chosen skill, so
 * both pass through one conversion before they are granted. The choice, the draw counters and the
 * claims lie in the event's record. At the end, free level rewards and point rewards that are
 * still due go out by mail.
 */
import type { ResearchRecord } from '#main/net/contracts/calendar';
import { ProductType } from '#main/net/contracts/orders';
import { LevelReward, type Prize, researchContracts, SKILL_RESEARCH } from '#main/net/contracts/research';
import { Item } from '#main/player/items/Item';
import type { Call, World } from '#server/Call';
import { implement } from '#server/commands/command';
import { EventKind, mailUnclaimed } from '#server/events/eventKind';
import { eventShop } from '#server/events/fairs';
import { family } from '#server/family';
import { pickByWeight } from '#server/player/drawByWeight';
import { claimOnce } from '#server/player/guards';
import { countOf, grant, pay, times } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';
import { paidOffers, restock } from '#server/shop/offers';

/**
 * Looks up the prize's `replace` group for the item of the chosen skill and falls back to the
 * prize's own `id`. The result is undefined if neither exists.
 */
function itemOf({ skillId }: ResearchRecord, { id, replace = '' }: Prize, { tables }: World) {
  const choices = tables.row('SkillResearchSelectReward', replace)?.reward;
  return choices?.find(({ skill }) => skill === skillId)?.id ?? id;
}

function stacksFor(record: ResearchRecord, prizes: readonly Prize[], world: World): Stack[] {
  return prizes.map((prize) => {
    const { replace, ...stack } = prize;
    const id = itemOf(record, prize, world);
    // Stops the whole payout rather than leaving a prize out unnoticed. `end` filters such prizes
    // beforehand, because an error there would hold back the rest of the mail.
    if (!id) throw new RangeError(`Research reward "${replace}" has no item for skill ${record.skillId}`);
    return { ...stack, id };
  });
}

function reachedLevels({ skillId, activityId }: ResearchRecord, player: PlayerState, { tables }: World) {
  // A skill that the player doesn't own counts as level 0.
  const reached = player.character.skills.list[skillId]?.level ?? 0;
  return tables
    .rows('SkillResearchLvReward')
    .filter(({ templateId, level }) => templateId === activityId && level <= reached);
}

const DEFAULT_POINT_REWARD = { activity: 80, id: Item.researchTickets, count: 1 };

/** Returns how often the reward for activity points is due, and all that it comes to. */
function pointRewardsDue({ activityCount, pickCount }: ResearchRecord, { tables }: World) {
  const setting = tables.settingValue('SkillResearch_ActivityRewards') ?? [DEFAULT_POINT_REWARD];
  const rewards = setting as (Stack & { activity?: number })[];
  // The first reward sets the points needed for all of them. With 250 points, 80 for each reward
  // and 1 already picked, this gives 3 - 1 = 2. The result is negative if the threshold was raised
  // after picking, and then nothing is due. `||` also replaces a threshold of 0, which would
  // otherwise divide by zero.
  const due = Math.floor(activityCount / (rewards[0]?.activity || DEFAULT_POINT_REWARD.activity)) - pickCount;
  return { due, rewards: due > 0 ? times(rewards, due) : [] };
}

/**
 * Uses tickets first and charges diamonds for the rest. Ten draws with 7 tickets at the default
 * price cost 7 tickets and 3 * 60 = 180 diamonds.
 */
function payForDraws(call: Call, count: number): void {
  const tickets = Math.min(count, countOf(call.player, Item.researchTickets));
  const price = (count - tickets) * call.tables.setting('SkillResearch_DiamondCost', 60);
  pay(call, [
    { id: Item.researchTickets, count: tickets },
    { id: Item.diamonds, count: price },
  ]);
}

/** Draws by the displayed weights unless the guarantee is due. Winning its prize either way restarts it. */
function turnWheel(record: ResearchRecord, { tables, chance }: World) {
  const slots = tables
    .rows('SkillResearchWheelReward')
    .filter(({ templateId }) => templateId === record.activityId);
  // The present draw is counted before the comparison, so with a limit of 10 a count of 9 becomes
  // 10 and the guarantee is due.
  const isDue = ++record.DrawCount >= tables.setting('SkillResearch_PityCount', 10);
  // If the guarantee is due but the wheel has no `pity` slot, the draw goes by weight, and the
  // count still restarts below.
  const slot = (isDue && slots.find(({ pity }) => pity)) || pickByWeight(slots, chance);
  if (isDue || slot.pity) record.DrawCount = 0;
  record.DrawTotalCount++;
  return slot;
}

const research = new EventKind<ResearchRecord>('research', {
  begin({ key, edition }, player, world) {
    restock(player, world, ({ shopType }) => shopType === SKILL_RESEARCH);
    return {
      activityGmId: key,
      skillId: 0,
      SkillResearchId: edition % 1000,
      DrawCount: 0,
      DrawTotalCount: 0,
      activityCount: 0,
      pickCount: 0,
      lvData: {},
    };
  },
  onDeed(record, { kind, amount }, call) {
    if (kind === 'dailyPointsEarned' && research.isOpen(call.player, call)) record.activityCount += amount;
  },
  end(record, player, world) {
    // Just the free side is mailed, since the paid side costs diamonds that the player hasn't
    // spent.
    const unclaimed = reachedLevels(record, player, world).filter(({ _id }) => !record.lvData[_id]?.freePick);
    // The chosen skill may have left the tables. The other prizes are still owed.
    const prizes = unclaimed
      .flatMap(({ freeReward }): readonly Prize[] => freeReward)
      .filter((prize) => itemOf(record, prize, world));
    const { rewards } = pointRewardsDue(record, world);
    mailUnclaimed(player, world, [...stacksFor(record, prizes, world), ...rewards], {
      type: 'SkillResearchMail',
    });
  },
});

const commands = implement(researchContracts, {
  task_selectSkillResearch: ({ typ, skillId }, call) => {
    const record = research.running(call, typ);
    const offered = call.tables.row('SkillResearchSelect', record.SkillResearchId)?.selectable;
    demand(!skillId || offered?.includes(skillId), ReplyCode.NotPossible, `Skill ${skillId} is not offered`);
    // A `skillId` of 0 clears the choice. Claims in `lvData` are stored by level reward and not by
    // skill, so changing the skill doesn't reopen a reward already taken.
    record.skillId = skillId;
    return { SkillResearch: record };
  },

  task_drawSkillResearchWheel: ({ typ, count }, call) => {
    const record = research.running(call, typ);
    const left = call.tables.setting('SkillResearch_DrawCount', 1000) - record.DrawTotalCount;
    // Skill-dependent prizes can't be turned into items without a choice, so this is refused
    // before anything is paid.
    demand(record.skillId, ReplyCode.NotPossible, 'No skill is chosen');
    demand(count <= left, ReplyCode.UsedUp, `Only ${left} draws are left`);
    payForDraws(call, count);
    // The draws run one after another on the same record, so the guarantee can fall due in the
    // middle of a batch, and more than once in a large one.
    const slots = Array.from({ length: count }, () => turnWheel(record, call));
    const prizes = slots.flatMap(({ reward }): readonly Prize[] => reward);
    grant(call, stacksFor(record, prizes, call));
    return { SkillResearch: record, WheelList: slots.map(({ _id }) => ({ id: _id })) };
  },

  task_pickSkillResearchActivity: ({ typ }, call) => {
    const record = research.running(call, typ);
    const { due, rewards } = pointRewardsDue(record, call);
    demand(due > 0, ReplyCode.Locked, 'Too few activity points');
    // Counts rewards and not points, so the remainder carries over: of 250 points at 80 each, 10
    // go towards the next reward.
    record.pickCount += due;
    grant(call, rewards);
    return { SkillResearch: record };
  },

  task_pickSkillResearchLv: ({ typ, SkillResearchLvId: id, isFree }, call) => {
    const record = research.running(call, typ);
    const row = reachedLevels(record, call.player, call).find(({ _id }) => _id === id);
    demand(row, ReplyCode.Locked, `Level reward ${id} is not reached`);
    const isPaid = isFree === LevelReward.paid;
    record.lvData[id] ??= {};
    // The free and the paid side have separate marks and can be claimed in either order. The claim
    // comes before the payment, so a repeated request is refused before diamonds are charged.
    claimOnce(record.lvData[id], isPaid ? 'buyPick' : 'freePick', true);
    if (isPaid) pay(call, [{ id: Item.diamonds, count: row.cost }]);
    grant(call, stacksFor(record, isPaid ? row.diamondReward : row.freeReward, call));
    return { SkillResearch: record };
  },
});

export default family({
  commands,
  events: [research],
  shops: { [SKILL_RESEARCH]: eventShop(research) },
  products: { [ProductType.SkillResearchShop]: paidOffers(SKILL_RESEARCH) },
});
