/*
 * Keeps track of the one open tab in the lower half of the equipment page. updateChooseType
 * changes it: it records the tab, has the view mark the buttons, shows or builds the content, then
 * redraws the action badges. The view builds a content on request and hands its controller back
 * through a setter, which is how later visits find it. setView must come before all of this,
 * because the results are drawn through the view.
 */
import { dismantlingWaits } from '#game/city/common/equipBadges';
import { EChooseCellType } from '#game/equip/EChooseCellType';
import { mergeKind } from '#game/equip/merge/mergeKinds';
import { openMerge } from '#game/equip/merge/openMerge';
import type { UIEquipBottomView } from '#game/equip/page/UIEquipBottomView';
import { upgradeAllSlots } from '#game/equip/page/upgradeAllSlots';
import { Core } from '#main/core/Core';
import { EEventName } from '#main/core/events/EEventName';
import { EEquipAttrType, EGemAttrType, EquipType } from '#main/player/equipment/EquipConst';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const { Equip, Gemstone, Lineup, Bag } = EChooseCellType;

interface TabContent {
  updateScrollActive(visible: boolean): void;
}

interface FilteredContent extends TabContent {
  setFilter(slot: number, family: number): void;
}

interface Filter {
  slot: number;
  family: number;
}

/**
 * filterGems and filterPieces compare choices by reference, so passing the same constant twice in
 * a row does nothing the second time.
 */
const ALL_GEMS: Filter = { slot: EquipType.None, family: EGemAttrType.None };
const ALL_PIECES: Filter = { slot: EquipType.None, family: EEquipAttrType.None };

/** Switches the bag's tabs, creating each on its first visit, and runs their filters and actions. */
export class UIEquipBottomCtrl {
  /** Unset while the page is hidden. */
  chooseType?: EChooseCellType;
  private view: UIEquipBottomView;
  /**
   * A tab has no entry until its first visit, and showTab takes a missing entry as the signal to
   * build it.
   */
  private readonly contents: {
    [Equip]?: FilteredContent;
    [Gemstone]?: FilteredContent;
    [Lineup]?: TabContent;
    [Bag]?: TabContent;
  } = {};
  private gemChoice = ALL_GEMS;
  private pieceChoice = ALL_PIECES;

  setView(view: UIEquipBottomView): void {
    this.view = view;
  }

  setEquipCtrl(ctrl: FilteredContent): void {
    this.contents[Equip] = ctrl;
  }

  setGemstoneCtrl(ctrl: FilteredContent): void {
    this.contents[Gemstone] = ctrl;
  }

  setLineupCtrl(ctrl: TabContent): void {
    this.contents[Lineup] = ctrl;
  }

  setBagCtrl(ctrl: TabContent): void {
    this.contents[Bag] = ctrl;
  }

  /** Opens the tab that a battle's end screen or a task has asked for, with the filters cleared. */
  viewOnEnable(): void {
    const manager = UIMgrCmpt.Instance;
    // On the first opening both choices already are these constants and the calls return at once.
    // Later they undo what the player last picked.
    this.filterGems(ALL_GEMS);
    this.filterPieces(ALL_PIECES);
    this.updateChooseType(manager.LeaveBattlePanelIndex ?? Equip);
    // Cleared once read, so that the next opening falls back to the equipment tab unless another
    // one is asked for.
    manager.LeaveBattlePanelIndex = undefined;
  }

  viewOnDisable(): void {
    // Without this, reopening on the same tab would stop at the first check of updateChooseType,
    // leaving buttons and badges as they were.
    this.chooseType = undefined;
  }

  // Tabs

  updateChooseType(tab: EChooseCellType): void {
    if (tab === this.chooseType) return;
    this.chooseType = tab;
    this.view.updateBtnState(tab);
    this.showTab();
    this.updateActionBadges();
  }

  /**
   * Also runs when the bag changes, so it has to cope with a tab that is already showing. Going
   * from Equip to Lineup for the first time, the loop hides the equipment list, then
   * initLineupScroll builds the missing content.
   */
  showTab(): void {
    const { chooseType: chosen, view } = this;
    this.updateUpgradeRedPoint();
    Core.message.dispatchEvent(EEventName.equip_changepanel, chosen === Lineup);
    // Object.entries gives keys as strings, so "0" must become 0 before it can equal the chosen
    // tab.
    for (const [tab, content] of Object.entries(this.contents))
      content.updateScrollActive(Number(tab) === chosen);
    // Tests for undefined and not for a falsy value, because the first tab's number is 0.
    if (chosen === undefined || this.contents[chosen]) return;
    if (chosen === Equip) view.initEquipScroll();
    else if (chosen === Gemstone) view.initGemstoneScroll();
    else if (chosen === Lineup) view.initLineupScroll();
    else view.initBagScroll();
  }

  /** The page was open already, so it hasn't read which tab to open on. */
  chagegeGemstone(): void {
    this.updateChooseType(Gemstone);
    // A request left here would decide the next opening, although it has been met by now.
    UIMgrCmpt.Instance.LeaveBattlePanelIndex = undefined;
  }

  // Filters

  gemstoneFilter(slot: number): void {
    // Keeps the other half of the choice: with family 2 set, picking slot 3 gives slot 3 and
    // family 2.
    this.filterGems({ ...this.gemChoice, slot });
  }

  gemstoneFilter2(family: number): void {
    this.filterGems({ ...this.gemChoice, family });
  }

  equipFilter(slot: number): void {
    this.filterPieces({ ...this.pieceChoice, slot });
  }

  equipFilter2(family: number): void {
    this.filterPieces({ ...this.pieceChoice, family });
  }

  private filterGems(choice: Filter): void {
    if (choice === this.gemChoice) return;
    this.gemChoice = choice;
    this.contents[Gemstone]?.setFilter(choice.slot, choice.family);
    this.view.updateGemstoneTypeBtnState(choice.slot, choice.family);
  }

  private filterPieces(choice: Filter): void {
    if (choice === this.pieceChoice) return;
    this.pieceChoice = choice;
    this.contents[Equip]?.setFilter(choice.slot, choice.family);
    this.view.updateEquipTypeBtnState(choice.slot, choice.family);
  }

  // Actions

  btnOneClickUpgradeClick(): void {
    upgradeAllSlots();
  }

  btnOneClickConflateClick(): void {
    const tab = this.chooseType ?? Equip;
    if (canMerge(tab)) openMerge(tab);
    else Core.gui.toast(mergeKind(tab).nothingToMerge());
  }

  btnLineupConflateClick(): void {
    openPanel(UIe.Prefab.lineupSynthetic);
  }

  btnEquipFenjieClick(): void {
    openPanel(UIe.Prefab.EquipDisassemble);
  }

  // Badges

  updateActionBadges(): void {
    this.view.updateEquipRed(false);
    this.updateHeChengBtnRedPoint();
    this.updateFenjieBtnRedPoint();
  }

  /** The button that upgrades all slots has no badge. */
  updateUpgradeRedPoint(): void {
    this.view.updateUpgradeRedPoint(false);
  }

  updateHeChengBtnRedPoint(): void {
    const tab = this.chooseType;
    // canMerge answers for gems on any tab but Equip, so the other tabs are ruled out first.
    this.view.updateHeChengBtnRedPoint((tab === Equip || tab === Gemstone) && canMerge(tab));
  }

  /** The check may walk the whole bag, so it runs only while the button shows. */
  updateFenjieBtnRedPoint(): void {
    this.view.updateFenjieRedPoint(this.chooseType === Equip && dismantlingWaits());
  }
}

function canMerge(tab: EChooseCellType): boolean {
  return tab === Equip ? LogicFormula.canMergeEquipment() : LogicFormula.canMergeGems();
}
