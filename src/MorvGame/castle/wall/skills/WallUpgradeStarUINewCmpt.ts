/*
 * Shows a skill's present and next values and sends the player's changes. `onShow` draws the whole
 * panel from the player's record, so after a reply it is enough to update the record and draw
 * again. Raising goes through `onStarUp`, which checks the level, pending requests and price
 * before it sends; placing and removing go through `placeSkill` and `clearSlot`. The drawn texts
 * also serve as the data of the level-up notice, so they have to be copied before the next redraw.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { openSkillLevels } from '#game/castle/wall/openWallPanel';
import { clearSlot, placeSkill } from '#game/castle/wall/skills/placeSkill';
import {
  type LevelUpModel,
  WallSkillLevelUpPropCmpt,
} from '#game/castle/wall/skills/WallSkillLevelUpPropCmpt';
import { haveOfNeed, outlined, showSkillPicture, withGreenValues } from '#game/castle/wall/wallMarkup';
import {
  LAST_SKILL_LEVEL,
  nextSkillLevel,
  piecePrice,
  skillById,
  skillLevel,
  slotOf,
  type WallSkill,
} from '#game/castle/wall/wallRules';
import { framePath, showIcon } from '#game/city/cells/cellParts';
import { canPay, demandPayment } from '#game/city/items/purse';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { Utils } from '#main/core/util/Utils';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex, textByKey } from '#main/lang/textByKey';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { isAwaiting } from '#main/net/spendGuard';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { SPlayer } from '#main/player/SPlayer';
import { attributesTypeConfig, itemConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * The order matters, because the row is spread into the first three parameters of `format`.
 */
type AttributeRow = [name: Label, now: Label, next: Label];

/** One wall skill now and at its next level. Here it is activated, raised, placed and removed. */
export class WallUpgradeStarUINewCmpt extends UICmpt {
  declare _params: string;

  kuang: Sprite;
  icon: Sprite;
  moreInfo: Node;
  skillName: Label;
  lv0: Label;
  lv1: Label;
  attr1: Label;
  attr2: Label;
  value1left: Label;
  value1right: Label;
  value2left: Label;
  value2right: Label;

  desc1: RichText;
  desc2: RichText;

  propItemKuang: Sprite;
  propItemIcon: Sprite;
  propItemCost: RichText;
  maxIcon: Node;
  btnUse: Node;
  btnRemove: Node;
  btnStarUp: Node;
  btnLabel: Label;

  /** Hidden at the last level. */
  hides: Node[] = [];

  /**
   * Set by `start` before the first draw. The slot getters and `onShow` can't work without it.
   */
  private skill: WallSkill;

  get id(): string {
    return this._params;
  }

  /**
   * Undefined while the record has no entry for the skill. Drawing and checks use `lv`, where 0
   * means not activated.
   */
  get level(): number | undefined {
    return SPlayer.Inst.hWall.getSkill(this.id)?.level;
  }

  get lv(): number {
    return skillLevel(this.id);
  }

  get lvNext(): number {
    return nextSkillLevel(this.id);
  }

  /**
   * Null if the skill isn't placed.
   */
  get slotId(): string | null {
    return slotOf(this.skill);
  }

  /**
   * Null if no slot is free for this skill's type.
   */
  get slotIdFree(): string | null {
    return SPlayer.Inst.hWall.getSlotByType(this.skill.skilltype);
  }

  override start(): void {
    const skill = skillById(this.id);
    // An unknown id closes the panel before anything is drawn or listened to.
    if (!skill) {
      console.error(`There is no wall skill ${this.id}`);
      this.doClose();
      return;
    }
    this.skill = skill;
    this.onShow();
    this.listen(gameEvents, 'newDay', this.onShow);
  }

  onShow(): void {
    // Replies to requests may arrive after the panel has closed, when there is nothing left to
    // draw on.
    if (!this.isValid) return;
    const { skill, lv, lvNext } = this;
    this.skillName.string = skill.skillname;
    this.lv0.string = `Lv.${lv}`;
    this.lv1.string = `Lv.${lvNext}`;
    // At level 0 the same button activates the skill instead of raising it.
    this.btnLabel.string = textByKey(lv === 0 ? 'fashion_tips_1' : 'castle_book_tips_6');
    this.showAttribute(1, [this.attr1, this.value1left, this.value1right]);
    this.showAttribute(2, [this.attr2, this.value2left, this.value2right]);
    // A skill at level 0 has no present effect, and the empty text makes `format2` hide the label.
    this.format2(this.desc1, lv > 0 ? skill.skilldesc1 : '', lv, skill.getForamt(lv));
    // The descriptions are counted from 0, so the text of level 4 is entry 3.
    this.format2(this.desc2, skill.skilldescs[lvNext - 1], lvNext, skill.getForamt(lvNext));
    this.propItemCost.string = haveOfNeed(piecePrice(skill));
    // The grey reflects the purse at the time of drawing; `onStarUp` checks the price again.
    Utils.setGray(this.btnStarUp, !canPay(piecePrice(skill)));
    // At most one of the two buttons shows. A skill at level 0 without a slot has neither.
    this.btnRemove.active = this.slotId !== null;
    this.btnUse.active = this.slotId === null && lv > 0;
    showSkillPicture(skill, this.kuang, this.icon);
    showIcon(this.propItemIcon, skill.icon);
    showIcon(this.propItemKuang, framePath(itemConfigs.GetConfig(skill.pieceitemid)?.quality));
    this.changeState(lv >= LAST_SKILL_LEVEL);
  }

  /** Splits a description like "Attack+{X}%" into the name and two signed values. */
  format(nameLabel: Label, nowLabel: Label, nextLabel: Label, desc: string, now: number, next: number): void {
    // "Attack+{X}%" with 4 and 6 gives "Attack", "+4%" and "+6%"; the placeholder itself is
    // dropped. A sign at the very start doesn't count, since no name would stand before it, and a
    // plus is preferred if the text has both signs.
    const sign = ['+', '-'].find((each) => desc.indexOf(each) > 0);
    // Without a sign there is nothing to split, and the three labels keep their texts.
    if (!sign) return;
    const unit = desc.includes('%') ? '%' : '';
    nameLabel.string = desc.slice(0, desc.indexOf(sign)).trimEnd();
    nowLabel.string = `${sign}${now}${unit}`;
    nextLabel.string = `${sign}${next}${unit}`;
  }

  /** Shows a level's description, or hides the label if there is none. */
  format2(label: RichText, text: string, level: number, values: Record<string, number | undefined>): void {
    label.node.active = !!text;
    if (text)
      label.string = outlined(
        `${textByIndex(Caption.skillLevel, level)} ${withGreenValues(text, values)}`,
        2,
      );
  }

  changeState(isAtMax: boolean): void {
    this.maxIcon.active = isAtMax;
    for (const node of this.hides) node.active = !isAtMax;
  }

  onMoreInfo(): void {
    openSkillLevels(this.id);
  }

  onStarUp(): void {
    const { id, skill } = this;
    // A second tap before the reply would send another request from the same level.
    if (this.lv >= LAST_SKILL_LEVEL || isAwaiting('wall_upgradeSkill')) return;
    if (!demandPayment(piecePrice(skill))) return;
    // Copied now, because the redraw after the reply moves the labels on. For a rise from 3 to 4
    // they would then read Lv.4 and Lv.5.
    const notice = this.levelUpModel();
    HttpFunction.reqUpgradeWallSkillLevel(id, () => {
      WallSkillLevelUpPropCmpt.open(notice);
      // The record still holds the old level here, so adding 1 gives the new one. Writing a whole
      // entry also covers the activation, where 0 becomes 1. It has to precede `afterChange`,
      // which draws from the record.
      SPlayer.Inst.hWall.skillList[id] = { id, level: this.lv + 1 };
      this.afterChange();
      Dispatcher.dispatch(EventNames.UPDATE_WALL);
      playEffect(EmSoundConfig.S25);
    });
  }

  /** Handles both the use and the remove button. */
  onRemove(): void {
    // A placed skill is removed without further checks. For one that isn't, a lack of free slots
    // is reported before a missing activation.
    const { slotId, slotIdFree } = this;
    if (slotId) clearSlot(slotId, () => this.afterChange());
    else if (!slotIdFree) Core.gui.toast(lang.format('cwym'));
    else if (this.lv === 0) Core.gui.toast(lang.format('zwjh'));
    else placeSkill(this.id, slotIdFree, () => this.afterChange());
  }

  /**
   * Call this once the record is up to date, since the panel is redrawn from it.
   */
  private afterChange(): void {
    this.onShow();
    LogicFormula.calculateTotalCE(true);
  }

  private showAttribute(n: 1 | 2, labels: AttributeRow): void {
    // Both levels supply a value, but the name and the sign come from the present level's
    // attribute.
    const [now, next] = [this.skill.getAttr(n, this.lv), this.skill.getAttr(n, this.lvNext)];
    // An attribute that has no entry gives an empty text, so `format` finds no sign and leaves the
    // labels alone.
    this.format(...labels, attributesTypeConfig.GetConfig(now.id)?.desc ?? '', now.value, next.value);
  }

  /** The texts as they stand before the level rises. */
  private levelUpModel(): LevelUpModel {
    // The description is taken from `desc2`, the text of the level being reached.
    return {
      skillName: this.skillName.string,
      lvUpData: {
        id: this.id,
        lv0: this.lv0.string,
        lv1: this.lv1.string,
        attr1: this.attr1.string,
        value10: this.value1left.string,
        value11: this.value1right.string,
        attr2: this.attr2.string,
        value20: this.value2left.string,
        value21: this.value2right.string,
        desc: this.desc2.string,
      },
    };
  }
}
