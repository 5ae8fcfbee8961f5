import type { CardFace } from '#game/battle/cards/CardFace';
import type { CCardModel } from '#game/battle/cards/CCardModel';
import { Core } from '#main/core/Core';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';

/** Cards are recommended until the player has passed more levels than this. */
const LAST_ADVISED_LEVEL = 3;

/** Binds a card to its face and reports when it is picked. */
export class CCardCtrl {
  /** The card's position on the screen; set only in the player's first battle. */
  index: number | undefined;
  /** Whether this is the card of its hand that newcomers should take. */
  isBestPick = false;

  constructor(
    readonly model: CCardModel,
    private _view?: CardFace,
  ) {}

  get id(): number {
    return this.model.id;
  }

  get view(): CardFace | undefined {
    return this._view;
  }

  setView(view: CardFace | undefined): void {
    this._view = view;
  }

  viewStart(): void {
    this.updateView();
  }

  refreshView(): void {
    this.updateView();
  }

  updateView(): void {
    const { model, view } = this;
    const row = model.cardInfo;
    if (!view || !row) return;
    view.showCardName(model.skillName);
    view.showCardDesc(model.skillDesc);
    view.showCardSkillIcon(row.icon);
    if (model.isSkill() || row.isNew) view.showNew(true);
    view.showRecommend(this.isBestPick && highestPassedLevel() <= LAST_ADVISED_LEVEL);
    view.showSpecialFrame(row.specialDisplay !== 0);
  }

  beSelected(): void {
    Core.message.dispatchEvent('SelectOneCard', this.model);
  }

  removeView(): void {
    this._view?.doDestroy();
    this._view = undefined;
  }

  // Nothing calls the members below

  getAttrValue(index: number): number {
    return this.model.getAttrValue(index);
  }
}
