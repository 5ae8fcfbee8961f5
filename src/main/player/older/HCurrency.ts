import { ValueEx } from '#main/player/ValueEx';

/** Legacy currencies, never populated by the server. The current game stores currencies as items. */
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
