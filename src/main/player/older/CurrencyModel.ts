/*
 * Reads and observes the three legacy currencies straight from the player's HCurrency cells and
 * keeps no copies. The initialize method has to come first: until then amounts read as 0, and
 * adding or removing a listener does nothing and raises no error.
 */
import type { HCurrency } from '#main/player/older/HCurrency';
import { SPlayer } from '#main/player/SPlayer';
import type { ValueListener } from '#main/player/ValueEx';

/** View model of the legacy currencies. */
export class CurrencyModel {
  private data: HCurrency | undefined;

  initialize(): void {
    this.data = SPlayer.Inst.hCurrency;
  }

  get bodyPower(): number {
    return this.data?.energy.value ?? 0;
  }

  get diamond(): number {
    return this.data?.yuanBao.value ?? 0;
  }

  get coin(): number {
    return this.data?.gold.value ?? 0;
  }

  addBodyPowerListener(listener: ValueListener<number>, owner: unknown): void {
    // Listeners sit on the cells of the HCurrency held at this moment, so one added before
    // initialize is lost.
    this.data?.energy.addListener(listener, owner);
  }

  removeBodyPowerListener(listener: ValueListener<number>, owner: unknown): void {
    this.data?.energy.removeListener(listener, owner);
  }

  addDiamondListener(listener: ValueListener<number>, owner: unknown): void {
    this.data?.yuanBao.addListener(listener, owner);
  }

  removeDiamondListener(listener: ValueListener<number>, owner: unknown): void {
    this.data?.yuanBao.removeListener(listener, owner);
  }

  addCoinListener(listener: ValueListener<number>, owner: unknown): void {
    this.data?.gold.addListener(listener, owner);
  }

  removeCoinListener(listener: ValueListener<number>, owner: unknown): void {
    this.data?.gold.removeListener(listener, owner);
  }
}
