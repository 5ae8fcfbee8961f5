/*
 * Draws a reward cell in start from the id, optional uid and count that the setters store. The
 * setters don't redraw anything, so they have to be called before start. The table row gives the
 * quality, the grade and a fallback icon, while findPiece gives the model behind the piece's own
 * icon and the card that a touch opens. An id without a row leaves just the count drawn.
 */
import { Component } from '#engine/Component';
import { gameEvents } from '#engine/EventBus';
import type { Touch } from '#engine/Touch';
import { framePath, showPicture, showQualityEffect } from '#game/city/cells/cellParts';
import { equipIconPath } from '#game/equip/cells/equipRules';
import { openEquipTip } from '#game/equip/upgrade/openReplaceEquip';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { textByKey } from '#main/lang/textByKey';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import { Morv } from '#main/player/Morv';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';

/** A piece of equipment as a reward; pressing it shows its card. Set its id and count before it is shown. */
export class EquipItemView extends Component {
  private id = 0;
  private uid: string | undefined;
  private count = 0;

  setEquipId(id: string | number, uid?: string): void {
    this.id = Number(id);
    this.uid = uid;
  }

  setCount(count: number): void {
    this.count = count;
  }

  override start(): void {
    const { node, count } = this;
    // A count of 0 or less blanks the label and hides its background.
    this.write('Item/count', count > 0 ? count : '');
    node.getChildByPath('Item/countBg')!.active = count > 0;
    const row = ExcelEquipment.Inst.getEquipmentDataById(this.id);
    if (!row) return;
    const piece = this.findPiece();
    showPicture(node, 'Item/Frame', piece ? equipIconPath(piece) : row.getIconSprite());
    showPicture(node, 'Item/quality', framePath(row.equipQuality));
    showQualityEffect(node, row.equipQuality);
    // When the uid finds no piece, the cell keeps the row's icon and quality but gets no grade and
    // opens no card.
    if (!piece) return;
    this.write('Item/grade', textByKey('label_grade', row.grade));
    BtnUtil.clearEvent(node);
    node.on('touch-start', (touch: Touch) => {
      gameEvents.emit('onCommonEquipTipsShow', node);
      openEquipTip(piece, touch.y);
    });
  }

  /** Without a uid, the piece isn't owned yet and has no attributes. */
  private findPiece(): EquipBackpack | undefined {
    if (this.uid) return Morv.hEquipSystem.getEquipByUid(this.uid);
    // With a count of 0 the label stays blank, yet the model is built with a count of 1.
    return new EquipBackpack().initData(new HEquipmentSingleData({ id: this.id, count: this.count || 1 }));
  }

  private write(path: string, text: string | number): void {
    ViewUtil.setLabelStr(this.node.getChildByPath(path)!, text);
  }
}
