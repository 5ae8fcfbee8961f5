/*
 * Adds the leading player to the banner of a server-wide race. The base class fetches the ranks
 * and calls show both before and after they arrive, so the leader's place starts out with
 * placeholders and fills in on the second call. The overridden scope and banner steer the
 * inherited code.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { limitActivityItemBoxCmpt } from '#game/events/races/limitActivityItemBoxCmpt';
import { nameOf, recordText } from '#game/events/races/raceLooks';
import { openPlayer, serverOfId } from '#game/social/players/openPlayer';
import { showHead } from '#game/social/players/playerViews';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { RaceScope } from '#main/net/contracts/races';

/** A server-wide race's banner in the hub, with its leader. */
export class limitActivityItemBoxKfCmpt extends limitActivityItemBoxCmpt {
  limittype: Label;
  /** Shown while nobody leads. */
  duig: Node;
  duig1: Node;
  playerHead: Node;
  playerName: Label;
  pfvalue: Label;
  protected override scope = RaceScope.serverWide;
  protected override defaultBanner = 1;

  override show(): void {
    // The leader is the first of the ranks. A closed race shows none, even if ranks are still held
    // from before.
    const leader = this.state === 'closed' ? undefined : this.ranks.at(0);
    this.duig.active = !leader;
    this.duig1.active = !!leader;
    if (leader)
      showHead(this.playerHead, leader, () =>
        openPlayer({ account: leader.account, sid: serverOfId(leader.id) }),
      );
    this.playerName.string = leader ? nameOf(leader) : '?';
    // The measure's name and the colon stay without a leader; only the score after them is left
    // blank.
    this.pfvalue.string = `${recordText(this._params.element.rankDetail)}${lang.colon}${leader?.score ?? ''}`;
    this.limittype.string = textByIndex(Caption.crossServerEvents);
    super.show();
  }
}
