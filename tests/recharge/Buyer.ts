// A player with vouchers in the city, in the whole game on a fake clock.
import { recharge } from '#game/recharge/RechargeManager';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { VOUCHER } from '#main/net/contracts/orders';
import { NetworkClient } from '#main/net/NetworkClient';
import { LayerType } from '#main/ui/layers/LayerType';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { countOf, setCount } from '#server/player/items';
import { enterCity, type FightOptions } from '#tests/battle/fight';
import { isOpen } from '#tests/engine/headless';
import { TappingPlayer } from '#tests/ui/TappingPlayer';

export const CONFIRM_VOUCHERS = 'useCard/bg/footer/confirm';

export interface Setup extends Pick<FightOptions, 'level' | 'build'> {
  items?: Record<string, number>;
}

export class Buyer extends TappingPlayer {
  static async enter({ level = 12, items = {}, build }: Setup = {}): Promise<Buyer> {
    forgetSession();
    const game = await enterCity({
      level,
      build(player, world) {
        for (const [id, count] of Object.entries({ [VOUCHER]: 200, ...items })) setCount(player, id, count);
        build?.(player, world);
      },
    });
    const buyer = new Buyer(game);
    await buyer.wait(2);
    Core.message.dispatchEvent('CLOSEPREFAB');
    await buyer.wait(1);
    return buyer;
  }

  get global() {
    return this.game.record.character.global;
  }

  /** An item's count on the server. */
  count(itemId: string): number {
    return countOf(this.game.record, itemId);
  }

  async open(panel: string, params: unknown = null): Promise<void> {
    UIMgrCmpt.Instance.OpenPrefabByType(panel, params, LayerType.PopUp);
    await this.wait(1);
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
