/*
 * Runs the popup for one skill: a tab with its attributes and the gains along its levels, a tab
 * with its cards, and an area with the cost of the next level. The popup keeps only the unlock row
 * and asks the skill system for the model at each use, so a redraw shows the current level. An
 * upgrade goes out through upgradeSkill, whose callback redraws the level and plays the effects.
 * Changed items redraw just the bottom area, while new skill data also redraws the level, the
 * attributes and the gains.
 */
import { cloneNode } from '#engine/cloneNode';
import { widgetOf } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Flow } from '#engine/widgets/Flow';
import { ScrollView } from '#engine/widgets/ScrollView';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { showCards } from '#game/castle/book/details/cardTab';
import { effectLinesOf } from '#game/castle/book/details/effectLines';
import { type AttributeValue, SkillAttributes, withUnit } from '#game/castle/book/details/SkillAttributes';
import { SkillBaseAttr } from '#game/castle/book/details/SkillBaseAttr';
import { SkillCell } from '#game/castle/book/details/SkillCell';
import { upgradeSkill } from '#game/castle/book/details/upgradeSkill';
import { coverOf, seriesOf } from '#game/castle/book/skillKinds';
import { SpecialSkillsView } from '#game/castle/book/tree/SpecialSkillsView';
import { PropNodeFactory } from '#game/city/cells/PropNodeFactory';
import { canUpgradeSkill } from '#game/city/common/castleBadges';
import { costMarkup } from '#game/city/items/costMarkup';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { GlobalData } from '#main/core/config/GlobalData';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { CurrencyUtil } from '#main/core/util/CurrencyUtil';
import { Utils } from '#main/core/util/Utils';
import { punch } from '#main/core/view/punch';
import { replay } from '#main/core/view/replay';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { textByKey } from '#main/lang/textByKey';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { HSkill } from '#main/player/skills/HSkill';
import { SkillModel } from '#main/player/skills/SkillModel';
import { isAtTopLevel, skillIsUnlocked, upgradeCost } from '#main/player/skills/skillGrowth';
import type { MSkillUnlockExcelData } from '#main/tables/skills/MSkillUnlockExcelData';
import { MBaseView } from '#main/ui/MBaseView';
import { closePopup, openPopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

const MAIN_TAB = 'bg/pannel1';
const CARD_TAB = 'bg/pannel2';
const BOTTOM = `${MAIN_TAB}/bottomNode`;
const COST_SCALE = 0.75;
const COST_TEXT_SCALE = 1.5;
const FLASH_SECONDS = 1;
const SCROLL_DELAY = 0.1;
const SCROLL_SECONDS = 0.3;

/**
 * Pairs of node path and text key for the labels that depend on neither the skill nor its level,
 * so showHeader fills them once.
 */
const TEXTS = [
  [`${BOTTOM}/maxLevel`, 'castle_book_tips_15'],
  [`${BOTTOM}/caption`, 'castle_book_tips_5'],
  [`${BOTTOM}/upgradeBtn/Label`, 'castle_book_tips_6'],
  ['scrollTip/plate/Label', 'castle_book_tips_16'],
  [`${CARD_TAB}/note`, 'secret_script_note_01'],
  ['bg/btnList/button/Label', 'secret_script_btn_01'],
  ['bg/btnList/btnSecretScript/Label', 'secret_script_title_02'],
] as const;

/** A skill's attributes, effects and cards, and its upgrade. */
export class CastleSkillDetailsView extends MBaseView {
  static open(info: MSkillUnlockExcelData): void {
    openPopup(UIID.CastleSkillDetails, CastleSkillDetailsView, (view) => {
      TweenUtil.commonLayerPop(view.node);
      view.init(info);
    });
  }

  private info: MSkillUnlockExcelData;
  /** Stands in for a skill that is still locked. */
  private blank: SkillModel;
  /** The skill level that the card tab was built for. */
  private cardsLevel: number | undefined;
  /** Counts the rebuilds of the cost area, whose cells may arrive late. */
  private costRound = 0;

  /**
   * Must run before start, because the first drawing already reads the skill through these two
   * fields.
   */
  init(info: MSkillUnlockExcelData): void {
    this.info = info;
    this.blank = new SkillModel(new HSkill(info.unlockSkills, 0));
  }

  /** Looked up on every use, since a new record replaces the models. */
  private get skill(): SkillModel {
    return Morv.skillSystem.getSkillDataById(this.info.unlockSkills) ?? this.blank;
  }

  override start(): void {
    this.showHeader();
    this.showLevel();
    this.bindControls();
    // Owning more or less changes what is affordable but not the level, so the attributes and the
    // list stay untouched here.
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this._updateBottomGroup);
    this.listen(Core.message, 'OnMorvSkillSystemInitSkillData', this.showLevel);
  }

  updateAll(): void {
    this.setLabelStr(this.getNode('bg/top/level/Label'), textByKey('castle_book_tips_3', this.skill.level));
    this._updateBottomGroup();
    this.updateTopList();
  }

  /**
   * Rows are matched to names by position and kept between calls, since SkillBaseAttr compares the
   * new number with the one it showed last. A fresh row at each redraw would never bounce.
   */
  updateTopList(): void {
    const list = this.part(`${MAIN_TAB}/attributes`);
    // A skill needs an entry in the language data under its own id, as the loop throws without
    // one.
    for (const [i, name] of GlobalData.g_currentLanguage[`skillAttributesName_${this.skill.id}`].entries()) {
      const row = list.children[i] ?? this.addCopy('skillBaseAttr', list);
      const view = row.getComponent(SkillBaseAttr) ?? row.addComponent(SkillBaseAttr);
      view.init(name, this._getSkillTotalAttributeValue(name.attr));
    }
  }

  _getSkillTotalAttributeValue(attr: string): AttributeValue {
    return new SkillAttributes(this.skill.id, this.skill.level, LogicFormula.calculateTotalAttack()).get(
      attr,
    );
  }

  override close(): void {
    closePopup(UIID.CastleSkillDetails, this.node);
  }

  private showHeader(): void {
    const { id, skillName, des_1 } = this.skill;
    for (const [path, key] of TEXTS) this.setLabelStr(this.getNode(path), textByKey(key));
    this.setLabelStr(this.getNode(`${BOTTOM}/lockLabel`), textByKey('castle_book_tips_2', this.info.level));
    this.setLabelStr(this.getNode('bg/top/skillName'), skillName);
    for (const path of ['bg/top/skillDesc/Label', 'panelDesc/plate/Label'])
      this.setLabelStr(this.getNode(path), des_1);
    showSkillIcon(this.part('bg/top/skillIcon'), id);
    ViewUtil.setSprite(this.part('bg/top/seriesIcon'), 'ui', `Skill/icon${seriesOf(id)}`);
    ViewUtil.setSprite(this.part('bg/top'), 'ui', `Skill/bg${coverOf(id)}`);
  }

  private showLevel(): void {
    this.updateAll();
    this._initSkillList();
  }

  private bindControls(): void {
    const onTap = (path: string, action: () => void) => this.setBtnCallBack(this, this.part(path), action);
    // Returns a handler instead of acting at once, so each use below hands over a function that
    // runs on the tap.
    const show = (path: string, isShown: boolean) => () => this.setNodeActive(this.getNode(path), isShown);
    onTap('BackGround', () => this.close());
    onTap('bg/closeBtn', () => this.close());
    onTap(`${BOTTOM}/upgradeBtn`, () => this._upgradeSkill());
    onTap(`${BOTTOM}/icon`, show('scrollTip', true));
    onTap('bg/btnList/button', () => this.showTab(MAIN_TAB));
    onTap('bg/btnList/btnSecretScript', () => this.showTab(CARD_TAB));
    this.part('scrollTip/mask').on('touch-start', show('scrollTip', false));
    this.part('bg/top/skillDesc/descBtn').on('touch-start', show('panelDesc', true));
    this.part('panelDesc/close').on('touch-start', show('panelDesc', false));
  }

  showTab(tab: typeof MAIN_TAB | typeof CARD_TAB): void {
    for (const path of [MAIN_TAB, 'bg/btnList/button/choose']) this.part(path).active = tab === MAIN_TAB;
    for (const path of [CARD_TAB, 'bg/btnList/btnSecretScript/choose'])
      this.part(path).active = tab === CARD_TAB;
    // The cards are built when their tab is first shown, and again only after the level has
    // changed. Opened at level 4, the tab is built once however often it is revisited; after a
    // rise to level 5 the next visit builds it anew.
    if (tab !== CARD_TAB || this.cardsLevel === this.skill.level) return;
    this.cardsLevel = this.skill.level;
    showCards(this.part(`${CARD_TAB}/cards/view/content`), this.part('templates/card'), this.skill);
  }

  private _initSkillList(): void {
    const { skill } = this;
    const list = this.part(`${MAIN_TAB}/effects/view/content`);
    const lines = effectLinesOf(skill);
    for (const [i, line] of lines.entries()) {
      // Cells are reused by position and extra ones are destroyed below, so the children end up in
      // the order of the lines.
      const cell = list.children[i] ?? this.addCopy('skillCell', list);
      (cell.getComponent(SkillCell) ?? cell.addComponent(SkillCell)).init(line, skill);
    }
    for (const surplus of list.children.slice(lines.length)) surplus.destroy();
    // With lines at levels 2, 5 and 8 and a skill at level 6 this gives 1. It gives -1 while no
    // line is reached, which scrollToLine treats as the top.
    const latest = lines.findLastIndex(({ level }) => level <= skill.level);
    // The list has its final height only after this frame's layout.
    this.scheduleOnce(() => this.scrollToLine(list, latest), SCROLL_DELAY);
  }

  /** Brings the latest gain to the top, so that the coming ones are in view. */
  private scrollToLine(list: Node, index: number): void {
    const { gapY } = widgetOf(list, Flow);
    // The offset is the height of the cells above the line, each with its gap: for index 2, cells
    // of 96 and 136 and a gap of 10 give 252.
    const above = list.children.slice(0, Math.max(0, index));
    const y = above.reduce((sum, cell) => sum + cell.height + gapY, 0);
    widgetOf(this.part(`${MAIN_TAB}/effects`), ScrollView).scrollToOffset({ y }, SCROLL_SECONDS);
  }

  private _updateBottomGroup(): void {
    const { skill } = this;
    const isMax = isAtTopLevel(skill.id, skill.level);
    const isLocked = !skillIsUnlocked(this.info.level);
    const canRise = !isMax && !isLocked;
    this.part(`${BOTTOM}/maxLevel`).active = isMax;
    this.part(`${BOTTOM}/lockLabel`).active = isLocked;
    for (const name of ['upgradeBtn', 'costs', 'caption', 'icon'])
      this.part(`${BOTTOM}/${name}`).active = canRise;
    Utils.setGray(this.part(`${BOTTOM}/upgradeBtn`), !canUpgradeSkill(this.skill));
    this.part(`${BOTTOM}/costs`).destroyAllChildren();
    // Makes cells still on their way from an earlier call outdated, and so has to come before
    // addCost reads it. If two item changes follow each other closely, the first call's cells
    // would otherwise join the second's and show the costs twice.
    this.costRound++;
    if (!canRise) return;
    const { curCoin, needCoin, curNum, needNum } = upgradeCost(skill);
    this.addCost(Item.coins, curCoin, needCoin);
    this.addCost(skill.excelSkillUpgradeConsumption.drawing, curNum, needNum);
  }

  private addCost(id: string, owned: number, needed: number): void {
    const round = this.costRound;
    const short = CurrencyUtil.formatNumberToWanOrOriginal(owned);
    PropNodeFactory.createItemNode((cell) => {
      const node = cell.getNode();
      // A cell that arrives after the popup is gone or after a newer rebuild has no parent to
      // clean it up, so it is destroyed here.
      if (!this.isValid || round !== this.costRound) {
        node.destroy();
        return;
      }
      cell.setData({ id, num: 0, richText: costMarkup(short, needed, owned >= needed, 2) });
      node.setScale(COST_SCALE);
      // The text inherits the cell's scale, so 0.75 times 1.5 leaves it at 1.125 while the rest of
      // the cell shrinks.
      node.getChildByName('RichText')!.setScale(COST_TEXT_SCALE);
      this.part(`${BOTTOM}/costs`).addChild(node);
    });
  }

  private _upgradeSkill(): void {
    upgradeSkill(this.skill, () => {
      // The reply may come after the player has closed the popup.
      if (!this.isValid) return;
      // Comes before showGains, which looks for the reached level among the cells that this call
      // refills.
      this.showLevel();
      this.showGains();
      this.playUpgradeEffect();
    });
  }

  /** Tells what the new level has changed, and flashes the milestone that it has reached. */
  private showGains(): void {
    const { id, level } = this.skill;
    this.setLabelStr(this.getNode('EffectNode/gains/Label'), gainsOf(id, level).join('\n'));
    const cells = this.part(`${MAIN_TAB}/effects/view/content`).getComponentsInChildren(SkillCell);
    for (const cell of cells) if (cell.level === level) cell.flash();
  }

  private playUpgradeEffect(): void {
    playEffect(EmSoundConfig.S25);
    for (const name of ['magic_img_5', 'fx_shengji_001', 'gains']) replay(this.part(`EffectNode/${name}`));
    punch(this.part('bg/top/level'), 1.35);
    // Drops the timer of an upgrade made less than a second ago, which would otherwise cut the new
    // flash short. It works because both calls pass the same method, not a new function.
    this.unschedule(this.hideFlash);
    this.scheduleOnce(this.hideFlash, FLASH_SECONDS);
  }

  private hideFlash(): void {
    this.part('EffectNode/magic_img_5').active = false;
  }

  private addCopy(template: string, list: Node): Node {
    const copy = cloneNode(this.part(`templates/${template}`));
    list.addChild(copy);
    return copy;
  }

  private part(path: string): Node {
    return this.getNode(path)!;
  }

  // Nothing calls the members below

  _showSkillQuickTips(): void {
    SpecialSkillsView.open(this.skill.id);
  }
}

/** Returns lines such as "Damage 64 → 67" for what a skill's level has changed. */
function gainsOf(skill: number, level: number): string[] {
  // Both levels are computed with the same attack, so the lines show what the level alone has
  // changed. The level must be at least 1, as the row below it is read too.
  const attack = LogicFormula.calculateTotalAttack();
  const [before, now] = [level - 1, level].map((each) => new SkillAttributes(skill, each, attack));
  return GlobalData.g_currentLanguage[`skillAttributesName_${skill}`].flatMap(({ des, attr }) => {
    const [old, risen] = [before, now].map((attributes) => attributes.get(attr).totalValue);
    // Totals are compared as shown: damage is rounded down first, so a rise from 64.2 to 64.9
    // counts as no change and leaves no line.
    return old === risen ? [] : `${des} ${withUnit(attr, old)} → ${withUnit(attr, risen)}`;
  });
}
