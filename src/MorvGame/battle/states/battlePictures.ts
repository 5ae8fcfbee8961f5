import { assets, Prefab } from '#engine/assets';
import type { Warmable } from '#engine/warmPictures';
import { floatingWords } from '#game/battle/enemies/affixes/affixCues';
import { BundleID } from '#main/core/assets/BundleID';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';

const SHARED = ['prefab/CombatNode', 'Widget/FloatingDigital'];

/** Returns what a battle against these monsters shows: the screen, all effects and the figures. */
export function battlePictures(monsters: Iterable<MMonsterExcelData>): Warmable[] {
  const effects = assets.bundle(BundleID.MorvBundle)!.list('prefab/combat', Prefab);
  const things: Warmable[] = [...SHARED, ...effects].flatMap(
    (path) => assets.take(BundleID.MorvBundle, path, Prefab) ?? [],
  );
  for (const { image, size } of monsters) {
    const thing = assets.take(BundleID.Creature, `prefab/enemies/${image}`, Prefab);
    if (thing) things.push({ thing, scale: size });
  }
  return [...things, floatingWords()];
}
