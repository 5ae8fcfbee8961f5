/*
 * Maps each hero head and each hero type to a function that draws its icon when called.
 */
import { callingSign, companionHead } from '#bundles/icons/companions';
import { iconOf } from '#bundles/icons/icon';
import type { Pictures } from '#bundles/screens/index';
import { heads } from '#game/hero/heroes/heroArt';
import { HERO_TYPES } from '#main/player/hero/heroLadder';

/**
 * The `!` hides a missing drawing, so `companionHead` has to know every id in `heads`.
 */
export const uiPictures: Pictures = Object.fromEntries([
  ...Object.entries(heads).map(([id, head]) => [`Hero/${head}`, () => iconOf(companionHead(Number(id))!)]),
  ...HERO_TYPES.map((type) => [`Hero/type${type}`, () => iconOf(callingSign(type), 64, 1.5)]),
]);
