/*
 * Lists a box's items as options and reports the one the player confirms. A tap on an option only
 * records its id and enables the confirm button; `onSure` then calls back and closes.
 */
import type { Prefab } from '#engine/assets';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { ToggleGroup } from '#engine/widgets/ToggleGroup';
import { FirstGiftSeletItem } from '#game/recharge/gifts/FirstGiftSeletItem';
import { lang } from '#main/lang/Language';
import { itemBoxConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** Lets the player choose one item of a box, and calls back with its id. */
export class FirstGiftSelectCmpt extends UICmpt {
  /**
   * A bare string is the box id, and the title then keeps its existing text.
   */
  declare _params: string | { boxId: string; giftName?: string };
  declare fun: ((itemId: string) => void) | undefined;
  titleLabel: Label;
  itemlist: ToggleGroup;
  btn_sure: Button;
  optionPrefab: Prefab;

  private chosenId = '';

  override start(): void {
    const box = this._params;
    const { boxId, giftName } = typeof box === 'object' ? box : { boxId: box };
    if (giftName) this.titleLabel.string = lang.format('giftSelect', { val: giftName });
    // Lets the group open with no option on. The first choice ends this, so a selection can then
    // be changed but not removed.
    this.itemlist.allowSwitchOff = true;
    this.btn_sure.interactable = false;
    // Entries without an `id` are skipped. An unknown box gives no options, and the confirm button
    // stays disabled.
    for (const entry of itemBoxConfigs.GetConfig(boxId)?.value ?? [])
      if ('id' in entry) this.addOption(String(entry.id));
  }

  onSure(): void {
    if (!this.chosenId) return;
    this.fun?.call(this.target, this.chosenId);
    this.doClose();
  }

  private addOption(itemId: string): void {
    const node = this.optionPrefab.create();
    node.name = itemId;
    node.getComponent(FirstGiftSeletItem)!.initParams([itemId, () => this.choose(itemId), this]);
    this.itemlist.node.addChild(node);
  }

  private choose(itemId: string): void {
    this.chosenId = itemId;
    this.itemlist.allowSwitchOff = false;
    this.btn_sure.interactable = true;
  }
}
