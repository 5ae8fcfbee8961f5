/*
 * Fills one row of the player standings and opens the player's details when the head is tapped.
 * The list's owner must set rankType for a server-wide race, because show decides by it whether
 * the name carries the server.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { nameMarkup, nameOf } from '#game/events/races/raceLooks';
import { openPlayer, serverOfId } from '#game/social/players/openPlayer';
import { showHead } from '#game/social/players/playerViews';
import { MedalRow } from '#game/social/ranks/MedalRow';
import { type RacerRecord, RaceScope } from '#main/net/contracts/races';
import { ExcelMPlayerTitle } from '#main/tables/hero/ExcelMPlayerTitle';

/** A player in a race's standings. */
export class activityRankItemCmpt extends MedalRow {
  declare _params: RacerRecord;
  rankType: number = RaceScope.local;
  playerHead: Node;
  playerName: RichText;
  playerLv: Label;
  playerLvName: Label;
  /** The score. */
  lv: Label;

  show(): void {
    const racer = this._params;
    const { sid, rank, score, level, global } = racer;
    showHead(this.playerHead, racer, () => this.onTap());
    this.showPlace(rank);
    this.lv.string = String(score);
    this.playerLv.string = `Lv.${level || 1}`;
    // A racer without a title gets the one with id 1, just as a missing or zero level reads as
    // Lv.1; an id unknown to the table leaves the label empty.
    this.playerLvName.string =
      ExcelMPlayerTitle.Inst.getDataById(String(global?.PlayerTitle || 1))?.titleName ?? '';
    const server = this.rankType === RaceScope.serverWide ? sid : undefined;
    this.playerName.string = nameMarkup(nameOf(racer), '#EBE211', server);
  }

  onTap(): void {
    const { account, id } = this._params;
    // The server is worked out from the id here, not taken from the sid that show uses.
    openPlayer({ account, sid: serverOfId(id) });
  }
}
