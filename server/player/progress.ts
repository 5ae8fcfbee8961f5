/*
 * Turns progress into unlocks: experience into player level and skills, wall level into wall
 * skills, and a cleared campaign level into plans and the wall. The unlocking functions change the
 * player's record in place and leave existing entries alone, so they can run repeatedly. The
 * remaining functions only look up limits and rows in the tables.
 */
import { textOf } from '#main/net/shape';
import { EQUIP_SLOTS, PLANS } from '#main/player/equipment/EquipConst';
import { Item } from '#main/player/items/Item';
import type { World } from '#server/commands/command';
import type { PlayerState } from '#server/player/PlayerState';
import { planOpens } from '#server/player/plans';
import type { StaticTables, TableRow } from '#server/StaticTables';

/** Derives the player's level from experience and unlocks the skills up to that level. */
export function followLevel({ character }: PlayerState, tables: StaticTables): void {
  const exp = character.items[Item.exp]?.count ?? 0;
  // This relies on rows sorted by rising expSum. With sums of 0, 100 and 300, a player with 250
  // experience gets the second row; if no row fits, the level becomes 0.
  const reached = tables.rows('PlayerLevel').findLast((row) => Number(row.expSum) <= exp);
  character.level = Number(reached?._id ?? 0);
  for (const { level, unlockSkills } of tables.rows('SkillUnlock')) {
    const id = String(unlockSkills);
    // The `??=` keeps the level of a skill that the player already has.
    if (Number(level) <= character.level) character.skills.list[id] ??= { id, level: 0 };
  }
}

/** Some wall levels unlock a wall skill. */
export function unlockWallSkill({ character: { wall } }: PlayerState, tables: StaticTables): void {
  const id = String(tables.row('WallUpgrade', wall.level)?.unlockSkill ?? '');
  if (id) wall.skillList[id] ??= { id, level: 1 };
}

export function highestSkillLevel(tables: StaticTables, skillId: string): number {
  // The underscore keeps skill 1 from matching the keys of skill 12, such as `12_3`.
  const prefix = `${skillId}_`;
  const levels = tables
    .rows('SkillUpgrade')
    .map((row) => String(row._id))
    .filter((key) => key.startsWith(prefix))
    .map((key) => Number(key.slice(prefix.length)));
  // The 0 covers a skill without rows, for which Math.max would otherwise return -Infinity.
  return Math.max(0, ...levels);
}

/** The special skill that a card completes. */
export const specialSkillOf = (tables: StaticTables, card: string): TableRow<'SyntheticAtlas'> | undefined =>
  tables
    .rows('SyntheticAtlas')
    .find((row) => [row.skillID, row.skillsMutuallyExclusive].flat().map(textOf).includes(card));

export const waveRows = ({ tables }: World, levelId: number): TableRow<'LevelWaves'>[] =>
  tables.rows('LevelWaves').filter((row) => Number(row.level) === levelId);

/** How many waves a campaign level has. */
export function wavesOf(world: World, levelId: number): number {
  return Math.max(0, ...waveRows(world, levelId).map((row) => Number(row.wave)));
}

/** A newly unlocked plan fills its empty slots with the pieces of plan 1. */
function fillPlan(player: PlayerState, planId: number): void {
  const pieces = Object.values(player.equipments);
  for (const type of EQUIP_SLOTS) {
    if (pieces.some(({ planList }) => planList[`${planId}_${type}`])) continue;
    // The piece also stays in plan 1, since its planList merely gains a second key. A slot that
    // plan 1 leaves empty stays empty here.
    const first = pieces.find(({ planList }) => planList[`1_${type}`]);
    if (first) first.planList[`${planId}_${type}`] = { type, planId };
  }
}

/** Records a cleared campaign level and applies its unlocks. */
export function passLevel(player: PlayerState, world: World, levelId: number, unhurt: boolean): void {
  const { global, wall } = player.character;
  // This comes before the early return, so replaying an old level unhurt can still raise
  // max_sweep_level.
  if (unhurt) global.max_sweep_level = Math.max(global.max_sweep_level, levelId);
  if (levelId <= global.max_level) return;
  for (const planId of PLANS) {
    const opens = planOpens(world, planId);
    // Only the clear that crosses the threshold fills a plan: if it opens at 17, going from 16 to
    // 17 does, and 17 to 18 doesn't. The old max_level is needed for this, so it is updated after
    // the loop.
    if (global.max_level < opens && levelId >= opens) fillPlan(player, planId);
  }
  global.max_level = levelId;
  wall.isUnLock ||= levelId >= world.tables.setting('Wall_Open', 0);
}
