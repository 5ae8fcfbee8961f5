/*
 * Draws one socket and turns presses into calls on its controller, which in turn calls the drawing
 * methods here. The popup sets the look first, as it decides between taps on the cell and a remove
 * button. On each redraw isEmpty has to run before isUnlock and setCanSelect, since the first may
 * hide the empty sign again and the second reads holdsGem. The tap and highlight flags remember
 * the current state so that repeated redraws don't bind or blink twice.
 */
import { showPicture } from '#game/city/cells/cellParts';
import { GemstoneCellCtrl } from '#game/equip/gems/GemstoneCellCtrl';
import { EPlate, showPlate } from '#game/equip/gems/gemLooks';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { blink, stopBlinking } from '#main/core/view/blink';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { ExcelMPlayerTitle } from '#main/tables/hero/ExcelMPlayerTitle';
import { TitlePrivilege } from '#main/tables/hero/ExcelMPlayerTitleExcelData';
import { systemConfigs } from '#main/tables/initConfig';
import { BaseView } from '#main/ui/BaseView';

/** How the inlay popup was opened, as its views count it. */
export enum EInlayLook {
  /** Sockets take taps. */
  Gem = 1,
  /** Sockets have remove buttons. */
  Slot = 2,
}

export class GemstoneCellView extends BaseView {
  readonly ctrl = new GemstoneCellCtrl();
  private look = EInlayLook.Gem;
  private holdsGem = false;
  private takesTaps = false;
  private isHighlighted = false;

  constructor() {
    super();
    // Done in the constructor so that the popup can use the controller as soon as the component is
    // added, without waiting for onLoad.
    this.ctrl.setView(this);
  }

  override onLoad(): void {
    this.listen(Core.message, 'GemstoneCellBeSelected', (_event, tap) =>
      this.ctrl.onSocketTapped(tap.gemstoneId),
    );
  }

  setOpenType(look: EInlayLook): void {
    this.look = look;
    // The button is bound here, so this should be called once for each cell.
    if (look === EInlayLook.Slot) BtnUtil.btnTween(this.getNode('BtnRemove')!, () => this.ctrl.remove());
  }

  isEmpty(empty: boolean): void {
    this.holdsGem = !empty;
    this.setNodeActive(this.getNode('empty'), empty);
    const opensAfter = systemConfigs.Gem_System_Unlock;
    // Until the level that opens gems is passed, the empty sign names that level instead of
    // keeping its own text.
    if (!hasPassed(opensAfter))
      this.setLabelStr(this.getNode('empty'), lang.format('gem_socket_later', opensAfter));
    if (this.look === EInlayLook.Slot) this.setNodeActive(this.getNode('BtnRemove'), !empty);
  }

  /** A closed socket names the title that opens it. */
  isUnlock(open: boolean, slot: number): void {
    this.setNodeActive(this.getNode('lock'), !open);
    if (open) return;
    // The title is looked up by the equipment slot, not by the socket's number. Without a match
    // the name is left empty.
    const title = ExcelMPlayerTitle.Inst.getDataByPrivilege(TitlePrivilege.GemSlot, slot);
    this.setNodeActive(this.getNode('empty'), false);
    this.setLabelStr(this.getNode('lock/Label'), textByKey('morv_common_tips_30', title?.titleName ?? ''));
  }

  setGemstoneIcon(path: string | undefined): void {
    // The family sign is a child of the stone, so hiding the stone hides both and an empty socket
    // needs no setFamily call.
    if (path) showPicture(this.node, 'content/stone', path);
    else this.setNodeActive(this.getNode('content/stone'), false);
  }

  setFamily(path: string): void {
    showPicture(this.node, 'content/stone/family', path);
  }

  setGemstoneDesc(text: string, quality: number): void {
    this.setLabelStr(this.getNode('content/des'), text);
    showPlate(this.node, EPlate.Socket, quality);
  }

  setSelected(on: boolean): void {
    this.setNodeActive(this.getNode('choose'), on);
  }

  setReplaceHighlight(on: boolean): void {
    // Redraws repeat the same value, so only a change starts or stops the blinking.
    if (on === this.isHighlighted) return;
    this.isHighlighted = on;
    if (on) blink(this.node, 140, 0.3);
    else stopBlinking(this.node);
  }

  setCanSelect(): void {
    const takesTaps = this.holdsGem && this.look === EInlayLook.Gem;
    // A socket that goes from one gem to another keeps its handler. Going from a gem to empty
    // clears it, and a later gem binds it again.
    if (takesTaps === this.takesTaps) return;
    this.takesTaps = takesTaps;
    if (takesTaps) BtnUtil.btnTween(this.node, () => this.ctrl.beSelected());
    else BtnUtil.clearEvent(this.node);
  }

  doDestroy(): void {
    // The cell may already be gone when the popup takes its parts down, and then there is no node
    // left to work on.
    if (!this.isValid) return;
    stopBlinking(this.node);
    this.destroy();
  }
}
