/*
 * Shows one piece beside its next quality and spends shards on a breakthrough or a reroll. Opening
 * takes the piece from the parameters, subscribes to the equipment events and draws;
 * EQUIP_MODIFIED redraws everything, EQUIP_CLEAN only the prices and button shades. The
 * breakthrough is requested here and redraws from the player's stored data, whereas the reroll
 * only checks the price and opens another panel for the same uid. Prices and drawing all read
 * `_equipdata`, so it has to be set before anything is shown.
 */
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { type Cost, canPay, demandPayment } from '#game/city/items/purse';
import { equipIconPath } from '#game/equip/cells/equipRules';
import { qualityCost, shards } from '#game/equip/upgrade/costs';
import { isRepeatedTap } from '#game/equip/upgrade/isRepeatedTap';
import { qualityName, qualityTextColor } from '#game/equip/upgrade/qualityTexts';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { Utils } from '#main/core/util/Utils';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { lang } from '#main/lang/Language';
import { HttpFunction } from '#main/net/http/HttpFunction';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { Morv } from '#main/player/Morv';
import type { EquipmentRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { Constants } from '#main/tables/settings/Constants';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

const SUCCESS_SECONDS = 1;

/** Compares a piece with its next quality, and offers the breakthrough and a reroll. `EquipUpgradeCmpt` has both. */
export class EquipBreakthroughCmpt extends UICmpt {
  declare _params: { data?: EquipBackpack; data2?: EquipBackpack };
  /** Its parent is shown after a breakthrough. */
  spr_breakSuccess: Sprite;
  spr_panelBg: Sprite;
  equipIcon: Sprite;
  equipName: Label;
  lab_curQuality: Label;
  lab_nextQuality: Label;
  basicContent: Node;
  /** A row with "quality1" (now), "上箭头" and "quality2" (next). */
  attrUpItemNode: Node;
  lab_costBreakthrough: Label;
  lab_costRandom: Label;
  breakNode: Node;
  ranDomNode: Node;
  breakButton: Node;
  randomButton: Node;
  nextQualityNode: Node;
  private _equipdata: EquipBackpack;

  private get isCanBreak(): boolean {
    return canPay(this.qualityPrice);
  }

  private get isCanRandom(): boolean {
    return canPay(this.rerollPrice);
  }

  /**
   * Computed on each read, so it follows `_equipdata` when a breakthrough replaces it. Without a
   * next config row the count is 0.
   */
  private get qualityPrice(): Cost {
    return shards(qualityCost(this._equipdata));
  }

  private get rerollPrice(): Cost {
    return shards(this._equipdata.attrConfigNext?.randomCost ?? 0);
  }

  override start(): void {
    // `data2` wins over `data`. One of the two must be given, because show() reads the piece
    // straight away.
    this._equipdata = (this._params.data2 ?? this._params.data)!;
    this.listen(Dispatcher, EventNames.EQUIP_MODIFIED, this.show);
    this.listen(Dispatcher, EventNames.EQUIP_CLEAN, this.updateItem);
    this.show();
  }

  show(): void {
    const piece = this._equipdata;
    const isTop = piece.quality >= Constants.MaxEquipQuality;
    this.equipName.string = piece.name;
    RES.loadImgAsyncIcon(piece.qualityIcon, this.spr_panelBg);
    RES.loadImgAsyncIcon(equipIconPath(piece), this.equipIcon);
    // The index serves as the quality step: a piece of quality 3 fills the labels with 3 and 4. At
    // the top quality the second label is filled as well, then hidden below.
    for (const [step, label] of [this.lab_curQuality, this.lab_nextQuality].entries()) {
      label.string = qualityName(piece.quality + step);
      label.color = qualityTextColor(piece.quality + step);
    }
    for (const node of [this.breakNode, this.lab_nextQuality.node, this.nextQualityNode])
      node.active = !isTop;
    this.showAttack(isTop);
    this.updateItem();
    // A reroll is offered only for a piece with a positive count whose current config row has
    // additional attributes.
    this.ranDomNode.active = piece.count > 0 && !!piece.attrConfig?.additionalAttributes;
  }

  /**
   * Grey buttons are only a hint here; both tap handlers check the price again through
   * demandPayment.
   */
  updateItem(): void {
    const held = ItemManager.Instance.GetItemCountString(Item.shards);
    this.lab_costBreakthrough.string = `${held}/${this.qualityPrice.count}`;
    this.lab_costRandom.string = `${held}/${this.rerollPrice.count}`;
    Utils.setGray(this.breakButton, !this.isCanBreak);
    Utils.setGray(this.randomButton, !this.isCanRandom);
  }

  onTapBreakthrough(): void {
    // The tap is registered before the price is checked, so a second tap 200 ms after one that
    // couldn't be paid is ignored too.
    if (isRepeatedTap('quality') || !demandPayment(this.qualityPrice)) return;
    HttpFunction.reqEquipUpdateQuality(this._equipdata.uid, (reply) =>
      this.breakCallback(reply.equipmentInfo),
    );
  }

  onTapRandom(): void {
    if (demandPayment(this.rerollPrice))
      openPanel(UIe.Prefab.equipUpgrade, { type: '2', uid: this._equipdata.uid });
  }

  breakCallback(record: EquipmentRecord): void {
    // The record is stored before the validity check, so a breakthrough counts even if the panel
    // was closed while the reply was on its way.
    SPlayer.Inst.hEquipments.updateEquipment(record);
    if (!this.isValid) return;
    // Read back by uid, so that the panel and its prices work on what the store now holds.
    this._equipdata = Morv.hEquipSystem.getEquipByUid(record.uid)!;
    this.spr_breakSuccess.node.parent!.active = true;
    this.scheduleOnce(this.hideSuccess, SUCCESS_SECONDS);
    this.show();
  }

  private hideSuccess(): void {
    this.spr_breakSuccess.node.parent!.active = false;
  }

  /**
   * Builds a fresh row from the template and swaps it for the old one, so repeated calls don't
   * pile up rows. A missing config row reads as 0 attack. At the top quality the arrow and the
   * next value are hidden, and the current value moves to x 0.
   */
  private showAttack(isTop: boolean): void {
    const { attrConfig, attrConfigNext } = this._equipdata;
    const row = cloneNode(this.attrUpItemNode);
    const [now, arrow, next] = ['quality1', '上箭头', 'quality2'].map((name) => row.getChildByName(name)!);
    ViewUtil.setLabelStr(now, lang.format('forgeAttackPlus') + (attrConfig?.basicAttack ?? 0));
    ViewUtil.setLabelStr(next, lang.format('forgeAttackPlus') + (attrConfigNext?.basicAttack ?? 0));
    arrow.active = !isTop;
    next.active = !isTop;
    if (isTop) now.x = 0;
    row.active = true;
    this.basicContent.destroyAllChildren();
    this.basicContent.addChild(row);
  }
}
