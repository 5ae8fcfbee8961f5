/*
 * Turns item kinds and ids into icon names, some with a folder in front. One lookup works from the
 * id alone, the other picks a function from a table by kind and lets it search the matching
 * configuration.
 */
import { ECommonGameItem } from '#main/player/items/ECommonGameItem';
import { EGameItem } from '#main/player/items/EGameItem';
import { Item } from '#main/player/items/Item';
import { ExcelAvatars } from '#main/tables/older/ExcelAvatars';
import { ExcelFashions } from '#main/tables/older/ExcelFashions';
import { ExcelGemstones } from '#main/tables/older/ExcelGemstones';

const COIN = 'prop_1008';
const COIN_ALIAS = 47;
/** Avatars from this id up are named after what unlocks them. */
const FIRST_UNLOCKED_AVATAR = 10000;

/**
 * A missing or empty name is passed through, so a missing row never yields a path such as
 * "headIcon/undefined".
 */
const inFolder = (folder: string, name: string | undefined) => name && `${folder}/${name}`;

const iconsByKind: Readonly<Record<number, (id: number) => string | undefined>> = {
  [EGameItem.Coin]: () => COIN,
  [COIN_ALIAS]: () => COIN,
  [EGameItem.Diamond]: () => 'prop_1010',
  [EGameItem.BodyPower]: () => 'prop_1009',
  [EGameItem.GemStoneItem]: (id) => ExcelGemstones.Inst.getGemstoneDataByID(id)?.icon,
  // Id 9999 takes the row's avatar_icon, while id 10000 with an unlock_value of 12 gives
  // "headIcon/12_11".
  [EGameItem.HeadIcon](id) {
    const row = ExcelAvatars.Inst.getAvatarById(id);
    return inFolder(
      'headIcon',
      row && (id < FIRST_UNLOCKED_AVATAR ? row.avatar_icon : `${row.unlock_value}_11`),
    );
  },
  [EGameItem.HeadBorder]: (id) => inFolder('headBorder', ExcelAvatars.Inst.getBorderById(id)?.border_img),
  [EGameItem.Fashion]: (id) =>
    inFolder('fashionIcon', ExcelFashions.Inst.getFashionById(id)?.fashionBase.icon),
};

/** Names icons in "PropIcon". */
export class ItemHelper {
  /** Knows only coins and equipment drawings. */
  static getIconNew(id: string | number): string | undefined {
    if (String(id) === Item.coins) return COIN;
    // Both ends of the range count as drawings. A non-numeric id becomes NaN, fails both
    // comparisons and gives undefined.
    const isDrawing = Number(id) >= ECommonGameItem.HeadDraw && Number(id) <= ECommonGameItem.RingDraw;
    return isDrawing ? `draw/draw_${id}` : undefined;
  }

  // Nothing calls the members below

  static getIcon(kind: EGameItem | number, id: number): string | undefined {
    // A kind outside the table falls back to the coin icon, but a known kind whose row is missing
    // returns undefined.
    if (kind in iconsByKind) return iconsByKind[kind](id);
    console.log(`类型 == ${kind},id == ${id}的道具图标没有找到`);
    return COIN;
  }
}
