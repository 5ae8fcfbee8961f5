/*
 * Draws one exchange offer and carries out its purchase. Free offers are requested at once, while
 * paid ones first go through a panel that calls back with the chosen count. Both paths end in
 * `buy`, which checks balance and limit before the request, and a success redraws the cell. The
 * stock isn't stored but worked out from the row and the times already taken.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { screen } from '#engine/screen';
import type { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { itemIconPath, showIcon } from '#game/city/cells/cellParts';
import { openItemInfo } from '#game/city/items/openItemInfo';
import { canPay } from '#game/city/items/purse';
import { timesTaken } from '#game/events/shared/eventOffers';
import { RowCell } from '#game/shop/RowCell';
import { ShopManager } from '#game/shop/ShopManager';
import { goneText, showGoneStamp } from '#game/shop/wordArt';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { ONCE_EVER, PayType } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import { itemConfigs } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';

/** The `SPValue` of the rows with a special background. */
const SPECIAL = '1';
/**
 * How much of the info panel's height is left out when it is lifted above the icon.
 */
const INFO_OVERLAP = 120;

/** An offer of the exchange shop. */
export class ExchangeShopItemCmpt extends RowCell<ConfigRow<'ShopNew'>> {
  Bg: Sprite;
  Name: Label;
  Icon: Sprite;
  Count: Label;
  /** The purchase limit. */
  Desc: Label;
  BuyBtn: Node;
  /** The buy button shows one of these two. */
  Free: Node;
  Pay: Node;
  Cost: Label;
  Red: Node;
  SoldOut: Node;
  /** A mark that this cell keeps hidden. */
  Sign?: Node;

  override onLoad(): void {
    this.listen(this.Icon.node, 'touch-end', this.describeItem);
  }

  show(): void {
    const { SPValue, payCost, payTimes, payLimit } = this.data;
    const { reward, left, isFree } = this;
    const item = itemConfigs.GetConfig(reward.id);
    // The background follows the item's quality, with an "s" for special rows: quality 4 gives
    // `exchangeShop/4s`. `String` lets the table hold the value as a number or as text.
    RES.loadImgUiAsync(`exchangeShop/${item?.quality}${String(SPValue) === SPECIAL ? 's' : ''}`, this.Bg);
    if (item) showIcon(this.Icon, itemIconPath(item));
    this.Name.string = item?.name ?? '';
    this.Count.string = String(reward.count);
    this.Free.active = isFree;
    this.Pay.active = !isFree;
    this.Red.active = isFree && left > 0;
    this.Cost.string = String(payCost ?? 0);
    // With 5 purchases allowed and 2 made, the text gets "3/5". `onBuy` hands this same text to
    // the count panel.
    this.Desc.string = lang.format(payLimit === ONCE_EVER ? 'zsxg' : 'mzxg2', { val: `${left}/${payTimes}` });
    this.BuyBtn.active = left > 0;
    this.SoldOut.active = left <= 0;
    showGoneStamp(this.SoldOut.getComponent(Sprite)!, isFree);
    if (this.Sign) this.Sign.active = false;
  }

  /**
   * A free offer is taken one at a time, so it needs no count panel.
   */
  onBuy(): void {
    if (this.isFree) {
      this.buy(1);
      return;
    }
    const params = [this.data, this.Desc.string, 1, (count: number) => this.buy(count)];
    openPanel(UIe.Prefab.CommonCountRestricted, params);
  }

  onSoldOut(): void {
    TipsMgr.show(goneText(this.isFree));
  }

  private get reward() {
    return this.data.payReward![0];
  }

  private get isFree(): boolean {
    return this.data.payType === PayType.Free;
  }

  private get left(): number {
    return this.data.payTimes - timesTaken(this.data._id);
  }

  /**
   * Checks again, because balance and stock may have changed while the count panel was open. The
   * cost is for the whole count: 3 at 40 each need 120 star diamonds. A row without `payCost`
   * costs 0.
   */
  private buy(count: number): void {
    const { _id, payCost = 0 } = this.data;
    if (!canPay({ id: Item.starDiamonds, count: count * payCost })) TipsMgr.show('NoItem');
    else if (this.left <= 0) TipsMgr.show('nocounts');
    else ShopManager.Instance.newRequestAdPickFree(_id, count, () => this.onBought());
  }

  private onBought(): void {
    // The cell may be destroyed before the reply comes. The event below is sent even then.
    if (this.isValid) this.show();
    Core.message.dispatchEvent('OnCommonCountRestrictedBuySucceed');
  }

  private describeItem(): void {
    const icon = this.Icon.node;
    // Measures the icon's height from the middle of the screen instead of its bottom.
    const y = icon.worldPosition.y - screen.height / 2;
    const lift = lang.currentLanguage === 'en' ? 0.5 : 1;
    // Raises the panel by its height less the overlap, or by half of that in English, but no
    // higher than the cap. On a screen 1600 high, with the icon at 1000 and a panel of 400, y is
    // 200: the result is 480, or 340 in English, and the cap is 600.
    openItemInfo(icon, this.reward.id, undefined, (height) =>
      Math.min(y + (height - INFO_OVERLAP) * lift, (screen.height - height) / 2),
    );
    gameEvents.emit('onCommonItemInfoShow', this.node);
  }
}
