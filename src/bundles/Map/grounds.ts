import { type Place, Plot } from '#bundles/Map/Plot';
import { boneValley } from '#bundles/Map/places/boneValley';
import { crimsonDesert } from '#bundles/Map/places/crimsonDesert';
import { frostfangPeak } from '#bundles/Map/places/frostfangPeak';
import { greenMeadow } from '#bundles/Map/places/greenMeadow';
import { mistyForest } from '#bundles/Map/places/mistyForest';
import { moltenAbyss } from '#bundles/Map/places/moltenAbyss';
import { throneOfShadow } from '#bundles/Map/places/throneOfShadow';
import { thunderRidge } from '#bundles/Map/places/thunderRidge';
import { wreckBay } from '#bundles/Map/places/wreckBay';
import type { Picture } from '#engine/Picture';

/** In the order of the chapters. */
const places: readonly Place[] = [
  greenMeadow,
  boneValley,
  mistyForest,
  wreckBay,
  frostfangPeak,
  crimsonDesert,
  thunderRidge,
  moltenAbyss,
  throneOfShadow,
];

const FOLDER = 'Sprite/Background/bg';

export const groundPaths: readonly string[] = places.map((_, i) => `${FOLDER}0${i + 1}`);

/**
 * Returns a battlefield by its number ("bg01" in levels, "bg1" in maps). Numbers beyond the last
 * chapter repeat the places with different scatter.
 */
export function groundAt(path: string): Picture | undefined {
  const number = path.startsWith(FOLDER) ? Number(path.slice(FOLDER.length)) : 0;
  if (!Number.isInteger(number) || number < 1) return undefined;
  const place = places[(number - 1) % places.length];
  const plot = new Plot(place.palette, number);
  place.paint(plot);
  return plot.picture;
}
