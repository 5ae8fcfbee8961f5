import { Component } from '#engine/Component';
import { Label } from '#engine/widgets/Label';
import { openItemInfo } from '#game/city/items/openItemInfo';
import { fromCentre } from '#game/city/tips/placement';
import { CurrencyUtil } from '#main/core/util/CurrencyUtil';
import { SPlayer } from '#main/player/SPlayer';

/** Between the counter and the item's description below it. */
const INFO_GAP = 16;

/** Keeps the child "Digit" showing how many of an item the player has. */
export abstract class ItemCounter extends Component {
  /** Set it before the counter starts. */
  itemId = '';
  currencyCount?: Label;

  /** Leads to where the player can get more of the item. */
  abstract gotoView(): void;

  override onLoad(): void {
    this.currencyCount = this.node.getChildByName('Digit')!.getComponent(Label)!;
  }

  /** The count may have changed while the counter was hidden. */
  override onEnable(): void {
    if (this.isStarted) this.onValueChangedEvent();
  }

  override start(): void {
    this.listen(this.item.count, 'change', this.onValueChangedEvent);
    this.onValueChangedEvent();
  }

  onValueChangedEvent(): void {
    this.currencyCount!.string = this.format(this.item.count.value);
  }

  protected describeItem(): void {
    const { node } = this;
    const { y } = fromCentre(node, 0);
    const { height } = node;
    openItemInfo(node, this.itemId, undefined, (infoHeight) => y - (infoHeight + height) / 2 - INFO_GAP);
  }

  protected format(count: number): string {
    return CurrencyUtil.formatNumberToWanOrOriginal(count);
  }

  private get item() {
    return SPlayer.Inst.hItems.getItemById(this.itemId, true);
  }
}
