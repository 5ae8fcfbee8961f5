/*
 * Keeps the chosen monster until the popup's view starts and asks for it. `setView` and `setData`
 * must both have run by then.
 */
import type { MonsterDetailView } from '#game/castle/monsters/MonsterDetailView';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';

export class MonsterDetailCtrl {
  private view: MonsterDetailView;
  private monster: MMonsterExcelData;

  setView(view: MonsterDetailView): void {
    this.view = view;
    view.ctrl = this;
  }

  setData(monster: MMonsterExcelData): void {
    this.monster = monster;
  }

  viewOnStart(): void {
    this.view.init(this.monster);
  }
}
