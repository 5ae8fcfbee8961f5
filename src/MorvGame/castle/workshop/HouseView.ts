import { Component } from '#engine/Component';
import type { Particles } from '#engine/motion/Particles';
import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import type { StudioTable } from '#game/castle/workshop/StudioTable';
import { ViewUtil } from '#main/core/view/ViewUtil';

/** A building gains a wing at each of these levels. */
const GROWTH_LEVELS = [2, 4, 7, 10];
const LOCKED_TINT = '#aaa4c8';

/** A building of the workshop as it stands: its level, its stock, and whether it works or is being rebuilt. */
export class HouseView extends Component {
  icon: Sprite;
  wings: Sprite;
  /** The goods at the door. The fuller the store, the more of them show. */
  heaps: Sprite[];
  smoke: Node;
  scaffold: Node;
  /** Nailed over a locked building. */
  boards: Node;
  fullSign: Node;
  confetti: Particles;

  show(table: StudioTable): void {
    const { id, upId, rewardCount = 0 } = table;
    const wings = GROWTH_LEVELS.filter((level) => level <= table.getLevel()).length;
    const share = upId ? rewardCount / table.getStoreLimit() : 0;
    ViewUtil.setSprite(this.icon, 'ui', `Workshop/icon_${id}`);
    this.icon.color = upId ? '#ffffff' : LOCKED_TINT;
    this.wings.node.active = wings > 0;
    if (wings > 0) ViewUtil.setSprite(this.wings, 'ui', `Workshop/wings_${id}_${wings}`);
    for (const [i, heap] of this.heaps.entries()) {
      heap.node.active = share > 0 && share >= i / (this.heaps.length - 1);
      ViewUtil.setSprite(heap, 'ui', `Workshop/heap_${id}`);
    }
    this.smoke.active = !!upId && share < 1;
    this.fullSign.active = share >= 1;
    this.scaffold.active = !!table.upgradeTime;
    this.boards.active = !upId;
  }

  celebrate(): void {
    this.confetti.node.active = true;
    this.confetti.play();
  }
}
