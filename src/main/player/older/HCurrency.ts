import { ValueEx } from '#main/player/ValueEx';

/** Older currencies, which the game's answers never fill: the live amounts are items. */
export class HCurrency {
  /** Diamonds. */
  readonly yuanBao = new ValueEx(0);
  readonly gold = new ValueEx(0);
  readonly energy = new ValueEx(0);

  addYuanBao(amount: number): void {
    this.yuanBao.setNewData(this.yuanBao.value + amount);
  }

  addGold(amount: number): void {
    this.gold.setNewData(this.gold.value + amount);
  }

  addEnergy(amount: number): void {
    this.energy.setNewData(this.energy.value + amount);
  }
}
