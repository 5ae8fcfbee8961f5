/*
 * Draws the wall page with the values that its controller passes in, and asks the controller for
 * new ones when something changes. A change of items leads to the prices and badges, while a new
 * day or a change of the worn skin leads to the whole header. The controller answers by calling
 * the update methods, which write into nodes found by path. The badge of the skin button is worked
 * out here, without the controller.
 */
import { gameEvents } from '#engine/EventBus';
import { Tween, tween } from '#engine/motion/Tween';
import { openSkins } from '#game/castle/wall/openWallPanel';
import { hasSkinToUnlock } from '#game/castle/wall/skins/skinRules';
import { WallNewCellCmpt } from '#game/castle/wall/WallNewCellCmpt';
import { WallPageView } from '#game/castle/wall/WallPageView';
import { outlined } from '#game/castle/wall/wallMarkup';
import { skillById } from '#game/castle/wall/wallRules';
import { wallUpgradeWaits } from '#game/city/common/castleBadges';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EEventName } from '#main/core/events/EEventName';
import { EventNames } from '#main/core/events/EventNames';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { punch } from '#main/core/view/punch';
import { replay } from '#main/core/view/replay';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex, textByKey } from '#main/lang/textByKey';

const COSTS = 'upgradeNode/costNode';

/** The wall page. Its controller decides what it shows. */
export class WallNewView extends WallPageView {
  override onEnable(): void {
    // The base refreshes the header through the controller, if there is one yet, which catches up
    // on changes made while the page was hidden.
    super.onEnable();
    this.showSkinBadge();
    this.listen(gameEvents, 'newDay', this.refreshHeader);
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.refreshPrices);
    // Unlocking a skin affects just the badge. Changing or removing the worn one also changes the
    // wall's picture, which is part of the header's refresh.
    this.listen(Core.message, EEventName.wall_unlock_wall_skin, this.showSkinBadge);
    this.listen(Core.message, EEventName.wall_change_wall_skin, this.refreshHeader);
    this.listen(Core.message, EEventName.wall_remove_wall_skin, this.refreshHeader);
  }

  override start(): void {
    super.start();
    BtnUtil.btnTween(this.getNode('topBg/skinBtn')!, openSkins);
  }

  initWallSkill(position: number, skillId: string): void {
    // The callback runs before the cell is active and in the list. The skill has to be set by
    // then, because the cell draws itself from it in onEnable.
    this.addCell((cell) => {
      Object.assign(cell, { name: skillId, cellIndex: String(position) });
      cell.getComponent(WallNewCellCmpt)!.initParams(skillById(skillId));
    });
  }

  updateWallLevel(level: number): void {
    const text = `${textByKey('castle_book_tips_3', level)} ${textByKey('castle_btn_name_2')}`;
    this.setLabelStr(this.header('nameBg/wallName'), text);
  }

  updateWallAttr(durability: string, reduction: string): void {
    this.setLabelStr(this.header('hpNode/num'), durability);
    this.setLabelStr(this.header('jsNode/num'), reduction);
  }

  /** Shows what the next level adds. */
  showGains(durability: number, reduction: number): void {
    // A gain of 0 leaves the label blank, as at the last level, while 60 becomes "+60".
    this.setLabelStr(this.header('hpNode/gain'), durability ? `+${durability}` : '');
    this.setLabelStr(this.header('jsNode/gain'), reduction ? `+${reduction}%` : '');
  }

  updateSkillNum(owned: number, total: number): void {
    this.setLabelStr(this.getNode('bottomBg/bg/Label'), textByIndex(Caption.wallSkillCount, owned, total));
  }

  override updateUpgradeNode(isVisible: boolean): void {
    super.updateUpgradeNode(isVisible);
    // The two nodes exclude each other: the price and button show while there is a next level,
    // maxNode once there is none.
    this.header('maxNode').active = !isVisible;
  }

  updateMoney(price: string): void {
    this.setRichTextStr(this.header(`${COSTS}/cost1/richLab`), outlined(price, 2, '#000000'));
  }

  /** Only a breakthrough has a second price. */
  updateMoney2(price: string | null): void {
    // Null hides the second price, and its text is then left as it was, since nobody sees it.
    this.header(`${COSTS}/cost2`).active = !!price;
    if (price) this.setRichTextStr(this.header(`${COSTS}/cost2/richLab`), outlined(price, 2, '#000000'));
    // The button's title follows the same test as the second price, so it changes together with
    // it.
    const title = textByKey(price ? 'castle_book_tips_19' : 'castle_book_tips_6');
    this.setLabelStr(this.header('upgradeNode/upgradeBtn/TitleLabel'), title);
  }

  /** The wall stretches up in a burst of stars, and its numbers jump. */
  celebrate(): void {
    const wall = this.getNode('topBg/wall')!;
    // Ends a stretch that is still running, so that two quick level-ups don't both drive scaleY.
    // The new one finishes at 1 whatever scale the old one stopped at.
    Tween.stopAll(wall);
    tween(wall)
      .to(0.07, { scaleY: 0.95 })
      .to(0.12, { scaleY: 1.07 })
      .to(0.25, { scaleY: 1 }, { easing: 'backOut' })
      .start();
    // The level's name plate and both numbers were rewritten before this call, so the jump shows
    // the new values.
    for (const path of ['nameBg', 'hpNode/num', 'jsNode/num']) punch(this.header(path), 1.35);
    replay(this.getNode('topBg/Burst')!);
  }

  override onDisable(): void {
    // An active burst would play again on the next visit.
    this.node.getChildByPath('topBg/Burst')!.active = false;
  }

  private refreshHeader(): void {
    // Goes through initData and not updateData, which would also destroy and rebuild every skill
    // cell.
    this.ctrl?.initData();
  }

  private refreshPrices(): void {
    // Besides the texts, this also decides whether the upgrade button is dimmed and whether the
    // second price shows.
    this.ctrl?.updateMoney();
    this.updateUpgradeBtnRedPoint(wallUpgradeWaits());
    this.showSkinBadge();
  }

  private showSkinBadge(): void {
    this.getNode('topBg/skinBtn/RedPoint')!.active = hasSkinToUnlock();
  }
}
