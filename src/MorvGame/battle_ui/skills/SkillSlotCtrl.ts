/*
 * Keeps track of whether a slot is taken and passes updates on to its view. The view is a type
 * parameter, so subclasses can call methods beyond the shared interface.
 */
import type { Node } from '#engine/Node';

export interface SkillSlotView {
  readonly node: Node;
  activeShow(): void;
  showCardCount(count: number): void;
  updateCD(remaining: number, max: number): void;
  updateDuration(remaining: number, total: number): void;
}

/** What the slots of the skill bar and the outfits' skill buttons have in common. */
export abstract class SkillSlotCtrl<View extends SkillSlotView> {
  /**
   * Independent of visibility: a hidden slot can be free, and `setActive` doesn't change this.
   */
  private _used = false;

  /**
   * May be called from a field initializer of the view, before its widgets exist.
   */
  constructor(protected readonly _view: View) {}

  setActive(shown: boolean): void {
    this._view.node.active = shown;
  }

  isUsed(): boolean {
    return this._used;
  }

  setUsed(used: boolean): void {
    this._used = used;
  }

  activeShow(): void {
    this._view.activeShow();
  }

  showCardCount(count: number): void {
    this._view.showCardCount(count);
  }

  updateCD(remaining: number, max: number): void {
    this._view.updateCD(remaining, max);
  }

  updateDuration(remaining: number, total: number): void {
    this._view.updateDuration(remaining, total);
  }
}
