import { GEM_SOCKETS, TITLE_SOCKET } from '#main/player/equipment/EquipConst';
import type { GemRecord } from '#main/player/records';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import type { StaticTables, TableRow } from '#server/StaticTables';

const SOCKET_PRIVILEGE = 2;

/** @param key gem id, slot and quality, joined by "_" */
export function newGem(key: string, count: number): GemRecord {
  const [id, type, quality] = key.split('_');
  return { id, uid: key, count, isLock: 0, type: Number(type), quality: Number(quality), planList: {} };
}

/** Adds gems of one kind and returns the added stack. */
export function addGem(player: PlayerState, key: string, count: number): GemRecord {
  const held = player.gems[key];
  if (held) held.count += count;
  else player.gems[key] = newGem(key, count);
  return newGem(key, count);
}

export function heldGem({ gems }: PlayerState, uid: string): GemRecord {
  const gem = gems[uid];
  demand(gem, ReplyCode.NotOwned, `Gem ${uid} is not owned`);
  return gem;
}

/** The gems that exist for a slot at a quality. */
export function gemRows(tables: StaticTables, type: number, quality: number): TableRow<'Gem'>[] {
  return tables.rows('Gem').filter((row) => {
    const value = row[`quality${quality}`];
    return row[`type${type}`] != null && value != null && value !== '';
  });
}

/** Whether a key, in the format of `newGem`, refers to an existing gem. */
export function isGem(tables: StaticTables, key: string): boolean {
  const [id, type, quality] = key.split('_');
  return gemRows(tables, Number(type), Number(quality)).some(({ _id }) => String(_id) === id);
}

export function gemInSocket({ gems }: PlayerState, planId: number, type: number, slotId: number) {
  return Object.values(gems).find(({ planList }) => planList[`${planId}_${type}_${slotId}`]);
}

export function isSocketOpen(
  player: PlayerState,
  tables: StaticTables,
  type: number,
  slotId: number,
): boolean {
  if (slotId !== TITLE_SOCKET) return GEM_SOCKETS.includes(slotId);
  const title = tables
    .rows('PlayerTitle')
    .find((row) => Number(row.privilegeType) === SOCKET_PRIVILEGE && Number(row.privilegeValue) === type);
  return !title || (player.character.global.PlayerTitle || 1) >= Number(title._id);
}

/** These change the hero's first skill; a slot can hold only one of them. */
const isFirstSkillGem = (row: TableRow<'Gem'> | undefined): boolean =>
  Number(row?.type7) === 3 && Number(row?.type8) === 8;

/** Whether a gem is allowed in a socket, given the gems in the slot's other sockets. */
export function fits(
  player: PlayerState,
  tables: StaticTables,
  gem: GemRecord,
  planId: number,
  slotId: number,
): boolean {
  const row = tables.row('Gem', gem.id);
  return GEM_SOCKETS.filter((socket) => socket !== slotId).every((socket) => {
    const other = gemInSocket(player, planId, gem.type, socket);
    if (!other) return true;
    const otherRow = tables.row('Gem', other.id);
    const isRival = other.id === gem.id || String(otherRow?.exclusive ?? '') === gem.id;
    return !isRival && !(isFirstSkillGem(row) && isFirstSkillGem(otherRow));
  });
}

/** Puts a gem into a socket, replacing the gem that was there. */
export function inlay(player: PlayerState, gem: GemRecord, planId: number, slotId: number): void {
  const key = `${planId}_${gem.type}_${slotId}`;
  const before = gemInSocket(player, planId, gem.type, slotId);
  if (before) delete before.planList[key];
  gem.planList[key] = { planId, type: gem.type, slotId };
}
