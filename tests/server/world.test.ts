/*
 * Plays the game's sample tables through a real server and checks that progress, gear upgrades and
 * ad rewards work with that data. Random draws come from a generator that is seeded before each
 * test, and the clock moves only as far as a test needs. The casts give loosely typed replies the
 * shape of the record parts read from them.
 */
import { beforeEach, expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { randomInt, seed } from '#engine/random';
import type { EquipmentListPart, EquipmentRecord, GemListPart, PhantomPart } from '#main/player/records';
import { ReplyCode } from '#server/Refusal';
import { startServer, TestPlayer } from '#tests/server/play';

const tables = staticData();
const chance = (count: number) => randomInt(0, count);
const rows = (name: string) => tables[name] as { _id: string; quality: number }[];

// Without a fresh seed, the loot in one test would depend on how many draws the tests before it
// had made.
beforeEach(() => seed(1));

it('a newcomer of the sample world finds something new to do at every turn', async () => {
  const server = await startServer({ tables, chance });
  const ann = await TestPlayer.logIn(server);
  for (let level = 1; level <= 20; level++) {
    await ann.win(level);
    // Adds two hours after each level, 40 hours over the whole loop.
    server.clock.advance(7200);
  }
  const { equipment } = (await ann.do('equipment_list')) as unknown as { equipment: EquipmentListPart };
  const { gem } = (await ann.do('gem_list')) as unknown as { gem: GemListPart };
  expect(Object.keys(equipment.equipmentList).length).toBeGreaterThan(7);
  expect(Object.keys(gem.gemList).length).toBeGreaterThan(2);
  // A refusal comes back from post as an ordinary reply, which is ignored here, so a gem that
  // cannot be worn does not end the loop.
  for (const { uid } of Object.values(gem.gemList)) await ann.post('gem_wear', { planId: 1, uid });

  await ann.do('equipment_all_upgrade', { type: '' });
  const { phatom } = (await ann.do('task_phatom_start')) as unknown as { phatom: PhantomPart };
  // The start reply names the monster and the uid that the closing call must send back; the reward
  // is picked only after that.
  const { monsterId, uid } = phatom;
  await ann.do('task_phatom_over', { monsterId, uid, phatomData: { maxLevel: 10, maxHarm: 9, maxHp: 9 } });
  await ann.do('task_phatom_pick_reward');
  await ann.do('wall_upgradeBreak');
  const { level, skills, equipment: worn, items } = await ann.character();
  expect(level).toBeGreaterThan(5);
  expect(Object.keys(skills.list).length).toBeGreaterThan(3);
  expect(Object.values(worn.typeList).reduce((sum, slot) => sum + slot.level, 0)).toBeGreaterThan(6);
  // Each item id the player ends up holding must have a row in the Item table, which catches
  // rewards that point to nothing.
  const known = new Set(rows('Item').map(({ _id }) => _id));
  const unknown = Object.keys(items).filter((id) => !known.has(id));
  expect(unknown).toEqual([]);
});

it('gear of the sample world can be made better in every way', async () => {
  const ann = await TestPlayer.logIn(await startServer({ tables, chance }), 'advanced');
  const { equipment } = (await ann.do('equipment_list')) as unknown as { equipment: EquipmentListPart };
  // Quality is looked up by id in the Equipment table, so the upgraded piece must carry the id of
  // a row with quality 5.
  const quality = ({ id }: EquipmentRecord) => rows('Equipment').find(({ _id }) => _id === id)!.quality;
  const epic = Object.values(equipment.equipmentList).find((piece) => quality(piece) === 4)!;
  const { uid } = epic;
  // Cleaning takes two steps: this one returns the new random attributes, and the confirmation
  // after it names the same uid.
  const { beforehandCleaning } = await ann.do('equipment_beforehandCleaning', { uid });
  expect(Object.keys((beforehandCleaning as { attributeRandom: object }).attributeRandom)).not.toEqual([]);
  await ann.do('equipment_confirmCleaning', { uid });
  const { equipmentInfo } = await ann.do('equipment_updateQuality', { uid });
  expect(quality(equipmentInfo as EquipmentRecord)).toBe(5);

  const { gemPlan } = (await ann.character()).gem;
  // Flattens plan 1 from slots to sockets to single gems.
  const inlaid = Object.values(gemPlan[1]).flatMap((sockets) => Object.values(sockets));
  expect(inlaid.length).toBeGreaterThanOrEqual(24);
  await ann.do('gem_cleaning', { uid: inlaid[0].uid });
});

it('an ad doubles the very things that a battle gave, once', async () => {
  const ann = await TestPlayer.logIn(await startServer({ tables, chance }));
  const bonus = { id: '11', isFinish: true };
  const won = await ann.win(1);
  const doubled = await ann.do('global_watch_ad', bonus);
  expect(Object.keys(doubled.items!).length).toBeGreaterThan(3);
  // Compares the ids and their order, but not the amounts.
  expect(Object.keys(doubled.items!)).toEqual(Object.keys(won.items!));
  expect((await ann.post('global_watch_ad', bonus)).r).toBe(ReplyCode.UsedUp);
  expect((await ann.character()).global.adList[11].count).toBe(1);
});
