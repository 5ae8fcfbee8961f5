/*
 * Turns the skins list into outfit rows, one each, with the id doubling as itemID and the image as
 * icon.
 */
import { type ColumnsOf, curve, numbered, type Text, table, text } from '#bundles/excel/table';
import { skins } from '#bundles/excel/things/skins';

/** Combat power in percent that each star of an outfit is worth. */
const POWER_A_STAR = 12;

/**
 * The index must run over the whole, unfiltered skins list, or head would no longer match the
 * avatar ids in PlayerHead. The numbered values are 12, 24, 36, 48 and 60.
 */
const playerSkinTable = table(
  'PlayerSkin',
  skins.map(({ id, image, name, about, quality, skill }, i) => ({
    _id: id,
    name,
    desc: about,
    quality,
    itemID: id,
    head: `head_${1000 + i}`,
    icon: image,
    image,
    skill,
    attribute1: 'power',
    collectDesc: text('{X}%收藏加成，不穿戴也生效', '{X}% bonus, worn or not'),
    ...numbered(
      'value',
      curve(1, 5, (star) => POWER_A_STAR * star),
    ),
  })),
);

export default playerSkinTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    PlayerSkin: ColumnsOf<typeof playerSkinTable> & { fashu?: Text; chest?: number };
  }
}
