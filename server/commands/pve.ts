import type { LevelRecord } from '#main/player/records';
import { Source } from '#server/Announcements';
import { type Call, command, type World } from '#server/commands/command';
import { checkSeal, sealedFields } from '#server/player/battleSeal';
import { Item } from '#server/player/Item';
import { grant, pay, recoverStamina, times } from '#server/player/items';
import { passLevel } from '#server/player/progress';
import { Refusal } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';
import { idOrNone, whole } from '#server/shape';

const LOCKED = 1;
const SETTLED = 2;
const NO_STAMINA = 3;
const NO_SWEEPS = 4;
const NOT_EARNED = 5;
const WRONG_LEVEL = 6;

/** One battle in so many carries a treasure chest. */
const BOX_ODDS = 2;

function wavesOf({ tables }: World, levelId: number): number {
  const waves = tables.rows('LevelWaves').filter((row) => Number(row.level) === levelId);
  return Math.max(0, ...waves.map((row) => Number(row.wave)));
}

/** Rewards grow in steps with the waves that were held off. */
export function levelReward({ tables }: World, levelId: number, waves: number): Stack[] {
  const row = tables.row('Levels', levelId);
  const step = (column: string, more: number): Stack[] => (waves > more ? tables.stacks(row, column) : []);
  const drops = step('rewardFiveItem', 5).map((stack) => ({ ...stack, count: 1 }));
  return [
    ...tables.stacks(row, 'rewardBase'),
    ...times(step('rewardPer', 1), waves),
    ...step('rewardOne', 1),
    ...step('rewardThree', 3),
    ...step('rewardFour', 4),
    ...drops,
    ...step('rewardSix', 6),
  ];
}

function payStamina(call: Call, levelId: number, count = 1) {
  recoverStamina(call.player, call);
  const cost = call.tables.number('Levels', levelId, 'psCost') * count;
  return pay(call.player, [{ id: Item.stamina, count: cost }], NO_STAMINA);
}

/** Stars count the wall's health at the end of a level that was held to its last wave. */
export function starsOf({ pipeCount, hpRate }: LevelRecord, waves: number): number {
  if (pipeCount < waves) return 0;
  return [1, 50, 100].filter((health) => hpRate >= health).length;
}

const isBetter = (a: LevelRecord, b: LevelRecord): boolean =>
  a.pipeCount > b.pipeCount || (a.pipeCount === b.pipeCount && a.hpRate > b.hpRate);

const noChestPicked = { pickReward1: false, pickReward2: false, pickReward3: false };

export const pveCommands = {
  pve_game_start: command({ levelId: whole(1) }, ({ levelId }, call) => {
    const { global } = call.player.character;
    if (!call.tables.row('Levels', levelId) || levelId > global.max_level + 1) {
      throw new Refusal(LOCKED, `Level ${levelId} is not open`);
    }
    const items = payStamina(call, levelId);
    global.fightLevel = levelId;
    return { items, ...(call.chance(BOX_ODDS) === 0 && { isBox: true }) };
  }),

  pve_game_over: command(
    { levelId: whole(1), pipeCount: whole(), hpRate: whole(0, 100), time: whole(), ...sealedFields },
    (result, call) => {
      checkSeal(result, call.integrityKey);
      const { player } = call;
      const { global, pve } = player.character;
      const { levelId, time, hpRate } = result;
      if (global.fightLevel === 0) throw new Refusal(SETTLED, 'This battle is settled already');
      if (global.fightLevel !== levelId)
        throw new Refusal(WRONG_LEVEL, `Level ${levelId} is not being fought`);
      global.fightLevel = 0;

      const waves = wavesOf(call, levelId);
      const pipeCount = Math.min(result.pipeCount, waves);
      const passed = pipeCount >= waves && hpRate > 0;
      const before = pve[levelId];
      const fought: LevelRecord = {
        ...(before ?? noChestPicked),
        levelId,
        time,
        hpRate,
        pipeCount,
        passCount: (before?.passCount ?? 0) + (passed ? 1 : 0),
      };
      const pveInfo =
        !before || isBetter(fought, before) ? fought : { ...before, passCount: fought.passCount };
      pve[levelId] = pveInfo;
      if (passed) passLevel(player, call, levelId, hpRate === 100);

      const reward = levelReward(call, levelId, passed ? waves : Math.max(0, pipeCount - 1));
      player.doubleable = reward;
      const granted = grant(player, call, reward);
      call.announcements.addFinds(player.character.name, Source.clear, call.tables, granted);
      return { pveInfo, ...granted };
    },
  ),

  /** Takes the rewards of a level that was won unhurt, without a battle. */
  pve_sweep: command({ levelId: idOrNone, count: whole(1, 10) }, ({ levelId, count }, call) => {
    const { player, tables, clock } = call;
    const { global } = player.character;
    const level = Number(levelId || global.max_sweep_level);
    const opens = tables.setting('SweepingUp_Unlock', 5);
    if (global.max_level < opens || !(level >= 1 && level <= global.max_sweep_level)) {
      throw new Refusal(LOCKED, 'Sweeping is not open');
    }
    const hasCard = Math.max(global.monthcard, global.monthcard_special) >= clock.now;
    if (!hasCard && global.sweepCount >= tables.setting('DailySweepingFrequency', 5)) {
      throw new Refusal(NO_SWEEPS, 'No sweeps left today');
    }
    const stamina = payStamina(call, level, count);
    global.sweepCount++;
    const granted = grant(player, call, times(levelReward(call, level, wavesOf(call, level)), count));
    call.announcements.addFinds(player.character.name, Source.sweep, tables, granted);
    return { ...granted, items: { ...stamina, ...granted.items } };
  }),

  pve_perfect_pass_count: command({}, (_, { player }) => ({
    pveList: Object.fromEntries(
      Object.values(player.character.pve)
        .filter(({ hpRate }) => hpRate === 100)
        .map(({ levelId, passCount }) => [levelId, { count: passCount }]),
    ),
  })),

  pve_pick_box_reward: command({ levelId: whole(1), boxId: whole(1, 3) }, ({ levelId, boxId }, call) => {
    const level = call.player.character.pve[levelId];
    const mark = `pickReward${boxId as 1 | 2 | 3}` as const;
    if (!level || level[mark] || starsOf(level, wavesOf(call, levelId)) < boxId) {
      throw new Refusal(NOT_EARNED, `Chest ${boxId} of level ${levelId} is not to be had`);
    }
    level[mark] = true;
    return grant(call.player, call, call.tables.stacks(call.tables.row('LevelBox', levelId), `box${boxId}`));
  }),
};
