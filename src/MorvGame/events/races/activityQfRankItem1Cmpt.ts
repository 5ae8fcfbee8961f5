import type { Label } from '#engine/widgets/Label';
import { serverName } from '#game/events/races/raceLooks';
import { ShopCell } from '#game/shop/ShopCell';
import type { ServerRankRecord } from '#main/net/contracts/races';

/** A server's pennant above the lists of a server-wide race. */
export class activityQfRankItem1Cmpt extends ShopCell {
  declare _params: ServerRankRecord;
  num: Label;
  playerName: Label;
  /** The score. */
  lv: Label;

  show(): void {
    const { id, rank, score } = this._params;
    this.num.string = String(rank);
    this.playerName.string = serverName(id);
    this.lv.string = String(score);
  }
}
