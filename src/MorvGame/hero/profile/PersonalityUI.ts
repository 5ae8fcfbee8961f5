/*
 * Builds the avatar pop-up and leaves the decisions to PersonalityCtrl. onLoad binds the tabs and
 * buttons, and start has the controller draw the portrait and fill the list. The cells are clones
 * of one template, each with a controller of its own, and live in the scroll content, which is
 * emptied when the other tab is chosen.
 */
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { showPicture } from '#game/hero/fashion/fashionViews';
import { AvatarItemCtrl } from '#game/hero/profile/AvatarItemCtrl';
import { AvatarItemUI } from '#game/hero/profile/AvatarItemUI';
import type { HeadEntry, PersonalityCtrl } from '#game/hero/profile/PersonalityCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { textByKey } from '#main/lang/textByKey';
import { MPlayerHeadType } from '#main/tables/hero/MPlayerHeadExcelData';
import { BaseView } from '#main/ui/BaseView';
import { closePopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

const TABS = [
  ['bg/tabs/BtnHead', 'information_tips_2', MPlayerHeadType.HeadIcon],
  ['bg/tabs/BtnFrame', 'information_tips_3', MPlayerHeadType.HeadFrame],
] as const;

/** Lets the player choose an avatar and its frame. */
export class PersonalityUI extends BaseView {
  ctrl: PersonalityCtrl;
  private cells: Node;

  override onLoad(): void {
    // The handlers below keep this reference, so the controller must be set before onLoad runs.
    const { ctrl } = this;
    this.cells = this.getScrollContent(this.getNode('bg/scroll'))!;
    this.setLabelStr(this.getNode('bg/title/Label'), textByKey('information_tips_1'));
    for (const [path, caption, type] of TABS) {
      this.setLabelStr(this.getNode(`${path}/Label`), textByKey(caption));
      this.listen(this.getNode(path)!, 'toggle', () => ctrl.updateList(type));
    }
    for (const path of ['MaskBg', 'bg/BtnClose']) BtnUtil.btnClick(this.getNode(path)!, () => ctrl.close());
    TweenUtil.commonLayerPop(this.node);
  }

  override start(): void {
    this.ctrl.viewOnStart();
  }

  /** Pictures are paths in "PropIcon". */
  updateHead(path: string): void {
    showPicture(this.getNode('bg/portrait/Head/icon'), path);
  }

  updateHeadFrame(path: string): void {
    showPicture(this.getNode('bg/portrait/Head/frame'), path);
  }

  removeItem(): void {
    // This also destroys a cell whose request is still out; its controller checks for that when
    // the reply comes.
    this.cells.destroyAllChildren();
  }

  /** `onChosen` runs when the server has accepted the cell's choice. */
  createItem({ id, active }: HeadEntry, type: MPlayerHeadType, onChosen: () => void): void {
    const cell = cloneNode(this.getNode('bg/cell')!);
    const ctrl = new AvatarItemCtrl();
    // The controller gets its data and its view before the cell joins the list, because the cell's
    // start uses both.
    ctrl.setData(id, active, type, onChosen);
    ctrl.setView(cell.addComponent(AvatarItemUI));
    cell.name = id;
    // Shows the clone even if the template itself is kept hidden.
    cell.active = true;
    this.cells.addChild(cell);
  }

  resetChoose(): void {
    // Which cell holds the mark isn't recorded, so it is cleared on all of them.
    for (const cell of this.cells.children) cell.getChildByName('choose')!.active = false;
  }

  override close(): void {
    closePopup(UIID.Personality, this.node);
  }
}
