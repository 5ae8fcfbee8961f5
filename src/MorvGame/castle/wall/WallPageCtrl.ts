/*
 * Keeps the header of a wall page up to date and buys the wall's next level. updateData rebuilds
 * the list and then the header, while initData refreshes the header alone. A purchase runs from
 * the button through the checks to the request; the reply raises the stored level and announces
 * it, and that message comes back to updateData. The view is held from setView until
 * viewOnDestroy, and calls to it in between and afterwards use `?.`.
 */
import type { WallPageView } from '#game/castle/wall/WallPageView';
import { haveOfNeed } from '#game/castle/wall/wallMarkup';
import { canPayLevel, levelRow, wallLevel, wallStones } from '#game/castle/wall/wallRules';
import { wallUpgradeWaits } from '#game/city/common/castleBadges';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { canPay } from '#game/city/items/purse';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { EEventName } from '#main/core/events/EEventName';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { isAwaiting } from '#main/net/spendGuard';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelWallSkin } from '#main/tables/wall/ExcelWallSkin';

/** What the wall page and its older form share: the header, and buying the next level. */
export abstract class WallPageCtrl<View extends WallPageView = WallPageView, Model = unknown> {
  protected view: View | undefined;
  protected model: Model | undefined;

  abstract initList(): void;
  abstract updateWallAttr(): void;
  abstract openWallMainUI(): void;

  setModel(model: Model): void {
    this.model = model;
  }

  setView(view: View): void {
    this.view = view;
    view.setCtrl(this);
    // Both messages rebuild everything, since a new wall level or skill level can change the list
    // as well as the header. viewOnDestroy takes them off again with the same handler and target.
    Core.message.on(EEventName.wall_upgrade, this.updateData, this);
    Core.message.on(EEventName.wall_skill_upgrade, this.updateData, this);
  }

  viewOnStart(): void {
    // The first full draw, and the one that fills the list. Later visits come through ViewOnEnable
    // and refresh just the header.
    this.updateData();
  }

  ViewOnEnable(): void {
    this.initData();
  }

  viewOnDestroy(): void {
    // A picture or a reply that arrives after this finds no view and is not drawn.
    this.view = undefined;
    this.model = undefined;
    Core.message.off(EEventName.wall_upgrade, this.updateData, this);
    Core.message.off(EEventName.wall_skill_upgrade, this.updateData, this);
  }

  updateData(): void {
    this.initList();
    this.initData();
  }

  initData(): void {
    this.updateWallLevel();
    this.updateMoney();
    this.updateWallAttr();
    this.updateWallSkin();
  }

  updateWallLevel(): void {
    this.view?.updateWallLevel(wallLevel());
  }

  updateMoney(): void {
    const next = levelRow(wallLevel() + 1);
    // Without a row for the next level the wall is at its last one: the upgrade controls are
    // hidden and no price is written.
    this.view?.updateUpgradeNode(!!next);
    if (!next) return;
    this.view?.updateMoney(haveOfNeed(wallStones(next.consume)));
    // The dimmed look follows canPayLevel, whereas a tap is judged by _checkCanUpgrade, which
    // counts the stones alone. Dimming by itself therefore doesn't stop a request.
    this.view?.dimUpgrade(!canPayLevel(next));
  }

  updateWallSkin(): void {
    const skins = ExcelWallSkin.Inst;
    const id = SPlayer.Inst.hWall.getWallUseSkinId();
    // While no skin is worn, the first one in the table's list gives the picture. An unknown id or
    // an empty list keeps the picture that is there.
    const skin = id ? skins.getExcelWallSkinDataByKey(id) : skins.getAllWallSkinList()[0];
    if (!skin) return;
    PoolSystem.Inst.getSpriteFrame(BundleID.PropIcon, `wallSkin/${skin.wallItem}`, (error, frame) => {
      if (frame) this.view?.updateWallSkin(frame);
      else console.error(error);
    });
  }

  openUpgradeWallUI(): void {
    // Marked before the message goes out, so that its listeners see the flag, and before the badge
    // is worked out again below. That last step doesn't wait for the server's reply.
    SPlayer.Inst.memoryRedpointData.WallUpgrade = true;
    Core.message.dispatchEvent('updateWallBtnActive');
    this.reqUpgradeWallLevel();
    this.view?.updateUpgradeBtnRedPoint(wallUpgradeWaits());
  }

  reqUpgradeWallLevel(): void {
    // Drops further taps while a purchase is under way, so that one level isn't requested twice.
    if (isAwaiting('wall_upgradeBreak')) return;
    if (!this._checkCanUpgrade()) {
      ItemSourceHelper.showItemLack(Item.wallStones);
      return;
    }
    HttpFunction.reqUpgradeWallLevel(() => {
      // The new level is counted from the stored one, so 7 becomes 8. It must be stored before
      // announceLevel, because the listeners redraw from wallLevel().
      const level = wallLevel() + 1;
      SPlayer.Inst.hWall.updateWallLevel(level);
      this.announceLevel();
      Core.gui.toast(textByIndex(Caption.wallRaisedTo, level));
      LogicFormula.calculateTotalCE(true);
      playEffect(EmSoundConfig.S25);
    });
  }

  /**
   * Subclasses extend this to tell more listeners. It runs after the level is stored and before
   * the toast.
   */
  protected announceLevel(): void {
    Core.message.dispatchEvent(EEventName.wall_upgrade);
  }

  /** A breakthrough's runes are left to the server. */
  private _checkCanUpgrade(): boolean {
    // False at the last level too, where there is no next row to pay for.
    const next = levelRow(wallLevel() + 1);
    return !!next && canPay(wallStones(next.consume));
  }
}
