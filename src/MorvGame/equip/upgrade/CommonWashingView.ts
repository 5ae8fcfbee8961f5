/*
 * Draws the washing dialog and passes its taps to the controller, which calls back to fill it.
 * setCtrl must come before start, because start ends with viewOnStart, and that reveals the cell
 * of either a piece or a gem. For a gem it also creates the reel, which rests on the present text
 * until createList spins it to a new one.
 */
import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import { Toggle } from '#engine/widgets/Toggle';
import { costMarkup } from '#game/city/items/costMarkup';
import { EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import { EquipItemView2 } from '#game/equip/cells/EquipItemView2';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { GemstoneIconView } from '#game/equip/gems/GemstoneIconView';
import { pulse } from '#game/equip/page/pulse';
import type { CommonWashingCtrl } from '#game/equip/upgrade/CommonWashingCtrl';
import { gemRollText, possibleGemTexts } from '#game/equip/upgrade/gemRollTexts';
import { WashingReel } from '#game/equip/upgrade/WashingReel';
import { Core } from '#main/core/Core';
import { Utils } from '#main/core/util/Utils';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { textByKey } from '#main/lang/textByKey';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { BaseView } from '#main/ui/BaseView';
import { RES } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';

const WASH_BUTTON = 'bg/btnNode/washingBtn';
/**
 * Despite its name, the resetBtn node is the button that keeps a roll.
 */
const KEEP_BUTTON = 'bg/btnNode/resetBtn';

/** The washing dialog: the present attributes above a reel that spins to the rolled ones. */
export class CommonWashingView extends BaseView {
  private ctrl: CommonWashingCtrl;
  /** Only for gems. */
  private reel?: WashingReel;

  setCtrl(ctrl: CommonWashingCtrl): void {
    this.ctrl = ctrl;
  }

  override start(): void {
    const { ctrl } = this;
    this.setLabelStr(this.getNode('bg/oldAttr/bg/lab'), textByKey('equip_tips_26'));
    this.setLabelStr(this.getNode('bg/curAttr/bg/lab'), textByKey('equip_tips_27'));
    this.setLabelStr(this.getNode(`${KEEP_BUTTON}/Label`), textByKey('morv_common_tips_23'));
    this.setLabelStr(this.getNode(`${WASH_BUTTON}/Label`), textByKey('morv_common_tips_22'));
    BtnUtil.btnTween(this.getNode('bg/close_btn')!, () => ctrl.close());
    // If skip reports that it cut a spin short, the tap ends there, so the player sees the result
    // before a further tap keeps it. The wash button follows the same rule. Without a reel, taps
    // go straight to the controller.
    BtnUtil.btnTween(this.getNode(KEEP_BUTTON)!, () => this.reel?.skip() || ctrl.resetWashing());
    BtnUtil.btnTween(
      this.getNode(WASH_BUTTON)!,
      () => this.reel?.skip() || ctrl.washing(() => this.createList()),
    );
    BtnUtil.btnClick(this.getNode('bg/wenhao')!, () => ctrl.openHelper());
    TweenUtil.commonLayerPop(this.node);
    // Both lists are heard whichever kind is being washed, so a renewal of the other kind also
    // leads to a redraw.
    for (const list of ['gem_list', 'equipment_list'] as const)
      this.listen(Core.message, list, () => ctrl.onRecordRenewed());
    ctrl.viewOnStart();
  }

  initEquipItem(piece: EquipBackpack): void {
    const cell = this.reveal('bg/EquipItem');
    const { ctrl } = cell.addComponent(EquipItemView2);
    ctrl.setViewType(EShowEquipType.Washing);
    ctrl.setModel(piece);
    // Only a piece needs this text area; for a gem, the reel is built on the same section.
    this.reveal('bg/curAttr/bg2');
  }

  initGemstoneItem(gem: NewGemstoneModel): void {
    // The component has to be added here, before updateGemstoneItem looks it up on the same node.
    this.getNode('bg/GemstoneItem')!.addComponent(GemstoneIconView).ctrl.setViewType(EViewType.Six);
    this.reveal('bg/ToggleNode');
    // Created before the call below, which brings the reel to rest on the gem's present text.
    this.reel = new WashingReel(this.getNode('bg/curAttr')!, possibleGemTexts(gem));
    this.updateGemstoneItem(gem);
  }

  /**
   * Serves both the first drawing and the gem gained by keeping a roll, so the cell swells in both
   * cases.
   */
  updateGemstoneItem(gem: NewGemstoneModel): void {
    const cell = this.reveal('bg/GemstoneItem');
    cell.getComponent(GemstoneIconView)!.ctrl.setModel(gem);
    // The cell hides itself when the only copy is in a socket.
    cell.active = true;
    pulse(cell);
    this.reel?.rest(gemRollText(gem));
  }

  updateTitle(title: string): void {
    this.setLabelStr(this.getNode('bg/title/Label'), title);
  }

  updateOldAttr(...lines: (string | undefined)[]): void {
    this.showLines('bg/oldAttr', lines);
  }

  updateCurAttr(...lines: (string | undefined)[]): void {
    this.showLines('bg/curAttr', lines);
  }

  /** The button that keeps a roll shows while there is one, and for a piece a hint until then. */
  updatePending(isPending: boolean): void {
    this.setNodeActive(this.getNode(KEEP_BUTTON), isPending);
    this.setNodeActive(this.getNode('bg/curAttr/bg2/hint'), !isPending);
  }

  /**
   * Holding exactly the price is enough: 20 held for 20 needed counts as payable. The amount held
   * is shortened for display, but the comparison uses the full number.
   */
  updateCoin(needed: number, held: number): void {
    const text = costMarkup(Utils.propertyNumberToString(held), needed, held >= needed, 3);
    this.setRichTextStr(this.getNode(`${WASH_BUTTON}/Resource01/Number`), text);
  }

  updateIcon(icon: string): void {
    RES.loadImgAsyncIcon(
      `item/${icon}`,
      this.getNode(`${WASH_BUTTON}/Resource01/Icon`)!.getComponent(Sprite),
    );
  }

  /** Spins the reel to the rolled gem. */
  createList(): void {
    // tmpGemModel is set by now, because rollGem stores it before it runs this callback.
    this.reel?.spinTo(gemRollText(this.ctrl.model.tmpGemModel!));
    // With the toggle on, the spin is skipped at once. It has to be started first, so that the
    // reel knows where to end.
    if (this.getNode('bg/ToggleNode/toggle')!.getComponent(Toggle)!.isChecked) this.reel?.skip();
  }

  override close(): void {
    // The dialog is removed in the callback of the closing animation and not before it, or there
    // would be nothing left to animate.
    TweenUtil.commonLayerClose(this.node, () => Core.gui.remove(UIID.Washing));
  }

  /**
   * The path must exist in the prefab, since the node is used without a check.
   */
  private reveal(path: string): Node {
    const node = this.getNode(path)!;
    node.active = true;
    return node;
  }

  /**
   * Goes through both labels whatever the number of lines, so nothing stays from an earlier roll:
   * with one line, lab shows it and lab2 is emptied and hidden.
   */
  private showLines(section: string, lines: readonly (string | undefined)[]): void {
    for (const [i, name] of ['lab', 'lab2'].entries()) {
      const label = this.getNode(`${section}/bg2/layout/${name}`);
      this.setNodeActive(label, !!lines[i]);
      this.setLabelStr(label, lines[i] ?? '');
    }
  }
}
