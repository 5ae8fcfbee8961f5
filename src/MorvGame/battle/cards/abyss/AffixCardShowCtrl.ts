/*
 * Fills the affix faces, shows their panel and hides it again. The view registers itself and its
 * faces before `setBuffs` is called. Closing either keeps the panel and dispatches an event, or
 * destroys the faces without one.
 */
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import type { AffixCardShowView } from '#game/battle/cards/abyss/AffixCardShowView';
import type { AffixCardData, AffixCardView } from '#game/battle/cards/abyss/AffixCardView';
import { Core } from '#main/core/Core';

export class AffixCardShowCtrl {
  private _view: AffixCardShowView;
  private readonly _affixCardViews: AffixCardView[] = [];
  private _showing = false;

  setView(view: AffixCardShowView): void {
    this._view = view;
  }

  getContent(): Node {
    return this._view.getContent();
  }

  setAffixCardView(face: AffixCardView): void {
    this._affixCardViews.push(face);
  }

  viewOnLoad(): void {
    this._view.node.active = false;
  }

  setBuffs(affixes: readonly AffixCardData[]): void {
    // Affixes and faces are matched by position, so an affix beyond the last face isn't shown.
    for (const [i, face] of this._affixCardViews.entries()) face.setData(affixes[i]);
    this._view.startShow();
    this.setShowing(true);
  }

  /** Pass false to keep the panel for the next layer and let the battle go on. */
  hideUI(destroy = true): void {
    // The button and the countdown both end here. Whichever comes second finds the panel hidden,
    // so the event goes out once for each showing.
    if (!this._showing) return;
    this.setShowing(false);
    if (destroy) for (const face of this._affixCardViews.splice(0)) face.doDestroy();
    else Core.message.dispatchEvent('AffixCardShowViewClosed');
  }

  private setShowing(showing: boolean): void {
    this._showing = showing;
    this._view.node.active = showing;
    Combat.bgMask.active = showing;
  }
}
