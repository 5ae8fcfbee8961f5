/*
 * Provides the slots, the counter and the list of taken skills for a series of picks. It forwards
 * each frame and each selection message to the controller, which deals into the slots and reports
 * the remaining count back.
 */
import type { Node } from '#engine/Node';
import { CardScreen } from '#game/battle/cards/CardScreen';
import { PhantomCardSelectCtrl, type PickOptions } from '#game/battle/cards/series/PhantomCardSelectCtrl';
import { showTakenSkills } from '#game/battle/cards/takenSkills';
import { Core } from '#main/core/Core';
import { punch } from '#main/core/view/punch';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** Pausing and resuming the battle is up to the caller. */
export function openCardSeries(options: PickOptions): void {
  openScreen(UIID.CombatPhantomCardSelect, PhantomCardSelectView, ({ ctrl }) => ctrl.setOptions(options));
}

/** The screen on which the player picks one card out of three, several times in a row. */
export class PhantomCardSelectView extends CardScreen {
  readonly ctrl = new PhantomCardSelectCtrl(this);

  override onLoad(): void {
    super.onLoad();
    // Slots stay hidden until the controller puts a card in them, so a hand of two shows no empty
    // third place.
    for (const slot of this.child('CardList').children) slot.active = false;
    this.listen(Core.message, 'SelectOneCard', this.onSelectOneCard);
  }

  override update(): void {
    this.ctrl.viewUpdate();
  }

  getCardNodeByIndex(index: number): Node | undefined {
    // An index past the last slot gives undefined, which the controller takes as no room for the
    // card.
    return this.child('CardList').children[index];
  }

  setRemainingCount(left: number, total: number): void {
    const label = this.child('CountLabel');
    ViewUtil.setLabelStr(label, `${left}/${total}`);
    punch(label, 1.5);
    // The controller calls this before each draw, so the list also shows what the previous pick
    // has added.
    showTakenSkills(this.child('SkillList').children);
  }

  /**
   * The card in the message isn't needed, because the controller only counts picks.
   */
  private onSelectOneCard(): void {
    this.ctrl.onSelectOneCardEvent();
  }
}
