import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { CommonItemTips } from '#game/city/items/CommonItemTips';
import { CommonEquipTips } from '#game/city/tips/CommonEquipTips';
import { openTip } from '#game/city/tips/openTip';
import { fromCentre } from '#game/city/tips/placement';
import { CommonMosaicDetail3View } from '#game/equip/gems/CommonMosaicDetail3View';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { UIID } from '#main/ui/UIID';

/**
 * Called when the finger lifts or slides off. With one the tip stays until tapped. Without one it closes when a long
 * press ends.
 */
type OnRelease = (() => void) | null;

/** How far from the screen's centre line a tip may stand. */
const REACH = 249;
/** Nobody can read a tip for the moment of a tap, so only a longer press closes it. */
const LONG_PRESS_SECONDS = 0.4;
const GEM_TIP_OFFSET = 360;
/** Above this height a gem's card opens below its icon. */
const GEM_TIP_FLIP = 550;

/** Pressing the node shows a text, in the colour of the quality `type` unless that is 0. */
export function showItemTips(
  node: Node,
  content: string,
  type = 0,
  onRelease?: OnRelease,
  extra: number | boolean = 0,
): void {
  bindPress(node, UIID.CommonItemTips, onRelease, (tip, x, worldY) =>
    tip.getComponent(CommonItemTips)!.showItemTips(content, x, worldY - screen.height / 2.05, type, extra),
  );
}

/** Pressing the node shows the gem's card. */
export function showGemTips(node: Node, gem: NewGemstoneModel, onRelease?: OnRelease): void {
  bindPress(node, UIID.EquipMosaicDetail3UI, onRelease, (tip, x, worldY) => {
    const y = worldY - screen.height / 2;
    tip.getChildByName('bg')!.setPosition(x, y > GEM_TIP_FLIP ? y - GEM_TIP_OFFSET : y + GEM_TIP_OFFSET);
    tip.addComponent(CommonMosaicDetail3View).ctrl.setModel(gem);
    TweenUtil.commonLayerPop(tip);
  });
}

/** Pressing the node shows a piece's name and up to four attributes. */
export function showEquipTips(
  node: Node,
  name: string,
  quality = 1,
  text1 = '',
  text2 = '',
  text3 = '',
  text4 = '',
  onRelease?: OnRelease,
): void {
  bindPress(node, UIID.CommonEquipTips, onRelease, (tip, x, worldY) => {
    const y = worldY - screen.height / 1.8;
    tip.getComponent(CommonEquipTips)!.showEquipTips(name, quality, text1, text2, text3, text4, x, y);
  });
}

/** Replaces the node's touch listeners. `fill` gets the tip's x and the node's world y. */
function bindPress(
  node: Node,
  id: UIID,
  onRelease: OnRelease | undefined,
  fill: (tip: Node, x: number, worldY: number) => void,
): void {
  let pressedAt = 0;
  const close = () => Core.gui.remove(id);
  const lift = () => stage.time - pressedAt >= LONG_PRESS_SECONDS && close();
  BtnUtil.clearEvent(node);
  node.on('touch-start', () => {
    pressedAt = stage.time;
    const { x } = fromCentre(node, REACH);
    const { y } = node.worldPosition;
    openTip(id, (tip) => fill(tip, x, y));
  });
  node.on('touch-end', () => (onRelease ?? lift)());
  node.on('touch-cancel', () => {
    // The finger is scrolling a list, which the tip would block.
    close();
    onRelease?.();
  });
}
