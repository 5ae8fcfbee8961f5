/*
 * Draws the circle's levels as a virtual list with the highest level at the top, and answers two
 * events by opening one of two cards. The card for the current level also carries the price and
 * the bonuses of the next one. Progress and prices are read afresh at each draw, so a redraw is
 * enough after items change or a new day begins. `start` must set the list's count before it
 * scrolls, because the scroll target is measured back from the list's far end.
 */
import type { SpriteFrame } from '#engine/assets';
import { Component } from '#engine/Component';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import type { VirtualList } from '#engine/widgets/VirtualList';
import { canPay } from '#game/city/items/purse';
import { CircleItem } from '#game/hero/circle/CircleItem';
import type { CircleLevelInfo } from '#game/hero/circle/CircleLevelInfo';
import { levelPrice, levelRow, progress } from '#game/hero/circle/circleRules';
import { advanceCircle, bonusesOf, priceText } from '#game/hero/circle/circleViews';
import { showItemIcon } from '#game/hero/growthViews';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { ExcelMCircleLevel } from '#main/tables/hero/ExcelMCircleLevel';

/**
 * Distance between neighbouring levels in the list. `scrollToLevel` multiplies it by the number of
 * levels to hide.
 */
export const LEVEL_PITCH = 190;
/** How many passed levels stay in view below the current one. */
const LEVELS_BELOW = 3;

/** The circle's levels as a path that climbs from the bottom, and the cards that describe them. */
export class CircleLevelUp extends Component {
  list: VirtualList;
  currentInfo: CircleLevelInfo;
  otherInfo: CircleLevelInfo;
  /** The parts of the current level's card that the highest level lacks. */
  offer: Node;
  nextBonuses: Label;
  priceIcon: Sprite;
  priceLabel: RichText;
  button: Node;
  buttonRed: Node;

  /** The level whose card was opened last. */
  showInfoLevel = 0;
  /** True until the current level has been drawn since the list was enabled. */
  isFirst = true;

  override onEnable(): void {
    // Before `start` has run the list has no count yet, so only a later enabling redraws it.
    if (this.isStarted) this.list.refresh();
  }

  override start(): void {
    this.listen(gameEvents, 'CirclePanle1ShowInfo1', this.showCurrentInfo);
    this.listen(gameEvents, 'CirclePanle1ShowInfo2', this.showOtherInfo);
    this.listen(gameEvents, 'CircleLevelUp', this.onLevelUp);
    this.listen(gameEvents, 'newDay', this.refresh);
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.refresh);
    this.list.count = ExcelMCircleLevel.Inst.maxLevel;
    this.scrollToLevel(0);
    // The list has its final height only after the screen's first layout.
    this.scheduleOnce(() => this.scrollToLevel(0));
  }

  override onDisable(): void {
    this.currentInfo.hide();
    this.otherInfo.hide();
    // Lets the current level be drawn as growing again the next time the list is enabled.
    this.isFirst = true;
  }

  onListRender(node: Node, index: number): void {
    // The list counts from the top and levels from the bottom: of 100 levels, index 0 is level 100
    // and index 99 is level 1.
    const level = this.list.count - index;
    const grows = this.isFirst && level === progress().level;
    // Cleared at once, so that a later redraw or a cell scrolled back into view doesn't repeat the
    // growth.
    if (grows) this.isFirst = false;
    node.getComponent(CircleItem)!.show(level, grows);
  }

  onTapLevelUpBtn(): void {
    // Zero means that no card has been opened yet. The number isn't passed on, as a step is taken
    // from the player's progress.
    if (this.showInfoLevel) advanceCircle();
  }

  private showCurrentInfo(level: number, worldY: number, icon: SpriteFrame | null): void {
    this.showInfoLevel = level;
    const title = `Lv.${level} ${levelRow(level)?.skillName}`;
    // The offset is added before the card is clamped to its tab, so the card may end up nearer
    // than this.
    this.currentInfo.show(title, level, icon, worldY + (level === 1 ? 500 : 350));
    this.showPrice();
  }

  private showOtherInfo(level: number, worldY: number, icon: SpriteFrame | null): void {
    this.showInfoLevel = level;
    this.otherInfo.show(levelRow(level)?.skillName ?? '', level, icon, worldY + (level === 1 ? 70 : 0));
  }

  private showPrice(): void {
    const { level } = progress();
    const price = levelPrice(level);
    // Without a price there is no next level, and the lookup of its bonuses below is skipped.
    this.offer.active = !!price;
    if (!price) return;
    const next = bonusesOf(level + 1).join(lang.separator);
    this.nextBonuses.string = lang.format('circleNextBonuses', { val: next });
    showItemIcon(this.priceIcon, price.id);
    this.priceLabel.string = priceText(price);
    this.buttonRed.active = canPay(price);
    Utils.setGray(this.button, !canPay(price));
  }

  private refresh(): void {
    this.list.refresh();
    this.showPrice();
  }

  private onLevelUp(): void {
    this.currentInfo.hide();
    this.scrollToLevel(0.3);
  }

  private scrollToLevel(seconds: number): void {
    // At level 10 this is 10 - 1 - 3 = 6, so the list stops 6 * 190 = 1140 short of its end. Up to
    // level 4 it is 0 and the list rests at the bottom.
    const hiddenBelow = Math.max(0, progress().level - 1 - LEVELS_BELOW);
    this.list.scrollToOffset({ y: this.list.getMaxScrollOffset().y - hiddenBelow * LEVEL_PITCH }, seconds);
  }
}
