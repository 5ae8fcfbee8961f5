/*
 * Registers the pictures of the races by name. The arenas, hall walls and emblems are derived from
 * the entries of `places`, so a new place gets all three without a change here. Steps and cups are
 * numbered from 1 by their order in the lists, and the podium and the tier rows ask for them by
 * those numbers.
 */
import { box, type Drawing, flat, form, put, star, stroke, trim } from '#bundles/art/pen';
import { chest } from '#bundles/icons/chests';
import { stall, trophy } from '#bundles/icons/city';
import { iconOf } from '#bundles/icons/icon';
import { medal } from '#bundles/icons/money';
import { plate } from '#bundles/kit/pictures';
import type { Pictures } from '#bundles/screens/index';
import { arenaOf, limitBanner, places } from '#bundles/screens/races/scenery';
import type { Colors, Picture } from '#engine/Picture';

/**
 * In the order of the places, from the first to the third: index 0 becomes `Races/step1`.
 */
const METALS: readonly Colors[] = [
  ['#fff0a0', '#ffc53c', '#e89424'],
  ['#f4f8ff', '#b8c8ec', '#8494c4'],
  ['#ffd8b0', '#e8a060', '#b86c3c'],
];

/**
 * `rankTierRow` asks for cups 1 to 4, so this list must keep four entries, the best first.
 */
const cups: readonly Drawing[] = [trophy('gold'), trophy('steel'), trophy('bronze'), medal('iron', 'blue')];

const serverFlag: Drawing = [
  form('violet', 'M-50 0 L50 0 L50 120 L0 146 L-50 120Z'),
  flat('gold', stroke('M-43 6 L-43 116 L0 138 L43 116 L43 6', 2)),
  trim('gold', star(0, 32, 21, 12, 0.84)),
  form('gold', box(0, 0, 112, 9, 4)),
];

const wall = (fill: Colors): Picture => ({ width: 54, height: 108, layers: [{ fill, radius: 0 }] });

/**
 * A hall repeats its first colour, so three colours a, b, c become the four stops a, a, b, c.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(
    Object.entries(places).flatMap(([name, place]) => [
      [`Races/arena_${name}`, () => arenaOf(place)],
      [`Races/hall_${name}`, () => wall([place.hall[0], ...place.hall])],
      [`Races/emblem_${name}`, () => iconOf(place.emblem, 420, 0.8)],
    ]),
  ),
  ...Object.fromEntries(
    METALS.map((fill, i) => [
      `Races/step${i + 1}`,
      () => plate(24, { fill, radius: 14, outline: 5, shine: 0.7, lip: 8 }),
    ]),
  ),
  ...Object.fromEntries(cups.map((cup, i) => [`Races/cup${i + 1}`, () => iconOf(cup, 256)])),
  'Races/night': () => wall(['#4a34a0', '#241a6c', '#1c1460', '#1c1460']),
  'Races/serverFlag': () => iconOf(serverFlag, 400, 0.55),
  'Races/stall': () => iconOf(stall),
  'Races/chest': () => iconOf(put([0, 0, -4], chest('blue', 'gold'))),
  'Races/ownTier': () => plate(24, { fill: ['#fff6b870', '#ffd24a'], radius: 18, shine: 0.6 }),
};

/**
 * `limitBanner` takes no arguments and returns a picture, so it serves as the entry itself.
 */
export const uiPictures: Pictures = { 'Activity/广告位1': limitBanner };
