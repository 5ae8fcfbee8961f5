import type { SpriteFrame } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { toastIfOver } from '#game/activity/replies';
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { showStacks } from '#game/activity/tasks/showStacks';
import { priceText } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { CellStyle } from '#game/shop/rewardCell';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { ProductType } from '#main/net/contracts/orders';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

const OUTLINES = { paid: '#416815', free: '#0d6585' };
const MANY_REWARDS = 3;
/** A payment that fails or is left open reports nothing, so the button frees itself. */
const BUSY_SECONDS = 3;

/** One offer of the newcomer's chain. */
export class XsthItemCmpt extends UICmpt {
  declare _params: ConfigRow<'NewPlayerDiscounts'>;
  btnLabel: Label;
  redNode: Node;
  list: Node;
  lockNode: Node;
  /** Shown behind the offer that can be taken now. */
  glow: Node;
  /** The arrows to the next offer, and their frames for a taken offer and for any other. */
  jtSprites: Sprite[] = [];
  jtSpriteFrames: SpriteFrame[];
  btnbgSprite: Sprite;
  /** For a paid offer and for a free one. */
  btnbgSpriteFrames: SpriteFrame[];
  buyBtn: Node;
  solveBtn: Node;
  /** 1 for the offer that can be taken now. */
  state = 0;
  private isclick = false;

  show(): void {
    const { _id, items, amountInYuan: price } = this._params;
    const isTaken = !!SpecialActivityMgr.Instance.getXSTHPicked(_id);
    this.btnbgSprite.frame = this.btnbgSpriteFrames[price ? 0 : 1];
    this.btnLabel.string = price ? priceText(this._params) : lang.format('free');
    this.btnLabel.outlineColor = price ? OUTLINES.paid : OUTLINES.free;
    this.lockNode.active = this.state === 0;
    this.redNode.active = this.glow.active = this.state === 1;
    for (const arrow of this.jtSprites) arrow.frame = this.jtSpriteFrames[isTaken ? 0 : 1];
    this.solveBtn.active = isTaken;
    this.buyBtn.active = !isTaken;
    showStacks(this.list, items, () => ({ style: CellStyle.NoOwnedCount }));
    this.list.setScale(items.length >= MANY_REWARDS ? 0.75 : 1);
  }

  onTap(): void {
    if (this.state === 0) TipsMgr.show('xsth');
    else if (this._params.amountInYuan) this.buy();
    else SpecialActivityMgr.Instance.sendXSTH(this._params._id, () => this.onTaken());
  }

  private buy(): void {
    if (this.isclick) return;
    this.isclick = true;
    this.scheduleOnce(this.release, BUSY_SECONDS);
    const onRefused = (code = 0) => {
      this.release();
      toastIfOver(code);
    };
    const { _id } = this._params;
    recharge.CreateOrder(
      _id,
      ProductType.NewPlayerDiscount,
      () => this.onTaken(),
      onRefused,
      null,
      onRefused,
    );
  }

  private release(): void {
    this.isclick = false;
  }

  private onTaken(): void {
    this.release();
    this.fun?.call(this.target);
    redPoint.updateXSTH();
    Core.message.dispatchEvent('MainUILeftUpdateBtnShow');
  }
}
