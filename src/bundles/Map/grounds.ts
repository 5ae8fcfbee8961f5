import { type Place, Plot } from '#bundles/Map/Plot';
import { ABYSS_LIGHTS, abyssDepths } from '#bundles/Map/places/abyssDepths';
import { boneValley } from '#bundles/Map/places/boneValley';
import { crimsonDesert } from '#bundles/Map/places/crimsonDesert';
import { frostfangPeak } from '#bundles/Map/places/frostfangPeak';
import { greenMeadow } from '#bundles/Map/places/greenMeadow';
import { mistyForest } from '#bundles/Map/places/mistyForest';
import { moltenAbyss } from '#bundles/Map/places/moltenAbyss';
import { sealedLand } from '#bundles/Map/places/sealedLand';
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

/** The grounds of the other modes, by what follows "bg". */
const modePlaces = new Map<string, Place>([
  ...ABYSS_LIGHTS.map((light, i) => [`Abyss${i + 1}`, abyssDepths(light)] as const),
  ['99', sealedLand],
]);

const FOLDER = 'Sprite/Background/bg';

export const groundPaths: readonly string[] = [
  ...places.map((_, i) => `0${i + 1}`),
  ...modePlaces.keys(),
].map((name) => FOLDER + name);

/**
 * Returns a battlefield by its number ("bg01" in levels, "bg1" in maps). Numbers beyond the last
 * chapter repeat the places with different scatter.
 */
export function groundAt(path: string): Picture | undefined {
  if (!path.startsWith(FOLDER)) return undefined;
  const name = path.slice(FOLDER.length);
  const number = Number(name.replace('Abyss', ''));
  const place = modePlaces.get(name) ?? places[(Number(name) - 1) % places.length];
  if (!place) return undefined;
  const plot = new Plot(place.palette, number);
  place.paint(plot);
  return plot.picture;
}
