/*
 * Handles a tap on the entry button: the view's gate comes first, then the time since the day's
 * start decides between a notice and the lobby.
 */
import { openLobby } from '#game/modes/raid/TeamRaidMgr';
import type { TeamraidChallengeView } from '#game/modes/raid/TeamraidChallengeView';
import { GameTime } from '#main/core/time/GameTime';
import { RAID_CLOSED_SECONDS } from '#main/net/contracts/raid';
import { LayerType } from '#main/ui/layers/LayerType';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** Leads from the challenge page to the raid's lobby. */
export class TeamraidChallengeCtrl {
  constructor(private readonly view: TeamraidChallengeView) {}

  btnEntryClick(): void {
    if (!this.view.passGate()) return;
    // The bound is inclusive: the lobby opens only once more than RAID_CLOSED_SECONDS have passed.
    if (GameTime.Now - GameTime.TodayZeroSec <= RAID_CLOSED_SECONDS) TipsMgr.show('teamraidnoopen');
    else openLobby(null, LayerType.PopUp2);
  }
}
