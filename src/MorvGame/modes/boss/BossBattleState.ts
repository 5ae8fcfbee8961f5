import { BattleState } from '#game/battle/states/BattleState';
import type { BossCombatModel } from '#game/modes/boss/BossCombatModel';
import { Morv } from '#main/player/Morv';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';

/** Leads into a battle against a line of bosses. A mode's `start` tells the model which boss it is. */
export abstract class BossBattleState<Model extends BossCombatModel> extends BattleState<Model> {
  protected readonly music = 'BGM9';
  protected abstract readonly modelType: new (
    attack: number,
  ) => Model;

  protected createModel(attack: number): Model {
    const model = new this.modelType(attack);
    model.init();
    this.equip(model);
    return model;
  }

  protected showBackground(): void {
    Morv.bkgCtrl.showPhantomBackground(this.model.map);
  }

  protected monsters() {
    const image = this.model.getBoss()?.image;
    return [...ExcelMMonster.Inst.getAllMonsterData().values()]
      .filter((row) => row.image === image)
      .slice(0, 1);
  }
}
