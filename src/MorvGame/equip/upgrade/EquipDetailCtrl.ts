/*
 * Decides what one card shows for a piece, and wears that piece on request. The view's onLoad
 * calls addEquip and then viewOnLoad, so the view, the model and the two flags must be set before
 * it loads. The parent is the replacement dialog: it is told when the piece has been worn and is
 * closed when the upgrade panel opens. Without a parent, both of those actions do nothing.
 */
import { type EquipItemCtrl, EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import type { EquipDetailView } from '#game/equip/upgrade/EquipDetailView';
import { isRepeatedTap } from '#game/equip/upgrade/isRepeatedTap';
import { openEquipWashing } from '#game/equip/upgrade/openWashing';
import type { ReplaceEquipCtrl } from '#game/equip/upgrade/ReplaceEquipCtrl';
import { ATTRIBUTE_LINES } from '#game/equip/upgrade/WashSheet';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { HttpEquipWear } from '#main/net/requests/HttpEquipPart';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/**
 * Selects the title, and decides together with isShowNow whether the card gets buttons and a power
 * comparison.
 */
export enum ECardIndex {
  Worn = 0,
  /** Also the single card of a tip. */
  Candidate = 1,
}

export interface EquipDetailModel {
  piece: EquipBackpack;
  index: ECardIndex;
}

/** Fills one card of the replacement dialog, and wears its piece. */
export class EquipDetailCtrl {
  /** A tip: no title and no buttons. */
  isShowNow = false;
  /** The player doesn't own the piece yet. */
  notGet = false;
  private view: EquipDetailView;
  private model: EquipDetailModel;
  private parent?: ReplaceEquipCtrl;
  private cell?: EquipItemCtrl;

  setView(view: EquipDetailView): void {
    this.view = view;
    view.setCtrl(this);
  }

  setParentCtrl(parent: ReplaceEquipCtrl): void {
    this.parent = parent;
  }

  setModel(piece: EquipBackpack, index: ECardIndex): void {
    this.model = { piece, index };
  }

  /**
   * Keeps the cell so that close can destroy it. isShowNow is copied here, so a later change of
   * the flag doesn't reach the cell.
   */
  addEquip(cell: EquipItemCtrl): void {
    this.cell = cell;
    cell.isShowNow = this.isShowNow;
    cell.setViewType(EShowEquipType.ReplaceEquip);
    cell.setModel(this.model.piece);
  }

  /** Draws the card. */
  viewOnLoad(): void {
    const { view, isShowNow } = this;
    const { piece, index } = this.model;
    const isCandidate = index === ECardIndex.Candidate;
    // Comes before the name, power and attributes are read, so the card draws what this update
    // leaves in the piece.
    piece.updateData();
    view.updateTitle(isShowNow ? '' : textByKey(isCandidate ? 'equip_tips_41' : 'equip_tips_40'));
    if (isCandidate) view.updateColor();
    view.updateName(piece.name, piece.quality);
    view.updateBase(piece.totalAttackCE, piece.level, piece.quality);
    // The gain is worked out only for a candidate in the dialog; the worn card and a tip leave the
    // comparison alone.
    if (isCandidate && !isShowNow) view.updateChange(LogicFormula.powerGainOf(piece));
    view.updateBaseAttr(piece.getDesc(1) + piece.desc1Add);
    view.updateAddAttrs(this.attributeLines());
    const canForge = hasPassed(systemConfigs.Equipment_Icon_Unlock);
    // Two separate conditions: the worn card and a tip show no buttons at all, while a candidate
    // shows the wear button in any case and the forge button only once the configured level is
    // passed.
    view.updateBtnNodeActive(isCandidate && !isShowNow, canForge);
    view.sockets.show(piece);
  }

  wearEquip(): void {
    const { parent } = this;
    if (!parent || isRepeatedTap('wear')) return;
    const { uid, equipPos } = this.model.piece;
    const { hEquipments } = SPlayer.Inst;
    // Runs as the request's callback. The plan is changed before the parent is told, so the dialog
    // finds the new piece in place when it reacts.
    const worn = () => {
      hEquipments.wearEquipment(uid, equipPos);
      parent.equipWearResultNew();
    };
    C2S.c2h(HttpEquipWear.f(hEquipments.planId, uid, worn));
  }

  /** Opens the upgrade panel's quality tab for this piece. */
  openBreakLayer(): void {
    if (!this.parent) return;
    // Type '3' is the value of ESlotAction.Quality, passed as text.
    const params = { type: '3', pos: 0, uid: this.model.piece.uid };
    openPanel(UIe.Prefab.equipUpgrade, params);
    this.parent.close();
  }

  close(): void {
    // The cell is absent if the view hasn't loaded yet, since addEquip is called from there.
    this.cell?.doDestroy(false);
    this.view.close();
  }

  /** A piece that isn't rolled yet tells how many attributes it will have. */
  private attributeLines(): (string | undefined)[] {
    const { piece } = this.model;
    const lines = ATTRIBUTE_LINES.map((line) => piece.getDesc(line));
    const { additionalAttributes: count = 0, specialInterval = 0 } = piece.attrConfig ?? {};
    // Replaces the first line only when the piece isn't owned, has no first line and is due at
    // least one attribute. With a count of 2 the text says "2-3" if specialInterval is above 0,
    // and 2 otherwise.
    if (this.notGet && !lines[0] && count) {
      lines[0] = lang.format('notGetDesc', { val: specialInterval > 0 ? `${count}-${count + 1}` : count });
    }
    return lines;
  }

  // Nothing calls the members below

  openWashingLayer(): void {
    openEquipWashing(this.model.piece);
    this.parent?.close();
  }
}
