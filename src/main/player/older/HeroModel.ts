import { Morv } from '#main/player/Morv';
import type { SHeroData } from '#main/player/older/records/SHeroData';
import { ValueEx, type ValueListener } from '#main/player/ValueEx';
import { Constants } from '#main/tables/settings/Constants';

/** The older attribute that raises the attack. */
const ATTACK = 1;

/** One hero of the older protocol. The running game has none. */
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

  /** The chosen scheme, from 1 on. */
  get inlayScheme(): number {
    return this.scheme.value + 1;
  }

  setInlayScheme(scheme: number): void {
    this.scheme.setNewData(scheme);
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

  /** Gems are inlaid in plans today. */
  getAllInlayGemstones(_scheme: number): number[] {
    return [];
  }

  /** Equipment is worn in plans today. */
  calcEquipAttack(): number {
    return 0;
  }

  /** What the inlaid gems add: a part of the attack, and a fixed amount. */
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
}
