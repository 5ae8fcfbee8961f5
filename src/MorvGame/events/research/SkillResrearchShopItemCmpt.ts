import type { SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { showStacks } from '#game/activity/tasks/showStacks';
import { isFree, type Pack, packsLeft } from '#game/events/research/researchRules';
import { announceChange, SkillResearchActivityMgr } from '#game/events/research/SkillResearchActivityMgr';
import { showDeal } from '#game/events/research/showDeal';
import { takeOffer } from '#game/events/shared/eventOffers';
import { recharge } from '#game/recharge/RechargeManager';
import { lang } from '#main/lang/Language';
import { ProductType } from '#main/net/contracts/orders';
import { productionPriceConfig } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

/** The `payLimit` of a pack that can be bought so often in each run. */
const LIMITED = 5;

/** A free or paid pack of the research's shop. */
export class SkillResrearchShopItemCmpt extends UICmpt {
  declare _params: Pack;
  title: Label;
  itemList: Node;
  dealNode: Node;
  dealLabel: Label;
  limitLabel: Label;
  btn: Node;
  btnLabel: Label;
  /** For a free pack and for a paid one. */
  btnFrames: SpriteFrame[];
  red: Node;
  soldout: Node;

  override start(): void {
    const pack = this._params;
    const price = productionPriceConfig.GetConfig(pack.payId ?? '')?.cost ?? '';
    this.title.string = pack.name ?? '';
    this.btnLabel.string = isFree(pack) ? lang.format('Free') : price;
    this.btn.getComponent(Sprite)!.frame = this.btnFrames[isFree(pack) ? 0 : 1];
    this.red.active = isFree(pack);
    showDeal(this.dealNode, this.dealLabel, pack);
    showStacks(this.itemList, pack.payReward);
    this.showLimit();
  }

  onTap(): void {
    if (!SkillResearchActivityMgr.Instance.isOpen()) TipsMgr.show('Eventover');
    else if (isFree(this._params)) this.take();
    else this.buy();
  }

  private take(): void {
    takeOffer(this._params._id, () => {
      this.onSold();
      announceChange();
    });
  }

  private buy(): void {
    recharge.CreateOrder(this._params._id, ProductType.SkillResearchShop, () => {
      gameEvents.emit('updateGift');
      this.onSold();
    });
  }

  private onSold(): void {
    if (this.isValid) this.showLimit();
    this.fun?.call(this.target);
  }

  private showLimit(): void {
    const pack = this._params;
    const left = packsLeft(pack);
    const isLimited = Number(pack.payLimit) === LIMITED;
    const isSoldOut = isLimited && left <= 0;
    this.soldout.active = isSoldOut;
    this.btn.active = !isSoldOut;
    this.limitLabel.string =
      isLimited && !isSoldOut ? lang.format('xgcs2', { val: `${left}/${pack.payTimes}` }) : '';
  }
}
