import { Morv } from '#main/player/Morv';
import type { EquipModel } from '#main/player/older/EquipModel';

/** A legacy hero's equipment by body part. Never populated in the current game. */
export class EquipSystem {
  private equips: ReadonlyMap<number, EquipModel> | undefined;

  constructor() {
    Morv.equipSystem = this;
  }

  initInGameStart(hero: { readonly equips?: ReadonlyMap<number, EquipModel> }): void {
    this.equips = hero.equips;
  }

  getEquipByType(type: number): EquipModel | undefined {
    return this.equips?.get(type);
  }

  getEquipByPart(part: number): EquipModel | undefined {
    return this.equips?.get(part);
  }
}
