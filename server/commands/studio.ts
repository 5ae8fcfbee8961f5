/*
 * Runs the studio's buildings and the patrol. Commands on a building fetch it through
 * `buildingOf`, which first brings the workshop up to the clock, so that they decide on current
 * values. The patrol is just a start time, from which a claim derives the full hours to pay. Quick
 * patrols pay a fixed number of hours, for diamonds or for an ad, and leave that start time alone.
 */
import { HOUR } from '#main/core/time/seconds';
import { studioContracts } from '#main/net/contracts/studio';
import { Item } from '#main/player/items/Item';
import { privilegeBonus } from '#main/player/progress/monthCards';
import type { StudioTableRecord } from '#main/player/records';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { capTime } from '#server/player/capTime';
import { countUse, demandLevel } from '#server/player/guards';
import { hasPrivilegeCard, pay, times } from '#server/player/items';
import { collect, finishUpgrade, grantWhole, levelOf, runWorkshop, titleFactor } from '#server/player/studio';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf, type Stack } from '#server/StaticTables';

/** The ad that pays a quick patrol. */
const PATROL_AD = '18';
/** The building that each free-output ad belongs to, by ad id. */
const AD_BUILDINGS: Readonly<Record<string, string>> = { 7: '1', 13: '2', 8: '3', 6: '4' };

/** Returns an unlocked building, brought up to the clock. */
function buildingOf(call: Call, id: string): StudioTableRecord {
  const { studioTables } = call.player.character.studio;
  // Only own keys count, so an id such as "constructor" does not pass for a building.
  demand(Object.hasOwn(studioTables, id), ReplyCode.Locked, `Building ${id} is not unlocked`);
  runWorkshop(call.player, call);
  return studioTables[id];
}

const payDiamonds = (call: Call, count: unknown): void =>
  pay(call, [{ id: Item.diamonds, count: numberOf(count) }]);

/** The patrol sets out as soon as its level is passed, whether or not the player has found it yet. */
function startPatrol({ player, tables, clock }: Call): void {
  const { studio, global } = player.character;
  // A start time that is already set is kept, so calling this after each passed level does not
  // cost the player any patrol hours.
  if (global.max_level >= tables.setting('Patrol_hour_Unlock', 0)) studio.lastPatalTime ??= clock.now;
}

function patrolStart({ player }: Call): number {
  const { lastPatalTime } = player.character.studio;
  demand(lastPatalTime, ReplyCode.Locked, 'The patrol is not unlocked');
  return lastPatalTime;
}

/** Every three-star level raises the hourly income, and so does the title. */
function payPatrol(call: Call, hours: number): void {
  // With 'ThreeStar_Pass' 2 and 10 levels at full `hpRate`, the first factor is 1.2, so 3 hours
  // pay as 3.6 before title and card. Such amounts are seldom whole, which is why the patrol's
  // residues are passed along to `grantWhole`.
  const { player, tables } = call;
  const perfect = Object.values(player.character.pve).filter(({ hpRate }) => hpRate >= 100).length;
  const factor =
    (1 + (tables.setting('ThreeStar_Pass', 0) * perfect) / 100) *
    titleFactor(call, 'patrolBonus') *
    (hasPrivilegeCard(player, call) ? 1 + privilegeBonus.patrol : 1);
  grantWhole(call, times(tables.settingStacks('Patrol_hour_Reward'), hours * factor), player.residues.patrol);
}

function payQuickPatrol(call: Call): void {
  // Called only for its refusal: without an unlocked patrol there is no quick one either.
  patrolStart(call);
  payPatrol(call, call.tables.setting('Patrol_quick_hour', 0));
  call.did('quickPatrolSent');
}

const commands = implement(studioContracts, {
  studio_get_studio: (_, call) => {
    runWorkshop(call.player, call);
    return { studio: call.player.character.studio };
  },

  studio_unlock: ({ id }, call) => {
    const { studioTables } = call.player.character.studio;
    const row = call.tables.row('Studio', id);
    demand(row, ReplyCode.NotPossible, `There is no building ${id}`);
    demand(!studioTables[id], ReplyCode.UsedUp, `Building ${id} is already unlocked`);
    demandLevel(call, numberOf(row.unlock));
    payDiamonds(call, (row.unlockCost as Pick<Stack, 'count'>).count);
    // The record must be in place before `buildingOf`, which refuses ids that are not in the list.
    // The `upId` names the first level: building 3 starts at "301".
    studioTables[id] = { id, upId: `${id}01` };
    const studioTable = buildingOf(call, id);
    call.did('workshopOpened', 1, id);
    return { studioTable };
  },

  studio_start_upgrade: ({ id }, call) => {
    const studioTable = buildingOf(call, id);
    const level = levelOf(call.tables, studioTable);
    demand(!studioTable.upgradeTime, ReplyCode.InUse, `Building ${id} is being upgraded`);
    // A level row without `unlock` has no level after it.
    demand(level.unlock !== undefined, ReplyCode.AtHighest, `Building ${id} is at its highest level`);
    demandLevel(call, numberOf(level.unlock));
    payDiamonds(call, level.upgradeConsume);
    // The table's `upgradeTime` is a duration in seconds, while the building's is the moment at
    // which the upgrade ends.
    studioTable.upgradeTime = call.clock.now + numberOf(level.upgradeTime);
    return { studioTable };
  },

  studio_upgrade_speed_up: ({ id }, call) => {
    const { tables, clock } = call;
    const studioTable = buildingOf(call, id);
    demand(studioTable.upgradeTime, ReplyCode.NotPossible, `Building ${id} is not being upgraded`);
    // A minute that has begun is charged in full: 61 seconds left cost as much as 120.
    const minutes = Math.ceil((studioTable.upgradeTime - clock.now) / 60);
    payDiamonds(call, minutes * tables.setting('Studio_Accelerate_Cost', 1));
    finishUpgrade(tables, studioTable, clock.now);
    return { studioTable };
  },

  studio_reward_studio: ({ id }, call) => {
    const studioTable = buildingOf(call, id);
    demand(studioTable.rewardCount, ReplyCode.TooSoon, `The store of building ${id} is empty`);
    collect(call, studioTable);
    return { studioTable };
  },

  studio_unlock_patral: (_, call) => {
    demandLevel(call, call.tables.setting('Patrol_hour_Unlock', 0));
    // The level may have been passed before any deed started the patrol, so it is started here if
    // needed, and `patrolStart` then finds a time to return.
    startPatrol(call);
    return { lastPatalTime: patrolStart(call) };
  },

  /** The hour that has begun counts towards the next claim, unless the patrol was full. */
  studio_reward_patrol: (_, call) => {
    const { player, tables, clock } = call;
    const start = patrolStart(call);
    const limit = tables.setting('Patrol_hour_limit', 8);
    // With a limit of 8, 2.5 hours pay 2, and 11 hours pay 8.
    const hours = Math.min(limit, Math.floor((clock.now - start) / HOUR));
    demand(hours > 0, ReplyCode.TooSoon, 'The patrol has not lasted an hour');
    payPatrol(call, hours);
    // After 2.5 hours the start moves on by 2, so the half hour is kept. At the limit the patrol
    // starts again from now, and the time beyond it is lost.
    const lastPatalTime = hours === limit ? clock.now : start + hours * HOUR;
    player.character.studio.lastPatalTime = lastPatalTime;
    call.did('patrolCollected');
    return { lastPatalTime, patalResidueReward: player.residues.patrol };
  },

  studio_quick_reward_patrol: (_, call) => {
    const { player, tables } = call;
    const { studio } = player.character;
    // The use is counted here and not in `payQuickPatrol`, so patrols paid by an ad neither use up
    // the daily limit nor cost diamonds.
    countUse(studio, 'todayQuickRewardPatralTime', { limit: tables.setting('Patrol_quick_limit', 0) });
    payDiamonds(call, tables.setting('Patrol_quick_cost', 0));
    payQuickPatrol(call);
    return { todayQuickRewardPatralTime: studio.todayQuickRewardPatralTime };
  },
});

export default family({
  commands,
  blank: {
    residues: { workshop: {}, patrol: {} },
    character: { studio: { studioTables: {}, todayQuickRewardPatralTime: 0 } },
  },
  capTimes({ character: { studio } }, { clock, tables }) {
    // A patrol cannot have started in the future; such a start would keep the hours below 1 until
    // the clock caught up.
    capTime(studio, 'lastPatalTime', clock.now);
    for (const building of Object.values(studio.studioTables)) {
      for (const column of ['upgradeTime', 'rewardTime'] as const) {
        // The columns of "StudioUpgrade" hold durations under the names that the building uses for
        // moments, so the latest valid moment is now plus the column.
        capTime(building, column, clock.now + tables.number('StudioUpgrade', building.upId ?? '', column));
      }
    }
  },
  newDay({ character }) {
    character.studio.todayQuickRewardPatralTime = 0;
  },
  onDeed({ kind, of }, call) {
    // Passing a level may reach the patrol's unlock level, so the start time is set at that moment
    // and hours add up from then on.
    if (kind === 'levelPassed') startPatrol(call);
    if (kind !== 'adWatched') return;
    if (of === PATROL_AD) payQuickPatrol(call);
    else if (AD_BUILDINGS[of]) buildingOf(call, AD_BUILDINGS[of]);
  },
});
