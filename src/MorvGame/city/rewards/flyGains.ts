/*
 * Shows small gains as rows of icons at the last tap and lets them fly to the place where each
 * item is kept. `flyGains` takes one pooled node per gain, places it and hands it to `fly`, which
 * runs the motion and destroys the node at the end. `purseOf` picks the destination; without a
 * visible one, the icons just rise.
 */
import { input } from '#engine/input';
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { itemIconPath, showIcon, stackCount } from '#game/city/cells/cellParts';
import { PlayerPropertyView } from '#game/city/PlayerPropertyView';
import { isCovered } from '#game/guide/overlay/reach';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import type { ItemGain } from '#main/player/items/HItems';
import { itemConfigs } from '#main/tables/initConfig';

const ROW_HEIGHT = 120;
/** Above the finger, which would hide them. */
const LIFT = 90;
const EDGE_ROOM = 220;
const READ_SECONDS = 0.7;
const FLIGHT_SECONDS = 0.45;
const STAGGER = 0.05;

/** Shows small gains at the last tap, from where they fly to their counter. They take no touches. */
export function flyGains(gains: readonly ItemGain[]): void {
  playEffect('S24');
  // Read once, before the nodes are requested, so that a later tap can't split the rows.
  const { x, y } = input.lastTap;
  for (const [row, gain] of gains.entries()) {
    PoolSystem.Inst.getNode(BundleID.MorvBundle, 'Widget/Gain', (error, node) => {
      if (!node) {
        console.error(error);
        return;
      }
      const { notify } = Core.gui;
      notify.addChild(node);
      node.setWorldPosition(x, y);
      // Keeps the row's centre at least 220 from either edge, however close to the edge the tap
      // was. With a layer 1080 wide, `x` stays between -320 and 320.
      const most = notify.width / 2 - EDGE_ROOM;
      node.x = Math.max(-most, Math.min(most, node.x));
      // Rows stack upwards: the first is 90 above the tap, the third 90 + 2 * 120 = 330.
      node.y += LIFT + row * ROW_HEIGHT;
      node.getChildByName('count')!.getComponent(Label)!.string = `+${stackCount(gain.count)}`;
      fly(node, gain);
    });
  }
}

function fly(node: Node, { id, count }: ItemGain): void {
  const target = purseOf(id);
  // Must be worked out before the node's scale is set to 0 below, since a point can't be converted
  // into a space of zero scale. Without a target the icons gather 270 above the node's origin.
  const goal = target ? node.toLocal(target.worldPosition.x, target.worldPosition.y) : { x: 0, y: 3 * LIFT };
  const icons = node.getChildByName('icons')!.children;
  const row = itemConfigs.GetConfig(id);
  for (const [i, icon] of icons.entries()) {
    // Shows as many icons as the count, up to those the layout has, and takes them from the end.
    // With 5 icons and a count of 2, the last two are shown.
    icon.active = i >= icons.length - count;
    if (row) showIcon(icon.getComponent(Sprite), itemIconPath(row));
    tween(icon)
      .delay(READ_SECONDS + i * STAGGER)
      .to(FLIGHT_SECONDS, { ...goal, scaleX: 0.5, scaleY: 0.5 }, { easing: 'sineIn' })
      .set({ opacity: 0 })
      .start();
  }
  node.setScale(0);
  tween(node).to(0.2, { scaleX: 1, scaleY: 1 }, { easing: 'backOut' }).start();
  // This tween also ends the node's life, so it must outlast the icons. With 5 icons the last one
  // lands after 0.7 + 0.2 + 0.45 = 1.35 seconds, and the node goes at 1.4.
  tween(node.getChildByName('count')!)
    .delay(READ_SECONDS)
    .by(FLIGHT_SECONDS, { y: LIFT, opacity: -255 })
    .delay(icons.length * STAGGER)
    .call(() => node.destroy())
    .start();
}

/** The top bar's counter or, for what is kept in the bag, the tab that leads there. */
function purseOf(itemId: string): Node | undefined {
  const bar = Core.gui.ui.find('PlayerProperty')?.getComponent(PlayerPropertyView);
  const purse = bar?.cellOf(itemId) ?? Core.gui.ui.find('ToggleEquip');
  // A counter that is gone or hidden behind something is no destination, and the caller then uses
  // its fallback.
  return purse?.isLive && !isCovered(purse) ? purse : undefined;
}
