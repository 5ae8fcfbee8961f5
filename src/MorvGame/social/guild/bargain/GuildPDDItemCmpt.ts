/*
 * Fills one row from the cut passed as its parameters. The cut identifies its member by id, so
 * `GuildMgr` is asked for the name; if it has none, the name stays empty and the amount still
 * shows.
 */
import type { Label } from '#engine/widgets/Label';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { lang } from '#main/lang/Language';
import type { BargainCut } from '#main/net/contracts/guild';
import { UICmpt } from '#main/ui/UICmpt';

/** One cut in the bargain's log. */
export class GuildPDDItemCmpt extends UICmpt {
  declare _params: BargainCut;
  infoLabel: Label;
  /** Says whether the member has bought. */
  yLabel: Label;

  override start(): void {
    const { memberId, cutPrice, isBuy } = this._params;
    const name = GuildMgr.Instance.getNameByAccount(memberId) ?? '';
    this.infoLabel.string = lang.format('yhydkd', { name, val: cutPrice });
    this.yLabel.string = isBuy ? lang.format('Purchased') : '';
  }
}
