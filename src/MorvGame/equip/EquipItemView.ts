/*
 * Draws a reward's count, grade, frame, icon and sparkles from its table row and binds the item's
 * info to the node. The setters only store their values and `start` reads them once, so a later
 * call changes nothing on the screen.
 */
import { showPicture, showQualityEffect } from '#game/city/cells/cellParts';
import { showItemInfo } from '#game/city/tips/pressTips';
import { textByKey } from '#main/lang/textByKey';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';
import { BaseView } from '#main/ui/BaseView';

/** A piece of equipment as a reward. Set its id and count before its first frame. */
export class EquipItemView extends BaseView {
  private id = '';
  private uid: string | undefined;
  private count = 0;

  setEquipId(id: string | number, uid?: string): void {
    this.id = String(id);
    this.uid = uid;
  }

  setCount(count: number): void {
    this.count = count;
  }

  override start(): void {
    const { node } = this;
    // A count of 0 leaves the label blank. This comes before the row is looked up, so an unknown
    // id still gets its count.
    this.setLabelStr(this.getNode('Item/count'), this.count || '');
    const row = ExcelEquipment.Inst.getEquipmentDataById(Number(this.id));
    if (!row) return;
    this.setLabelStr(this.getNode('Item/grade'), textByKey('label_grade', row.grade));
    showPicture(node, '', row.getQualityKuangSprite());
    showPicture(node, 'Item/icon', row.getIconSprite());
    showQualityEffect(node, row.equipQuality);
    showItemInfo(node, this.id);
  }
}
