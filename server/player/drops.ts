import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';
import type { World } from '#server/commands/command';
import { drawByWeight } from '#server/player/drawByWeight';
import { gemRows } from '#server/player/gems';
import type { Stack, TableRow } from '#server/StaticTables';

/** Drop chances in percent for quality 1, 2 and so on. */
const QUALITY_ODDS = [55, 28, 12, 4, 1];

/** Dropped equipment goes up one grade per this many levels. */
const LEVELS_A_GRADE = 12;

const drawQuality = ({ chance }: World): number => drawByWeight(QUALITY_ODDS, chance) + 1;

function drawPiece(world: World, level: number): Stack | undefined {
  const quality = drawQuality(world);
  const grade = 1 + Math.floor(level / LEVELS_A_GRADE);
  const rows = world.tables
    .rows('Equipment')
    .filter((row) => Number(row.quality) === quality && Number(row.grade) <= grade);
  const best = Math.max(...rows.map((row) => Number(row.grade)));
  const choice = rows.filter((row) => Number(row.grade) === best);
  if (choice.length === 0) return undefined;
  return { id: String(choice[world.chance(choice.length)]._id), count: 1, rtype: 1 };
}

function drawGemStack(world: World): Stack | undefined {
  const quality = drawQuality(world);
  const type = EQUIP_SLOTS[world.chance(EQUIP_SLOTS.length)];
  const rows = gemRows(world.tables, type, quality);
  if (rows.length === 0) return undefined;
  return { id: `${rows[world.chance(rows.length)]._id}_${type}_${quality}`, count: 1, rtype: 2 };
}

/** Rolls a campaign level's random drops: equipment, or gems once they are unlocked. */
export function drawDrops(world: World, row: TableRow<'Levels'> | undefined, maxLevel: number): Stack[] {
  const { rewardFiveItem } = row ?? {};
  if (!Array.isArray(rewardFiveItem)) return [];
  const knowsGems = maxLevel >= world.tables.setting('Gem_System_Unlock', 5);
  return rewardFiveItem.flatMap(({ Eweight = 1, Gweight = 0 }) => {
    const gems = knowsGems ? Number(Gweight) : 0;
    const isGem = world.chance(Math.max(1, Number(Eweight) + gems)) < gems;
    const drop = isGem ? drawGemStack(world) : drawPiece(world, Number(row?._id));
    return drop ? [drop] : [];
  });
}
