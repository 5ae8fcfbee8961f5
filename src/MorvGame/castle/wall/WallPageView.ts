import type { SpriteFrame } from '#engine/assets';
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import type { WallPageCtrl } from '#game/castle/wall/WallPageCtrl';
import { wallUpgradeWaits } from '#game/city/common/castleBadges';
import { Utils } from '#main/core/util/Utils';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { BaseView } from '#main/ui/BaseView';

/** The nodes that the wall page and its older form share. */
export abstract class WallPageView extends BaseView {
  protected ctrl: WallPageCtrl | undefined;

  abstract updateWallLevel(level: number): void;
  abstract updateMoney(price: string): void;

  setCtrl(ctrl: WallPageCtrl): void {
    this.ctrl = ctrl;
  }

  /** The first call comes before the controller exists. */
  override onEnable(): void {
    this.ctrl?.ViewOnEnable();
    this.updateUpgradeBtnRedPoint(wallUpgradeWaits());
  }

  override start(): void {
    BtnUtil.btnTween(this.header('upgradeNode/upgradeBtn'), () => this.ctrl?.openUpgradeWallUI());
    BtnUtil.btnTween(this.getNode('topBg/waiGuanBtn')!, () => this.ctrl?.openWallMainUI());
    this.ctrl?.viewOnStart();
  }

  override onDestroy(): void {
    this.ctrl?.viewOnDestroy();
  }

  removeContentChild(): void {
    this.content.destroyAllChildren();
  }

  updateUpgradeNode(isVisible: boolean): void {
    this.header('upgradeNode').active = isVisible;
  }

  updateWallSkin(frame: SpriteFrame): void {
    this.setSprite(this.getNode('topBg/wall'), frame);
  }

  /** Greys the button while the player can't pay. */
  dimUpgrade(isDim: boolean): void {
    Utils.setGray(this.header('upgradeNode/upgradeBtn'), isDim);
  }

  updateUpgradeBtnRedPoint(isOn: boolean): void {
    this.header('upgradeNode/upgradeBtn/RedPoint').active = isOn;
  }

  protected header(path: string): Node {
    return this.getNode(`topBg/buildNode/${path}`)!;
  }

  /** Appends a copy of the cell template to the list. `prepare` runs before it comes alive. */
  protected addCell(prepare: (cell: Node) => void): void {
    const cell = cloneNode(this.getNode('buildCell')!);
    prepare(cell);
    cell.active = true;
    this.content.addChild(cell);
  }

  private get content(): Node {
    return this.getScrollContent(this.getNode('bottomBg/bg/scroll'))!;
  }
}
