import { Morv } from '#main/player/Morv';
import type { SHeroData } from '#main/player/older/records/SHeroData';
import { ValueEx, type ValueListener } from '#main/player/ValueEx';
import { Constants } from '#main/tables/settings/Constants';

/** Id of the legacy attack attribute. */
const ATTACK = 1;

/** A hero of the legacy protocol. */
export class HeroModel {
  readonly baseAttack = Constants.InitialAttack;
  private readonly scheme: ValueEx<number>;
  private readonly attack = new ValueEx<number>(this.baseAttack);

  constructor(private readonly data: SHeroData) {
    this.scheme = new ValueEx(data.inlayScheme);
  }

  get id(): number {
    return this.data.id;
  }

  /** The selected scheme, 1-based. */
  get inlayScheme(): number {
    return this.scheme.value + 1;
  }

  setInlayScheme(scheme: number): void {
    this.scheme.setNewData(scheme);
  }

  addInlaySchemeListener(listener: ValueListener<number>, owner: unknown): void {
    this.scheme.addListener(listener, owner);
  }

  removeInlaySchemeListener(listener: ValueListener<number>, owner: unknown): void {
    this.scheme.removeListener(listener, owner);
  }

  get totalAttack(): number {
    return this.attack.value;
  }

  setTotalAttack(attack: number): void {
    this.attack.setNewData(attack);
  }

  addTotalAttackListener(listener: ValueListener<number>, owner: unknown): void {
    this.attack.addListener(listener, owner);
  }

  removeTotalAttackListener(listener: ValueListener<number>, owner: unknown): void {
    this.attack.removeListener(listener, owner);
  }

  /** Stub: gems are socketed in plans, not in heroes. */
  getAllInlayGemstones(_scheme: number): number[] {
    return [];
  }

  /** Stub: equipment is worn in plans, not by heroes. */
  calcEquipAttack(): number {
    return 0;
  }

  /** Returns the attack bonus from inlaid gems, as a ratio and a flat amount. */
  calcGemstoneAttackAddition(): { ratio: number; value: number } {
    const addition = { ratio: 0, value: 0 };
    for (const id of this.getAllInlayGemstones(this.inlayScheme)) {
      const gem = Morv.backpackSystem.getGemstoneById(id);
      if (gem?.attrIndex !== ATTACK) continue;
      addition.ratio += gem.effectValue.get(1)?.ratio ?? 0;
      addition.value += gem.effectValue.get(2)?.value ?? 0;
    }
    return addition;
  }

  /** Stubs: the hero keeps no models of its equipment. */
  initHeroEquip(): void {}

  get equips(): undefined {
    return undefined;
  }

  getEquipByType(_type: number): undefined {}
}
