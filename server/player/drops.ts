import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';
import type { World } from '#server/commands/command';
import { drawByWeight, pickByWeight } from '#server/player/drawByWeight';
import { gemRows } from '#server/player/gems';
import type { Stack, TableRow } from '#server/StaticTables';

/** Drop chances in percent for quality 1, 2 and so on. */
export const QUALITY_ODDS = [70, 24, 5, 1];

/** Dropped equipment goes up one grade per this many levels. */
const LEVELS_A_GRADE = 12;

const drawQuality = ({ chance }: World): number => drawByWeight(QUALITY_ODDS, chance) + 1;

/** Rolls a piece of this quality, in the best grade that the level drops. */
export function drawPiece(world: World, quality: number, level: number): Stack | undefined {
  const grade = 1 + Math.floor(level / LEVELS_A_GRADE);
  const rows = world.tables
    .rows('Equipment')
    .filter((row) => Number(row.quality) === quality && Number(row.grade) <= grade);
  const best = Math.max(...rows.map((row) => Number(row.grade)));
  const choice = rows.filter((row) => Number(row.grade) === best);
  if (choice.length === 0) return undefined;
  return { id: String(choice[world.chance(choice.length)]._id), count: 1, rtype: 1 };
}

export function drawGemStack(world: World, quality: number): Stack | undefined {
  const type = EQUIP_SLOTS[world.chance(EQUIP_SLOTS.length)];
  const rows = gemRows(world.tables, type, quality);
  if (rows.length === 0) return undefined;
  return { id: `${pickByWeight(rows, world.chance)._id}_${type}_${quality}`, count: 1, rtype: 2 };
}

/** Rolls a campaign level's random drops: equipment, or gems once they are unlocked. */
export function drawDrops(world: World, row: TableRow<'Levels'> | undefined, maxLevel: number): Stack[] {
  const { rewardFiveItem } = row ?? {};
  if (!Array.isArray(rewardFiveItem)) return [];
  const knowsGems = maxLevel >= world.tables.setting('Gem_System_Unlock', 5);
  return rewardFiveItem.flatMap(({ Eweight = 1, Gweight = 0 }) => {
    const gems = knowsGems ? Number(Gweight) : 0;
    const isGem = world.chance(Math.max(1, Number(Eweight) + gems)) < gems;
    const quality = drawQuality(world);
    const drop = isGem ? drawGemStack(world, quality) : drawPiece(world, quality, Number(row?._id));
    return drop ? [drop] : [];
  });
}
