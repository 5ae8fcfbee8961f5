import { wornPiece } from '#game/equip/page/wornPiece';
import type { EquipDetailCtrl } from '#game/equip/upgrade/EquipDetailCtrl';
import type { ReplaceEquipView } from '#game/equip/upgrade/ReplaceEquipView';
import { Core } from '#main/core/Core';
import { EventName } from '#main/core/events/EventName';
import { HttpFunction } from '#main/net/http/HttpFunction';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { UIID } from '#main/ui/UIID';

/** Sets a candidate's card beside the worn piece's, or shows one card as a tip. */
export class ReplaceEquipCtrl {
  /** Shows a single card without buttons. */
  isShowNow = false;
  /** Where that card goes, from the middle of the screen. */
  isShowNowY = 0;
  /** The player doesn't own the piece yet. */
  notGet = false;
  private view: ReplaceEquipView;
  private _model: EquipBackpack;
  private _oldEquipModel?: EquipBackpack;
  private _equipArray: EquipDetailCtrl[] = [];
  private isClosing = false;

  setView(view: ReplaceEquipView): void {
    this.view = view;
    view.setCtrl(this);
  }

  setModel(piece: EquipBackpack): void {
    const worn = wornPiece(piece.equipPos);
    this._model = piece;
    this._oldEquipModel = worn && Morv.hEquipSystem.getEquipByUid(worn.uid);
  }

  setDetailCtrl(card: EquipDetailCtrl): void {
    this._equipArray.push(card);
  }

  viewOnStart(): void {
    if (this.isShowNow) this.view.initEquipDetail2(this._model);
    else this.view.initEquipDetail(this._oldEquipModel, this._model);
  }

  equipWearResultNew(): void {
    Core.message.dispatchEvent('EquipRootBtn');
    Core.message.dispatchEvent('WearEquipSuccess');
    this.close();
  }

  close(): void {
    if (this.isClosing || !this.view.isValid) return;
    this.isClosing = true;
    this.view.playClose(() => {
      for (const card of this._equipArray.splice(0)) card.close();
      Core.gui.remove(this.isShowNow ? UIID.ReplaceEquip2 : UIID.ReplaceEquip);
    });
  }

  // Nothing calls the members below

  /** Like `equipWearResultNew`, but takes the worn pieces from the server instead of the local record. */
  equipWearResult(): void {
    const changed = [this._model.uid, this._oldEquipModel?.uid];
    HttpFunction.getEquipList((equipment) => {
      SPlayer.Inst.hEquipments.initEquipmentList(equipment);
      Morv.hEquipSystem.initAllEquipData();
      Morv.hEquipSystem.initInGameStart();
      Core.message.dispatchEvent('UpdateEquip', changed);
      Core.message.dispatchEvent(EventName.updateWearEquipResult, this._model.equipPos);
      this.equipWearResultNew();
    });
  }
}
