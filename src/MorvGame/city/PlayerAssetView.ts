import { gameEvents } from '#engine/EventBus';
import { ItemCounter } from '#game/city/ItemCounter';
import { canBeBought, isSoldInShop, openSupplyOf } from '#game/city/itemSupply';
import { passesPageGate } from '#game/city/pageGates';
import { showItemTips } from '#game/city/tips/pressTips';
import { GameTime } from '#main/core/time/GameTime';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { textByIndex } from '#main/lang/textByKey';
import { EMItemID } from '#main/player/items/EMItemID';
import { SPlayer } from '#main/player/SPlayer';
import { EUIName } from '#main/ui/UIConst';

const STAMINA_LIMIT = '/30';
const SCROLL_TIP = 281;

/** An item counter of the top bar. */
export class PlayerAssetView extends ItemCounter {
  override start(): void {
    super.start();
    this.listen(gameEvents, 'buyMetchard', this.onValueChangedEvent);
    this.node.getChildByName('Button')!.active = canBeBought(this.itemId);
    const tapArea = this.node.getChildByName('SpriteSplash')!;
    if (this.itemId === EMItemID.MSecretScroll) showItemTips(tapArea, textByIndex(SCROLL_TIP));
    else BtnUtil.btnTween(tapArea, () => this.gotoView());
  }

  gotoView(): void {
    if (!isSoldInShop(this.itemId) || passesPageGate(EUIName.Shop)) openSupplyOf(this.itemId);
  }

  /** The special monthly card lifts the stamina limit. */
  protected override format(count: number): string {
    const hasCard = SPlayer.Inst.hGlobal.monthcard_special > GameTime.TodayZeroSec;
    return super.format(count) + (this.itemId === EMItemID.MBodyPower && !hasCard ? STAMINA_LIMIT : '');
  }
}
