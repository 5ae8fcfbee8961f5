import type { Node } from '#engine/Node';
import { BundleID } from '#main/core/assets/BundleID';
import { getNodeByPath } from '#main/core/view/NodeUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';

declare module '#main/core/features' {
  interface Features {
    /** Each method makes a touch on the node open a description of the thing. */
    itemTips?: {
      showItemInfo(node: Node, itemId: string): void;
      showGemTips(node: Node, gem: NewGemstoneModel): void;
      showEquipInfo(node: Node, equipId: string, uid?: string): void;
    };
  }
}

/** Qualities from this one up sparkle. */
export const FIRST_FINE_QUALITY = 4;

/** Shows a picture of "PropIcon" on a cell's child; the path "" is the cell's own frame. */
export function showPicture(cell: Node, child: string, picture: string): void {
  const node = getNodeByPath(cell, child)!;
  if (node !== cell) node.active = true;
  ViewUtil.setSprite(node, BundleID.PropIcon, picture);
}

export function showQualityEffect(cell: Node, quality: number): void {
  const effect = cell.getChildByName(`tx_effect${quality - FIRST_FINE_QUALITY + 1}`);
  if (effect) effect.active = true;
}
