/*
 * Passes the player's choice of list to the view and takes the monsters from the model. The view
 * and the model must both be set before `initData`, which always returns to list 1.
 */
import type { CastleMonsterGuideModel, MonsterList } from '#game/castle/monsters/CastleMonsterGuideModel';
import type { CastleMonsterGuideView } from '#game/castle/monsters/CastleMonsterGuideView';

/** The monster guide: two lists of cards, each filled on its first visit. */
export class CastleMonsterGuideCtrl {
  private view: CastleMonsterGuideView;
  private model: CastleMonsterGuideModel;

  setView(view: CastleMonsterGuideView): void {
    this.view = view;
    view.setCtrl(this);
  }

  setModel(model: CastleMonsterGuideModel): void {
    this.model = model;
  }

  initData(): void {
    this.model.initData();
    this.clickToggle(1);
  }

  clickToggle(list: MonsterList): void {
    const { view, model } = this;
    // These two calls come before the early return, so a tap on the list already chosen still
    // leaves its toggle on and its cards visible.
    view.updateToggleState(list);
    view.setScrollViewActive(list);
    if (model.chooseIndex === list) return;
    model.chooseIndex = list;
    if (!view.isHaveChild(list)) view.showCells(model.getEnemies(list), list);
  }
}
