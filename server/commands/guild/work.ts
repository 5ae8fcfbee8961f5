/*
 * Turns a member's guild work into rewards for both the guild and the player. Builds, task rewards
 * and activity boxes each check their own limit and then pay out through one shared function,
 * which splits the reward between the guild, the seat and the player. The shop runs the other way
 * and takes guild coins for items. The counters and claims behind these limits are kept on the
 * player, and the daily and weekly resets clear them.
 */
import { BUILD_AD, guildDeveloperContracts, guildWorkContracts } from '#main/net/contracts/guild';
import { LimitType } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import { type Call, developerOnly, implement } from '#server/commands/command';
import { family, type Upkeep } from '#server/family';
import { announce, guildSetting, levelOf, ownGuild } from '#server/guild/guilds';
import { claimOnce, countUse } from '#server/player/guards';
import { countOf, grant, pay } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf, type Stack } from '#server/StaticTables';

/** Experience and activity go to the guild and the rest to the player. Guild coins count as contribution. */
function earn(call: Call, rewards: readonly Stack[]): void {
  const { guild, seat } = ownGuild(call);
  for (const { id, count } of rewards) {
    if (id === Item.guildExp) guild.exp += count;
    if (id === Item.guildActivity) guild.activity += count;
    // Just guild coins get past this line, and they raise the seat's count for today and its total
    // contribution.
    if (id !== Item.guildCoins) continue;
    seat.today += count;
    seat.contribute += count;
  }
  // Guild coins stay in this list, so the player receives them as money besides having them
  // counted as contribution.
  grant(
    call,
    rewards.filter(({ id }) => id !== Item.guildExp && id !== Item.guildActivity),
  );
  announce(call, guild);
}

/** Building, tasks, activity boxes and the shop. */
const commands = implement(guildWorkContracts, {
  guild_build: ({ isFree }, call) => {
    const { tables } = call;
    const { global } = call.player.character;
    const total = guildSetting(call, 'Guild_Build_Times_Total');
    const free = guildSetting(call, 'Guild_Build_Times_Free');
    // A free build has to be earned by watching an advertisement. With 3 free builds and 2
    // advertisements watched, 2 are available.
    const watched = Math.min(free, global.adList[BUILD_AD]?.count ?? 0);
    if (isFree) countUse(global, 'guildFreeBuilds', { limit: watched });
    else pay(call, [{ id: Item.diamonds, count: guildSetting(call, 'Guild_Build_Cost') }]);
    // Paid builds must leave room for the free ones not yet used. With a total of 10, 3 of them
    // free and 1 of those used, paying stops at 8 builds, which keeps 2 places for the rest.
    countUse(global, 'guildBuildNum', { limit: isFree ? total : total - free + global.guildFreeBuilds });
    earn(call, tables.stacks(tables.row('GuildConfig', 'Guild_Build_Rewards'), 'jsonValue'));
    const { guildBuildNum, guildFreeBuilds } = global;
    return { guildBuildNum, guildFreeBuilds };
  },

  guild_pick_task_reward: ({ id }, call) => {
    const { tasks, dailyTasks } = call.player.guildLife;
    const row = call.tables.row('GuildTask', id);
    demand(row, ReplyCode.NotPossible, `There is no task ${id}`);
    // This counter grows through onDeed as daily tasks are claimed, and newDay sets it back to 0.
    demand(dailyTasks >= numberOf(row.taskValue), ReplyCode.NotEnough, 'The task is not finished');
    claimOnce(tasks, id, true);
    earn(call, call.tables.stacks(row, 'rewards'));
    return { task: tasks };
  },

  guild_pick_active: ({ id }, call) => {
    const { boxes } = call.player.guildLife;
    const row = call.tables.row('GuildActiveRewards', id);
    demand(row, ReplyCode.NotPossible, `There is no box ${id}`);
    // The id of a box is also the activity it needs, so box 100 opens once the guild has 100. The
    // activity is shared, but each player claims separately.
    demand(ownGuild(call).guild.activity >= Number(id), ReplyCode.NotEnough, 'The guild lacks activity');
    claimOnce(boxes, id, true);
    earn(call, call.tables.stacks(row, 'rewards'));
    return { GActivity: boxes };
  },

  guild_exchange_shop: ({ id }, call) => {
    const { guild } = ownGuild(call);
    const { guildShop } = call.player.character.global;
    const row = call.tables.row('GuildShop', id);
    demand(row, ReplyCode.NotPossible, `There is no offer ${id}`);
    demand(
      levelOf(call, guild) >= numberOf(row.guildLevel),
      ReplyCode.Locked,
      "The guild's level is too low",
    );
    // The entry may not exist yet, or a reset may have removed it, and countUse needs an object to
    // count in.
    guildShop[id] ??= { count: 0 };
    countUse(guildShop[id], 'count', { limit: numberOf(row.times) });
    pay(call, [{ id: Item.guildCoins, count: numberOf(row.price) }]);
    grant(call, [{ id: String(row.itemID), count: numberOf(row.count) }]);
    return { GCoin: countOf(call.player, Item.guildCoins) };
  },
});

/**
 * Goes through the same payout as real rewards, so coins given here also raise the contribution.
 * Amounts left out count as 0.
 */
const developerCommands = implement(guildDeveloperContracts, {
  guild_charge_guild_exp: ({ exp = 0, GCoin = 0, GActivity = 0 }, call) => {
    earn(call, [
      { id: Item.guildExp, count: exp },
      { id: Item.guildCoins, count: GCoin },
      { id: Item.guildActivity, count: GActivity },
    ]);
    return { exp: ownGuild(call).guild.exp };
  },
});

const newDay: Upkeep = ({ character: { global }, guildLife }, { tables }) => {
  Object.assign(guildLife, { dailyTasks: 0, tasks: {}, boxes: {} });
  Object.assign(global, { guildBuildNum: 0, guildFreeBuilds: 0 });
  // Clears just the offers with a daily limit, while the others keep their count until newWeek.
  // The ids are copied into an array first, so deleting doesn't disturb the loop.
  for (const id of Object.keys(global.guildShop)) {
    if (tables.number('GuildShop', id, 'limitType') === LimitType.daily) delete global.guildShop[id];
  }
};

export default family({
  commands: { ...commands, ...developerOnly(developerCommands) },
  blank: { character: { global: { guildBuildNum: 0, guildFreeBuilds: 0, guildShop: {} } } },
  newDay,
  // Empties the shop counts whatever kind of limit an offer has.
  newWeek({ character }) {
    character.global.guildShop = {};
  },
  onDeed({ kind, amount }, { player }) {
    if (kind === 'dailyTaskClaimed') player.guildLife.dailyTasks += amount;
  },
});
