/*
 * Loads a panel from the pool and attaches it to the UI or pop-up layer. Parameters go in before
 * the node is attached, so the panel has them by the time it joins the tree. A node meant for any
 * other layer is destroyed.
 */
import type { Node } from '#engine/Node';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { LayerType } from '#main/ui/layers/LayerType';
import { UICmpt } from '#main/ui/UICmpt';

/** Pop-up panels that allow multiple open instances. */
const STACKING = ['firstGiftSelect', 'itemInfo', 'rewardPop', 'TIPS', 'unlockTip', 'Tips3'];

/** Loads a panel's prefab, passes it its parameters and adds it to its layer. */
export class PanelOpener {
  open(path: string, params: unknown, layer: LayerType, isUnasked = false): void {
    PoolSystem.Inst.getNode('MorvBundle', path, (error, node) => {
      if (!node) {
        console.error(error);
        return;
      }
      const panel = node.getComponent(UICmpt);
      panel?.initParams(params);
      if (panel) Object.assign(panel, { url: path, isUnasked });
      if (layer === LayerType.UI) this.placeOnUi(node, panel);
      else if (layer === LayerType.PopUp || layer === LayerType.PopUp2) this.popUp(node, layer);
      else node.destroy();
    });
  }

  private placeOnUi(node: Node, panel: UICmpt | null): void {
    if (panel) panel.popType = 1;
    Core.gui.ui.addChild(node);
  }

  /**
   * Both pop-up types share one layer node, but only `PopUp` gets the opening animation and lets
   * `ItemBoxDetail` stack.
   */
  private popUp(node: Node, layer: LayerType): void {
    const { popup } = Core.gui;
    const stacking = layer === LayerType.PopUp ? [...STACKING, 'ItemBoxDetail'] : STACKING;
    // Checked after loading, so of two quick requests for the same panel the later arrival is
    // destroyed. Stacking names match as case-sensitive parts of the node's name.
    if (isOpen(popup, node.name) && !stacking.some((name) => node.name.includes(name))) {
      console.log('界面已经存在了');
      node.destroy();
      return;
    }
    popup.active = true;
    if (layer === LayerType.PopUp) TweenUtil.commonLayerPop2(node);
    popup.addChild(node);
  }
}

/** A closing panel doesn't count, so another of its kind can open. */
function isOpen(layer: Node, name: string): boolean {
  return layer.children.some((node) => node.name === name && !node.getComponent(UICmpt)?.isClosing);
}
