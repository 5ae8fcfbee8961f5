/*
 * Fills one row of the server standings: the inherited showPlace gets the rank, serverName turns
 * the id into a name, and the score is printed unformatted.
 */
import type { Label } from '#engine/widgets/Label';
import { serverName } from '#game/events/races/raceLooks';
import { MedalRow } from '#game/social/ranks/MedalRow';
import type { ServerRankRecord } from '#main/net/contracts/races';

/** A server in a server-wide race's standings. */
export class activityQfRankItemCmpt extends MedalRow {
  declare _params: ServerRankRecord;
  playerName: Label;
  /** The score. */
  lv: Label;

  show(): void {
    const { id, rank, score } = this._params;
    this.showPlace(rank);
    this.playerName.string = serverName(id);
    this.lv.string = String(score);
  }
}
