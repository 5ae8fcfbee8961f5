import { Morv } from '#main/player/Morv';
import type { EquipModel } from '#main/player/older/EquipModel';

/** The equipment of an older hero, by body part. The running game never fills it. */
export class EquipSystem {
  private equips: ReadonlyMap<number, EquipModel> | undefined;

  constructor() {
    Morv.equipSystem = this;
  }

  initInGameStart(hero: { readonly equips: ReadonlyMap<number, EquipModel> }): void {
    this.equips = hero.equips;
  }

  getEquipByType(type: number): EquipModel | undefined {
    return this.equips?.get(type);
  }

  getEquipByPart(part: number): EquipModel | undefined {
    return this.equips?.get(part);
  }
}
