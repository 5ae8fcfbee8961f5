/*
 * Links a card's view to its monster and opens the detail popup on a tap. The list reuses cards,
 * so the monster can change during the controller's life.
 */
import { MonsterDetailCtrl } from '#game/castle/monsters/MonsterDetailCtrl';
import { MonsterDetailView } from '#game/castle/monsters/MonsterDetailView';
import type { MonsterItemView } from '#game/castle/monsters/MonsterItemView';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';
import { openPopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

/** One card of the monster guide. */
export class MonsterItemCtrl {
  private view: MonsterItemView;
  private monster: MMonsterExcelData;

  setView(view: MonsterItemView): void {
    this.view = view;
    view.ctrl = this;
  }

  setData(monster: MMonsterExcelData): void {
    // Compares the row objects themselves, so a card that is handed the same monster again isn't
    // redrawn.
    if (monster === this.monster) return;
    this.monster = monster;
    this.view.init(monster);
  }

  showMonsterDetail(): void {
    // The popup's controller gets its view and monster here, ready for when the view starts and
    // draws.
    openPopup(UIID.MonsterDetailUI, MonsterDetailView, (view) => {
      const ctrl = new MonsterDetailCtrl();
      ctrl.setView(view);
      ctrl.setData(this.monster);
    });
  }
}
