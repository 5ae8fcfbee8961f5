/*
 * Draws the inlay popup and passes its input to the controller, which decides what is shown. The
 * layout follows openType: one has a gem card and a wear button, the other has removable gems and
 * a mask that closes the popup. onLoad registers the sockets and costs, finds the buttons,
 * subscribes to messages and only then asks the controller for the first draw. Later messages lead
 * back to the controller, which calls the update methods here again.
 */
import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import { showPicture } from '#game/city/cells/cellParts';
import { equipIconPath } from '#game/equip/cells/equipRules';
import { toggleEquipLock } from '#game/equip/cells/locks';
import { CommonMosaicDetailCtrl } from '#game/equip/gems/CommonMosaicDetailCtrl';
import { EInlayLook, GemstoneCellView } from '#game/equip/gems/GemstoneCellView';
import { EPlate, showGemCard, showPlate, writeInQuality } from '#game/equip/gems/gemLooks';
import { ResourceDemandView } from '#game/equip/merge/ResourceDemandView';
import { SocketRow } from '#game/equip/page/SocketRow';
import { ATTRIBUTE_LINES } from '#game/equip/upgrade/WashSheet';
import { Core } from '#main/core/Core';
import { Utils } from '#main/core/util/Utils';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { blink, stopBlinking } from '#main/core/view/blink';
import { textByKey } from '#main/lang/textByKey';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { GEM_SOCKETS } from '#main/player/equipment/EquipConst';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { BaseView } from '#main/ui/BaseView';
import { RES } from '#main/ui/RES';

const COSTS = 'bg/upgradeNode/levelUpNode';
const WEAR_BUTTON = 'bg/left/btnNode/wearBtn';
/**
 * Each of these messages makes the controller look its gem up again and then redraw or close.
 */
const RECORD_CHANGES = ['UpdateGem', 'UpdateEquip', 'updateBag', 'gem_list', 'equipment_list'] as const;

/** The inlay popup, in both of its layouts. */
export class CommonMosaicDetailView extends BaseView {
  readonly ctrl = new CommonMosaicDetailCtrl();
  /** Set it before the view loads. */
  openType = EInlayLook.Gem;
  private washButton: Node;
  private upgradeButton: Node;

  override onLoad(): void {
    const { ctrl } = this;
    // Comes first because the controller reaches its view through this field in nearly all its
    // methods.
    ctrl.setView(this);
    // The order of registration matters: the controller treats the first cell as socket 1, the
    // second as socket 2 and so on.
    for (const socket of GEM_SOCKETS) {
      const cell = this.getNode(`bg/attrNode/new/cell${socket}`)!.addComponent(GemstoneCellView);
      cell.setOpenType(this.openType);
      ctrl.setGemstoneCtrl(cell.ctrl);
    }
    // Resource01 has to be registered first, since the controller writes coins to its first cost
    // and the material to its second.
    for (const name of ['Resource01', 'Resource02']) {
      ctrl.setResourceCtrl(this.getNode(`${COSTS}/${name}`)!.addComponent(ResourceDemandView).ctrl);
    }
    // Has to run before viewOnLoad, which already shows, hides and greys the two buttons found
    // here.
    this.bindButtons();
    this.listen(Core.message, 'GemstoneCellBeSelected', (_event, tap) =>
      ctrl.onSocketTapped(tap.gemstoneId, tap.cellIdx),
    );
    this.listen(Core.message, 'MosaicGemstoneChanged', () => ctrl.updateMosaicGemstone());
    // A lock change repaints just the icon; the rest of the popup doesn't depend on it.
    this.listen(Core.message, 'LockEquipChanged', this.setEquipLockIcon);
    for (const event of RECORD_CHANGES) this.listen(Core.message, event, () => ctrl.onRecordChanged());
    ctrl.viewOnLoad();
  }

  /**
   * Also covers a popup that is destroyed without closeSelf, so that the gui doesn't keep a
   * reference to a dead view.
   */
  override onDestroy(): void {
    this.ctrl.leaveGuiSlot();
  }

  doDestroy(): void {
    this.destroy();
  }

  // The worn piece

  getEquipModel(): EquipBackpack | undefined {
    return this.ctrl.piece;
  }

  setEquipItem(piece: EquipBackpack): void {
    this.setTitle(piece.name, piece.quality);
    this.updateBaseAttr(piece.baseAttack, piece.addAttack);
    this.updateLevel(piece.level);
    this.updateAtk(piece.totalAttack);
    this.updateAddAttrs(ATTRIBUTE_LINES.map((line) => piece.getDesc(line)));
    this.setEquipBg(piece.quality);
    this.setEquipIcon(equipIconPath(piece));
    this.setEquipLockIcon();
  }

  setTitle(name: string, quality: number): void {
    writeInQuality(this.getNode('bg/top/nameLayout/equipName'), name, quality);
  }

  updateBaseAttr(base: number, enhanced: number): void {
    this.setLabelStr(this.getNode('bg/top/baseAttr/lab1'), textByKey('attackBase', base));
    this.setLabelStr(this.getNode('bg/top/baseAttr/lab2'), textByKey('attackAdd', enhanced));
  }

  updateLevel(level: number): void {
    this.setLabelStr(this.getNode('bg/top/levelBg/value'), textByKey('castle_book_tips_20', level));
  }

  updateAtk(attack: number): void {
    this.setLabelStr(this.getNode('bg/top/unknowValue'), attack);
  }

  updateAddAttrs(lines: readonly (string | undefined)[]): void {
    // The whole block is hidden when no line has text. Otherwise a missing line is blanked: for a
    // text followed by undefined, lab1 shows the text and lab2 is emptied.
    this.setNodeActive(this.getNode('bg/top/addAttr'), lines.some(Boolean));
    for (const [i, text] of lines.entries())
      this.setLabelStr(this.getNode(`bg/top/addAttr/lab${i + 1}`), text ?? '');
  }

  setEquipBg(quality: number): void {
    showPlate(this.getNode('bg/top'), EPlate.Piece, quality);
  }

  setEquipIcon(path: string): void {
    showPicture(this.node, 'bg/top/equipIcon', path);
  }

  setEquipLockIcon(): void {
    // Reads the worn piece itself, so the lock message can trigger it without a payload. With no
    // piece the open lock is shown.
    const picture = this.getEquipModel()?.isLock ? 'Equip/Locked' : 'Equip/Unlock';
    RES.loadImgUiAsync(picture, this.getNode('bg/top/nameLayout/lock')?.getComponent(Sprite));
  }

  lockEquip(piece: EquipBackpack | undefined): void {
    // The icon doesn't change here. toggleEquipLock sends the request, and its reply dispatches
    // LockEquipChanged, which repaints the lock.
    if (piece) toggleEquipLock(piece.uid);
  }

  updateInlaidGemstones(piece: EquipBackpack): void {
    new SocketRow(this.getNode('bg/top/nameLayout/Gemstone')!).show(piece);
  }

  // The gem

  initGemstone(gem: NewGemstoneModel): void {
    showGemCard(this.getNode('bg/left')!, gem);
  }

  /** Shows or hides the prompt to pick a socket. */
  showTipsTween(on = true): void {
    const tips = this.getNode('bg/tips')!;
    // Each redraw calls this, so an unchanged state returns early and a running blink isn't
    // started a second time.
    if (tips.active === on) return;
    tips.active = on;
    if (on) blink(tips, 170, 0.5);
    else stopBlinking(tips);
  }

  // Buttons

  updateBtnState(canWash: boolean, gem: NewGemstoneModel | undefined): void {
    this.washButton.active = canWash;
    this.updateMosaicBtn(!!gem);
  }

  updateMosaicBtn(on: boolean): void {
    // The wear button is bound only in the gem layout, so the other one leaves it alone.
    if (this.openType === EInlayLook.Gem) this.setNodeActive(this.getNode(WEAR_BUTTON), on);
  }

  getWearBtnActive(): boolean {
    // The controller accepts a tap as a replacement only while this is true. A layout without the
    // button gives false.
    return !!this.node.getChildByPath(WEAR_BUTTON)?.active;
  }

  updateUpgradeBtn(visible: boolean): void {
    this.upgradeButton.active = visible;
  }

  /** Greys the button while the player can't pay. */
  dimUpgrade(isDim: boolean): void {
    Utils.setGray(this.upgradeButton, isDim);
  }

  /** Says why the upgrade button is missing. Gems come later than upgrades, so their look has no such line. */
  showUpgradeLock(text: string): void {
    const line = this.node.getChildByPath('bg/attrNode/Btns/upgradeLock');
    // An empty text hides the line, which is how the controller reports that upgrades are open.
    if (line) line.active = !!text;
    this.setLabelStr(line, text);
  }

  updateUpgradeRed(on: boolean): void {
    this.setNodeActive(this.upgradeButton.getChildByName('RedPoint'), on);
  }

  /** The notice takes the place of the costs. */
  updateMaxLevelTips(isMax: boolean): void {
    this.setNodeActive(this.getNode('bg/upgradeNode/maxLevelTips'), isMax);
    // In the gem layout the upgrade button is a child of this node, so it disappears together with
    // the costs.
    this.setNodeActive(this.getNode(COSTS), !isMax);
  }

  /**
   * Finds the buttons at the paths of the current layout. openType has to be final by now, because
   * the paths and the bindings aren't chosen again.
   */
  private bindButtons(): void {
    const { ctrl } = this;
    const hasGem = this.openType === EInlayLook.Gem;
    this.washButton = this.getNode(hasGem ? 'bg/left/btnNode/wasingBtn' : 'bg/attrNode/Btns/wasingBtn')!;
    this.upgradeButton = this.getNode(hasGem ? `${COSTS}/BtnLevelUp` : 'bg/attrNode/Btns/upgradeBtn')!;
    BtnUtil.btnTween(this.washButton, () => ctrl.washing());
    BtnUtil.btnTween(this.upgradeButton, () => ctrl.upgrade());
    BtnUtil.btnTween(this.getNode('bg/closeBtn')!, () => ctrl.closeSelf());
    BtnUtil.btnClick(this.getNode('bg/top/nameLayout/lock/Button')!, () => this.lockEquip(ctrl.piece));
    // The gem layout binds the wear button, while the slot layout lets a press on the mask close
    // the popup.
    if (hasGem) BtnUtil.btnTween(this.getNode(WEAR_BUTTON)!, () => ctrl.mosaicGem());
    else BtnUtil.btnClick(this.getNode('Mask')!, () => ctrl.closeSelf());
  }
}
