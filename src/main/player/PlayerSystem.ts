import { PlayerCtrl } from '#main/player/PlayerCtrl';

/** The player's live systems, made once a run before the player's record arrives. */
export class PlayerSystem {
  readonly myself = new PlayerCtrl();
}
