/*
 * Checks how what a player does turns into task progress. The counting helper starts a server with
 * an extra family whose onDeed listener runs every goal over each deed and keeps the counts in a
 * shared collection; playAround then plays a fixed round of commands, and the tests compare the
 * counts. Other tests cover a refused command, a listener that grants items, and whether the
 * tables and goals match.
 */
import { expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import type { EquipmentRecord } from '#main/player/records';
import { type Goal, mainTaskGoals, taskGoals } from '#server/deeds/goals';
import { family } from '#server/family';
import { grant } from '#server/player/items';
import { StaticTables } from '#server/StaticTables';
import { collection } from '#server/store/collection';
import { familiesWith } from '#tests/server/clubs';
import { startServer, TestPlayer } from '#tests/server/play';

const progress = collection<Record<string, number>>('trialProgress');

/** A server that tracks all the given goals, as a task family does. */
async function counting(goals: Readonly<Record<string, Goal>>) {
  const counter = family({
    onDeed(deed, { player, shared }) {
      // The first deed of an account puts an empty record, which later deeds then change.
      const counts = shared(progress).get(player.account) ?? shared(progress).put(player.account, {});
      for (const [kind, goal] of Object.entries(goals)) {
        const count = goal(counts[kind] ?? 0, player, deed);
        // Kinds still at 0 are left out, so the result lists only those that advanced.
        if (count > 0) counts[kind] = count;
      }
    },
  });
  const server = await startServer({ families: await familiesWith(counter) });
  const counts = () => server.realms.get(1)!.transact(({ call }) => call.shared(progress).look('ann'));
  return { ann: await TestPlayer.logIn(server), counts };
}

/**
 * The amounts given and the order matter: later commands use what earlier ones made, and the
 * expected counts below belong to exactly this round.
 */
async function playAround(ann: TestPlayer): Promise<void> {
  await ann.give({ 40001: 6, scroll101: 1, EqptShard: 5, wallup: 2 });
  await ann.win(1);
  await ann.do('pve_game_start', { levelId: 2 });
  const skillStat = { 101: { killNum: 9, upNum: 4 }, 105: { killNum: 0, upNum: 2 } };
  await ann.do('pve_game_over', {
    levelId: 2,
    pipeCount: 5,
    hpRate: 100,
    time: 9,
    killNum: 1e9,
    skillStat,
    ...ann.seal(),
  });
  await ann.do('pve_pick_box_reward', { levelId: 1, boxId: 1 });
  await ann.do('pve_sweep', { count: 1 });
  await ann.do('pve_abysm_start');
  await ann.do('pve_abysm_over', { abysmNum: 3, isPass: false, killNum: 7, ...ann.seal() });
  await ann.do('task_phatom_start');

  await ann.do('equipment_upgrade', { type: 1 });
  await ann.do('equipment_all_upgrade', { type: '' });
  let uid = '';
  // Twelve pieces are enough for the ten merged and the two dismantled below, all under the uid of
  // the last one.
  for (let i = 0; i < 12; i++) {
    ({ uid } = (await ann.do('equipment_create', { equipmentId: 201 })).equipmentInfo as EquipmentRecord);
  }
  await ann.do('equipment_beforehandCleaning', { uid });
  await ann.do('equipment_synthetic', { equipmentIds: { '1_2': [{ id: uid, count: 10 }] } });
  await ann.do('equipment_disassemble', { uidArray: [uid, uid] });
  // Six gems: one is worn and five are merged.
  for (let i = 0; i < 6; i++) await ann.do('gem_create', { gemId: '6001', type: 1, quality: 1 });
  await ann.do('gem_wear', { planId: 1, uid: '6001_1_1' });
  await ann.do('gem_synthetic', { gemIds: { '1_1': [{ id: '6001_1_1', count: 5 }] } });
  await ann.do('skill_upgrade', { skillId: '101' });
  await ann.do('wall_upgradeBreak');
  await ann.do('global_watch_ad', { id: '5', isFinish: true });
}

it('play advances the kinds of daily, weekly and event tasks', async () => {
  const { ann, counts } = await counting(taskGoals);
  await playAround(ann);
  // Kind 4 ends with the 7 kills of the abysm; the reported 1e9 kills of level 2 aren't taken as
  // they are.
  const battles = { 2: 2, 4: 50 + 500 + 7, 6: 1, 717: 15, 14: 1, 702: 2, 706: 2, 709: 1, 714: 2 };
  const growth = { 3: 1, 5: 3, 7: 2, 8: 1, 715: 3, 716: 1, 719: 1 };
  expect(counts()).toMatchObject({ ...battles, ...growth });
});

it('play advances the kinds of main tasks', async () => {
  const { ann, counts } = await counting(mainTaskGoals);
  await playAround(ann);
  const battles = { 1: 2, 2: 1, 8: 4, 23: 100, 38: 1, 39: 2, 41: 1, 43: 2 };
  const growth = { 6: 1, 9: 3, 10: 1, 16: 2, 26: 1, 28: 6, 30: 1, 32: 2, 33: 1, 34: 3, 37: 3, 42: 1, 46: 1 };
  // Unlike toMatchObject above, toEqual also fails when a kind that isn't listed was counted.
  expect(counts()).toEqual({ ...battles, ...growth });
});

it('the deeds of a refused command are not counted', async () => {
  const { ann, counts } = await counting({ coins: (count, _, deed) => count + (deed?.amount ?? 0) });
  // The coins are deducted before the missing blueprint causes the refusal.
  expect((await ann.post('equipment_upgrade', { type: 1 })).r).toBe(11);
  // Not even an empty record remains, though the listener would put one before counting.
  expect(counts()).toBeUndefined();
});

it('what a listener grants is in the reply', async () => {
  const pass = family({
    onDeed({ kind, amount }, call) {
      if (kind === 'itemSpent') grant(call, [{ id: 'wallup', count: amount }]);
    },
  });
  const ann = await TestPlayer.logIn(await startServer({ families: await familiesWith(pass) }));
  const { items } = await ann.do('pve_game_start', { levelId: 1 });
  // The listener grants as many wallup as were spent, here 5, and both changes are in the one
  // reply.
  expect(items).toMatchObject({ wallup: { count: 5 }, 20002: { count: 25 } });
});

it('every kind of task in the tables has a goal, and every main task that can be counted a row', () => {
  const tables = new StaticTables(staticData());
  expect(tables.rows('DailyTaskType').filter(({ _id }) => !taskGoals[String(_id)])).toEqual([]);
  // Object.keys gives integer keys in ascending order, so the table's rows must come in that order
  // too.
  expect(tables.rows('Maintasktype').map(({ _id }) => String(_id))).toEqual(Object.keys(mainTaskGoals));
});
