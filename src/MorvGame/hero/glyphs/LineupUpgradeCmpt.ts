/*
 * Shows one glyph with a row for each level, and lets the player raise, wear or remove it. show
 * rebuilds everything, while updateStar redraws the parts that depend on level, purse and slot,
 * which is enough when items change. The level is read through levelOf each time and not stored. A
 * successful raise comes back through showRaised, and wearing goes on in LineupWearHelper after
 * this panel has closed.
 */
import type { Prefab, SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Particles } from '#engine/motion/Particles';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';
import { demandPayment, owned } from '#game/city/items/purse';
import {
  canRaise,
  type Glyph,
  HIGHEST_GLYPH_LEVEL,
  levelOf,
  nextCost,
  ownsSkill,
} from '#game/hero/glyphs/glyphRules';
import { frameOf, showLevelStars } from '#game/hero/glyphs/glyphViews';
import { LineupMgr, SLOTS, type SlotId } from '#game/hero/glyphs/LineupMgr';
import { LineupUpgradeItemCmpt } from '#game/hero/glyphs/LineupUpgradeItemCmpt';
import { LineupWearHelper } from '#game/hero/glyphs/LineupWearHelper';
import { celebrate, showSkillIcon } from '#game/hero/growthViews';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { itemConfigs, skillConfig, skillUnlockConfig } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * The scroll distance for one row; scrollToLevel stops at the wrong place if the rows are laid out
 * with another pitch.
 */
export const ROW_PITCH = 150;
/** The kind of success popup that announces a glyph. */
const GLYPH_UNLOCKED = 3;

/** One glyph: its levels, the cost of the next one, and its place in the plan. */
export class LineupUpgradeCmpt extends UICmpt {
  declare _params: Glyph;
  title: Label;
  nameLabel: Label;
  skillIcon: Sprite;
  fg: Sprite;
  fg1: SpriteFrame;
  fg2: SpriteFrame;
  fg3: SpriteFrame;
  sparks: Particles;
  /** Shown in place of `stars` while the glyph is locked. */
  starsUnlock: Node;
  stars: Node;
  /** The stars of the current and the next level, and the arrow between them. */
  star1: Sprite[];
  star2: Sprite[];
  stars1: Node;
  stars2: Node;
  sharp: Node;
  scroll: ScrollView;
  list: Node;
  itemPrefab: Prefab;
  consumIcon: Sprite;
  consumLabel: Label;
  btn1Node: Node;
  btn1Label: Label;
  btn2Node: Node;
  btn2Label: Label;

  override start(): void {
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.updateStar);
    this.listen(gameEvents, 'newDay', this.show);
    this.show();
  }

  show(): void {
    const config = this._params;
    const levelnow = levelOf(config);
    this.list.destroyAllChildren();
    for (let level = 1; level <= HIGHEST_GLYPH_LEVEL; level++) {
      const row = this.itemPrefab.create();
      // The row gets its own object with a copy of the level, so it does not follow later raises
      // by itself; show makes new rows instead. At level 0 unlock is false and no row is bright.
      row.getComponent(LineupUpgradeItemCmpt)!.initParams({ level, config, levelnow, unlock: levelnow > 0 });
      this.list.addChild(row);
    }
    // Scrolling is put off to give the new rows time to be laid out.
    this.scheduleOnce(this.scrollToLevel);
    this.updateStar();
    this.nameLabel.string = config.name ?? '';
    this.fg.frame = frameOf(config, this);
    showSkillIcon(this.skillIcon, config.skillID);
  }

  /** Shows the stars, the cost and the buttons. */
  updateStar(): void {
    const level = levelOf(this._params);
    const isUnlocked = level > 0;
    const slot = LineupMgr.Instance.getUse(this._params._id);
    this.stars.active = isUnlocked;
    this.starsUnlock.active = !isUnlocked;
    showLevelStars(this.star1, level);
    // At the highest level this asks for a level that does not exist, but stars2 is hidden further
    // down. At level 2 the panel shows 2 and 3.
    showLevelStars(this.star2, level + 1);
    this.showCost();
    this.title.string = lang.format(isUnlocked ? 'lineupUpgradeTitle' : 'lineupUnlockTitle');
    this.btn1Label.string = lang.format(isUnlocked ? 'upgrade' : 'unlock');
    // onTapUpgrade does not rely on the gray state and checks skill and cost itself.
    Utils.setGray(this.btn1Node, !canRaise(this._params));
    this.btn2Label.string = lang.format(slot ? 'removal' : 'sz');
    for (const node of [this.btn1Node, this.sharp, this.stars2]) node.active = level < HIGHEST_GLYPH_LEVEL;
    this.btn2Node.active = isUnlocked;
    // The glyph in slot 1 cannot be taken off here: onTapUse answers with a tip and sends nothing.
    this.btn2Node.getComponent(Sprite)!.color = slot === 1 ? '#7c7c7c' : '#ffffff';
  }

  onTapUpgrade(): void {
    const glyph = this._params;
    const skill = skillConfig.GetConfig(glyph.skillID);
    const cost = nextCost(glyph);
    // The skill is checked before the cost, so a player without it learns what is missing and is
    // not asked to pay.
    if (!ownsSkill(glyph)) {
      const val2 = skillUnlockConfig.getConfigBySkillId(glyph.skillID)?.level;
      Core.gui.toast(lang.format('skillLock', { val: skill?.skillName, val2 }));
      return;
    }
    // No next cost means there is nothing to buy. Both requests below are sent after demandPayment
    // has agreed.
    if (!cost || !demandPayment(cost)) return;
    if (levelOf(glyph) > 0) {
      LineupMgr.Instance.sendUpgrade(glyph._id, () => this.showRaised());
    } else {
      LineupMgr.Instance.sendUnLock(glyph._id, () => {
        // This popup opens even if the panel was closed while waiting; showRaised checks for that
        // itself.
        openPanel(UIe.Prefab.EquipActivateSucceedUI, [skill, GLYPH_UNLOCKED], LayerType.PopUp2);
        this.showRaised();
      });
    }
  }

  onTapUse(): void {
    const { _id } = this._params;
    const slot = LineupMgr.Instance.getUse(_id);
    if (slot === 1) TipsMgr.show('skillinit');
    else if (slot) LineupMgr.Instance.sendRemoval(slot, () => this.doClose());
    else {
      this.doClose();
      // The glyph's id is captured here, so the choice still works though the panel is already
      // closing.
      const wear = (chosen: SlotId) => LineupWearHelper.wearToSlot(_id, chosen);
      // With 2 of the 3 slots filled the question asks for a slot; with all 3 filled it is null,
      // and the chosen slot's glyph will be replaced.
      const hasFreeSlot = LineupMgr.Instance.glyphsInUse().length < SLOTS.length;
      const question = hasFreeSlot ? lang.format('chooseGlyphSlot') : null;
      openPanel(UIe.Prefab.EquipReplaceMask2, question, { onDone: wear, layer: LayerType.PopUp2 });
    }
  }

  /**
   * Collected anew on each use, because show destroys the old rows.
   */
  private get rows(): LineupUpgradeItemCmpt[] {
    return this.list.getComponentsInChildren(LineupUpgradeItemCmpt);
  }

  private showRaised(): void {
    if (!this.isValid) return;
    this.show();
    celebrate(this.sparks, this.fg.node);
  }

  private showCost(): void {
    const cost = nextCost(this._params);
    this.consumIcon.node.active = !!cost;
    // Cleared first so that no old price remains when there is no next level.
    this.consumLabel.string = '';
    if (!cost) return;
    const held = owned(cost.id);
    this.consumLabel.string = `${Utils.propertyNumberToString(held)}/${cost.count}`;
    // Holding exactly the price is enough: 10 of 10 is white and 9 of 10 is red.
    this.consumLabel.color = held >= cost.count ? '#ffffff' : '#ff6b6b';
    RES.loadImgAsyncIcon(`item/${itemConfigs.GetConfig(cost.id)?.icon}`, this.consumIcon);
  }

  private scrollToLevel(): void {
    // Level 1 scrolls to 0 and level 4 to 450, which skips the three rows before it.
    this.scroll.scrollToOffset({ y: ROW_PITCH * (levelOf(this._params) - 1) }, 0.2);
  }

  // Nothing calls the members below

  /** Moves the bright row one level up. */
  updateItem(): void {
    // The rows raise their own copies of the level together, so going from 2 to 3 dims row 2 and
    // brightens row 3 without rebuilding the list.
    for (const row of this.rows) row.levelup();
  }

  updateUnLock(): void {
    for (const row of this.rows) row.UnLock();
  }
}
