/*
 * Draws the rune circle's screen and passes the player's choices to `CircleMgr`. The open tab
 * decides what a redraw shows: the circle's level and next step, one chosen rune, or the slots of
 * the selected plan. The player's record isn't copied here but read again at each draw, so a
 * handler sends its request and redraws from the callback, after the manager has stored the reply.
 * What the screen itself remembers is the tab, the chosen rune and the progress last celebrated. A
 * reply can arrive after closing, so the draw methods used as callbacks check `isValid` first.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Particles } from '#engine/motion/Particles';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';
import { showItemInfo } from '#game/city/items/openItemInfo';
import { demandPayment } from '#game/city/items/purse';
import { CARD_WIDTH, CircleCardCmpt } from '#game/hero/circle/CircleCardCmpt';
import { CircleMgr, lookOf } from '#game/hero/circle/CircleMgr';
import {
  canAdvance,
  canRaise,
  canRaiseAnyRune,
  copiesOf,
  effectOf,
  nextStep,
  progress,
  type Rune,
  runesInCardOrder,
  starOf,
  starPrice,
} from '#game/hero/circle/circleRules';
import {
  advanceCircle,
  attributeText,
  highlighted,
  lightMarks,
  priceText,
  RuneSuccess,
} from '#game/hero/circle/circleViews';
import { playLook } from '#game/hero/circle/playLook';
import { celebrate, showItemIcon, showSkillIcon } from '#game/hero/growthViews';
import { titleRow } from '#game/hero/profile/titleRules';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { HIGHEST_RUNE_STAR, NO_RUNE, RUNE_SLOTS } from '#main/net/contracts/circle';
import { Item } from '#main/player/items/Item';
import type { CircleRecord, RuneSlot } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMCircleLevel } from '#main/tables/hero/ExcelMCircleLevel';
import { ExcelMCircleRunes } from '#main/tables/hero/ExcelMCircleRunes';
import { attributesTypeConfig, systemConfigs } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * Stands in for a slot that the record doesn't list. Mind the flag: `isLock` is true for an open
 * slot, so false here means closed.
 */
const CLOSED_SLOT: RuneSlot = { runesId: NO_RUNE, isLock: false };

/** The rune circle's screen, with tabs for its levels, the runes' looks, and the plans and their slots. */
export class CircleMainCmpt extends UICmpt {
  // Above all tabs
  look: FrameAnimation;
  lookName: Label;
  /** The emblem of the look's rune, which floats above the circle. */
  emblem: Sprite;
  sparks: Particles;
  panels: Node[];
  circleRed: Node;
  runeRed: Node;

  // The circle tab
  levelLabel: Label;
  propertyPanel: Node;
  propertyList: Node;
  propertyPrefab: Prefab;
  upgradeOffer: Node;
  upgradeLabel: Label;
  upgradeIcon: Sprite;
  upgradePrice: RichText;
  upgradeRed: Node;
  highestNote: Node;

  // The looks tab
  cardScroll: ScrollView;
  cardPrefab: Prefab;
  runeName: Label;
  runeHint: Node;
  runeDesc: RichText;
  runeStars: Node[];
  costIcon: Sprite;
  costLabel: RichText;
  starButton: Node;
  starLabel: Label;
  starRed: Node;
  wearButton: Node;
  wearLabel: Label;

  // The skills tab
  skillList: Node;
  skillPrefab: Prefab;
  /** Each has the children "add", "lock" and "icon". */
  slots: Node[];
  /** The marker of each plan's button. */
  planMarks: Node[];

  /** The rune that the looks tab shows. */
  saveCfg: Rune | undefined;
  /**
   * One of '1', '2' and '3', the values that `changePanle` accepts.
   */
  private tab = '1';
  /**
   * Sum of level and breakthroughs at the first draw or the last advance. Zero until the circle
   * tab has been drawn.
   */
  private shownSteps = 0;

  /**
   * Undefined while the manager has no record. The getters and draws below then fall back to plan
   * 1, closed slots and the default look.
   */
  get data(): CircleRecord | undefined {
    return CircleMgr.Instance.circle;
  }

  get planId(): number {
    return this.data?.selectPlan || 1;
  }

  get chooseId(): string | undefined {
    return this.saveCfg?.id;
  }

  /** The slot that a tapped rune goes into: the highest one that is open and empty. */
  get canUseId(): number | undefined {
    // `isLock` means open here, as in `showSlots`.
    return RUNE_SLOTS.findLast((id) => this.slot(id).isLock && this.slot(id).runesId === NO_RUNE);
  }

  override onLoad(): void {
    // Only the slots are redrawn by this reply, and only if their tab is open by then.
    CircleMgr.Instance.getInfo(() => this.tab === '3' && this.showSlots());
    this.listen(gameEvents, 'CircleLevelUp', this.onAdvance);
    this.listen(gameEvents, 'newDay', this.refresh);
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.refresh);
  }

  override start(): void {
    this.changePanle(null, '1');
    this.showBadges();
  }

  /**
   * Cards are built on the first visit to their tab and kept, while the skills are rebuilt on each
   * visit. Both must exist before `showTab`, since building the cards also picks the rune that it
   * draws.
   */
  changePanle(_toggle: unknown, tab: string): void {
    if (!['1', '2', '3'].includes(tab)) return;
    this.tab = tab;
    for (const [i, panel] of this.panels.entries()) panel.active = i + 1 === Number(tab);
    if (tab === '2' && this.cards.length === 0) this.buildCards();
    if (tab === '3') this.buildSkills();
    this.showTab();
  }

  private refresh(): void {
    this.showBadges();
    this.showTab();
  }

  /** Safe to call after the screen has closed, as a late reply does. */
  private showTab(): void {
    if (!this.isValid) return;
    // This tab previews the chosen rune's look, even one that isn't worn. The other two show the
    // look in use.
    if (this.tab === '2') {
      this.showCircleInfo();
      return;
    }
    this.showLook(lookOf(this.data));
    if (this.tab === '1') this.showCircle();
    else this.showSlots();
  }

  private showBadges(): void {
    this.circleRed.active = canAdvance();
    this.runeRed.active = canRaiseAnyRune();
  }

  private showLook(id: string): void {
    // The default look may have no row in the rune table, and then gets a general name and the
    // icon of the circle's own item.
    const rune = ExcelMCircleRunes.Inst.getDataById(id);
    this.lookName.string = rune?.Cname ?? textByKey('label_default_circle');
    showItemIcon(this.emblem, rune?.id ?? Item.circleCores);
    playLook(this.look, id);
  }

  // The circle tab

  onTapUpgrade(touch?: Touch): void {
    // A tap on the price's icon is left to the icon.
    if (!isOnIcon(touch)) advanceCircle();
  }

  onTapPropertyShow(): void {
    this.propertyPanel.active = !this.propertyPanel.active;
  }

  hidePropertyShow(): void {
    this.propertyPanel.active = false;
  }

  /** The event also follows a breakthrough popup that was closed without a breakthrough. */
  private onAdvance(): void {
    const { level, breakLevel } = progress();
    // Either kind of step raises the sum. At level 20 with 1 breakthrough it is 21, and a second
    // breakthrough makes it 22, which is celebrated. A popup closed without a breakthrough leaves
    // it at 21.
    if (level + breakLevel > this.shownSteps) celebrate(this.sparks, this.levelLabel.node);
    this.shownSteps = level + breakLevel;
    this.refresh();
  }

  private showCircle(): void {
    const { level, breakLevel } = progress();
    const { isCap, price } = nextStep();
    // Set on the first draw only. A redraw caused by changed items can come before the level-up
    // event, and storing the new sum here would make `onAdvance` miss the step.
    this.shownSteps ||= level + breakLevel;
    this.levelLabel.string = `Lv.${level}`;
    this.showProperties();
    // The offer and the note exclude each other: without a price for the next step, the circle
    // counts as complete.
    this.upgradeOffer.active = !!price;
    this.highestNote.active = !price;
    if (!price) return;
    this.upgradeLabel.string = lang.format(isCap ? 'breakThrough' : 'upgrade');
    this.upgradePrice.string = priceText(price);
    this.upgradeRed.active = canAdvance();
    // `canAdvance` asks for more than enough items: the current level must also have a level-up
    // price, even when the next step is a breakthrough.
    Utils.setGray(this.upgradeOffer, !canAdvance());
    showItemIcon(this.upgradeIcon, price.id);
  }

  private showProperties(): void {
    const { propertyList } = this;
    const sums = Object.entries(ExcelMCircleLevel.Inst.getDataSumNew(progress().level).triggers);
    for (const [i, [key, sum]] of sums.entries()) {
      // Rows are reused between draws, and one is created only where the index has none yet.
      if (!propertyList.children[i]) propertyList.addChild(this.propertyPrefab.create());
      // Relies on the prefab's order: its first label is the name and its second the value.
      const [name, value] = propertyList.children[i].getComponentsInChildren(Label);
      name.string = attributesTypeConfig.GetConfig(key)?.name ?? '';
      value.string = attributeText(key, 'value', sum);
    }
  }

  // The looks tab

  /** "2" goes to the next rune in table order, anything else to the previous one. */
  onTapRight(_touch: unknown, direction: string): void {
    // Table order can differ from the order of the cards, so one tap may scroll past several
    // cards.
    const rune = ExcelMCircleRunes.Inst.getNext(this.chooseId ?? '', direction === '2' ? 1 : -1);
    if (rune) this.chooseCard(rune, 0.25);
  }

  onTapStar(): void {
    // The popup calls back only after a success, and the redraw then shows the new star.
    openPanel(UIe.Prefab.CircleStar, this.saveCfg, { onDone: this.showTab, owner: this });
  }

  onUseCircle(): void {
    const { chooseId } = this;
    if (!chooseId) return;
    // Read before the request, because the reply changes the record. The same flag asks to take
    // the look off and picks the message.
    const isWorn = lookOf(this.data) === chooseId;
    CircleMgr.Instance.onShow(this.planId, chooseId, isWorn, () => {
      TipsMgr.show(isWorn ? 'xxcg' : 'cdcg');
      this.showTab();
    });
  }

  /**
   * Draws a rune and makes it the chosen one. Without an argument it redraws the current choice,
   * and does nothing if there is none.
   */
  showCircleInfo(rune = this.saveCfg): void {
    if (!rune) return;
    this.saveCfg = rune;
    const star = starOf(rune);
    this.showLook(rune.id);
    this.runeName.string = rune.name + lang.format(star ? 'yishengxiao' : 'weijiesuo');
    // At star 0 the description below already shows the values of star 1, so the hint appears only
    // then.
    this.runeHint.active = star === 0;
    this.runeDesc.string = effectOf(rune, star, highlighted);
    lightMarks(this.runeStars, star);
    showItemIcon(this.costIcon, rune.id);
    showItemInfo(this.costIcon.node, rune.id);
    this.costLabel.string = priceText(starPrice(rune));
    // At the highest star there is nothing left to buy, and a rune that isn't activated can't be
    // worn.
    this.starButton.active = star < HIGHEST_RUNE_STAR;
    this.starLabel.string = textByKey(star ? 'fashion_tips_3' : 'fashion_tips_1');
    this.starRed.active = canRaise(rune);
    this.wearButton.active = star > 0;
    this.wearLabel.string = textByKey(
      lookOf(this.data) === rune.id ? 'morv_common_tips_19' : 'fashion_tips_2',
    );
  }

  /**
   * Read from the scroll view's children, so the cards' order is the order in which `buildCards`
   * added them.
   */
  private get cards(): CircleCardCmpt[] {
    return this.cardScroll.content!.getComponentsInChildren(CircleCardCmpt);
  }

  private buildCards(): void {
    const runes = runesInCardOrder();
    for (const rune of runes) addCell(this.cardScroll.content!, this.cardPrefab, [rune, this.markCard, this]);
    // Opens on the first card that can still gain stars and of which the player owns a copy, even
    // if the copies don't suffice yet.
    const begun = runes.find((rune) => starOf(rune) < HIGHEST_RUNE_STAR && copiesOf(rune) > 0);
    // Without such a rune the first card is only remembered here, and the `showTab` that follows
    // in `changePanle` draws it.
    if (begun) this.chooseCard(begun, 0);
    else this.saveCfg = runes[0];
  }

  private chooseCard(rune: Rune, seconds: number): void {
    this.markCard(rune);
    // Compares by identity, so the rune must be the very row object that the card was built with.
    // The card at index 4 is reached at four card widths.
    const index = this.cards.findIndex((card) => card._params === rune);
    this.cardScroll.scrollToOffset({ x: CARD_WIDTH * index }, seconds);
  }

  /**
   * Also the tap handler given to each card, which is why it doesn't scroll.
   */
  private markCard(rune: Rune): void {
    for (const card of this.cards) card.checkMark.active = card._params === rune;
    this.showCircleInfo(rune);
  }

  // The skills tab

  onTapSelectPlan(_touch: unknown, planId: string): void {
    // The button passes the plan as text, but the record keeps a number. A refused request changes
    // nothing and doesn't redraw.
    CircleMgr.Instance.onSelectPlan(Number(planId), () => this.showTab());
  }

  /**
   * Empties a filled slot. For an empty one it explains, by toast, either the title still needed
   * or that nothing is there to remove. Slot 1 has no entry and so needs title 1, which a player
   * without a title also counts as having.
   */
  onRemoveSkill(_touch: unknown, slotId: string): void {
    const title = { 2: systemConfigs.CircleSlots2_Open, 3: systemConfigs.CircleSlots3_Open }[slotId] ?? 1;
    if (this.slot(slotId).runesId !== NO_RUNE) {
      CircleMgr.Instance.onRemove(this.planId, slotId, () => this.showSlots());
    } else if ((SPlayer.Inst.hGlobal.PlayerTitle ?? 1) < title) {
      Core.gui.toast(textByKey('morv_common_tips_30', titleRow(title)?.titleName ?? title));
    } else {
      Core.gui.toast(textByKey('morv_common_tips_37'));
    }
  }

  private onTapRune(rune: Rune): void {
    const { canUseId } = this;
    // A rune must be activated before it can be placed, so this is checked ahead of the search for
    // a free slot.
    if (!this.data?.runesList?.[rune.id]) Core.gui.toast(textByKey('morv_common_tips_38', rune.Cname));
    else if (!canUseId) Core.gui.toast(textByKey('morv_common_tips_36'));
    else CircleMgr.Instance.onUse(this.planId, String(canUseId), rune.id, () => this.showSlots());
  }

  private buildSkills(): void {
    // The cells read a rune's star only when they start, so new ones are needed to show a rune
    // activated since the last visit.
    this.skillList.destroyAllChildren();
    for (const rune of ExcelMCircleRunes.Inst.getAll())
      addCell(this.skillList, this.skillPrefab, [rune, this.onTapRune, this]);
  }

  private showSlots(): void {
    if (!this.isValid) return;
    for (const [i, node] of this.slots.entries()) {
      // Slot ids start at 1, so the node at index 0 shows slot 1. The flag is renamed because true
      // means open.
      const { isLock: isOpen, runesId } = this.slot(i + 1);
      const rune = runesId === NO_RUNE ? undefined : ExcelMCircleRunes.Inst.getDataById(runesId);
      node.getChildByName('add')!.active = isOpen;
      node.getChildByName('lock')!.active = !isOpen;
      showSkillIcon(node.getChildByName('icon')!.getComponent(Sprite)!, rune?.skill);
    }
    for (const [i, mark] of this.planMarks.entries()) mark.active = i + 1 === this.planId;
  }

  private slot(slotId: number | string): RuneSlot {
    // Keys join plan and slot: slot 3 of plan 2 is '2_3'. A slot id given as a number or as text
    // yields the same key.
    return this.data?.useRunes?.[`${this.planId}_${slotId}`] ?? CLOSED_SLOT;
  }

  // Nothing calls the members below

  /** Raises the chosen rune directly, without the star popup. */
  onTapUpstar(touch?: Touch): void {
    const rune = this.saveCfg;
    if (!rune || isOnIcon(touch) || !demandPayment(starPrice(rune))) return;
    CircleMgr.Instance.onUpstar(rune.id, () => {
      openPanel(UIe.Prefab.EquipActivateSucceedUI, [rune, RuneSuccess.starUp], LayerType.PopUp2);
      this.showTab();
    });
  }
}

/** A tap on a price's icon asks about the item, and doesn't press the button around it. */
const isOnIcon = (touch: Touch | undefined): boolean => touch?.target.name === 'icon';

/**
 * The parameters are the cell's rune, its tap handler and the object to call that handler on. They
 * are set before the cell joins the list, so that its `start` finds them.
 */
function addCell(list: Node, prefab: Prefab, params: [Rune, (rune: Rune) => void, CircleMainCmpt]): void {
  const cell = prefab.create();
  cell.name = params[0].id;
  cell.getComponent(UICmpt)!.initParams(params);
  list.addChild(cell);
}
