/*
 * Runs the panel where the player levels a slot, washes a piece or raises its quality. The
 * handlers that send a request look up the current piece and stop on a repeated tap, and their
 * replies lead back to `redraw`. That method draws the anvil, the open tab's sheet and the badges
 * from current data. Between calls the panel keeps the open tab, the selected slot and the pending
 * roll, which must be dropped once it no longer fits the piece on show.
 */
import type { Node } from '#engine/Node';
import type { Toggle } from '#engine/widgets/Toggle';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { canPay, demandPayment, owned } from '#game/city/items/purse';
import { EquipItemView2 } from '#game/equip/cells/EquipItemView2';
import { openAttributeHelp } from '#game/equip/merge/openAttributeHelp';
import { ESlotView, type SingleEquipCtrl } from '#game/equip/page/SingleEquipCtrl';
import { SingleEquipView } from '#game/equip/page/SingleEquipView';
import { anySlotWaits, ESlotAction } from '#game/equip/page/slotBadges';
import { announceAttack } from '#game/equip/page/upgradeAllSlots';
import { wornPiece } from '#game/equip/page/wornPiece';
import type { Anvil } from '#game/equip/upgrade/Anvil';
import {
  highestLevel,
  materialOf,
  nextLevel,
  qualityCost,
  shards,
  washCost,
} from '#game/equip/upgrade/costs';
import { isRepeatedTap } from '#game/equip/upgrade/isRepeatedTap';
import type { LevelSheet } from '#game/equip/upgrade/LevelSheet';
import { pieceRolls } from '#game/equip/upgrade/paidRolls';
import type { QualitySheet } from '#game/equip/upgrade/QualitySheet';
import { type Roll, rolledPiece } from '#game/equip/upgrade/rolledPiece';
import type { WashSheet } from '#game/equip/upgrade/WashSheet';
import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { CoinOfferKind } from '#game/shop/coinOffer';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { HttpFunction } from '#main/net/http/HttpFunction';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { EquipType } from '#main/player/equipment/EquipConst';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import type { EquipmentRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * All fields are optional: without them the panel opens tab '1' with the head slot selected.
 */
export interface EquipUpgradeParams {
  /** The tab to open, an `ESlotAction`. */
  type?: '1' | '2' | '3';
  /** The slot to select. */
  pos?: number;
  /** Works on this piece alone instead of the worn ones. */
  uid?: string;
}

const { Upgrade, Wash, Quality } = ESlotAction;

/** The forge: raises a slot's level, washes (rerolls) a piece's attributes, and raises its quality. */
export class EquipUpgradeCmpt extends UICmpt {
  declare _params: EquipUpgradeParams | null;
  tabs: Toggle[] = [];
  tabBadges: Node[] = [];
  slotRow: Node;
  slotToggles: Toggle[] = [];
  slotNodes: Node[] = [];
  /** Replaces the slot row when the panel works on one piece. */
  pieceCell: Node;
  anvil: Anvil;
  levelSheet: LevelSheet;
  washSheet: WashSheet;
  qualitySheet: QualitySheet;
  /** Checked: a tap climbs as many levels as the player can pay for. */
  toggle: Toggle;
  enhanceButton: Node;
  washButton: Node;
  qualityButton: Node;

  /** The selected slot. */
  choose: number = EquipType.Head;
  /** The roll that waits for the player to keep it. */
  beforehandCleaning?: Roll;
  private tab = Upgrade;
  private _ctrls: SingleEquipCtrl[] = [];

  /** Looked up on every read, because replies replace the piece. */
  get equipModel(): EquipBackpack | undefined {
    // A uid wins over the selected slot, so `choose` doesn't affect the lookup for a single piece.
    // Callers have to expect undefined, as the uid or the slot may yield no piece.
    const uid = this._params?.uid;
    return uid ? Morv.hEquipSystem.getEquipByUid(uid) : wornPiece(this.choose);
  }

  private get isSinglePiece(): boolean {
    return !!this._params?.uid;
  }

  override onLoad(): void {
    this.slotRow.active = !this.isSinglePiece;
    // Slots count from 1, so the node at index 0 becomes slot 1. For a single piece `_ctrls` stays
    // empty, and the loops over it do nothing.
    if (!this.isSinglePiece) this._ctrls = this.slotNodes.map((node, i) => equipNode(node, i + 1));
    else if (this.equipModel) {
      this.pieceCell.addComponent(EquipItemView2).ctrl.setModel(this.equipModel);
      this.pieceCell.active = true;
    }
  }

  override start(): void {
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.item_modified);
    this.listen(Core.message, 'UpdateEquipRed', this.updateRed);
    this.listen(Core.message, 'equipment_list', this.onListRenewed);
    this.show();
  }

  show(): void {
    const { type = '1', pos } = this._params ?? {};
    this.choose = pos || this.choose;
    // Levels are requested by slot, not by uid, so this tab is hidden when the panel works on one
    // piece.
    this.tabs[0].node.active = !this.isSinglePiece;
    // Only marks the toggles: type '2' marks the one at index 1. The drawing is left to
    // `changePanle` below.
    this.tabs[Number(type) - 1].setSilently(true);
    this.slotToggles[this.choose - 1].setSilently(true);
    this.changePanle(null, type);
  }

  changePanle(_event: unknown, tab: string): void {
    this.tab = Number(tab);
    this.levelSheet.node.active = this.tab === Upgrade;
    this.washSheet.node.active = this.tab === Wash;
    this.qualitySheet.node.active = this.tab === Quality;
    this.redraw();
  }

  onTapToggle(_event: unknown, slot: string): void {
    // The roll belongs to the piece in the former slot and would otherwise be previewed on the new
    // one. A tap on the slot already selected leaves it in place.
    if (Number(slot) !== this.choose) this.beforehandCleaning = undefined;
    this.choose = Number(slot);
    this.redraw();
  }

  /**
   * A change in items can make a price payable or not, so the buttons and price texts have to be
   * drawn again, not just the purse.
   */
  item_modified(): void {
    this.redraw();
  }

  updateRed(): void {
    if (this.isSinglePiece) return;
    for (const [i, badge] of this.tabBadges.entries()) badge.active = anySlotWaits(i + 1);
    for (const ctrl of this._ctrls) ctrl.setRed(this.tab);
  }

  redraw(): void {
    const piece = this.equipModel;
    // A reply may arrive after the panel is gone, and a slot may hold no piece. In both cases
    // nothing is drawn, and the sheets keep their last content.
    if (!this.isValid || !piece) return;
    this.anvil.showPiece(piece);
    this.anvil.showPurse(this.tab === Upgrade ? Item.coins : Item.shards);
    if (this.tab === Upgrade) this.showPanel1(piece);
    else if (this.tab === Wash) this.showPanel2(piece);
    else this.showPanel3(piece);
    this.updateRed();
  }

  private showPanel1(piece: EquipBackpack): void {
    const highest = highestLevel(piece);
    // With the toggle checked this previews the highest level the player can pay for. If there is
    // none, it falls back to the next level, so that a price still appears beside the grey button.
    this.levelSheet.show(piece, (this.toggle.isChecked && highest) || nextLevel(piece));
    Utils.setGray(this.enhanceButton, !highest);
  }

  private showPanel2(piece: EquipBackpack): void {
    SPlayer.Inst.hEquipments.setEquipCleanedLocal(piece.uid);
    // Without a pending roll the second argument is undefined, and the sheet shows its hint in
    // place of a preview.
    this.washSheet.show(piece, this.beforehandCleaning && rolledPiece(piece, this.beforehandCleaning));
    // An unseen roll keeps the button lit even without enough shards, because `onTapClean` shows
    // such a roll before it asks for payment.
    Utils.setGray(this.washButton, !pieceRolls.unseen(piece.uid) && !canPay(shards(washCost(piece))));
  }

  private showPanel3(piece: EquipBackpack): void {
    SPlayer.Inst.hEquipments.setEquipShengpinLocal(piece.uid);
    this.qualitySheet.show(piece);
    Utils.setGray(this.qualityButton, !canPay(shards(qualityCost(piece))));
  }

  /** The record was fetched again, on a new day or after a lost reply. */
  private onListRenewed(): void {
    for (const ctrl of this._ctrls) ctrl.wearEquip();
    // A newer roll, whose answer was lost, has taken the place of the one shown.
    if (this.equipModel && pieceRolls.unseen(this.equipModel.uid)) this.beforehandCleaning = undefined;
    this.redraw();
  }

  // Level

  onTapUpgrade(): void {
    const piece = this.equipModel;
    const isClimb = this.toggle.isChecked;
    // The repeated tap is ruled out before the price check, which can open an offer or a notice of
    // missing items. A climb without a payable level just ends here, without such a notice.
    if (!piece || isRepeatedTap('upgrade') || !(isClimb ? highestLevel(piece) : demandLevelPrice(piece)))
      return;
    // Level and attack are noted before the request, as the reply's handler measures the gain
    // against them.
    const { level, equipPos: slot } = piece;
    const oldAttack = LogicFormula.calculateTotalAttack();
    const raised = () => {
      this.celebrate();
      announceAttack(oldAttack);
      // From level 12 to 15 this records 3. The lower bound records 1 even if `piece` still reads
      // its old level.
      SmartGiftPushMgr.Instance.recordEquipUpgradeSuccess(Math.max(piece.level - level, 1));
      if (!isClimb) Core.message.dispatchEvent('CloseGuide');
    };
    if (isClimb) HttpFunction.reqUpgradeMaxEquip(String(slot), raised);
    else HttpFunction.reqUpgradeEquip(slot, raised);
  }

  // Washing

  onTapClean(): void {
    const piece = this.equipModel;
    if (!piece || isRepeatedTap('wash')) return;
    const unseen = pieceRolls.unseen(piece.uid);
    // Must come before the payment: this roll already exists, so the tap reveals it and doesn't
    // buy another.
    if (unseen) {
      this.showRoll(piece.uid, unseen);
      return;
    }
    if (!demandPayment(shards(washCost(piece)))) return;
    SPlayer.Inst.hEquipments.setEquipCleaned(piece.uid);
    HttpFunction.reqEquipWashing(piece.uid, ({ beforehandCleaning }) => {
      this.showRoll(piece.uid, beforehandCleaning);
      SmartGiftPushMgr.Instance.recordEquipBreakthroughSuccess();
    });
  }

  private showRoll(uid: string, roll: Roll): void {
    // Marked before `celebrate`, whose redraw asks `unseen` again to colour the wash button.
    pieceRolls.markShown(uid, roll);
    // The player may have chosen another slot meanwhile.
    if (this.equipModel?.uid === uid) this.beforehandCleaning = roll;
    this.celebrate();
  }

  onTapSure(): void {
    const piece = this.equipModel;
    const roll = this.beforehandCleaning;
    if (!piece || !roll || isRepeatedTap('keep')) return;
    // The lock was closed over a roll that was made, and paid, without it.
    if (piece.cleanLock && !roll.specialAttribute.isLock) {
      Core.gui.toast(lang.format('forgeLockedOver'));
      return;
    }
    HttpFunction.reqEquipReturnWashing(piece.uid, ({ equipmentInfo }) => this.replacePiece(equipmentInfo));
  }

  onTapLock(): void {
    const piece = this.equipModel;
    // Undefined means that the piece has no lock, and the sheet hides the button. An open lock
    // must pass this test, so a plain check for a falsy value would prevent closing it.
    if (piece?.cleanLock === undefined || isRepeatedTap('lock')) return;
    HttpFunction.reqEquipWashingLock(piece.uid, () => {
      const { hEquipments } = SPlayer.Inst;
      const special = hEquipments.equipmentList.get(piece.uid)?.specialAttribute;
      // The reply's content isn't used: the flag is flipped in the local record, 1 to 0 and
      // anything else to 1. This has to precede `updateEquipment2` and the redraw, which work from
      // that record.
      if (special) special.isLock = special.isLock === 1 ? 0 : 1;
      hEquipments.updateEquipment2(piece.uid);
      this.redraw();
    });
  }

  // Quality

  onTapShengpin(): void {
    const piece = this.equipModel;
    // The tests run from left to right, so a repeated tap can't trigger the payment check a second
    // time.
    if (!piece || isRepeatedTap('quality') || !demandPayment(shards(qualityCost(piece)))) return;
    SPlayer.Inst.hEquipments.setEquipShengpin(piece.uid);
    HttpFunction.reqEquipUpdateQuality(piece.uid, ({ equipmentInfo }) => {
      this.replacePiece(equipmentInfo);
      SmartGiftPushMgr.Instance.recordEquipBreakthroughSuccess();
    });
  }

  openHelper(): void {
    const piece = this.equipModel;
    if (piece) openAttributeHelp(piece, undefined, 0);
  }

  override doClose(): void {
    Core.message.dispatchEvent('UpdateEquipRed2');
    super.doClose();
  }

  /**
   * Ends both a kept roll and a raised quality. The record is stored and the roll dropped before
   * `celebrate` redraws; otherwise the old roll would be previewed against the renewed piece.
   */
  private replacePiece(record: EquipmentRecord): void {
    SPlayer.Inst.hEquipments.updateEquipment(record);
    this.beforehandCleaning = undefined;
    this.celebrate();
  }

  private celebrate(): void {
    this.redraw();
    // `redraw` checks for a closed panel only for itself, so the anvil needs its own check when a
    // reply comes late.
    if (this.isValid) this.anvil.strike();
  }
}

function equipNode(node: Node, slot: number): SingleEquipCtrl {
  const { ctrl } = node.addComponent(SingleEquipView);
  ctrl.setViewType(ESlotView.UpgradePanel);
  ctrl.setEquipType(slot);
  return ctrl;
}

/** Like `demandPayment`, for the next level. Missing coins are offered for an ad first. */
function demandLevelPrice(piece: EquipBackpack): boolean {
  const { coins, material } = nextLevel(piece);
  const materialId = materialOf(piece.equipPos);
  // Coins are checked first, so a player short of both hears only about coins. With 400 coins and
  // no material against a price of 500 and 3, the material isn't looked at.
  if (owned(Item.coins) < coins) {
    // The lack notice is the fallback for when the callback reports that no offer was shown. The
    // result is false either way, so the upgrade takes another tap.
    ShopManager.Instance.checkCoinAd(CoinOfferKind.Shortage, (shown) => shown || showLack(Item.coins));
    return false;
  }
  if (owned(materialId) >= material) return true;
  showLack(materialId);
  return false;
}

function showLack(itemId: string): void {
  ItemSourceHelper.showItemLack(itemId);
  SmartGiftPushMgr.Instance.recordEquipLack();
}
