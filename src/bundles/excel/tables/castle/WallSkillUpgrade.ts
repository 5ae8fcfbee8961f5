import { curve, table } from '#bundles/excel/table';

/** Runes for each star of a wall skin. */
export default table(
  'WallSkillUpgrade',
  curve(1, 5, (star) => ({ _id: String(star), consume: 40 * star * star })),
);
