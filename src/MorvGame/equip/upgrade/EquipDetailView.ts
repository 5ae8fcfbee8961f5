/*
 * Writes a piece's values into the nodes of one card and leaves the choice of what to show to the
 * controller. setCtrl has to run before onLoad, which sets the fixed texts and the buttons, hands
 * the item cell to the controller and then lets it draw the card through the update methods. These
 * reach their labels by path.
 */
import { Sprite } from '#engine/widgets/Sprite';
import { EquipItemView2 } from '#game/equip/cells/EquipItemView2';
import { SocketRow } from '#game/equip/page/SocketRow';
import type { EquipDetailCtrl } from '#game/equip/upgrade/EquipDetailCtrl';
import { qualityName, qualityTextColor } from '#game/equip/upgrade/qualityTexts';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { textByKey } from '#main/lang/textByKey';
import { EEquipQualityColor, EEquipQualityLineColor, EQuality } from '#main/player/items/quality';
import { BaseView } from '#main/ui/BaseView';
import { RES } from '#main/ui/RES';

/** The card of one piece: name, values, attributes, sockets and buttons. */
export class EquipDetailView extends BaseView {
  private ctrl: EquipDetailCtrl;

  /**
   * Makes a new SocketRow at each read, so nothing set on one is found on the next.
   */
  get sockets(): SocketRow {
    return new SocketRow(this.getNode('Layout/Top/nameLayout/Gemstone')!);
  }

  setCtrl(ctrl: EquipDetailCtrl): void {
    this.ctrl = ctrl;
  }

  override onLoad(): void {
    const { ctrl } = this;
    this.write('Layout/baseAttr/img/equipName', textByKey('equip_tips_21'));
    this.write('Layout/addAttr/img/equipName', textByKey('equip_tips_22'));
    this.write('Layout/btnNode/wearBtn/TitleLabel', textByKey('morv_common_tips_40'));
    BtnUtil.btnTween(this.getNode('Layout/btnNode/wearBtn')!, () => ctrl.wearEquip());
    // Although the node is called washingBtn, it opens the upgrade panel's quality tab.
    BtnUtil.btnTween(this.getNode('Layout/btnNode/washingBtn')!, () => ctrl.openBreakLayer());
    const cell = this.getNode('Layout/Top/EquipItem')!.addComponent(EquipItemView2).ctrl;
    // This gives the cell its piece, so it has to come before getQuality is asked for the
    // background: quality 3 loads equipInfoBg_3.
    ctrl.addEquip(cell);
    RES.loadImgAsyncIcon(
      `equipmentKuang/equipInfoBg_${cell.getQuality()}`,
      this.getNode('Layout')!.getComponent(Sprite),
    );
    // Comes last, when the cell and the buttons are set up.
    ctrl.viewOnLoad();
  }

  /**
   * An empty title hides the node, which is how a tip goes without one.
   */
  updateTitle(title: string): void {
    this.write('title', title);
    this.setNodeActive(this.getNode('title'), !!title);
  }

  /** Colours the candidate's title. */
  updateColor(): void {
    // The colour is fixed and doesn't follow the quality of the piece.
    this.colorByQuality('title', EQuality.Green);
  }

  updateName(name: string, quality: number): void {
    this.write('Layout/Top/nameLayout/equipName', name);
    this.colorByQuality('Layout/Top/nameLayout/equipName', quality);
  }

  /**
   * The node names don't match their contents: the power goes to unknowValue, while
   * combatPower/value carries the name of the quality.
   */
  updateBase(combatValue: number, level: number, quality: number): void {
    this.write('Layout/Top/unknowValue', combatValue);
    this.write('Layout/Top/levelBg/value', level);
    this.write('Layout/Top/combatPower/value', qualityName(quality));
    this.setLabelColor(this.getNode('Layout/Top/combatPower/value'), qualityTextColor(quality));
  }

  /** Shows how much more or less power the candidate has than the worn piece. */
  updateChange(change: number): void {
    this.setNodeActive(this.getNode('Layout/Top/better'), change > 0);
    this.setNodeActive(this.getNode('Layout/Top/worse'), change < 0);
    // A gain of 120 reads "+120" under `better`, and a loss of 35 reads "-35" under `worse`, with
    // the number's own sign. At 0 both nodes are hidden, so the 0 written under `worse` isn't
    // seen.
    this.write(`Layout/Top/${change > 0 ? 'better' : 'worse'}/value`, change > 0 ? `+${change}` : change);
  }

  updateBaseAttr(text: string): void {
    this.write('Layout/baseAttr/bg/lab1', text);
  }

  /** The section shows only if there is a first line. */
  updateAddAttrs(lines: readonly (string | undefined)[]): void {
    this.setNodeActive(this.getNode('Layout/addAttr'), !!lines[0]);
    for (const [i, line] of lines.entries()) {
      // Labels count from 1, so index 0 fills lab1. Each is hidden on its own: if the second of
      // three lines is missing, lab1 and lab3 stay.
      const label = this.getNode(`Layout/addAttr/bg/lab${i + 1}`);
      this.setNodeActive(label, !!line);
      this.setLabelStr(label, line ?? '');
    }
  }

  /**
   * washingBtn lies inside btnNode, so it is hidden along with it even when canForge is true.
   */
  updateBtnNodeActive(visible: boolean, canForge: boolean): void {
    this.setNodeActive(this.getNode('Layout/btnNode'), visible);
    this.setNodeActive(this.getNode('Layout/btnNode/washingBtn'), canForge);
  }

  private write(path: string, text: string | number): void {
    this.setLabelStr(this.getNode(path), text);
  }

  /**
   * The text and line colours come from two tables indexed by the same quality, so a new quality
   * needs an entry in both.
   */
  private colorByQuality(path: string, quality: number): void {
    const label = this.getNode(path)!;
    ViewUtil.setLabelColor(label, EEquipQualityColor[quality]);
    ViewUtil.setLabelLineColor(label, EEquipQualityLineColor[quality]);
  }
}
