import { copiesOf, type Fashion, hasCopies, starOf } from '#game/hero/fashion/fashionRules';

/** The outfit whose star is to be raised. Its star and copies are read afresh each time. */
export class FashionUpgradeStarModel {
  constructor(private readonly fashion: Fashion) {}

  get fashionSkillID(): string | undefined {
    return this.fashion.skillId;
  }

  getFashionSkillData(): Fashion {
    return this.fashion;
  }

  getFashionStarData(): number {
    return starOf(this.fashion.id);
  }

  checkNeedCurrency(): number {
    return copiesOf(this.fashion.id);
  }

  checkCanUpgrade(): boolean {
    return hasCopies(this.fashion.id);
  }
}
