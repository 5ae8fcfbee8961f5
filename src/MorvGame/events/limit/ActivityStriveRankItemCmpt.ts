/*
 * Shows one player's place in the standings: head, name, score and, for a medal place, a flash.
 * The same component serves the listed rows and the player's own row, so it draws only from
 * `_params`, and a tap opens that player.
 */
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { openPlayer } from '#game/social/players/openPlayer';
import { type Looks, showHead } from '#game/social/players/playerViews';
import { MedalRow } from '#game/social/ranks/MedalRow';
import type { PlayerAddress } from '#main/net/contracts/friend';

export interface StriveRecord extends Looks, PlayerAddress {
  name: string;
  rank?: number;
  score?: number;
}

/** A player in the championship's standings. */
export class ActivityStriveRankItemCmpt extends MedalRow {
  declare _params: StriveRecord | undefined;
  playerHead: Node;
  playerName: Label;
  scoreText: Label;
  /** A flash behind the medal. */
  animationHR: FrameAnimation;
  protected override gleamSeconds = 3;

  show(): void {
    const record = this._params;
    if (!record) return;
    // The defaults apply to undefined alone: a score of 0 is shown as 0, and a missing one leaves
    // the label blank.
    const { name, rank = 0, score = '' } = record;
    showHead(this.playerHead, record, () => this.onTap());
    this.playerName.string = name;
    this.scoreText.string = String(score);
    if (this.showPlace(rank)) this.animationHR.play(`rankHR${rank}`);
  }

  onTap(): void {
    if (this._params) openPlayer(this._params);
  }
}
