/*
 * Fills the row of one invited friend, once, on start. Missing details get substitutes, so an
 * incomplete entry still makes a full row.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { openPlayer } from '#game/social/players/openPlayer';
import { showBeginning, showHead } from '#game/social/players/playerViews';
import { lang } from '#main/lang/Language';
import type { Invitee } from '#main/net/contracts/community';
import { LoginInfo } from '#main/net/LoginInfo';
import { UICmpt } from '#main/ui/UICmpt';

/** A friend who joined with the player's code. */
export class WxInviteItemCmpt extends UICmpt {
  /**
   * A tuple in the order in which WxInviteCmpt packs its rows.
   */
  declare _params: [invitee: Invitee, index: number];
  num: Label;
  playerName: Label;
  playerLv: Label;
  lv: Label;
  playerHead: Node;

  override start(): void {
    const [{ name, level, max_level, accountId, avatar, frame }, index] = this._params;
    // The index counts from 0, so the first friend is shown as 1.
    this.num.string = String(index + 1);
    showBeginning(this.playerName, name || lang.format('invite_nameless'));
    // Only a missing level becomes 1; a level of 0 would be shown as 0.
    this.playerLv.string = `Lv.${level ?? 1}`;
    this.lv.string = lang.format('invite_best_level', String(max_level ?? 1));
    // Invitees come without an id, and are never the player.
    showHead(this.playerHead, { id: '', avatar, frame }, () =>
      openPlayer({ account: accountId, sid: LoginInfo.server!.id }),
    );
  }
}
