import { Component } from '#engine/Component';
import { gameEvents } from '#engine/EventBus';
import { Label } from '#engine/widgets/Label';
import { isPageOpen, unlockLevel } from '#game/city/pageGates';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { CurrencyUtil } from '#main/core/util/CurrencyUtil';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { textByKey } from '#main/lang/textByKey';
import { EMItemID } from '#main/player/items/EMItemID';
import { SPlayer } from '#main/player/SPlayer';
import { EUIName } from '#main/ui/UIConst';

const STAMINA_LIMIT = '/30';
const BUYABLE: readonly string[] = [EMItemID.MBodyPower, EMItemID.MCoin, EMItemID.MDiamond];

/** Displays an item count and links to where the player can get more. */
export class PlayerAssetView extends Component {
  itemId = '';
  private label: Label;

  override onLoad(): void {
    this.label = this.node.getChildByName('Digit')!.getComponent(Label)!;
    BtnUtil.btnTween(this.node.getChildByName('SpriteSplash')!, () => this.gotoView());
  }

  override onEnable(): void {
    if (this.isStarted) this.showCount();
  }

  /** `itemId` is assigned after `addComponent`, so it isn't available before `start`. */
  override start(): void {
    const plus = this.node.getChildByName('Button')!;
    plus.active = BUYABLE.includes(this.itemId) && !!features.buying;
    this.listen(this.item.count, 'change', this.onValueChangedEvent);
    this.listen(gameEvents, 'buyMetchard', this.showCount);
    this.showCount();
  }

  onValueChangedEvent(_before?: number, _now?: number): void {
    this.showCount();
  }

  private showCount(): void {
    const count = CurrencyUtil.formatNumberToWanOrOriginal(this.item.count.value);
    const isLimited = this.itemId === EMItemID.MBodyPower && !features.buying?.hasSpecialCard();
    this.label.string = count + (isLimited ? STAMINA_LIMIT : '');
  }

  /** Coins and diamonds link to the shop, provided it is unlocked. */
  gotoView(): void {
    if (!BUYABLE.includes(this.itemId)) return;
    if (this.itemId !== EMItemID.MBodyPower && !isPageOpen(EUIName.Shop)) {
      Core.gui.toast(textByKey('morv_common_tips_25', unlockLevel(EUIName.Shop)));
      return;
    }
    features.buying?.open(this.itemId);
  }

  private get item() {
    return SPlayer.Inst.hItems.getItemById(this.itemId, true);
  }
}
