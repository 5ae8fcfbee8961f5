/*
 * Draws the star popup, which sets an outfit's current star beside the next one. Both columns are
 * filled by the same code from the collection, skill and bonus texts of one star, and at the
 * highest star the right column shows a fixed text instead. Taps go to the controller, which
 * answers by calling the drawing methods here. The controller must be there before loading,
 * because the tap handlers take it from the field at that moment.
 */
import { gameEvents } from '#engine/EventBus';
import { Particles } from '#engine/motion/Particles';
import type { Node } from '#engine/Node';
import { PropNodeFactory } from '#game/city/cells/PropNodeFactory';
import type { FashionUpgradeStarCtrl } from '#game/hero/fashion/FashionUpgradeStarCtrl';
import { type Fashion, STARS, skillOf, valueAt } from '#game/hero/fashion/fashionRules';
import {
  bonusText,
  copiesText,
  showPicture,
  showSkillIcon,
  skillText,
} from '#game/hero/fashion/fashionViews';
import { celebrate } from '#game/hero/growthViews';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { Caption } from '#main/lang/codeTexts/Caption';
import { fillInOrder } from '#main/lang/fillInOrder';
import { textByIndex, textByKey } from '#main/lang/textByKey';
import { MAX_SKIN_STAR } from '#main/player/hero/skinConst';
import { itemConfigs } from '#main/tables/initConfig';
import { BaseView } from '#main/ui/BaseView';
import { UIID } from '#main/ui/UIID';

type Side = 'Left' | 'Right';
/**
 * The three texts of one column, in the order in which fillColumn unpacks them.
 */
type ColumnTexts = readonly [collection: string, skill: string, bonus: string];

const SIDES: readonly Side[] = ['Left', 'Right'];

/** Compares an outfit's current star, on the left, with the next one. */
export class FashionUpgradeStarUI extends BaseView {
  ctrl: FashionUpgradeStarCtrl;

  override onLoad(): void {
    // The handlers below keep this controller, so setting another one later wouldn't change them.
    const { ctrl } = this;
    this.setLabelStr(this.part('titleLabel'), textByKey('fashion_tips_3'));
    this.setLabelStr(this.part('BtnStarUp/Label'), textByKey('fashion_tips_3'));
    this.setLabelStr(this.part('TitleBg/Label'), textByKey('fashion_tips_10'));
    this.setLabelStr(this.part('confirm/bg/title/Label'), textByKey('morv_common_tips_6'));
    this.setLabelStr(this.part('confirm/bg/tips'), textByKey('fashion_tips_13'));
    BtnUtil.btnClick(this.part('confirm/bg/closeBtn'), () => this.showConfirmNode(false));
    BtnUtil.btnClick(this.getNode('maskBg')!, () => ctrl.close());
    BtnUtil.btnClick(this.part('BtnClose'), () => ctrl.close());
    BtnUtil.btnClick(this.part('BtnStarUp'), () => ctrl.upgradeStar());
    // Either column opens the same details, since they belong to the outfit and not to one star.
    for (const side of SIDES) BtnUtil.btnClick(this.column(side), () => ctrl.showDetails());
    // The star and the copies are read from the player's data again, so the popup can stay open
    // while stars are raised one after another.
    this.listen(Core.message, 'upgrade_skin_star', () => ctrl._updateFashionSkillStar());
    this.listen(gameEvents, 'newDay', () => ctrl._updateFashionSkillStar());
  }

  override start(): void {
    TweenUtil.commonLayerPop(this.node);
    // The first drawing waits for start, when onLoad has already set the fixed texts and the
    // handlers.
    this.ctrl.viewOnStart();
  }

  updateFashionSkillStar(star: number): void {
    this.setLabelStr(this.column('Left').getChildByName('LevelNum'), textByIndex(Caption.stars, star));
    this.setLabelStr(
      this.column('Right').getChildByName('LevelNum'),
      textByIndex(Caption.stars, Math.min(star + 1, MAX_SKIN_STAR)),
    );
    for (const n of STARS) {
      // At star 2 the left side lights stars 1 and 2, and the right side lights 1 to 3. The names
      // of the lit parts differ: on the left they all end in 1, on the right in the star's own
      // number.
      this.part(`DressStars/StarsLeft_${n}/StarLeft_1`).active = n <= star;
      this.part(`DressStars/StarsRight_${n}/StarRight_${n}`).active = n <= star + 1;
    }
  }

  updateCurrency(count: number): void {
    this.setRichTextStr(this.part('TitleBg01/RichTextLeft'), copiesText(count));
  }

  initAttrs(fashion: Fashion, star: number): void {
    // The table decides what the highest star is: if the next star has no value, there is nothing
    // left to raise. The button then gives way to the sign for the maximum.
    const isHighest = valueAt(fashion, star + 1) === undefined;
    const highest = textByKey('fashion_tips_14');
    this.fillColumn('Left', columnTexts(fashion, star));
    // The same text fills all three places, because there is no next star to describe.
    this.fillColumn('Right', isHighest ? [highest, highest, highest] : columnTexts(fashion, star + 1));
    this.part('max').active = isHighest;
    this.part('BtnStarUp').active = !isHighest;
  }

  initPropIcon(itemId: string): void {
    // An item without a table entry leaves the slot as it was.
    if (!itemConfigs.GetConfig(itemId)) return;
    const slot = this.part('TitleBg01/PropLeft/PropsIcon');
    // The slot is emptied first, so that a second call doesn't put one icon on top of another.
    slot.destroyAllChildren();
    PropNodeFactory.addItem(slot, { id: itemId, num: 0 });
  }

  initFashionIcon(image: string): void {
    if (image) showPicture(this.part('figure/Player'), `skin/${image}`);
  }

  initSkillIcon(icon: string): void {
    for (const side of SIDES) showSkillIcon(this.column(side).getChildByName('Skill'), icon);
  }

  /** The choice between two kinds of payment. No outfit has a second kind. */
  showConfirmNode(isShown = true): void {
    this.part('confirm').active = isShown;
  }

  showRaised(): void {
    // The reply may come after the popup was closed, so the view is checked before the effect is
    // played.
    if (this.isValid) celebrate(this.part('sparks').getComponent(Particles)!, this.part('figure'));
  }

  override close(): void {
    Core.gui.remove(UIID.UpgradeFashionStar);
  }

  /**
   * The path starts at the popup's background, and the node has to exist.
   */
  private part(path: string): Node {
    return this.getNode(`bg/${path}`)!;
  }

  private column(side: Side): Node {
    return this.part(`DressSkillBg/Skill${side}`);
  }

  /**
   * The names follow from the side: for Left the first two texts go to LabelLeft and LabelLeft1
   * inside the column, and the bonus goes to the node "left", which lies beside the column and not
   * in it.
   */
  private fillColumn(side: Side, [collection, skill, bonus]: ColumnTexts): void {
    this.setLabelStr(this.column(side).getChildByName(`Label${side}`), collection);
    this.setLabelStr(this.column(side).getChildByName(`Label${side}1`), skill);
    this.setLabelStr(this.part(`DressSkillBg/${side.toLowerCase()}`), bonus);
  }
}

/**
 * Returns what an outfit gives at one star. The same function serves both columns, so the current
 * and the next star are worded alike.
 */
function columnTexts(fashion: Fashion, star: number): ColumnTexts {
  const value = valueAt(fashion, star);
  // A star without a value gets no collection text, because there would be nothing to fill into
  // the description.
  const collection = value === undefined ? '' : fillInOrder(fashion.collectDesc, [value]);
  return [collection, skillText(skillOf(fashion), star), bonusText(fashion, star)];
}
