/*
 * Plays the rules of battles, equipment, gems, skills, skins, the wall and rewards through the
 * same commands that a client sends. Each test starts its own server on the fixture tables, gives
 * or wins what the player needs, and compares replies and records with amounts that hold for those
 * tables. Random rolls return 0 unless a test passes its own chance, so draws can be foretold.
 * Refusals are told by the code in the reply, and tests that need time to pass move the server's
 * clock.
 */
import { expect, it } from 'vitest';
import { Item } from '#main/player/items/Item';
import type { EquipmentListPart, EquipmentRecord, GemListPart, GemRecord } from '#main/player/records';
import { fixtureTables } from '#tests/server/fixtureTables';
import { startServer, TestPlayer } from '#tests/server/play';

/**
 * A new server for each call, so nothing that another test did can show.
 */
const play = async () => TestPlayer.logIn(await startServer());

const pieces = async (ann: TestPlayer) => (await ann.do('equipment_list')).equipment as EquipmentListPart;
const gems = async (ann: TestPlayer) => (await ann.do('gem_list')).gem as GemListPart;

/** The uid of the piece equipped in a slot. */
const worn = async (ann: TestPlayer, type: number, plan = 1) =>
  (await pieces(ann)).equipmentPlan[plan][type].uid as string;

/**
 * Creates the pieces one by one. Equal ones gather under one uid with a count, so the last uid
 * stands for the whole stack.
 */
async function create(ann: TestPlayer, equipmentId: number, count = 1): Promise<string> {
  let uid = '';
  for (let i = 0; i < count; i++) {
    uid = ((await ann.do('equipment_create', { equipmentId })).equipmentInfo as EquipmentRecord).uid;
  }
  return uid;
}

/**
 * Gems stack in the same way if id, type and quality agree. The returned uid then covers all
 * copies.
 */
async function createGem(ann: TestPlayer, gemId: string, type = 1, quality = 1, count = 1): Promise<string> {
  let uid = '';
  for (let i = 0; i < count; i++) {
    uid = ((await ann.do('gem_create', { gemId, type, quality })).gemInfo as GemRecord).uid;
  }
  return uid;
}

it('refuses what a new player can not pay, does not own or has not opened, and changes nothing', async () => {
  const ann = await play();
  // A piece that a new player wears from the start, used below as one that may not be taken apart
  // or merged.
  const uid = await worn(ann, 1);
  const before = await ann.character();
  // Each row holds a command, its data and the code expected. The rows run in order on one player,
  // so a command that went through by mistake could also spoil later rows. Among the names are
  // some with invisible characters, a change of writing direction, or accents with nothing below
  // them.
  const refused: [string, object, number][] = [
    ['equipment_upgrade', { type: 1 }, 11],
    ['equipment_all_upgrade', { type: '1' }, 11],
    ['equipment_wear', { planId: 2, uid }, 13],
    ['equipment_wear', { planId: 1, uid: 'none' }, 12],
    ['equipment_select_plan', { planId: '3' }, 13],
    ['equipment_disassemble', { uidArray: [uid] }, 16],
    ['equipment_synthetic', { equipmentIds: {} }, 11],
    ['equipment_synthetic', { equipmentIds: { '1_1': [{ id: uid, count: 5 }] } }, 16],
    ['equipment_updateQuality', { uid }, 11],
    ['equipment_beforehandCleaning', { uid }, 17],
    ['equipment_confirmCleaning', { uid }, 17],
    ['gem_wear', { planId: 1, uid: 'none' }, 12],
    ['gem_removal', { planId: 1, typeId: '1', slotId: '1' }, 17],
    ['skill_upgrade', { skillId: '105' }, 13],
    ['skill_upgrade', { skillId: '101' }, 11],
    ['skill_secret_study', {}, 11],
    ['skin_enable', { skinId: 'sk1001' }, 11],
    ['skin_upStar', { skinId: 'sk1001' }, 12],
    ['skin_useSkill', { planId: '1', slotId: '1', skillId: '9001' }, 12],
    ['wall_upgradeBreak', {}, 13],
    ['wall_upgradeSkill', { id: 'wallskill1' }, 13],
    ['wall_skillUse', { planId: '1', slotId: '1', skillId: 'wallskill1' }, 13],
    ['pve_game_start', { levelId: 2 }, 13],
    ['pve_sweep', { levelId: '', sweepTicket: false, count: 1 }, 1],
    ['pve_pick_box_reward', { levelId: 1, boxId: 1 }, 13],
    ['pve_abysm_start', {}, 13],
    ['task_phatom_start', {}, 13],
    ['global_useItem', { itemId: 'boxAll', count: 1 }, 11],
    ['global_cdkey_reward', { cdKey: 'NOTHING' }, 1],
    ['global_set_character', { name: '<b>Ann</b>' }, 502],
    ['global_set_character', { name: 'Ａd\u200bmin' }, 502],
    ['global_set_character', { name: 'Ann\u200b' }, 502],
    ['global_set_character', { name: '\u0301\u0302' }, 502],
    ['global_set_character', { name: '\u202eAnn' }, 502],
    ['global_set_character', { name: `Ann${'\u0301'.repeat(9)}` }, 502],
    ['global_set_character', { name: 'An\u2028n' }, 502],
    ['global_set_character', { name: ' \u200b ' }, 17],
    ['global_set_character', { name: '', avatar: '1003' }, 12],
  ];
  for (const [command, data, code] of refused) {
    // The command and its data are compared along with the code only so that a failure shows which
    // row it was.
    expect([command, data, (await ann.post(command, { ...data })).r]).toEqual([command, data, code]);
  }
  // The whole character is compared, so a refusal may not even take a price or leave a new entry.
  expect(await ann.character()).toEqual(before);
});

it('a name may have accents and emoji, and loses the spaces around it', async () => {
  const ann = await play();
  // Holds an accent as a character of its own and an emoji joined from several. The invisible
  // joiner is allowed here, unlike the zero-width spaces in the refused names.
  const name = 'Jose\u0301 🧙🏽‍♂️❤️';
  await ann.do('global_set_character', { name: ` ${name} ` });
  // Compared unit by unit, so the server must not store the accent merged into its letter.
  expect((await ann.character()).name).toBe(name);
});

it('a battle costs stamina, pays once, and opens the next level', async () => {
  const ann = await play();
  await ann.do('pve_game_start', { levelId: 1 });
  const result = { pipeCount: '5', hpRate: '100', levelId: 1, time: 60, killNum: 50 };
  const statistics = { sDE: '0', skill_achievement: { 12: '7001', 13: '7002' } };
  // The statistics are swapped after sealing, so the hash doesn't fit. The refusal must leave the
  // battle open, since the honest result follows.
  expect((await ann.post('pve_game_over', { ...result, ...ann.seal(), sData: '{"d":1e9}' })).r).toBe(10);
  const won = await ann.do('pve_game_over', { ...result, ...ann.seal(statistics) });
  expect(won.pveInfo).toMatchObject({ levelId: 1, hpRate: 100, pipeCount: 5, passCount: 1 });
  // The battle ended with the first accepted result, so a second one finds nothing to pay for.
  expect((await ann.post('pve_game_over', { ...result, ...ann.seal() })).r).toBe(2);

  const character = await ann.character();
  expect(character.global).toMatchObject({ max_level: 1, max_sweep_level: 1, fightLevel: 0 });
  expect(character.items['20002'].count).toBe(25);
  expect(character.items['20001'].count).toBe(50);
  // The battle reported two achievements, and only 7001 is entered as finished.
  expect(character.achievement.SkillAchieve).toEqual({ 7001: { isFinish: true, isPicked: false } });
  const achieved = await ann.do('task_pick_skill_achievement', { achievementId: '7001' });
  // Replies give the new total of an item, not the gain: the earlier count plus 20.
  expect(achieved.items).toEqual({ 10001: { id: '10001', count: character.items['10001'].count + 20 } });
  expect((await ann.post('task_pick_skill_achievement', { achievementId: '7001' })).r).toBe(14);
  expect((await ann.do('pve_pick_box_reward', { levelId: 1, boxId: 3 })).items).toHaveProperty('10001');
  expect((await ann.post('pve_pick_box_reward', { levelId: 1, boxId: 3 })).r).toBe(14);
  // The same command was refused with 13 for a player who had not won level 1.
  expect((await ann.post('pve_game_start', { levelId: 2 })).r).toBe(0);
});

it('each player counts once among those who won a level unhurt', async () => {
  const server = await startServer();
  const [ann, bob, eve] = [
    await TestPlayer.logIn(server, 'ann'),
    await TestPlayer.logIn(server, 'bob'),
    await TestPlayer.logIn(server, 'eve'),
  ];
  // Ann wins twice and bob once, which makes two players and not three wins.
  for (const player of [ann, ann, bob]) await player.win(1);
  // Won with 60 of 100 health, so level 2 gets no entry at all.
  await bob.win(2, 60);
  await eve.do('pve_game_start', { levelId: 1 });
  // Full health but a low pipeCount. The battle was given up, so eve doesn't count although she
  // was unhurt.
  const givenUp = { pipeCount: '2', hpRate: '100', levelId: 1, time: 9, killNum: 5 };
  await eve.do('pve_game_over', { ...givenUp, ...eve.seal() });
  // The exact comparison also shows that no other level is listed.
  expect((await eve.do('pve_perfect_pass_count')).pveList).toEqual({ 1: { count: 2 } });
});

it('experience raises the level and unlocks the skills of every level passed', async () => {
  const ann = await play();
  // One grant is enough to reach level 3, so the skills of the levels in between have to be
  // unlocked along with those of the last.
  await ann.give({ 20001: 200 });
  const { level, skills } = await ann.character();
  expect(level).toBe(3);
  expect(skills.list).toEqual({
    101: { id: '101', level: 0 },
    105: { id: '105', level: 0 },
    110: { id: '110', level: 0 },
  });
});

it('a new day brings back attempts and sweeps, and stamina returns with time', async () => {
  const server = await startServer();
  const ann = await TestPlayer.logIn(server);
  await ann.win(1);
  await ann.win(2);
  const sweep = { levelId: '', sweepTicket: false, count: 1 };
  await ann.do('pve_sweep', sweep);
  await ann.do('pve_sweep', sweep);
  // Two sweeps use up the day. One more is refused with 14, while ten at one go are refused with
  // 13.
  expect((await ann.post('pve_sweep', sweep)).r).toBe(14);
  expect((await ann.post('pve_sweep', { ...sweep, count: 10 })).r).toBe(13);
  expect(await ann.count(Item.stamina)).toBe(10);
  // Stamina returns at one per 360 seconds, so 720 seconds bring it from 10 to 12.
  server.clock.advance(720);
  expect(await ann.count(Item.stamina)).toBe(12);
  // The exact start of the next day, which must already count as a new one.
  server.clock.set(server.clock.today + 86400);
  await ann.do('pve_sweep', sweep);
  // The count starts again with the new day: 1 and not 3.
  expect((await ann.character()).global.sweepCount).toBe(1);
});

it('stamina that a void battle gives back is added to what has returned with time', async () => {
  const server = await startServer();
  const ann = await TestPlayer.logIn(server);
  const full = await ann.count(Item.stamina);
  await ann.do('pve_game_start', { levelId: 1 });
  // Time for four points of stamina, which return while the battle is still open.
  server.clock.advance(4 * 360);
  await ann.do('pve_game_void', { levelId: 1 });
  // The refund comes on top of the four points and is not cut off at the amount she started with.
  expect(await ann.count(Item.stamina)).toBe(full + 4);
});

it('a plan that opens starts with the pieces of the first, and goes its own way', async () => {
  const ann = await play();
  // Plan 2 is refused with 13 for a new player, so the levels have to be won first.
  await ann.win(1);
  await ann.win(2);
  const helmet = await create(ann, 201);
  await ann.do('equipment_wear', { planId: '2', uid: helmet });
  expect(await worn(ann, 1, 2)).toBe(helmet);
  expect(await worn(ann, 1, 1)).not.toBe(helmet);
  // Slot 2 was never touched, so both plans still share the piece that the first one had.
  expect(await worn(ann, 2, 2)).toBe(await worn(ann, 2, 1));
});

it('slots rise as far as coins, material and the worn piece allow', async () => {
  const ann = await play();
  await ann.give({ 40001: 3 });
  const one = await ann.do('equipment_upgrade', { type: 1 });
  expect(one.typeList).toEqual({ 1: { type: 1, level: 1 } });
  // Naming one slot raises only that one, as often as the material allows. What is left of the 3
  // pays for just one more level.
  await ann.do('equipment_all_upgrade', { type: '1' });
  expect((await ann.character()).equipment.typeList[1].level).toBe(2);
  await ann.give({ 40001: 100 });
  // An empty type stands for all slots.
  const all = await ann.do('equipment_all_upgrade', { type: '' });
  expect(all.typeList).toMatchObject({ 1: { level: 3 }, 2: { level: 0 } });
  // There is material left, but the worn piece allows no level above 3.
  expect((await ann.post('equipment_upgrade', { type: 1 })).r).toBe(15);
});

it('one slot raised at one go stops at the limit of its piece', async () => {
  const ann = await play();
  await ann.give({ 40001: 100 });
  // Goes from 0 to 3 within one command, so the limit has to be checked at each step and not just
  // before the first.
  const { typeList } = await ann.do('equipment_all_upgrade', { type: '1' });
  expect(typeList).toMatchObject({ 1: { level: 3 } });
});

it('merging goes on into the next quality and spares what is worn or locked', async () => {
  const ann = await play();
  // The new pieces join the one that she wears from the start, so the stack holds 26.
  const uid = await create(ann, 101, 25);
  // The empty list for the next quality lets the results of the first merge go on into a second.
  const plan = (count: number) => ({ '1_1': [{ id: uid, count }], '1_2': [] });
  // All 26 would include the worn piece, so this is refused with 16.
  expect((await ann.post('equipment_synthetic', { equipmentIds: plan(26) })).r).toBe(16);
  // Five make one: 25 give five of the next quality, and those give one 301. With 24 the sum
  // doesn't come out even.
  expect((await ann.post('equipment_synthetic', { equipmentIds: plan(24) })).r).toBe(11);
  const { syntheticEquipmentList } = await ann.do('equipment_synthetic', { equipmentIds: plan(25) });
  const made = Object.values(syntheticEquipmentList as Record<string, EquipmentRecord>);
  expect(made).toMatchObject([{ id: '301', count: 1 }]);
  const { equipmentList } = await pieces(ann);
  // The worn piece stays behind under the old uid, with a count of 1.
  expect(equipmentList[uid]).toMatchObject({ id: '101', count: 1 });
  expect(equipmentList[made[0].uid]).toEqual(made[0]);
});

it('a changed piece leaves its equals alone', async () => {
  const ann = await play();
  await ann.give({ EqptShard: 100 });
  // Three equal pieces under one uid, so that changing one of them has to split the stack.
  const uid = await create(ann, 201, 3);
  await ann.do('equipment_wear', { planId: 1, uid });
  // Only offers new attributes. The piece stays as it is until the offer is confirmed.
  const washed = await ann.do('equipment_beforehandCleaning', { uid });
  expect(washed.beforehandCleaning).toMatchObject({ attributeRandom: { '1_7': { id: '7', count: 20 } } });
  // Locks the whole stack before it is split, so that the split can be seen to carry the lock
  // over.
  await ann.do('equipment_lockstatus', { uid });
  const kept = await ann.do('equipment_confirmCleaning', { uid });
  // The washed piece keeps the uid and its place in plan 1. The two others move to a new uid, worn
  // nowhere and still locked.
  expect(kept.equipmentInfo).toMatchObject({ uid, count: 1, planList: { '1_1': {} } });
  const [rest] = kept.equipmentList as EquipmentRecord[];
  expect(rest).toMatchObject({ id: '201', count: 2, planList: {}, isLock: 1 });
  // The same command takes the lock off again, so that the two can be broken up below.
  await ann.do('equipment_lockstatus', { uid: rest.uid });

  const raised = await ann.do('equipment_updateQuality', { uid });
  // Raising the quality changes the id from 201 to 301 but not the uid, so the plan still finds
  // the piece.
  expect(raised.equipmentInfo).toMatchObject({ id: '301', uid });
  expect(Object.keys((raised.equipmentInfo as EquipmentRecord).attributes)).toHaveLength(2);
  // Of 100 shards, washing and raising have taken 5 and 30, which leaves 65.
  expect(await ann.count(Item.shards)).toBe(100 - 5 - 30);
  expect((await pieces(ann)).equipmentList[rest.uid].id).toBe('201');

  // The uid of the stack is named twice. Both copies go, and the shards rise by 8, from 65 to 73.
  const broken = await ann.do('equipment_disassemble', { uidArray: [rest.uid, rest.uid] });
  expect(broken.items).toEqual({ EqptShard: { id: 'EqptShard', count: 65 + 8 } });
  expect((await pieces(ann)).equipmentList).not.toHaveProperty(rest.uid);
});

it('gems go into free sockets, never beside a rival', async () => {
  const ann = await play();
  // The first two are the same gem in two qualities. 6001 and 6003 are rivals and can't share a
  // piece, while 6002 goes with either.
  const [first, better, other, rival] = [
    await createGem(ann, '6001'),
    await createGem(ann, '6001', 1, 2),
    await createGem(ann, '6002'),
    await createGem(ann, '6003'),
  ];
  await ann.do('gem_wear', { planId: 1, uid: rival });
  expect((await ann.post('gem_wear', { planId: 1, uid: first })).r).toBe(17);
  // Frees the socket, after which the rival no longer stands in the way.
  await ann.do('gem_removal', { planId: '1', typeId: '1', slotId: '1' });
  const worn = await ann.do('gem_wear', { planId: 1, uid: first });
  // The key joins plan, type and slot.
  expect(worn.gemInfo).toMatchObject({ planList: { '1_1_1': { planId: 1, type: 1, slotId: 1 } } });
  await ann.do('gem_wear', { planId: 1, uid: other });
  // A better copy of a gem that is already worn on this piece counts as a rival too.
  expect((await ann.post('gem_wear', { planId: 1, uid: better })).r).toBe(17);
  const place = { planId: 1, typeId: '1' };
  // In socket 2 it would replace the 6002 and sit beside the worn 6001, so it is refused. In
  // socket 1 it replaces that very 6001, so nothing is left to clash with.
  expect((await ann.post('gem_replace', { uid: better, ...place, slotId: '2' })).r).toBe(17);
  expect((await ann.post('gem_replace', { uid: better, ...place, slotId: '5' })).r).toBe(13);
  await ann.do('gem_replace', { uid: better, ...place, slotId: '1' });
  const { gemPlan, gemList } = await gems(ann);
  expect(gemPlan[1][1]).toMatchObject({ 1: { uid: better }, 2: { uid: other } });
  // The replaced gem stays in the bag but is listed in no plan.
  expect(gemList[first].planList).toEqual({});
});

it('merges bring a gem as often as its weight says', async () => {
  const common = { _id: '6001', type1: 1, quality1: '10', quality2: '20', weight: 3 };
  const rare = { _id: '6002', type1: 1, quality2: '20', weight: 1 };
  // Rolls count upwards and wrap at the number of sides, so four rolls in a row with four sides
  // hit each value once.
  let draws = 0;
  const tables = { ...fixtureTables, Gem: [common, rare] };
  const ann = await TestPlayer.logIn(await startServer({ tables, chance: (sides) => draws++ % sides }));
  const uid = await createGem(ann, '6001', 1, 1, 20);
  // Twenty gems make four at five to one. The weights 3 and 1 add up to 4, so three of the rolls
  // bring 6001 and one brings 6002.
  await ann.do('gem_synthetic', { gemIds: { '1_1': [{ id: uid, count: 20 }] } });
  const { gemList } = await gems(ann);
  expect(Object.values(gemList).map(({ id, count }) => [id, count])).toEqual([
    ['6001', 3],
    ['6002', 1],
  ]);
});

it('a washed gem takes the place of the last copy', async () => {
  const ann = await play();
  await ann.give({ washstone: 5 });
  // A single copy, so that washing has no other of the stack to fall back on.
  const uid = await createGem(ann, '6001', 2);
  await ann.do('gem_lockstatus', { uid });
  // Locked and in no socket, the gem can't be washed. Once it is worn it can, although no command
  // has unlocked it in between.
  expect((await ann.post('gem_cleaning', { uid })).r).toBe(16);
  await ann.do('gem_wear', { planId: 1, uid });
  const { gemInfo } = await ann.do('gem_cleaning', { uid, planId: '', typeId: '', slotId: '' });
  const rolled = gemInfo as GemRecord;
  expect(rolled).toMatchObject({ id: '6002', type: 2, quality: 1 });
  // Takes up the offer: the rolled gem replaces the old one, in the list as well as in its socket.
  await ann.do('gem_cleaning_return', { uid, planId: '', typeId: '', slotId: '' });
  const { gemPlan, gemList } = await gems(ann);
  expect(Object.keys(gemList)).toEqual([rolled.uid]);
  expect(gemPlan[1][2][1].uid).toBe(rolled.uid);
  // The offer is used up by the first confirmation.
  expect((await ann.post('gem_cleaning_return', { uid: rolled.uid })).r).toBe(17);
  // Of 5 stones the wash took one. Confirming costs nothing, and neither did the refused tries.
  expect(await ann.count('washstone')).toBe(4);
});

it('skills, skins and the wall grow for their price', async () => {
  const ann = await play();
  await ann.give({ scroll101: 9, 200001: 1, skinA: 120, wallup: 9, wallskillup: 1, piece1: 10, card1: 2 });
  const coins = await ann.count(Item.coins);
  expect((await ann.do('skill_upgrade', { skillId: '101' })).skillInfo).toEqual({ id: '101', level: 1 });
  // One level costs 100 coins and one of the 9 scrolls.
  expect([await ann.count(Item.coins), await ann.count('scroll101')]).toEqual([coins - 100, 8]);

  await ann.do('skin_enable', { skinId: 'sk1001' });
  expect((await ann.do('skin_upStar', { skinId: 'sk1001' })).skinInfo).toMatchObject({ star: 2 });
  await ann.do('skin_used', { planId: 1, skinId: 'sk1001' });
  await ann.do('skin_useSkill', { planId: '1', slotId: '1', skillId: '9001' });
  // A skill sits in one slot at a time, so putting it into slot 2 clears slot 1, which then holds
  // 0.
  const moved = await ann.do('skin_useSkill', { planId: '1', slotId: '2', skillId: '9001' });
  expect(moved.useSkill).toMatchObject({ 1: { 1: { skillId: 0 }, 2: { skillId: '9001' } } });

  // Opens the wall, whose commands are refused with 13 before that.
  await ann.win(1);
  // Two upgrades, from level 1 to 3, which is the last one here. The next is refused with 15.
  for (let level = 1; level < 3; level++) await ann.do('wall_upgradeBreak');
  expect((await ann.post('wall_upgradeBreak')).r).toBe(15);
  await ann.do('wall_changePiece', { id: 'card1' });
  await ann.do('wall_upgradeSkill', { id: 'wallskill1' });
  // Slot 2 is refused with 17 and slot 4 with 13, so the skill goes into slot 1.
  expect((await ann.post('wall_skillUse', { planId: '1', slotId: '2', skillId: 'wallskill1' })).r).toBe(17);
  expect((await ann.post('wall_skillUse', { planId: '1', slotId: '4', skillId: 'wallskill1' })).r).toBe(13);
  await ann.do('wall_skillUse', { planId: '1', slotId: '1', skillId: 'wallskill1' });
  const { wall, skin, items } = await ann.character();
  expect(wall).toMatchObject({ level: 3, useSkill: { 1: { 1: { skillId: 'wallskill1' } } } });
  // The two upgrades took 5 of 9 wallup and the skill took the only wallskillup. piece1 began at
  // 10 and stands higher after the exchange of card1.
  expect([items.wallup.count, items.wallskillup.count, items.piece1.count]).toEqual([4, 0, 25]);
  // Putting on one skin must take off the one worn before, so a single skin is marked as used.
  expect(Object.values(skin.skinList).filter(({ isUsed }) => isUsed)).toMatchObject([{ skinId: 'sk1001' }]);
});

it('the abyss pays layers once, an attempt a run', async () => {
  const server = await startServer();
  const ann = await TestPlayer.logIn(server);
  await ann.win(1);
  expect((await ann.do('pve_abysm_start')).abysmCount).toBe(1);
  // Sealed correctly, so the refusal is due to the numbers alone. It must not end the run, whose
  // real result follows.
  const endless = { abysmNum: 1e9, isPass: false, killNum: 1e9, skillStat: {}, ...ann.seal() };
  expect((await ann.post('pve_abysm_over', endless)).r).toBe(400);
  const diamonds = await ann.count(Item.diamonds);
  // The run ended on layer 5 without passing it, so 4 layers count.
  const result = { abysmNum: 5, isPass: false, killNum: 80, skillStat: {}, ...ann.seal() };
  const over = await ann.do('pve_abysm_over', result);
  expect(over).toMatchObject({ abysmHistoryMax: 4, abysmTodayStart: 4, abysmCount: 1 });
  // One diamond for each of the 4 layers that were new to her.
  expect(await ann.count(Item.diamonds)).toBe(diamonds + 4);
  expect((await ann.post('pve_abysm_over', result)).r).toBe(17);
  await ann.do('pve_abysm_sweep');
  // The sweep succeeds but pays no diamonds, because those layers were paid today already.
  expect(await ann.count(Item.diamonds)).toBe(diamonds + 4);
  expect((await ann.post('pve_abysm_sweep')).r).toBe(14);

  server.clock.advance(86400);
  await ann.do('pve_abysm_sweep');
  await ann.do('pve_abysm_start');
  // The run began the day before its result arrives. It is still accepted, and the reply lists
  // nothing but item 10002.
  server.clock.advance(86400);
  const overnight = await ann.do('pve_abysm_over', result);
  expect(overnight.items).toEqual({ 10002: { id: '10002', count: expect.any(Number) } });
});

it('the phantom boss keeps the best of a fight and pays every tier once', async () => {
  const server = await startServer();
  const ann = await TestPlayer.logIn(server);
  await ann.win(1);
  const { phatom } = await ann.do('task_phatom_start');
  const { monsterId, uid } = phatom as { monsterId: string; uid: string };
  const fight = (maxLevel: number) => ({
    monsterId,
    uid,
    phatomData: { maxLevel, maxHarm: 900, maxHp: 500.7 },
  });
  // A report during the fight. The final one names a lower level, and the better 12 has to stay.
  expect(await ann.do('task_phatom_write', fight(12))).toMatchObject({ uid });
  const over = await ann.do('task_phatom_over', fight(11));
  // The harm of 900 is cut to the boss's health of 500.7 and rounded down to 500. The count has
  // gone from 3 to 2 with this fight.
  expect(over.phatom).toMatchObject({
    count: 2,
    monsterList: { [monsterId]: { maxLevel: 12, maxHarm: 500 } },
  });
  // The fight is over, so even a much better report can't change the record.
  expect((await ann.post('task_phatom_write', fight(50))).r).toBe(17);
  const diamonds = await ann.count(Item.diamonds);
  expect((await ann.do('task_phatom_pick_reward')).phatom).toMatchObject({ pickList: { 1: true, 2: true } });
  // Both tiers reached are paid in one go, 30 diamonds together.
  expect(await ann.count(Item.diamonds)).toBe(diamonds + 30);
  expect((await ann.post('task_phatom_pick_reward')).r).toBe(13);
  server.clock.advance(86400);
  const next = await ann.do('task_phatom_info');
  // A new day restores the three fights, clears the picked tiers and brings another boss.
  expect(next.phatom).toMatchObject({ count: 3, pickList: {} });
  expect((next.phatom as { monsterId: string }).monsterId).not.toBe(monsterId);
});

it('boxes, mails, codes and ads pay what they promise, once', async () => {
  const ann = await play();
  await ann.give({ boxAll: 2, boxChoice: 1 });
  const opened = await ann.do('global_useItem', { itemId: 'boxAll', count: 2 });
  expect(opened.equipmentList).toHaveLength(4);
  // The choice is missing. The refusal must keep the box, since it is opened in the next step.
  expect((await ann.post('global_useItem', { itemId: 'boxChoice', count: 1 })).r).toBe(17);
  const chosen = await ann.do('global_useItem', { itemId: 'boxChoice', count: 1, customId: 'wallup' });
  expect(chosen.items).toMatchObject({ boxChoice: { count: 0 }, wallup: { count: 7 } });

  const [mail] = (await ann.do('mail_get_mails')).mails as { id: string }[];
  const before = await ann.count(Item.diamonds);
  // An id that no mail has is passed over and doesn't keep the others from being opened.
  await ann.do('mail_open', { id: [mail.id, 'gone'] });
  // Opening the same mail again is no error but pays nothing, so the gain stays at 200.
  await ann.do('mail_open', { id: [mail.id] });
  expect(await ann.count(Item.diamonds)).toBe(before + 200);

  // Spaces around a code and its case don't matter, so this uses up WELCOME as well.
  await ann.do('global_cdkey_reward', { cdKey: ' welcome ' });
  expect((await ann.post('global_cdkey_reward', { cdKey: 'WELCOME' })).r).toBe(4);
  expect((await ann.post('global_cdkey_reward', { cdKey: 'HELLO' })).r).toBe(5);
  expect((await ann.do('global_watch_ad', { id: '9', isFinish: true })).items).toHaveProperty('200001');
  // This ad pays once a day at most, and the second try is refused with 14.
  expect((await ann.post('global_watch_ad', { id: '9', isFinish: true })).r).toBe(14);
});

// The digit in the name only has an effect in developer mode. The account advanced20 starts like
// any other even there.
it.each([
  ['advanced2', true, 4],
  ['advanced2', false, 0],
  ['advanced20', true, 0],
])('the account %s, with developer mode %s, has passed level %i', async (account, developer, passed) => {
  const ann = await TestPlayer.logIn(await startServer({ developer }), account);
  expect((await ann.character()).global.max_level).toBe(passed);
});

it('the advanced sample player has everything open', async () => {
  const ann = await TestPlayer.logIn(await startServer(), 'advanced');
  const { global, wall, skin, equipment } = await ann.character();
  expect(global.max_level).toBe(4);
  expect(wall.isUnLock).toBe(true);
  expect(Object.keys(skin.skinList)).toEqual(['sk1000', 'sk1001']);
  // All three plans have to exist, or reading their pieces throws.
  for (const plan of [1, 2, 3]) {
    for (const piece of Object.values(equipment.equipmentPlan[plan]))
      expect(piece).toMatchObject({ isLock: 0 });
  }
});
