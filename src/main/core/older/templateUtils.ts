import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { random } from '#engine/random';
import { isLayerExist } from '#main/core/older/common/screen';
import { UIFunctions } from '#main/core/older/UIFunctions';
import type { Point3 } from '#main/core/util/MathUtil';
import { wholeNumber } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';
import { layer_tag } from '#main/ui/older/layerTag';

/** Action points, guild war wait time, score level action points, money. */
const SOLD_RESOURCES: readonly number[] = [11, 12, 13, 14];

/** Mail date formatting and helpers for legacy code. */
export const utils = {
  /** Converts a timestamp to the server's date and time. */
  convert_timestamp_to_tbl(milliseconds: number): Date {
    return UIFunctions.getInstance().timestampToServerDateTime(milliseconds);
  },

  /** Returns days, hours, minutes and seconds, each padded to two digits unless `raw`. */
  convert_timestamp_diff_to_tbl(seconds: number, raw = false): (number | string)[] {
    const fields = [seconds / 86400, (seconds / 3600) % 24, (seconds / 60) % 60, seconds % 60].map(
      Math.floor,
    );
    return raw ? fields : fields.map((field) => StringUtil.prefixInteger(field, 2));
  },

  /** Parses "[1,2.5]". */
  fromArray(text: string): Point3 {
    const [x, y] = text.slice(1, -1).split(',');
    return { x: wholeNumber(x), y: Number.parseFloat(y), z: 1 };
  },

  /** Parses "1,2" or "{1,2}". */
  PointFromString(text: string, separator = ','): Point {
    const [x, y] = (text.includes('{') ? text.slice(1, -1) : text).split(separator).map(Number.parseFloat);
    return { x, y };
  },

  Point3DFromString(text: string, separator = ','): Point3 {
    return { ...utils.PointFromString(text, separator), z: 1 };
  },

  StringToNumber(text: string): number {
    return Number(text);
  },

  /** Both bounds are inclusive. */
  ranDom(min: number, max: number): number {
    return Math.round(random() * (max - min) + min);
  },

  getBighaolenght(object: object): number {
    return Object.keys(object).length;
  },

  /** Returns whether a resource can be bought, or undefined while the purchase layer is open. */
  createBuyResource(kind: number): boolean | undefined {
    return isLayerExist(layer_tag.CURRENCY_COMMON_LAYER_TAG) ? undefined : SOLD_RESOURCES.includes(kind);
  },

  get_large_card_file_path(id: number, skin = 0): string {
    return cardPath(id, '31', skin);
  },

  get_small_card_file_path(id: number, skin = 0): string {
    return cardPath(id, '33', skin);
  },

  get_name_card_file_path(id: number): string {
    return `card/${id}_name`;
  },

  set_btn_callback(
    node: Node & { setCallback(callback: () => void, flag: boolean): void },
    callback: () => void,
  ): void {
    node.setCallback(callback, false);
  },

  build_item_source_tbl(): void {},

  get_random_name: (): string => '',
  get_player_avatar_icon_res: (): string => '',
  get_player_avatar_border_res: (): string => '',
};

/** Cards 10 and 11 have no skins. */
function cardPath(id: number, kind: string, skin: number): string {
  return `card/${id}_${kind}${skin && id !== 10 && id !== 11 ? `_${skin}` : ''}`;
}
