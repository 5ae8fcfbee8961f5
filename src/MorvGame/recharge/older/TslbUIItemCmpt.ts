/*
 * Shows a pack as a tab with the icon of its first reward and reports taps by index. The owner
 * calls `bind` to set the index and the callback, and `setSelected` to move the highlight. Taps
 * before `bind` do nothing.
 */
import { Sprite } from '#engine/widgets/Sprite';
import type { ActivePack } from '#game/recharge/push/SmartGiftPushMgr';
import { showOn } from '#main/core/view/showOn';
import { RES } from '#main/ui/RES';
import { UICell } from '#main/ui/UICell';

const UNUSED_MARKS = ['type', 'equipId', 'lv', 'lock'];

/** A pack's tab that shows its first reward. The pack screen has text tabs. */
export class TslbUIItemCmpt extends UICell {
  private index = 0;
  private onSelect: ((index: number) => void) | undefined;

  override onEnable(): void {
    this.listen(this.node, 'touch-end', this.onTap);
  }

  bind(index: number, { config }: ActivePack, onSelect: (index: number) => void): void {
    this.index = index;
    this.onSelect = onSelect;
    for (const name of UNUSED_MARKS) this.setShown(name, false);
    const icon = this.node.getChildByName('icon')?.getComponent(Sprite);
    // Without a reward or an icon node, no load starts and the picture stays as it was. A failed
    // load is only logged.
    const reward = config.payReward?.[0];
    if (icon && reward) RES.loadItemIconAsync(reward.id, true).then(showOn(icon), console.error);
  }

  setSelected(isSelected: boolean): void {
    this.setShown('select', isSelected);
  }

  onTap(): void {
    this.onSelect?.(this.index);
  }

  private setShown(name: string, isShown: boolean): void {
    const child = this.node.getChildByName(name);
    // Children that the layout lacks are skipped.
    if (child) child.active = isShown;
  }
}
