/*
 * Runs the washing dialog: it obtains a roll, holds it in the model as pending, and puts it in
 * place of the old attributes once the player keeps it. A gem model decides for the gem branch;
 * without one, the piece must be set. setView and setModel have to run before viewOnStart. Washing
 * passes through refusal to rollGem or rollPiece, and keeping goes through keepGem or keepPiece.
 * These four end by updating the model and calling announce, which redraws the dialog and sends
 * the badge messages.
 */
import { canPay, owned } from '#game/city/items/purse';
import { openAttributeHelp } from '#game/equip/merge/openAttributeHelp';
import { CommonWashingModel, type EWashingType } from '#game/equip/upgrade/CommonWashingModel';
import type { CommonWashingView } from '#game/equip/upgrade/CommonWashingView';
import { isRepeatedTap } from '#game/equip/upgrade/isRepeatedTap';
import { gemRolls, pieceRolls } from '#game/equip/upgrade/paidRolls';
import { type Roll, rolledPiece } from '#game/equip/upgrade/rolledPiece';
import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { Core } from '#main/core/Core';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { HttpFunction } from '#main/net/http/HttpFunction';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { GemstoneData } from '#main/player/gems/GemstoneData';
import { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { Morv } from '#main/player/Morv';
import type { GemRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMItem } from '#main/tables/items/ExcelMItem';

/** Washes (rerolls) a gem or a piece, and replaces it with the roll if the player wants. */
export class CommonWashingCtrl {
  model: CommonWashingModel;
  private view: CommonWashingView;

  private get _canWashing(): boolean {
    return canPay(this.model.cost);
  }

  setView(view: CommonWashingView): void {
    this.view = view;
    view.setCtrl(this);
  }

  setModel(washingType: EWashingType, equipModel?: EquipBackpack, gemModel?: NewGemstoneModel): void {
    this.model = new CommonWashingModel(washingType, equipModel, gemModel);
  }

  viewOnStart(): void {
    const { gemModel, equipModel } = this.model;
    this.view.updateTitle(textByIndex(gemModel ? Caption.refineGem : Caption.refineGear));
    if (gemModel) this.view.initGemstoneItem(gemModel);
    else this.view.initEquipItem(equipModel!);
    this.redraw();
  }

  /** The record was fetched again. A newer roll, whose answer was lost, may have taken the place of the one shown. */
  onRecordRenewed(): void {
    // Dropping the shown roll also hides the keep button, so the player can't keep attributes that
    // a newer roll has replaced. The next wash then shows the unseen roll.
    if (this.hasUnseenRoll) this.model.dropRoll();
    this.redraw();
  }

  redraw(): void {
    const { view, model } = this;
    const { id, count } = model.cost;
    view.updateOldAttr(...linesOf(model.gemModel ?? model.equipModel));
    // With no roll pending, linesOf gets undefined and returns an empty list, which hides both
    // lines of the lower section.
    view.updateCurAttr(...linesOf(model.tmpGemModel ?? model.tmpEquipModel));
    view.updatePending(model.isPending);
    view.updateCoin(count, owned(id));
    view.updateIcon(ExcelMItem.Inst.getDataById(id)?.icon ?? '');
  }

  /** `onRolled` runs after a gem's roll. */
  washing(onRolled?: () => void): void {
    if (isRepeatedTap('wash')) return;
    const refusal = this.refusal();
    const { gemModel, equipModel } = this.model;
    if (refusal) Core.gui.toast(textByIndex(refusal));
    else if (gemModel) this.rollGem(gemModel, onRolled);
    else this.rollPiece(equipModel!);
  }

  /** Keeps the pending roll. */
  resetWashing(): void {
    const { model } = this;
    if (!model.isPending || isRepeatedTap('keep')) return;
    if (model.gemModel) this.keepGem(model.gemModel);
    else this.keepPiece(model.equipModel!);
  }

  openHelper(): void {
    const { equipModel, gemModel, washingType } = this.model;
    openAttributeHelp(equipModel, gemModel, washingType);
  }

  close(): void {
    this.view.close();
  }

  /** The last copy can't be washed while it is locked or another plan uses it. */
  private refusal() {
    const { gemModel: gem, equipModel } = this.model;
    const stack = gem ?? equipModel!;
    const isInOtherPlan = gem ? gem.isInlayOther() : equipModel!.isUse;
    // The lock counts only for the last copy: a locked stack of 2 can still be washed, a locked
    // stack of 1 can't.
    if (stack.isLock && stack.count <= 1) return gem ? Caption.gemLocked : Caption.gearLocked;
    if (isInOtherPlan && stack.realCount <= 1) return Caption.inOtherPlan;
    // An unseen roll needs no further payment, so it can be shown even when the player can't
    // afford another one. The lock and the other plan are checked first and still refuse.
    return this._canWashing || this.hasUnseenRoll ? undefined : Caption.notEnoughMaterials;
  }

  private get hasUnseenRoll(): boolean {
    const { gemModel, equipModel } = this.model;
    return !!(gemModel ? gemRolls.unseen(gemModel.uid) : pieceRolls.unseen(equipModel!.uid));
  }

  /**
   * An unseen roll is shown straight away and no request is sent, so the player doesn't pay for a
   * second one before seeing the first. Both ways go through `show`, but the gift counter is told
   * only about rolls that the server has just answered.
   */
  private rollGem({ uid }: NewGemstoneModel, onRolled?: () => void): void {
    const show = (rolled: GemRecord) => {
      gemRolls.markShown(uid, rolled);
      // The raw record stays beside the model built from it, because keepGem hands the record, not
      // the model, to the player's gems.
      this.model.tmpNewData = rolled;
      this.model.tmpGemModel = new NewGemstoneModel(new GemstoneData().init(rolled));
      this.announce();
      // The answer may arrive after the dialog has closed. The model and the badges are updated
      // all the same, but the reel must not be touched then.
      if (this.view.isValid) onRolled?.();
    };
    const unseen = gemRolls.unseen(uid);
    if (unseen) {
      show(unseen);
      return;
    }
    HttpFunction.reqWashingGemstone(uid, '', '', '', ({ gemInfo }) => {
      show(gemInfo);
      SmartGiftPushMgr.Instance.recordGemWashSuccess();
    });
  }

  /**
   * Works like rollGem, except that the new piece is made from the present one and the roll, and
   * there is no callback because a piece has no reel.
   */
  private rollPiece(piece: EquipBackpack): void {
    const show = (roll: Roll) => {
      pieceRolls.markShown(piece.uid, roll);
      this.model.tmpEquipModel = rolledPiece(piece, roll);
      this.announce();
    };
    const unseen = pieceRolls.unseen(piece.uid);
    if (unseen) {
      show(unseen);
      return;
    }
    HttpFunction.reqEquipWashing(piece.uid, ({ beforehandCleaning }) => {
      show(beforehandCleaning);
      SmartGiftPushMgr.Instance.recordEquipBreakthroughSuccess();
    });
  }

  private keepGem({ uid }: NewGemstoneModel): void {
    HttpFunction.reqResetWashingGemstone(uid, '', '', '', ({ gemInfo }) => {
      // The pending record may have been dropped while the request was under way, for example by
      // onRecordRenewed. The record in the answer then takes its place.
      SPlayer.Inst.hGemstones.washingGemstone(uid, this.model.tmpNewData ?? gemInfo);
      // Looked up by the uid in the answer and not by the one washed, so the dialog goes on with
      // the gem that the server names. The gems must have been updated first.
      const gained = Morv.gemSystem.getGemstoneByUid(gemInfo.uid)!;
      this.model.gemModel = gained;
      // Must precede announce, whose redraw would otherwise still show the kept roll as pending.
      this.model.dropRoll();
      if (this.view.isValid) this.view.updateGemstoneItem(gained);
      this.announce();
      LogicFormula.calculateTotalCE(true);
    });
  }

  private keepPiece({ uid }: EquipBackpack): void {
    HttpFunction.reqEquipReturnWashing(uid, ({ equipmentInfo }) => {
      SPlayer.Inst.hEquipments.updateEquipment(equipmentInfo);
      // Fetched again after the update, so that the upper section draws the piece as it is now
      // stored.
      this.model.equipModel = Morv.hEquipSystem.getEquipByUid(uid);
      this.model.dropRoll();
      this.announce();
    });
  }

  private announce(): void {
    // The badge messages go out even if the dialog is gone, since they concern other screens.
    if (this.view.isValid) this.redraw();
    Core.message.dispatchEvent('Update_GemItem_RedPoint');
    Core.message.dispatchEvent('EquipRootBtn');
  }
}

/**
 * Gives at most two lines: a gem has one, and a piece has its descriptions 2 and 3, numbered 1 and
 * 2. A missing description stays empty instead of becoming a bare number, so its label is hidden.
 */
function linesOf(thing: NewGemstoneModel | EquipBackpack | undefined): [string?, string?] {
  if (!thing) return [];
  if (thing instanceof NewGemstoneModel) return [thing.desc];
  const [first, second] = [thing.getDesc(2), thing.getDesc(3)];
  return [first && `1. ${first}`, second && `2. ${second}`];
}
