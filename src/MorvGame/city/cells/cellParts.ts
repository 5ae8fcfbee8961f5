import { cloneNode } from '#engine/cloneNode';
import type { Color } from '#engine/color';
import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { StringUtil } from '#main/core/util/StringUtil';
import { Utils } from '#main/core/util/Utils';
import { getNodeByPath } from '#main/core/view/NodeUtil';
import { showOn } from '#main/core/view/showOn';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { lang } from '#main/lang/Language';

/** Qualities from this one up sparkle. */
export const FIRST_FINE_QUALITY = 4;

export const DEFAULT_ITEM_ICON = 'item/item_10001';
export const NOT_ENOUGH: Color = '#ff0000';

const MINI_ICONS = 5;

export const framePath = (quality: number | undefined): string =>
  `equipmentKuang/equipmentBg_${quality || 1}`;

/** Returns the path of an item's icon in "PropIcon". */
export function itemIconPath({ icon, _id }: { icon?: string; _id?: string }): string {
  const name = icon || `item_${_id}`;
  return name === 'MoonCard01' && lang.currentLanguage === 'en' ? `item/${name}_en` : `item/${name}`;
}

/** Formats a count in ten-thousands, whose units exist only in Chinese. */
export function stackCount(count: number): string {
  return lang.currentLanguage === 'en'
    ? Utils.propertyNumberToString(count)
    : StringUtil.numberToTenThousand(count);
}

/** Shows a picture of "PropIcon" on a cell's child; the path "" is the cell's own frame. */
export function showPicture(cell: Node, child: string, picture: string): void {
  const node = getNodeByPath(cell, child)!;
  if (node !== cell) node.active = true;
  ViewUtil.setSprite(node, BundleID.PropIcon, picture);
}

/** Shows a picture of "PropIcon", or the fallback if it is missing. A cached picture shows at once. */
export function showIcon(sprite: Sprite | null | undefined, path: string, fallback?: string): void {
  if (!sprite) return;
  const show = showOn(sprite);
  const load = (wanted: string, next?: string) =>
    PoolSystem.Inst.getSpriteFrame(BundleID.PropIcon, wanted, (error, frame) => {
      if (frame) show(frame);
      else if (next) load(next);
      else console.error(error);
    });
  load(path, fallback);
}

/** Puts a copy of a hidden label on a cell. It keeps its size on a scaled cell. */
export function addCaption(cell: Node, template: Node, text: string): void {
  const caption = cloneNode(template);
  caption.active = true;
  caption.setScale(1 / cell.scaleX);
  caption.y /= cell.scaleX;
  ViewUtil.setLabelStr(caption, text);
  cell.addChild(caption);
}

export function showQualityEffect(cell: Node, quality: number): void {
  const effect = cell.getChildByName(`tx_effect${quality - FIRST_FINE_QUALITY + 1}`);
  if (effect) effect.active = true;
}

export function hideQualityEffects(cell: Node): void {
  for (const child of cell.children) if (child.name.startsWith('tx_effect')) child.active = false;
}

/** Shows up to five skill icons on the holder's children and hides the rest. */
export function showMiniIcons(holder: Node | undefined, names: readonly string[] = []): void {
  holder?.children.slice(0, MINI_ICONS).forEach((child, i) => {
    child.active = i < names.length;
    if (child.active) ViewUtil.setSprite(child, BundleID.PropIcon, `skillIcon/mini/${names[i]}`);
  });
}
