/*
 * Lists the plain wall first, then the special skins with their health and defense for each star.
 * The plain wall's row has no series, skinSkill, hp or val columns, so readers must expect them to
 * be missing. series follows the order of wallSkins, starting at 1.
 */
import { type ColumnsOf, curve, numbered, table, text } from '#bundles/excel/table';
import { defenceOf, healthOf, lastWallSkinStar, plainWall, wallSkins } from '#bundles/excel/world/wallSkins';

const wallSkinTable = table('WallSkin', [
  {
    _id: plainWall.id,
    wallItem: plainWall.id,
    name: plainWall.name,
    skillName: text('无', 'None'),
    quality: plainWall.quality,
  },
  ...wallSkins.map((skin, i) => ({
    _id: skin.id,
    wallItem: skin.id,
    name: skin.name,
    skillName: skin.skillName,
    quality: skin.quality,
    series: i + 1,
    skinSkill: skin.skill,
    ...numbered(
      'hp',
      curve(1, lastWallSkinStar, (star) => healthOf(skin, star)),
    ),
    ...numbered(
      'val',
      curve(1, lastWallSkinStar, (star) => defenceOf(skin, star)),
    ),
  })),
]);

export default wallSkinTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WallSkin: ColumnsOf<typeof wallSkinTable>;
  }
}
