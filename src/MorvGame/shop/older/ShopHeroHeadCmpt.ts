import { gameEvents } from '#engine/EventBus';
import type { Sprite } from '#engine/widgets/Sprite';
import type { HeroRecord } from '#main/player/records';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** A hero that a box can hold. The list that creates the cell sets its pictures. */
export class ShopHeroHeadCmpt extends UICmpt {
  declare _params: HeroRecord & { heroSpecial?: number };
  bg: Sprite;
  icon: Sprite;
  typeIcon: Sprite;
  fg: Sprite;
  /** Marks a special hero. */
  sTag: Sprite;

  get data() {
    return this._params;
  }

  override start(): void {
    this.sTag.node.active = !!this.data.heroSpecial;
  }

  /** The box's pop-ups hide while the hero's information is open. */
  onTap(): void {
    gameEvents.emit('heroCJHide');
    openPanel(UIe.Prefab.heroInfoShop, this.data, { onDone: () => gameEvents.emit('heroCJshow') });
  }
}
