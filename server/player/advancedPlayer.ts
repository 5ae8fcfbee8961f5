import type { World } from '#server/commands/command';
import { Item } from '#server/player/Item';
import { grant, setCount } from '#server/player/items';
import { type Newcomer, newPlayer } from '#server/player/newPlayer';
import { PLANS, type PlayerState, SLOTS } from '#server/player/PlayerState';
import { addGem, drawEquipment, holdEquipment } from '#server/player/pieces';
import { passLevel } from '#server/player/progress';

const SOCKETS = [1, 2, 3, 4, 5];
const WEALTH = 1_000_000;

/** A player who has come a long way: every level won, everything unlocked, plenty of everything. */
export function advancedPlayer(newcomer: Newcomer, world: World): PlayerState {
  const player = newPlayer(newcomer, world);
  const { tables, clock } = world;
  const { character } = player;
  character.name = 'Archmage';
  character.create = clock.now - 60 * 86400;

  for (const { _id } of tables.rows('Item')) setCount(player, String(_id), WEALTH);
  const levels = tables.rows('PlayerLevel');
  setCount(player, Item.exp, Number(levels[Math.floor(levels.length * 0.8)]?.expSum ?? 0));

  winLevels(player, world);
  wearBestPieces(player, world);
  inlayGems(player, world);
  learn(player, world);
  character.global.abysmHistoryMax = 25;
  character.global.PlayerTitle = Math.max(1, ...tables.rows('PlayerTitle').map((row) => Number(row._id)));
  for (const { _id, type } of tables.rows('PlayerHead')) {
    const { avatarList, frameList } = character.global.headerInfo;
    (Number(type) === 1 ? avatarList : frameList)[String(_id)] = { id: String(_id), endTime: -1 };
  }
  grant(player, world, []);
  return player;
}

function winLevels(player: PlayerState, world: World): void {
  const waves = new Map<number, number>();
  for (const { level, wave } of world.tables.rows('LevelWaves')) {
    waves.set(Number(level), Math.max(waves.get(Number(level)) ?? 0, Number(wave)));
  }
  for (const { _id } of world.tables.rows('Levels')) {
    const levelId = Number(_id);
    player.character.pve[levelId] = {
      levelId,
      time: 300,
      hpRate: 100,
      passCount: 1,
      pipeCount: waves.get(levelId) ?? 0,
      pickReward1: true,
      pickReward2: true,
      pickReward3: false,
    };
    passLevel(player, world, levelId, true);
  }
}

function wearBestPieces(player: PlayerState, world: World): void {
  const best = [...world.tables.rows('Equipment')].sort(
    (a, b) => Number(b.quality) - Number(a.quality) || Number(b.grade) - Number(a.grade),
  );
  for (const worn of Object.values(player.equipments)) worn.planList = {};
  for (const type of SLOTS) {
    const rows = best.filter((row) => Number(row.type) === type);
    rows.forEach((row, place) => {
      const piece = holdEquipment(player, drawEquipment(world, String(row._id)));
      if (place === 0) for (const planId of PLANS) piece.planList[`${planId}_${type}`] = { type, planId };
      else piece.count += 4;
    });
    player.character.equipment.typeList[type].level = Math.floor(
      world.tables.rows('EquipUpgrade').length / 2,
    );
  }
}

function inlayGems(player: PlayerState, world: World): void {
  for (const type of SLOTS) {
    const fitting = world.tables
      .rows('Gem')
      .filter((row) => row[`type${type}`] !== undefined && row.quality5);
    fitting.slice(0, SOCKETS.length).forEach((row, place) => {
      const { uid } = addGem(player, `${row._id}_${type}_5`, 5);
      const slotId = SOCKETS[place];
      player.gems[uid].planList[`1_${type}_${slotId}`] = { planId: 1, type, slotId };
    });
  }
}

function learn({ character }: PlayerState, { tables }: World): void {
  const highest = (table: string, skill: string): number => {
    const prefix = `${skill}_`;
    const levels = tables.rows(table).filter((row) => String(row._id).startsWith(prefix));
    return Math.max(0, ...levels.map((row) => Number(String(row._id).slice(prefix.length))));
  };
  for (const { unlockSkills } of tables.rows('SkillUnlock')) {
    const id = String(unlockSkills);
    character.skills.list[id] = { id, level: Math.ceil(highest('SkillUpgrade', id) / 2) };
  }
  for (const { _id } of tables.rows('PlayerSkin')) {
    const skinId = String(_id);
    const isUsed = Object.keys(character.skin.skinList).length === 0;
    character.skin.skinList[skinId] = { skinId, isUsed, isEnable: true, star: 3, planList: {} };
  }
  character.wall.level = Math.max(1, Math.floor(tables.rows('WallUpgrade').length / 2));
  for (const { _id } of tables.rows('WallSkill')) {
    const id = String(_id);
    character.wall.skillList[id] = { id, level: 3 };
  }
  for (const { _id } of tables.rows('WallSkin')) {
    const id = String(_id);
    character.wall.skinList[id] = { id, level: 1 };
  }
}
