// A player with vouchers in the city, in the whole game on a fake clock.
import { recharge } from '#game/recharge/RechargeManager';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { NetworkClient } from '#main/net/NetworkClient';
import { Item } from '#main/player/items/Item';
import { enterCity, type FightOptions } from '#tests/battle/fight';
import { isOpen } from '#tests/engine/headless';
import { TappingPlayer } from '#tests/ui/TappingPlayer';

export const CONFIRM_VOUCHERS = 'useCard/bg/footer/confirm';

export type Setup = Pick<FightOptions, 'level' | 'items' | 'build'>;

export class Buyer extends TappingPlayer {
  static async enter({ level = 12, items, build }: Setup = {}): Promise<Buyer> {
    forgetSession();
    const game = await enterCity({ level, items: { [Item.vouchers]: 200, ...items }, build });
    const buyer = new Buyer(game);
    await buyer.wait(2);
    Core.message.dispatchEvent('CLOSEPREFAB');
    await buyer.wait(1);
    return buyer;
  }

  get global() {
    return this.game.record.character.global;
  }

  /** Confirms the voucher pop-up, and dismisses the rewards. */
  async pay(): Promise<void> {
    await this.tap(CONFIRM_VOUCHERS);
    await this.dismissRewards();
  }

  async dismissRewards(): Promise<void> {
    Core.gui.dialog.clear();
    await this.wait(1);
  }

  get isAskedForVouchers(): boolean {
    return isOpen('useCard');
  }

  /** Moves the server's and the client's clock, but runs no timer. */
  skip(seconds: number): void {
    this.game.world.clock.advance(seconds);
    GameTime.OnSyncHeartBeat(this.game.world.clock.now);
  }

  async reopenPage(): Promise<void> {
    forgetSession();
    await this.game.reload();
  }
}

/** Drops what a closed page would lose, but this process keeps. */
function forgetSession(): void {
  Reflect.get(NetworkClient, 'inflightGamePosts').clear();
  Reflect.set(recharge, 'storageKey', '');
}
