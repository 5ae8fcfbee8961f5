import { ValueEx } from '#main/player/ValueEx';

/**
 * Legacy currencies, never populated by the server. The current game stores currencies as items. Setting one
 * notifies its listeners.
 */
export class HCurrency {
  private readonly cells = { yuanBao: new ValueEx(0), gold: new ValueEx(0), energy: new ValueEx(0) };

  /** Diamonds. */
  get yuanBao(): ValueEx<number> {
    return this.cells.yuanBao;
  }

  set yuanBao(amount: number) {
    this.cells.yuanBao.setNewData(amount);
  }

  get gold(): ValueEx<number> {
    return this.cells.gold;
  }

  set gold(amount: number) {
    this.cells.gold.setNewData(amount);
  }

  get energy(): ValueEx<number> {
    return this.cells.energy;
  }

  set energy(amount: number) {
    this.cells.energy.setNewData(amount);
  }

  addYuanBao(amount: number): void {
    this.yuanBao = this.yuanBao.value + amount;
  }

  addGold(amount: number): void {
    this.gold = this.gold.value + amount;
  }

  addEnergy(amount: number): void {
    this.energy = this.energy.value + amount;
  }
}
