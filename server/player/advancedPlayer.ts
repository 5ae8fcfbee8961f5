/*
 * Builds the record of a late-game player for the developer accounts. It starts from an ordinary
 * new player, and each helper then changes that same record in place, mostly by walking a static
 * table so that new rows are picked up by themselves. Some steps rely on earlier ones: experience
 * is set after the bulk item counts, and an outfit can only be worn once the skins have been
 * added.
 */
import { DAY } from '#main/core/time/seconds';
import { EQUIP_SLOTS, GEM_SOCKETS, PLANS } from '#main/player/equipment/EquipConst';
import { Item } from '#main/player/items/Item';
import type { World } from '#server/commands/command';
import { addGem, fits, gemInSocket, gemRows, heldGem, inlay } from '#server/player/gems';
import { setCount } from '#server/player/items';
import { type Newcomer, newPlayer } from '#server/player/newPlayer';
import type { PlayerState } from '#server/player/PlayerState';
import { phantomAttempts } from '#server/player/phantom';
import { drawEquipment, holdEquipment } from '#server/player/pieces';
import { followLevel, highestSkillLevel, passLevel, wavesOf } from '#server/player/progress';

/**
 * Captures the partner's digit: "advanced" matches without one, "advanced3" gives 3, and
 * "advanced1" or "advanced10" don't match.
 */
const ADVANCED_ACCOUNT = /^advanced([2-9])?$/;

/** In developer mode "advanced" and its partners "advanced2" to "advanced9" start as late-game players. */
export const isAdvancedAccount = (account: string): boolean => ADVANCED_ACCOUNT.test(account);

const WEALTH = 1_000_000;
const RUNES = ['FW1001', 'FW1002', 'FW1004', 'FW1009', 'FW1010'];

/** A late-game player: every level won, everything unlocked, plenty of every resource. */
export function advancedPlayer(newcomer: Newcomer, world: World): PlayerState {
  const player = newPlayer(newcomer, world);
  const { tables, clock } = world;
  const { character } = player;
  // Empty for plain "advanced", which therefore is named "Archmage" and skips the outfit step
  // below.
  const number = ADVANCED_ACCOUNT.exec(newcomer.account)?.[1] ?? '';
  character.name = `Archmage${number}`;
  character.create = clock.now - 60 * DAY;

  for (const { _id } of tables.rows('Item')) setCount(player, String(_id), WEALTH);
  const levels = tables.rows('PlayerLevel');
  // Must follow the loop, which would otherwise overwrite this total with WEALTH. With 100 levels
  // it takes the expSum of index 80; an empty table gives 0.
  setCount(player, Item.exp, Number(levels[Math.floor(levels.length * 0.8)]?.expSum ?? 0));

  winLevels(player, world);
  wearBestPieces(player, world);
  inlayGems(player, world);
  learn(player, world);
  inscribe(player, world);
  openWorkshop(player, world);
  character.global.abysmHistoryMax = 25;
  // The leading 1 is the result for an empty table, where Math.max would otherwise return
  // -Infinity.
  character.global.PlayerTitle = Math.max(1, ...tables.rows('PlayerTitle').map((row) => Number(row._id)));
  character.tasks.phatom.count = phantomAttempts(world, player);
  for (const { _id, type } of tables.rows('PlayerHead')) {
    const { avatarList, frameList } = character.global.headerInfo;
    (Number(type) === 1 ? avatarList : frameList)[String(_id)] = { id: String(_id), endTime: -1 };
  }
  // Partner 2 passes index 1 and so gets the second skin row. This needs the skinList that `learn`
  // has filled.
  if (number) wearOutfit(player, world, Number(number) - 1);
  followLevel(player, tables);
  return player;
}

/** Partners look different, so that they can be told apart on the wall. */
function wearOutfit({ character }: PlayerState, { tables }: World, index: number): void {
  const rows = tables.rows('PlayerSkin');
  // The index wraps around: with 4 skins, "advanced6" passes 5 and gets row 1, the same as
  // "advanced2".
  const { _id, head } = rows[index % rows.length];
  for (const skin of Object.values(character.skin.skinList)) {
    skin.isUsed = skin.skinId === String(_id);
    // Skins that aren't chosen lose their plans, so that the chosen one alone is worn, in every
    // plan.
    skin.planList = skin.isUsed ? Object.fromEntries(PLANS.map((planId) => [planId, { planId }])) : {};
  }
  character.avatar = character.global.avatar = String(head).replace('head_', '');
}

function winLevels(player: PlayerState, world: World): void {
  for (const { _id } of world.tables.rows('Levels')) {
    const levelId = Number(_id);
    player.character.pve[levelId] = {
      levelId,
      time: 300,
      hpRate: 100,
      passCount: 1,
      pipeCount: wavesOf(world, levelId),
      pickReward1: true,
      pickReward2: true,
      pickReward3: false,
    };
    passLevel(player, world, levelId, true);
  }
}

function wearBestPieces(player: PlayerState, world: World): void {
  // Sorting works in place, so it is done on a copy and the table keeps its order. Quality
  // decides, and grade only breaks ties.
  const best = [...world.tables.rows('Equipment')].sort(
    (a, b) => Number(b.quality) - Number(a.quality) || Number(b.grade) - Number(a.grade),
  );
  // Takes off the starting pieces first. Each piece lists its own positions, so two of them could
  // otherwise claim the same slot of a plan.
  for (const worn of Object.values(player.equipments)) worn.planList = {};
  for (const type of EQUIP_SLOTS) {
    const rows = best.filter((row) => Number(row.type) === type);
    rows.forEach((row, place) => {
      const piece = holdEquipment(player, drawEquipment(world, String(row._id)));
      // The best piece of a type is worn in every plan; the others stay unworn and get 4 more
      // copies each.
      if (place === 0) for (const planId of PLANS) piece.planList[`${planId}_${type}`] = { type, planId };
      else piece.count += 4;
    });
    player.character.equipment.typeList[type].level = Math.floor(
      world.tables.rows('EquipUpgrade').length / 2,
    );
  }
}

function inlayGems(player: PlayerState, world: World): void {
  const { tables } = world;
  for (const type of EQUIP_SLOTS) {
    for (const { _id } of gemRows(tables, type, 5)) {
      const gem = heldGem(player, addGem(player, `${_id}_${type}_5`, 5).uid);
      // Looked up anew for each gem, because the previous one may have filled a socket. Once plan
      // 1 has none free, or if the gem doesn't fit, the gem is just kept in the inventory.
      const free = GEM_SOCKETS.find((slotId) => !gemInSocket(player, 1, type, slotId));
      if (free && fits(player, tables, gem, 1, free)) inlay(player, gem, 1, free);
    }
  }
}

function learn({ character }: PlayerState, { tables }: World): void {
  for (const { unlockSkills } of tables.rows('SkillUnlock')) {
    const id = String(unlockSkills);
    // Half of the highest level, rounded up: 7 gives 4, and 1 still gives 1.
    character.skills.list[id] = { id, level: Math.ceil(highestSkillLevel(tables, id) / 2) };
  }
  for (const { _id } of tables.rows('PlayerSkin')) {
    const skinId = String(_id);
    // Skins that the new player already owns keep their state, including where they are worn.
    character.skin.skinList[skinId] ??= { skinId, isUsed: false, isEnable: true, star: 3, planList: {} };
  }
  // With fewer than two rows the half rounds down to 0, so 1 is the floor.
  character.wall.level = Math.max(1, Math.floor(tables.rows('WallUpgrade').length / 2));
  for (const { _id } of tables.rows('WallSkill')) {
    const id = String(_id);
    character.wall.skillList[id] = { id, level: 3 };
  }
  for (const { _id } of tables.rows('WallSkin').filter(({ skinSkill }) => skinSkill)) {
    const id = String(_id);
    character.wall.skinList[id] = { id, level: 1 };
  }
}

function inscribe({ character: { circle, lineup } }: PlayerState, { tables }: World): void {
  circle.circleInfo = { level: 35, breakLevel: 30 };
  for (const id of RUNES) circle.runesList[id] = { star: 3 };
  for (const slot of Object.values(circle.useRunes)) slot.isLock = true;
  for (const { _id } of tables.rows('Lineup')) lineup.lineupList[String(_id)] = { isUnLock: true, level: 6 };
  lineup.lineupPlan[1] = { 1: { lineupId: 1 }, 2: { lineupId: 2 }, 3: { lineupId: 4 } };
}

function openWorkshop({ character: { studio } }: PlayerState, { tables, clock }: World): void {
  for (const [i, { _id }] of tables.rows('Studio').entries()) {
    const id = String(_id);
    // The suffix falls by two with each row: the first id is followed by 08, the second by 06. The
    // reward time lies 50 minutes back, as if the table had been running since then.
    studio.studioTables[id] = { id, upId: `${id}0${8 - 2 * i}`, rewardTime: clock.now - 3000 };
  }
  studio.lastPatalTime = clock.now - 20_000;
}
