/*
 * Draws one buff's icon and name and attaches its description to the node as a tip. `BossInfoView`
 * adds it to the layout's slots and fills it again at each redraw, so it stores nothing itself.
 */
import { Component } from '#engine/Component';
import { showItemTips } from '#game/city/tips/pressTips';
import { BundleID } from '#main/core/assets/BundleID';
import { getNodeByPath } from '#main/core/view/NodeUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';

/** One buff of the phantom boss. Pressing it shows what it does. */
export class BuffView extends Component {
  set icon(name: string) {
    ViewUtil.setSprite(getNodeByPath(this.node, 'Icon/Sprite')!, BundleID.PropIcon, `abyss/buff/${name}`);
  }

  setName(text: string): void {
    ViewUtil.setLabelStr(getNodeByPath(this.node, 'Name')!, text);
  }

  setDesc(text: string): void {
    showItemTips(this.node, text, 1, null, 1);
  }

  doDestroy(): void {
    this.destroy();
  }
}
