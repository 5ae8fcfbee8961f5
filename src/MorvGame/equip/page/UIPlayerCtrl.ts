/*
 * Carries out what the player does in the upper half of the equipment page and keeps the attack,
 * the slots and the plan mark in step with the player's data. UIPlayerView registers itself and
 * then its slots, and passes on taps and events. Switching plans goes through the server, and
 * showPlan then redraws from the stored plan.
 */
import { passesGate } from '#game/city/gates/passesGate';
import type { SingleEquipCtrl } from '#game/equip/page/SingleEquipCtrl';
import { openTotalAttributes } from '#game/equip/page/TotalAttributesUI';
import type { UIPlayerView } from '#game/equip/page/UIPlayerView';
import { upgradeAllSlots } from '#game/equip/page/upgradeAllSlots';
import { openFashion } from '#game/hero/fashion/openFashion';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { HttpChangePlan } from '#main/net/requests/HttpEquipPart';
import { planUnlockLevel } from '#main/player/equipment/planUnlockLevel';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** The actions of the page's upper half: plans, upgrades and the hero's other screens. */
export class UIPlayerCtrl {
  private view: UIPlayerView;
  /** In slot order. */
  private slots: SingleEquipCtrl[] = [];
  /**
   * The attack last drawn, against which onPowerChanged tests whether there is anything to redraw.
   */
  private shownAttack?: number;

  setView(view: UIPlayerView): void {
    this.view = view;
  }

  addEquip(slot: SingleEquipCtrl): void {
    this.slots.push(slot);
  }

  viewOnStart(): void {
    this.onTotalAttackChanged();
    this.markPlan();
    this.view.updatePlayerImg();
  }

  onTotalAttackChanged(): void {
    // The view may have been destroyed by the time a call arrives.
    if (!this.view.isValid) return;
    this.shownAttack = LogicFormula.calculateTotalAttack();
    this.view.setTotalAttack(this.shownAttack);
  }

  /** Follows what other screens do to the attack, such as a quality upgrade or the rune circle. */
  onPowerChanged(): void {
    if (LogicFormula.calculateTotalAttack() !== this.shownAttack) this.onTotalAttackChanged();
  }

  onWearResult(slot: number | undefined): void {
    // Slots are numbered from 1 and the array from 0, so slot 3 is slots[2]. With no slot given,
    // just the attack is refreshed.
    if (slot) this.slots[slot - 1]?.wearEquip();
    this.onTotalAttackChanged();
  }

  updateGemSlot(): void {
    for (const slot of this.slots) slot.updateGemSlot();
  }

  showSkin(): void {
    openFashion();
  }

  showPet(): void {
    Core.gui.toast(textByKey('morv_common_tips_9'));
  }

  showWeapon(): void {
    Core.gui.toast(textByKey('morv_common_tips_9'));
  }

  showCircle(): void {
    if (passesGate(systemConfigs.Circle_Open)) UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.CircleMain);
  }

  showAttribute(): void {
    openTotalAttributes();
  }

  showUpgrade(): void {
    openPanel(UIe.Prefab.equipUpgrade);
  }

  btnOneClickUpgradeClick(): void {
    upgradeAllSlots();
  }

  /** Switches to the equipment plan with this index, from 0. */
  setInlayScheme(index: number): void {
    const plan = index + 1;
    if (!passesGate(planUnlockLevel(plan))) return;
    // Marks the new plan before the server answers: index 1 marks plan 2. The stored planId is
    // still the old one, so the last callback below can take the mark back with markPlan.
    this.view.setGemstoneInlayScheme(plan);
    const switched = () => {
      // Has to precede showPlan, which reads the stored plan to mark its button.
      SPlayer.Inst.hEquipments.planId = plan;
      this.showPlan();
      Core.message.dispatchEvent('updateBag');
    };
    C2S.c2h(HttpChangePlan.f(plan, switched, () => this.markPlan()));
  }

  /** Redraws everything that depends on the current plan. */
  showPlan(): void {
    this.markPlan();
    for (const slot of this.slots) slot.wearEquip();
    this.onTotalAttackChanged();
  }

  private markPlan(): void {
    this.view.setGemstoneInlayScheme(SPlayer.Inst.hEquipments.planId);
  }

  /**
   * Releases the slots before the view, and empties the list so that no later call reaches them.
   */
  doDestroy(): void {
    for (const slot of this.slots) slot.doDestroy();
    this.slots = [];
    this.view.doDestroy();
  }
}
